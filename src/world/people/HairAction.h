#pragma once

#include "src/world/people/ClerkAction.h"

/// The mind of a clerk who serves customers. It is the same for all jobs.
class HairAction : public ClerkAction {
 public:
  /// Clerks also use the steps in ClerkAction::IdleStep, which have other numbers. Each group of steps has its own
  /// function below.
  enum Step {
    acceptWork = 1,
    visitCabinet = 2,
    lookAtCabinet = 4,
    showLicence = 7,
    comeBack = 8,
    getReady = 9,

    waitToCollect = 13,
    waitToCollectAgain = 14,

    goToCustomer = 30,
    arrive = 31,
    standBy = 32,
    checkReservation = 33,

    serve = 40,
    keepServing = 41,
    reactToAccident = 50,
    reactToFailure = 55,
    leaveEarly = 60
  };

  void ProcessAI(GCharacter& clerk) override;

 protected:
  void onWalkFailed(GCharacter& clerk) override;
  /// Lets the clerk ask the player for work if there is none. Returns what the clerk is doing now.
  people::Work lookForWork(GCharacter& clerk);

 private:
  void prepare(GCharacter& clerk);
  void beIdle(GCharacter& clerk);
  void meetCustomer(GCharacter& clerk);
  void tellCustomer(GCharacter& clerk);
  void walkAway(GCharacter& clerk);
  void work(GCharacter& clerk);
};
