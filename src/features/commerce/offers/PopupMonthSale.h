#pragma once

#include "src/ui/UIBase.h"

/// Tells the player what comes with the month's first purchase, and leads to the cash shop.
class PopupMonthSale : public UIBase {
 public:
  enum Origin { startOfPlay = 0, cashButton = 1 };
  explicit PopupMonthSale(Origin origin);

  void BackToGamePlay() override { onClose(); }

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  void showBonus();
  void onBuy();
  void onClose();

  const Origin origin_;
};

/// Opens the pop-up. `origin` is a PopupMonthSale::Origin.
void onStartMonthSale(int origin);
