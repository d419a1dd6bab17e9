#pragma once

#include <utility>
#include <vector>

#include "engine/Ref.h"
#include "src/app/IntPoint.h"

class GCharacter;
struct Clerk;

/// Adds and removes the people in and around the shop: clerks, customers and passers-by. What they do there is
/// defined in world/people.
class ShopPeople : public Ref {
 public:
  /// Removes everybody. Called when the play scene begins.
  void initCharacter() { deleteAllPlayer(); }
  /// Brings in the clerks and the first customers. In the player's own shop, the clerks have to be requested from the
  /// server first, and everybody comes in after the reply.
  void allUserCreate();
  /// Adds the character that a new player has just created, as the shop's first clerk. `sex` is a people::Sex.
  void createAvatar(int sex);
  /// Creates the clerk who stands for the player, dressed in firstClothes().
  static Clerk createShopMaster(int sex);
  /// The clothes of a new character. Each pair contains a CzupCharacter::Slot, such as the feet, and the number of
  /// the item that is worn there.
  static std::vector<std::pair<int, int>> firstClothes(int sex);
  /// Brings in all clerks, and customers for them. Does nothing while the player is furnishing the shop, because it
  /// is called again afterwards.
  void letEverybodyIn();
  /// Replaces everybody with the clerks of the shop that is shown, and some people who stand in the street.
  void processForAllClerkCreate();
  /// Adds a customer for each clerk who can serve one, so that the shop isn't empty when the player sees it.
  void addPlayersInShop();
  /// Removes all clerks, customers and passers-by.
  void deleteAllPlayer();
  /// Removes everybody before the player furnishes the shop or leaves it. The marks from which the player collects
  /// gold and experience for finished work disappear, too, but come back later.
  void sendEverybodyAway();

  // Called regularly by the play scene, most of them once a frame
  /// Adds a customer when it is time for the next one.
  void addPlayerByTimer(float seconds);
  /// Lets somebody walk past the shop. Called about every ten seconds.
  void AddPasserByMove();
  /// Removes the people who have left.
  void characterDelete();
  /// Sorts people and furniture so that those nearer to the player are drawn over those behind them.
  void reorderObjectInShop();
  /// In spite of its name, removes special clerks when their contract has ended. They only stay for some days.
  void getLeftTime();
  /// During an event, lets a man with a notice about it walk past the shop. A tap on him opens the cash shop.
  void checkShowNoticeNPC();

  // Start and stop the timer that removes old balloons over people
  void scheduleStateBalloon();
  void unscheduleStateBalloon();

 private:
  /// Adds one person. `peopleType` is a people::Type, `clothes` the number of an outfit, and `job` a people::Job.
  /// Returns null if there are already too many people.
  GCharacter* addPlayer(int peopleType, IntPoint tile, int sex, int clothes, int job);
  /// Shows a person on the map. Dress the person first, because the doll is visible at once.
  static void showOnMap(GCharacter& person, IntPoint tile);
  /// Adds people who stand in the street.
  void AddPasserByStand();
  /// Adds the clerks of the shop that is shown.
  void clerkCreate();
  /// Returns null if there are already too many people.
  GCharacter* addCustomer();
  void DeleteStateBalloon();

  float secondsSinceLastCustomer_ = 0;
};
