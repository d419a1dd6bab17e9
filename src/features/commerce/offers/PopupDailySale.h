#pragma once

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

struct CashData;
struct DailySaleData;

/// Today's sale: cash from the store, and up to three things that come with it. It waits beneath the payment, so that
/// whoever gives that up can still buy it.
class PopupDailySale : public UIBase {
 public:
  static constexpr int sceneTag = inFront::dailySale;

  PopupDailySale(const DailySaleData& sale, const CashData& pack);

  /// The player has agreed to the price.
  void chargeCahsGold();
  /// The server has been told of the payment. What it has given is asked for.
  void onPaid();
  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  void showGoods();
  void showPrice();
  void onBuy();
  void onClose();

  const DailySaleData& sale_;
  const CashData& pack_;
};

/// The sale of that number, from 1 on, as the player's level is offered it.
void onStartDailySale(int number);
