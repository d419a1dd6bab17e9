#pragma once

#include "src/data/tFriendInfo.h"
#include "src/ui/lists/cUIScrollitem.h"

/// The card of a person whom the player can add as a friend, invite, or ask for something. After that, its button
/// is grey.
class FriendCard : public cUIScrollitem {
 public:
  const tFriendInfo& person() const { return *person_; }
  bool isUsable() const { return isUsable_; }
  void setUsable(bool isUsable);
  /// Call this when the player has written to the person. Turns the button grey.
  void setTextureBtn();
  /// Call this when the button was tapped, even if it is grey. `onSent` is called if the player then sends a
  /// message.
  virtual void onBtnAddFriend(const Callback<>& onSent) = 0;

  bool touchEndedWithLocation(Point point) override;

 protected:
  explicit FriendCard(const Friend& person) : person_(person) { setScale(1); }

  /// For `sizeType` see UserPhotoSprite.
  void addPhoto(Point photoPosition, int sizeType);
  void addStateButton(const std::string& id, const std::string& caption, bool isGrey);
  /// Shows either the normal or the grey button. Call this when both have been added.
  void showStateButton();
  /// Asks the server to make the person a friend, and turns the button grey. If the server refuses, it can be used
  /// again.
  void callAddFriend();

 private:
  const Friend person_;
  bool isUsable_ = true;
  Ptr<Sprite> usableButton_, greyButton_;
};
