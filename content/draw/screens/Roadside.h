#pragma once

#include "content/draw/Canvas.h"

/// The landscape around the road of shops: a town in the evening sun above the road, and a park below it. Pieces of
/// any width fit together.
namespace roadside {

inline constexpr double height = 560;
inline constexpr double ground = 300;  // where shops and signs stand
inline constexpr Color zenith{0xa5b2ff};

void landscape(Canvas& canvas, double width);
/// A part of landscape() at another scale. The edge of the pavement is at the lower edge of the frame.
void view(Canvas& canvas, Box frame, double scale);
/// The background of the screens about friends: the lower 512 pixels of a page. It is pale, so that cards and
/// captions can be read.
void meetingPlace(Canvas& canvas);
/// Flowers and trees for a lawn on which friends stand in `columns` columns.
void park(Canvas& canvas, double width, int columns);
/// A round place with a fountain, where the promenade is wider.
void square(Canvas& canvas, double width);

}  // namespace roadside
