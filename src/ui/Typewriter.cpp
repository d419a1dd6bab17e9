#include "src/ui/Typewriter.h"

#include "engine/Actions.h"
#include "engine/Label.h"
#include "engine/Timers.h"
#include "engine/Utf8.h"
#include "src/app/paths.h"
#include "src/ui/Ink.h"

void Typewriter::onEnter() { timers::every(0.08f, {this, &Typewriter::type}); }

bool Typewriter::press() {
  if (!isWhole()) skips_ = true;
  return isRead_;
}

void Typewriter::type() {
  do typeNext();
  while (skips_ && !isWhole());
  if (!isWhole()) return;
  timers::stop({this, &Typewriter::type});
  timers::once(0.8f, {this, &Typewriter::markAsRead});
}

void Typewriter::typeNext() {
  if (isWhole()) return;
  const float space = 0.35f * fontSize_;
  const size_t length = utf8::characterLength(text_, at_);
  const std::string character = text_.substr(at_, length);
  at_ += length;
  const bool isSpace = character == " ";
  if (isSpace) pen_.x += space;
  if (character == "\n" || (isSpace && !fitsNextWord())) return beginLine();
  if (isSpace) return;
  auto* letter = new Label(character, fontFile, fontSize_, ink::brown);
  if (width_ > 0 && pen_.x > 0 && pen_.x + letter->size().width > width_) beginLine();
  letter->setAnchor({0, 0.5f});
  letter->setPosition(pen_);
  letter->setOpacity(0);
  letter->run(actions::fadeIn(0.7f));
  addChild(letter);
  pen_.x += letter->size().width;
}

void Typewriter::beginLine() { pen_ = {0, pen_.y - 1.9f * fontSize_}; }

bool Typewriter::fitsNextWord() const {
  if (width_ <= 0) return true;
  const std::string word = text_.substr(at_, text_.find_first_of(" \n", at_) - at_);
  return pen_.x + (new Label(word, fontFile, fontSize_))->size().width <= width_;
}
