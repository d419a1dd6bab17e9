#pragma once

#include <cstdint>

#include "engine/Geometry.h"
#include "engine/Ref.h"

class Furniture;

/// Handles taps on the shop's map. Also remembers which cabinet was tapped last, because the server's replies about
/// an order belong to it.
class GameSceneTouch : public Ref {
 public:
  // These take a point of the window. They return false if nothing there reacts to a tap.
  /// Tries the balloons and signs over people and furniture.
  bool tapBalloonOrSign(Point point);
  /// Tries the people and the furniture themselves.
  bool tapPersonOrFurniture(Point point);
  /// Sends the shop master, the player's own character, to that place.
  bool tapFloor(Point point);

  /// The server's key for the cabinet that was tapped last, or Furniture::none if there is no such cabinet.
  int getBpKey() const;
  /// Call this after a reply about an order. It changes the order of the cabinet that was tapped last. `deliveryTime`
  /// is when the beauty products arrive, in the seconds of ZupUtility::getCurrentTimeSecond(). `state` is a
  /// Furniture::State.
  void setOrder(int64_t deliveryTime, int state, int amount);

  /// Opens the window about the cabinet's order, as a tap on the cabinet does.
  void openCabinet(Furniture& cabinet);

 private:
  bool tapCabinetSign(Point point, bool (*condition)(const Furniture& cabinet));
  bool tapFurniture(Point point);

  Weak<Furniture> tappedCabinet_;
};
