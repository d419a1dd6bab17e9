#pragma once

#include <list>

#include "sandbox/Server.h"

/// The servers the game talks to, on this machine, for play and for tests. They run as long as this lives.
class Sandbox {
 public:
  Sandbox();

  const std::list<Server>& servers() const { return servers_; }

 private:
  std::list<Server> servers_;
};
