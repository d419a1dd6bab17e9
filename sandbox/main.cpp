#include <iostream>

#include "sandbox/Sandbox.h"

/// sandbox RESOURCES PLAYERS: prints each server's name and address, then "ready", and serves until its input ends.
int main(int count, char** arguments) {
  if (count != 3) {
    std::cerr << "usage: " << arguments[0] << " RESOURCES PLAYERS\n";
    return 2;
  }
  const Sandbox sandbox(arguments[1], arguments[2]);
  for (const Server& server : sandbox.servers()) std::cout << server.name() << ' ' << server.address() << '\n';
  std::cout << "ready" << std::endl;
  while (std::cin.get() != std::istream::traits_type::eof()) continue;
}
