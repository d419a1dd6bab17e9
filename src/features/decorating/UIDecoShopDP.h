#pragma once

#include "src/data/tables/Furnitures.h"
#include "src/ui/lists/cUIScrollitem.h"

/// A card in the furniture shop's list: a piece for sale, or one that the player has in store and can sell.
class UIDecoShopDP : public cUIScrollitem {
 public:
  static constexpr float width = 124;

  explicit UIDecoShopDP(const FurnitureData& piece, int owned = 0) : piece_(piece), owned_(owned) {}

  const FurnitureData& piece() const { return piece_; }
  bool isOwn() const { return owned_ > 0; }

  float getItemWidth() const override { return width; }
  void loadSprite() override;
  bool touchEndedWithLocation(Point point) override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  bool isLocked() const;
  bool isSellable() const;
  bool isPopular() const;
  bool givesExperience() const;
  bool isElementShown(const std::string& element) const;
  void addPrice();
  void addGains();
  /// Shows what a stand earns and in which time, or how much a cabinet can hold.
  void addAbilities();

  const FurnitureData piece_;
  const int owned_;
  Ptr<Sprite> sellButton_;
};
