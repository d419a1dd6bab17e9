#pragma once

#include <optional>

#include "src/world/people/NpcAI.h"
#include "src/world/people/People.h"

/// A customer: he comes in, waits for his turn, goes from chair to chair with his clerk, and leaves.
class GuestAction : public NpcAI {
 public:
  /// Numbered by what he is at; each group has a function below.
  enum Step {
    comeToDoor = 1,
    stepInside = 2,
    lookForSeat = 3,
    walkOff = 5,
    vanish = 6,
    findNoSeat = 7,
    leaveShop = 8,
    stepOutside = 9,
    sitDown = 10,

    choose = 20,

    demandItem = 30,
    demandIsOver = 31,
    getUpAfterDemand = 32,
    callForItem = 35,
    enjoyItem = 36,

    waitOnSofa = 40,
    waitIsOver = 41,
    waitBetweenSteps = 42,
    moveOver = 43,
    waitThere = 44,

    leaveAngry = 45,
    getUpAngry = 46,

    callClerk = 50,
    missClerk = 51,
    followClerk = 55,
    goToFurniture = 60,
    takePlace = 61,
    giveUpOnClerk = 62,

    beServed = 70,

    listenToAdvice = 71,
    adviceWasMissed = 72,
    thankForAdvice = 73,

    endStep = 80,

    haveAccident = 81,
    accidentWasMissed = 82,
    calmDown = 83,
    accidentWasHelped = 85,

    showOff = 90,
    goHome = 91
  };

  /// Where customers come from and go to.
  static constexpr IntPoint street{0, 41};

  void ProcessAI(GCharacter& guest) override;

 protected:
  void walkHasFailed(GCharacter& guest) override;

 private:
  // GuestAction.cpp: in and out
  void comeAndGo(GCharacter& guest);
  void beAngry(GCharacter& guest);
  int complaintOf(const GCharacter& guest) const;

  // GuestActionWaiting.cpp: until it is his turn
  void chooseService(GCharacter& guest);
  bool begin(GCharacter& guest);
  std::optional<Step> reserve(GCharacter& guest);
  /// The step that he takes when he can't begin.
  Step makeDo(GCharacter& guest);
  void demand(GCharacter& guest);
  void wait(GCharacter& guest);

  // GuestActionService.cpp: what is done to him
  void meetClerk(GCharacter& guest);
  void startService(GCharacter& guest);
  bool offerAdvice(GCharacter& guest);
  void takeAdvice(GCharacter& guest);
  void finishStep(GCharacter& guest);
  void sufferAccident(GCharacter& guest);
  void finish(GCharacter& guest);

  /// One try to begin is free. After the next he leaves as soon as he has waited long enough.
  bool wasDisappointed_ = false;
  int missedClerks_ = 0;                                                // in a row
  enum class Lack { nothing, clerk, furniture } lack_ = Lack::nothing;  // why he has to wait
  int stepBefore_ = people::noStep;
  int stepWanted_ = people::noStep;
  int lastAccident_ = people::noStep;  // one a step
};
