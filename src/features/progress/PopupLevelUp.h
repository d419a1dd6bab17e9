#pragma once

#include <string>
#include <vector>

#include "src/data/PlayState.h"
#include "src/features/licence/GoodNews.h"

/// The player has reached a level: light and confetti, the level in large digits, and the guide, who tells what he
/// can do now. Then comes what is new in the shops (CLevelUpNewItem), and the class that his shop has reached.
class PopupLevelUp : public GoodNews {
 public:
  static constexpr int sceneTag = inFront::levelUp;

  /// Announces the level that play has led to.
  static void open();

 protected:
  /// Of these the shop may have more now.
  struct MoreRoom {
    const char* caption;
    std::vector<std::string> pictures;
  };
  PopupLevelUp(const MoreRoom& more, int sound);

 private:
  void showLevel(int level);
  void showGuide(int level);
  void showMoreRoom(const MoreRoom& more);
};
