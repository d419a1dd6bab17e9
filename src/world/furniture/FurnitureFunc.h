#pragma once

#include <array>

#include "src/world/furniture/Furniture.h"

/// A functional piece, which people use: chairs and beds, where a clerk serves a customer, sofas, cabinets and
/// stands.
class FurnitureFunc : public Furniture {
 public:
  using Furniture::Furniture;

  /// The slot (in GCharacterManager) of the person who has reserved it.
  int reservedFor = none;
  bool isFree() const { return reservedFor == none; }
  /// The id of finished work whose gold can be collected here, or 0.
  int workId = 0;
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
  int orderedAmount_ = none;
  int64_t end_ = none;
};

/// A stand that sells beauty products without a clerk.
class CFurnitureStand : public FurnitureFunc {
 public:
  using FurnitureFunc::FurnitureFunc;
  bool init() override;

  /// Seconds until the stand has earned its award.
  int64_t getTimeForDB() const override;
  void setTimeForDB(int64_t secondsLeft) override;
  /// getTimeForDB() in hours, minutes and seconds.
  std::array<int, 3> getFormattedLeftTime() const;

 private:
  int64_t end_ = 0;
};
