#pragma once

#include "engine/Node.h"
#include "src/app/IntPoint.h"

class CzupCharacter;
class Furniture;
class GCharacter;
struct LicenseData;
struct Pose;

/// A picture of a clerk at work: with a customer, and with furniture that stands in the shop. The furniture is in the
/// middle, at the node's position.
class WorkPicture : public Node {
 public:
  WorkPicture(const GCharacter& clerk, const LicenseData& licence);

 private:
  void addFurniture(const Furniture& piece);
  void addPerson(CzupCharacter* person, IntPoint tile, const Pose& pose, bool isFacingLeft);

  Point middle_;
};
