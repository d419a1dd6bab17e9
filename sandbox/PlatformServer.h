#pragma once

#include <string>

namespace httplib {
class Server;
}
class GameServer;

/// Lets `http` answer like the platform where players have their accounts. The game only asks the platform for a
/// player's profile. `path` is the beginning of the address. `gameServer` knows the players' nicknames.
void addPlatformHandlers(httplib::Server& http, const std::string& path, const GameServer& gameServer);
