#include "engine/Value.h"

const Value& Value::operator[](const std::string& key) const {
  static const Value missing;
  const auto entry = map().find(key);
  return entry == map().end() ? missing : entry->second;
}
