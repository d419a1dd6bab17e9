#pragma once

#include <utility>
#include <vector>

#include "engine/Ref.h"
#include "src/app/IntPoint.h"

class GCharacter;
struct Clerk;

/// Everybody who is in the shop or passes by it: the play scene lets them in, moves them on and sees them out. Who
/// they are, and what they do there, is in world/people.
class Guests : public Ref {
 public:
  /// Nobody is there yet.
  void initCharacter() { deleteAllPlayer(); }
  /// The clerks: a friend's come with his shop, the player's own are asked for.
  void allUserCreate();
  /// The player has just made his character, who is the first of them.
  void createAvatar(int sex);
  /// The player himself, in his first clothes.
  static Clerk newMaster(int sex);
  /// What somebody of that sex looks like until he has chosen for himself, by kind and item.
  static std::vector<std::pair<int, int>> firstClothes(int sex);
  /// All clerks, with customers for them, unless the shop is being furnished: then they come afterwards.
  void letEverybodyIn();
  /// Whoever the lists name comes to work, and some stand in the street.
  void processForAllClerkCreate();
  /// A customer for each clerk who can serve him, so that nobody sees an empty shop.
  void addPlayersInShop();
  void deleteAllPlayer();
  /// The same for a while: what clerks have finished can be collected another time.
  void sendEverybodyAway();

  // Once a frame, from the play scene
  void addPlayerByTimer(float seconds);
  /// Every ten seconds or so.
  void AddPasserByMove();
  void characterDelete();
  /// Whoever stands further up is drawn first.
  void reorderObjectInShop();
  /// Clerks whose time is over leave.
  void getLeftTime();
  /// During an event somebody walks past with a notice.
  void checkShowNoticeNPC();

  // Balloons over people go by themselves
  void scheduleStateBalloon();
  void unscheduleStateBalloon();

 private:
  /// Null when everybody has come who can.
  GCharacter* addPlayer(int peopleType, IntPoint tile, int sex, int clothes, int job);
  /// Not before he is dressed: he is seen at once.
  static void show(GCharacter& person, IntPoint tile);
  void AddPasserByStand();
  void clerkCreate();
  GCharacter* addCustomer();
  void DeleteStateBalloon();

  float sinceLastCustomer_ = 0;
};
