#pragma once

#include <utility>
#include <vector>

#include "src/data/cFriendManager.h"
#include "src/ui/messages/PopupXmlTwoButton.h"

class PhotoFrame;

/// A profile card: the player's own, the player's own while it is being edited, a stranger's or a friend's. It shows
/// the profile that the server has sent last (cFriendManager::m_myProfile).
class PopupProfile : public PopupXmlTwoButton {
 public:
  /// The base class shows questions, which have numbers. So each kind of card has a number, too.
  enum Kind { own = 16, edited = 17, stranger = 18, ofFriend = 19 };

  /// `isVisited` is true if the player is in this person's shop now.
  static void open(Kind kind, bool isVisited = false);

 protected:
  void createControl(const SpriteResource& element) override;
  void showTexts() override;
  void onBuyYes() override;

 private:
  PopupProfile(Kind kind, bool isVisited);

  bool isOwnProfile() const { return kind_ == own || kind_ == edited; }
  bool isElementShown(const std::string& id) const;

  void showPhoto(Point photoPosition);
  void addEditingControls();
  void showGender();
  void showAge();
  void save();

  void onCheckMale();
  void onCheckFemale();
  void onAgeLeft() { changeAge(-1); }
  void onAgeRight() { changeAge(1); }
  void changeAge(int years);
  void changeGender(int gender);
  void onEditPicture();
  /// Lets the player type a new greeting.
  void onEditDiary();
  /// Called with the greeting that the player has typed.
  void setEditDiary(const std::string& text);
  void onBtnAddFavoriteFriend();
  void onBtnDelFriend();
  void onBtnShopClass();
  void onBtnGuestBook();

  const Kind kind_;
  const bool isVisited_;
  tUserProfile& profile_;
  const Friend friend_;  // null if the person isn't a friend
  Ptr<PhotoFrame> photo_;
  /// The signs and check marks, each with the gender that it stands for: 0 female, 1 male.
  std::vector<std::pair<Ptr<Sprite>, int>> genderMarks_;
  Ptr<Label> greetingLabel_;
  Ptr<Label> ageLabel_;
  Ptr<Label> editedAgeLabel_;  // only while the profile is being edited
};
