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
constexpr float titleHeight = 31;
constexpr float textHeight = 17;

/// Returns the end of a long text, which still fills the field. A label with the whole text could be too wide for a
/// texture.
std::string lastOf(const std::string& text) {
  constexpr size_t mostBytes = 150;
  size_t start = 0;
  while (text.size() - start > mostBytes) start += utf8::characterLength(text, start);
  return text.substr(start);
}

struct Paper {
  Weak<Node> popup;
  Point middle;
  float scale = 1;
};
Paper& paper() {
  static auto& paper = *new Paper;
  return paper;
}

}  // namespace

TextEntryBar::TextEntryBar()
    : title_(new Label("", fontFile, 8, paleInk)),
      text_(new Label("", fontFile, 12, ink::brown)),
      question_(new Label("", fontFile, 11, ink::brown)),
      caret_(new Sprite(new Texture(Pixels(3, 28, ink::brown)))),
      choices_(new Node) {
  setFile("UI_Resources/text_entry.png");
  auto* slot = new Clipped({size().width - 2 * margin, size().height});
  slot->setPosition({margin, 0});
  addChild(slot);
  slot->addChild(title_);
  slot->addChild(question_);
  slot->addChild(text_);
  slot->addChild(caret_);
  title_->setAnchor({0, 0.5f});
  title_->setPosition({0, titleHeight});
  question_->setAnchor({0, 0.5f});
  question_->setPosition({0, size().height / 2});
  text_->setAnchor({1, 0.5f});
  addChild(choices_);
}

void TextEntryBar::visit(Canvas& canvas, const Transform& parentToWindow) {
  if (!textEntry::isOpen()) return;
  const Node* popup = paper().popup.get();
  if (textEntry::takesLetters() && popups::isCovered(popup)) {
    // touchBegan() then leaves all taps to the pop-up that covers the text.
    shownEntry_ = 0;
    return;
  }
  if (std::exchange(shownEntry_, textEntry::number()) != textEntry::number()) showChoices();
  if (popup && entrance::isInDelayedNode(*popup)) return;  // appears together with its pop-up
  findPlace();
  showText();
  Sprite::visit(canvas, parentToWindow);
}

void TextEntryBar::attachToPopup(Node& popup, Point middle, float scale) {
  paper() = {Weak<Node>(&popup), middle, scale};
}

void TextEntryBar::findPlace() {
  const Node* popup = paper().popup.get();
  const bool isOnPaper = popup && popup->isOnStage() && popup->isShown();
  const Point foot{director::windowSize().width / 2, 4 + size().height / 2};
  setPosition(isOnPaper ? popup->toWindow().apply(paper().middle) : foot);
  setScale(isOnPaper ? paper().scale * popup->scaleX() : 1);
}

bool TextEntryBar::touchBegan(const Touch& touch) {
  if (!textEntry::isOpen() || shownEntry_ != textEntry::number()) return false;
  for (size_t i = 0; i < choices_->children().size(); ++i)
    if (choices_->children()[i]->isAt(touch.point)) return textEntry::answer(textEntry::current().choices[i]);
  return isAt(touch.point);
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
  const bool isTyped = textEntry::takesLetters();
  title_->setText(isTyped ? textEntry::current().title : "");
  // If the text is too long, its end is visible, because the player types there.
  text_->setText(isTyped ? lastOf(textEntry::current().text) : "");
  const float end = std::min(text_->size().width, text_->parent()->size().width - caretRoom);
  text_->setPosition({end, textHeight});
  caret_->setPosition({end + caretRoom / 2, textHeight});
  caret_->setVisible(isTyped && std::fmod(gameClock::now(), 1) < 0.5);
}
