#pragma once

#include <gtest/gtest.h>

#include <filesystem>
#include <list>
#include <memory>
#include <sstream>
#include <string>

#include "engine/Http.h"
#include "sandbox/Sandbox.h"
#include "src/net/DecodedReply.h"
#include "tests/TemporaryFolder.h"

inline Json::Value parsed(const std::string& text) {
  Json::Value value;
  std::istringstream(text) >> value;
  return value;
}

/// A player who sends requests to the game server like the game. The replies are read with the game's own code.
class GameServerPlayer : public testing::Test {
 protected:
  /// Starts the server, or starts it again, with the tables in `resources`. The players stay the same.
  void startWith(const std::filesystem::path& resources) {
    sandbox_.reset();
    sandbox_ = std::make_unique<Sandbox>(resources, folder_.path / "players");
    server().setClock([this] { return now_; });
  }
  GameServer& server() { return sandbox_->gameServer(); }
  std::string address(const std::string& name) const {
    for (const Server& server : sandbox_->servers())
      if (server.name() == name) return server.address();
    return "";
  }

  Reply post(const std::string& body) {
    return replies_.emplace_back(http::sendAndWait({.url = address("gameServer") + "/user.php", .body = body}).body)
        .reply();
  }
  /// `data` is JSON.
  std::string request(const std::string& mode, const std::string& data) const {
    Json::Value request;
    request["mode"] = request["rdata"] = mode;
    request["data"] = request["rdata2"] = parsed(data);
    request["sesskey"] = session_;
    request["db"] = 1;
    std::ostringstream body;
    body << "req=" << request;
    return body.str();
  }
  Reply ask(const std::string& mode, const std::string& data) { return post(request(mode, data)); }

  Reply enter() { return enterAs("77"); }
  Reply enterAs(const std::string& account) {
    const Reply reply = ask("init", "[\"" + account + "\", 2]");
    session_ = reply["data"]["sesskey"].asText();
    return reply;
  }
  Reply enterNewShop() {
    ask("addaccount", R"(["77", "나의 샵", 0, [[0, 15], [1, 58]], 2])");
    return enter();
  }

  Reply save(int64_t gold, int64_t experience) {
    return ask("saveactivity",
               "[1, " + std::to_string(gold) + ", " + std::to_string(experience) + R"(, [["0", "0"]], 0, 0])");
  }
  /// Returns the player's total of something, such as "gold" or "exp".
  int totalOf(const char* name) { return save(0, 0)["sdata"][name].asInt(); }
  /// Requests a list, such as "myitem". Returns the amount of an item in it, or the level of a licence.
  int amountOwned(const char* list, int item) {
    int count = 0;
    for (const Reply row : ask(list, "[1]")["data"])
      if (row.at(row.size() - 2).asInt() == item) count += row.at(row.size() - 1).asInt();
    return count;
  }

  const TemporaryFolder folder_;
  std::time_t now_ = 1'800'000'000;

 private:
  std::unique_ptr<Sandbox> sandbox_;
  std::list<DecodedReply> replies_;
  std::string session_;
};
