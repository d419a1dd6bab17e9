#pragma once

#include <cstdint>

#include "src/ui/UIBase.h"

struct BeautyMtrlData;

/// Shows how long an order of beauty products still takes, and the price for having it delivered now. The pop-up
/// closes by itself when the order arrives.
class PopupBeautyProductsQuickBuy : public UIBase {
 public:
  /// Returns null if the table has no order of this amount.
  static PopupBeautyProductsQuickBuy* create(int secondsLeft, int orderedAmount);

 protected:
  void createControl(const SpriteResource& element) override;
  void onEnter() override;

 private:
  PopupBeautyProductsQuickBuy(int secondsLeft, const BeautyMtrlData& products);

  int secondsLeft() const;
  int price() const;
  void countDown();
  void close();
  /// Asks whether the player wants to pay for having the order delivered now.
  void onBuyYes();
  /// Asks whether the player wants to cancel the order.
  void onBuyNo();

  const BeautyMtrlData& products_;
  const int64_t arrivalTime_;
  Ptr<Label> timeLeftLabel_;
  Ptr<cUIButton> buyButton_;
};
