#pragma once

#include "engine/Node.h"
#include "src/ui/cUIButton.h"

/// What the HUD shows about friends: their list, a strip of friends to visit next, recent visitors, and people who
/// say that this player has recommended the game to them. The windows themselves are in features/social. If one of
/// them can't open, the HUD stays as it is.
class HudFriends : public Node {
 public:
  static constexpr int screenState = 436;  // the tag by which callIfOpen() finds this node

  void onEnter() override;

  // The friend list. The shop stays visible above it, and still counts as being in front.
  /// Opens the list, or closes it if it is open. Called when its button was tapped.
  void onBtnFriend();
  /// Opens the list.
  void showFriendList();
  /// Opens the list with the friend requests first.
  void showFriendRequests();
  /// Closes the list. Then the player's own shop is in front again, unless `returnsToShop` is false. In a friend's
  /// shop, the strip of friends appears again.
  void BackToGameFromFriendList(bool returnsToShop);
  /// Opens the screen where the player searches for new friends.
  void onBtnAddFriend();
  // The strip of friends to visit next, in a friend's shop
  void showFriendListQuick();
  void hideFriendListQuick();

  // Visitors. First an alarm appears, and then an icon remains. A tap on the icon opens the list of visitors.
  void showVisitAlarm();
  /// Shows only the icon, because nobody has come since the last alarm.
  void showOnlyVisitIcon();
  void hideVisitAlarm();
  void showVisitIcon();
  void hideVisitIcon();
  // The list of visitors
  void showVisitPopup();
  void hideVisitPopup();
  /// Removes the alarm, the icon and the list, because another shop is shown.
  void removeVisitorWindows();
  /// Whether the icon appears again when nothing covers the shop any more.
  bool getIsVisitIcon() const { return isVisitIconWanted_; }
  void setIsVisitIcon(bool isWanted) { isVisitIconWanted_ = isWanted; }

  /// Shows a button, because somebody says that this player has recommended the game.
  void showRecommendIcon();
  void hideRecommendIcon();

 private:
  void poll();
  void onRecommendReceive();
  /// The open window with that state (inFront::State); null if there is none.
  Node* findWindow(int state) const;
  void openIfClosed(int state);
  /// Returns whether the window was open.
  bool removeWindowIfOpen(int state);

  bool isVisitIconWanted_ = false;
  Ptr<cUIButton> recommendButton_;
};
