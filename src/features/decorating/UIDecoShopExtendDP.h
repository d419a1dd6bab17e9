#pragma once

#include "src/features/decorating/ShopExtension.h"
#include "src/ui/lists/cUIScrollitem.h"

/// A card in the furniture shop's list: an extension of the shop.
class UIDecoShopExtendDP : public cUIScrollitem {
 public:
  explicit UIDecoShopExtendDP(const ShopExtension& extension) : extension_(extension) {}

  const ShopExtension& extension() const { return extension_; }

  float getItemWidth() const override { return 124; }
  void loadSprite() override;
  bool touchEndedWithLocation(Point point) override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  /// Shows the price or the popularity that the extension needs. The number is red if the player hasn't enough.
  void addAmount(int64_t neededAmount, bool hasEnough, Point position);

  const ShopExtension extension_;
};
