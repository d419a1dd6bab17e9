#pragma once

#include "src/data/tables/Boxes.h"
#include "src/ui/lists/cUIScrollitem.h"

/// The card of a mystery box in its shop's list. The card shows the prices, or the level that the player needs.
class GameSceneMysteryBoxMenuDP : public cUIScrollitem {
 public:
  GameSceneMysteryBoxMenuDP(int shop, const BoxListData& box);

  const BoxListData& box() const { return box_; }

  void loadSprite() override;
  bool touchEndedWithLocation(Point point) override;
  /// More than the distance between the cards, so that the last one stops near the right edge of the list.
  float getItemWidth() const override { return 124; }

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  /// The level that the player has to reach to open the box, or 0 if the box can already be opened.
  int levelToReach() const;
  /// Shows the prices, and the best prize in the box.
  void showOffer();

  const int shop_;
  const BoxListData& box_;
};
