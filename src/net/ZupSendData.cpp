#include "src/net/ZupSendData.h"

#include <algorithm>
#include <iterator>

#include "src/net/JsonWriter.h"
#include "src/net/Request.h"

std::recursive_mutex& ZupSendData::buildMutex() {
  static std::recursive_mutex mutex;
  return mutex;
}

/// Whether a request has to contain the session's key and database number.
bool ZupSendData::isNeedSesskeyDB(const std::string& mode) {
  constexpr std::string_view modesWithoutSession[] = {"init", "addaccount", "delaccount", "getguestid", "rejoingame"};
  return std::ranges::find(modesWithoutSession, mode) == std::end(modesWithoutSession);
}

/// Converts a value to JSON.
std::string ZupSendData::getJsonString(const Value& value) {
  std::string json;
  writeJson(json, value);
  return json;
}

void ZupSendData::sendNamedValues(const std::string& mode, const Value::Map& members) {
  Request request(mode);
  for (const auto& [name, value] : members) request.addField(name, value.text());
  request.send(Procedure::user);
}
