#pragma once

#include <array>
#include <vector>

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

class OptionSwitch;

/// The options for sound and for push notifications, which the device shows while the game is closed. There are also
/// buttons for the account, screenshots, the players' community and a reset. Sound changes at once. The server gets
/// the options for notifications when the screen closes.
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
  void saveNotificationOptions();
  void onBtnX();
  /// Opens the page of the players' community.
  void onBtnCafe();
  void onBtnScreenShot();
  /// Shows the player's number, and buttons that sign out or delete the account.
  void onBtnAccount();
  /// Resets the settings of this device. The player stays signed in.
  void onBtnInitInfo();

  std::vector<Ptr<OptionSwitch>> switches_;
  std::array<int, 4> shownPushOptions_;  // the player's pushOptions when this screen opened or last saved them
};
