#pragma once

#include "src/ui/UIBase.h"

/// Tells the player which presents come with the month's first purchase of cash, and leads to the cash shop.
class PopupMonthSale : public UIBase {
 public:
  enum Origin {
    startOfPlay = 0,  // the pop-up has appeared by itself after the start of the game
    cashButton = 1    // the player has tapped the button for the cash shop. The shop opens when the pop-up closes
  };
  explicit PopupMonthSale(Origin origin);

  void BackToGamePlay() override { onClose(); }

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  void showPresents();
  void onBuy();
  void onClose();

  const Origin origin_;
};

/// Opens the pop-up. `origin` is a PopupMonthSale::Origin.
void onStartMonthSale(int origin);
