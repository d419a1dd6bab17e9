#include <cstdlib>

#include "src/app/PlistTable.h"
#include "src/app/Text.h"
#include "src/app/ZupUtility.h"

Rows ZupUtility::getListFromXml(const std::string& path) { return PlistTable::read(path).toRows(); }

const std::string* ZupUtility::valueForKey(const std::string& key, const Row& row) {
  const auto value = row.find(key);
  return value == row.end() ? nullptr : &value->second;
}

std::string ZupUtility::valueForKeyString(const std::string& key, const Row& row) {
  const std::string* value = valueForKey(key, row);
  return value ? *value : "";
}

int ZupUtility::valueForKeyInt(const std::string& key, const Row& row) {
  const std::string* value = valueForKey(key, row);
  return value ? std::atoi(value->c_str()) : 0;
}

unsigned ZupUtility::valueForKeyUInt(const std::string& key, const Row& row) {
  return static_cast<unsigned>(valueForKeyInt(key, row));
}

int64_t ZupUtility::valueForKeyLongLong(const std::string& key, const Row& row) {
  const std::string* value = valueForKey(key, row);
  return value ? std::atoll(value->c_str()) : 0;
}

float ZupUtility::valueForKeyFloat(const std::string& key, const Row& row) {
  const std::string* value = valueForKey(key, row);
  return value ? StrToFloat(*value) : 0;
}

bool ZupUtility::valueForKeyBool(const std::string& key, const Row& row) { return valueForKeyInt(key, row) != 0; }
