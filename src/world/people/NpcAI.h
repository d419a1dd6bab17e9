#pragma once

#include <memory>

#include "src/app/IntPoint.h"

class GCharacter;

/// Somebody's mind: ProcessAI thinks one step ahead, movePlayer carries it out. Both run some fifteen times a second.
/// Customers have a GuestAction, clerks a HairAction or, behind the counter, a ShopAction, people in the street a
/// PasserbyAction or a NoticeNpcAction. How one step leads to the next is told in GCharacter.h.
class NpcAI {
 public:
  virtual ~NpcAI() = default;

  /// Runs the step that he is in, if there is one.
  virtual void ProcessAI(GCharacter& person) = 0;
  /// Ends waits, looks for ways and walks them.
  void movePlayer(GCharacter& person);

 protected:
  /// He can't get where he wanted to.
  virtual void walkHasFailed(GCharacter& person) = 0;
  /// Whether he tries again, and squeezes past furniture if he must.
  virtual bool isPersistent() const { return true; }

 private:
  void setOut(GCharacter& person);
  void searchOn(GCharacter& person);
};

std::unique_ptr<NpcAI> LoadNpcAI(int peopleType, int job);
