#include "src/features/staff/newCharacter/PopupCreateNickname.h"

#include <algorithm>
#include <array>
#include <utility>

#include "engine/MainThread.h"
#include "engine/TextEntry.h"
#include "engine/Timers.h"
#include "src/data/Account.h"
#include "src/data/ZupSoundManager.h"
#include "src/features/staff/dressing/UIClerkDressShop.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/callIfOpen.h"
#include "src/ui/TextEntryBar.h"
#include "src/ui/messages/popups.h"

PopupCreateNickname::PopupCreateNickname(bool isNewPlayer)
    : previousName_(isNewPlayer ? "" : Account::current().nickname) {
  playEffect(ZupSoundManager::openedOrClosed);
  load("UI_Resources/nicknameUi.xml");
  addText("캐릭터 이름을 입력하세요.", 14, textColors::brown, {138, 129});
  addText("(한글 2자 이상 6자 이하)", 10, textColors::brown, {138, 114});
  nameLabel_ = addText("", 18, {201, 42, 114}, {138, 90});
  warningLabel_ = addText("", 10, {255, 0, 0}, {138, 62});
  TextEntryBar::attachToPopup(*this, {138, 88});
}

void PopupCreateNickname::createControl(const SpriteResource& element) {
  if (element.id == "btn_yes") addButton(element.id, {this, &PopupCreateNickname::onBuyYes}, "확인");
  else addButton(element.id, {this, &PopupCreateNickname::onClose}, "취소");
}

void PopupCreateNickname::onEnter() {
  UIBase::onEnter();
  timers::callEvery(timers::eachFrame, {this, &PopupCreateNickname::updateTypedName});
  platform().setEditStep(ZMPManager::editNickname);
  askForName();
}

void PopupCreateNickname::askForName() {
  platform().m_nickNameEntered = false;
  nameLabel_->setText("");
  platform().OpenKeyBoardNickName();
}

void PopupCreateNickname::alertText(int alert) {
  constexpr std::array texts{"", "중복된 캐릭터 이름입니다.", "글자와 숫자로 2자 이상 6자 이하여야 해요."};
  warningLabel_->setText(texts.at(static_cast<size_t>(std::clamp<int>(alert, none, isInvalid))));
  wasOkTapped_ = false;
  if (alert != none) platform().m_nickNameEntered = false;
}

void PopupCreateNickname::clearOldWarning() {
  const auto before =
      std::exchange(lastEntry_, {textEntry::questionNumber(), textEntry::currentQuestion().answerText});
  const bool isSameField = before.first == lastEntry_.first;
  if (isSameField && before.second != lastEntry_.second) warningLabel_->setText("");
}

/// Shows the name that the player has typed. It has already become the account's nickname. If the player cancels,
/// onClose() restores the old one. If the player has tapped OK, this function closes the pop-up.
void PopupCreateNickname::updateTypedName() {
  clearOldWarning();
  if (!platform().m_nickNameEntered) return;
  nameLabel_->setText(Account::current().nickname);
  warningLabel_->setText("");
  if (wasOkTapped_) closePopup();
}

void PopupCreateNickname::closePopup() {
  platform().CloseKeyBoard();
  platform().setEditStep(ZMPManager::editNone);
  popups::close(this);
  callIfOpen(&UIClerkDressShop::ChangeLabelName);
}

/// Called when the player taps OK. The tap also ends the typing, and the typed name may arrive before or after this
/// call. updateTypedName() then closes the pop-up, unless the name can't be used.
void PopupCreateNickname::onBuyYes() {
  wasOkTapped_ = true;
  platform().pirkoSetNickName();
}

void PopupCreateNickname::onClose() {
  alertText(none);
  if (previousName_.empty()) return askForName();  // a new player can't go on without a name
  closePopup();
  // The tap has also ended the typing, so the typed name may still arrive after this call. The old name is restored
  // after that.
  runOnMain([name = previousName_] {
    platform().setNickName(name);
    callIfOpen(&UIClerkDressShop::ChangeLabelName);
  });
}
