#pragma once

#include "src/world/people/NpcAI.h"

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
  /// Sends him to the next way point of his route. False when there is none left.
  bool walkToNext(GCharacter& walker);

  int wayPoint_ = 0;

 private:
  void walkPast(GCharacter& walker);
  void takeAdvice(GCharacter& walker);

  bool wasAtFront_ = false;
};

/// Walks up and down the street with a notice.
class NoticeNpcAction : public PasserbyAction {
 public:
  static constexpr int turnBack = 5;

  void ProcessAI(GCharacter& walker) override;

 private:
  int turns_ = 0;
};
