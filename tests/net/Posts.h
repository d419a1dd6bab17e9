#pragma once

#include <httplib.h>

#include <string>

#include "sandbox/Server.h"
#include "src/app/BuildSettings.h"
#include "src/net/QJSsl.h"
#include "src/net/ThreadSafeQueue.h"
#include "tests/Stage.h"

/// A game server that only keeps the requests, in their order. To check that the game hasn't sent any, send one from
/// the test: it must be the next one.
class Posts {
 public:
  Posts() { buildSettings().gameServer = server_.address(); }

  /// Returns the next request as the game has written it, or "" if there is none. Sets `script` to the name of the
  /// server's script that was called.
  std::string next(Stage& stage) {
    std::optional<Post> post;
    stage.waitWhileFrozen([&] { return post || (post = posts_.take()); });
    if (!post) return "";
    script = post->script;
    return post->body;
  }
  std::string script;

 private:
  struct Post {
    std::string script;
    std::string body;
  };
  ThreadSafeQueue<Post> posts_;
  Server server_{"gameServer", [this](httplib::Server& http) {
                   for (int i = 0; i <= static_cast<int>(ServerScript::dev); ++i) {
                     const std::string script = QJSsl::getProcedureName(ServerScript{i});
                     addPostHandler(http, "/" + script + ".php", [this, script](const std::string& body) {
                       posts_.put({script, body});
                       return std::string("\x81\xa7retCode\x03");  // the game ignores replies with this code
                     });
                   }
                 }};
};
