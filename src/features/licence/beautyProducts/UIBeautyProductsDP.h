#pragma once

#include "src/ui/lists/cUIScrollitem.h"

struct BeautyMtrlData;

/// A card of the order screen. It shows one row of the table of beauty products, which the player can order.
class UIBeautyProductsDP : public cUIScrollitem {
 public:
  static constexpr float width = 124;

  explicit UIBeautyProductsDP(const BeautyMtrlData& products) : products_(products) {}

  float getItemWidth() const override { return width; }
  const BeautyMtrlData& products() const { return products_; }

  bool touchEndedWithLocation(Point point) override;
  void loadSprite() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  const BeautyMtrlData& products_;
  bool isLocked_ = true;  // the player's level was too low when the card was drawn
};
