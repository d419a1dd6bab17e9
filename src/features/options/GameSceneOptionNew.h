#pragma once

#include <vector>

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

class OptionSwitch;

/// The options for sound and for the messages that the device shows while the game is closed, and buttons for the
/// account, screenshots, the community's page and a reset. Sound changes at once. The server gets the options for
/// messages when the screen closes.
class GameSceneOptionNew : public UIBase {
 public:
  static constexpr int screenState = inFront::options;

  static GameSceneOptionNew* create() { return new GameSceneOptionNew; }

  void BackToGamePlay() override { returnToShop(); }

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  GameSceneOptionNew();

  void addSwitches();
  void addTexts();
  /// Called when one of the switches was tapped.
  void onBtnControl(ZupSpriteTouch* button);
  /// Sends the options for messages to the server if they have changed.
  void saveMessageOptions();
  /// Closes the screen.
  void onBtnX();
  /// Opens the community's page.
  void onBtnCafe();
  void onBtnScreenShot();
  void onBtnAccount();
  /// Resets the settings of this device. The player stays signed in.
  void onBtnInitInfo();

  std::vector<Ptr<OptionSwitch>> switches_;
};
