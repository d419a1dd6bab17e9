#include "src/net/ZupCallBack.h"

#include <json/json.h>

#include <algorithm>

#include "engine/Log.h"
#include "src/app/ZupUtility.h"
#include "src/play/GameScene.h"
#include "src/ui/PopupManager.h"

namespace {

Replies::Handlers& known() {
  static Replies::Handlers known;
  return known;
}

void releaseNetworkLock() {
  if (GameScene* scene = ZupUtility::getGameScene()) scene->setNetworkLock(false);
}

void callHandler(const Reply& reply) {
  const auto handler = std::ranges::find(known(), reply.mode(), &Replies::Handlers::value_type::first);
  if (handler == known().end()) return;
  try {
    handler->second(reply);
  } catch (const std::exception& error) {
    logLine("the reply to \"%s\" was given up: %s", reply.mode().c_str(), error.what());
  }
}

Value::List listOf(const Json::Value& json) {
  Value::List list;
  for (const Json::Value& element : json) {
    if (element.isArray()) list.emplace_back(listOf(element));
    else if (element.isBool()) list.emplace_back(element.asInt());
    else if (element.isIntegral()) list.emplace_back(element.asInt64());
  }
  return list;
}

}  // namespace

Replies::Replies(const Handlers& handlers) { known().insert(known().end(), handlers.begin(), handlers.end()); }

const Replies::Handlers& Replies::all() { return known(); }

void ZupCallBack::processWithRecivedData(const Reply& reply) {
  if (reply["retCode"].asAnyText().empty()) {
    releaseNetworkLock();
    PopupManager::sharedManager()->pushPopupOneButton(19);
    return;
  }
  // As if nothing had come: the play scene goes on waiting.
  constexpr int dropped = 3;
  if (reply.code() == dropped) return logLine("a reply was dropped: code %d", dropped);
  callHandler(reply);
  releaseNetworkLock();
}

Value::List ZupCallBack::getArrayFromJsonString(const std::string& text) {
  Json::Value root;
  std::string errors;
  const std::unique_ptr<Json::CharReader> reader(Json::CharReaderBuilder().newCharReader());
  if (!reader->parse(text.data(), text.data() + text.size(), &root, &errors)) {
    logLine("a reply carries broken JSON: %s", errors.c_str());
    return {};
  }
  return root.isArray() ? listOf(root) : Value::List{};
}
