#include "src/net/Request.h"

#include "src/net/NetworkEvents.h"
#include "src/net/QJCurl.h"
#include "src/net/Session.h"
#include "src/net/ZupSendData.h"

Request::Request(const std::string& requestName) : lock_(ZupSendData::requestMutex()), requestName_(requestName) {
  // The server sends "rdata" back. The game uses it to find the handler of the reply.
  addField("mode", requestName).addField("rdata", requestName);
}

Request& Request::addUserId() { return addNumber(Session::current().userId.value_or(0)); }

Request& Request::addField(const std::string& key, const Value& value) {
  members_[key] = ZupSendData::getJsonString(value);
  return *this;
}

Request& Request::addField(const std::string& key, const JsonList& list) {
  members_[key] = list.json();
  return *this;
}

std::string Request::json() const {
  std::map<std::string_view, std::string_view> members(members_.begin(), members_.end());
  if (!data_.empty()) members["data"] = data_.json();
  constexpr size_t sizeOfOtherMembers = 512;  // in bytes, estimated
  std::string json;
  json.reserve(data_.json().size() + sizeOfOtherMembers);
  for (const auto& [name, value] : members) {
    json += json.empty() ? '{' : ',';
    writeJsonText(json, name);
    json += ':';
    json += value;
  }
  return json + '}';
}

std::string Request::send(ServerScript script, const std::string& oldKey) {
  Session& session = Session::current();
  if (ZupSendData::isNeedSesskeyDB(requestName_)) {
    if (session.key) addField("sesskey", *session.key);
    if (session.databaseNumber) addField("db", *session.databaseNumber);
  }
  ++session.sentRequestCount;
  ++session.pendingRequestCount;
  NetworkEvents::current().setNetworkLock(true);  // ignores touches until a reply arrives
  std::string body = "req=" + json();
  const std::string requestKey = oldKey.empty() ? QJCurl::newRequestKey() : oldKey;
  // "rdata2" is the echo: values for the reply's handler. The game keeps a copy, in case the server doesn't
  // send them back.
  QJCurl::requestToSeverAsync(script, std::move(body),
                              {session.number, requestName_, std::move(members_["rdata2"]), std::move(actionKey_)},
                              requestKey);
  lock_.unlock();
  return requestKey;
}

void Request::sendOnce(ServerScript script, const std::string& actionKey) {
  actionKey_ = actionKey.empty() ? json() : actionKey;
  if (Session::current().pendingUniqueRequests.insert(actionKey_).second) send(script);
  else NetworkEvents::current().setNetworkLock(true);  // the request is already on its way
}
