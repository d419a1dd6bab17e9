#pragma once

#include "src/ui/lists/cUIScrollitem.h"

struct ShopClassData;

/// A section of the road in UIShopClass. It shows either a shop class, with a column for each of the player's levels
/// in this class, or a new service.
class UIShopClassDP : public cUIScrollitem {
 public:
  enum Kind { shopClass, service };
  static constexpr float serviceWidth = 104;

  UIShopClassDP(const ShopClassData& row, Kind kind) : classData_(row), kind_(kind) {}

  /// Adds the player's mark at a level. The level may belong to the class before this one. `serviceGap` is then the
  /// width of the service between both classes.
  void addMark(int level, float serviceGap);
  /// Moves the mark to a level in small jumps, and then calls `onFinished`.
  void walkMark(int level, const Callback<>& onFinished);
  /// From now on, the friends on this section say something from time to time.
  void letFriendsTalk();

  float getItemWidth() const override;
  void loadSprite() override;
  void removeSprites() override;

 private:
  int levelCount() const;
  /// The x coordinate of the middle of a level's column.
  float columnMiddleX(int level) const;
  void addService();
  void addShop();
  void addColumns();
  void sparkle();

  const ShopClassData& classData_;
  const Kind kind_;
  bool areFriendsTalking_ = false;
  Ptr<Node> playerMark_;
};
