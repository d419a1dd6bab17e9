#include "sandbox/Sandbox.h"

#include <gtest/gtest.h>
#include <httplib.h>

#include <set>

namespace {

TEST(Sandbox, AnswersUntilItIsGone) {
  std::set<std::string> addresses;
  {
    const Sandbox sandbox;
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

}  // namespace
