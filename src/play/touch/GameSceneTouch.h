#pragma once

#include <cstdint>

#include "engine/Geometry.h"
#include "engine/Ref.h"

class Furniture;

/// What a tap on the shop's map means, and the shelf of beauty products that it chose: replies about its orders find
/// it here, as long as it stands.
class GameSceneTouch : public Ref {
 public:
  // At a point of the window; false when nothing there answers
  /// What hangs over people and furniture.
  bool tapBalloon(Point point);
  /// They themselves.
  bool tapThing(Point point);
  /// The shop's master goes there.
  bool tapFloor(Point point);

  // The chosen shelf; without one there is nothing to tell or to change
  int getBpKey() const;
  void setOrder(int64_t time, int state, int value);

  /// What it has to say, as if it were touched.
  void openShelf(Furniture& shelf);

 private:
  bool tapShelfSign(Point point, bool (*isMeant)(const Furniture& shelf));
  bool tapFurniture(Point point);

  Weak<Furniture> shelf_;
};
