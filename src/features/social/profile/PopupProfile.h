#pragma once

#include <utility>
#include <vector>

#include "src/data/cFriendManager.h"
#include "src/ui/messages/PopupXmlTwoButton.h"

class PhotoFrame;

/// A player's card: the own one, the same while it is edited, a stranger's and a friend's. It shows the profile that
/// the friend store was told last.
class PopupProfile : public PopupXmlTwoButton {
 public:
  enum Kind { own = 16, edited = 17, stranger = 18, ofFriend = 19 };

  /// `isHere` when the shop shown is his.
  static void open(Kind kind, bool isHere = false);

 protected:
  void createControl(const SpriteResource& element) override;
  void showTexts() override;
  void onBuyYes() override;

 private:
  PopupProfile(Kind kind, bool isHere);

  bool isOwn() const { return kind_ == own || kind_ == edited; }
  bool appears(const std::string& id) const;

  void showPhoto(Point at);
  void showChoices();
  void showGender();
  void showAge();
  void save();

  void onCheckMale();
  void onCheckFemale();
  void onAgeLeft() { changeAge(-1); }
  void onAgeRight() { changeAge(1); }
  void changeAge(int by);
  void changeGender(int gender);
  void onEditPicture();
  void onEditDiary();
  void setEditDiary(const std::string& text);
  void onBtnAddFavoriteFriend();
  void onBtnDelFriend();
  void onBtnShopClass();
  void onBtnGuestBook();

  const Kind kind_;
  const bool isHere_;
  tUserProfile& profile_;
  const Friend person_;  // null for who is no friend
  Ptr<PhotoFrame> photo_;
  std::vector<std::pair<Ptr<Sprite>, int>> genderMarks_;  // each with its gender
  Ptr<Label> greeting_;
  Ptr<Label> ageBadge_;
  Ptr<Label> age_;  // while it is edited
};
