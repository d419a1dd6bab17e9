#include "src/features/social/guestBook/QDPopupGuestBookEdit.h"

#include "engine/Label.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/cFriendManager.h"
#include "src/features/social/guestBook/QDPopupGuestBook.h"
#include "src/features/social/guestBook/ZupSendDataGuestBook.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/callIfOpen.h"
#include "src/ui/Screen.h"
#include "src/ui/TextEntryBar.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/messages/popups.h"
#include "src/ui/uiutil.h"

namespace {

/// Opens the guest book, and in front of it the pop-up for writing. When the pop-up closes, the player sees the new
/// entry in the book.
void openBookAndEdit(int ownerId) {
  QDPopupGuestBook::open(ownerId);
  if (findScreen<QDPopupGuestBook>()) QDPopupGuestBookEdit::open(ownerId);
}

const Screen writingScreen({.state = inFront::guestBookEntry, .hud = Screen::asBefore, .open = [](auto& arguments) {
                              openBookAndEdit(arguments[0]);
                            }});

}  // namespace

void QDPopupGuestBookEdit::open(int ownerId) {
  constexpr float offsetAboveKeyboard = 60;
  playEffect(ZupSoundManager::openedOrClosed);
  auto* popup = new QDPopupGuestBookEdit(ownerId);
  popup->setPopupAnimation({0, offsetAboveKeyboard});
  popups::open(popup, screenState, stageOrder::popups, screenState);
}

QDPopupGuestBookEdit::QDPopupGuestBookEdit(int ownerId) : ownerId_(ownerId) {
  load("UI_social/Image_UI_GuestBook/guestBookEdit.xml");
  const float middleX = size().width / 2;
  addText("방명록쓰기", 13, {255, 255, 255}, {middleX, size().height - 16});
  hint_ = addText("글을 쓰고 입력을 눌러 주세요.", 9, textColors::brown, {middleX, 54});
  TextEntryBar::attachToPopup(*this, {middleX, 80});
}

/// Secret entries are possible in the player's own book, and in those of friends who came from another game.
bool QDPopupGuestBookEdit::allowsSecretEntries() const {
  const Friend owner = cFriendManager::GetInstance()->GetFriendInfoByUserID(ownerId_);
  return ownerId_ == player().userId() || (owner && owner->nWyndaleFriend == tFriendInfo::fromOtherGame);
}

/// Moves a button to the left if there is no check box for secret entries, so that the buttons stand in the middle.
void QDPopupGuestBookEdit::moveLeftIfNoCheckBox(Node* button) const {
  constexpr Point halfCheckBoxWidth{39, 0};
  if (button && !allowsSecretEntries()) button->setPosition(button->position() - halfCheckBoxWidth);
}

void QDPopupGuestBookEdit::createControl(const SpriteResource& element) {
  if (element.id == "btn_ok")
    moveLeftIfNoCheckBox(addButton(element.id, {this, &QDPopupGuestBookEdit::onBtnSend}, "입 력"));
  else if (element.id == "btn_cancle")
    moveLeftIfNoCheckBox(addButton(element.id, {this, &QDPopupGuestBookEdit::onBtnCancel}, "취 소"));
  else if (element.id == "img_bg") createSprite(element.id);
  else if (!allowsSecretEntries()) return;
  else if (element.id == "img_check" && (secretCheckMark_ = createSprite(element.id, zAboveScript)))
    secretCheckMark_->setVisible(false);
  else if (element.id == "img_bg_check")
    if (Node* button = addButton(element.id, {this, &QDPopupGuestBookEdit::onBtnSecret}))
      uiutil::addText(*button, "비밀글", 11, textColors::caption, {46, 16});
}

void QDPopupGuestBookEdit::onEnter() {
  UIBase::onEnter();
  platform().setEditStep(ZMPManager::editGuestBook);
  platform().OpenKeyBoardGuestBook();
}

void QDPopupGuestBookEdit::onExit() {
  platform().setEditStep(ZMPManager::editNone);
  platform().CloseKeyBoard();
}

void QDPopupGuestBookEdit::onBtnSecret() {
  playEffect(ZupSoundManager::click);
  if (secretCheckMark_) secretCheckMark_->setVisible(!secretCheckMark_->isVisible());
}

/// Asks the device for the text that the player has typed. It arrives in sendEntry().
void QDPopupGuestBookEdit::onBtnSend() {
  platform().m_guestBookSendId = ownerId_;
  platform().m_guestBookSecretIndex = secretCheckMark_ && secretCheckMark_->isVisible();
  playEffect(ZupSoundManager::click);
  platform().SendGuestBookMessage();
}

void QDPopupGuestBookEdit::sendEntry(const std::string& text) {
  constexpr Color red{166, 2, 33};
  if (text.empty()) {
    hint_->setText("아직 글이 없어요. 한 줄 남겨 주세요!");
    hint_->setColor(red);
    return;
  }
  ZupSendDataSocial::callGusetBookSave(platform().m_guestBookSendId, platform().m_guestBookSecretIndex, text);
  BackToGamePlay();
}

void QDPopupGuestBookEdit::onBtnCancel() {
  playEffect(ZupSoundManager::click);
  BackToGamePlay();
}

void QDPopupGuestBookEdit::BackToGamePlay() {
  UIBase::BackToGamePlay();
  popups::close(this);
}
