#pragma once

#include <string>
#include <vector>

#include "src/data/PlayState.h"
#include "src/features/licence/learning/PrizePopup.h"

/// Celebrates a new level with light and confetti. The guide, who explains the game, says what the player can do now.
/// After that, the game may also show new furniture and licences (CLevelUpNewItem), and the shop's class.
class PopupLevelUp : public PrizePopup {
 public:
  static constexpr int screenState = inFront::levelUp;

  /// Announces the level that the player has just reached.
  static void open();

 protected:
  /// If the new level allows more clerks or furniture, pictures of these are shown, with `facilitiesText` beside
  /// them.
  PopupLevelUp(const std::string& facilitiesText, int sound, const OnClosed& onClosed);

 private:
  void showLevel(int level);
  void showGuide(int level);
  /// Shows pictures of the clerks and furniture of which the player can now have more.
  void showNewFacilities(const std::string& caption, const std::vector<std::string>& pictures);
};
