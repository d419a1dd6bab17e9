#pragma once

#include <functional>
#include <string>

/// The line of text the player is asked to type. One at a time; a new question takes the place of the old. The screen
/// feeds it while it is open, and whoever shows it reads current(). Main thread.
namespace textEntry {

struct Question {
  std::string title = {};
  std::string text = {};  // what stands there already
  /// Otherwise the player is done as soon as he touches anything.
  bool outlastsTouches = false;
};

/// `answered` gets the text when the player is done.
void open(std::function<void(const std::string&)> answered, Question question = {});
bool isOpen();
/// The question, with the text as it stands now.
const Question& current();
/// Hands over this text and closes the entry; false when nothing was asked.
bool answer(const std::string& text);
/// The same with the text as it stands.
bool finish();
/// Nobody is answered.
void close();

// What the keyboard does. Without an open entry nothing happens.
void type(const std::string& letters);
void eraseLast();
/// Letters that are still being put together: they stand behind the text until others take their place.
void compose(const std::string& letters);

}  // namespace textEntry
