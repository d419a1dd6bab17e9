#pragma once

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

class cUICmdTarget;

/// The screen with a shop's mystery boxes, the newest first. Boxes that need a higher level come last.
class GameSceneMysteryBoxMenu : public UIBase {
 public:
  static constexpr int screenState = inFront::mysteryBoxMenu;

  /// `shop` is a boxShops::Shop.
  static GameSceneMysteryBoxMenu* create(int shop) { return new GameSceneMysteryBoxMenu(shop); }
  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  explicit GameSceneMysteryBoxMenu(int shop);

  void setMysteryDPList();
  void onSelectDP(cUICmdTarget* card);
  void onBtnBack();

  const int shop_;
};

/// Opens the screen with a shop's boxes. `shop` is a boxShops::Shop.
void openMysteryBoxMenu(int shop);
