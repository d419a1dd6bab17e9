#pragma once

#include "src/ui/LoadingGauge.h"

class Label;

/// Covers the play scene while a shop is being loaded, and shows the progress. Code that loads something reports it:
///
///   callIfOpen(&LoadingScreen::UpdateLoadingGauge, 60);
class LoadingScreen : public Node {
 public:
  static constexpr int screenState = 435;  // the tag by which callIfOpen() finds this node

  enum Kind { ownShop = 0, friendShop = 1 };
  /// Covers the play scene. `kind` is the shop that is being loaded.
  void showLoadingUI(int kind);
  /// Removes the loading screen. Then shows the messages that waited for this.
  void hideLoadingUI();
  /// Only removes the loading screen. This is for players without a shop, who first have to create their character.
  void hideWithoutMessages();

  /// Whether the gauge counts downloaded files. While the player goes to another shop it fills by itself instead, so
  /// that it never moves back.
  static bool countsFiles();

  // These control the gauge. They do nothing if the loading screen isn't shown.
  /// Stops the gauge from filling by itself. After this, a value of 100 stands for a full bar, whatever
  /// setAniLoadingGauge() has set.
  void initAniLoadingGauge();
  /// Fills the gauge from `from` to `to` within `seconds`. If that is 0, UpdateLoadingGauge() has to fill it. A full
  /// bar is `fullValue`.
  void setAniLoadingGauge(int from, int to, float seconds, int fullValue);
  /// Fills the gauge up to `value`.
  void UpdateLoadingGauge(int value);

 private:
  void showPictures(int kind);
  void showPercent();

  Ptr<LoadingGauge> gauge_;
  Ptr<Label> percent_;
};
