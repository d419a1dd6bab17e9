#pragma once

#include <functional>
#include <string>
#include <vector>

/// The line of text the player is asked to type. One at a time; a new question takes the place of the old. The screen
/// feeds it while it is open, and whoever shows it reads current(). Main thread.
namespace textEntry {

struct Question {
  std::string title = {};
  std::string text = {};  // what stands there already
  /// Otherwise the player is done as soon as he touches anything.
  bool outlastsTouches = false;
  size_t longest = 100;  // in characters
  /// He can't type then, only choose one of them. Enter stands for the one in `text`.
  std::vector<std::string> choices = {};
};

/// `answered` gets the text when the player is done.
void open(std::function<void(const std::string&)> answered, Question question = {});
bool isOpen();
/// Not while there is only something to choose.
bool takesLetters();
/// Another number for each question, and for none.
int number();
/// The question, with the text as it stands now.
const Question& current();
/// Hands over this text and closes the entry; false when nothing was asked.
bool answer(const std::string& text);
/// The same with the text as it stands.
bool finish();
/// Nobody is answered.
void close();

// What the keyboard does. Nothing happens while the entry takes no letters, and what is too long is cut.
void type(const std::string& letters);
void eraseLast();
/// Letters that are still being put together: they stand behind the text until others take their place.
void compose(const std::string& letters);
bool isComposing();
/// Text from elsewhere: it stays on one line.
void paste(std::string text);

}  // namespace textEntry
