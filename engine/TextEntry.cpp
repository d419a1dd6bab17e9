#include "engine/TextEntry.h"

#include <algorithm>
#include <string_view>
#include <utility>

#include "engine/Utf8.h"

namespace {

struct State {
  std::function<void(const std::string&)> onAnswered;
  textEntry::Question question;
  size_t composedBytes = 0;  // the length of the incomplete letters at the end of the text; see composeText()
};

int lastQuestionNumber = 0;

State& state() {
  static auto& state = *new State;
  return state;
}

/// Opens another question or closes the current one. Returns the old state.
State replaceState(State next) {
  ++lastQuestionNumber;
  return std::exchange(state(), std::move(next));
}

size_t charactersIn(std::string_view text) {
  size_t count = 0;
  for (size_t start = 0; start < text.size(); start += utf8::characterLength(text, start)) ++count;
  return count;
}

std::string_view firstCharacters(std::string_view text, size_t count) {
  size_t end = 0;
  for (; count > 0 && end < text.size(); --count) end += utf8::characterLength(text, end);
  return text.substr(0, end);
}

}  // namespace

void textEntry::open(std::function<void(const std::string&)> onAnswered, Question question) {
  replaceState({std::move(onAnswered), std::move(question)});
}

bool textEntry::isOpen() { return state().onAnswered != nullptr; }

bool textEntry::acceptsTyping() { return isOpen() && currentQuestion().choices.empty(); }

int textEntry::questionNumber() { return lastQuestionNumber; }

const textEntry::Question& textEntry::currentQuestion() { return state().question; }

bool textEntry::answer(const std::string& text) {
  const std::string copy = text;  // because `text` may be part of the current question, which is closed now
  const auto onAnswered = replaceState({}).onAnswered;
  if (onAnswered) onAnswered(copy);
  return onAnswered != nullptr;
}

bool textEntry::finish() { return answer(currentQuestion().answerText); }

void textEntry::close() { replaceState({}); }

void textEntry::typeText(const std::string& letters) {
  composeText(letters);
  state().composedBytes = 0;
}

void textEntry::eraseLast() {
  if (!acceptsTyping()) return;
  std::string& text = state().question.answerText;
  if (!text.empty()) text = utf8::truncated(text, text.size() - 1);
  state().composedBytes = 0;
}

void textEntry::composeText(const std::string& letters) {
  if (!acceptsTyping()) return;
  std::string& text = state().question.answerText;
  text.resize(text.size() - state().composedBytes);
  const std::string_view fittingLetters = firstCharacters(
      letters, currentQuestion().maxCharacters - std::min(currentQuestion().maxCharacters, charactersIn(text)));
  text += fittingLetters;
  state().composedBytes = fittingLetters.size();
}

bool textEntry::isComposing() { return state().composedBytes > 0; }

void textEntry::paste(std::string text) {
  std::erase_if(text, [](unsigned char letter) { return letter < ' '; });
  state().composedBytes = 0;  // so that typeText() doesn't replace letters that are being composed
  typeText(text);
}
