#pragma once

#include "engine/Node.h"
#include "src/app/NotBuilt.h"

/// Covers the play scene while a shop is being loaded, and tells how far that is. Whoever loads something says so:
///
///   tellScreen(&LoadingScreen::UpdateLoadingGauge, 60);
class LoadingScreen : public Node {
 public:
  static constexpr int sceneTag = 435;

  enum Kind { ownShop = 0, friendShop = 1 };
  void showLoadingUI(int /*kind*/) { notBuilt("LoadingScreen::showLoadingUI"); }
  /// The shop is there: the HUD slides in.
  void hideLoadingUI() { notBuilt("LoadingScreen::hideLoadingUI"); }

  /// An empty gauge, of which 100 is all.
  void initAniLoadingGauge() { notBuilt("LoadingScreen::initAniLoadingGauge"); }
  /// It fills by itself within that time, or by UpdateLoadingGauge when there is none.
  void setAniLoadingGauge(int /*from*/, int /*to*/, float /*seconds*/, int /*all*/) {
    notBuilt("LoadingScreen::setAniLoadingGauge");
  }
  void UpdateLoadingGauge(int /*value*/) { notBuilt("LoadingScreen::UpdateLoadingGauge"); }
};
