#pragma once

#include <string>

/// Settings that can differ from one build to the next. The program that starts the game may change them before the
/// first surface is created. Addresses don't end with a slash.
struct BuildSettings {
  std::string gameServer;
  std::string resourceServer;
  std::string platformServer;
  std::string logServer;
  /// Where players can get help. The account screen shows this text.
  std::string supportContact;
  /// The address of the players' forum.
  std::string communityPage;
};

BuildSettings& buildSettings();
