#include "src/app/Text.h"
#include "src/data/ZupGameData.h"
#include "src/data/applyTotals.h"
#include "src/features/commerce/cashShop/UIGoodsShop.h"
#include "src/features/commerce/cashShop/cashShops.h"
#include "src/net/ZupCallBack.h"
#include "src/ui/PopupXmlOneButton.h"

namespace {

void callBackTrainingOrderExpand(const Reply& reply) {
  UIGoodsShop* shop = UIGoodsShop::current();
  if (!reply.ok()) {
    cashShops::checkPurse(reply);
    if (shop) shop->tell("구매하지 못했어요. 다시 시도해 주세요.");
    return;
  }
  applyTotals(reply["sdata"], {Total::cash});
  const int extensions = reply["data"].at(0).asInt();
  if (extensions < 1) return;
  player().setTrainingRequestsBought(extensions);
  const int most = player().get_TrainingRequestMax();
  if (shop) shop->tell("");
  PopupXmlOneButton::notice(cashShops::ordersExtended, "알바요청 + 1을 구매하셨습니다.",
                            MakeStr("알바 요청 가능 횟수가 %d에서 %d으로 증가하였습니다.", most - 1, most));
}

const Replies replies({{"expandorder", callBackTrainingOrderExpand}});

}  // namespace
