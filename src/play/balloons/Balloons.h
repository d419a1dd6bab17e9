#pragma once

#include <vector>

#include "src/play/balloons/CNameBalloon.h"
#include "src/play/balloons/CStateBalloon.h"

/// Keeps the balloons over people as long as they are to be seen.
class Balloons final : public OverHeads {
 public:
  static Balloons& current() { return static_cast<Balloons&>(OverHeads::current()); }

  Ref* AddStateBalloonWithKind(GCharacter& person, const Balloon& balloon) override;
  void DeleteStateBalloonDirect(Ref* balloon) override;
  Ref* AddNameBalloonWithJob(GCharacter& clerk) override;
  void DeleteNameBalloonDirect(Ref* balloon) override;

  /// Every frame, for people walk: small talk that can't be read any more ends, and other balloons make room.
  void makeRoom();
  /// Every two seconds: takes away those whose time is over.
  void DeleteStateBalloon();
  // All of them
  void DeleteStateBalloonForce();
  void DeleteNameBalloon();

  /// Whether the HUD hides what a bubble there on the map's layer says. It may cover the rim.
  static bool isUnderHud(const Rect& bubble);

 private:
  bool canBeRead(const Rect& talk, const GCharacter& person) const;
  void stackNames();

  std::vector<Ptr<CStateBalloon>> states_;
  std::vector<Ptr<CNameBalloon>> names_;
};
