#include "src/features/commerce/cashShop/PopupChargeCash.h"

#include "src/app/groupDigits.h"
#include "src/data/Price.h"
#include "src/features/commerce/cashShop/CPannelAddCashGoldNew.h"
#include "src/play/callIfOpen.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/PopupXmlTwoButton.h"
#include "src/ui/messages/popups.h"

namespace {

void openCashShop(CPannelAddCashGoldNew::Page page) {
  if (auto* shop = findScreen<CPannelAddCashGoldNew>()) return shop->selectTab(page);
  popups::closeAll();
  Screen::openWithReturn(inFront::cashShop, {page});
}

}  // namespace

void PopupChargeCash::open(Money money, int64_t missingAmount) {
  enum { cashMissing = 0, goldMissing = 1 };
  const bool isCash = money == Money::cash;
  const auto page = isCash ? CPannelAddCashGoldNew::cash : CPannelAddCashGoldNew::gold;
  PopupXmlTwoButton::open(
      {.kind = isCash ? cashMissing : goldMissing,
       .title = {plainQuestion::title, isCash ? "MORE CASH" : "MORE GOLD", 13},
       .message = {plainQuestion::upperLine, isCash ? "캐시가 충분하지 않아요!" : "골드가 충분하지 않아요!", 14},
       .addContent =
           [=, price = Price{money, missingAmount}](PopupXmlTwoButton& popup) {
             popup.addText("충전하시겠어요?", 14, textColors::brown, {138, 98});
             popup.addText("부족한 양", 11, textColors::brown, {96, 67});
             popup.addPicture(price.icon(), "UI_Resources/", {140, 67});
             popup.addText(groupDigits(missingAmount), 13, textColors::brown, {158, 67}, {0, 0.5f});
           },
       .ok = {"충전", [page] { openCashShop(page); }}});
}
