#include "src/features/social/recommending/PopupRecommendInput.h"

#include "engine/MainThread.h"
#include "engine/Timers.h"
#include "src/data/ZupSoundManager.h"
#include "src/features/social/recommending/ZupSendDataRecommendation.h"
#include "src/features/social/recommending/recommendMessages.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/Prompts.h"
#include "src/ui/TextEntryBar.h"
#include "src/ui/messages/popups.h"
#include "src/ui/uiutil.h"

namespace {

constexpr Color blue{0, 72, 115};
constexpr float middleX = 226;

}  // namespace

PopupRecommendInput::PopupRecommendInput() {
  load("UI_Resources/popup_recommend.xml");
  addText("추천인의 게임 내 캐릭터 이름을 입력해 주세요.", 10, textColors::brown, {middleX, 160});
  nameLabel_ = addText("", 16, {201, 42, 114}, {middleX, 136});
  errorLabel_ = addText("잘못된 닉네임입니다. 다시 확인해 주세요.", 9, {166, 2, 33}, {middleX, 113});
  addText("*피르코 계정당 한 번만 추천인 입력이 가능합니다.", 9, textColors::brown, {middleX, 94});
  uiutil::addTextLine(*this,
                      {{"*추천인 입력하면 ", textColors::brown},
                       {"5캐시, ", blue},
                       {"친구 추천시 ", textColors::brown},
                       {"10캐시", blue},
                       {"(최대 3회만)", textColors::brown}},
                      8, {middleX, 78}, zAboveScript);
  addText("지급해 드립니다.", 9, textColors::brown, {middleX, 63});
  errorLabel_->setVisible(false);
  constexpr float barScale = 0.72f;
  TextEntryBar::attachToPopup(*this, {middleX, 134}, barScale);
}

void PopupRecommendInput::createControl(const SpriteResource& element) {
  if (element.id == "btn_ok") addButton(element.id, {this, &PopupRecommendInput::onOK}, "확인");
  else if (element.id == "btn_cancel") addButton(element.id, {this, &PopupRecommendInput::onCancel}, "취소");
  else addButton(element.id, {this, &PopupRecommendInput::askForName});  // the field with the name
}

void PopupRecommendInput::onEnter() {
  UIBase::onEnter();
  timers::callEvery(timers::eachFrame, {this, &PopupRecommendInput::updateTypedName});
  askForName();
}

void PopupRecommendInput::onExit() {
  platform().CloseKeyBoard();
  platform().setEditStep(ZMPManager::editNone);
}

void PopupRecommendInput::askForName() {
  platform().setRecommendName("");
  platform().setEditStep(ZMPManager::editRecommender);
  platform().OpenKeyBoardRecommend();
}

/// Shows the typed name, which arrives when the player has finished typing.
void PopupRecommendInput::updateTypedName() {
  constexpr float width = 170;
  nameLabel_->setText(platform().m_recommendName);
  uiutil::fitText(nameLabel_, width);
  if (!platform().m_recommendName.empty()) errorLabel_->setVisible(false);
}

/// Sends the name in the next frame, because the tap also ends the typing, and the typed name arrives a little later.
void PopupRecommendInput::onOK() {
  runOnMain([self = Weak<PopupRecommendInput>(this)] {
    if (self) self->sendName();
  });
}

void PopupRecommendInput::sendName() {
  const std::string& name = platform().m_recommendName;
  if (!name.empty()) ZupSendDataSocial::callRecommendSend(name);
  else
    recommendMessages::showNicknameMissing([self = Weak<PopupRecommendInput>(this)] {
      if (self) self->askForName();
    });
}

void PopupRecommendInput::onFindFriend() {
  closeAndStopAsking();
  recommendMessages::showBonus(platform().m_recommendName);
}

void PopupRecommendInput::onNotFindFriend() {
  askForName();
  errorLabel_->setVisible(true);
}

void PopupRecommendInput::onCancel() {
  playEffect(ZupSoundManager::openedOrClosed);
  closeAndStopAsking();
}

void PopupRecommendInput::closeAndStopAsking() {
  Prompts::rememberRecommenderAnswered();
  popups::close(this);
}
