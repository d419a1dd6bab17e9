#pragma once

#include "engine/Node.h"
#include "src/ui/cUIButton.h"

/// Opens and closes what the HUD shows about friends: the friend list, the quick friend list, recent visitors, and
/// people who say that this player has recommended the game to them. The windows themselves are in features/social.
class HudFriends : public Node {
 public:
  static constexpr int screenState = 436;  // the tag by which callIfOpen() finds this node

  void onEnter() override;

  // The friend list at the bottom of the screen. While it is open, the player can still use the shop above it
  /// Opens the list, or closes it if it is open.
  void onBtnFriend();
  void showFriendList();
  /// Opens the list with the friend requests first.
  void showFriendRequests();
  /// Closes the list. In a friend's shop, the quick friend list then appears again. In the player's own shop, the
  /// shop is in front again if `returnsToShop` is true.
  void BackToGameFromFriendList(bool returnsToShop);
  void onBtnAddFriend();
  // The quick friend list. In a friend's shop, it shows the previous and the next friend of the friend list
  void showFriendListQuick();
  void hideFriendListQuick();

  // Visitors. First an alarm says who has visited the shop. After some seconds, an icon replaces it. A tap on either
  // opens the list of visitors
  void showVisitAlarm();
  /// Shows the icon without an alarm. Call this if there are visitors, but no new ones since the last alarm.
  void showOnlyVisitIcon();
  void hideVisitAlarm();
  void showVisitIcon();
  void hideVisitIcon();
  // The list of visitors
  void showVisitPopup();
  void hideVisitPopup();
  /// Removes the alarm, the icon and the list, because another shop is shown.
  void removeVisitorWindows();
  /// Whether there are visitors to show, so that the icon has to appear when nothing covers the shop any more.
  bool getIsVisitIcon() const { return isVisitIconWanted_; }
  void setIsVisitIcon(bool isWanted) { isVisitIconWanted_ = isWanted; }

  /// Shows a button. Call this if somebody says that this player has recommended the game to him.
  void showRecommendIcon();
  void hideRecommendIcon();

 private:
  void poll();
  void onRecommendReceive();
  // `state` is an inFront::State, which identifies the window
  /// Returns the window if it is open, otherwise null.
  Node* findWindow(int state) const;
  void openIfClosed(int state);
  /// Removes the window. Returns whether it was open.
  bool removeWindowIfOpen(int state);

  bool isVisitIconWanted_ = false;
  Ptr<cUIButton> recommendButton_;
};
