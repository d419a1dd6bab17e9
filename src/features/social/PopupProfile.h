#pragma once

#include "src/data/cFriendManager.h"
#include "src/ui/PopupXmlTwoButton.h"

/// A player's card: the own one, the same while it is edited, a stranger's and a friend's. It shows the profile that
/// the friend store was told last.
class PopupProfile : public PopupXmlTwoButton {
 public:
  enum Kind { own = 16, edited = 17, stranger = 18, ofFriend = 19 };

  static bool isProfile(int kind) { return kind >= own && kind <= ofFriend; }
  PopupProfile(const XmlQuestion& question, const Subject& subject);

  /// The greeting that was typed.
  void setEditDiary(const std::string& text);
  void resetMyProfilePic(Texture* picture);

  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;
  void showTexts() override;
  void onBuyYes() override;
  void onClose() override;

 private:
  bool isOwn() const { return kind_ == own || kind_ == edited; }
  /// His shop is the one shown.
  bool isHere() const { return subject().value == 1; }
  bool appears(const std::string& id) const;

  void showPhoto(Point at);
  void showGender();
  void showAge();
  void save();
  void visit();

  void onCheckMale();
  void onCheckFemale();
  void onAgeLeft() { changeAge(-1); }
  void onAgeRight() { changeAge(1); }
  void changeAge(int by);
  void onEditPicture();
  void onEditDiary();
  void onBtnAddFavoriteFriend();
  void onBtnDelFriend();
  void onBtnShopClass();
  void onBtnGuestBook();

  const Kind kind_;
  tUserProfile& profile_;
  Ptr<Sprite> photo_;
  Ptr<Sprite> maleCheck_;
  Ptr<Sprite> femaleCheck_;
  Ptr<Label> greeting_;
  Ptr<Label> age_;
  bool isPhotoChanged_ = false;
};
