#pragma once

#include "src/ui/LoadingGauge.h"

class Label;

/// Covers the play scene while a shop is being loaded, and shows the progress. Code that loads something reports its
/// progress, here 60 percent:
///
///   callIfOpen(&LoadingScreen::UpdateLoadingGauge, 60);
class LoadingScreen : public Node {
 public:
  static constexpr int screenState = 435;  // the tag by which callIfOpen() finds this node

  enum Kind { ownShop = 0, friendShop = 1 };
  /// `kind` says whose shop is being loaded.
  void showLoadingUI(int kind);
  /// Removes the loading screen. Then shows the messages that had to wait until the shop was loaded.
  void hideLoadingUI();
  /// Removes the loading screen without showing messages. For new players, who first have to create their character.
  void hideWithoutMessages();

  /// Whether the gauge shows how many files have been downloaded. While the player goes to another shop, the gauge
  /// fills by itself instead, and has already begun when the download starts. Counting files would set it back to 0.
  static bool countsFiles();

  // These control the gauge. They do nothing if the loading screen isn't shown.
  /// Stops the gauge from filling by itself. After that, a full gauge is 100 again.
  void initAniLoadingGauge();
  /// Calls LoadingGauge::animate().
  void setAniLoadingGauge(int from, int to, float seconds, int fullValue);
  /// Fills the gauge up to `value`, normally from 0 to 100.
  void UpdateLoadingGauge(int value);

 private:
  void showPictures(int kind);
  void showPercent();

  Ptr<LoadingGauge> gauge_;
  Ptr<Label> percent_;
};
