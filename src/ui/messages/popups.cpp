#include "src/ui/messages/popups.h"

#include <algorithm>
#include <vector>

#include "engine/Actions.h"
#include "engine/Director.h"
#include "engine/Entrance.h"
#include "engine/Scene.h"
#include "engine/Sprite.h"
#include "engine/Touches.h"
#include "src/app/ZupUtility.h"
#include "src/data/LevelUpManager.h"
#include "src/data/PlayState.h"
#include "src/ui/PlayStage.h"
#include "src/ui/ZupSpriteTouch.h"

namespace {

struct Cover {
  Weak<Node> popup;
  int covered;
};

/// All open pop-ups. The lowest one is first.
std::vector<Cover>& covers() {
  static auto& covers = *new std::vector<Cover>;
  return covers;
}

/// Removes `cover` from the list. The pop-up in front of it covers the state `covered` from now on. Returns false if
/// there is no such pop-up.
bool handUp(std::vector<Cover>::iterator cover, int covered) {
  const auto above = covers().erase(cover);
  if (above == covers().end()) return false;
  above->covered = covered;
  return true;
}

/// Removes pop-ups from the list that were deleted or removed together with their scene. `closing` stays in the list.
void removeDeletedPopups(const Node* closing = nullptr) {
  for (size_t i = covers().size(); i-- > 0;) {
    const Cover& cover = covers()[i];
    const bool isThere = cover.popup && (cover.popup.get() == closing || cover.popup->isOnStage());
    if (!isThere) handUp(covers().begin() + static_cast<long>(i), cover.covered);
  }
}

auto find(const Node* popup) {
  return std::find_if(covers().begin(), covers().end(), [&](const Cover& c) { return c.popup.get() == popup; });
}

int countButtons(const Node& node) {
  int count = dynamic_cast<const ZupSpriteTouch*>(&node) != nullptr;
  for (const auto& child : node.children()) count += countButtons(*child);
  return count;
}

/// Whether the player has to make a choice. If there is only one button, he may tap as fast as he likes.
bool asks(const Node& popup) { return countButtons(popup) > 1; }

void setState(int state) {
  if (PlayStage* stage = PlayStage::current()) stage->putInFront(state);
}

/// Darkens everything behind the pop-up, so that the player sees at once what to answer. A small picture is enough,
/// because it is blurred anyway. It stays in memory for the next pop-up.
void darkenBackground(Node& popup) {
  constexpr int behindAll = -100;
  constexpr float drawnSmaller = 12;
  const Size size = popup.size();
  auto* shade = new Sprite(ZupUtility::initTexture("shade_small-hd", "UI_Resources/Popup/"));
  shade->setPosition({size.width / 2, size.height / 2});
  shade->setScale(drawnSmaller);
  popup.addChild(shade, behindAll);
}

}  // namespace

void popups::open(Node* popup, int state, int z, int tag) {
  removeDeletedPopups();
  // Only the last pop-up gets touches, so it must be in front of all others.
  for (const Cover& other : covers()) z = std::max(z, other.popup->z());
  covers().push_back({popup, ZupUtility::getGamePopupState()});
  darkenBackground(*popup);
  ZupSpriteTouch::forgetTouches();  // setState() only does this if the state changes
  setState(state);                  // before addChild(), because buttons use the state as their touch priority
  PlayStage* stage = PlayStage::current();
  Node& parent = stage ? static_cast<Node&>(*stage) : *director::runningScene();
  parent.addChild(popup, z, tag);
  touches::setModal(popup);
  if (asks(*popup)) touches::mustBeRead(*popup);
  entrance::await(*popup);
}

void popups::setModalBehindPopups(Node* window) {
  removeDeletedPopups();
  touches::setModal(window);
  for (const Cover& cover : covers()) touches::setModal(cover.popup.get());
}

void popups::whenShopIsUncovered(const std::function<void()>& show) {
  PlayStage* stage = PlayStage::current();
  if (!stage) return;
  if (LevelUpManager::isShopUncovered()) return show();
  constexpr float nextFrame = 0.001f;
  const auto tryAgain = actions::call([show](Node&) { whenShopIsUncovered(show); });
  stage->run(actions::sequence({actions::delay(nextFrame), tryAgain}));
}

bool popups::isCovered(const Node* popup) {
  removeDeletedPopups();
  const auto cover = find(popup);
  return cover != covers().end() && cover + 1 != covers().end();
}

int popups::covered(const Node* popup) {
  const auto cover = find(popup);
  return cover == covers().end() ? ZupUtility::getGamePopupState() : cover->covered;
}

int popups::beneath() {
  removeDeletedPopups();
  return covers().empty() ? ZupUtility::getGamePopupState() : covers().front().covered;
}

bool popups::cover(int state) {
  removeDeletedPopups();
  if (covers().empty()) return false;
  covers().front().covered = state;
  return true;
}

void popups::close(Node* popup) {
  removeDeletedPopups(popup);
  const int state = covered(popup);
  const auto cover = find(popup);
  const bool isBeneathAnother = cover != covers().end() && handUp(cover, state);
  popup->removeFromParent();
  if (covers().empty()) {
    PlayState::current().isPopupOverLoading = false;
    touches::mustBeRead();
  } else if (Node& next = *covers().back().popup.get(); asks(next)) {
    touches::mustBeRead(next);
  }
  if (!isBeneathAnother) setState(state);
}

void popups::closeAll() {
  removeDeletedPopups();
  while (!covers().empty()) close(covers().back().popup.get());
}
