#pragma once

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

struct CashData;

/// Offers cash from the store with presents, to players who have never bought any. The pop-up stays open during the
/// payment, so that a player who cancels the payment can try again.
class PopupFirstBuyEvent : public UIBase {
 public:
  static constexpr int screenState = inFront::firstPurchase;

  explicit PopupFirstBuyEvent(const CashData& pack);

  void onClose();
  void BackToGamePlay() override { onClose(); }

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  void showPresents();
  void onSelectYes();
  void onBtnDisableToday();

  const CashData& pack_;
  bool hidesOfferToday_;
  Ptr<cUIButtonAction> checkMark_;
};
