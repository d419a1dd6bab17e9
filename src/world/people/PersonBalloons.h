#pragma once

#include "src/app/UpperLayerInterface.h"

class GCharacter;
class Ref;

/// The balloons above people's heads: wishes, thoughts, talk, and the names of clerks. The class that shows them also
/// owns them; each person only has a weak reference.
class PersonBalloons : public UpperLayerInterface<PersonBalloons> {
 public:
  struct Balloon {
    /// Only kinds from 50 to 199 can have a text, which is in the table of talk. All others are pictures.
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
      hasNoJob = 98,  // only if `stays` is true; otherwise 98 is the talk during foot care
      wantsHenna = 102,
      needsWork = 200
    };

    int kind = 0;
    bool stays = false;   // until it is removed; most other balloons disappear by themselves
    int extraHeight = 0;  // points above its usual place
    int line = -1;        // row in the table of talk; -1 for a random one
    bool isReply = false;
    int sex = 0;  // of the person who spoke first
  };

  /// Remove the person's old balloon first. Returns null if the new one can't be shown, for example because something
  /// else would cover the text.
  virtual Ref* AddStateBalloonWithKind(GCharacter& person, const Balloon& balloon) = 0;
  virtual void DeleteStateBalloonDirect(Ref* balloon) = 0;
  virtual Ref* AddNameBalloonWithJob(GCharacter& clerk) = 0;
  virtual void DeleteNameBalloonDirect(Ref* balloon) = 0;

 protected:
  ~PersonBalloons() = default;
};
