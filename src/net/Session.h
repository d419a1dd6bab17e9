#pragma once

#include <optional>
#include <set>
#include <string>

/// The player's session on the game server. The first reply contains its data, and all later requests repeat it.
struct Session {
  static Session& current();
  /// Begins a new session for the next player. Replies to requests of the old session are ignored from then on.
  static void startNew();

  int number = 0;  // each request remembers it, so that a late reply from an old session can be recognized
  std::optional<int> userId;
  std::optional<std::string> key;
  std::optional<int> database;

  int requestsSent = 0;
  int pendingRequests = 0;                // those of them that are still waiting for a reply
  std::set<std::string> pendingSendOnce;  // unanswered requests from Request::sendOnce()
};
