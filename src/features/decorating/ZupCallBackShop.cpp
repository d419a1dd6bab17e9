#include "src/features/decorating/ZupCallBackShop.h"

#include "src/data/FurnitureKind.h"
#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSendDataUser.h"
#include "src/data/applyTotals.h"
#include "src/data/cFriendManager.h"
#include "src/data/inventories/CharacItemsInven.h"
#include "src/data/inventories/FurnitureInven.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/inventories/LicenseMtrlInven.h"
#include "src/data/quests/QuestBook.h"
#include "src/features/commerce/GameSceneMysteryBoxItem.h"
#include "src/features/decorating/GameSceneDeco.h"
#include "src/features/decorating/UIDecoShop.h"
#include "src/features/decorating/ZupSendDataItem.h"
#include "src/features/social/PopupPirkoMsg.h"
#include "src/features/staff/ZupSendDataTraining.h"
#include "src/net/ZupCallBack.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/GameScene.h"
#include "src/play/balloons/CIconFurnitureStandMng.h"
#include "src/play/effects/EffectManager.h"
#include "src/play/shopReply.h"
#include "src/play/tellPlay.h"
#include "src/play/touch/GameSceneTouch.h"
#include "src/ui/PopupManager.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"

namespace {

/// Null when no piece is selected.
GameSceneTouch* selection() {
  const GameScene* play = ZupUtility::getGameScene();
  return play ? play->touch() : nullptr;
}

/// How many of them stand in the shop, or lie on its floor.
int countPutUp(int number) {
  int count = 0;
  for (const Furniture* piece : CFurnitureMng::sharedMng()->getM_furnitureObjectIDList())
    count += piece->getType() == number && piece->isMainFurniture();
  const GameScene* play = ZupUtility::getGameScene();
  const CIsometricMap& map = *CIsometricMap::sharedMap();
  if (!play) return count;
  for (const TileRecord& tile : Shop::shown().tiles)
    count += map.isRealShopTile(tile.x, tile.y) && map.getTileArrayElement(tile.x, tile.y) == number;
  return count;
}

void measureShelves() {
  int room = 0;
  for (const Furniture* piece : CFurnitureMng::sharedMng()->getM_furnitureObjectIDList())
    room += shopReply::roomFor(piece->getKind(), piece->getType());
  player().beautyProductLimit = room;
}

void takePrize(int kind, int number, int extra) {
  enum { furniture = 1, clothes = 2, material = 3, gold = 5, experience = 6, licence = 7 };
  switch (kind) {
    case furniture: return FurnitureInven::getInstance()->add(number, 1);
    case clothes: return CharacItemsInven::getInstance()->add(ZupUtility::convertNumWithMagicInput(number), extra, 1);
    case material: return LicenseMtrlInven::getInstance()->add(number, 1);
    case gold: return player().addGold(number);
    case experience: return player().addEXP(number);
    case licence: return LicenseInven::getInstance()->add(number);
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

/// The first message to the friend whose shelf was filled again.
void offerMessage(int userId) {
  const Friend owner = cFriendManager::GetInstance()->GetFriendInfoByUserID(userId);
  if (!owner) return;
  ZMPManagerAndroid::getInstance()->m_msgSource = 1;
  ZMPManagerAndroid::getInstance()->m_msgKind = 0;
  PopupPirkoMsg::open(
      {.subKind = 3, .friendKind = owner->nKind, .flag = owner->bMsgBlocked, .memberNo = owner->memberNo});
}

const Replies replies({{"myshopdp", ZupCallBackItem::callBackMyShopDP},
                       {"myitem", ZupCallBackItem::callBackMyShopItem},
                       {"resetcabinet", ZupCallBackItem::callBackResetCabinet},
                       {"bmorder", ZupCallBackBeautyProducts::callBackBeautyProductsOrder},
                       {"bmgather", ZupCallBackBeautyProducts::callBackBeautyProductsgather},
                       {"revivemtrlshelf", ZupCallBackBeautyProducts::callBackReviveMtrlShelf},
                       {"setrevivemtrlshelf", ZupCallBackBeautyProducts::callBackSetReviveMtrlShelf},
                       {"getgoldkey", ZupCallBackMagicBox::callBackGetMagicBox},
                       {"setgoldkey", ZupCallBackMagicBox::callBackSetMagicBox},
                       {"addmagicbox", ZupCallBackMagicBox::callBackBuyMagicBox},
                       {"rewardpoppoint", ZupCallBackPoppoint::callBackRewardPopPoint}});

}  // namespace

void ZupCallBackItem::callBackMyShopDP(const Reply& reply) {
  GameScene* play = ZupUtility::getGameScene();
  if (!play) return;
  if (!reply.ok()) return PopupManager::sharedManager()->pushPopupOneButton(PopupManager::networkLost);
  if (GameSceneDeco* deco = GameSceneDeco::current())
    for (const Reply piece : reply["data"])
      deco->renewDBInfoForFurnitureFuncByPos(piece.at(1).asInt(), piece.at(2).asInt(), piece.at(0).asInt(),
                                             piece.at(3).asText());
  if (reply.echo().asText() == "exitDpMode_true") play->releaseDeco();
  if (const GameSceneDeco* deco = GameSceneDeco::current(); deco && deco->getM_popupCategoryLocation() == 0)
    ZupSendDataItem::callMyShopItem();
  applyTotals(reply["sdata"], {Total::gold, Total::cash});
  measureShelves();
  CFurnitureMng::sharedMng()->ClearFuncFuniCnt();
  CFurnitureMng::sharedMng()->MakeFuncFuniCnt();
}

void ZupCallBackItem::callBackMyShopItem(const Reply& reply) {
  const Reply owned = reply["data"];
  if (!reply.ok() || !owned.isList()) return;
  constexpr int notKept = 1200;
  FurnitureInven& store = *FurnitureInven::getInstance();
  store.clear();
  for (const Reply item : owned) {
    const int number = item.at(0).asInt();
    const int inStore = item.at(1).asInt() - countPutUp(number);
    if (number != notKept && inStore > 0) store.set(number, inStore);
  }
  UIDecoShop::m_sLastStateFurIdx = 0;
  const UIDecoShop* shop = openScreen<UIDecoShop>();
  if (!shop || !shop->isStoreShown) return;
  applyTotals(reply["sdata"], {Total::gold, Total::cash});
  for (const auto show : {&UIDecoShop::setDPList, &UIDecoShop::setLabelGold, &UIDecoShop::setLabelCash})
    tellScreen(show);
}

void ZupCallBackItem::callBackResetCabinet(const Reply& reply) {
  const Reply data = reply["data"];
  Furniture* stand = CFurnitureMng::sharedMng()->getFuncFurnitureWithKeyForDB(data.at(0).asInt());
  if (!reply.ok() || !stand || stand->getKind() != furniture::stand) return;
  EffectManager::addEffectActionGold(static_cast<int>(data.at(1).asInt64()), stand->place());
  stand->setTimeForDB(data.at(2).asInt64());
  CIconFurnitureStandMng::sharedMng()->createIconFurnitureStand(*stand, stand->place());
}

void ZupCallBackBeautyProducts::callBackBeautyProductsOrder(const Reply& reply) {
  // Refused or not, other shelves can be ordered for again.
  player().isBeautyOrderInFlight = false;
  if (GameSceneTouch* selected = selection()) selected->setCallOrder(false);
  if (!reply.ok()) return;
  player().reduceGold(reply["data"].at(2).asAmount());
}

void ZupCallBackBeautyProducts::callBackBeautyProductsgather(const Reply& reply) {
  GameSceneTouch* selected = selection();
  if (!reply.ok() || !selected) return;
  enum Kind { finished = 1, boughtBack = 3 };
  const Reply data = reply["data"];
  const int kind = data.at(1).asInt();
  const int materials = data.at(2).asAmount();
  const int spent = data.at(3).asAmount();
  const int asked = reply.echo().at(0).asAmount();
  const int64_t now = ZupUtility::getCurrentTimeSecond();
  player().reduceCash(spent);
  selected->setOrder(now, Furniture::idle, 0);
  if (materials == 0 && spent == 0) return;
  if (kind == finished)
    EffectManager::addEffectActionMaterial(materials ? materials : asked, selected->selectedPlace() + Point{-5, 22});
  if (kind == boughtBack) selected->setOrder(now, Furniture::orderFinished, asked);
}

void ZupCallBackBeautyProducts::callBackReviveMtrlShelf(const Reply& reply) {
  if (!reply.ok()) return;
  constexpr int thanks = 1000;
  EffectManager::addEffectActionSocialGold(thanks, {200, 100});
  ZupSendDataUser::callSaveActivityArray(thanks, 0, 0, 0, false);
  QuestBook& quests = *QuestBook::getInstance();
  if (quests.IsLiveQuestKind(QuestKind::shelfRevived)) quests.Change_Quest_Value(QuestKind::shelfRevived, 0, 1);
  offerMessage(reply.echo().at(1).asInt());
}

void ZupCallBackBeautyProducts::callBackSetReviveMtrlShelf(const Reply& reply) {
  if (!reply.ok()) return;
  if (Furniture* shelf = CFurnitureMng::sharedMng()->getFurniture(reply.echo().at(0).asInt())) {
    shelf->setTimeForDB(ZupUtility::getCurrentTimeSecond());
    shelf->state = Furniture::orderFinished;
  }
  ZupSendDataTraining::callDataTrainingOrderList(player().userId());
}

void ZupCallBackMagicBox::callBackGetMagicBox(const Reply& reply) {
  if (takeKeys(reply)) player().isGoldKeyGiftPending = player().goldKeyGift > 0;
}

void ZupCallBackMagicBox::callBackSetMagicBox(const Reply& reply) {
  constexpr int goldenKey = 80;
  if (takeKeys(reply)) PopupManager::sharedManager()->pushPopupOneButton(goldenKey);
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

void ZupCallBackPoppoint::callBackRewardPopPoint(const Reply& reply) {
  if (const Reply gold = reply["data"]["gold"]; reply.ok() && !gold.isMissing())
    player().popularityRewardGold = static_cast<int>(gold.asInt64());
}
