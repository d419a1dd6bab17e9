#pragma once

#include "src/data/tFriendInfo.h"
#include "src/ui/lists/cUIScrollitem.h"

/// A person's row in the ranking of friends. The player's own row has another colour.
class cUIFriendRankingDP : public cUIScrollitem {
 public:
  static constexpr float width = 226, rowHeight = 39;

  /// `rank` counts from 1.
  cUIFriendRankingDP(const tFriendInfo& person, int rank);

  float getItemWidth() const override { return width; }
  float getItemHeight() const override { return rowHeight; }
  void loadSprite() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  const tFriendInfo person_;
  const int rank_;
  const bool isOwnRow_;
};
