#pragma once

#include <stop_token>
#include <string>

#include "src/net/Request.h"

/// What came back for a request.
struct ReceivedReply {
  Sender sender;
  std::string bytes;
  bool isRepeated = false;  // what was asked for had been asked before, without an answer
  bool isError = false;     // for the server, too: bytes that make no sense are no wonder
};

/// The game server's replies on their way from the transport's thread to the main thread.
class QJSsl {
 public:
  /// The name of a script on the server.
  static std::string getProcedureName(Procedure procedure);

  /// Handles the oldest reply, if there is one. The login scene calls it once a frame, the play scene five times.
  static void pooling();

  /// From the transport's thread, which waits while too many replies are unread.
  static void insertMsgQueue(ReceivedReply reply, std::stop_token stop);

  /// A reply made no sense: all later ones are dropped.
  inline static bool isNetworkFailed = false;
};
