#pragma once

#include "src/data/tFriendInfo.h"
#include "src/ui/lists/cUIScrollitem.h"

/// Somebody whom the player can add, invite or ask. His one button turns grey once that is done.
class FriendCard : public cUIScrollitem {
 public:
  const tFriendInfo& person() const { return *person_; }
  bool isUsable() const { return isUsable_; }
  void setUsable(bool isUsable);
  /// He was written to.
  void setTextureBtn();
  /// The button was tapped, grey or not, and the screen knows of whom. `written` is called if that leads to a
  /// message.
  virtual void onBtnAddFriend(const Callback<>& written) = 0;

  bool touchEndedWithLocation(Point point) override;

 protected:
  explicit FriendCard(const Friend& person) : person_(person) { setScale(1); }

  void addPhoto(Point at, int sizeType);
  void addKey(const std::string& id, const std::string& caption, bool isGrey);
  /// Once both keys are there.
  void showKey();
  /// Asks the server to make him a friend. A refusal gives the button back.
  void callAddFriend();

 private:
  const Friend person_;
  bool isUsable_ = true;
  Ptr<Sprite> key_, greyKey_;
};
