#pragma once

#include <string>

/// Settings that can differ between builds of the game. The program that loads the game may change them before it
/// calls application::onSurfaceCreated() for the first time.
struct BuildSettings {
  // The addresses of the servers, without a slash at the end
  std::string gameServer;      // stores the players and their shops
  std::string resourceServer;  // offers updated pictures, tables and other files for download
  std::string platformServer;  // knows the players' accounts
  std::string logServer;       // receives reports about problems on players' devices

  std::string supportContact;  // tells players where they can get help
  std::string communityPage;   // the address of the players' forum
};

BuildSettings& buildSettings();
