#pragma once

#include <filesystem>
#include <list>

#include "sandbox/GameServer.h"
#include "sandbox/ResourceServer.h"
#include "sandbox/Server.h"

/// Runs all servers of the game on this machine, for playing and for tests, until it is destroyed.
class Sandbox {
 public:
  /// `resources` is the folder that the resource server serves. `players` is the folder where the game server keeps
  /// its players.
  Sandbox(const std::filesystem::path& resources, const std::filesystem::path& players);
  /// Sends the replies that a test has held back. Otherwise the servers would wait forever and never end.
  ~Sandbox() { gameServer_.endFaults(); }

  GameServer& gameServer() { return gameServer_; }
  const std::list<Server>& servers() const { return servers_; }

 private:
  GameServer gameServer_;
  ResourceServer resourceServer_;
  std::list<Server> servers_;
};
