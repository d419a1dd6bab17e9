#include "src/ui/messages/PopupManager.h"

#include <algorithm>

#include "engine/Log.h"
#include "src/data/PlayState.h"
#include "src/data/ZupSoundManager.h"
#include "src/ui/PlayStage.h"
#include "src/ui/messages/NumberedMessage.h"
#include "src/ui/messages/PopupOneButton.h"
#include "src/ui/messages/popups.h"

PopupManager* PopupManager::sharedManager() {
  static auto& manager = *new PopupManager;
  return &manager;
}

void PopupManager::pushPopupOneButton(int kind, const std::string& text) {
  removeDeletedPopups();
  if (const NumberedPanel* panel = NumberedPanels::find(kind)) {
    Node* opened = PlayStage::current() ? panel->create() : nullptr;
    if (!opened) return;
    playEffect(ZupSoundManager::click);
    stack_.push_back({opened, kind});
    return popups::open(opened, inFront::message, stageOrder::popups, Node::noTag);
  }
  const NumberedMessage* message = NumberedMessages::find(kind);
  if (!message) return logLine("there is no message %d: %s", kind, text.c_str());
  playEffect(ZupSoundManager::click);
  auto* popup = new PopupOneButton(*message);
  stack_.push_back({popup, kind});
  if (!text.empty()) popup->setMainText(text);
  popups::open(popup, inFront::message, stageOrder::popupsOverLoading, Node::noTag);
}

void PopupManager::popPopup() {
  removeDeletedPopups();
  if (frontEntry()) pop(frontEntry()->popup);
}

void PopupManager::pop(Node* popup) {
  const auto entry = std::ranges::find(stack_, popup, [](const Entry& e) { return e.popup.get(); });
  if (entry == stack_.end()) return;
  const Ptr<Node> closed = entry->popup;
  stack_.erase(entry);
  popups::close(closed);
}

void PopupManager::removeAllPopupWindow() {
  while (frontEntry()) popPopup();
  playEffect(ZupSoundManager::click);  // even if no message was open
}

void PopupManager::removeDeletedPopups() {
  std::erase_if(stack_, [](const Entry& entry) { return !entry.popup->isOnStage(); });
}

/// Returns the pop-up in front. Pop-ups that were removed together with their scene may still be in the list, so they
/// are skipped.
const PopupManager::Entry* PopupManager::frontEntry() const {
  const auto entry =
      std::find_if(stack_.rbegin(), stack_.rend(), [](const Entry& e) { return e.popup->isOnStage(); });
  return entry == stack_.rend() ? nullptr : &*entry;
}

Node* PopupManager::getCurrentPopupLayer() const { return frontEntry() ? frontEntry()->popup.get() : nullptr; }

int PopupManager::getCurrentPopupKind() const {
  return frontEntry() && !NumberedPanels::find(frontEntry()->kind) ? frontEntry()->kind : -1;
}

PopupOneButton* PopupManager::getOneButtonType(int kind) const {
  const auto entry = std::ranges::find(stack_, kind, &Entry::kind);
  return entry == stack_.end() ? nullptr : dynamic_cast<PopupOneButton*>(entry->popup.get());
}

bool PopupManager::isEnableTouch() const {
  const NumberedMessage* message = NumberedMessages::find(getCurrentPopupKind());
  if (message && (message->endsTheGame || message->endsLoading)) return true;
  return !PlayStage::current() || !PlayState::current().isLoadingShown;
}

bool PopupManager::isShowBackgroundSalePopop() const {
  return !(ZupUtility::getGamePopupState() == inFront::message && frontEntry() && frontEntry()->kind == eventNotice);
}
