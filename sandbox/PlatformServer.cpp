#include "sandbox/PlatformServer.h"

#include <httplib.h>
#include <json/json.h>

#include <random>
#include <sstream>

#include "sandbox/GameServer.h"
#include "sandbox/game/jsonValues.h"

namespace {

/// Returns the reply to a request for a player's profile. The request's "data" is [signature, device, game, account].
std::string createProfileReply(const GameServer& gameServer, const std::string& requestText) {
  Json::Value request;
  std::istringstream(requestText) >> request;
  if (toText(request["mode"]) != "cprofile") throw std::runtime_error("unknown request");
  constexpr int accountIndex = 3;
  static std::random_device randomDevice;
  // The game has to sign its next request with this key.
  const std::string nextKey = std::to_string(randomDevice()) + std::to_string(randomDevice());
  // [key, nickname, address of the photo, -, -]; the game doesn't use the elements with a -. There is no photo.
  const Json::Value data = list(nextKey, gameServer.nickname(toText(request["data"][accountIndex])), "", "", "");
  // The order of the members matters, because the game doesn't look at their names.
  return R"({"result":0,"mode":"cprofile","data":)" + toJsonLine(data) + "}";
}

}  // namespace

void addPlatformHandlers(httplib::Server& http, const std::string& path, const GameServer& gameServer) {
  http.Post(path + "/qjlive.php", [&gameServer](const httplib::Request& request, httplib::Response& response) {
    std::string reply = R"({"result":1,"mode":"cprofile","data":[]})";
    try {
      reply = createProfileReply(gameServer, request.get_param_value("req"));
    } catch (const std::exception&) {
      // The request isn't valid. `reply` still contains the refusal.
    }
    response.set_content(reply, "text/plain");
  });
}
