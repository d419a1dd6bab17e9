#include "sandbox/PlatformServer.h"

#include <httplib.h>
#include <json/json.h>

#include <random>
#include <sstream>

#include "sandbox/GameServer.h"
#include "sandbox/game/Wire.h"

namespace {

/// Returns the reply to a request for a profile. Its data is [signature, device, game, account].
std::string createProfileReply(const GameServer& game, const std::string& requestText) {
  Json::Value request;
  std::istringstream(requestText) >> request;
  if (toText(request["mode"]) != "cprofile") throw std::runtime_error("unknown mode");
  static std::random_device randomDevice;
  const std::string nextKey = std::to_string(randomDevice()) + std::to_string(randomDevice());
  const Json::Value data = list(nextKey, game.nickname(toText(request["data"][3])), "", "", "");
  // The game reads the members in this order.
  return R"({"result":0,"mode":"cprofile","data":)" + toJsonLine(data) + "}";
}

}  // namespace

void addPlatformHandlers(httplib::Server& http, const std::string& path, const GameServer& game) {
  http.Post(path + "/qjlive.php", [&game](const httplib::Request& request, httplib::Response& response) {
    std::string answer = R"({"result":1,"mode":"cprofile","data":[]})";
    try {
      answer = createProfileReply(game, request.get_param_value("req"));
    } catch (const std::exception&) {
      // `answer` is still the refusal.
    }
    response.set_content(answer, "text/plain");
  });
}
