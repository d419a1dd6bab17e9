#pragma once

#include <array>

#include "src/world/furniture/Furniture.h"

/// A piece that people use: chairs and beds, where a clerk serves a customer, sofas, cabinets and stands.
class FurnitureFunc : public Furniture {
 public:
  using Furniture::Furniture;

  /// Who has reserved it.
  int user = none;
  bool isFree() const { return user == none; }
  /// The finished work whose gold waits here; 0 for none.
  int work = 0;
};

/// Where beauty materials are ordered and kept.
class CFurnitureMtrl : public FurnitureFunc {
 public:
  using FurnitureFunc::FurnitureFunc;
  bool init() override;

  /// When the delivery comes, in seconds of the device.
  int64_t getTimeForDB() const override { return end_; }
  void setTimeForDB(int64_t end) override { end_ = end; }
  void setOrder(int newState, int value) override;
  int ordered() const { return value_; }

 private:
  int value_ = none;
  int64_t end_ = none;
};

/// Sells beauty products by itself.
class CFurnitureStand : public FurnitureFunc {
 public:
  using FurnitureFunc::FurnitureFunc;
  bool init() override;

  /// Seconds until it has earned its award.
  int64_t getTimeForDB() const override;
  void setTimeForDB(int64_t secondsLeft) override;
  /// Hours, minutes, seconds.
  std::array<int, 3> getFormattedLeftTime() const;

 private:
  int64_t end_ = 0;
};
