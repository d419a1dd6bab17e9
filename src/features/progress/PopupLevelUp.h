#pragma once

#include <string>
#include <vector>

#include "src/data/PlayState.h"
#include "src/features/licence/learning/PrizePopup.h"

/// Celebrates a new level with light and confetti. The guide tells what the player can do now. If there are new
/// licences, they are shown next (CLevelUpNewItem), and then the class that the shop has reached.
class PopupLevelUp : public PrizePopup {
 public:
  static constexpr int sceneTag = inFront::levelUp;

  /// Announces the level that the player has just reached.
  static void open();

 protected:
  /// `moreRoom` is the text beside the things of which the shop can now have more, if there are any.
  PopupLevelUp(const std::string& moreRoom, int sound, const Then& then);

 private:
  void showLevel(int level);
  void showGuide(int level);
  void showMoreRoom(const std::string& caption, const std::vector<std::string>& pictures);
};
