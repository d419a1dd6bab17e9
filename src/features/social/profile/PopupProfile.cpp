#include "src/features/social/profile/PopupProfile.h"

#include <algorithm>
#include <array>
#include <map>

#include "engine/MainThread.h"
#include "src/app/Text.h"
#include "src/app/ZupUtility.h"
#include "src/app/isBuiltInFriend.h"
#include "src/app/paths.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/tables/ShopClasses.h"
#include "src/features/licence/shopClass/UIShopClass.h"
#include "src/features/social/PopupFriendEdit.h"
#include "src/features/social/ZupSendDataSocial.h"
#include "src/features/social/guestBook/QDPopupGuestBook.h"
#include "src/features/social/profile/PhotoFrame.h"
#include "src/features/social/profile/ZupSendDataProfile.h"
#include "src/features/social/profile/userPhoto.h"
#include "src/features/social/visitFriend.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/ui/Screen.h"
#include "src/ui/TextEntryBar.h"
#include "src/ui/faces/memberPhoto.h"
#include "src/ui/shopClassPictures.h"
#include "src/ui/textColors.h"
#include "src/ui/uiutil.h"
#include "src/world/people/People.h"

namespace {

constexpr int zAboveButtons = 100;  // for the signs and check marks of the gender

/// Turns "261223" into "2026.12.23".
std::string dateText(const std::string& yymmdd) {
  return yymmdd.size() < 6 ? "" : "20" + yymmdd.substr(0, 2) + "." + yymmdd.substr(2, 2) + "." + yymmdd.substr(4, 2);
}

}  // namespace

void PopupProfile::open(Kind kind, bool isVisited) { (new PopupProfile(kind, isVisited))->createAndShow(); }

PopupProfile::PopupProfile(Kind kind, bool isVisited)
    : PopupXmlTwoButton({.script = "UI_social/pirko_profile_popup.xml",
                         .ok = {kind == own      ? "정보수정"
                                : kind == edited ? "완료"
                                                 : "친구샵 방문"}}),
      kind_(kind),
      isVisited_(isVisited),
      profile_(cFriendManager::GetInstance()->m_myProfile),
      friend_(cFriendManager::GetInstance()->GetFaFriendInfoBySocialID(profile_.memberNo)) {}

bool PopupProfile::isElementShown(const std::string& id) const {
  // Each bit stands for one kind of card.
  constexpr int onlyOwn = 1 << own, onlyEdited = 1 << edited, others = 1 << stranger | 1 << ofFriend;
  static const std::map<std::string, int> cardsWithElement = {{"sp_m_bubble", onlyOwn | onlyEdited},
                                                              {"new_mark", onlyOwn},
                                                              {"sp_m_rig_bg", onlyEdited},
                                                              {"sp_m_age_text", onlyEdited},
                                                              {"sp_m_male_check", onlyEdited},
                                                              {"sp_m_female_check", onlyEdited},
                                                              {"btn_m_rig_male", onlyEdited},
                                                              {"btn_m_rig_female", onlyEdited},
                                                              {"btn_m_edit_image", onlyEdited},
                                                              {"btn_m_edit_text", onlyEdited},
                                                              {"btn_m_age_left", onlyEdited},
                                                              {"btn_m_age_right", onlyEdited},
                                                              {"sp_f_bubble", others},
                                                              {"sp_f_favorite", others},
                                                              {"sp_f_del", others},
                                                              {"btn_f_add", 1 << stranger},
                                                              {"btn_ok_off", 1 << ofFriend}};
  const auto cards = cardsWithElement.find(id);
  if (cards != cardsWithElement.end() && !(cards->second & 1 << kind_)) return false;
  if (id == "sp_f_favorite") return friend_ && !friend_->nFavorite;
  if (id == "sp_f_del") return friend_ && !isBuiltInFriend(friend_->memberNo);
  if (id == "btn_ok") return kind_ != stranger && !(kind_ == ofFriend && isVisited_);
  if (id == "btn_ok_off") return isVisited_;  // a grey button, because the player is already in this friend's shop
  // Other players' guest books can only be read during a visit.
  if (id == "guest_book_btn" || id == "tab_bbs") return isOwnProfile() || isVisited_;
  if (id == "new_mark") return platform().m_guestBookNew;
  return true;
}

