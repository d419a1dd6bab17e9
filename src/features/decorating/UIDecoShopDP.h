#pragma once

#include "src/data/tables/Furnitures.h"
#include "src/ui/lists/cUIScrollitem.h"

/// A card in the furniture shop's list. It shows a piece of furniture that is for sale, or that the player has in
/// storage.
class UIDecoShopDP : public cUIScrollitem {
 public:
  static constexpr float width = 124;

  /// `storedCount` is how many of these pieces the player has in storage, or 0 if the card offers the piece for sale.
  explicit UIDecoShopDP(const FurnitureData& piece, int storedCount = 0) : piece_(piece), storedCount_(storedCount) {}

  const FurnitureData& piece() const { return piece_; }
  bool isInStorage() const { return storedCount_ > 0; }

  float getItemWidth() const override { return width; }
  void loadSprite() override;
  bool touchEndedWithLocation(Point point) override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  bool isLocked() const;
  bool canPlayerSell() const;
  bool givesPopularity() const;
  bool givesExperience() const;
  bool isElementShown(const std::string& element) const;
  void addPrice();
  void addPopularityAndExperience();
  /// Shows what a sales stand earns in how many hours, or how many beauty products a cabinet can hold.
  void addAbilities();

  const FurnitureData piece_;
  const int storedCount_;
  Ptr<Sprite> sellButton_;
};
