#include <curl/curl.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <array>
#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <memory>
#include <string>
#include <thread>
#include <vector>

#include "engine/Application.h"
#include "engine/Files.h"
#include "engine/Settings.h"
#include "sandbox/ResourceServer.h"
#include "sandbox/Server.h"
#include "src/app/BuildSettings.h"
#include "src/platform/cPatchManager.h"
#include "src/platform/initialFiles.h"
#include "tests/Stage.h"
#include "tools/bench/Comparison.h"

namespace {

void patchByGame() {
  settings::setBool("FirstLaunch", false);
  cPatchManager* patcher = cPatchManager::GetInstance();
  patcher->preparePatch();
  while (patcher->totalCount() > 0) {
    application::runFrame();
    std::this_thread::sleep_for(std::chrono::milliseconds(16));
  }
}

/// Downloads the same files with libcurl alone, as many at once as the game does.
void fetchByCurl() {
  struct Transfer {
    std::unique_ptr<CURL, decltype(&curl_easy_cleanup)> handle{curl_easy_init(), curl_easy_cleanup};
    std::unique_ptr<std::FILE, decltype(&std::fclose)> file;
  };
  const std::unique_ptr<CURLM, decltype(&curl_multi_cleanup)> all(curl_multi_init(), curl_multi_cleanup);
  curl_multi_setopt(all.get(), CURLMOPT_MAX_TOTAL_CONNECTIONS, 30L);
  std::vector<Transfer> transfers;
  for (const auto& [folder, file, isRequired] : initialFiles()) {
    const std::string path = "/byCurl" + folder + "/" + file;
    files::makeFolderFor(path);
    auto& [handle, target] =
        transfers.emplace_back(Transfer{.file = {std::fopen(files::toDiskPath(path).c_str(), "wb"), std::fclose}});
    const std::string url = buildSettings().resourceServer + "/patch_new" + folder + "/" + file;
    curl_easy_setopt(handle.get(), CURLOPT_URL, url.c_str());
    curl_easy_setopt(handle.get(), CURLOPT_PROXY, "");
    curl_easy_setopt(handle.get(), CURLOPT_WRITEDATA, target.get());
    curl_easy_setopt(handle.get(), CURLOPT_NOSIGNAL, 1L);  // otherwise it spends most of its time on signal handlers
    curl_multi_add_handle(all.get(), handle.get());
  }
  for (int running = 1; running;) {
    curl_multi_perform(all.get(), &running);
    if (running) curl_multi_poll(all.get(), nullptr, 0, 1000, nullptr);
  }
  for (const auto& [handle, file] : transfers) curl_multi_remove_handle(all.get(), handle.get());
}

/// A resource server in a process of its own, so that its work isn't counted as the game's.
class ServerProcess {
 public:
  ServerProcess() {
    std::array<int, 2> ends;
    if (socketpair(AF_UNIX, SOCK_STREAM, 0, ends.data()) != 0) return;
    const pid_t child = fork();
    (void)!close(ends[child == 0 ? 0 : 1]);
    socket_ = ends[child == 0 ? 1 : 0];
    if (child == 0) serve();
    address_ = receive();
  }
  ~ServerProcess() { close(socket_); }

  const std::string& address() const { return address_; }
  /// Returns whether every file was fetched that often.
  bool hasServed(int times) {
    send(std::to_string(times));
    return receive() == "yes";
  }

 private:
  [[noreturn]] void serve() {
    ResourceServer resources(SAMPLE_RESOURCES);
    const Server server("resourceServer", [&](httplib::Server& http) { resources.addHandlers(http); });
    send(server.address());
    for (std::string times = receive(); !times.empty(); times = receive()) {
      const auto isServed = [&](const InitialFile& file) {
        return resources.requestCount("/patch_new" + file.folder + "/" + file.file) == std::stoi(times);
      };
      send(std::ranges::all_of(initialFiles(), isServed) ? "yes" : "no");
    }
    std::_Exit(EXIT_SUCCESS);
  }
  void send(const std::string& text) const { (void)!write(socket_, text.data(), text.size()); }
  /// Returns an empty text when the other process has gone.
  std::string receive() const {
    std::array<char, 100> text;
    return {text.data(), static_cast<size_t>(std::max<ssize_t>(read(socket_, text.data(), text.size()), 0))};
  }

  int socket_ = -1;
  std::string address_;
};

}  // namespace

double measure::patching() {
  ServerProcess server;  // forks, so it must come before the game starts threads
  const Stage stage;
  buildSettings().resourceServer = server.address();
  constexpr int turns = 9;
  const double result = timeRatio(turns, patchByGame, fetchByCurl, cpuSecondsOfAllThreadsFor);
  return server.hasServed(2 * turns) ? result : failedMeasurement;
}
