#pragma once

#include "src/ui/lists/cUIScrollitem.h"

struct BeautyMtrlData;

/// Beauty products of one brand, in the list of those to order.
class UIBeautyProductsDP : public cUIScrollitem {
 public:
  static constexpr float width = 124;

  explicit UIBeautyProductsDP(const BeautyMtrlData& material) : material_(material) {}

  float getItemWidth() const override { return width; }
  const BeautyMtrlData& material() const { return material_; }

  bool touchEndedWithLocation(Point point) override;
  void loadSprite() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  const BeautyMtrlData& material_;
  bool isLocked_ = true;  // as it shows: his level may rise while he looks, and it says no price
};
