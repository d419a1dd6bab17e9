#pragma once

#include <string>

namespace httplib {
class Server;
}
class GameServer;

/// Adds the replies of the platform where players have their accounts. The game only asks it for a player's profile.
void addPlatformHandlers(httplib::Server& http, const std::string& path, const GameServer& game);
