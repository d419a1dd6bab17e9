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
#include "sandbox/game/Promised.h"
#include "sandbox/game/Tables.h"

namespace httplib {
class Server;
}

/// The game server: remembers each player, takes payments, hands out rewards and refuses what the rules refuse. What
/// a request of some mode does is in sandbox/game, in the file of its theme.
///
/// Tests see what was asked and make things go wrong:
///
///   server.fail("licenselearn", {Fault::refused, 2});
///   ...
///   EXPECT_EQ(server.asked("licenselearn").size(), 1);
class GameServer {
 public:
  struct Fault {
    enum Kind {
      refused,      // with `detail` as its code
      late,         // by `detail` milliseconds
      held,         // until the server forgives
      withoutData,  // what follows is done, but answered wrongly
      wrongTypes,   // texts for numbers, and numbers for texts
      empty,
      cut,
      malformed,
      lost,       // on its way, until it is asked for again
      forgotten,  // the same with a server that knows no keys: what is asked for again is done again, or refused
      doneOnce,   // the same, but what is asked for again is refused with `detail`
      ofAnother,  // done, but what arrives is what the request before was answered
    };
    Kind kind;
    int detail = 1;
  };

  /// `tables` are what the game plays by, and `players` a folder for their files.
  GameServer(std::filesystem::path tables, std::filesystem::path players);

  void addAnswers(httplib::Server& http, const std::string& path);

  // Any thread
  /// The next requests of that mode meet this.
  void fail(const std::string& mode, Fault fault, int times = 1);
  /// From here on nothing fails any more.
  void forgive();
  /// Among the last 200 requests, the oldest first.
  std::vector<Json::Value> asked(const std::string& mode) const;
  /// Their modes.
  std::vector<std::string> askedModes() const;
  /// Every mode that has an answer of its own.
  std::vector<std::string> modes() const;
  /// A game that plays faster than time passes does this too, by asking for "/clock/1800000000".
  void setClock(std::function<std::time_t()> clock);
  /// New players begin there, with most of what it allows and the lessons behind them.
  void setFirstLevel(int level);
  /// From here on it answers so.
  void setWording(Wording wording);
  /// Where the photos of its players are, as PNG files named after their member numbers.
  void setPhotos(std::string address);
  /// By his account; empty when he has no shop yet.
  std::string nickname(const std::string& account) const;

 private:
  struct Trouble {
    Fault fault;
    int times;
  };

  Sent answer(const std::string& body);
  /// What the test wants to happen to it, if anything.
  std::optional<Fault> noted(const std::string& mode, const Json::Value& request);
  Json::Value carriedOut(const std::string& mode, const Json::Value& request);

  const Modes modes_;
  mutable std::mutex mutex_;
  std::condition_variable forgiven_;
  const Tables tables_;
  Players players_;
  std::function<std::time_t()> clock_;
  std::string photos_;
  Wording wording_ = Wording::plain;
  std::map<std::string, Trouble> troubles_;
  std::deque<Json::Value> asked_;
  Json::Value lastReply_;
};
