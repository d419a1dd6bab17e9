#include "src/launch/TitleMessage.h"

#include <algorithm>

#include "engine/Label.h"
#include "src/app/ZupUtility.h"
#include "src/app/paths.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/messages/popups.h"

TitleMessage::TitleMessage(const std::string& text, const std::vector<Button>& buttons) {
  auto* window = new cZupSprite(ZupUtility::initTexture("UI_Resources/pop-up-hd"));
  window->setPosition(anchorInPoints());
  addChild(window);
  auto* label = new Label(text, fontFile, 14, {250, 80}, Label::Align::centre, {84, 26, 0});
  label->setPosition(window->anchorInPoints());
  window->addChild(label);

  constexpr float buttonDistance = 100;
  float x = window->size().width / 2 - buttonDistance / 2 * static_cast<float>(buttons.size() - 1);
  for (const auto& [caption, color, onPressed] : buttons) {
    auto* button = new cZupSprite(ZupUtility::initTexture("UI_Resources/btn_popup-hd"));
    button->setPosition({x, 30});
    window->addChild(button);
    auto* captionLabel = new Label(caption, fontFile, 13, color);
    captionLabel->setPosition(button->anchorInPoints());
    button->addChild(captionLabel);
    buttons_.emplace_back(button, onPressed);
    x += buttonDistance;
  }
}

void TitleMessage::onEnter() {
  popups::setModalBehindPopups(this);  // the title screen gets no touches now
  touches::addHandler(this, /*priority=*/0, /*swallows=*/true);
}

bool TitleMessage::touchBegan(const Touch& touch) {
  const auto tapped = std::ranges::find_if(
      buttons_, [&](const auto& button) { return ZupUtility::PtInRectToSpace(button.first, touch.point); });
  if (tapped == buttons_.end()) return false;
  tapped->second();
  return true;
}
