#include "engine/TextEntry.h"

#include <utility>

#include "engine/Utf8.h"

namespace {

struct State {
  std::function<void(const std::string&)> answered;
  textEntry::Question question;
  size_t composed = 0;  // bytes at the end of the text
};

State& state() {
  static auto& state = *new State;
  return state;
}

}  // namespace

void textEntry::open(std::function<void(const std::string&)> answered, Question question) {
  state() = {std::move(answered), std::move(question)};
}

bool textEntry::isOpen() { return state().answered != nullptr; }

const textEntry::Question& textEntry::current() { return state().question; }

bool textEntry::answer(const std::string& text) {
  const std::string kept = text;  // it may be the entry's own
  const auto answered = std::exchange(state(), {}).answered;
  if (answered) answered(kept);
  return answered != nullptr;
}

bool textEntry::finish() { return answer(current().text); }

void textEntry::close() { state() = {}; }

void textEntry::type(const std::string& letters) {
  compose(letters);
  state().composed = 0;
}

void textEntry::eraseLast() {
  std::string& text = state().question.text;
  size_t last = 0;
  for (size_t at = 0; at < text.size(); at += utf8::characterLength(text, at)) last = at;
  text.resize(last);
  state().composed = 0;
}

void textEntry::compose(const std::string& letters) {
  if (!isOpen()) return;
  std::string& text = state().question.text;
  text.replace(text.size() - state().composed, std::string::npos, letters);
  state().composed = letters.size();
}
