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
  playEffect(ZupSoundManager::popup);
  load("UI_Resources/nicknameUi.xml");
  addText("캐릭터 이름을 입력하세요.", 14, ink::brown, {138, 129});
  addText("(한글 2자 이상 6자 이하)", 10, ink::brown, {138, 114});
  name_ = addText("", 18, {201, 42, 114}, {138, 90});
  warning_ = addText("", 10, {255, 0, 0}, {138, 62});
  TextEntryBar::attachToPopup(*this, {138, 88});
}

void PopupCreateNickname::createControl(const SpriteResource& element) {
  if (element.id == "btn_yes") addButton(element.id, {this, &PopupCreateNickname::onBuyYes}, "확인");
  else addButton(element.id, {this, &PopupCreateNickname::onClose}, "취소");
}

void PopupCreateNickname::onEnter() {
  UIBase::onEnter();
  timers::every(0, {this, &PopupCreateNickname::showName});  // in every frame
  platform().setEditStep(ZMPManager::editNickname);
  askForName();
}

void PopupCreateNickname::askForName() {
  platform().m_nickNameEntered = false;
  name_->setText("");
  platform().OpenKeyBoardNickName();
}

/// Shows why the name can't be used. `alert` is an Alert.
void PopupCreateNickname::alertText(int alert) {
  constexpr std::array texts{"", "중복된 캐릭터 이름입니다.", "글자와 숫자로 2자 이상 6자 이하여야 해요."};
  warning_->setText(texts.at(static_cast<size_t>(std::clamp<int>(alert, none, isInvalid))));
  isConfirmed_ = false;
  if (alert != none) platform().m_nickNameEntered = false;
}

/// Removes the warning when the player changes the text, because it was about the old one.
void PopupCreateNickname::clearOldWarning() {
  const auto before = std::exchange(lastEntry_, {textEntry::questionNumber(), textEntry::currentQuestion().text});
  if (before.first == lastEntry_.first && before.second != lastEntry_.second) warning_->setText("");
}

void PopupCreateNickname::showName() {
  clearOldWarning();
  if (!platform().m_nickNameEntered) return;
  name_->setText(Account::current().nickname);
  warning_->setText("");
  if (isConfirmed_) closePopup();
}

void PopupCreateNickname::closePopup() {
  platform().CloseKeyBoard();
  platform().setEditStep(ZMPManager::editNone);
  popups::close(this);
  callIfOpen(&UIClerkDressShop::ChangeLabelName);
}

/// Called when the player taps OK. The tap also ends the typing, and the typed name may arrive before or after this
/// call. When it has arrived, showName() closes the pop-up. If the name is refused, the pop-up stays open with a
/// warning.
void PopupCreateNickname::onBuyYes() {
  isConfirmed_ = true;
  platform().pirkoSetNickName();
}

void PopupCreateNickname::onClose() {
  alertText(none);
  if (previousName_.empty()) return askForName();
  closePopup();
  // The tap has also ended the typing, so the unwanted name may still arrive. Only after that, the old name can be
  // restored.
  runOnMain([name = previousName_] {
    platform().setNickName(name);
    callIfOpen(&UIClerkDressShop::ChangeLabelName);
  });
}
