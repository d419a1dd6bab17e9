#pragma once

#include <optional>

#include "src/world/people/NpcAI.h"
#include "src/world/people/People.h"

/// The mind of a customer, who comes in, waits, is served by a clerk on one chair after another, and leaves.
class GuestAction : public NpcAI {
 public:
  /// Each group of steps has its own function below.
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
    moveToOtherSeat = 43,
    sitOnOtherSeat = 44,

    leaveAngry = 45,
    getUpAngry = 46,

    callClerk = 50,
    clerkDidNotCome = 51,
    followClerk = 55,
    goToFurniture = 60,
    sitDownForService = 61,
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

    presentResult = 90,
    goHome = 91
  };

  /// The tile where customers appear and disappear.
  static constexpr IntPoint streetTile{0, 41};

  void ProcessAI(GCharacter& guest) override;

 protected:
  void onWalkFailed(GCharacter& guest) override;

 private:
  // GuestAction.cpp: coming and leaving
  void comeAndGo(GCharacter& guest);
  void beAngry(GCharacter& guest);
  int complaintOf(const GCharacter& guest) const;

  // GuestActionWaiting.cpp: waiting for the next step
  void chooseService(GCharacter& guest);
  bool beginNextStep(GCharacter& guest);
  std::optional<Step> reserveClerkAndSeat(GCharacter& guest);
  /// Chooses what the customer does if the next step can't begin yet.
  Step chooseStepWhileWaiting(GCharacter& guest);
  void demand(GCharacter& guest);
  void wait(GCharacter& guest);

  // GuestActionService.cpp: being served
  void meetClerk(GCharacter& guest);
  void startService(GCharacter& guest);
  bool offerAdvice(GCharacter& guest);
  void takeAdvice(GCharacter& guest);
  void finishStep(GCharacter& guest);
  void sufferAccident(GCharacter& guest);
  void finish(GCharacter& guest);

  /// Whether an attempt to begin a step has failed. If the next one fails, too, the customer leaves unless there is
  /// some waiting time left.
  bool hasFailedBefore_ = false;
  /// How often in a row the clerk hasn't come in time.
  int missedClerks_ = 0;
  /// What the customer is waiting for.
  enum class WaitingFor { nothing, clerk, furniture } waitingFor_ = WaitingFor::nothing;
  int previousStep_ = people::noStep;
  int wantedStep_ = people::noStep;
  /// The step in which the last accident happened. There is at most one in each step.
  int lastAccident_ = people::noStep;
};
