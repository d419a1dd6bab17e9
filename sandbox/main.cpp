#include <algorithm>
#include <cstdlib>
#include <iostream>

#include "sandbox/Sandbox.h"
#include "src/app/maxPlayerLevel.h"

/// sandbox RESOURCES PLAYERS [LEVEL [WORDING]]: starts the game's servers and prints the name and address of each,
/// then "ready". The servers run until the standard input ends.
///
/// RESOURCES is the folder with the game's resources. PLAYERS is the folder where the game server keeps its players.
/// LEVEL is the level of new players: at 1, the default, they begin with the tutorial. WORDING is how the game server
/// writes its replies (game/Wording.h): plain, texts or doubles.
int main(int argumentCount, char** arguments) {
  const auto wording = parseWording(argumentCount > 4 ? arguments[4] : "plain");
  if (argumentCount < 3 || argumentCount > 5 || !wording) {
    std::cerr << "usage: " << arguments[0] << " RESOURCES PLAYERS [LEVEL [plain|texts|doubles]]\n";
    return 2;
  }
  Sandbox sandbox(arguments[1], arguments[2]);
  if (const int level = argumentCount > 3 ? std::atoi(arguments[3]) : 1; level > 1)
    sandbox.gameServer().setStartLevel(std::min(level, maxPlayerLevel));
  sandbox.gameServer().setWording(*wording);
  for (const Server& server : sandbox.servers()) std::cout << server.name() << ' ' << server.address() << '\n';
  std::cout << "ready" << std::endl;
  while (std::cin.get() != std::istream::traits_type::eof()) continue;
}
