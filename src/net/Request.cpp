#include "src/net/Request.h"

#include "src/net/NetworkEvents.h"
#include "src/net/QJCurl.h"
#include "src/net/Session.h"
#include "src/net/ZupSendData.h"

Request::Request(const std::string& mode) : lock_(ZupSendData::buildMutex()), mode_(mode) {
  // The server sends "rdata" back. The game uses it to find the handler of the reply.
  addField("mode", mode).addField("rdata", mode);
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

std::string Request::send(Procedure procedure, const std::string& oldKey) {
  Session& session = Session::current();
  if (ZupSendData::isNeedSesskeyDB(mode_)) {  // not for requests that begin the session or concern accounts
    if (session.key) addField("sesskey", *session.key);
    if (session.databaseNumber) addField("db", *session.databaseNumber);
  }
  ++session.requestsSent;
  ++session.pendingRequests;
  NetworkEvents::current().setNetworkLock(true);  // ignores touches until a reply arrives
  std::string body = "req=" + json();
  const std::string key = oldKey.empty() ? QJCurl::newRequestKey() : oldKey;
  QJCurl::requestToSeverAsync(procedure, std::move(body),
                              {session.number, mode_, std::move(members_["rdata2"]), std::move(duplicateKey_)}, key);
  lock_.unlock();
  return key;
}

/// Sends nothing if the same request is still waiting for its reply.
void Request::sendOnce(Procedure procedure, const std::string& duplicateKey) {
  duplicateKey_ = duplicateKey.empty() ? json() : duplicateKey;
  if (Session::current().pendingUniqueRequests.insert(duplicateKey_).second) send(procedure);
  else NetworkEvents::current().setNetworkLock(true);  // the request is already on its way
}
