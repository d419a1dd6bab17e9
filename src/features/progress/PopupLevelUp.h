#pragma once

#include <string>
#include <vector>

#include "src/data/PlayState.h"
#include "src/features/licence/learning/PrizePopup.h"

/// Celebrates a new level with light and confetti. The guide tells what the player can do now. If there are new
/// licences, they are shown next (CLevelUpNewItem), then the class of the shop, which rises with the level.
class PopupLevelUp : public PrizePopup {
 public:
  static constexpr int screenState = inFront::levelUp;

  /// Announces the level that the player has just reached.
  static void open();

 protected:
  /// If the shop can now have more of some facilities, their pictures are shown with `facilitiesText` beside them.
  PopupLevelUp(const std::string& facilitiesText, int sound, const OnClosed& onClosed);

 private:
  void showLevel(int level);
  void showGuide(int level);
  void showNewFacilities(const std::string& caption, const std::vector<std::string>& pictures);
};
