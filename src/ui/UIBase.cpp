#include "src/ui/UIBase.h"

#include <algorithm>
#include <stdexcept>

#include "engine/Actions.h"
#include "engine/Label.h"
#include "engine/Log.h"
#include "engine/Timers.h"
#include "src/app/ZupUtility.h"
#include "src/app/paths.h"
#include "src/data/PlayState.h"
#include "src/ui/Screen.h"
#include "src/ui/cUIButton.h"
#include "src/ui/messages/help.h"
#include "src/ui/uiutil.h"

UIBase::UIBase() { setScale(util::diffWindowScale()); }

bool UIBase::load(const std::string& script) {
  script_ = UIScriptMgr::get(script);
  if (!script_) return false;
  setSize(script_->size);
  for (const SpriteResource& element : script_->elements) {
    try {
      if (!element.id.empty()) createControl(element);
      else if (Node* picture = uiutil::SpriteZupWithResource(&element)) addChild(picture);
    } catch (const std::out_of_range&) {  // a downloaded script may have more tabs than the screen expects
      logLine("%s has no place for %s", script.c_str(), element.id.c_str());
    }
  }
  return true;
}

template <class Button>
Button* UIBase::addPolledButton(Button* button, Node* parent, int z) {
  if (!button) return nullptr;
  parent->addChild(button, z);
  std::erase_if(polledButtons_, [](const cUIButton* old) { return !old->parent(); });
  polledButtons_.push_back(button);
  return button;
}

cUIButtonAction* UIBase::addButton(const std::string& id, const ZupSpriteTouch::TapCallback& onTapped,
                                   const std::string& caption, int fontSize, Color color, int z) {
  cUIButtonAction* button = createSpriteButtonAction(id, caption, fontSize, color, z);
  if (!button) return nullptr;
  button->setCenterAnchorPoint();  // so that the button grows around its middle
  button->setCallback(onTapped);
  return button;
}

void UIBase::addHelpButton(const std::string& id, const ZupSpriteTouch::TapCallback& onTapped) {
  cUIButtonAction* button = addButton(id, onTapped ? onTapped : ZupSpriteTouch::TapCallback{this, &UIBase::openHelp});
  constexpr int frameCount = 9;
  constexpr float secondsPerFrame = 0.1f;
  const auto pictures = frames::split(ZupUtility::initTexture("question_mark", "UI_Resources/"), frameCount);
  if (button) button->run(actions::repeatForever(actions::animate(pictures, secondsPerFrame)));
}

void UIBase::openHelp() { Screen::open(help::aboutScreen, {tag()}); }

cUIButton* UIBase::createSpriteButton(const std::string& id, const std::string& caption, int fontSize, Color color,
                                      int z) {
  return addPolledButton(uiutil::createSpriteButton(findElement(id), caption, fontSize, color), this, z);
}

cUIButton* UIBase::createSpriteButton(Node* parent, const std::string& id, const std::string& caption, int fontSize,
                                      Color color) {
  return addPolledButton(uiutil::createSpriteButton(findElement(id), caption, fontSize, color), parent, 1);
}

cUIButtonAction* UIBase::createSpriteButtonAction(const std::string& id, const std::string& caption, int fontSize,
                                                  Color color, int z) {
  return addPolledButton(uiutil::createSpriteButtonAction(findElement(id), caption, fontSize, color), this, z);
}

cUIButtonTab* UIBase::createSpriteTabButton(const std::string& id, const std::string& caption, int fontSize,
                                            Color color) {
  cUIButtonTab* tab = addPolledButton(uiutil::CreateSpriteTabButton(findElement(id)), this, 0);
  if (tab && !caption.empty()) tab->setLableString(caption, fontSize, color);
  return tab;
}

cZupSprite* UIBase::createSprite(const std::string& id, int z) {
  cZupSprite* sprite = uiutil::SpriteZupWithResource(findElement(id));
  if (sprite) addChild(sprite, z);
  return sprite;
}

void UIBase::onEnter() { timers::callEvery(timers::eachFrame, {this, &UIBase::pollButtonsIfInFront}); }

void UIBase::pollButtonsIfInFront() {
  // The tag of a screen is its inFront::State. Parts of a screen, such as the items of its lists, have no tag.
  const bool isCovered =
      PlayState::current().isPlaySceneRunning && tag() != noTag && tag() != ZupUtility::getGamePopupState();
  if (!isCovered) pollButtons();
}

bool UIBase::pollButtons() {
  const auto buttons = polledButtons_;  // a copy, because a button may close the screen or add other buttons
  return std::any_of(buttons.begin(), buttons.end(), [](cUIButton* button) { return button->isSelected(); });
}

void UIBase::addHeading(const std::string& screenName) {
  createDefaultTTF(screenName, {373, 20}, fonts::Align::left, {20, 590}, 17, {});
}

Label* UIBase::createDefaultTTF(const std::string& text, Point pixelPosition, int fontSize, Color color, int z) {
  auto* label = new Label(text, fontFile, static_cast<float>(fontSize), color);
  // `pixelPosition` is at the lower edge of the text, in pixels. The label needs the middle of the text, in points.
  label->setPosition(Point{pixelPosition.x, pixelPosition.y + static_cast<float>(fontSize)} * 0.5f);
  addChild(label, z);
  return label;
}

Label* UIBase::createDefaultTTF(const std::string& text, Size box, fonts::Align align, Point pixelPosition,
                                int fontSize, Color color) {
  return createSpriteChildTTF(this, text, box, align, pixelPosition, fontSize, color);
}

Label* UIBase::createSpriteChildTTF(Node* parent, const std::string& text, Size box, fonts::Align align,
                                    Point pixelPosition, int fontSize, Color color) {
  auto* label = new Label(text, fontFile, static_cast<float>(fontSize), box, align, color);
  // `pixelPosition` is the left edge of the box, or its right edge if the text is aligned to the right.
  const float toMiddle = align == fonts::Align::right ? -box.width / 2 : box.width / 2;
  label->setPosition({pixelPosition.x / 2 + toMiddle, (static_cast<float>(fontSize) + pixelPosition.y) / 2});
  parent->addChild(label);
  return label;
}

Sprite* UIBase::addPicture(const std::string& image, const std::string& folder, Point picturePosition, int z) {
  return uiutil::addPicture(*this, image, folder, picturePosition, z);
}

Label* UIBase::addText(const std::string& text, int fontSize, Color color, Point textPosition, Point anchor, int z) {
  return uiutil::addText(*this, text, fontSize, color, textPosition, anchor, z);
}

Point UIBase::getPositionControl(const std::string& id) const {
  const SpriteResource* element = findElement(id);
  return element ? element->position : Point{};
}

void UIBase::SetImageTrans(int opacity) {
  if (children().empty()) return;
  if (auto* picture = dynamic_cast<Sprite*>(children().front().get())) picture->setOpacity(opacity);
}
