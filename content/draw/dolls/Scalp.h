#pragma once

#include "content/draw/dolls/Cells.h"

/// The hair on the head itself, around the face.
namespace dolls {

/// How the head stands in a view: the hair's outline, and the face within it from ear to ear.
struct Turn {
  double left, right;
  double ear, nose, otherEar;
};

inline constexpr Turn turns[] = {{-20, 20, -14.5, 0, 14.5},
                                 {-20.5, 19.5, -11, 5, 17.5},
                                 {-20.5, 19, -3, 17, 17.5},
                                 {-19.5, 20.5, 15, 18, 18},
                                 {-20, 20, 0, 0, 0}};

/// A place on the fringe's edge, from -1, the ear that is seen from the side, to 1, the other one; and how far the
/// hair before it sags.
struct Lock {
  double place, height, sag;
};

/// From the other ear on.
const std::vector<Lock>& edgeOf(Fringe fringe);
double across(const Turn& turn, double place);

/// Everything above the face, down to the ears and the nape, and what stands up from it.
std::vector<Shape> scalp(const HairLook& look, View view);

}  // namespace dolls
