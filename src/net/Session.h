#pragma once

#include <optional>
#include <set>
#include <string>

/// The player's session on the game server, from signing in to signing out. The reply to "init" contains the user
/// id, the session's key and the number of a database. Most later requests contain them, too.
struct Session {
  static Session& current();
  /// Begins a new session for the next player. Replies to requests of the old session are ignored from then on.
  static void startNew();

  int number = 0;             // how many sessions there were before this one, since the game was started
  std::optional<int> userId;  // the player's number on the game server
  std::optional<std::string> key;
  std::optional<int> databaseNumber;  // the server's database with the player's data

  int sentRequestCount = 0;
  int pendingRequestCount = 0;
  /// The requests of Request::sendOnce() that are still waiting for a reply: the `actionKey` of each.
  std::set<std::string> pendingUniqueRequests;
};
