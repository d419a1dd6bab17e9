#pragma once

#include "src/world/people/NpcAI.h"

/// The mind of a person who walks past the shop, or stands on the street.
class PasserbyAction : public NpcAI {
 public:
  enum Step {
    beginWalk = 1,
    walkOn = 2,
    vanish = 6,

    // For people who stand on the street. These two steps take turns, and each shows another pose
    standAround = 10,
    keepStanding = 11,

    standForAdvice = 20,
    listenToAdvice = 21,
    reactToAdvice = 22,
    resumeWalk = 23
  };

  void ProcessAI(GCharacter& walker) override;

 protected:
  void onWalkFailed(GCharacter& walker) override;
  bool retriesFailedWalks() const override { return false; }
  /// Walks to the next way point of the route. Returns false if there is none left.
  bool walkToNextWayPoint(GCharacter& walker);

  int nextWayPoint_ = 0;  // an index in the route

 private:
  void walkPast(GCharacter& walker);
  void takeAdvice(GCharacter& walker);

  bool hasReachedShopFront_ = false;  // stays true after the person has passed the shop
};

/// The mind of a person who walks up and down the street with a notice about an event.
class NoticeNpcAction : public PasserbyAction {
 public:
  static constexpr int turnBack = 5;  // another step, in addition to PasserbyAction::Step

  void ProcessAI(GCharacter& walker) override;

 private:
  int turnCount_ = 0;  // how often the person has turned back
};
