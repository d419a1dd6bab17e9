#pragma once

#include "engine/Ref.h"

/// Everybody who is in the shop or passes by it: the play scene lets them in, moves them on and sees them out.
class Guests : public Ref {
 public:
  void initCharacter();
  void allUserCreate(bool flag, int value);
  void processForAllClerkCreate();
  void addPlayersInShop();
  void deleteAllPlayer();

  // Once a frame, from the play scene
  void addPlayerByTimer();
  void AddPasserByMove();
  void characterDelete();
  /// Whoever stands further up is drawn first.
  void reorderObjectInShop();
  /// Clerks whose time is over leave.
  void getLeftTime();
  void checkShowNoticeNPC();

  // Balloons over people go by themselves
  void scheduleStateBalloon();
  void unscheduleStateBalloon();

 private:
  void DeleteStateBalloon();
};
