#pragma once

#include "src/data/PlayState.h"
#include "src/data/cFriendManager.h"
#include "src/ui/UIBase.h"
#include "src/ui/faces/UserPhotoSprite.h"

class Adviser;
class FriendStrip;
class UITabControl;
class cUICmdTarget;

/// The friends, in a bar over the lower part of the shop, which goes on above it and stays in front. A tap on one
/// leads to his shop. HudFriends opens and closes it.
class UIFriendList : public UIBase {
 public:
  static constexpr int sceneTag = inFront::friendListScreen;
  static UIFriendList* create() { return new UIFriendList; }

  UIFriendList();

  /// Somebody has come, gone or changed. The list stays where the player has moved it.
  void showFriends();
  /// As if the player had chosen their tab.
  void showRequests();
  void resetMyProfilePic(Texture* picture);
  /// One of the ways of the sort menu (UIFriendSortMenu.h).
  void sortBy(int mode);

  void onEnter() override;
  void onExit() override;
  bool touchBegan(const Touch& touch) override;
  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  enum Tab { friends, favourites, requests, ranking };

  void poll();
  void addTab(const std::string& id);
  void addOwnCard(const std::string& id);
  void addInvitation(const std::string& id);
  /// How many more friends and invitations the next presents take.
  void showHint();
  void setRemoving(bool isRemoving);
  cFriendManager::List people() const;

  void onSelectTab();
  void onSelectDP(cUICmdTarget* box);
  /// When that screen closes, the list is back.
  void leaveFor(int screen);
  void onBtnAddFriend();
  void onBtnBonus();
  void onBtnProfile();
  void onFriendEdit();
  void onBtnClose();

  int tab_ = friends;
  bool isRemoving_ = false;  // a tap parts from a friend, or ends that he is a favourite
  Ptr<UITabControl> tabs_;
  Ptr<FriendStrip> list_;
  Ptr<Adviser> empty_;
  Ptr<Node> hint_;
  Ptr<cUIButtonAction> edit_;
  Ptr<UserPhotoSprite> photo_;
  Ptr<Sprite> news_;
};