void PopupProfile::createControl(const SpriteResource& element) {
  struct Button {
    void (PopupProfile::*onTapped)();
    const char* caption = "";
  };
  static const std::map<std::string, Button> buttons = {{"btn_m_rig_male", {&PopupProfile::onCheckMale}},
                                                        {"btn_m_rig_female", {&PopupProfile::onCheckFemale}},
                                                        {"btn_m_edit_image", {&PopupProfile::onEditPicture}},
                                                        {"btn_m_edit_text", {&PopupProfile::onEditDiary}},
                                                        {"btn_m_age_left", {&PopupProfile::onAgeLeft}},
                                                        {"btn_m_age_right", {&PopupProfile::onAgeRight}},
                                                        {"sp_f_favorite", {&PopupProfile::onBtnAddFavoriteFriend}},
                                                        {"sp_f_del", {&PopupProfile::onBtnDelFriend}},
                                                        {"btn_f_add", {&PopupProfile::onBuyYes, "친구 등록"}},
                                                        {"btn_ok_off", {nullptr, "친구샵 방문"}},
                                                        {"btn_shopClass", {&PopupProfile::onBtnShopClass}},
                                                        {"guest_book_btn", {&PopupProfile::onBtnGuestBook}}};
  static const std::map<std::string, int> genderMarks = {{"sp_f_male", people::man},
                                                         {"sp_f_female", people::woman},
                                                         {"sp_m_male_check", people::man},
                                                         {"sp_m_female_check", people::woman}};
  if (!isElementShown(element.id)) return;
  // If the screen with the shop classes can't be opened now, this is only a picture and not a button.
  if (element.id == "btn_shopClass" && !canOpenShopClass(player().getM_level())) {
    constexpr int disabledOpacity = 110;
    if (Sprite* picture = createSprite(element.id)) picture->setOpacity(disabledOpacity);
  } else if (const auto button = buttons.find(element.id); button != buttons.end()) {
    constexpr int fontSize = 9;
    const auto& [onTapped, caption] = button->second;
    addButton(element.id, onTapped ? ZupSpriteTouch::TapCallback{this, onTapped} : ZupSpriteTouch::TapCallback{},
              caption, fontSize);
  } else if (element.id == "sp_profile_pic") {
    showPhoto(element.position);
  } else if (element.id == "sp_level_1_digit" || element.id == "sp_level_2_digit") {
    // The element "1_digit" shows the tens of the level, "2_digit" the ones.
    const int digit = element.id == "sp_level_1_digit" ? profile_.level / 10 : profile_.level % 10;
    addPicture(MakeStr("pirko_friend_num%d-hd", digit), "UI_social/NewImages/", element.position)->setAnchor({0, 0});
  } else if (const auto mark = genderMarks.find(element.id); mark != genderMarks.end()) {
    if (Sprite* sprite = createSprite(element.id, zAboveButtons)) genderMarks_.emplace_back(sprite, mark->second);
  } else {
    PopupXmlTwoButton::createControl(element);
  }
}

void PopupProfile::showPhoto(Point photoPosition) {
  photo_ = new PhotoFrame(createMemberPhoto(profile_.memberNo, UserPhotoSprite::width102));
  photo_->setPosition(photoPosition);
  addChild(photo_);
}

