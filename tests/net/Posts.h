#pragma once

#include <httplib.h>

#include <string>

#include "sandbox/Server.h"
#include "src/app/BuildSettings.h"
#include "src/net/Channel.h"
#include "tests/Stage.h"

/// A game server that only listens. Requests arrive in order: to see that nothing was sent, send something and find
/// it next.
class Posts {
 public:
  Posts() { buildSettings().gameServer = server_.address(); }

  /// The next request as the game wrote it; empty when there is none.
  std::string next(Stage& stage) {
    std::optional<std::string> post;
    stage.waitFor([&] { return post || (post = posts_.take()); });
    return post.value_or("");
  }

 private:
  Channel<std::string> posts_;
  Server server_{"gameServer", [this](httplib::Server& http) {
                   answerPosts(http, R"(/\w+\.php)", [this](const std::string& body) {
                     posts_.put(body);
                     return "";
                   });
                 }};
};
