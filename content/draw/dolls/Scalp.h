#pragma once

#include "content/draw/dolls/Cells.h"

/// The hair on the head. The hair that hangs down is in Locks.h.
namespace dolls {

/// The x coordinates of a head in one view: the left and the right end of the hair, and the ears and the nose in
/// between.
struct HeadLayout {
  double left, right;
  double ear, nose, otherEar;
};

inline constexpr HeadLayout turns[] = {{-20, 20, -14.5, 0, 14.5},
                                       {-20.5, 19.5, -11, 5, 17.5},
                                       {-20.5, 19, -3, 17, 17.5},
                                       {-19.5, 20.5, 15, 18, 18},
                                       {-20, 20, 0, 0, 0}};

/// A point on the lower edge of the fringe. `place` goes from -1, the ear that is visible from the side, to 1, the
/// other ear. `sag` is how far the edge sags between the previous point and this one.
struct Lock {
  double place, height, sag;
};

/// The points of the edge. The first one is next to the other ear.
const std::vector<Lock>& edgeOf(Fringe fringe);
double across(const HeadLayout& turn, double place);

/// Returns the shapes of the hair above the face, down to the ears and the nape. Spikes and curls that stand out are
/// included.
std::vector<Shape> scalp(const HairLook& look, View view);

}  // namespace dolls
