#pragma once

#include "src/ui/LoadingGauge.h"

class Label;

/// Covers the play scene while a shop is being loaded, and tells how far that is. Whoever loads something says so:
///
///   tellScreen(&LoadingScreen::UpdateLoadingGauge, 60);
class LoadingScreen : public Node {
 public:
  static constexpr int sceneTag = 435;

  enum Kind { ownShop = 0, friendShop = 1 };
  void showLoadingUI(int kind);
  /// The shop is there, and what waited for that is told.
  void hideLoadingUI();
  /// The same for whoever has no shop yet, and has to choose something first: nobody is told.
  void uncover();

  /// Whether the gauge tells how many files have come. On the way to another shop it fills by itself, and doesn't run
  /// back.
  static bool countsFiles();

  // For the gauge; without effect while nothing is being loaded
  /// Ends its count; a hundred is a full bar again.
  void initAniLoadingGauge();
  /// It fills by itself within that time, or by UpdateLoadingGauge when there is none.
  void setAniLoadingGauge(int from, int to, float seconds, int all);
  void UpdateLoadingGauge(int value);

 private:
  void cover(int kind);
  void showPercent();

  Ptr<LoadingGauge> gauge_;
  Ptr<Label> percent_;
};
