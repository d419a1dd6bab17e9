#pragma once

#include <optional>
#include <set>
#include <string>

/// Who the game server takes the player for. Its first reply tells, and every later request says it again.
struct Session {
  static Session& current();
  /// Whoever signs in next has a session of his own. Replies to what was asked before are nobody's then.
  static void startAnew();

  int number = 0;  // a request and its reply belong to the session of this number
  std::optional<int> userId;
  std::optional<std::string> key;
  std::optional<int> database;

  int requestsSent = 0;
  int requestsOut = 0;              // the last of them
  std::set<std::string> wishesOut;  // the player's own among them (Request::sendOnce)
};
