#include "sandbox/Sandbox.h"

#include <httplib.h>

#include "sandbox/PlatformServer.h"

Sandbox::Sandbox(const std::filesystem::path& resources, const std::filesystem::path& players)
    : game_(resources / "patch_new/Plist", players), resources_(resources) {
  const auto open = [this](const char* name, const std::function<void(httplib::Server&)>& addAnswers) {
    servers_.emplace_back(name, [&](httplib::Server& http) {
      http.Get("/", [name](const httplib::Request&, httplib::Response& response) {
        response.set_content(name, "text/plain");
      });
      addAnswers(http);
    });
  };
  open("gameServer", [this](httplib::Server& http) { game_.addAnswers(http); });
  open("resourceServer", [this](httplib::Server& http) { resources_.addAnswers(http); });
  game_.setPhotos(servers_.back().address() + "/photos");
  open("platformServer", [this](httplib::Server& http) { addPlatformAnswers(http, game_); });
  // Whoever writes to the log server wants no answer but that it was heard.
  open("logServer", [](httplib::Server& http) {
    http.Get(".*", [](const httplib::Request&, httplib::Response&) {});
    answerPosts(http, ".*", [](const std::string&) { return ""; });
  });
}
