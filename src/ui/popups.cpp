#include "src/ui/popups.h"

#include <algorithm>
#include <vector>

#include "engine/Director.h"
#include "engine/Scene.h"
#include "src/data/PlayState.h"
#include "src/ui/PlayStage.h"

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

void setState(int state, bool refreshHud) {
  if (PlayStage* stage = PlayStage::current()) stage->putInFront(state, refreshHud);
}

void addTo(Node& parent, Node* popup, int state, int z, int tag, bool refreshHud) {
  forgetTheGone();
  covers().push_back({popup, ZupUtility::getGamePopupState()});
  setState(state, refreshHud);  // buttons take their place among the touches by it
  parent.addChild(popup, z, tag);
  touches::setModal(popup);
}

}  // namespace

void popups::open(Node* popup, int state, int z, int tag, bool refreshHud) {
  PlayStage* stage = PlayStage::current();
  addTo(stage ? static_cast<Node&>(*stage) : *director::runningScene(), popup, state, z, tag, refreshHud);
}

void popups::openOverAll(Node* popup, int state, int z, bool refreshHud) {
  addTo(*director::runningScene(), popup, state, z, Node::noTag, refreshHud);
}

int popups::covered(const Node* popup) {
  const auto cover = find(popup);
  return cover == covers().end() ? ZupUtility::getGamePopupState() : cover->covered;
}

bool popups::cover(int state) {
  forgetTheGone();
  if (covers().empty()) return false;
  covers().front().covered = state;
  return true;
}

void popups::close(Node* popup, bool refreshHud) {
  forgetTheGone(popup);
  const int state = covered(popup);
  const auto cover = find(popup);
  const bool isBeneathAnother = cover != covers().end() && handUp(cover, state);
  popup->removeFromParent();
  if (!isBeneathAnother) setState(state, refreshHud);
}
