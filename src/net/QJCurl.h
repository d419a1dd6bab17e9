#pragma once

#include <atomic>
#include <string>

#include "src/net/Request.h"

/// The way to the game server. Requests leave one at a time and in order, on a thread of their own; the replies wait
/// in QJSsl.
class QJCurl {
 public:
  /// An answer can be lost after the server has taken the player's money: what is asked again has its old key.
  static std::string newKey();

  /// Takes the whole text to be posted; returns at once.
  static void requestToSeverAsync(Procedure procedure, std::string body, Sender sender, std::string key);

  /// False once the server could not be reached. The play scene reads it in every frame, and sets it as play begins.
  inline static std::atomic<bool> isConnected = true;
  /// False while what it is asked for fails, until something is answered.
  inline static std::atomic<bool> isAnswering = true;

  /// Fetches an address and forgets the answer; returns at once.
  static void postDataToUrl(const std::string& url);
  /// Makes every folder of `relativePath` that is missing under `basePath`; false when that can't be, and for a path
  /// that is too long.
  static bool directoryCenter(const std::string& basePath, std::string relativePath);
};
