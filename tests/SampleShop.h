#pragma once

#include <vector>

#include "src/data/Shop.h"
#include "src/data/tables/Licences.h"
#include "src/play/GameScene.h"
#include "src/play/guests/Guests.h"
#include "src/world/people/GCharacterManager.h"
#include "tests/Stage.h"

/// A shop without a server, whose people live as fast as they can think. The sample tables have to be read.
///
///   SampleShop shop(stage);
///   shop.furnish(10, 20);
///   shop.employ(people::hairStylist, shop.licenceOf(people::cut));
///   shop.open();
///   for (int i = 0; i < 60 * shop.stepsASecond; ++i) shop.step();
class SampleShop {
 public:
  explicit SampleShop(Stage& stage);

  struct Piece {
    int x, y, type, kind;
    int direction = 0;
  };
  void furnish(int size, const std::vector<Piece>& pieces);
  /// With the best that a level allows, as a neighbour's.
  void furnish(int size, int level);

  static const LicenseData* licenceOf(int kind);
  /// With work for years; without a licence he waits for some.
  void employ(int job, const LicenseData* licence);
  /// Lets the clerks in, and customers for them.
  void open();

  static constexpr int stepsASecond = 15;
  /// One of everybody's steps.
  void step();

  GameScene* const play = new GameScene;
  Guests& guests = *play->guests();
  GCharacterManager& everybody = *GCharacterManager::sharedManager();

 private:
  void putUp(int size);
};
