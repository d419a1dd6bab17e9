#include "src/features/commerce/ZupCallBackMagicBox.h"

#include <algorithm>

#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"
#include "src/data/inventories/CharacItemsInven.h"
#include "src/data/inventories/FurnitureInven.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/inventories/LicenseMtrlInven.h"
#include "src/features/commerce/BoxPrize.h"
#include "src/features/commerce/GameSceneMysteryBoxItem.h"
#include "src/net/ZupCallBack.h"
#include "src/play/tellPlay.h"
#include "src/ui/PopupManager.h"

namespace {

void takePrize(int kind, int number, int extra) {
  switch (kind) {
    case BoxPrize::furniture: return FurnitureInven::getInstance()->add(number, 1);
    case BoxPrize::costume:
      return CharacItemsInven::getInstance()->add(ZupUtility::convertNumWithMagicInput(number), extra, 1);
    case BoxPrize::material: return LicenseMtrlInven::getInstance()->add(number, 1);
    case BoxPrize::gold: return player().addGold(number);
    case BoxPrize::experience: return player().addEXP(number);
    case BoxPrize::licence: return LicenseInven::getInstance()->add(number);
    default: return;
  }
}

void payForBox(int kind, int price) {
  enum { keys = 1, cash = 2, cashToo = 3, gold = 4 };
  if (kind == keys) player().addGoldKey(-price);
  if (kind == cash || kind == cashToo) player().reduceCash(price);
  if (kind == gold) player().reduceGold(price);
}

/// False when the answer tells of none.
bool takeKeys(const Reply& reply) {
  const Reply data = reply["data"];
  if (!reply.ok() || data.at(1).asAnyText().empty() || data.at(1).asInt64() < 0) return false;
  player().goldKeyGift = data.at(0).asAmount();
  player().goldKeys = data.at(1).asInt64();
  player().goldKeyMaximum = std::max<int64_t>(data.at(2).asInt64(), 0);
  return true;
}

const Replies replies({{"getgoldkey", ZupCallBackMagicBox::callBackGetMagicBox},
                       {"setgoldkey", ZupCallBackMagicBox::callBackSetMagicBox},
                       {"addmagicbox", ZupCallBackMagicBox::callBackBuyMagicBox}});

}  // namespace

void ZupCallBackMagicBox::callBackGetMagicBox(const Reply& reply) {
  if (takeKeys(reply)) player().isGoldKeyGiftPending = player().goldKeyGift > 0;
}

void ZupCallBackMagicBox::callBackSetMagicBox(const Reply& reply) {
  if (takeKeys(reply)) PopupManager::sharedManager()->pushPopupOneButton(PopupManager::goldenKey);
}

void ZupCallBackMagicBox::callBackBuyMagicBox(const Reply& reply) {
  constexpr int ownsAll = 172;
  if (reply.code() == ownsAll) return tellScreen(&GameSceneMysteryBoxItem::onOpenErr);
  const Reply data = reply["data"];
  // The box goes on opening, and the screen stays shut off, until it hears something.
  if (!reply.ok() || data.size() == 0) return tellScreen(&GameSceneMysteryBoxItem::stopOpening);
  const int kind = data.at(0).asInt();
  const int number = data.at(1).asAmount();
  const int extra = data.at(2).asInt();
  takePrize(kind, number, extra);
  payForBox(reply.echo().at(0).asInt(), reply.echo().at(1).asAmount());
  tellScreen(&GameSceneMysteryBoxItem::resetKeyCash);
  tellScreen(&GameSceneMysteryBoxItem::setCallBackValues, number, extra, kind);
}
