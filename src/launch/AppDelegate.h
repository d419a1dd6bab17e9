#pragma once

#include <string>

#include "engine/Application.h"

/// What the game does when the application starts, is left and is come back to.
class AppDelegate : public ApplicationDelegate {
 public:
  bool initInstance() override;
  bool finishedLaunching() override;
  void enteredBackground() override;
  void willEnterForeground() override;
  void texturesReloaded() override { reloadAllTexturesEnd(); }

  /// Every texture is as its file has it again; what was cut out of one has to be cut again.
  virtual void reloadAllTexturesEnd();

 private:
  bool inBackground_ = false;
};

/// Tells the engine where this machine keeps the device's files and the application's package, and that the game is
/// what it runs. Comes before the first surface.
void prepareGame(const std::string& deviceRoot, const std::string& package);
