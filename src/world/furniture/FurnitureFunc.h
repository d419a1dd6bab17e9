#pragma once

#include <array>

#include "src/world/furniture/Furniture.h"

/// A functional piece is one that people use: a chair or bed where a clerk serves a customer, a sofa, a cabinet or a
/// stand.
class FurnitureFunc : public Furniture {
 public:
  using Furniture::Furniture;

  /// The slot (in GCharacterManager) of the person who has reserved it.
  int reservedFor = none;
  bool isFree() const { return reservedFor == none; }
  /// The id of a clerk's finished work whose gold lies here until the player collects it, or 0.
  int finishedWorkId = 0;
};

/// A cabinet, where beauty products are ordered and kept.
class CFurnitureMtrl : public FurnitureFunc {
 public:
  using FurnitureFunc::FurnitureFunc;
  bool init() override;

  /// When the delivery arrives, in seconds of the device's clock.
  int64_t getTimeForDB() const override { return end_; }
  void setTimeForDB(int64_t end) override { end_ = end; }
  void setOrder(int newState, int amount) override;
  int orderedAmount() const { return orderedAmount_; }

 private:
  int orderedAmount_ = none;  // beauty products
  int64_t end_ = none;
};

/// A stand sells beauty products without a clerk. When everything is sold, the player can collect the gold.
class CFurnitureStand : public FurnitureFunc {
 public:
  using FurnitureFunc::FurnitureFunc;
  bool init() override;

  /// Seconds until the stand has sold its goods.
  int64_t getTimeForDB() const override;
  void setTimeForDB(int64_t secondsLeft) override;
  /// getTimeForDB() in hours, minutes and seconds.
  std::array<int, 3> getFormattedLeftTime() const;

 private:
  int64_t end_ = 0;  // when the goods are sold, in seconds of the device's clock
};
