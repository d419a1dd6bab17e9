#pragma once

#include <atomic>
#include <string>

#include "src/net/Request.h"

/// Sends requests to the game server, one at a time and in order, on a background thread. QJSsl keeps the replies
/// until the main thread handles them.
class QJCurl {
 public:
  /// Returns a unique key for a new request. If a request is repeated, use its old key: the server may have charged
  /// the player although its reply was lost, and with the same key it doesn't charge again.
  static std::string newRequestKey();

  /// Sends a request to one of the game server's scripts. `body` is the whole text of the request. Returns without
  /// waiting for the reply. `key` comes from newRequestKey().
  static void requestToSeverAsync(Procedure procedure, std::string body, RequestContext context, std::string key);

  /// False after a server couldn't be reached. GameScene checks it in every frame, and sets it to true when play
  /// begins.
  inline static std::atomic<bool> isConnected = true;
  /// False if the last request has failed: the server has reported an error of its own (HTTP status 500 or above), or
  /// its reply was incomplete.
  inline static std::atomic<bool> isServerAnswering = true;

  /// Requests an address with GET, without any data, and ignores the reply. Returns without waiting.
  static void postDataToUrl(const std::string& url);
  /// Creates the missing folders of `relativePath` below `basePath`. False if that fails or the path is too long.
  static bool directoryCenter(const std::string& basePath, std::string relativePath);
};
