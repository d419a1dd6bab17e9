#pragma once

#include "engine/Node.h"
#include "src/ui/cUIButton.h"

/// What friends have to do with the player while he is in a shop: their list, the strip of those to visit next, who
/// was here and who has named him as the one who brought him. The windows themselves are the friends' screens, a
/// floor above; where one can't open, the HUD stays as it is.
class HudFriends : public Node {
 public:
  static constexpr int sceneTag = 436;

  void onEnter() override;

  // The list. The shop goes on above it and stays in front.
  void onBtnFriend();
  void showFriendList();
  /// Those who want to become friends come first.
  void showFriendRequests();
  void BackToGameFromFriendList(bool toShop);
  void onBtnAddFriend();
  // The strip in a friend's shop
  void showFriendListQuick();
  void hideFriendListQuick();

  // Visitors: an alarm, which leaves an icon behind, which opens the list of them
  void showVisitAlarm();
  /// Nobody has come since the last alarm: only the icon.
  void keepVisitors();
  void hideVisitAlarm();
  void showVisitIcon();
  void hideVisitIcon();
  void showVisitPopup();
  void hideVisitPopup();
  /// For another shop.
  void forgetVisitors();
  /// Whether the icon comes back with the main menu.
  bool getIsVisitIcon() const { return isVisitIcon_; }
  void setIsVisitIcon(bool isWanted) { isVisitIcon_ = isWanted; }

  /// Somebody has named the player as the one who brought him.
  void showRecommendIcon();
  void hideRecommendIcon();

 private:
  void poll();
  void onRecommendReceive();
  /// What the friends' screens have put over the shop.
  Node* window(int state) const;
  void openOnce(int state);
  bool remove(int state);

  bool isVisitIcon_ = false;
  Ptr<cUIButton> recommend_;
};
