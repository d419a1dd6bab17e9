#include "src/play/hud/HudMenu.h"

#include <algorithm>

#include "engine/Actions.h"
#include "engine/Clock.h"
#include "src/data/quests/QuestBook.h"
#include "src/play/callIfOpen.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/ui/uiutil.h"

namespace {

/// The area from the middle of a button to just below its caption.
Rect touchAreaWithCaption(const Label& caption, const cUIButton& button) {
  constexpr float margin = 3;
  const float width = std::max(caption.size().width, button.size().width);
  const float bottom = caption.position().y - caption.size().height / 2 - margin;
  return {caption.position().x - width / 2, bottom, width, button.size().height / 2 - bottom};
}

}  // namespace

HudMenu::HudMenu(const Background& background, std::span<const Item> items, HudButtons& hudButtons)
    : background_(background), items_(items) {
  backgroundButton_ = new cUIButton(background.picture);  // a button, so that taps don't pass through it
  backgroundButton_->setAnchor({0.5f, 0});
  backgroundButton_->setPosition(background.position);
  backgroundButton_->setCallback({this, &HudMenu::onBackgroundTapped});
  addChild(backgroundButton_);
  for (const Item& item : items) {
    auto* button = new cUIButtonAction(item.picture);
    button->setPosition(item.position);
    button->setFinalPosition(item.position);  // while the button still jumps, it can be tapped at its final place
    button->setCallback({this, &HudMenu::onButtonTapped});
    // The caption moves with its button, and a tap on it counts as a tap on the button.
    const Point lowerLeftCorner = item.position - Point{button->size().width / 2, button->size().height / 2};
    const Label* caption =
        uiutil::addText(*button, item.caption, 10, {255, 255, 255}, item.captionPosition - lowerLeftCorner);
    button->setExtraTapArea(touchAreaWithCaption(*caption, *button));
    addChild(button);
    buttons_.push_back(button);
    hudButtons.add(button);
  }
  hudButtons.add(backgroundButton_);
  setVisible(false);
}

void HudMenu::setOpen(bool isOpen) {
  if (isOpen == isOpen_) return;
  isOpen_ = isOpen;
  if (isOpen) rise();
  else sink();
}

void HudMenu::rise() {
  constexpr float firstSeconds = 0.35f, extraSecondsPerButton = 0.03f, jumpHeight = 30;
  // The background rises to where the player has just tapped the menu button. It ignores taps until it has stopped,
  // because a double tap would otherwise close the menu again.
  backgroundIgnoresTapsUntil_ = gameClock::now() + firstSeconds;
  stopActions();
  setPosition({});
  setVisible(true);
  backgroundButton_->stopActions();
  backgroundButton_->setPosition(background_.position - Point{0, background_.riseHeight});
  backgroundButton_->run(actions::moveTo(firstSeconds, background_.position));
  float seconds = firstSeconds;
  for (size_t i = 0; i < buttons_.size(); ++i, seconds += extraSecondsPerButton) {
    buttons_[i]->stopActions();
    buttons_[i]->setPosition(items_[i].position);
    buttons_[i]->run(actions::jumpTo(seconds, items_[i].position, jumpHeight, 1));
  }
}

void HudMenu::sink() {
  constexpr float seconds = 0.25f, hiddenY = -160;
  stopActions();
  run(actions::sequence(
      {actions::moveTo(seconds, {0, hiddenY}), actions::call([](Node& menu) { menu.setVisible(false); })}));
}

void HudMenu::onBackgroundTapped(ZupSpriteTouch*) {
  if (isOpen_ && gameClock::now() >= backgroundIgnoresTapsUntil_) callIfOpen(&GameSceneUI::closeMenu);
}

void HudMenu::onButtonTapped(ZupSpriteTouch* button) {
  if (!isOpen_) return;  // the menu is closing
  if (isCovered_) return callIfOpen(&GameSceneUI::closeMenu);
  const auto tapped = std::ranges::find(buttons_, button);
  const Item& item = items_[static_cast<size_t>(tapped - buttons_.begin())];
  const bool isLocked = item.tutorialButton &&
                        QuestBook::getInstance()->HoldSubMenuForTutorial(item.tutorialButton, item.tutorialVariant);
  if (!isLocked) item.onTap();
}
