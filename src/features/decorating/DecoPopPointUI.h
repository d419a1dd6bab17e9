#pragma once

#include "engine/Label.h"
#include "engine/Scene.h"
#include "src/data/PlayState.h"

/// How popular the shop is, and what there is to spend, while it is being furnished. It lies in the running scene.
class DecoPopPointUI : public Layer {
 public:
  static constexpr int sceneTag = inFront::decorationPoints;

  static void showUI();
  static void hideUI();

  DecoPopPointUI();
  void onEnter() override;

  /// While no piece is held: a touch of the bar shows or hides the information. False when it was meant for others.
  bool touchPopPointEnded(Point point);

 private:
  void update();
  void setLabelGoldCash();
  void setLabelPopularity();
  void UpdateDecoPointGauge(int percent);
  void runActionDecoPopIcon();

  Ptr<Sprite> bar_, gauge_, icon_, information_;
  Ptr<Label> gold_, cash_, hearts_, points_, guests_, ofAll_;
  int changes_;
};
