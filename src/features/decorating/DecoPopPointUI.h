#pragma once

#include "engine/Label.h"
#include "engine/Scene.h"
#include "src/data/PlayState.h"

/// Shows the shop's popularity and the player's money while the shop is furnished. A child of the running scene.
class DecoPopPointUI : public Layer {
 public:
  static constexpr int screenState = inFront::decorationPoints;  // also the tag by which the scene finds this layer

  static void showUI();
  static void hideUI();

  DecoPopPointUI();
  void onEnter() override;

  /// A tap on the bar shows or hides the details. Returns false if the tap was somewhere else. Call this only while
  /// the player isn't holding a piece, because the finger may then have moved the piece to this place.
  bool touchPopPointEnded(Point point);

 private:
  void update();
  void setLabelGoldCash();
  void setLabelPopularity();
  void UpdateDecoPointGauge(int percent);
  void runActionDecoPopIcon();

  Ptr<Sprite> bar_, gauge_, popularityIcon_, details_;
  Ptr<Label> goldText_, cashText_, heartsText_, popularityText_, customersPerHourText_, gaugeText_;
  int lastChangeCount_;  // DecoPop::Points::changeCount when the numbers were last updated
};
