#include "src/features/commerce/cashShop/ZupSendDataUserMoney.h"

#include "engine/Log.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/net/Request.h"

void ZupSendDataUser::callBuyGold() {
  int pack = player().selectGold;
  if (pack < 1 || pack > 6) {
    logLine("골드구매 상품아이디 오류: %d", pack);
    pack = 0;
  }
  Request("buygold").userId().text(pack ? "bs10" + std::to_string(pack) : "bs000").sendOnce(Procedure::user);
}

void ZupSendDataUser::callCrossPromotion() {
  const int notice = PlayState::current().noticeReward.value_or(0);
  Request("crosscash").userId().text(std::to_string(notice)).send(Procedure::user);
}

void ZupSendDataUser::callBuyAutoTrash(int number, const Price& price, int time) {
  Request("buygarbagefinditem")
      .userId()
      .num(number)
      .num(static_cast<int>(price.money))
      .num(price.amount)
      .num(time)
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