void PopupProfile::showTexts() {
  constexpr Point leftAnchor{0, 0.5f}, rightAnchor{1, 0.5f};
  const auto addLeftAligned = [&](const std::string& text, int fontSize, Point textPosition) {
    addText(text, fontSize, textColors::brown, textPosition, leftAnchor);
  };
  uiutil::fitText(addText(profile_.nickname, 10, {}, {220, 283}), 150);
  greetingLabel_ = new Label(profile_.greeting, fontFile, 8, {180, 50}, fonts::Align::left, textColors::brown);
  greetingLabel_->setAnchor(leftAnchor);
  greetingLabel_->setPosition({144, 229});
  addChild(greetingLabel_, zAboveScript);
  ageLabel_ = addText("", 9, textColors::brown, {95, 82});

  constexpr std::array captions = {"오늘 방문", "전체 친구", "서로 친구", "친구 요청"};
  float y = 179;
  const auto addRow = [&](const std::string& caption, const std::string& value) {
    addLeftAligned(caption, 9, {166, y});
    addText(value, 9, textColors::brown, {276, y}, rightAnchor);
    y -= 27.5f;
  };
  for (size_t i = 0; i < captions.size(); ++i) addRow(captions[i], IntToStr(profile_.counts[i]));
  addRow("최근 방문", dateText(profile_.lastDayPlayed));

  const ShopClassData* shopClass = ShopClassManager::getInstance()->getItemByLevel(profile_.level);
  addPicture(shopClassPictures::badge(shopClass ? shopClass->step : 1), shopClassPictures::folder, {321, 175});
  addLeftAligned(shopClass ? shopClass->stepname : "", 9, {346, 175});
  if (kind_ == edited) addEditingControls();
  showAge();
  showGender();
}

void PopupProfile::addEditingControls() {
  constexpr Point leftAnchor{0, 0.5f};
  addText("성별 선택", 9, textColors::brown, {302, 129}, leftAnchor);
  addText("나이 수정", 9, textColors::brown, {302, 100}, leftAnchor);
  editedAgeLabel_ = addText("", 12, textColors::brown, {387, 100});
  constexpr float barScale = 0.84f;
  TextEntryBar::attachToPopup(*this, {266, 229}, barScale);
}

void PopupProfile::showAge() {
  ageLabel_->setText(IntToStr(profile_.age) + "세");
  if (editedAgeLabel_) editedAgeLabel_->setText(IntToStr(profile_.age));
}

void PopupProfile::showGender() {
  for (const auto& [mark, gender] : genderMarks_) mark->setVisible(profile_.gender == gender);
}

/// Called when the player taps the button at the bottom.
void PopupProfile::onBuyYes() {
  close();
  switch (kind_) {
    case own: open(edited); break;
    // The tap also ends the typing, and the typed text arrives a little later. So saving waits for the next frame.
    case edited: runOnMain([self = Ptr<PopupProfile>(this)] { self->save(); }); break;
    case stranger: ZupSendDataSocial::callAddFriend(profile_.memberNo); break;
    case ofFriend: visitShop(profile_.memberNo); break;
  }
}

void PopupProfile::save() {
  ZupSendDataSocial::callSaveUserProfile(profile_.age, profile_.gender, profile_.greeting, profile_.level);
  if (photo_ && photo_->hasNewPhoto()) ZupUtility::userPhotoSendSocial("myPic.jpg", /*isFullPath=*/false);
}

void PopupProfile::onCheckMale() { changeGender(people::man); }
void PopupProfile::onCheckFemale() { changeGender(people::woman); }

void PopupProfile::changeGender(int gender) {
  profile_.gender = gender;
  showGender();
  playEffect(ZupSoundManager::click);
}

void PopupProfile::changeAge(int years) {
  constexpr int maxAge = 99;
  profile_.age = std::clamp(profile_.age + years, 0, maxAge);
  showAge();
  playEffect(ZupSoundManager::click);
}

void PopupProfile::onEditPicture() {
  if (photo_) photo_->openAlbum();
  playEffect(ZupSoundManager::click);
}

void PopupProfile::onEditDiary() {
  platform().setEditStep(ZMPManager::editGreeting);
  platform().OpenKeyBoardMyDiary({this, &PopupProfile::setEditDiary});
  playEffect(ZupSoundManager::click);
}

void PopupProfile::setEditDiary(const std::string& text) {
  profile_.greeting = text;
  greetingLabel_->setText(text);
}

void PopupProfile::onBtnAddFavoriteFriend() {
  close();
  ZupSendDataSocial::callSetFavoriteFriend(friend_->nUserID);
}

void PopupProfile::onBtnDelFriend() {
  close();
  PopupFriendEdit::askToDelete(*friend_);
}

void PopupProfile::onBtnShopClass() {
  close();
  Screen::open(inFront::shopClasses);
}

void PopupProfile::onBtnGuestBook() {
  close();
  QDPopupGuestBook::open(profile_.userId);
}
