#include "src/ui/Typewriter.h"

#include "engine/Actions.h"
#include "engine/Label.h"
#include "engine/Timers.h"
#include "engine/Utf8.h"
#include "src/app/paths.h"
#include "src/ui/Ink.h"

void Typewriter::onEnter() { timers::every(0.08f, {this, &Typewriter::typeNextLetters}); }

bool Typewriter::tryToContinue() {
  if (!isComplete()) isSkipping_ = true;
  return isRead_;
}

/// Types one letter, or the rest of the text if the player doesn't want to wait.
void Typewriter::typeNextLetters() {
  do typeLetter();
  while (isSkipping_ && !isComplete());
  if (!isComplete()) return;
  timers::stop({this, &Typewriter::typeNextLetters});
  timers::once(0.8f, {this, &Typewriter::markAsRead});
}

void Typewriter::typeLetter() {
  if (isComplete()) return;
  const float spaceWidth = 0.35f * fontSize_;
  const size_t length = utf8::characterLength(text_, nextByte_);
  const std::string character = text_.substr(nextByte_, length);
  nextByte_ += length;
  const bool isSpace = character == " ";
  if (isSpace) letterPosition_.x += spaceWidth;
  if (character == "\n" || (isSpace && !fitsNextWord())) return beginLine();
  if (isSpace) return;
  auto* letter = new Label(character, fontFile, fontSize_, ink::brown);
  if (width_ > 0 && letterPosition_.x > 0 && letterPosition_.x + letter->size().width > width_) beginLine();
  letter->setAnchor({0, 0.5f});
  letter->setPosition(letterPosition_);
  letter->setOpacity(0);
  letter->run(actions::fadeIn(0.7f));
  addChild(letter);
  letterPosition_.x += letter->size().width;
}

void Typewriter::beginLine() { letterPosition_ = {0, letterPosition_.y - 1.9f * fontSize_}; }

bool Typewriter::fitsNextWord() const {
  if (width_ <= 0) return true;
  const std::string word = text_.substr(nextByte_, text_.find_first_of(" \n", nextByte_) - nextByte_);
  return letterPosition_.x + (new Label(word, fontFile, fontSize_))->size().width <= width_;
}
