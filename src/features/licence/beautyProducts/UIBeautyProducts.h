#pragma once

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

class cUICmdTarget;

/// The screen where the player orders beauty products for a cabinet. A tap on a card orders its products and
/// returns to the shop.
class UIBeautyProducts : public UIBase {
 public:
  static constexpr int screenState = inFront::beautyProducts;

  /// `cabinetKey` is the server's number for the cabinet.
  static UIBeautyProducts* create(int cabinetKey) { return new UIBeautyProducts(cabinetKey); }

  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  explicit UIBeautyProducts(int cabinetKey);
  void addCards();
  /// Orders the products of the card that the player has tapped.
  void onSelectBeautyProductsDPBox(cUICmdTarget* card);

  const int cabinetKey_;
};
