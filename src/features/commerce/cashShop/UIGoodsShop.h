#pragma once

#include "src/features/commerce/cashShop/ShopArticle.h"
#include "src/features/commerce/cashShop/cashShops.h"
#include "src/ui/UIBase.h"

class Adviser;
class cUICmdTarget;
class cUICustomScroll;
class UITabControl;

/// The base class of the cash shops, which sell cash, gold and useful things. A shop has pages behind tabs, and each
/// page has a box for every article. A derived class, such as CPannelAddCashGoldGift, lists its pages and opens one.
class UIGoodsShop : public UIBase {
 public:
  struct Page {
    const char* caption;
    goods::List (*listGoods)();                          // null if the derived class fills the page itself
    std::string (*advice)() = cashShops::defaultAdvice;  // the text above the boxes
    const char* explanation = "";                        // shown if the page has a single article
  };

  ~UIGoodsShop() override;
  static UIGoodsShop* findOpenShop();

  void selectTab(int page);
  /// Updates the articles, because a purchase may have changed them, and shows `text` above them. An empty text isn't
  /// shown.
  void showNews(const std::string& text);

  void BackToGamePlay() override;

 protected:
  explicit UIGoodsShop(const std::vector<Page>& pages);
  /// Loads the shop and shows this page. Call this at the end of the constructor.
  void openAtPage(int page);

  void createControl(const SpriteResource& element) override;
  /// Called when a page is shown. Derived classes can show or hide other elements that belong to the page.
  virtual void onPageShown(int /*page*/) {}

 private:
  void addTab(const std::string& id);
  void onTab();
  void showPage();
  void showPageText();
  void setTextAboveBoxes(const std::string& text, Color color);
  void showGoods(const goods::List& articles, const char* explanation);
  void onSelectDP(cUICmdTarget* box);
  void onUnpaid() { showNews("구매하지 않았어요. 결제된 금액은 없어요."); }

  const std::vector<Page> pages_;
  Ptr<UITabControl> tabs_;
  Ptr<cUICustomScroll> list_;
  Ptr<Label> textAboveBoxes_;
  Ptr<Adviser> adviser_;
};
