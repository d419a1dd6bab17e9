#pragma once

#include "src/data/PlayState.h"
#include "src/features/licence/beautyProducts/cabinetOrder.h"
#include "src/ui/UIBase.h"

class cUICmdTarget;

/// The screen where the player orders beauty products for a cabinet. A tap on a card orders its products and
/// returns to the shop.
class UIBeautyProducts : public UIBase {
 public:
  static constexpr int screenState = inFront::beautyProducts;

  static UIBeautyProducts* create(int cabinetKey) { return new UIBeautyProducts(cabinetKey); }

  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  explicit UIBeautyProducts(int cabinetKey);
  void addCards();
  void onSelectBeautyProductsDPBox(cUICmdTarget* box);

  const int cabinetKey_;
};
