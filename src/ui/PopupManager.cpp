#include "src/ui/PopupManager.h"

#include <algorithm>

#include "engine/Log.h"
#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/features/progress/CPannelDailyNew.h"
#include "src/features/progress/CPannelEventNotice.h"
#include "src/features/progress/CPannelLevelUp.h"
#include "src/play/GameScene.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/ui/PopupOneButton.h"
#include "src/ui/PopupOneButtonKinds.h"
#include "src/ui/popups.h"

namespace {

constexpr int messageState = 64;

/// Null when the panel can't be shown.
Node* createPanel(int kind, GameScene& play) {
  switch (kind) {
    case PopupManager::dailyBonus: return CPannelDailyNew::create();
    case PopupManager::eventNotice: return CPannelEventNotice::create();
    default:
      if (PlayState::current().isFriendListOpen) play.getGameUI()->BackToGameFromFriendList(true);
      return CPannelLevelUp::create(ZupGameData::getLevelUpPopupState(ZupGameData::sharedData()->getM_level()));
  }
}

bool isPanel(int kind) {
  return kind == PopupManager::dailyBonus || kind == PopupManager::levelUp || kind == PopupManager::eventNotice;
}

/// The HUD stays as it is when these go.
bool leavesHudAlone(int kind) { return kind == 12 || kind == 17; }

}  // namespace

PopupManager* PopupManager::sharedManager() {
  static auto& manager = *new PopupManager;
  return &manager;
}

void PopupManager::pushPopupOneButton(int kind, const std::string& text) {
  forgetTheGone();
  if (isPanel(kind)) {
    GameScene* play = ZupUtility::getGameScene();
    if (!play || (kind == levelUp && play->isVisitingFriend())) return;
    Node* panel = createPanel(kind, *play);
    if (!panel) return;
    ZupSoundManager::sharedData()->PlaySoundEffecIdx(ZupSoundManager::click);
    stack_.push_back({panel, kind});
    return popups::open(panel, messageState, 1, Node::noTag, kind == dailyBonus);
  }
  if (!PopupOneButton::isKind(kind)) return logLine("there is no message %d: %s", kind, text.c_str());
  ZupSoundManager::sharedData()->PlaySoundEffecIdx(ZupSoundManager::click);
  auto* popup = new PopupOneButton(kind);
  stack_.push_back({popup, kind});
  popups::openOverAll(popup, messageState, 99, false);
}

void PopupManager::popPopup() {
  forgetTheGone();
  if (top()) pop(top()->popup);
}

void PopupManager::pop(Node* popup) {
  const auto entry = std::find_if(stack_.begin(), stack_.end(), [&](const Entry& e) { return e.popup == popup; });
  if (entry == stack_.end()) return;
  const Entry closed = *entry;
  stack_.erase(entry);
  popups::close(closed.popup, !leavesHudAlone(closed.kind));
}

void PopupManager::removeAllPopupWindow() {
  while (top()) popPopup();
  ZupSoundManager::sharedData()->PlaySoundEffecIdx(ZupSoundManager::click);
}

void PopupManager::forgetTheGone() {
  std::erase_if(stack_, [](const Entry& entry) { return !entry.popup->isOnStage(); });
}

const PopupManager::Entry* PopupManager::top() const { return stack_.empty() ? nullptr : &stack_.back(); }

Node* PopupManager::getCurrentPopupLayer() const { return top() ? top()->popup.get() : nullptr; }

int PopupManager::getCurrentPopupKind() const { return top() && !isPanel(top()->kind) ? top()->kind : -1; }

PopupOneButton* PopupManager::getOneButtonType(int kind) const {
  const auto entry = std::find_if(stack_.begin(), stack_.end(), [&](const Entry& e) { return e.kind == kind; });
  return entry == stack_.end() ? nullptr : dynamic_cast<PopupOneButton*>(entry->popup.get());
}

bool PopupManager::isEnableTouch() const {
  const MessageKind* message = MessageKind::find(getCurrentPopupKind());
  if (message && (message->endsTheGame() || message->kind == shopClosed)) return true;
  const GameScene* play = ZupUtility::getGameScene();
  return !play || !PlayState::current().isLoadingShown;
}

bool PopupManager::isShowBackgroundSalePopop() const {
  return !(ZupUtility::getGamePopupState() == messageState && top() && top()->kind == eventNotice);
}
