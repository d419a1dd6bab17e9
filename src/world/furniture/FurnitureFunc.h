#pragma once

#include <array>

#include "src/world/furniture/Furniture.h"

/// A functional piece is one that people use: a chair or bed where a clerk serves a customer, a sofa, a cabinet or a
/// stand.
class FurnitureFunc : public Furniture {
 public:
  using Furniture::Furniture;

  /// The person who has reserved the piece, as a slot in GCharacterManager. `none` if it is free.
  int reservedFor = none;
  bool isFree() const { return reservedFor == none; }
  /// If the gold for a clerk's finished work is shown at this piece, the id of that work. Otherwise 0.
  int finishedWorkId = 0;
};

/// A cabinet, where beauty products are ordered and kept.
class CFurnitureMtrl : public FurnitureFunc {
 public:
  using FurnitureFunc::FurnitureFunc;
  bool init() override;

  /// When the delivery arrives, in seconds of the device's clock.
  int64_t getTimeForDB() const override { return deliveryTime_; }
  void setTimeForDB(int64_t deliveryTime) override { deliveryTime_ = deliveryTime; }
  void setOrder(int orderState, int amount) override;
  int orderedAmount() const { return orderedAmount_; }

 private:
  int orderedAmount_ = none;
  int64_t deliveryTime_ = none;
};

/// A stand sells beauty products without a clerk. When everything is sold, the player can collect the gold.
class CFurnitureStand : public FurnitureFunc {
 public:
  using FurnitureFunc::FurnitureFunc;
  bool init() override;

  /// Seconds until the stand has sold its goods.
  int64_t getTimeForDB() const override;
  void setTimeForDB(int64_t secondsLeft) override;
  /// The time until the stand has sold its goods: hours, minutes and seconds.
  std::array<int, 3> getFormattedLeftTime() const;

 private:
  int64_t salesEndTime_ = 0;  // when the goods are sold, in seconds of the device's clock
};
