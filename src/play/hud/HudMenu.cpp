#include "src/play/hud/HudMenu.h"

#include <algorithm>

#include "engine/Actions.h"
#include "engine/Clock.h"
#include "src/data/quests/QuestBook.h"
#include "src/play/callIfOpen.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/ui/uiutil.h"

namespace {

/// The area from the middle of the button to just below its caption. It is as wide as the wider of the two.
Rect areaDownTo(const Label& caption, const cUIButton& button) {
  constexpr float finger = 3;
  const float width = std::max(caption.size().width, button.size().width);
  const float bottom = caption.position().y - caption.size().height / 2 - finger;
  return {caption.position().x - width / 2, bottom, width, button.size().height / 2 - bottom};
}

}  // namespace

HudMenu::HudMenu(const Background& back, std::span<const Item> items, HudButtons& buttons)
    : background_(back), items_(items) {
  backgroundButton_ = new cUIButton(back.picture);  // a button, so that taps don't pass through it
  backgroundButton_->setAnchor({0.5f, 0});
  backgroundButton_->setPosition(back.at);
  backgroundButton_->setCallback({this, &HudMenu::onBackground});
  addChild(backgroundButton_);
  for (const Item& item : items) {
    auto* button = new cUIButtonAction(item.picture);
    button->setPosition(item.at);
    button->setFinalPosition(item.at);
    button->setCallback({this, &HudMenu::onButton});
    // The caption moves with its button, and a tap on it counts as a tap on the button.
    const Point corner = item.at - Point{button->size().width / 2, button->size().height / 2};
    const Label* caption = uiutil::addText(*button, item.caption, 10, {255, 255, 255}, item.captionAt - corner);
    button->setCaptionArea(areaDownTo(*caption, *button));
    addChild(button);
    buttons_.push_back(button);
    buttons.add(button);
  }
  buttons.add(backgroundButton_);
  setVisible(false);
}

void HudMenu::setOpen(bool isOpen) {
  if (isOpen == isOpen_) return;
  isOpen_ = isOpen;
  if (isOpen) rise();
  else sink();
}

void HudMenu::rise() {
  constexpr float first = 0.35f, later = 0.03f, height = 30;
  // Until then, the menu ignores taps on its background, because it rises past the finger that has opened it.
  risenAt_ = gameClock::now() + first;
  stopActions();
  setPosition({});
  setVisible(true);
  backgroundButton_->stopActions();
  backgroundButton_->setPosition(background_.at - Point{0, background_.rise});
  backgroundButton_->run(actions::moveTo(first, background_.at));
  float seconds = first;
  for (size_t i = 0; i < buttons_.size(); ++i, seconds += later) {
    buttons_[i]->stopActions();
    buttons_[i]->setPosition(items_[i].at);
    buttons_[i]->run(actions::jumpTo(seconds, items_[i].at, height, 1));
  }
}

void HudMenu::sink() {
  constexpr float seconds = 0.25f, outOfSight = -160;
  stopActions();
  run(actions::sequence(
      {actions::moveTo(seconds, {0, outOfSight}), actions::call([](Node& menu) { menu.setVisible(false); })}));
}

void HudMenu::onBackground(ZupSpriteTouch*) {
  if (isOpen_ && gameClock::now() >= risenAt_) callIfOpen(&GameSceneUI::closeMenu);
}

void HudMenu::onButton(ZupSpriteTouch* button) {
  if (!isOpen_) return;  // the menu is closing
  if (isCovered_) return callIfOpen(&GameSceneUI::closeMenu);
  const auto tapped = std::ranges::find(buttons_, button);
  const Item& item = items_[static_cast<size_t>(tapped - buttons_.begin())];
  const bool isLocked =
      item.tutorialMenu && QuestBook::getInstance()->HoldSubMenuForTutorial(item.tutorialMenu, item.tutorialVariant);
  if (!isLocked) item.open();
}
