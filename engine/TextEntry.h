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
  std::string answerText = {};  // the answer: at first a suggestion or nothing, then what the player has typed
  /// If this is false, a touch outside of the question closes it, and what was typed so far is the answer.
  bool staysOpenOnTouch = false;
  size_t maxCharacters = 100;
  /// If there are choices, the player can't type but only choose one of them. The Enter key chooses the one in
  /// `answerText`.
  std::vector<std::string> choices = {};
};

/// `onAnswered` is called with the text when the player has finished.
void open(std::function<void(const std::string&)> onAnswered, Question question = {});
bool isOpen();
/// False if no question is open, or if it only has choices.
bool acceptsTyping();
/// This number changes whenever a question is opened or closed.
int questionNumber();
/// Returns an empty question if none is open.
const Question& currentQuestion();
/// Closes the question and passes this text to `onAnswered`. Returns false if no question was open.
bool answer(const std::string& text);
/// Like answer(), with the question's `answerText`.
bool finish();
/// Closes the question without calling `onAnswered`.
void close();

// For the keyboard. These functions do nothing if acceptsTyping() is false. What is longer than `maxCharacters` is
// cut off.
void typeText(const std::string& letters);
/// Removes the last character.
void eraseLast();
/// Shows a letter that isn't complete yet: in Korean, an input method composes each letter from several keys. It
/// stays at the end of the text until the next call replaces it.
void composeText(const std::string& letters);
bool isComposing();
/// Types a text from the clipboard without its line breaks.
void paste(std::string text);

}  // namespace textEntry
