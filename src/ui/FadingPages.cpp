#include "src/ui/FadingPages.h"

#include <algorithm>

#include "engine/Sprite.h"
#include "engine/Timers.h"

namespace {

constexpr float fading = 1.5f, staying = 1, toNext = 0.3f;

/// Sets the opacity of the node and of everything in it, because a sprite doesn't pass its opacity on to its
/// children. This is done in every frame, because children may be added later, when their pictures are loaded.
void setOpacity(Node& node, int opacity) {
  if (auto* sprite = dynamic_cast<Sprite*>(&node)) sprite->setOpacity(opacity);
  for (const auto& child : node.children()) setOpacity(*child, opacity);
}

}  // namespace

FadingPages::FadingPages(int count, float step, const Make& make) : count_(count), step_(step), make_(make) {
  showPage(0);
}

void FadingPages::onEnter() { timers::every(0, {this, &FadingPages::fade}); }

void FadingPages::showPage(int first) {
  removeAllChildren();
  first_ = first;
  passed_ = 0;
  const int shown = std::min(perPage, count_ - first);
  for (int i = 0; i < shown; ++i) {
    Node* thing = make_(first + i);
    thing->setPosition({step_ * (static_cast<float>(i) - static_cast<float>(shown - 1) / 2), 0});
    addChild(thing);
  }
  fade(0);
}

void FadingPages::fade(float seconds) {
  passed_ += seconds;
  const bool isAlone = count_ <= perPage;
  float begun = passed_;
  float share = 0;
  for (const auto& thing : children()) {
    const float leaving = isAlone ? 1 : (2 * fading + staying - begun) / fading;
    share = std::clamp(std::min(begun / fading, leaving), 0.0f, 1.0f);
    setOpacity(*thing, static_cast<int>(255 * share));
    begun -= toNext;
  }
  const bool isOver = !isAlone && share == 0 && passed_ > fading;
  if (isOver) showPage(first_ + perPage < count_ ? first_ + perPage : 0);
}
