#include <algorithm>
#include <cstdlib>
#include <iostream>

#include "sandbox/Sandbox.h"

/// sandbox RESOURCES PLAYERS [LEVEL]: prints each server's name and address, then "ready", and serves until its input
/// ends. New players begin at that level; at the first one, with the lessons.
int main(int count, char** arguments) {
  if (count < 3 || count > 4) {
    std::cerr << "usage: " << arguments[0] << " RESOURCES PLAYERS [LEVEL]\n";
    return 2;
  }
  Sandbox sandbox(arguments[1], arguments[2]);
  if (const int level = count == 4 ? std::atoi(arguments[3]) : 1; level > 1)
    sandbox.game().setFirstLevel(std::min(level, 60));
  for (const Server& server : sandbox.servers()) std::cout << server.name() << ' ' << server.address() << '\n';
  std::cout << "ready" << std::endl;
  while (std::cin.get() != std::istream::traits_type::eof()) continue;
}
