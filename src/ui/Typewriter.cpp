#include "src/ui/Typewriter.h"

#include "engine/Actions.h"
#include "engine/Label.h"
#include "engine/Timers.h"
#include "engine/Utf8.h"
#include "src/app/paths.h"
#include "src/ui/textColors.h"

void Typewriter::onEnter() {
  constexpr float secondsPerLetter = 0.08f;
  timers::callEvery(secondsPerLetter, {this, &Typewriter::typeNextLetters});
}

bool Typewriter::tryToContinue() {
  if (!isComplete()) isSkipping_ = true;
  return isRead_;
}

void Typewriter::typeNextLetters() {
  do typeLetter();
  while (isSkipping_ && !isComplete());
  if (!isComplete()) return;
  timers::stop({this, &Typewriter::typeNextLetters});
  constexpr float secondsToRead = 0.8f;
  timers::callAfter(secondsToRead, {this, &Typewriter::markAsRead});
}

void Typewriter::typeLetter() {
  if (isComplete()) return;
  const float spaceWidth = 0.35f * fontSize_;
  const size_t length = utf8::characterLength(text_, nextByte_);
  const std::string character = text_.substr(nextByte_, length);
  nextByte_ += length;
  const bool isSpace = character == " ";
  if (isSpace) letterPosition_.x += spaceWidth;
  if (character == "\n" || (isSpace && !doesNextWordFit())) return beginNewLine();
  if (isSpace) return;
  auto* letter = new Label(character, fontFile, fontSize_, textColors::brown);
  // A word that is wider than a whole line is broken.
  if (width_ > 0 && letterPosition_.x > 0 && letterPosition_.x + letter->size().width > width_) beginNewLine();
  letter->setAnchor({0, 0.5f});
  letter->setPosition(letterPosition_);
  letter->setOpacity(0);
  letter->run(actions::fadeIn(0.7f));
  addChild(letter);
  letterPosition_.x += letter->size().width;
}

void Typewriter::beginNewLine() {
  constexpr float lineDistance = 1.9f;  // in font sizes
  letterPosition_ = {0, letterPosition_.y - lineDistance * fontSize_};
}

bool Typewriter::doesNextWordFit() const {
  if (width_ <= 0) return true;
  const std::string word = text_.substr(nextByte_, text_.find_first_of(" \n", nextByte_) - nextByte_);
  // The label is only measured. Nothing holds it, so it is destroyed at the end of the frame.
  return letterPosition_.x + (new Label(word, fontFile, fontSize_))->size().width <= width_;
}
