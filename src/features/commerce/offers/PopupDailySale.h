#pragma once

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

struct CashData;
struct DailySaleData;

/// Offers today's sale: cash from the store, with up to three presents. The pop-up stays open during the payment, so
/// that a player who cancels the payment can try again.
class PopupDailySale : public UIBase {
 public:
  static constexpr int screenState = inFront::dailySale;

  PopupDailySale(const DailySaleData& sale, const CashData& pack);

  /// Called when the player has agreed to the price. Starts the payment.
  void chargeCahsGold();
  /// Called when the server has accepted or refused the receipt for the payment, or when its reply was lost. Requests
  /// what the player has got, and closes the pop-up.
  void onReceiptReply();
  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  void showPresents();
  void showPrice();
  void onBuy();
  void onClose();

  const DailySaleData& sale_;
  const CashData& pack_;
};

/// Opens one of the sales for the player's level. `saleNumber` counts from 1.
void onStartDailySale(int saleNumber);
