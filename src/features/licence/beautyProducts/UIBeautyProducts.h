#pragma once

#include "src/data/PlayState.h"
#include "src/features/licence/beautyProducts/shelfOrder.h"
#include "src/ui/UIBase.h"

class cUICmdTarget;

/// The screen where the player orders beauty products for a shelf. A tap on a card orders them and returns to the
/// shop.
class UIBeautyProducts : public UIBase {
 public:
  static constexpr int sceneTag = inFront::beautyProducts;

  static UIBeautyProducts* create(int shelfKey) { return new UIBeautyProducts(shelfKey); }

  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  explicit UIBeautyProducts(int shelfKey);
  void addBoxes();
  void onSelectBeautyProductsDPBox(cUICmdTarget* box);

  const int shelfKey_;
};
