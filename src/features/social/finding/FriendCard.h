#pragma once

#include "src/data/tFriendInfo.h"
#include "src/ui/lists/cUIScrollitem.h"

/// The card of a person, with one button. The button adds the person as a friend, invites the person, or asks for
/// something. After that, it is grey.
class FriendCard : public cUIScrollitem {
 public:
  const tFriendInfo& person() const { return *person_; }
  bool isButtonUsable() const { return isButtonUsable_; }
  void setButtonUsable(bool isUsable);
  /// Call this when the player has written to the person. Turns the button grey.
  void setTextureBtn();
  /// Call this when the button was tapped, even if it is grey. `onSent` is called if the player then sends a
  /// message.
  virtual void onBtnAddFriend(const Callback<>& onSent) = 0;

  bool touchEndedWithLocation(Point point) override;

 protected:
  /// `person` can also be somebody who isn't a friend yet.
  explicit FriendCard(const Friend& person) : person_(person) { setScale(1); }  // the whole screen is already scaled

  /// `sizeType` is a UserPhotoSprite::SizeType.
  void addPhoto(Point photoPosition, int sizeType);
  /// Adds the picture of the usable button, or of the grey one.
  void addButtonPicture(const std::string& id, const std::string& caption, bool isGrey);
  /// Shows either the normal or the grey button. Call this when both have been added.
  void showButtonPicture();
  /// Asks the server to make the person a friend, and turns the button grey. If the server refuses, it can be used
  /// again.
  void callAddFriend();

 private:
  const Friend person_;
  bool isButtonUsable_ = true;
  Ptr<Sprite> usableButton_, greyButton_;
};
