#include "src/ui/TextEntryBar.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/Clock.h"
#include "engine/Director.h"
#include "engine/Entrance.h"
#include "engine/TextEntry.h"
#include "engine/Touches.h"
#include "engine/Utf8.h"
#include "src/app/paths.h"
#include "src/ui/Clipped.h"
#include "src/ui/Ink.h"
#include "src/ui/messages/popups.h"
#include "src/ui/uiutil.h"

namespace {

constexpr Color paleInk{168, 122, 160};
constexpr float margin = 16;
constexpr float titleY = 31;
constexpr float textY = 17;

/// Returns the end of a long text, which still fills the field. A label with the whole text could be too wide for a
/// texture.
std::string visibleEndOf(const std::string& text) {
  constexpr size_t maxBytes = 150;
  size_t start = 0;
  while (text.size() - start > maxBytes) start += utf8::characterLength(text, start);
  return text.substr(start);
}

/// The pop-up that attachToPopup() has chosen, and where the bar is shown on it.
struct AttachedPopup {
  Weak<Node> popup;
  Point middle;
  float scale = 1;
};
AttachedPopup& attachedPopup() {
  static auto& attached = *new AttachedPopup;
  return attached;
}

}  // namespace

TextEntryBar::TextEntryBar()
    : title_(new Label("", fontFile, 8, paleInk)),
      text_(new Label("", fontFile, 12, ink::brown)),
      question_(new Label("", fontFile, 11, ink::brown)),
      caret_(new Sprite(new Texture(Pixels(3, 28, ink::brown)))),
      choices_(new Node) {
  setFile("UI_Resources/text_entry.png");
  auto* textArea = new Clipped({size().width - 2 * margin, size().height});
  textArea->setPosition({margin, 0});
  addChild(textArea);
  textArea->addChild(title_);
  textArea->addChild(question_);
  textArea->addChild(text_);
  textArea->addChild(caret_);
  title_->setAnchor({0, 0.5f});
  title_->setPosition({0, titleY});
  question_->setAnchor({0, 0.5f});
  question_->setPosition({0, size().height / 2});
  text_->setAnchor({1, 0.5f});
  addChild(choices_);
}

void TextEntryBar::visit(Canvas& canvas, const Transform& parentToWindow) {
  if (!textEntry::isOpen()) return;
  const Node* popup = attachedPopup().popup.get();
  if (textEntry::acceptsTyping() && popups::isCovered(popup)) {
    // touchBegan() then leaves all taps to the pop-up that covers the text.
    shownEntryNumber_ = 0;
    return;
  }
  if (std::exchange(shownEntryNumber_, textEntry::questionNumber()) != textEntry::questionNumber()) showChoices();
  if (popup && entrance::isInDelayedNode(*popup)) return;  // appears together with its pop-up
  updatePosition();
  showText();
  Sprite::visit(canvas, parentToWindow);
}

void TextEntryBar::attachToPopup(Node& popup, Point middle, float scale) {
  attachedPopup() = {Weak<Node>(&popup), middle, scale};
}

void TextEntryBar::updatePosition() {
  const Node* popup = attachedPopup().popup.get();
  const bool isOnPopup = popup && popup->isOnStage() && popup->isShown();
  const Point windowBottom{director::windowSize().width / 2, 4 + size().height / 2};
  setPosition(isOnPopup ? popup->toWindow().apply(attachedPopup().middle) : windowBottom);
  setScale(isOnPopup ? attachedPopup().scale * popup->scaleX() : 1);
}

bool TextEntryBar::touchBegan(const Touch& touch) {
  if (!textEntry::isOpen() || shownEntryNumber_ != textEntry::questionNumber()) return false;
  for (size_t i = 0; i < choices_->children().size(); ++i)
    if (choices_->children()[i]->containsWindowPoint(touch.point))
      return textEntry::answer(textEntry::current().choices[i]);
  return containsWindowPoint(touch.point);
}

/// Shows a button for each choice, side by side. The last one is at the right end.
void TextEntryBar::showChoices() {
  constexpr float step = 56, gap = 4;
  choices_->removeAllChildren();
  const std::vector<std::string>& choices = textEntry::current().choices;
  if (!choices.empty()) touches::mustBeRead();
  float x = size().width - margin - step * static_cast<float>(choices.size());
  question_->setText(choices.empty() ? "" : textEntry::current().title);
  uiutil::fitText(question_.get(), x - margin - gap);
  for (const std::string& choice : choices) {
    Sprite* button = Sprite::fromFile("UI_Resources/text_entry_choice.png");
    button->setPosition({x += step, size().height / 2});
    button->setAnchor({1, 0.5f});
    auto* label = new Label(choice, fontFile, 11, Color{});
    label->setPosition({button->size().width / 2, button->size().height / 2});
    button->addChild(label);
    choices_->addChild(button);
  }
}

void TextEntryBar::showText() {
  constexpr float caretRoom = 4;
  const bool isTyped = textEntry::acceptsTyping();
  title_->setText(isTyped ? textEntry::current().title : "");
  // If the text is too long, its end is visible, because the player types there.
  text_->setText(isTyped ? visibleEndOf(textEntry::current().text) : "");
  const float end = std::min(text_->size().width, text_->parent()->size().width - caretRoom);
  text_->setPosition({end, textY});
  caret_->setPosition({end + caretRoom / 2, textY});
  caret_->setVisible(isTyped && std::fmod(gameClock::now(), 1) < 0.5);
}
