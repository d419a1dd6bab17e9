#pragma once

#include <string>

namespace httplib {
class Server;
}
class GameServer;

/// The maker's platform, as far as the game asks it: who a player is.
void addPlatformAnswers(httplib::Server& http, const std::string& path, const GameServer& game);
