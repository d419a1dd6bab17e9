#include "src/net/ZupSendData.h"

#include <algorithm>
#include <iterator>

#include "src/net/JsonWriter.h"
#include "src/net/Request.h"

std::recursive_mutex& ZupSendData::buildMutex() {
  static std::recursive_mutex mutex;
  return mutex;
}

bool ZupSendData::isNeedSesskeyDB(const std::string& mode) {
  constexpr std::string_view without[] = {"init", "addaccount", "delaccount", "getguestid", "rejoingame"};
  return std::ranges::find(without, mode) == std::end(without);
}

std::string ZupSendData::getJsonString(const Value& value) {
  std::string json;
  writeJson(json, value);
  return json;
}

void ZupSendData::sendNamedValues(const std::string& mode, const Value::Map& members) {
  Request request(mode);
  for (const auto& [name, value] : members) request.field(name, value.text());
  request.send(Procedure::user);
}
