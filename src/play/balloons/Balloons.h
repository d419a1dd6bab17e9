#pragma once

#include "src/app/NotBuilt.h"
#include "src/world/people/OverHeads.h"

/// Keeps the balloons over people.
class Balloons final : public OverHeads {
 public:
  static Balloons& current();

  Ref* AddStateBalloonWithKind(GCharacter&, const Balloon&) override { return nullptr; }
  void DeleteStateBalloonDirect(Ref*) override {}
  Ref* AddNameBalloonWithJob(GCharacter&) override { return nullptr; }
  void DeleteNameBalloonDirect(Ref*) override {}
  void DeleteStateBalloon() {}
};
