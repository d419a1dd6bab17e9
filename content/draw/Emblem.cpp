#include "content/draw/Emblem.h"

#include <map>

namespace {

std::map<std::string, Emblem::Drawing>& emblems() {
  static std::map<std::string, Emblem::Drawing> all;
  return all;
}

}  // namespace

Emblem::Emblem(const std::string& emoji, const Drawing& drawing) { emblems()[emoji] = drawing; }

const Emblem::Drawing* Emblem::find(const std::string& emoji) {
  const auto found = emblems().find(emoji);
  return found == emblems().end() ? nullptr : &found->second;
}
