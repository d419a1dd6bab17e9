#pragma once

#include <cstdint>

#include "src/ui/UIBase.h"

struct BeautyMtrlData;

/// How long an order of beauty products still takes, and what finishes it at once. It goes when the order has come.
class PopupBeautyProductsQuickBuy : public UIBase {
 public:
  /// Null when nobody knows such an order.
  static PopupBeautyProductsQuickBuy* create(int secondsLeft, int material);

 protected:
  void createControl(const SpriteResource& element) override;
  void onEnter() override;

 private:
  PopupBeautyProductsQuickBuy(int secondsLeft, const BeautyMtrlData& material);

  int secondsLeft() const;
  int price() const;
  void countDown();
  void close();
  void onBuyYes();
  void onBuyNo();

  const BeautyMtrlData& material_;
  const int64_t end_;
  Ptr<Label> timeLeft_;
  Ptr<cUIButton> buy_;
};
