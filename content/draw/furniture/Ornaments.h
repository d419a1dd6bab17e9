#pragma once

#include "content/draw/furniture/Room.h"

/// Ornaments that are used on top of furniture, on its sides, and in patterns.
namespace ornament {

void none(Canvas& canvas);
void bow(Canvas& canvas);
void crown(Canvas& canvas);
void shell(Canvas& canvas);
void tulip(Canvas& canvas);
void planet(Canvas& canvas);
void star(Canvas& canvas);
void gem(Canvas& canvas);
void cloud(Canvas& canvas);
void heart(Canvas& canvas);
void blossom(Canvas& canvas);
void daisy(Canvas& canvas);
void rosebud(Canvas& canvas);
void drop(Canvas& canvas);
void button(Canvas& canvas);
void henna(Canvas& canvas);
void leaf(Canvas& canvas);
void bubbles(Canvas& canvas);
void bag(Canvas& canvas);
void fish(Canvas& canvas);

}  // namespace ornament

/// Small things that stand on the furniture of a beauty shop. The middle of their lower edge is at {0, 0}.
namespace product {

void lotion(Canvas& canvas);
void jar(Canvas& canvas);
void perfume(Canvas& canvas);
void lipstick(Canvas& canvas);
void polish(Canvas& canvas);
void brushes(Canvas& canvas);
void vase(Canvas& canvas);

}  // namespace product
