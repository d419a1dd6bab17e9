#pragma once

#include <memory>

#include "src/app/IntPoint.h"

class GCharacter;

/// The mind of a person. ProcessAI() decides what to do, and movePlayer() does it. Both run about fifteen times a
/// second. Customers have a GuestAction, clerks a HairAction, the shop master a ShopAction, and people on the
/// street a PasserbyAction or a NoticeNpcAction. GCharacter.h explains how one step leads to the next.
class NpcAI {
 public:
  virtual ~NpcAI() = default;

  /// Runs the person's current step, if there is one.
  virtual void ProcessAI(GCharacter& person) = 0;
  /// Ends the person's wait when it is over, or moves the person along a path. In spite of the name, this can be
  /// anybody, not only the player.
  void movePlayer(GCharacter& person);

 protected:
  /// Called when the person can't reach the target.
  virtual void onWalkFailed(GCharacter& person) = 0;
  /// Whether the person tries again after a failed attempt, and walks through furniture if there is no other way.
  virtual bool retriesFailedWalks() const { return true; }

 private:
  void startWalk(GCharacter& person);
  void retrySearch(GCharacter& person);
};

/// Creates the mind for a person. `peopleType` is a people::Type, and `job` a people::Job.
std::unique_ptr<NpcAI> LoadNpcAI(int peopleType, int job);
