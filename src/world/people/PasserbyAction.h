#pragma once

#include "src/world/people/NpcAI.h"

/// The mind of a person who walks past the shop, or stands on the street.
class PasserbyAction : public NpcAI {
 public:
  enum Step {
    setOut = 1,
    walkOn = 2,
    vanish = 6,

    standAround = 10,
    keepStanding = 11,

    standForAdvice = 20,
    listenToAdvice = 21,
    thankForAdvice = 22,
    resumeWalk = 23
  };

  void ProcessAI(GCharacter& walker) override;

 protected:
  void onWalkFailed(GCharacter& walker) override;
  bool isPersistent() const override { return false; }
  /// Walks to the next way point of the route. Returns false if there is none left.
  bool walkToNext(GCharacter& walker);

  int nextWayPoint_ = 0;

 private:
  void walkPast(GCharacter& walker);
  void takeAdvice(GCharacter& walker);

  bool wasAtFront_ = false;
};

/// The mind of a person who carries a notice up and down the street.
class NoticeNpcAction : public PasserbyAction {
 public:
  static constexpr int turnBack = 5;

  void ProcessAI(GCharacter& walker) override;

 private:
  int turnCount_ = 0;
};
