#pragma once

#include "tests/SampleShop.h"
#include "tests/net/Posts.h"

/// The largest shop there is, with the best furniture, in a play scene that runs as on the phone, with its real
/// pictures.
class FullShop {
 public:
  /// Nobody is there yet, and nothing stands.
  FullShop();

  /// Puts it up and lets so many people in, half of them customers. Their pictures come in the next frames.
  void open(size_t people);
  /// All that a frame does but drawing. Who has left meanwhile is replaced.
  void frame();

  Posts posts;
  Stage stage;
  GameScene* const play;
  SampleShop shop{*play};

 private:
  void fill();
  size_t people_ = 0;
};
