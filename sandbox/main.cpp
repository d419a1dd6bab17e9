#include <iostream>

#include "sandbox/Sandbox.h"

/// Prints each server's name and address, then "ready", and serves until its input ends.
int main() {
  const Sandbox sandbox;
  for (const Server& server : sandbox.servers()) std::cout << server.name() << ' ' << server.address() << '\n';
  std::cout << "ready" << std::endl;
  while (std::cin.get() != std::istream::traits_type::eof()) continue;
}
