#include "src/features/commerce/cashShop/CPannelAddCashGoldGift.h"

#include "src/data/ZupGameData.h"
#include "src/ui/shortenName.h"

namespace {

std::string advice() {
  return shortenNameBeforeTitle(cashShops::friendName(player().shownOwnerMemberNo)) +
         "님에게 선물할 금액을 선택해 주세요. 선물을 하면 마음이 따뜻해 집니다!";
}

}  // namespace

CPannelAddCashGoldGift::CPannelAddCashGoldGift() : UIGoodsShop({{"캐시 충전", goods::cashForFriend, advice}}) {
  openAtPage(0);
}
