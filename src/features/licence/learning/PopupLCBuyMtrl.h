#pragma once

#include <functional>

#include "src/data/Price.h"
#include "src/data/tables/Materials.h"
#include "src/ui/UIBase.h"

/// Offers to sell the player the materials that are missing for a licence's next level.
class PopupLCBuyMtrl : public UIBase {
 public:
  /// `onAccepted` is called if the player accepts the offer and has enough cash for all the materials.
  static void open(const LicenseMtrlManager::List& materials, const std::function<void()>& onAccepted);

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  PopupLCBuyMtrl(const LicenseMtrlManager::List& materials, const std::function<void()>& onAccepted);

  void onSelectYes();
  void onSelectNo();

  const Price totalPrice_;
  const std::function<void()> onAccepted_;
};
