#include "src/platform/zupSsl.h"

#include <algorithm>
#include <stdexcept>
#include <vector>

#include "engine/Json.h"
#include "engine/Log.h"
#include "src/platform/MobileZupCallBack.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/platform/zupSaveData.h"

namespace {

/// Reads an escape such as "\ud83d", and returns its UTF-16 code unit. Returns 0 if there is no escape at this index.
unsigned long escapedUnit(const std::string& json, size_t index) {
  return json.compare(index, 2, "\\u") == 0 ? std::strtoul(json.substr(index + 2, 4).c_str(), nullptr, 16) : 0;
}

/// Replaces each half of an emoji with U+FFFD, because the JSON reader would refuse the whole reply otherwise. The
/// server leaves such halves when it shortens nicknames, because it counts an emoji as two characters.
std::string replaceHalfEmojis(std::string json) {
  constexpr size_t escapeLength = 6;
  const auto isFirstHalf = [](unsigned long unit) { return unit >= 0xd800 && unit < 0xdc00; };
  const auto isSecondHalf = [](unsigned long unit) { return unit >= 0xdc00 && unit < 0xe000; };
  for (size_t i = json.find('\\'); i < json.size(); i = json.find('\\', i)) {
    const unsigned long unit = escapedUnit(json, i);
    if (isFirstHalf(unit) && i + escapeLength < json.size() && isSecondHalf(escapedUnit(json, i + escapeLength))) {
      i += 2 * escapeLength;
      continue;
    }
    if (isFirstHalf(unit) || isSecondHalf(unit)) json.replace(i, escapeLength, "\\ufffd");
    i += 2;
  }
  return json;
}

/// Returns the values of a reply in the order in which the server has sent them. This order, and not the JSON keys,
/// says what each value is.
std::vector<Json::Value> valuesInOrder(const std::string& text) {
  Json::Value root;
  std::string errors;
  if (!readJson(replaceHalfEmojis(text), root, &errors)) throw std::runtime_error(errors);
  std::vector<Json::Value> values(root.begin(), root.end());
  std::ranges::sort(values, {}, &Json::Value::getOffsetStart);
  return values;
}

int64_t toNumber(const Json::Value& value) { return std::atoll(value.asString().c_str()); }

/// Stores the key for the next request, which is the first element of the reply's data.
void setNextKey(const Json::Value& data) { zupSaveData::sharedZupSaveData()->setNextKey(data[0].asString()); }

void recvCheckService(const Json::Value& data) {
  platform().setLaunchingState(static_cast<int>(toNumber(data[0])));
  platform().setLaunchingServerInfo(data[1].asString());
  platform().callBack()->initializeRes();
}

void recvCheckLogin(const Json::Value& data) {
  setNextKey(data);
  platform().setMemberNo(toNumber(data[1]));
  zupSaveData::sharedZupSaveData()->setMemberValue(static_cast<int>(toNumber(data[2])));
  platform().callBack()->onLogin();
}

void recvGetProfile(const Json::Value& data, int64_t memberNo) {
  setNextKey(data);
  if (memberNo != platform().getMemberNo()) return;  // somebody else has signed in
  platform().setPicPath(data[2].asString());
  platform().callBack()->getUserProfileRes({data[1].asString()});
}

void recvGetFriends(const Json::Value& data) {
  setNextKey(data);
  kzt::UserList friends;
  for (const Json::Value& row : data[1]) friends.push_back({toNumber(row[0]), row[1].asString(), row[2].asString()});
  platform().callBack()->getRelationsRes(friends);
}

/// At present, the game only sends the request "cprofile".
void handleReply(const std::string& requestName, const Json::Value& data, int64_t memberNo) {
  if (requestName == "cchkservice") recvCheckService(data);
  if (requestName == "cchklogin") recvCheckLogin(data);
  if (requestName == "cprofile") recvGetProfile(data, memberNo);
  if (requestName == "cfriends") recvGetFriends(data);
}

}  // namespace

void ZMP::zupSsl::executeMsg(const std::string& reply, int64_t memberNo) {
  try {
    const std::vector<Json::Value> values = valuesInOrder(reply);
    // The first value is the result. 0 means that the server has accepted the request.
    if (toNumber(values.at(0)) == 0) handleReply(values.at(1).asString(), values.at(2), memberNo);
    else if (memberNo == platform().getMemberNo()) zupSaveData::sharedZupSaveData()->removeKeyAndCloseWeb();
  } catch (const std::exception& error) {
    logLine("the platform server's reply can't be read: %s", error.what());
  }
}
