#include "src/ui/FadingPages.h"

#include <algorithm>

#include "engine/Sprite.h"
#include "engine/Timers.h"

namespace {

constexpr float fadeSeconds = 1.5f, staySeconds = 1, secondsBetweenNodes = 0.3f;

/// Sets the opacity of the node and of everything in it, because a sprite doesn't pass its opacity on to its
/// children. This is done in every frame, because children may be added later, when their pictures are loaded.
void setOpacity(Node& node, int opacity) {
  if (auto* sprite = dynamic_cast<Sprite*>(&node)) sprite->setOpacity(opacity);
  for (const auto& child : node.children()) setOpacity(*child, opacity);
}

}  // namespace

FadingPages::FadingPages(int nodeCount, float spacing, const NodeFactory& createNode)
    : nodeCount_(nodeCount), spacing_(spacing), createNode_(createNode) {
  showPage(0);
}

void FadingPages::onEnter() { timers::callEvery(timers::eachFrame, {this, &FadingPages::updateOpacity}); }

void FadingPages::showPage(int firstNodeIndex) {
  removeAllChildren();
  firstNodeIndex_ = firstNodeIndex;
  secondsOnPage_ = 0;
  const int nodesOnPage = std::min(nodesPerPage, nodeCount_ - firstNodeIndex);
  for (int i = 0; i < nodesOnPage; ++i) {
    Node* node = createNode_(firstNodeIndex + i);
    node->setPosition({spacing_ * (static_cast<float>(i) - static_cast<float>(nodesOnPage - 1) / 2), 0});
    addChild(node);
  }
  updateOpacity(0);
}

void FadingPages::updateOpacity(float seconds) {
  secondsOnPage_ += seconds;
  const bool isOnlyPage = nodeCount_ <= nodesPerPage;
  // For the first node of the page. Each of the others begins to fade in a little later.
  float secondsSinceFadeInBegan = secondsOnPage_;
  // From 0 (invisible) to 1. The loop sets it for each node, so in the end it belongs to the last node of the page.
  float visibility = 0;
  for (const auto& node : children()) {
    const float fadeOutVisibility =
        isOnlyPage ? 1 : (2 * fadeSeconds + staySeconds - secondsSinceFadeInBegan) / fadeSeconds;
    visibility = std::clamp(std::min(secondsSinceFadeInBegan / fadeSeconds, fadeOutVisibility), 0.0f, 1.0f);
    setOpacity(*node, static_cast<int>(255 * visibility));
    secondsSinceFadeInBegan -= secondsBetweenNodes;
  }
  // The last node is invisible at the beginning of the page and at its end. It begins to appear before `fadeSeconds`
  // have passed, so if it is invisible after that time, the page has ended.
  const bool hasPageEnded = !isOnlyPage && visibility == 0 && secondsOnPage_ > fadeSeconds;
  if (hasPageEnded) showPage(firstNodeIndex_ + nodesPerPage < nodeCount_ ? firstNodeIndex_ + nodesPerPage : 0);
}
