#include "sandbox/Sandbox.h"

#include <gtest/gtest.h>
#include <httplib.h>

#include <atomic>
#include <filesystem>
#include <fstream>
#include <future>
#include <latch>
#include <set>
#include <utility>

#include "engine/Http.h"
#include "tests/TemporaryFolder.h"

namespace fs = std::filesystem;

namespace {

/// Splits an address into the part up to the port, and the path.
std::pair<std::string, std::string> partsOf(const std::string& address) {
  const size_t path = address.find('/', std::string("http://").size());
  return {address.substr(0, path), address.substr(path)};
}

TEST(Sandbox, AnswersUntilItIsDestroyed) {
  const TemporaryFolder empty;
  std::set<std::string> addresses;
  {
    const Sandbox sandbox(empty.path, empty.path);
    for (const Server& server : sandbox.servers()) {
      EXPECT_EQ(http::sendAndWait({.url = server.address() + "/"}).body, server.name());
      addresses.insert(server.address());
    }
  }
  EXPECT_EQ(addresses.size(), 4u);
  for (const std::string& address : addresses)
    EXPECT_EQ(http::sendAndWait({.url = address + "/"}).outcome, http::Reply::Outcome::noConnection);
}

/// If a connection stayed open, other clients would have to wait for it.
TEST(Sandbox, ClosesEachConnectionAfterItsReply) {
  const TemporaryFolder empty;
  const Sandbox sandbox(empty.path, empty.path);
  for (const Server& server : sandbox.servers()) {
    const auto [host, path] = partsOf(server.address());
    httplib::Client client(host);
    client.set_keep_alive(true);
    const auto reply = client.Get(path + "/");
    ASSERT_TRUE(reply);
    EXPECT_EQ(reply->get_header_value("Connection"), "close") << server.name();
  }
}

TEST(Sandbox, RejectsRequestsToGuessedAddresses) {
  const TemporaryFolder folder;
  std::ofstream(folder.path / "file") << "text";
  const Sandbox sandbox(folder.path, folder.path / "players"), other(folder.path, folder.path / "others");
  EXPECT_EQ(fs::status(folder.path / "players").permissions(), fs::perms::owner_all);
  for (auto server = sandbox.servers().begin(), another = other.servers().begin(); server != sandbox.servers().end();
       ++server, ++another) {
    const auto [host, path] = partsOf(server->address());
    for (const std::string& guessedPath : {std::string(), partsOf(another->address()).second})
      for (const char* page : {"/", "/file", "/user.php", "/qjlive.php", "/clock/1800000000"}) {
        EXPECT_EQ(http::sendAndWait({.url = host + guessedPath + page}).status, 404) << server->name() << page;
        EXPECT_EQ(http::sendAndWait({.url = host + guessedPath + page, .body = "req={}"}).status, 404)
            << server->name() << page;
      }
  }
}

/// While the work is being done, the server must still reply to other requests.
TEST(Sandbox, CarriesOutRequestsWithTheSameKeyOnlyOnce) {
  for (const bool fails : {false, true}) {
    std::latch mayFinish(1);
    std::atomic<int> executions = 0, replyCount = 0;
    const Server server("gameServer", [&](httplib::Server& http) {
      addPostHandler(http, "/slow", [&](const std::string&) -> std::string {
        mayFinish.wait();
        ++executions;
        if (fails) throw std::runtime_error("out of memory");
        return "paid";
      });
      addPostHandler(http, "/other", [](const std::string&) { return std::string("here"); });
    });
    const auto send = [&](const char* path) {
      httplib::Client client(server.address());
      const auto reply = client.Post(path, {{"Idempotency-Key", "one"}}, "", "text/plain");
      return reply ? std::to_string(reply->status) + reply->body : "hung up";
    };
    std::vector<std::future<std::string>> replies;
    constexpr int requests = 100;  // more than the server has threads
    for (int i = 0; i < requests; ++i) replies.push_back(std::async(std::launch::async, send, "/slow"));
    EXPECT_EQ(send("/other"), "200here");
    mayFinish.count_down();
    for (auto& futureReply : replies) {
      const std::string reply = futureReply.get();
      if (reply == "hung up") continue;
      EXPECT_EQ(reply, fails ? "500" : "200paid");
      ++replyCount;
    }
    EXPECT_EQ(executions, 1);
    EXPECT_GT(replyCount, 1);
  }
}

}  // namespace
