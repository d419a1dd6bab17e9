#include "src/features/staff/hiring/PopupNotice.h"

#include "src/data/ZupSoundManager.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/popups.h"

void PopupNotice::sayStaffIsFull() {
  playEffect(ZupSoundManager::click);
  Screen::showPopup(new PopupNotice, inFront::message);
}

PopupNotice::PopupNotice() {
  load("UI_Resources/popup_S7.xml");
  createDefaultTTF("레벨이 오르면\n더 고용할 수 있어요.", {280, 180}, 12, textColors::brown);
}

void PopupNotice::createControl(const SpriteResource& element) {
  if (element.id == "btn_yes") addButton(element.id, {this, &PopupNotice::onSelectYes}, "확인");
}

void PopupNotice::onSelectYes() {
  playEffect(ZupSoundManager::click);
  popups::close(this);
}
