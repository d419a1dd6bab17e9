#pragma once

#include "src/data/PlayState.h"
#include "src/features/commerce/cashShop/UIGoodsShop.h"

/// The shop for cash, gold, cleaners for friends' shops, and extensions with which the player can request more
/// part-time jobs. Coupons are redeemed here too.
class CPannelAddCashGoldNew : public UIGoodsShop {
 public:
  static constexpr int screenState = inFront::cashShop;
  enum Page { cash = 0, gold = 1, cleaners = 2, coupon = 3, jobRequests = 4 };

  static CPannelAddCashGoldNew* create(int page) { return new CPannelAddCashGoldNew(page); }

  /// Tells the player whether the server has accepted a coupon. `code` is the result: 0 for a success, otherwise the
  /// number of an error.
  static void viewRewardPopup(int code);

  void BackToGamePlay() override;

 protected:
  void createControl(const SpriteResource& element) override;
  void onPageShown(int page) override;

 private:
  explicit CPannelAddCashGoldNew(int page);

  void onBtnX();
  void onBtnCouponOk();

  std::vector<Ptr<Sprite>> couponElements_;
};
