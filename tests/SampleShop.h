#pragma once

#include <vector>

#include "src/data/Shop.h"
#include "src/data/tables/Licences.h"
#include "src/play/GameScene.h"
#include "src/play/guests/Guests.h"
#include "src/world/people/GCharacterManager.h"
#include "tests/Stage.h"

/// Puts everything onto the stage's device that the patcher would bring, and reads the tables.
void unpackResources(Stage& stage);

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
  /// In a play scene that runs already.
  explicit SampleShop(GameScene& running) : play(&running) {}

  struct Piece {
    int x, y, type, kind;
    int direction = 0;
  };
  void furnish(int size, const std::vector<Piece>& pieces);
  /// With the best that a level allows, as a neighbour's.
  void furnish(int size, int level);
  /// The same, as the server has told it: nothing stands yet.
  static void plan(int size, int level);

  static const LicenseData* licenceOf(int kind);
  /// With work for years; without a licence he waits for some.
  void employ(int job, const LicenseData* licence);
  /// Somebody for the counter, and two for each service.
  void employEverybody();
  /// Lets the clerks in, and customers for them.
  void open();

  static constexpr int stepsASecond = 15;
  /// One of everybody's steps.
  void step();

  GameScene* const play;
  Guests& guests = *play->guests();
  GCharacterManager& everybody = *GCharacterManager::sharedManager();

 private:
  static void tellServersPart(int size);
};
