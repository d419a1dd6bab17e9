#pragma once

#include "content/draw/Pictures.h"

/// Icons for what the player owns: gold, cash, experience, hearts, beauty products, and a flower for popularity. All
/// but the padlock fill 64 x 64 units.
namespace icons {

void coin(Canvas& canvas);
void gem(Canvas& canvas);
void badge(Canvas& canvas);
void love(Canvas& canvas);
void lotion(Canvas& canvas);
void flower(Canvas& canvas);
/// An arrow that goes around in a circle.
void again(Canvas& canvas);
/// A padlock on 34 x 36 units.
void padlock(Canvas& canvas);

/// Creates a picture that contains only this icon, `size` pixels wide and high.
Picture picture(const std::string& file, int size, void (*icon)(Canvas&));

}  // namespace icons
