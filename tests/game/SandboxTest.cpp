#include "sandbox/Sandbox.h"

#include <gtest/gtest.h>
#include <httplib.h>

#include <list>
#include <set>

#include "tests/TemporaryFolder.h"

namespace {

TEST(Sandbox, AnswersUntilItIsGone) {
  const TemporaryFolder empty;
  std::set<std::string> addresses;
  {
    const Sandbox sandbox(empty.path, empty.path);
    for (const Server& server : sandbox.servers()) {
      const auto answer = httplib::Client(server.address()).Get("/");
      ASSERT_TRUE(answer);
      EXPECT_EQ(answer->body, server.name());
      addresses.insert(server.address());
    }
  }
  EXPECT_EQ(addresses.size(), 4u);
  for (const std::string& address : addresses) EXPECT_FALSE(httplib::Client(address).Get("/"));
}

TEST(Sandbox, NobodyWaitsForAnIdleConnection) {
  const TemporaryFolder empty;
  const auto start = std::chrono::steady_clock::now();
  {
    const Sandbox sandbox(empty.path, empty.path);
    std::list<httplib::Client> clients;
    for (int i = 0; i < 12; ++i) {
      clients.emplace_back(sandbox.servers().front().address()).set_keep_alive(true);
      ASSERT_TRUE(clients.back().Get("/"));
    }
  }
  EXPECT_LT(std::chrono::steady_clock::now() - start, std::chrono::seconds(2));
}

}  // namespace
