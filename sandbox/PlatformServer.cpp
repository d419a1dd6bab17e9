#include "sandbox/PlatformServer.h"

#include <httplib.h>
#include <json/json.h>

#include <random>
#include <sstream>

#include "sandbox/GameServer.h"
#include "sandbox/game/Wire.h"

namespace {

/// [signature, device, game, account]
std::string profile(const GameServer& game, const std::string& request) {
  Json::Value asked;
  std::istringstream(request) >> asked;
  if (text(asked["mode"]) != "cprofile") throw std::runtime_error("nobody asks that");
  static std::random_device chance;
  const std::string nextKey = std::to_string(chance()) + std::to_string(chance());
  const Json::Value data = list(nextKey, game.nickname(text(asked["data"][3])), "", "", "");
  // The game reads the members in this order.
  return R"({"result":0,"mode":"cprofile","data":)" + compact(data) + "}";
}

}  // namespace

void addPlatformAnswers(httplib::Server& http, const std::string& path, const GameServer& game) {
  http.Post(path + "/qjlive.php", [&game](const httplib::Request& request, httplib::Response& response) {
    std::string answer = R"({"result":1,"mode":"cprofile","data":[]})";
    try {
      answer = profile(game, request.get_param_value("req"));
    } catch (const std::exception&) {
      // `answer` is still the refusal.
    }
    response.set_content(answer, "text/plain");
  });
}
