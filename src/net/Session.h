#pragma once

#include <optional>
#include <set>
#include <string>

/// The player's session on the game server, from signing in to signing out. The server's first reply contains
/// `userId`, `key` and `databaseNumber`, and all later requests send them back.
struct Session {
  static Session& current();
  /// Begins a new session for the next player. Replies to requests of the old session are ignored from then on.
  static void startNew();

  int number = 0;  // counts the sessions since the game was started
  std::optional<int> userId;
  std::optional<std::string> key;
  std::optional<int> databaseNumber;

  int requestsSent = 0;
  int pendingRequests = 0;                      // those of them that are still waiting for a reply
  std::set<std::string> pendingUniqueRequests;  // the keys of unanswered requests from Request::sendOnce()
};
