#pragma once

#include <string>

/// What differs from one build to the next. Whoever starts the game may replace it before the first surface.
/// Addresses have no slash at their end.
struct BuildSettings {
  std::string gameServer;
  std::string resourceServer;
  std::string platformServer;
  std::string logServer;
  /// Where players find help, as the account screen tells them.
  std::string supportContact;
  /// The players' forum.
  std::string communityPage;
};

BuildSettings& buildSettings();
