#pragma once

#include <cstdint>

#include "engine/Geometry.h"
#include "engine/Ref.h"

class Furniture;

/// Handles taps on the shop's map. Remembers which cabinet of beauty products was tapped last, so that replies about
/// its order can find it.
class GameSceneTouch : public Ref {
 public:
  // These take a point of the window. They return false if nothing there reacts to a tap.
  /// Tries the balloons and signs over people and furniture.
  bool tapBalloon(Point point);
  /// Tries the people and the furniture themselves.
  bool tapThing(Point point);
  /// Sends the shop master, the player's own character, to that place.
  bool tapFloor(Point point);

  // The cabinet that was tapped last. getBpKey() returns its key on the server, or Furniture::none if there is no
  // such cabinet. Then setOrder() does nothing.
  int getBpKey() const;
  void setOrder(int64_t endTime, int state, int amount);

  /// Opens the window about the cabinet's order, as a tap on the cabinet does.
  void openCabinet(Furniture& cabinet);

 private:
  bool tapCabinetSign(Point point, bool (*condition)(const Furniture& cabinet));
  bool tapFurniture(Point point);

  Weak<Furniture> tappedCabinet_;
};
