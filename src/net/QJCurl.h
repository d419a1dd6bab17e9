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

  static void requestToSeverAsync(ServerScript script, std::string body, RequestContext context,
                                  std::string requestKey);

  /// Set to false when the game server can't be reached, or when a shop's files can't be downloaded. The play scene
  /// checks this in every frame, and ends the game with a message. When play begins, it is set to true again.
  inline static std::atomic<bool> isConnected = true;
  /// False if the last request has failed: either the server has reported an internal error (HTTP status 500 or
  /// above), or its reply was incomplete.
  inline static std::atomic<bool> isServerAnswering = true;

  /// Requests an address and ignores the reply. In spite of the name, this is a GET request without data. Returns
  /// without waiting.
  static void postDataToUrl(const std::string& url);
  /// Creates the folder `relativePath` below `basePath`, and all folders on the way to it. Returns false if that
  /// fails or the path is too long.
  static bool directoryCenter(const std::string& basePath, std::string relativePath);
};
