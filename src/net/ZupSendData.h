#pragma once

#include <array>
#include <mutex>
#include <string>

#include "engine/Value.h"

/// What all requests to the game server have in common. Each feature adds its own requests to this namespace or to a
/// similar one: one function for each Request.
namespace ZupSendData {

/// Locked while a request is built, so that requests are sent one after the other.
std::recursive_mutex& buildMutex();
/// Creates the mutex. Called when the game starts.
inline void initMutex() { buildMutex(); }

/// Whether requests of this mode contain the session data. Those that begin the session or concern accounts don't.
bool isNeedSesskeyDB(const std::string& mode);
/// Converts a value to JSON in the format that JsonWriter.h describes.
std::string getJsonString(const Value& value);

/// The server's number for this type of client.
constexpr int clientType = 2;

/// Sends a request of the older kind, in which each value has a name and is written as text. The value "user_id" is
/// always the player's own id.
void sendNamedValues(const std::string& mode, const Value::Map& members);

/// Some features send requests of the same mode for different reasons. They note the reason here, in the slot with
/// the number of a CallType, and the handler of the reply reads it.
enum CallType { completedOrder = 2, freeMaterial = 3 };
inline std::array<std::string, 5> callTypes;
inline std::string getCallType(unsigned slot) { return slot < callTypes.size() ? callTypes[slot] : ""; }

}  // namespace ZupSendData
