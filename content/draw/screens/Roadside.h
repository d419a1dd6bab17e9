#pragma once

#include "content/draw/Canvas.h"

/// What the road of shops leads through: a town in the evening sun above it, a park below. Pieces of any width go on
/// in one another.
namespace roadside {

inline constexpr double height = 560;
inline constexpr double ground = 300;  // where shops and signs stand
inline constexpr Color zenith{0xa5b2ff};

void landscape(Canvas& canvas, double width);
/// The same from farther away: the pavement's edge lies on the frame's lower one.
void view(Canvas& canvas, Box frame, double scale);
/// Where friends meet: the lower 512 pixels of a page, pale enough for cards and captions.
void meetingPlace(Canvas& canvas);
/// Between the columns in which friends stand, so many of them.
void park(Canvas& canvas, double width, int columns);
/// A round place where the promenade widens.
void square(Canvas& canvas, double width);

}  // namespace roadside
