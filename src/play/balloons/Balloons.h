#pragma once

#include <vector>

#include "src/play/balloons/CNameBalloon.h"
#include "src/play/balloons/CStateBalloon.h"

/// Creates the balloons over people, and removes them when their time is over. There are two sorts: state balloons
/// show what a person wants, thinks or says, and name balloons show the names of clerks.
class Balloons final : public PersonBalloons {
 public:
  static Balloons& current() { return static_cast<Balloons&>(PersonBalloons::current()); }

  Ref* AddStateBalloonWithKind(GCharacter& person, const Balloon& balloon) override;
  void DeleteStateBalloonDirect(Ref* balloon) override;
  Ref* AddNameBalloonWithJob(GCharacter& clerk) override;
  void DeleteNameBalloonDirect(Ref* balloon) override;

  /// Removes small talk that something covers, and moves the other balloons apart. Called once a frame, because
  /// people walk around.
  void arrangeBalloons();
  /// Removes the balloons whose time is over. Called every two seconds.
  void DeleteStateBalloon();
  /// Removes all balloons except the names.
  void DeleteStateBalloonForce();
  void DeleteNameBalloon();

  /// Whether the HUD covers the text of a balloon. `balloonArea` is the balloon's area on the map's layer. The HUD
  /// may cover the balloon's rim, where there is no text.
  static bool isUnderHud(const Rect& balloonArea);

 private:
  bool canBeRead(const Rect& talkArea, const GCharacter& person) const;
  void stackNames();

  std::vector<Ptr<CStateBalloon>> stateBalloons_;
  std::vector<Ptr<CNameBalloon>> nameBalloons_;
};
