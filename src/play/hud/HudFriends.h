#pragma once

#include <array>
#include <string>
#include <utility>
#include <vector>

#include "engine/Node.h"
#include "src/app/NotBuilt.h"

/// What friends have to do with the player while he is in a shop: their list, the strip of those to visit next, who was
/// here, what they gave and whom they recommended. The windows themselves are the friends' screens, a floor above.
class HudFriends : public Node {
 public:
  static constexpr int sceneTag = 436;

  // The list
  void onBtnFriend() { notBuilt("HudFriends::onBtnFriend"); }
  void showFriendList() { notBuilt("HudFriends::showFriendList"); }
  void BackToGameFromFriendList(bool /*toShop*/) { notBuilt("HudFriends::BackToGameFromFriendList"); }
  void onBtnAddFriend() { notBuilt("HudFriends::onBtnAddFriend"); }
  // The strip in a friend's shop
  void showFriendListQuick() { notBuilt("HudFriends::showFriendListQuick"); }
  void hideFriendListQuick() { notBuilt("HudFriends::hideFriendListQuick"); }

  // Visitors: an alarm, which leaves an icon behind, which opens the list of them
  void showVisitAlarm() { notBuilt("HudFriends::showVisitAlarm"); }
  void hideVisitAlarm() { notBuilt("HudFriends::hideVisitAlarm"); }
  void showVisitIcon() { notBuilt("HudFriends::showVisitIcon"); }
  void hideVisitIcon() { notBuilt("HudFriends::hideVisitIcon"); }
  void showVisitPopup() { notBuilt("HudFriends::showVisitPopup"); }
  void hideVisitPopup() { notBuilt("HudFriends::hideVisitPopup"); }
  bool getIsVisitIcon() const { return isVisitIcon_; }
  void setIsVisitIcon(bool isWanted) { isVisitIcon_ = isWanted; }

  void showGiftReceive(const std::vector<std::pair<std::string, std::string>>& /*gifts*/) {
    notBuilt("HudFriends::showGiftReceive");
  }
  void showGiftThank(const std::vector<std::array<std::string, 3>>& /*thanks*/) {
    notBuilt("HudFriends::showGiftThank");
  }

  // Recommendations
  void showRecommendInput() { notBuilt("HudFriends::showRecommendInput"); }
  void showRecommendIcon() { notBuilt("HudFriends::showRecommendIcon"); }
  void hideRecommendIcon() { notBuilt("HudFriends::hideRecommendIcon"); }

 private:
  bool isVisitIcon_ = false;
};
