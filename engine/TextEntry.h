#pragma once

#include <functional>
#include <string>
#include <vector>

/// A question to which the player types or chooses the answer. There is only one at a time; a new question replaces
/// the old one. The keyboard changes the text, and the node that shows the question reads currentQuestion(). Main
/// thread only.
namespace textEntry {

struct Question {
  std::string title = {};
  std::string text = {};  // the initial text
  /// If this is false, a touch outside of the question finishes the entry.
  bool staysOpenOnTouch = false;
  size_t maxCharacters = 100;  // in characters
  /// If there are choices, the player can't type but only choose one of them. Enter chooses the one in `text`.
  std::vector<std::string> choices = {};
};

/// `onAnswered` is called with the text when the player has finished.
void open(std::function<void(const std::string&)> onAnswered, Question question = {});
bool isOpen();
/// False if no question is open, or if it only has choices.
bool acceptsTyping();
/// This number changes whenever a question is opened or closed.
int questionNumber();
/// The open question. Its `text` contains what was typed so far.
const Question& currentQuestion();
/// Closes the entry and passes this text to `onAnswered`. Returns false if no question was open.
bool answer(const std::string& text);
/// The same with the current text.
bool finish();
/// Closes the entry without calling `onAnswered`.
void close();

// For the keyboard. These functions do nothing if acceptsTyping() is false. What is longer than `maxCharacters` is
// cut off.
void typeText(const std::string& letters);
void eraseLast();
/// Shows letters that an input method is still composing. They stay at the end of the text until the next call
/// replaces them.
void composeText(const std::string& letters);
bool isComposing();
/// Types a text from the clipboard without its line breaks.
void paste(std::string text);

}  // namespace textEntry
