#pragma once

#include <string>

/// Settings that can differ from one build to the next. The program that loads the game may change them before it
/// calls application::onSurfaceCreated() for the first time. Addresses don't end with a slash.
struct BuildSettings {
  std::string gameServer;
  std::string resourceServer;  // offers updated pictures, tables and other files for download
  std::string platformServer;  // knows the players' accounts
  std::string logServer;       // receives reports about problems on players' devices
  /// Where players can get help. The account screen shows this text.
  std::string supportContact;
  /// The address of the players' forum.
  std::string communityPage;
};

BuildSettings& buildSettings();
