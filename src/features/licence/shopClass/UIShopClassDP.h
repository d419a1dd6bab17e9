#pragma once

#include "src/ui/lists/cUIScrollitem.h"

struct ShopClassData;

/// A piece of the road of shop classes: the shop of a class, with a column for each of its levels, or the service
/// that opens behind it.
class UIShopClassDP : public cUIScrollitem {
 public:
  enum Kind { shops, service };
  static constexpr float serviceWidth = 104;

  UIShopClassDP(const ShopClassData& row, Kind kind) : row_(row), kind_(kind) {}

  /// The player's, at that level. One before this piece lies beyond a gap.
  void addMark(int level, float gap);
  void walkMark(int level, const Callback<>& whenThere);
  void letFriendsTalk();

  float getItemWidth() const override;
  void loadSprite() override;
  void removeSprites() override;

 private:
  int levels() const;
  /// Where that level's column has its middle.
  float columnOf(int level) const;
  void addService();
  void addShop();
  void addColumns();
  void sparkle();

  const ShopClassData& row_;
  const Kind kind_;
  bool doFriendsTalk_ = false;
  Ptr<Node> mark_;
};
