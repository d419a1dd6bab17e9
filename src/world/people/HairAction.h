#pragma once

#include "src/world/people/ClerkAction.h"

/// The mind of a clerk who serves customers. In spite of its name, it isn't only for hair stylists.
class HairAction : public ClerkAction {
 public:
  /// Clerks also use the steps in ClerkAction::IdleStep, which have other numbers. Each group of steps has its own
  /// function below.
  enum Step {
    acceptWork = 1,  // the player has given the clerk work
    visitCabinet = 2,
    lookAtCabinet = 4,
    showLicence = 7,  // shows an animation that belongs to the new licence, such as cutting hair
    becomeFree = 8,   // has walked away from the last customer, and can serve the next one
    getReady = 9,     // waits until the animation of showLicence has ended

    // These two take turns until the player collects the experience for finished work
    waitToCollect = 13,       // stands still
    waitToCollectAgain = 14,  // does something to pass the time

    goToCustomer = 30,
    arrive = 31,
    standBy = 32,           // stands still until the customer needs the clerk
    checkReservation = 33,  // walks away unless a customer still needs the clerk

    serve = 40,
    keepServing = 41,
    reactToAccident = 50,
    reactToFailure = 55,
    leaveEarly = 60  // the clerk can go, because a machine or a bath does the rest of the service
  };

  void ProcessAI(GCharacter& clerk) override;

 protected:
  void onWalkFailed(GCharacter& clerk) override;
  /// Lets the clerk ask the player for work if there is none. Returns what the clerk is doing now.
  people::Work askForWorkIfNeeded(GCharacter& clerk);

 private:
  void prepare(GCharacter& clerk);
  void beIdle(GCharacter& clerk);
  void meetCustomer(GCharacter& clerk);
  void tellCustomer(GCharacter& clerk);
  void walkAway(GCharacter& clerk);
  void work(GCharacter& clerk);
};
