#pragma once

#include <functional>

#include "src/data/Price.h"
#include "src/data/tables/Materials.h"
#include "src/ui/UIBase.h"

/// Offers the materials that a licence still needs for its next level.
class PopupLCBuyMtrl : public UIBase {
 public:
  /// `buy` runs when the player wants them and can pay for all.
  static void open(const LicenseMtrlManager::List& materials, const std::function<void()>& buy);

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  PopupLCBuyMtrl(const LicenseMtrlManager::List& materials, const std::function<void()>& buy);

  void onSelectYes();
  void onSelectNo();

  const Price total_;
  const std::function<void()> buy_;
};
