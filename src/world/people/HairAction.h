#pragma once

#include "src/world/people/ClerkAction.h"

/// A clerk who serves customers, whatever he has learnt.
class HairAction : public ClerkAction {
 public:
  /// Numbered by what he is at, as the steps of idle clerks are; each group has a function below.
  enum Step {
    introduce = 1,
    visitCabinet = 2,
    lookAtCabinet = 4,
    showLicence = 7,
    comeBack = 8,
    getReady = 9,

    waitToCollect = 13,
    waitOnToCollect = 14,

    goWhereCalled = 30,
    arrive = 31,
    standBy = 32,
    lookWhoNeedsMe = 33,

    serve = 40,
    keepServing = 41,
    alarmed = 50,
    atALoss = 55,
    leaveToMachine = 60
  };

  void ProcessAI(GCharacter& clerk) override;

 protected:
  void walkHasFailed(GCharacter& clerk) override;
  /// Asks the player for work, unless he has some. Returns what he is at then.
  people::Work lookForWork(GCharacter& clerk);

 private:
  void prepare(GCharacter& clerk);
  void beIdle(GCharacter& clerk);
  void meetCustomer(GCharacter& clerk);
  void tellCustomer(GCharacter& clerk);
  void walkAway(GCharacter& clerk);
  void work(GCharacter& clerk);
};
