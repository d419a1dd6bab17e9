#pragma once

#include "src/features/decorating/ShopExtension.h"
#include "src/ui/lists/cUIScrollitem.h"

/// A card in the furniture shop's list: an extension of the shop.
class UIDecoShopExtendDP : public cUIScrollitem {
 public:
  explicit UIDecoShopExtendDP(const ShopExtension& offer) : offer_(offer) {}

  const ShopExtension& offer() const { return offer_; }

  float getItemWidth() const override { return 124; }
  void loadSprite() override;
  bool touchEndedWithLocation(Point point) override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  void addAmount(int64_t amount, bool isEnough, Point position);

  const ShopExtension offer_;
};
