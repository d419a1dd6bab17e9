#include "src/features/commerce/cashShop/ZupSendDataUserMoney.h"

#include "engine/Log.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/net/Request.h"

/// Buys the gold pack that the player has chosen. The server identifies it by a text such as "bs101". For an invalid
/// pack, "bs000" is sent: the server refuses it, and the reply lets the shop tell the player.
void ZupSendDataUser::callBuyGold() {
  constexpr int packCount = 6;  // the packs are numbered from 1
  int pack = player().selectedGoldPack;
  if (pack < 1 || pack > packCount) {
    logLine("골드구매 상품아이디 오류: %d", pack);
    pack = 0;
  }
  Request("buygold").addUserId().addText(pack ? "bs10" + std::to_string(pack) : "bs000").sendOnce(ServerScript::user);
}

void ZupSendDataUser::callCrossPromotion() {
  const int rewardKind = PlayState::current().noticeRewardKind.value_or(0);
  Request("crosscash").addUserId().addText(std::to_string(rewardKind)).send(ServerScript::user);
}

void ZupSendDataUser::callBuyAutoTrash(int cleanerNumber, const Price& price, int minutes) {
  Request("buygarbagefinditem")
      .addUserId()
      .addNumber(cleanerNumber)
      .addNumber(static_cast<int>(price.currency))
      .addNumber(price.amount)
      .addNumber(minutes)
      .sendOnce(ServerScript::user);
}

void ZupSendDataTraining::callDataTrainingOrderExpand() {
  Request("expandorder").addUserId().sendOnce(ServerScript::social);
}

void ZupSendData::callPurchaseFunctionalItem(int offerNumber) {
  Request("purchasefitem")
      .addField("user_id", std::to_string(player().userId()))
      .addField("fitem_cd", std::to_string(offerNumber))
      .sendOnce(ServerScript::user);
}
