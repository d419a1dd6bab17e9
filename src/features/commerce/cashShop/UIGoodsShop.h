#pragma once

#include "src/features/commerce/cashShop/Goods.h"
#include "src/features/commerce/cashShop/cashShops.h"
#include "src/ui/UIBase.h"

class Adviser;
class cUICmdTarget;
class cUICustomScroll;
class UITabControl;

/// What the shops for cash, gold and useful things have in common: pages behind tabs, with a box for each of the
/// goods. A shop says what is on its pages and lays itself out:
///
///   CPannelAddCashGoldGift::CPannelAddCashGoldGift()
///       : UIGoodsShop({{"캐시 충전", goods::cashForFriend}}) {
///     open(0);
///   }
class UIGoodsShop : public UIBase {
 public:
  struct Page {
    const char* caption;
    goods::List (*goods)();  // a page without any is the shop's own affair
    std::string (*advice)() = cashShops::advice;
    const char* more = "";  // there is to say where goods stand alone
  };

  ~UIGoodsShop() override;
  /// Whichever is open; null when none is.
  static UIGoodsShop* current();

  void selectTab(int page);
  /// Something was bought: that changes what is offered, and `news` says what came of it.
  void tell(const std::string& news);

  void BackToGamePlay() override;

 protected:
  explicit UIGoodsShop(const std::vector<Page>& pages);
  void open(int page);

  void createControl(const SpriteResource& element) override;
  /// For what else stands on a page.
  virtual void pageShown(int /*page*/) {}

 private:
  void addTab(const std::string& id);
  void onTab();
  void showPage();
  void showAdvice();
  void say(const std::string& text, Color color);
  void showGoods(const goods::List& goods, const char* more);
  void onSelectDP(cUICmdTarget* box);
  void onUnpaid() { tell("구매하지 않았어요. 결제된 금액은 없어요."); }

  const std::vector<Page> pages_;
  Ptr<UITabControl> tabs_;
  Ptr<cUICustomScroll> list_;
  Ptr<Label> advice_;
  Ptr<Adviser> adviser_;
};
