#pragma once

#include <json/json.h>

#include <condition_variable>
#include <ctime>
#include <deque>
#include <filesystem>
#include <functional>
#include <map>
#include <mutex>
#include <optional>
#include <string>
#include <vector>

#include "sandbox/Server.h"
#include "sandbox/game/Modes.h"
#include "sandbox/game/Players.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/Wording.h"

namespace httplib {
class Server;
}

/// The game server. It keeps the players, takes payments, gives rewards and refuses what the rules forbid. Each
/// request has a mode: a word such as "licenselearn" that says what the game wants. The functions that carry out the
/// requests are in sandbox/game, with one file for each theme.
///
/// Tests can look at the requests and make them fail:
///
///   server.setFault("licenselearn", {Fault::refused, 2});
///   ...
///   EXPECT_EQ(server.recentRequests("licenselearn").size(), 1);
class GameServer {
 public:
  struct Fault {
    enum Kind {
      refused,   // `codeOrMilliseconds` is the code of the refusal
      delayed,   // the reply comes `codeOrMilliseconds` milliseconds late
      heldBack,  // the request waits until endFaults() is called
      // From here on the request is carried out, but the reply is wrong or missing
      withoutData,
      wrongTypes,  // strings instead of numbers, and the reverse
      empty,
      truncated,
      malformed,
      lost,                 // the reply is lost; the client gets it if it repeats the request
      carriedOutTwice,      // the reply is lost, and a repeated request is carried out again, as on some servers
      refusedWhenRepeated,  // the reply is lost, and a repeated request is refused with `codeOrMilliseconds` as its
                            // code
      previousReply,        // the client gets the reply to the previous request
    };
    Kind kind;
    int codeOrMilliseconds = 1;  // only some kinds use it, see there
  };

  /// `tables` is the folder with the game's tables, and `players` the folder for the players' files.
  GameServer(std::filesystem::path tables, std::filesystem::path players);

  void addHandlers(httplib::Server& http, const std::string& path);

  // The following functions are thread-safe
  /// Makes the next `times` requests of this mode fail.
  void setFault(const std::string& mode, Fault fault, int times = 1);
  /// Ends all faults, and answers the requests that wait because of `heldBack`.
  void endFaults();
  /// The requests of this mode among the last 200, the oldest first.
  std::vector<Json::Value> recentRequests(const std::string& mode) const;
  /// The modes of the last 200 requests, the oldest first.
  std::vector<std::string> recentModes() const;
  /// All modes that the server knows.
  std::vector<std::string> modes() const;
  /// Replaces the server's clock. A game that plays faster than real time sets it by a request for "/clock/" and the
  /// seconds since 1970.
  void setClock(std::function<std::time_t()> clock);
  /// New players begin at this level. They have finished the tutorial and own most of what the level allows.
  void setStartLevel(int level);
  /// Sets how all further replies are written (Wording.h): tests check that the game also understands servers which
  /// use other types for numbers, or which leave out what the game doesn't need.
  void setWording(Wording wording);
  /// Sets the address of the players' photos, which are PNG files named after the member numbers.
  void setPhotoAddress(std::string address);
  /// The nickname that belongs to an account, or an empty string if the player has no shop yet.
  std::string nickname(const std::string& account) const;

 private:
  struct ActiveFault {
    Fault fault;
    int timesLeft;
  };

  ServerReply handleRequest(const std::string& body);
  /// Records the request, and returns the fault that a test has chosen for it, if any.
  std::optional<Fault> recordRequest(const std::string& mode, const Json::Value& request);
  Json::Value carryOut(const std::string& mode, const Json::Value& request);

  const Modes modes_;
  mutable std::mutex mutex_;
  std::condition_variable faultsEnded_;
  const Tables tables_;
  Players players_;
  std::function<std::time_t()> clock_;
  std::string photoAddress_;
  Wording wording_ = Wording::plain;
  std::map<std::string, ActiveFault> activeFaults_;
  std::deque<Json::Value> recentRequests_;
  Json::Value lastReply_;
};
