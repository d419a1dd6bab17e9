#include "engine/TextEntry.h"

#include <utility>

namespace {

std::function<void(const std::string&)>& pending() {
  static std::function<void(const std::string&)> answered;
  return answered;
}

}  // namespace

void textEntry::open(std::function<void(const std::string&)> answered) { pending() = std::move(answered); }

bool textEntry::isOpen() { return pending() != nullptr; }

bool textEntry::answer(const std::string& text) {
  const auto answered = std::exchange(pending(), nullptr);
  if (answered) answered(text);
  return answered != nullptr;
}
