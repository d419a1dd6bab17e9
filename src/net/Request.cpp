#include "src/net/Request.h"

#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"
#include "src/net/QJCurl.h"
#include "src/net/ZupSendData.h"
#include "src/play/GameScene.h"

Request::Request(const std::string& mode) : lock_(ZupSendData::buildMutex()) {
  // The server returns "rdata", and by it the reply finds its handler.
  field("mode", mode).field("rdata", mode);
}

Request& Request::id() { return num(ZupGameData::sharedData()->userId()); }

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
  const auto& session = ZupGameData::sharedData()->session;
  if (ZupSendData::isNeedSesskeyDB(members_["mode"].text())) {
    if (session.key) field("sesskey", *session.key);
    if (session.database) field("db", *session.database);
  }
  if (GameScene* scene = ZupUtility::getGameScene()) scene->setNetworkLock(true);
  QJCurl::requestToSeverAsync(procedure, "req=" + ZupSendData::getJsonString(members_));
  lock_.unlock();
}
