#include "src/net/ZupSendData.h"

#include <algorithm>
#include <iterator>

#include "src/net/JsonWriter.h"
#include "src/net/Request.h"

std::recursive_mutex& ZupSendData::requestMutex() {
  static std::recursive_mutex mutex;
  return mutex;
}

bool ZupSendData::isNeedSesskeyDB(const std::string& requestName) {
  constexpr std::string_view requestsWithoutSession[] = {"init", "addaccount", "delaccount", "getguestid",
                                                         "rejoingame"};
  return std::ranges::find(requestsWithoutSession, requestName) == std::end(requestsWithoutSession);
}

std::string ZupSendData::getJsonString(const Value& value) {
  std::string json;
  writeJson(json, value);
  return json;
}

void ZupSendData::sendNamedValues(const std::string& requestName, const Value::Map& members) {
  Request request(requestName);
  for (const auto& [name, value] : members) request.addField(name, value.text());
  request.send(ServerScript::user);
}
