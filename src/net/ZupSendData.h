#pragma once

#include <array>
#include <mutex>
#include <string>

#include "engine/Value.h"

/// What all requests to the game server have in common. Each feature adds its own requests to this namespace or to a
/// similar one: one function for each Request.
namespace ZupSendData {

/// Locked while a Request is built and sent, so that two threads don't do it at the same time.
std::recursive_mutex& buildMutex();
/// Creates the mutex. Called when the game starts.
inline void initMutex() { buildMutex(); }

/// Whether requests of this mode contain the session data. Those that begin the session or concern accounts don't.
bool isNeedSesskeyDB(const std::string& mode);
/// Converts a value to JSON in the format that JsonWriter.h describes.
std::string getJsonString(const Value& value);

/// Some requests tell the server which type of client sends them. This game always sends this number.
constexpr int clientType = 2;

/// Sends a request of the older kind, in which each value has a name and is written as text. `mode` is the name of
/// the request. If `members` contains "user_id", this is the player's own id.
void sendNamedValues(const std::string& mode, const Value::Map& members);

/// Requests that are sent for different reasons, which the handlers of their replies have to know.
enum CallType { completedOrder = 2, freeMaterial = 3 };
/// For each CallType, the reason for which the request was last sent, as a text.
inline std::array<std::string, 5> callReasons;
/// Returns the reason for which a request was last sent.
inline std::string getCallType(unsigned type) { return type < callReasons.size() ? callReasons[type] : ""; }

}  // namespace ZupSendData
