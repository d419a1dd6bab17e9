#pragma once

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

/// The controls that the player sees in a friend's shop: the owner's card, and buttons for the way home, the guest
/// book, presents and the cleaner. Some more buttons belong to the play scene (play/hud/CPannelFriendShop.h).
class UIFriendShop : public UIBase {
 public:
  static constexpr int screenState = inFront::friendShop;

  UIFriendShop();
  void onEnter() override;
  void onExit() override;

  /// Call this when the player has arrived. `hearts` (a currency) is the reward for the first visit of the day, or 0.
  /// If beauty products were sent back because the owner hasn't taken the delivery in time, the player may be asked
  /// whether to save them for the owner.
  void dropVisitReward(int hearts);
  /// Call this when the player has removed the owner from the friends. The player can stay in the shop after that. If
  /// the owner ends the friendship, the player is led home.
  void onOwnerUnfriended() { mustLeaveIfUnfriended_ = false; }

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  void addOwnerCard(const std::string& id);
  void addCleanerButton(const std::string& id);
  void updateVisibility();
  void updateEverySecond();
  void showFriendship();
  void leaveIfPossible();
  void showHelperPhotos(bool areShown);

  void onBtnGiftEvent();
  void onBtnBuyAutoTrash();
  void onBtnHome();
  void onBtnFriend();
  // Show and hide the photos of people who have helped in this shop.
  void onBtnProfileOn();
  void onBtnProfileOff();

  void onBtnGuestBook();
  void onBtnOwner();

  const int64_t ownerMemberNo_;
  bool mustLeaveIfUnfriended_;
  bool isLeaving_ = false;
  Ptr<Label> friendshipLabel_;
  Ptr<Label> cleaningTimeLabel_;
  Ptr<Node> showPhotosButton_, hidePhotosButton_;
};
