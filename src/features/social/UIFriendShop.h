#pragma once

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

/// The controls in a friend's shop: the owner, the way home, the guest book, presents and the cleaner. Some more
/// buttons belong to the play scene (play/hud/CPannelFriendShop.h).
class UIFriendShop : public UIBase {
 public:
  static constexpr int sceneTag = inFront::friendShop;

  UIFriendShop();
  void onEnter() override;
  void onExit() override;

  /// Call this when the player has arrived. `hearts` is the reward for the first visit of the day, or 0. If the
  /// owner's beauty products were returned, the player may be asked to restore them.
  void dropVisitReward(int hearts);
  /// Call this when the player has deleted the owner from the friends. The player can stay in the shop.
  void onOwnerDeleted() { mustLeaveIfUnfriended_ = false; }

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  void addOwnerCard(const std::string& id);
  void addCleanerButton(const std::string& id);
  void updateVisibility();
  void updateEverySecond();
  void showFriendship();
  void leaveIfPossible();
  void showCarerPhotos(bool areShown);

  void onBtnGiftEvent();
  void onBtnBuyAutoTrash();
  void onBtnHome();
  void onBtnFriend();
  void onBtnProfileOn();
  void onBtnProfileOff();
  void onBtnGuestBook();
  void onBtnOwner();

  const int64_t ownerMemberNo_;
  bool mustLeaveIfUnfriended_;
  bool isLeaving_ = false;
  Ptr<Label> friendshipLabel_;
  Ptr<Label> cleaningTimeLeft_;
  Ptr<Node> showPhotosButton_, hidePhotosButton_;
};
