#pragma once

#include <array>
#include <mutex>
#include <string>

#include "engine/Value.h"

/// What all requests to the game server have in common. Each feature adds its own requests to this namespace or to a
/// similar one, with one function for each request.
namespace ZupSendData {

/// Locked while a Request exists that hasn't been sent. This is only a safeguard, because all requests are built on
/// the main thread.
std::recursive_mutex& requestMutex();
inline void initMutex() { requestMutex(); }

/// Whether the request with this name must contain the session data. Most do. The exceptions are sent before there is
/// a session, or concern a whole account.
bool isNeedSesskeyDB(const std::string& requestName);
/// Converts a value to JSON in the format that JsonWriter.h describes.
std::string getJsonString(const Value& value);

/// Some requests tell the server which type of client sends them. This game always sends this number.
constexpr int clientType = 2;

/// Sends a request of an older kind, in which each value has a name and is written as text.
void sendNamedValues(const std::string& requestName, const Value::Map& members);

/// Two requests that the game can send for several reasons. The handler of the reply has to know the reason. The
/// first request tells the server that the player has seen finished clothes, the second one asks for free materials.
enum RequestWithReason { confirmFinishedClothes = 2, askForFreeMaterial = 3 };
/// The reason for which each of these requests was last sent, such as "daily_bonus". The index is a
/// RequestWithReason.
inline std::array<std::string, 5> requestReasons;
/// Returns the reason for which a request was last sent. `request` is a RequestWithReason.
inline std::string getCallType(unsigned request) {
  return request < requestReasons.size() ? requestReasons[request] : "";
}

}  // namespace ZupSendData
