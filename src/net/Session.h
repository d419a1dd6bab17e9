#pragma once

#include <optional>
#include <set>
#include <string>

/// The player's session on the game server. The first reply contains its data, and all later requests repeat it.
struct Session {
  static Session& current();
  /// Begins a new session for the next player. Replies to requests of the old session are ignored from then on.
  static void startNew();

  int number = 0;  // counts the sessions; a reply to a request of an earlier session is ignored
  std::optional<int> userId;
  std::optional<std::string> key;
  std::optional<int> databaseNumber;

  int requestsSent = 0;
  int pendingRequests = 0;                // those of them that are still waiting for a reply
  std::set<std::string> pendingPurposes;  // unanswered requests from Request::sendOnce()
};
