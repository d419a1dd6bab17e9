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

/// The server shortens nicknames and counts an emoji as two characters, so it may leave only half of one. Such a half
/// is replaced with U+FFFD. Otherwise the JSON reader would refuse the whole reply.
std::string withoutHalfCharacters(std::string json) {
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

/// Returns the members of the reply in the order in which they were sent. They are identified by this order, and not
/// by their names.
std::vector<Json::Value> membersInOrder(const std::string& text) {
  Json::Value root;
  std::string errors;
  if (!readJson(withoutHalfCharacters(text), root, &errors)) throw std::runtime_error(errors);
  std::vector<Json::Value> members(root.begin(), root.end());
  std::ranges::sort(members, {}, &Json::Value::getOffsetStart);
  return members;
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

void handleReply(const std::string& mode, const Json::Value& data, int64_t memberNo) {
  if (mode == "cchkservice") recvCheckService(data);
  if (mode == "cchklogin") recvCheckLogin(data);
  if (mode == "cprofile") recvGetProfile(data, memberNo);
  if (mode == "cfriends") recvGetFriends(data);
}

}  // namespace

void ZMP::zupSsl::executeMsg(const std::string& reply, int64_t memberNo) {
  try {
    const std::vector<Json::Value> members = membersInOrder(reply);
    // The first member is the result. 0 means that the server has accepted the request.
    if (toNumber(members.at(0)) == 0) handleReply(members.at(1).asString(), members.at(2), memberNo);
    else if (memberNo == platform().getMemberNo()) zupSaveData::sharedZupSaveData()->removeKeyAndCloseWeb();
  } catch (const std::exception& error) {
    logLine("the platform server's reply can't be read: %s", error.what());
  }
}
