#include "src/play/hud/TopPanel.h"

#include "engine/Actions.h"

namespace {

constexpr Point hiddenPosition{240, 320};
constexpr float slideSeconds = 0.3f;

}  // namespace

TopPanel::TopPanel(const std::string& picture, float visibleHeight)
    : cUIButton(picture), visibleHeight_(visibleHeight) {
  setAnchor({0.5f, 0});
  setPosition(hiddenPosition);
  setVisible(false);
}

void TopPanel::comeDown() {
  stopActions();
  run(prepareDescent());
}

void TopPanel::comeDownFor(float seconds, const Callback<>& onGone) {
  stopActions();
  run(actions::sequence({prepareDescent(), actions::delay(seconds), createAscent(), actions::call(onGone)}));
}

void TopPanel::goUp() {
  if (!isDown()) return;
  stopActions();
  run(createAscent());
}

Action* TopPanel::prepareDescent() {
  isLeaving_ = false;
  setVisible(true);
  return actions::moveTo(slideSeconds, hiddenPosition - Point{0, visibleHeight_});
}

Action* TopPanel::createAscent() {
  return actions::sequence({actions::call([this](Node&) { isLeaving_ = true; }),
                            actions::moveTo(slideSeconds, hiddenPosition),
                            actions::call([](Node& panel) { panel.setVisible(false); })});
}
