#pragma once

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

/// Over a friend's shop: whose it is, the way home, his guest book, and what helps him or pleases the player. The
/// panel of the play scene (play/hud/CPannelFriendShop.h) adds what it knows itself.
class UIFriendShop : public UIBase {
 public:
  static constexpr int sceneTag = inFront::friendShop;

  UIFriendShop();
  void onEnter() override;
  void onExit() override;

  /// The player is here. The first time in a day it is worth hearts, and there may be something to help with.
  void dropVisitReward(int hearts);
  /// The player doesn't want the owner as a friend any more, and looks on.
  void becomeStrangers() { wasFriend_ = false; }

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  void addOwner(const std::string& id);
  void addCleaner(const std::string& id);
  void makeRoom();
  void follow();
  void showCloseness();
  void leave();
  void showPhotos(bool areShown);

  void onBtnGiftEvent();
  void onBtnBuyAutoTrash();
  void onBtnHome();
  void onBtnFriend();
  void onBtnProfileOn();
  void onBtnProfileOff();
  void onBtnGuestBook();
  void onBtnOwner();

  const int64_t owner_;
  bool wasFriend_;
  bool isLeaving_ = false;
  Ptr<Label> closeness_;
  Ptr<Label> cleaningLeft_;
  Ptr<Node> showPhotos_, hidePhotos_;
};
