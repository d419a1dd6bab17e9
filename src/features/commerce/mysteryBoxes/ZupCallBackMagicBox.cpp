#include "src/features/commerce/mysteryBoxes/ZupCallBackMagicBox.h"

#include <algorithm>

#include "src/app/ZupUtility.h"
#include "src/data/Price.h"
#include "src/data/ZupGameData.h"
#include "src/data/inventories/CharacItemsInven.h"
#include "src/data/inventories/FurnitureInven.h"
#include "src/data/inventories/LicenseMtrlInven.h"
#include "src/data/tables/Licences.h"
#include "src/features/commerce/mysteryBoxes/BoxPrize.h"
#include "src/features/commerce/mysteryBoxes/GameSceneMysteryBoxItem.h"
#include "src/features/commerce/mysteryBoxes/ZupSendDataMagicBox.h"
#include "src/features/licence/learning/ZupCallBackLicense.h"
#include "src/net/ZupCallBack.h"
#include "src/play/callIfOpen.h"
#include "src/play/effects/EffectManager.h"
#include "src/play/retryLater.h"
#include "src/ui/messages/PopupManager.h"

namespace {

void addLicence(int number) {
  if (const auto* licence = LicenseManager::getInstance()->getItemByID(number))
    ZupCallBackLicense::addGrantedLicence(*licence);
}

void addPrize(const BoxPrize& prize) {
  const int number = prize.numberOrAmount;
  switch (prize.type) {
    case BoxPrize::furniture: return FurnitureInven::getInstance()->add(number, 1);
    case BoxPrize::costume:  // the number is the part of the body, which the inventory numbers in another way
      return CharacItemsInven::getInstance()->add(ZupUtility::convertNumWithMagicInput(number), prize.garmentNumber,
                                                  1);
    case BoxPrize::material: return LicenseMtrlInven::getInstance()->add(number, 1);
    case BoxPrize::gold: return player().addGold(number);
    case BoxPrize::experience: return player().addEXP(number);
    case BoxPrize::licence: return addLicence(number);
    default: return;
  }
}

/// Reads how many gold keys the player has, and how many the server gives today. Returns false if the reply doesn't
/// contain it.
bool updateGoldKeys(const Reply& reply) {
  const Reply data = reply["data"];
  if (!reply.ok() || !data.at(1).isNumber() || data.at(1).asInt64() < 0) return false;
  player().dailyGoldKeys = data.at(0).asAmount();
  player().goldKeys = data.at(1).asInt64();
  player().maxGoldKeys = std::max<int64_t>(data.at(2).asInt64(), 0);
  return true;
}

/// The handler of each reply. A number is the minimum length of the reply's "data". `harmlessIfLost` and the last
/// function say what to do if the reply gets lost (see net/ZupCallBack.h).
const ReplyHandlers handlers(
    {{"getgoldkey", ZupCallBackMagicBox::callBackGetMagicBox, harmlessIfLost, ZupSendDataMagicBox::callGetMagicBox},
     {"setgoldkey", ZupCallBackMagicBox::callBackSetMagicBox, 2, ZupSendDataMagicBox::callGetMagicBox},
     {"addmagicbox", ZupCallBackMagicBox::callBackBuyMagicBox, 1}});

}  // namespace

void ZupCallBackMagicBox::callBackGetMagicBox(const Reply& reply) {
  // The day's key drops into the shop, unless it is already there.
  if (updateGoldKeys(reply))
    player().isGoldKeyGiftPending = player().dailyGoldKeys > 0 && !EffectManager::isUnderWay(Reward::goldKey);
}

void ZupCallBackMagicBox::callBackSetMagicBox(const Reply& reply) {
  if (updateGoldKeys(reply)) PopupManager::sharedManager()->pushPopupOneButton(PopupManager::goldenKeyFound);
  else if (reply.wasRefused()) retryLater(ZupSendDataMagicBox::callGetMagicBox);  // the key drops again
}

void ZupCallBackMagicBox::callBackBuyMagicBox(const Reply& reply) {
  constexpr int ownsAllLicences = 172;
  if (reply.code() == ownsAllLicences) return callIfOpen(&GameSceneMysteryBoxItem::onOpenErr);
  if (reply.wasRefused()) return callIfOpen(&GameSceneMysteryBoxItem::shutBoxWithMessage);
  if (reply.isInDoubt()) return callIfOpen(&GameSceneMysteryBoxItem::shutBox);  // the reply is lost
  const Reply data = reply["data"];
  const BoxPrize prize{static_cast<BoxPrize::Type>(data.at(0).asInt()), data.at(1).asAmount(), data.at(2).asInt()};
  // The request has asked the server to send back how the player pays.
  const Price price{ZupSendDataMagicBox::moneyOf(reply.echo().at(0).asInt()), reply.echo().at(1).asAmount()};
  addPrize(prize);
  price.pay();
  callIfOpen(&GameSceneMysteryBoxItem::setCallBackValues, prize);
}
