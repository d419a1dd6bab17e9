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
#include "sandbox/game/Players.h"
#include "sandbox/game/RequestHandlers.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/Wording.h"

namespace httplib {
class Server;
}

/// The game server. It keeps the players, takes payments, gives rewards and refuses what the rules forbid. Each
/// request has a name, such as "licenselearn", which says what the game wants. In a request's JSON, the name is
/// called "mode". The functions that carry out the requests are in sandbox/game, with one file for each theme.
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
      // With the kinds below, the request is carried out, but the reply is wrong or missing
      withoutData,  // without the reply's main part
      wrongTypes,   // strings instead of numbers, and the reverse
      empty,
      truncated,
      malformed,
      lost,                 // the reply is lost; the client gets it if it repeats the request
      carriedOutTwice,      // the reply is lost, and a repeated request is carried out again, as on some servers
      refusedWhenRepeated,  // the reply is lost; a repeated request is refused with the code `codeOrMilliseconds`
      previousReply,        // the client gets the reply to the previous request
    };
    Kind kind;
    int codeOrMilliseconds = 1;  // what it means depends on the kind; most kinds ignore it
  };

  /// `tables` is the folder with the game's tables, and `players` the folder for the players' files.
  GameServer(std::filesystem::path tables, std::filesystem::path players);

  /// Lets `http` pass the game's requests to this object. `path` is the beginning of their addresses.
  void addHandlers(httplib::Server& http, const std::string& path);

  // The following functions are thread-safe
  /// Makes the next `times` requests with this name fail.
  void setFault(const std::string& requestName, Fault fault, int times = 1);
  /// Ends all faults, and answers the requests that wait because of `heldBack`.
  void endFaults();
  /// The requests with this name among the last 200, the oldest first.
  std::vector<Json::Value> recentRequests(const std::string& requestName) const;
  /// The names of the last 200 requests, the oldest first.
  std::vector<std::string> recentRequestNames() const;
  /// The names of all requests that the server knows.
  std::vector<std::string> requestNames() const;
  /// Replaces the server's clock. A game that runs faster than real time does this with a request for the address
  /// "/clock/" and the seconds since 1970.
  void setClock(std::function<std::time_t()> clock);
  /// New players begin at this level. They have finished the tutorial and own most of what the level allows.
  void setStartLevel(int level);
  /// Sets how all further replies are written (Wording.h).
  void setWording(Wording wording);
  /// Sets the address of the players' photos. Each is a PNG file named after the player's member number, which
  /// identifies the player in the messenger.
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
  std::optional<Fault> recordRequest(const std::string& requestName, const Json::Value& request);
  Json::Value carryOut(const std::string& requestName, const Json::Value& request);

  const RequestHandlers requestHandlers_;
  mutable std::mutex mutex_;
  std::condition_variable faultsEnded_;
  const Tables tables_;
  Players players_;
  std::function<std::time_t()> clock_;
  std::string photoAddress_;
  Wording wording_ = Wording::plain;
  std::map<std::string, ActiveFault> activeFaults_;  // by the requests' names
  std::deque<Json::Value> recentRequests_;
  Json::Value lastReply_;
};
