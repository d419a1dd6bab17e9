#pragma once

#include <optional>

#include "src/world/people/NpcAI.h"
#include "src/world/people/People.h"

/// The mind of a customer, who comes in, waits, is served by a clerk on one chair after another, and leaves.
class GuestAction : public NpcAI {
 public:
  /// What the customer does next. Each group of steps has its own function below.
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

    seekService = 20,  // chooses a service, if necessary, and tries to begin its next step

    demandItem = 30,    // asks the player for coffee, a magazine or a cookie
    demandIsOver = 31,  // hasn't got the item in time
    getUpAfterDemand = 32,
    callForItem = 35,  // the player has tapped the balloon, so the shop master is called
    enjoyItem = 36,

    waitOnSofa = 40,
    waitIsOver = 41,
    waitBetweenSteps = 42,
    moveToOtherSeat = 43,  // swaps seats with another customer
    sitOnOtherSeat = 44,

    leaveAngry = 45,
    getUpAngry = 46,  // waits until the customer has got up

    callClerk = 50,
    clerkDidNotCome = 51,
    followClerk = 55,
    goToFurniture = 60,
    sitDownForService = 61,
    giveUpOnClerk = 62,

    beServed = 70,

    listenToAdvice = 71,
    adviceWasMissed = 72,
    reactToAdvice = 73,

    endStep = 80,  // this step of the service is over

    haveAccident = 81,
    accidentWasMissed = 82,  // the player hasn't helped in time
    calmDown = 83,           // after that, the service goes on
    accidentWasHelped = 85,  // the player has helped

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
  /// Returns the balloon that shows why the customer is leaving, or 0.
  int balloonForComplaint(const GCharacter& guest) const;

  // GuestActionWaiting.cpp: waiting for the next step
  void chooseService(GCharacter& guest);
  /// Returns false if the next step of the service can't begin yet.
  bool beginNextStep(GCharacter& guest);
  /// Returns how the customer begins: `callClerk` or `followClerk`. Returns nullopt if a clerk or the furniture isn't
  /// available.
  std::optional<Step> reserveClerkAndSeat(GCharacter& guest);
  /// Chooses what the customer does if the next step can't begin yet.
  Step chooseStepWhileWaiting(GCharacter& guest);
  void handleDemand(GCharacter& guest);
  void spendWaitingTime(GCharacter& guest);

  // GuestActionService.cpp: being served
  void meetClerk(GCharacter& guest);
  void startService(GCharacter& guest);
  /// Returns false if the customer doesn't ask for advice this time.
  bool askForAdvice(GCharacter& guest);
  void takeAdvice(GCharacter& guest);
  void finishStep(GCharacter& guest);
  void sufferAccident(GCharacter& guest);
  void endVisit(GCharacter& guest);

  /// Whether the customer has already tried to begin the next step of the service, and couldn't. After the second
  /// such attempt, the customer leaves, unless there is time left from an interrupted wait (`m_restTime`).
  bool hasFailedBefore_ = false;
  /// How often the customer has called a clerk who didn't come in time. It is 0 again when a clerk comes.
  int missedClerks_ = 0;
  /// What the customer is waiting for.
  enum class WaitingFor { nothing, clerk, furniture } waitingFor_ = WaitingFor::nothing;
  int previousStep_ = people::noStep;  // the last step of the service that has ended
  int wantedStep_ = people::noStep;    // the step for which the customer is waiting
  /// The step in which the last accident happened. There is at most one in each step.
  int lastAccident_ = people::noStep;
};
