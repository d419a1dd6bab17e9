#include "src/net/Request.h"

#include "src/net/NetworkEvents.h"
#include "src/net/QJCurl.h"
#include "src/net/Session.h"
#include "src/net/ZupSendData.h"

Request::Request(const std::string& mode) : lock_(ZupSendData::buildMutex()) {
  // The server returns "rdata", and by it the reply finds its handler.
  field("mode", mode).field("rdata", mode);
}

Request& Request::id() { return num(Session::current().userId.value_or(0)); }

Request& Request::add(Value value) {
  data_.push_back(std::move(value));
  return *this;
}

Request& Request::field(const std::string& key, Value value) {
  members_.insert_or_assign(key, std::move(value));
  return *this;
}

void Request::send(Procedure procedure) {
  if (!data_.empty()) field("data", std::move(data_));
  const Session& session = Session::current();
  const std::string mode = members_["mode"].text();
  if (ZupSendData::isNeedSesskeyDB(mode)) {
    if (session.key) field("sesskey", *session.key);
    if (session.database) field("db", *session.database);
  }
  NetworkEvents::current().setNetworkLock(true);
  QJCurl::requestToSeverAsync(procedure, "req=" + ZupSendData::getJsonString(members_), {session.number, mode});
  lock_.unlock();
}
