#pragma once

#include "engine/Node.h"
#include "src/app/IntPoint.h"

class CzupCharacter;
class Furniture;
class GCharacter;
struct LicenseData;
struct Pose;

/// A clerk at his work, as in the shop: at one of its chairs, with somebody who enjoys it. The chair stands in the
/// middle, on the position.
class WorkScene : public Node {
 public:
  WorkScene(const GCharacter& clerk, const LicenseData& licence);

 private:
  void add(const Furniture& piece);
  void add(CzupCharacter* person, IntPoint tile, const Pose& pose, bool isMirrored);

  Point middle_;
};
