#pragma once

#include <array>
#include <mutex>
#include <string>

#include "engine/Value.h"

/// What all requests to the game server share. Each feature adds its builders, to this namespace or to one of its
/// own: a Request each.
namespace ZupSendData {

/// Held while a request is built: they leave one by one.
std::recursive_mutex& buildMutex();
inline void initMutex() { buildMutex(); }

/// Whether requests of this mode carry the session; those that open an account or the session itself don't.
bool isNeedSesskeyDB(const std::string& mode);
/// Compact, members by name, UTF-8 as it stands. What is empty is written as null.
std::string getJsonString(const Value& value);

/// How the server knows this client among those of other devices.
constexpr int device = 2;

/// The older requests name their values, which the server reads as texts. "user_id" is the player's.
void sendNamed(const std::string& mode, const Value::Map& members);

/// What a request leaves for its reply where two kinds of requests share a mode.
enum CallType { completedOrder = 2, freeMaterial = 3 };
inline std::array<std::string, 5> callTypes;
inline std::string getCallType(unsigned slot) { return slot < callTypes.size() ? callTypes[slot] : ""; }

}  // namespace ZupSendData
