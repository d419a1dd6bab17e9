#pragma once

#include "src/data/PlayState.h"
#include "src/data/cFriendManager.h"
#include "src/ui/UIBase.h"
#include "src/ui/faces/UserPhotoSprite.h"

class Adviser;
class FriendCardList;
class UITabControl;
class cUICmdTarget;

/// The list of friends, in a bar over the lower part of the shop. The player can still use the shop above it. A tap
/// on a friend leads to the friend's shop. HudFriends opens and closes the list.
class UIFriendList : public UIBase {
 public:
  static constexpr int screenState = inFront::friendListScreen;
  static UIFriendList* create() { return new UIFriendList; }

  UIFriendList();

  /// Fills the list with the people of the current tab. Call this when somebody was added, removed or changed. The
  /// list stays where the player has scrolled it.
  void updateCards();
  /// Opens the tab with the people who want to become friends.
  void showRequests();
  /// Call this when the player has a new photo.
  void resetMyProfilePic(Texture* picture);
  /// Sorts the list, or lets the player remove friends. `choice` is an order from friendOrder.h, or
  /// UIFriendSortMenu::removeFriends.
  void onSortMenuChosen(int choice);

  void onEnter() override;
  void onExit() override;
  bool touchBegan(const Touch& touch) override;
  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  enum Tab { friends, favourites, requests, ranking };

  void update();
  void addTab(const std::string& id);
  void addOwnCard(const std::string& id);
  void addFriendSearchCard(const std::string& id);
  /// Shows how many more friends and invitations the player needs for the next presents.
  void showPresentProgress();
  void setRemovalMode(bool isRemoving);
  cFriendManager::List peopleOnTab() const;

  void onSelectTab();
  void onSelectDP(cUICmdTarget* card);
  /// Closes the list because another screen opens. When that screen closes, the list comes back.
  void closeUntilReturnFrom(int screen);
  void onBtnAddFriend();
  void onBtnBonus();
  void onBtnProfile();
  void onFriendEdit();
  void onBtnClose();

  int tab_ = friends;
  bool isInRemovalMode_ = false;
  Ptr<UITabControl> tabs_;
  Ptr<FriendCardList> list_;
  Ptr<Adviser> emptyListHint_;
  Ptr<Node> presentProgress_;
  Ptr<cUIButtonAction> editButton_;
  Ptr<UserPhotoSprite> ownPhoto_;
  Ptr<Sprite> guestBookNewsSign_;
};
