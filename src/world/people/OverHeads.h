#pragma once

#include "src/app/FromAbove.h"

class GCharacter;
class Ref;

/// The balloons over people: what they want, think and say, and the names of clerks. Whoever draws them keeps them;
/// people hold only a Weak to theirs.
class OverHeads : public FromAbove<OverHeads> {
 public:
  struct Balloon {
    int kind = 0;
    bool stays = false;  // until somebody takes it away
    int rise = 0;        // points above its usual place
    int line = -1;       // of the table of talk; -1 for any
    bool isReply = false;
    int sex = 0;  // whose line a reply answers
  };

  /// In place of the one he has.
  virtual Ref* AddStateBalloonWithKind(GCharacter& person, const Balloon& balloon) = 0;
  virtual void DeleteStateBalloonDirect(Ref* balloon) = 0;
  virtual Ref* AddNameBalloonWithJob(GCharacter& clerk) = 0;
  virtual void DeleteNameBalloonDirect(Ref* balloon) = 0;

 protected:
  ~OverHeads() = default;
};
