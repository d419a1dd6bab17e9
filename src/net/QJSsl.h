#pragma once

#include <stop_token>
#include <string>

#include "src/net/Request.h"

/// The server's reply to a request, not decoded yet.
struct ReceivedReply {
  RequestContext context;
  std::string bytes;
  bool isRepeated = false;  // the request was sent again, because the first attempt failed
  bool isError = false;     // the server has failed or refused, so the bytes may be unreadable
};

/// Passes the game server's replies from QJCurl's background thread to the main thread.
class QJSsl {
 public:
  /// Returns the name of a script on the server, without ".php".
  static std::string getProcedureName(Procedure procedure);

  /// Handles the oldest reply, if there is one. The login scene calls it once a frame. The play scene calls it five
  /// times, so that it can handle several replies in the same frame.
  static void pooling();

  /// Called by QJCurl on its background thread. Waits while the queue is full.
  static void insertMsgQueue(ReceivedReply reply, std::stop_token stop);

  /// True after an unreadable reply. All later replies are ignored.
  inline static bool areRepliesIgnored = false;
};
