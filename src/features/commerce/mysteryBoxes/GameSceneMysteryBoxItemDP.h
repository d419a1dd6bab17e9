#pragma once

#include "src/data/tables/Boxes.h"
#include "src/ui/lists/cUIScrollitem.h"

/// Something a mystery box may hold. What is rare or unique is framed in light; a bubble tells what it is good for.
class GameSceneMysteryBoxItemDP : public cUIScrollitem {
 public:
  GameSceneMysteryBoxItemDP(int shop, const BoxItemsData& item, bool isOwned = false);

  /// Without its info button it is a prize that was won.
  void setBtnInfoVisible(bool visible);

  void loadSprite() override;
  bool touchEndedWithLocation(Point point) override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  void addPrize();
  void addBubble();
  void showBubble();

  const int shop_;
  const BoxItemsData& item_;
  const bool isOwned_;
  Ptr<Sprite> info_;
  Ptr<Sprite> bubble_;
};
