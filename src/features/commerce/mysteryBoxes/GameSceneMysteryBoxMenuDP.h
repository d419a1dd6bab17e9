#pragma once

#include "src/data/tables/Boxes.h"
#include "src/ui/lists/cUIScrollitem.h"

/// A mystery box among the others of its kind: what it costs, or the level that it waits for.
class GameSceneMysteryBoxMenuDP : public cUIScrollitem {
 public:
  GameSceneMysteryBoxMenuDP(int shop, const BoxListData& box);

  const BoxListData& box() const { return box_; }

  void loadSprite() override;
  bool touchEndedWithLocation(Point point) override;
  /// With the gap to the next.
  float getItemWidth() const override { return 124; }

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  /// 0 when it can be opened.
  int levelToWaitFor() const;
  void promise();

  const int shop_;
  const BoxListData& box_;
};
