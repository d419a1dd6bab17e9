#pragma once

#include <vector>

#include "src/data/Shop.h"
#include "src/data/tables/Licences.h"
#include "src/play/GameScene.h"
#include "src/play/people/ShopPeople.h"
#include "src/world/people/GCharacterManager.h"
#include "tests/Stage.h"

/// Copies everything that the patcher would download onto the stage's device, and reads the tables.
void installResources(Stage& stage);

/// A shop without a server. Its time only passes in step(). Load the sample tables first.
///
///   SampleShop shop(stage);
///   shop.furnish(10, 20);
///   shop.employ(people::hairStylist, shop.licenceOf(people::cut));
///   shop.open();
///   for (int i = 0; i < 60 * shop.stepsASecond; ++i) shop.step();
class SampleShop {
 public:
  explicit SampleShop(Stage& stage);
  explicit SampleShop(GameScene& running) : play(&running) {}

  struct Piece {
    int x, y, type, kind;
    int direction = 0;
  };
  void furnish(int size, const std::vector<Piece>& pieces);
  /// Furnishes the shop with the best furniture that a player of that level can have, like the neighbours' shops.
  void furnish(int size, int level);
  /// Only stores the data that the server would send about such a shop. The map doesn't show any furniture yet.
  static void storeShopData(int size, int level);

  static const LicenseData* licenceOf(int kind);
  /// Adds a clerk whose work with that licence practically never ends. If `licence` is null, the clerk waits for
  /// work.
  void employ(int job, const LicenseData* licence);
  /// Adds the shop master, and two clerks for each service.
  void employEverybody();
  /// Lets the clerks and the first customers in.
  void open();

  static constexpr int stepsASecond = 15;
  void step();

  GameScene* const play;
  ShopPeople& shopPeople = *play->shopPeople();
  GCharacterManager& characters = *GCharacterManager::sharedManager();

 private:
  static void storeServerData(int size);
};
