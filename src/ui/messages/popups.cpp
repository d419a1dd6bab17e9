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

/// The lowest first.
std::vector<Cover>& covers() {
  static auto& covers = *new std::vector<Cover>;
  return covers;
}

/// What lay beneath `cover` lies beneath the next one now. False when there is none.
bool handUp(std::vector<Cover>::iterator cover, int covered) {
  const auto above = covers().erase(cover);
  if (above == covers().end()) return false;
  above->covered = covered;
  return true;
}

/// Popups that went with their scene, or were thrown away, cover nothing any more. `closing` still does.
void forgetTheGone(const Node* closing = nullptr) {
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

/// Through the others he may tap as fast as he sees them.
bool asks(const Node& popup) { return countButtons(popup) > 1; }

void setState(int state) {
  if (PlayStage* stage = PlayStage::current()) stage->putInFront(state);
}

/// So that everybody sees at a glance what is to be answered. The picture is small, as it is soft all over, and stays
/// in memory for the next popup.
void shadeWhatIsBehind(Node& popup) {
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
  forgetTheGone();
  // The last one alone hears touches, so it has to be seen too.
  for (const Cover& other : covers()) z = std::max(z, other.popup->z());
  covers().push_back({popup, ZupUtility::getGamePopupState()});
  shadeWhatIsBehind(*popup);
  ZupSpriteTouch::forgetTouches();  // also on a message over another, and where nobody plays
  setState(state);                  // buttons take their place among the touches by it
  PlayStage* stage = PlayStage::current();
  Node& parent = stage ? static_cast<Node&>(*stage) : *director::runningScene();
  parent.addChild(popup, z, tag);
  touches::setModal(popup);
  if (asks(*popup)) touches::mustBeRead(*popup);
  entrance::await(*popup);
}

void popups::setModalBeneath(Node* window) {
  forgetTheGone();
  touches::setModal(window);
  for (const Cover& cover : covers()) touches::setModal(cover.popup.get());
}

void popups::whenShopIsPlain(const std::function<void()>& show) {
  PlayStage* stage = PlayStage::current();
  if (!stage) return;
  if (LevelUpManager::isShopPlain()) return show();
  constexpr float nextFrame = 0.001f;
  const auto tryAgain = actions::call([show](Node&) { whenShopIsPlain(show); });
  stage->run(actions::sequence({actions::delay(nextFrame), tryAgain}));
}

bool popups::isCovered(const Node* popup) {
  forgetTheGone();
  const auto cover = find(popup);
  return cover != covers().end() && cover + 1 != covers().end();
}

int popups::covered(const Node* popup) {
  const auto cover = find(popup);
  return cover == covers().end() ? ZupUtility::getGamePopupState() : cover->covered;
}

int popups::beneath() {
  forgetTheGone();
  return covers().empty() ? ZupUtility::getGamePopupState() : covers().front().covered;
}

bool popups::cover(int state) {
  forgetTheGone();
  if (covers().empty()) return false;
  covers().front().covered = state;
  return true;
}

void popups::close(Node* popup) {
  forgetTheGone(popup);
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
  forgetTheGone();
  while (!covers().empty()) close(covers().back().popup.get());
}
