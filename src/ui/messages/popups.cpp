#include "src/ui/messages/popups.h"

#include <algorithm>
#include <vector>

#include "engine/Actions.h"
#include "engine/Director.h"
#include "engine/NodeLoading.h"
#include "engine/Scene.h"
#include "engine/Sprite.h"
#include "engine/Touches.h"
#include "src/app/ZupUtility.h"
#include "src/data/LevelUpManager.h"
#include "src/data/PlayState.h"
#include "src/ui/PlayStage.h"
#include "src/ui/ZupSpriteTouch.h"

namespace {

struct OpenPopup {
  Weak<Node> popup;
  int stateBehind;
};

/// All open pop-ups, from the back to the front.
std::vector<OpenPopup>& openPopups() {
  static auto& list = *new std::vector<OpenPopup>;
  return list;
}

/// Removes a pop-up from the list. If there is another pop-up in front of it, `state` becomes the state behind that
/// one. Otherwise returns false.
bool removeFromList(std::vector<OpenPopup>::iterator entry, int state) {
  const auto popupInFront = openPopups().erase(entry);
  if (popupInFront == openPopups().end()) return false;
  popupInFront->stateBehind = state;
  return true;
}

/// Removes pop-ups from the list that were deleted or removed together with their scene. `closing` stays in the list,
/// because close() still needs its state.
void removeDeletedPopups(const Node* closing = nullptr) {
  for (size_t i = openPopups().size(); i-- > 0;) {
    const OpenPopup& entry = openPopups()[i];
    const bool isStillOpen = entry.popup && (entry.popup.get() == closing || entry.popup->isOnStage());
    if (!isStillOpen) removeFromList(openPopups().begin() + static_cast<long>(i), entry.stateBehind);
  }
}

auto findOpenPopup(const Node* popup) {
  return std::find_if(openPopups().begin(), openPopups().end(),
                      [&](const OpenPopup& entry) { return entry.popup.get() == popup; });
}

int countButtons(const Node& node) {
  int count = dynamic_cast<const ZupSpriteTouch*>(&node) != nullptr;
  for (const auto& child : node.children()) count += countButtons(*child);
  return count;
}

/// Whether the pop-up has several buttons, so that a hasty tap could choose the wrong one.
bool needsChoice(const Node& popup) { return countButtons(popup) > 1; }

void setFrontState(int state) {
  if (PlayStage* stage = PlayStage::current()) stage->setFrontState(state);
}

/// Darkens everything behind the pop-up, so that the player notices the pop-up at once. The dark picture is small and
/// drawn much larger, which nobody sees because it is blurred.
void darkenBackground(Node& popup) {
  constexpr int behindAll = -100;
  constexpr float scale = 12;
  const Size size = popup.size();
  auto* shade = new Sprite(ZupUtility::initTexture("shade_small-hd", "UI_Resources/Popup/"));
  shade->setPosition({size.width / 2, size.height / 2});
  shade->setScale(scale);
  popup.addChild(shade, behindAll);
}

}  // namespace

void popups::open(Node* popup, int state, int z, int tag) {
  removeDeletedPopups();
  // Only the newest pop-up gets touches, so it must be in front of all others.
  for (const OpenPopup& other : openPopups()) z = std::max(z, other.popup->z());
  openPopups().push_back({popup, ZupUtility::getGamePopupState()});
  darkenBackground(*popup);
  ZupSpriteTouch::forgetTouches();  // setFrontState() only does this if the state changes
  setFrontState(state);             // before addChild(), because buttons use the state as their touch priority
  PlayStage* stage = PlayStage::current();
  Node& parent = stage ? static_cast<Node&>(*stage) : *director::runningScene();
  parent.addChild(popup, z, tag);
  touches::setModal(popup);
  if (needsChoice(*popup)) touches::ignoreHastyTaps(*popup);
  nodeLoading::delayUntilReady(*popup);
}

void popups::setModalBehindPopups(Node* window) {
  removeDeletedPopups();
  touches::setModal(window);
  for (const OpenPopup& entry : openPopups()) touches::setModal(entry.popup.get());
}

void popups::callWhenShopIsInFront(const std::function<void()>& show) {
  PlayStage* stage = PlayStage::current();
  if (!stage) return;
  // In spite of its name, canShowNotice() returns whether nothing covers the shop.
  if (LevelUpManager::canShowNotice()) return show();
  constexpr float untilNextFrame = 0.001f;  // seconds
  const auto tryAgain = actions::call([show](Node&) { callWhenShopIsInFront(show); });
  stage->run(actions::sequence({actions::delay(untilNextFrame), tryAgain}));
}

bool popups::isCovered(const Node* popup) {
  removeDeletedPopups();
  const auto entry = findOpenPopup(popup);
  return entry != openPopups().end() && entry + 1 != openPopups().end();
}

int popups::stateBehind(const Node* popup) {
  const auto entry = findOpenPopup(popup);
  return entry == openPopups().end() ? ZupUtility::getGamePopupState() : entry->stateBehind;
}

int popups::stateBehindAllPopups() {
  removeDeletedPopups();
  return openPopups().empty() ? ZupUtility::getGamePopupState() : openPopups().front().stateBehind;
}

bool popups::setStateBehindAllPopups(int state) {
  removeDeletedPopups();
  if (openPopups().empty()) return false;
  openPopups().front().stateBehind = state;
  return true;
}

void popups::close(Node* popup) {
  removeDeletedPopups(popup);
  const int state = stateBehind(popup);
  const auto entry = findOpenPopup(popup);
  const bool isBehindAnother = entry != openPopups().end() && removeFromList(entry, state);
  popup->removeFromParent();
  if (openPopups().empty()) {
    PlayState::current().isPopupOverLoading = false;
    touches::ignoreHastyTaps();  // otherwise hasty taps on the pop-up would reach what was behind it
  } else if (Node& next = *openPopups().back().popup.get(); needsChoice(next)) {
    touches::ignoreHastyTaps(next);
  }
  if (!isBehindAnother) setFrontState(state);
}

void popups::closeAll() {
  removeDeletedPopups();
  while (!openPopups().empty()) close(openPopups().back().popup.get());
}
