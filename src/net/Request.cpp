#include "src/net/Request.h"

#include "src/net/NetworkEvents.h"
#include "src/net/QJCurl.h"
#include "src/net/Session.h"
#include "src/net/ZupSendData.h"

Request::Request(const std::string& mode) : lock_(ZupSendData::buildMutex()), mode_(mode) {
  // The server sends "rdata" back. The game uses it to find the handler of the reply.
  field("mode", mode).field("rdata", mode);
}

Request& Request::userId() { return number(Session::current().userId.value_or(0)); }

Request& Request::field(const std::string& key, const Value& value) {
  members_[key] = ZupSendData::getJsonString(value);
  return *this;
}

Request& Request::field(const std::string& key, const JsonList& list) {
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
  if (ZupSendData::isNeedSesskeyDB(mode_)) {
    if (session.key) field("sesskey", *session.key);
    if (session.databaseNumber) field("db", *session.databaseNumber);
  }
  ++session.requestsSent;
  ++session.pendingRequests;
  NetworkEvents::current().setNetworkLock(true);
  std::string body = "req=" + json();
  const std::string key = oldKey.empty() ? QJCurl::newRequestKey() : oldKey;
  QJCurl::requestToSeverAsync(procedure, std::move(body),
                              {session.number, mode_, std::move(members_["rdata2"]), std::move(purpose_)}, key);
  lock_.unlock();
  return key;
}

void Request::sendOnce(Procedure procedure, const std::string& purpose) {
  purpose_ = purpose.empty() ? json() : purpose;
  if (Session::current().pendingPurposes.insert(purpose_).second) send(procedure);
  else NetworkEvents::current().setNetworkLock(true);  // until the next reply
}
