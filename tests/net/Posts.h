#pragma once

#include <httplib.h>

#include <string>

#include "sandbox/Server.h"
#include "src/app/BuildSettings.h"
#include "src/net/Channel.h"
#include "src/net/QJSsl.h"
#include "tests/Stage.h"

/// A game server that only listens. Requests arrive in order: to see that nothing was sent, send something and find
/// it next.
class Posts {
 public:
  Posts() { buildSettings().gameServer = server_.address(); }

  /// The next request as the game wrote it; empty when there is none. `script` says where it went.
  std::string next(Stage& stage) {
    std::optional<Post> post;
    stage.standStillUntil([&] { return post || (post = posts_.take()); });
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
  Channel<Post> posts_;
  Server server_{"gameServer", [this](httplib::Server& http) {
                   for (int i = 0; i <= static_cast<int>(Procedure::dev); ++i) {
                     const std::string script = QJSsl::getProcedureName(Procedure{i});
                     answerPosts(http, "/" + script + ".php", [this, script](const std::string& body) {
                       posts_.put({script, body});
                       return std::string("\x81\xa7retCode\x03");  // as if nothing had come
                     });
                   }
                 }};
};
