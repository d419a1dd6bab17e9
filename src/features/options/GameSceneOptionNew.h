#pragma once

#include <vector>

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

class OptionSwitch;

/// The options: sound, what the server may send messages about, the account, and a few ways out. Sound changes at
/// once; the server learns of the messages when he has done.
class GameSceneOptionNew : public UIBase {
 public:
  static constexpr int sceneTag = inFront::options;

  static GameSceneOptionNew* create() { return new GameSceneOptionNew; }

  void BackToGamePlay() override { returnToShop(); }

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  GameSceneOptionNew();

  void addSwitches();
  void addTexts();
  void onBtnControl(ZupSpriteTouch* button);
  void saveMessages();
  void onBtnX();
  void onBtnCafe();
  void onBtnScreenShot();
  void onBtnAccount();
  void onBtnInitInfo();

  std::vector<Ptr<OptionSwitch>> switches_;
};
