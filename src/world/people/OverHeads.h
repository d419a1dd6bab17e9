#pragma once

#include "src/app/FromAbove.h"

class GCharacter;
class Ref;

/// The balloons over people: what they want, think and say, and the names of clerks. Whoever draws them keeps them;
/// people hold only a Weak to theirs.
class OverHeads : public FromAbove<OverHeads> {
 public:
  struct Balloon {
    /// Below 50 and above 199 it is a picture, else a line of the table of talk.
    enum Kind {
      callsClerk = 1,
      saysYes = 2,
      thanks = 3,
      isReady = 4,
      wantsAdvice = 19,
      isDisappointed = 20,
      wantsMagazine = 21,
      gotNoMagazine = 22,
      wantsCookie = 23,
      gotNoCookie = 24,
      wantsCoffee = 25,
      gotNoCoffee = 26,
      needsHelp = 27,
      dislikesAdvice = 28,
      likesAdvice = 29,
      acceptsAdvice = 30,
      bearsNotice = 32,
      wantsPerm = 56,
      wantsCut = 57,
      wantsNails = 58,
      wantsMakeup = 59,
      wantsShampoo = 60,
      wantsTrim = 61,
      missesClerk = 84,
      missesSeat = 85,
      wantsMassage = 93,
      wantsTan = 94,
      offersJob = 95,
      wantsSpa = 96,
      wantsFootcare = 97,
      hasNoJob = 98,  // if it stays; otherwise it is what somebody says whose feet are cared for
      wantsHenna = 102,
      needsWork = 200
    };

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
