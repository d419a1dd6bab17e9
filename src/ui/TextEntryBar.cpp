#include "src/ui/TextEntryBar.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/Clock.h"
#include "engine/Director.h"
#include "engine/NodeLoading.h"
#include "engine/TextEntry.h"
#include "engine/Touches.h"
#include "engine/Utf8.h"
#include "src/app/paths.h"
#include "src/ui/ClippedNode.h"
#include "src/ui/messages/popups.h"
#include "src/ui/textColors.h"
#include "src/ui/uiutil.h"

namespace {

constexpr Color titleColor{168, 122, 160};
constexpr float margin = 16;
constexpr float titleY = 31;
constexpr float textY = 17;

/// The part is long enough to fill the field. A label with the whole text could be too wide for a texture.
std::string visibleEndOf(const std::string& text) {
  constexpr size_t maxBytes = 150;
  size_t start = 0;
  while (text.size() - start > maxBytes) start += utf8::characterLength(text, start);
  return text.substr(start);
}

/// The pop-up that attachToPopup() has chosen, and where the middle of the bar is on it.
struct AttachedPopup {
  Weak<Node> popup;
  Point barPosition;
  float scale = 1;
};
AttachedPopup& attachedPopup() {
  static auto& attached = *new AttachedPopup;
  return attached;
}

}  // namespace

TextEntryBar::TextEntryBar()
    : title_(new Label("", fontFile, 8, titleColor)),
      text_(new Label("", fontFile, 12, textColors::brown)),
      question_(new Label("", fontFile, 11, textColors::brown)),
      caret_(new Sprite(new Texture(Pixels(3, 28, textColors::brown)))),
      choices_(new Node) {
  setFile("UI_Resources/text_entry.png");
  auto* textArea = new ClippedNode({size().width - 2 * margin, size().height});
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

void TextEntryBar::drawWithChildren(Canvas& canvas, const Transform& parentToWindow) {
  if (!textEntry::isOpen()) return;
  const Node* popup = attachedPopup().popup.get();
  // A question that only offers choices comes from the Java application, not from this pop-up, so it stays visible.
  if (textEntry::acceptsTyping() && popups::isCovered(popup)) {
    // With 0, touchBegan() ignores all taps. They are meant for the pop-up that covers the text.
    shownQuestionNumber_ = 0;
    return;
  }
  // Each new question has another number.
  if (std::exchange(shownQuestionNumber_, textEntry::questionNumber()) != textEntry::questionNumber()) showChoices();
  if (popup && nodeLoading::isInDelayedNode(*popup)) return;  // appears together with its pop-up
  updatePosition();
  showText();
  Sprite::drawWithChildren(canvas, parentToWindow);
}

void TextEntryBar::attachToPopup(Node& popup, Point barPosition, float scale) {
  attachedPopup() = {Weak<Node>(&popup), barPosition, scale};
}

void TextEntryBar::updatePosition() {
  const Node* popup = attachedPopup().popup.get();
  const bool isOnPopup = popup && popup->isOnStage() && popup->isVisibleWithParents();
  const Point positionWithoutPopup{director::windowSize().width / 2, 4 + size().height / 2};
  setPosition(isOnPopup ? popup->toWindow().apply(attachedPopup().barPosition) : positionWithoutPopup);
  setScale(isOnPopup ? attachedPopup().scale * popup->scaleX() : 1);
}

bool TextEntryBar::touchBegan(const Touch& touch) {
  if (!textEntry::isOpen() || shownQuestionNumber_ != textEntry::questionNumber()) return false;
  for (size_t i = 0; i < choices_->children().size(); ++i)
    if (choices_->children()[i]->containsWindowPoint(touch.point))
      return textEntry::answer(textEntry::currentQuestion().choices[i]);
  return containsWindowPoint(touch.point);  // a tap on the bar must not reach what is behind it
}

void TextEntryBar::showChoices() {
  constexpr float buttonDistance = 56;  // from one button to the next, in points
  constexpr float gap = 4;              // between the question and the first button
  choices_->removeAllChildren();
  const std::vector<std::string>& choices = textEntry::currentQuestion().choices;
  // Ignores hasty taps at first, so that the player doesn't choose an answer before reading the question.
  if (!choices.empty()) touches::ignoreHastyTaps();
  float x = size().width - margin - buttonDistance * static_cast<float>(choices.size());
  question_->setText(choices.empty() ? "" : textEntry::currentQuestion().title);
  uiutil::fitText(question_.get(), x - margin - gap);
  for (const std::string& choice : choices) {
    Sprite* button = Sprite::fromFile("UI_Resources/text_entry_choice.png");
    button->setPosition({x += buttonDistance, size().height / 2});
    button->setAnchor({1, 0.5f});
    auto* label = new Label(choice, fontFile, 11, Color{});
    label->setPosition({button->size().width / 2, button->size().height / 2});
    button->addChild(label);
    choices_->addChild(button);
  }
}

void TextEntryBar::showText() {
  constexpr float caretSpace = 4;
  const bool isPlayerTyping = textEntry::acceptsTyping();
  title_->setText(isPlayerTyping ? textEntry::currentQuestion().title : "");
  // If the text is too long, its end is visible, because the player types there.
  text_->setText(isPlayerTyping ? visibleEndOf(textEntry::currentQuestion().answerText) : "");
  const float textEnd = std::min(text_->size().width, text_->parent()->size().width - caretSpace);
  text_->setPosition({textEnd, textY});
  caret_->setPosition({textEnd + caretSpace / 2, textY});
  caret_->setVisible(isPlayerTyping && std::fmod(gameClock::now(), 1) < 0.5);  // blinks once a second
}
