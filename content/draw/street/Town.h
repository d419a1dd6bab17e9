#pragma once

#include <functional>
#include <vector>

#include "content/draw/Sheet.h"
#include "content/draw/furniture/Room.h"

/// The town around the shop is painted in one piece and cut into the frames that the map puts together again. It is
/// measured in tiles from where the two rows of houses behind the shop meet: `a` up to the right, `b` down to the
/// right.
namespace town {

/// Something that stands there; `a` and `b` are its foremost corner.
struct Thing {
  double a, b;
  std::function<void(const Room&)> draw;  // the room's middle is that corner
};

struct Scene {
  std::function<void(const Room&)> ground;
  std::vector<Thing> things;
  std::vector<Thing> onPavement = {};  // before all others
  std::function<void(const Room&)> foreground = {};
};

/// Which part of the town a frame shows: what lies around the place where the map hangs it up.
struct Cut {
  int type, width, height;
};

/// `room` is where both rows of houses meet. Leaves out what doesn't reach into a picture of that size.
void paint(const Room& room, const Scene& scene, double width, double height);

std::vector<SheetFrame> cut(const Scene& scene, const std::vector<Cut>& cuts);

/// A thing of its own on the middle of its tile.
SheetFrame standing(const std::string& name, int width, int height, const std::function<void(const Room&)>& draw);

inline constexpr Color lawn{0xc3ecd6};
/// Outlines and shadows are softer than those of people and furniture, which shall stand out.
inline constexpr Color ink{0x9468b4};
void roundShadow(const Room& room, double radius);

}  // namespace town
