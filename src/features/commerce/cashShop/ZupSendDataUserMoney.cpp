#include "src/features/commerce/cashShop/ZupSendDataUserMoney.h"

#include "engine/Log.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/net/Request.h"

void ZupSendDataUser::callBuyGold() {
  constexpr int packCount = 6;
  int pack = player().selectedGoldPack;
  if (pack < 1 || pack > packCount) {
    logLine("골드구매 상품아이디 오류: %d", pack);
    pack = 0;
  }
  Request("buygold").userId().text(pack ? "bs10" + std::to_string(pack) : "bs000").sendOnce(Procedure::user);
}

void ZupSendDataUser::callCrossPromotion() {
  const int notice = PlayState::current().noticeRewardKind.value_or(0);
  Request("crosscash").userId().text(std::to_string(notice)).send(Procedure::user);
}

void ZupSendDataUser::callBuyAutoTrash(int number, const Price& price, int minutes) {
  Request("buygarbagefinditem")
      .userId()
      .number(number)
      .number(static_cast<int>(price.money))
      .number(price.amount)
      .number(minutes)
      .sendOnce(Procedure::user);
}

void ZupSendDataTraining::callDataTrainingOrderExpand() {
  Request("expandorder").userId().sendOnce(Procedure::social);
}

void ZupSendData::callPurchaseFunctionalItem(int code) {
  Request("purchasefitem")
      .field("user_id", std::to_string(player().userId()))
      .field("fitem_cd", std::to_string(code))
      .sendOnce(Procedure::user);
}
