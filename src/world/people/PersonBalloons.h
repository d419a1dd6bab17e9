#pragma once

#include "src/app/UpperLayerInterface.h"

class GCharacter;
class Ref;

/// The balloons above people's heads: wishes, thoughts, talk, and the names of clerks. The class that shows them also
/// owns them; each person only has a weak reference.
class PersonBalloons : public UpperLayerInterface<PersonBalloons> {
 public:
  struct Balloon {
    /// What the balloon says. Only kinds from 50 to 199 can have a text, which is in the table of talk. All others
    /// are pictures.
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
      carriesNotice = 32,
      wantsPerm = 56,
      wantsCut = 57,
      wantsNails = 58,
      wantsMakeup = 59,
      wantsShampoo = 60,
      wantsHairChair = 61,  // needs a chair for haircuts again, for example to dry the hair, but none is free
      foundNoClerk = 84,
      foundNoSeat = 85,
      wantsMassage = 93,
      wantsTan = 94,
      offersJob = 95,  // a part-time job for the player, in a friend's shop
      wantsSpa = 96,
      wantsFootcare = 97,
      /// There is no part-time job for the player. What customers say during foot care has the same number, but then
      /// `staysUntilRemoved` is false.
      hasNoJob = 98,
      wantsHenna = 102,
      needsWork = 200
    };

    int kind = 0;
    /// If false, the balloon disappears after a few seconds. Complaints and wishes for a service always stay.
    bool staysUntilRemoved = false;
    int extraHeight = 0;   // how many points the balloon is above its usual place
    int line = -1;         // index among the texts of that kind; -1 for a random one
    bool isReply = false;  // an answer to what another person has said
    int sex = 0;           // the people::Sex of the person who spoke first
  };

  /// Shows a balloon. Before you call this, remove the person's old one. Returns null if the new one can't be shown,
  /// for example because something else would cover the text.
  virtual Ref* AddStateBalloonWithKind(GCharacter& person, const Balloon& balloon) = 0;
  virtual void DeleteStateBalloonDirect(Ref* balloon) = 0;
  /// Shows the clerk's name.
  virtual Ref* AddNameBalloonWithJob(GCharacter& clerk) = 0;
  virtual void DeleteNameBalloonDirect(Ref* balloon) = 0;

 protected:
  ~PersonBalloons() = default;
};
