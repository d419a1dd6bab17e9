#pragma once

#include "src/world/people/NpcAI.h"
#include "src/world/people/People.h"

struct LicenseData;

/// What a clerk tells the customer whom he is reserved for.
enum Notice { clerkIsHere = 5, clerkIsReady = 7, clerkIsDone = 10 };

/// A customer. GuestAction.cpp leads him through the door, to a seat and out again, GuestActionService.cpp through
/// what is done to him.
class GuestAction : public NpcAI {
 public:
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

  void ProcessAI(GCharacter& guest) override;

 protected:
  void walkHasFailed(GCharacter& guest) override;

 private:
  // GuestAction.cpp
  void arrive(GCharacter& guest);
  void chooseService(GCharacter& guest);
  bool begin(GCharacter& guest);
  void beDisappointed(GCharacter& guest);
  void wait(GCharacter& guest);
  void demand(GCharacter& guest);
  void leave(GCharacter& guest);
  void beAngry(GCharacter& guest);

  // GuestActionService.cpp
  void meetClerk(GCharacter& guest);
  void startService(GCharacter& guest);
  bool offerAdvice(GCharacter& guest);
  void takeAdvice(GCharacter& guest);
  void sufferAccident(GCharacter& guest);
  void finishStep(GCharacter& guest);
  void finish(GCharacter& guest);

  int disappointments_ = 0;
  int stepBefore_ = people::noStep;
  int stepWanted_ = people::noStep;
};

/// A clerk who serves customers.
class HairAction : public NpcAI {
 public:
  enum Step {
    introduce = 1,
    visitCabinet = 2,
    lookAtCabinet = 4,
    wander = 5,
    showLicence = 7,
    comeBack = 8,
    getReady = 9,
    beginIdling = 10,
    idle = 11,
    idleOn = 12,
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

 private:
  void beNew(GCharacter& clerk);
  void beIdle(GCharacter& clerk);
  void meetCustomer(GCharacter& clerk);
  void work(GCharacter& clerk);
};

/// A clerk who brings coffee, magazines and cookies to those who wait.
class ShopAction : public NpcAI {
 public:
  enum Step {
    wander = 5,
    beginIdling = 10,
    idle = 11,
    idleOn = 12,
    takeCall = 20,
    prepareItem = 21,
    pickUpItem = 22,
    bringItem = 30,
    handOver = 31,
    goWhereSent = 40
  };

  void ProcessAI(GCharacter& clerk) override;

 protected:
  void walkHasFailed(GCharacter& clerk) override;

 private:
  void beIdle(GCharacter& clerk);
  void serveItem(GCharacter& clerk);
};

/// Walks along the street, past the shop, or stands there.
class PasserbyAction : public NpcAI {
 public:
  enum Step {
    setOut = 1,
    walkOn = 2,
    vanish = 6,
    standAround = 10,
    standOn = 11,
    standForAdvice = 20,
    listenToAdvice = 21,
    thankForAdvice = 22,
    goOn = 23
  };

  void ProcessAI(GCharacter& walker) override;

 protected:
  void walkHasFailed(GCharacter& walker) override;
  bool isPersistent() const override { return false; }

 private:
  void walkPast(GCharacter& walker);
  void takeAdvice(GCharacter& walker);
};

/// Walks up and down the street with a notice.
class NoticeNpcAction : public NpcAI {
 public:
  enum Step { setOut = 1, walkOn = 2, turnBack = 5, vanish = 6 };

  void ProcessAI(GCharacter& walker) override;

 protected:
  void walkHasFailed(GCharacter& walker) override;
  bool isPersistent() const override { return false; }
};
