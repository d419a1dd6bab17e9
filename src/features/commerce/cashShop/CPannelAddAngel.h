#pragma once

#include <array>

#include "src/app/WingOffers.h"
#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

/// Sells wings, which make the clerks quicker for a while.
class CPannelAddAngel : public UIBase {
 public:
  static constexpr int screenState = inFront::wingsShop;

  static CPannelAddAngel* create() { return new CPannelAddAngel; }

  void onEnter() override;
  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  CPannelAddAngel();

  void addOffer(const SpriteResource& element);
  void addDoubledValue(const std::string& icon, const std::string& valueName);
  void showTimeLeft();
  void onOfferTapped(ZupSpriteTouch* card);
  void openCashShop();

  std::array<Ptr<cUIButtonAction>, wingOffers.size()> offerCards_;
  Ptr<Label> timeLeftLabel_;
};

void askToBuyWings(const WingOffer& offer);
