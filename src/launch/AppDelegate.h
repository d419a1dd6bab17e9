#pragma once

#include <string>

#include "engine/Application.h"

/// Handles the start of the application, and its changes between foreground and background.
class AppDelegate : public ApplicationDelegate {
 public:
  bool prepare() override;
  bool runFirstScene() override;
  void onEnteredBackground() override;
  void onReturnedToForeground() override;
  void onTexturesReloaded() override { reloadAllTexturesEnd(); }

  /// Called when all textures have been loaded from their files again. Creates the others again.
  virtual void reloadAllTexturesEnd();

 private:
  bool isInBackground_ = false;
};

/// Tells the engine to run this game, and where its files are. `deviceRoot` is the folder that stands for the root of
/// the phone's file system. `packagePath` is the path of the application's package (an APK file). Call this before
/// the application gets its first surface to draw on.
void prepareGame(const std::string& deviceRoot, const std::string& packagePath);
