#pragma once

#include <array>
#include <vector>

#include "engine/Label.h"
#include "engine/Scene.h"
#include "src/data/PlayState.h"
#include "src/data/cFriendManager.h"
#include "src/play/hud/CPannelFriendListDP.h"
#include "src/ui/cUIButton.h"

/// The buttons over a friend's shop. They order clothes, write a letter, or open a strip with all friends, from which
/// the player chooses the next one to visit. The friend's name and the button that leads home are on another screen
/// (features/social/UIFriendShop.h). The play scene shows this panel in each friend's shop, and passes it the taps
/// that nothing else has accepted.
class CPannelFriendShop : public Layer {
 public:
  /// What is in front while the player can use this panel.
  static constexpr int panelState = inFront::friendShop;

  /// `onFriendChosen` is called with the member number of the friend whom the player has chosen from the strip.
  explicit CPannelFriendShop(const Callback<int64_t>& onFriendChosen);

  /// Shows the buttons. The friend's shop itself is shown by the play scene.
  void showFriendShop();
  void hide();
  /// Hides the panel and the friend's name, because the player has left the shop.
  void BackToGamePlay();
  using Layer::touchEnded;
  void touchEnded(Point windowPoint);

  // The strip of friends. A page has five boxes
  static constexpr int friendsPerPage = 5;
  /// Opens the strip.
  void showFriendList();
  /// Closes the strip, and shows the quick friend list again (HudFriends.h).
  void BackToFriendList();
  bool isFriendStripOpen() const { return strip_; }
  /// From 0.
  int page() const { return page_; }
  /// The number of the last page, from 0. The last box of that page has no friend, but invites the player to add one.
  int lastPage() const { return static_cast<int>(friends_.size()) / friendsPerPage; }
  const std::vector<Ptr<CPannelFriendListDP>>& friendBoxes() const { return friendBoxes_; }

 private:
  enum Button { orderButton, letterButton, friendsButton, buttonCount };

  void loopCheckTouched();
  void touchOrder();
  void touchLetter();
  void onBtnFriend();
  void onBtnAddFriend();
  void showPage(int page);
  void closeStrip();

  const Callback<int64_t> onFriendChosen_;
  std::array<Ptr<cUIButtonAction>, buttonCount> buttons_;
  Ptr<Node> strip_;  // contains the following widgets; null while the strip is closed
  Ptr<cUIButtonAction> addFriendButton_;
  Ptr<Sprite> leftArrow_;
  Ptr<Sprite> rightArrow_;
  Ptr<Label> pageNumber_;
  std::vector<Ptr<CPannelFriendListDP>> friendBoxes_;
  cFriendManager::List friends_;
  int page_ = 0;
};
