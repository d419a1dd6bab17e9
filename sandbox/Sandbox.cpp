#include "sandbox/Sandbox.h"

#include <httplib.h>

#include <random>
#include <sstream>

#include "sandbox/PlatformServer.h"

namespace {

/// Returns a random path for a server's address, so that nobody can guess the address. Otherwise other users of this
/// machine, or a web page in the player's browser, could send requests in the player's name.
std::string secretPath() {
  std::random_device randomDevice;
  std::ostringstream path;
  path << '/' << std::hex;
  for (int i = 0; i < 4; ++i) path << randomDevice();
  return path.str();
}

}  // namespace

Sandbox::Sandbox(const std::filesystem::path& resources, const std::filesystem::path& players)
    : gameServer_(/*tables=*/resources / "patch_new/Plist", players), resourceServer_(resources) {
  using AddHandlers = std::function<void(httplib::Server&, const std::string& path)>;
  const auto startServer = [this](const char* name, const AddHandlers& addHandlers) {
    const std::string path = secretPath();
    servers_.emplace_back(
        name,
        [&](httplib::Server& http) {
          // Shows which server this is to somebody who opens its address in a browser.
          http.Get(path + "/", [name](const httplib::Request&, httplib::Response& response) {
            response.set_content(name, "text/plain");
          });
          addHandlers(http, path);
        },
        path);
  };
  startServer("gameServer", [this](auto& http, auto& path) { gameServer_.addHandlers(http, path); });
  startServer("resourceServer", [this](auto& http, auto& path) { resourceServer_.addHandlers(http, path); });
  // The resource server, which was just added, also has the photos.
  gameServer_.setPhotoAddress(servers_.back().address() + "/photos");
  startServer("platformServer", [this](auto& http, auto& path) { addPlatformHandlers(http, path, gameServer_); });
  // The log server accepts every request and ignores its content.
  startServer("logServer", [](auto& http, auto& path) {
    http.Get(path + ".*", [](const httplib::Request&, httplib::Response&) {});
    http.Post(path + ".*", [](const httplib::Request&, httplib::Response&, const httplib::ContentReader& read) {
      read([](const char*, size_t) { return true; });
    });
  });
}
