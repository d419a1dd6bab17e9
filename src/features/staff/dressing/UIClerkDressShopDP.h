#pragma once

#include "src/data/tables/Clothes.h"
#include "src/ui/lists/cUIScrollitem.h"

/// A garment in the dressing shop's list.
class UIClerkDressShopDP : public cUIScrollitem {
 public:
  static constexpr float width = 77.5f, height = 102;

  /// Sold, for nothing to who makes his character, or the player's own.
  enum Offer { sold, free, own };
  UIClerkDressShopDP(const CharacItemsData& garment, Offer offer, int owned = 0);

  const CharacItemsData& garment() const { return garment_; }
  /// The clerk has it on already.
  void markAsWorn() { isWorn_ = true; }
  /// It has a frame, and a button where it is sold.
  void setChosen(bool isChosen);
  /// Whether the last tap was on that button.
  bool isWanted() const { return isWanted_; }

  void loadSprite() override;
  bool touchEndedWithLocation(Point point) override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  bool isLocked() const;
  void showChoice();

  const CharacItemsData& garment_;
  const Offer offer_;
  const int owned_;
  bool isWorn_ = false, isChosen_ = false, isWanted_ = false;
  Ptr<Node> choice_, levelNeeded_;
  Ptr<Sprite> buy_;
};
