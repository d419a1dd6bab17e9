#pragma once

#include "src/data/tables/Clothes.h"
#include "src/ui/lists/cUIScrollitem.h"

/// A card of the dressing shop, for one garment.
class UIClerkDressShopDP : public cUIScrollitem {
 public:
  static constexpr float width = 77.5f, height = 102;

  /// How the player gets the garment: it is `forSale`, `free` for a new player, or the player's `own` already.
  enum Offer { forSale, free, own };
  /// `unwornCount` is how many of the player's own garments no clerk is wearing.
  UIClerkDressShopDP(const CharacItemsData& garment, Offer offer, int unwornCount = 0);

  const CharacItemsData& garment() const { return garment_; }
  /// Adds a sign that the clerk wears this garment.
  void markAsWorn() { isWorn_ = true; }
  /// A chosen card has a frame. If the garment is for sale, it also has a button for buying it.
  void setChosen(bool isChosen);
  /// Whether the last tap was on the button for buying.
  bool wasBuyTapped() const { return wasBuyTapped_; }

  void loadSprite() override;
  bool touchEndedWithLocation(Point point) override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  /// Whether the player's level is too low for buying the garment.
  bool isLocked() const;
  void updateChosenFrame();

  const CharacItemsData& garment_;
  const Offer offer_;
  const int unwornCount_;
  bool isWorn_ = false, isChosen_ = false, wasBuyTapped_ = false;
  Ptr<Node> chosenFrame_, levelNeededLabel_;
  Ptr<Sprite> buyButton_;
};
