#pragma once

#include "tests/SampleShop.h"
#include "tests/net/Posts.h"

/// The largest shop there is, with the best furniture, in a play scene that runs as on the phone, with its real
/// pictures.
class FullShop {
 public:
  /// At first there are no people, and the map shows no furniture.
  FullShop();

  /// Shows the furniture and lets the clerks in, then customers and passers-by until there are `people` people. Their
  /// pictures are loaded during the next frames.
  void open(size_t people);
  /// Plays a frame without drawing it. People who have left the shop are replaced.
  void frame();

  Posts posts;
  Stage stage;
  GameScene* const gameScene;
  SampleShop shop{*gameScene};

 private:
  void fill();
  size_t people_ = 0;
};
