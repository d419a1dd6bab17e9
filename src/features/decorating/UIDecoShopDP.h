#pragma once

#include "src/data/tables/Furnitures.h"
#include "src/ui/lists/cUIScrollitem.h"

/// A card in the furniture shop's list: a piece for sale, or one that the player has in storage and can sell.
class UIDecoShopDP : public cUIScrollitem {
 public:
  static constexpr float width = 124;

  /// `ownedCount` is the number of pieces in storage; 0 for a piece that is for sale.
  explicit UIDecoShopDP(const FurnitureData& piece, int ownedCount = 0) : piece_(piece), ownedCount_(ownedCount) {}

  const FurnitureData& piece() const { return piece_; }
  bool isOwned() const { return ownedCount_ > 0; }

  float getItemWidth() const override { return width; }
  void loadSprite() override;
  bool touchEndedWithLocation(Point point) override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  bool isLocked() const;
  bool isSellable() const;
  bool givesPopularity() const;
  bool givesExperience() const;
  bool isElementShown(const std::string& element) const;
  void addPrice();
  /// Shows how much popularity and experience the piece gives.
  void addPopularityAndExperience();
  /// Shows what a stand earns and in which time, or how much a cabinet can hold.
  void addAbilities();

  const FurnitureData piece_;
  const int ownedCount_;
  Ptr<Sprite> sellButton_;
};
