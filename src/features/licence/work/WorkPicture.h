#pragma once

#include "engine/Node.h"
#include "src/app/IntPoint.h"

class CzupCharacter;
class Furniture;
class GCharacter;
struct LicenseData;
struct Pose;

/// A picture of a clerk at work, with a customer and a copy of the furniture that the service needs, such as a chair.
/// The middle of the furniture is at the node's position. If the shop has no furniture for the service, only the
/// clerk is shown.
class WorkPicture : public Node {
 public:
  WorkPicture(const GCharacter& clerk, const LicenseData& licence);

 private:
  void addFurniture(const Furniture& piece);
  void addPerson(CzupCharacter* doll, IntPoint tile, const Pose& pose, bool isFacingLeft);

  Point furnitureMiddle_;  // the middle of the original furniture, on the shop's map
};
