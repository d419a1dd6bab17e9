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
  /// Starts without any people.
  void initCharacter() { deleteAllPlayer(); }
  /// Brings in the clerks. Those of a friend are already known; the player's own are requested from the server.
  void allUserCreate();
  /// Adds the character that a new player has just created. He becomes the first clerk.
  void createAvatar(int sex);
  /// The clerk who stands for the player, in his first clothes.
  static Clerk createShopMaster(int sex);
  /// The clothes of a new character: pairs of the slot and the item in it.
  static std::vector<std::pair<int, int>> firstClothes(int sex);
  /// Brings in all clerks, and customers for them. While the shop is being furnished, they come in afterwards.
  void letEverybodyIn();
  /// Replaces everybody with the clerks of the shop that is shown, and some people who stand in the street.
  void processForAllClerkCreate();
  /// Adds a customer for each clerk who can serve one, so that the shop isn't empty when the player sees it.
  void addPlayersInShop();
  /// Removes everybody, including the customers.
  void deleteAllPlayer();
  /// Removes everybody for a while. Finished work that the player hasn't collected yet can be collected later.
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
  /// Removes the clerks whose contract has ended.
  void getLeftTime();
  /// During an event, lets somebody with a notice walk past the shop.
  void checkShowNoticeNPC();

  // The timer that removes old balloons over people
  void scheduleStateBalloon();
  void unscheduleStateBalloon();

 private:
  /// Adds a person of any type (people::Type). Returns null if there is no room for another person.
  GCharacter* addPlayer(int peopleType, IntPoint tile, int sex, int clothes, int job);
  /// Puts a person into the shop. Dress the person first, because the doll is visible at once.
  static void putIntoShop(GCharacter& person, IntPoint tile);
  void AddPasserByStand();
  void clerkCreate();
  GCharacter* addCustomer();
  void DeleteStateBalloon();

  float secondsSinceCustomer_ = 0;
};
