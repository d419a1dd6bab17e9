#pragma once

#include <functional>
#include <vector>

#include "content/draw/Sheet.h"
#include "content/draw/furniture/Room.h"

/// The town around the shop. It is painted as one picture and then cut into frames, which the map puts together
/// again. Coordinates are in tiles, from the point where the two rows of houses behind the shop meet: `a` goes up to
/// the right, `b` down to the right.
namespace town {

/// Something that stands in the town. `a` and `b` are its corner that is nearest to the viewer.
struct Thing {
  double a, b;
  std::function<void(const ShopProperties&)> draw;  // draws it, with that corner at the middle of the room
};

struct Scene {
  std::function<void(const ShopProperties&)> ground;
  std::vector<Thing> things;
  std::vector<Thing> onPavement = {};  // drawn after `things`, and so in front of them
  std::function<void(const ShopProperties&)> foreground = {};
};

/// A frame that shows a part of the town: `width` x `height` pixels above the tile on which the map has the piece
/// `type`.
struct Cut {
  int type, width, height;
};

/// Draws a scene. The middle of `room` is the point where the two rows of houses meet. Things that are too far away
/// to be visible in a picture of this size are left out.
void paint(const ShopProperties& room, const Scene& scene, double width, double height);

std::vector<SheetFrame> cut(const Scene& scene, const std::vector<Cut>& cuts);

/// A frame that shows a single thing, which stands on the middle of its tile.
SheetFrame standing(const std::string& name, int width, int height,
                    const std::function<void(const ShopProperties&)>& draw);

inline constexpr Color lawn{0xc3ecd6};
/// The colour of outlines. It is lighter than that of people and furniture, so that these stand out from the town.
inline constexpr Color ink{0x9468b4};
void roundShadow(const ShopProperties& room, double radius);

}  // namespace town
