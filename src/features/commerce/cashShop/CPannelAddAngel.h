#pragma once

#include <array>

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

/// Wings for so many hours.
struct WingOffer {
  int code;  // as the server knows them
  int hours;
  int cash;
};
inline constexpr std::array<WingOffer, 6> wingOffers{
    {{41, 1, 2}, {42, 8, 8}, {43, 24, 15}, {44, 7 * 24, 50}, {45, 15 * 24, 70}, {46, 30 * 24, 100}}};

/// Sells wings, which make the clerks quicker for a while.
class CPannelAddAngel : public UIBase {
 public:
  static constexpr int sceneTag = inFront::wings;

  static CPannelAddAngel* create() { return new CPannelAddAngel; }

  void onEnter() override;
  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  CPannelAddAngel();

  void addOffer(const SpriteResource& element);
  void addUse(const std::string& icon, const std::string& what);
  void showTimeLeft();
  void choose(ZupSpriteTouch* offer);
  void openCashShop();

  std::array<Ptr<cUIButtonAction>, wingOffers.size()> offers_;
  Ptr<Label> timeLeft_;
};

void askToBuyWings(const WingOffer& offer);
