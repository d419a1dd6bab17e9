#pragma once

#include <filesystem>
#include <list>

#include "sandbox/GameServer.h"
#include "sandbox/ResourceServer.h"
#include "sandbox/Server.h"

/// The servers the game talks to, on this machine, for play and for tests. They run as long as this lives.
class Sandbox {
 public:
  /// `resources` is what the resource server offers, and `players` where the game server keeps them.
  Sandbox(const std::filesystem::path& resources, const std::filesystem::path& players);
  ~Sandbox() { game_.forgive(); }  // a server ends with its last answer

  GameServer& game() { return game_; }
  const std::list<Server>& servers() const { return servers_; }

 private:
  GameServer game_;
  ResourceServer resources_;
  std::list<Server> servers_;
};
