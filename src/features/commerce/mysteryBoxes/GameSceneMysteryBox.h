#pragma once

#include <array>

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

/// The mystery shop. It leads to three smaller shops: for boxes with licences, with furniture and with clothes.
class GameSceneMysteryBox : public UIBase {
 public:
  static constexpr int screenState = inFront::mysteryShop;

  static GameSceneMysteryBox* create() { return new GameSceneMysteryBox; }
  void BackToGamePlay() override { returnToShop(); }

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  GameSceneMysteryBox();

  void addShopButton(const std::string& id, int shop);
  void onBtnIconBox(ZupSpriteTouch* button);

  std::array<Ptr<cUIButton>, 3> shopButtons_;
};
