#pragma once

#include <stop_token>
#include <string>

#include "src/net/Request.h"

/// A server's reply that isn't decoded yet.
struct ReceivedReply {
  RequestContext context;
  std::string bytes;
  bool isRepeated = false;  // the request was sent more than once, because the first attempt failed
  bool isError = false;     // the reply is incomplete or reports an error, so it may be unreadable
};

/// Passes the game server's replies from QJCurl's background thread to the main thread.
class QJSsl {
 public:
  /// Returns the name of a script on the server, without ".php".
  static std::string getProcedureName(ServerScript script);

  /// Handles the oldest reply, if there is one. The title screen calls this function once a frame. The play scene
  /// calls it five times a frame, because many replies can arrive together.
  static void pooling();

  /// Adds a reply to the queue for the main thread. Called by QJCurl on its background thread. Waits while the queue
  /// is full.
  static void insertMsgQueue(ReceivedReply reply, std::stop_token stop);

  /// True after a reply that couldn't be decoded. All later replies are then ignored, because the game ends.
  inline static bool areRepliesIgnored = false;
};
