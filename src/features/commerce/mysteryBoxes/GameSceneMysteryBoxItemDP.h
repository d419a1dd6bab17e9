#pragma once

#include "src/data/tables/Boxes.h"
#include "src/ui/lists/cUIScrollitem.h"

/// The card of something that may be in a mystery box. Rare and unique things have a shining frame. A tap on the info
/// button shows a bubble with the experience or popularity that the thing gives.
class GameSceneMysteryBoxItemDP : public cUIScrollitem {
 public:
  GameSceneMysteryBoxItemDP(int shop, const BoxItemsData& item, bool isOwned = false);

  /// A prize that the player has won is shown without the info button.
  void setBtnInfoVisible(bool visible);

  void loadSprite() override;
  bool touchEndedWithLocation(Point point) override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  void addPrizePicture();
  void fillBubble();
  void showBubble();

  const int shop_;
  const BoxItemsData& item_;
  const bool isOwned_;
  Ptr<Sprite> infoButton_;
  Ptr<Sprite> bubble_;
};
