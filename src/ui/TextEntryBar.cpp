#include "src/ui/TextEntryBar.h"

#include <algorithm>
#include <cmath>

#include "engine/Clock.h"
#include "engine/Director.h"
#include "engine/TextEntry.h"
#include "src/app/Places.h"
#include "src/ui/Ink.h"

namespace {

constexpr Color paleInk{168, 122, 160};
constexpr float margin = 16;
constexpr float titleHeight = 31;
constexpr float textHeight = 17;

/// Lets nothing out that is larger than itself.
class Slot : public Node {
  void visit(Canvas& canvas, const Transform& parentToWindow) override {
    canvas.beginClip(size(), parentToWindow * toParent());
    Node::visit(canvas, parentToWindow);
    canvas.endClip();
  }
};

}  // namespace

TextEntryBar::TextEntryBar()
    : title_(new Label("", fontFile, 8, paleInk)),
      text_(new Label("", fontFile, 12, ink::brown)),
      caret_(new Sprite(new Texture(Pixels(3, 28, ink::brown)))) {
  setFile("UI_Resources/text_entry.png");
  setAnchor({0.5f, 0});
  setPosition({director::windowSize().width / 2, 4});
  auto* slot = new Slot;
  slot->setPosition({margin, 0});
  slot->setSize({size().width - 2 * margin, size().height});
  addChild(slot);
  slot->addChild(title_);
  slot->addChild(text_);
  slot->addChild(caret_);
  title_->setAnchor({0, 0.5f});
  title_->setPosition({0, titleHeight});
  text_->setAnchor({1, 0.5f});
}

void TextEntryBar::visit(Canvas& canvas, const Transform& parentToWindow) {
  if (!textEntry::isOpen()) return;
  showText();
  Sprite::visit(canvas, parentToWindow);
}

void TextEntryBar::showText() {
  constexpr float caretRoom = 4;
  title_->setText(textEntry::current().title);
  text_->setText(textEntry::current().text);
  // Of a text that is too long the end is seen, where the player types.
  const float end = std::min(text_->size().width, text_->parent()->size().width - caretRoom);
  text_->setPosition({end, textHeight});
  caret_->setPosition({end + caretRoom / 2, textHeight});
  caret_->setVisible(std::fmod(gameClock::now(), 1) < 0.5);
}
