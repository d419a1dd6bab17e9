#pragma once

#include <array>
#include <mutex>
#include <string>

#include "engine/Value.h"

/// What all requests to the game server share. A feature's builders are static functions of a class derived from this
/// one, a Request each.
class ZupSendData {
 public:
  static void initMutex() { buildMutex(); }
  /// Held while a request is built: they leave one by one.
  static std::recursive_mutex& buildMutex();

  /// Whether requests of this mode carry the session; those that open an account or the session itself don't.
  static bool isNeedSesskeyDB(const std::string& mode);
  /// Compact, members by name, UTF-8 as it stands. What is empty is written as null.
  static std::string getJsonString(const Value& value);

  /// What a request leaves for its reply where two kinds of requests share a mode.
  enum CallType { completedOrder = 2, freeMaterial = 3 };
  static std::string getCallType(unsigned slot) { return slot < callTypes.size() ? callTypes[slot] : ""; }
  inline static std::array<std::string, 5> callTypes;

  // Older requests, ZupSendDataOlder.cpp
  static void callSaveVisitBonus(int actionPoints, int experience);
  static void saveAP(int flag);
  static void callHangerStackLoad();
  static void callGetFSlot();
  static void callConfirmLevelUp();
};
