#pragma once

#include <string>
#include <vector>

#include "src/data/PlayState.h"
#include "src/features/licence/learning/GoodNews.h"

/// The player has reached a level: light and confetti, the level in large digits, and the guide, who tells what he
/// can do now. If there is something new to learn, that follows (CLevelUpNewItem), and then the class that his shop
/// has reached.
class PopupLevelUp : public GoodNews {
 public:
  static constexpr int sceneTag = inFront::levelUp;

  /// Announces the level that play has led to.
  static void open();

 protected:
  /// `moreRoom` says of what the shop may have more now, where there is any.
  PopupLevelUp(const std::string& moreRoom, int sound, const Then& then);

 private:
  void showLevel(int level);
  void showGuide(int level);
  void showMoreRoom(const std::string& caption, const std::vector<std::string>& pictures);
};
