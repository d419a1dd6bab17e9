#include "sandbox/Sandbox.h"

#include <gtest/gtest.h>
#include <httplib.h>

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

/// Others would have to wait for a connection that is kept.
TEST(Sandbox, EndsAConnectionWithItsAnswer) {
  const TemporaryFolder empty;
  const Sandbox sandbox(empty.path, empty.path);
  for (const Server& server : sandbox.servers()) {
    httplib::Client client(server.address());
    client.set_keep_alive(true);
    const auto answer = client.Get("/");
    ASSERT_TRUE(answer);
    EXPECT_EQ(answer->get_header_value("Connection"), "close") << server.name();
  }
}

}  // namespace
