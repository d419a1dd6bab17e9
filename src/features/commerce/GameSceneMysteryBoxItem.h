#pragma once

#include "engine/Scene.h"
#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"

/// What a mystery box may hold, and its opening.
class GameSceneMysteryBoxItem : public Layer {
 public:
  static constexpr int sceneTag = inFront::mysteryBox;

  /// The box stays shut: the player owns all that could be in it.
  void onOpenErr() { notBuilt("GameSceneMysteryBoxItem::onOpenErr"); }
  /// For any other reason.
  void stopOpening() { notBuilt("GameSceneMysteryBoxItem::stopOpening"); }
  void resetKeyCash() { notBuilt("GameSceneMysteryBoxItem::resetKeyCash"); }
  void setCallBackValues(int /*prize*/, int /*extra*/, int /*kind*/) {
    notBuilt("GameSceneMysteryBoxItem::setCallBackValues");
  }
  /// Its buttons and its list answer again.
  void setControlEnable(bool /*enable*/) { notBuilt("GameSceneMysteryBoxItem::setControlEnable"); }
};
