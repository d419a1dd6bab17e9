#include "src/features/licence/learning/ZupCallBackLicense.h"

#include <set>
#include <utility>

#include "src/app/ClearAtSignOut.h"
#include "src/data/NGameData.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSendDataUser.h"
#include "src/data/applyTotals.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/inventories/LicenseMtrlInven.h"
#include "src/data/inventories/LicenseSetInven.h"
#include "src/data/quests/QuestBook.h"
#include "src/features/licence/learning/PopupLicenseUp.h"
#include "src/features/licence/learning/UILicense.h"
#include "src/features/licence/learning/ZupSendDataLicense.h"
#include "src/net/ZupCallBack.h"
#include "src/play/GameScene.h"
#include "src/play/PlayHost.h"
#include "src/play/callIfOpen.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/play/hud/HudFriends.h"
#include "src/play/hud/QuestGuide.h"
#include "src/play/resyncShop.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/messages/popups.h"
#include "src/ui/messages/refusal.h"

namespace {

const LicenseData* findLicence(const Reply& number) {
  return LicenseManager::getInstance()->getItemByID(number.asInt());
}

std::vector<int> readNumbers(const Reply& list) {
  std::vector<int> numbers;
  for (const Reply number : list)
    if (number.isNumber()) numbers.push_back(number.asInt());
  return numbers;
}

/// Updates the player's gold and cash after a purchase. "data" begins with the gold and the cash that were spent. If
/// the reply also says in "sdata" how much is left of both, that is used instead.
void applySpending(const Reply& reply) {
  const int gold = reply["data"].at(0).asAmount(), cash = reply["data"].at(1).asAmount();
  if (gold == 0 && cash == 0) return;
  if (const Reply left = reply["sdata"]; !left.isMissing()) {
    applyTotalsOrZero(left, {Total::gold, Total::cash});
  } else {
    player().reduceGold(gold);
    player().reduceCash(cash);
  }
}

/// The licence that the player wanted to learn, if that request had no usable reply. Otherwise null. The next list of
/// licences shows whether the server has granted it.
const LicenseData* licenceInDoubt = nullptr;
const ClearAtSignOut clearDoubtAtSignOut([] { licenceInDoubt = nullptr; });

/// The reply to callSlicsale(), which sells clothes immediately.
void callBackSlicsale(const Reply& reply) {
  if (!reply.isReturnOk()) return;
  const bool hasLevelRisen =
      applyListedTotals(reply["data"], {Total::gold, Total::cash, Total::experience, Total::level});
  if (hasLevelRisen) player().LevelUp();
  ZupSendData::saveAP();  // saves the action points, which a new level refills
  PopupManager::sharedManager()->pushPopupOneButton(PopupManager::clothesSold);
}

/// Marks the sets whose reward is ready, as the server says. The licence screen then tells the player about it.
void markReadyForReward(const Reply& sets) {
  for (const Reply set : sets)
    if (auto* ownedSet = LicenseSetInven::getInstance()->get(set.at(0).asInt())) ownedSet->isRewardReady = true;
}

void finishLearning(const LicenseData& licence) {
  callIfOpen(&UILicense::recvMsg_Learn, licence);
  QuestGuide::getInstance()->HideArrowPositon();
  QuestBook::getInstance()->Change_Quest_Value(QuestKind::licenceLearnt, licence.LicenseNum, 1);
}

void reportLevelUp(const LicenseData& licence) {
  QuestBook::getInstance()->Change_Quest_Value(QuestKind::licenceUpgraded, licence.LicenseNum, 1);
}

int levelOf(const LicenseData& licence) {
  const auto* owned = LicenseInven::getInstance()->get(licence.LicenseNum);
  return owned ? owned->level : 0;
}

constexpr char notLearntText[] = "라이선스를 배우지 못했어요.";

/// Call this when the list of the player's licences has been updated. Tells the player whether the licence in doubt
/// was learnt.
void resolveLicenceInDoubt() {
  const LicenseData* licence = std::exchange(licenceInDoubt, nullptr);
  if (licence) levelOf(*licence) > 0 ? finishLearning(*licence) : showRefusal(notLearntText);
}

/// All licences that were ready for the next level when the last notice was shown, each with its level at that time.
/// The notice itself was only about one of them.
std::set<std::pair<int, int>> readyAtLastNotice;
const ClearAtSignOut clearAnnouncedAtSignOut([] { readyAtLastNotice.clear(); });

/// Call this when the player has received a material. Shows a notice about a licence that needs this material and is
/// ready for its next level, unless the licence was already ready at the last notice.
void announceLevelUp(int materialId) {
  const auto* ownedMaterial = LicenseMtrlInven::getInstance()->get(materialId);
  const auto amountNeededBy = [=](const LicenseData& licence) {
    return std::ranges::count(licence.mtrl, materialId);
  };
  // Another licence may have used up this material since the last notice. If the player now has exactly as much as a
  // licence needs, the last piece was missing until now. So this licence can be announced again.
  std::erase_if(readyAtLastNotice, [&](const auto& entry) {
    const LicenseData* licence = LicenseManager::getInstance()->getItemByID(entry.first);
    return licence && ownedMaterial && ownedMaterial->amount == amountNeededBy(*licence);
  });
  if (ZupUtility::getGamePopupState() != inFront::shop || PlayState::current().isFurnishingShop) return;
  if (QuestBook::getInstance()->isTutorialRunning()) return;
  constexpr int anyKind = -1, anyGrade = -1;
  std::set<std::pair<int, int>> readyLicences;
  const LicenseData* licenceToAnnounce = nullptr;
  for (const LicenseData* licence : LicenseInven::getInstance()->getLevelupListByKindGrade(anyKind, anyGrade)) {
    if (!LicenseMtrlInven::getInstance()->missingFor(*licence).empty()) continue;
    const auto& entry = *readyLicences.emplace(licence->LicenseNum, levelOf(*licence)).first;
    if (!licenceToAnnounce && amountNeededBy(*licence) > 0 && !readyAtLastNotice.contains(entry))
      licenceToAnnounce = licence;
  }
  if (!licenceToAnnounce) return;
  readyAtLastNotice = std::move(readyLicences);
  if (PlayState::current().isFriendListOpen)
    callIfOpen(&HudFriends::BackToGameFromFriendList, /*returnsToShop=*/true);
  callIfOpen(&GameSceneUI::closeMenu);
  PopupLicenseUp::open(*licenceToAnnounce);
}

/// Called when it is unknown whether the player has got new materials. On the licence screen, the player was buying
/// them, so the whole shop is loaded again. Materials found while cleaning are free. Loading only the list of
/// materials is then enough, and the player can go on cleaning.
void resyncMaterials() {
  if (findScreen<UILicense>()) resyncShop();
  else ZupSendDataLicenseMtrl::callLicenseMtrlList();
}

/// The handler of each reply. A number is the minimum length of its "data". `harmlessIfLost` and the last function
/// say what to do if the reply gets lost (see net/ZupCallBack.h). With `answered`, the last function isn't called
/// again after a refusal.
const ReplyHandlers handlers({
    {"licensemy", ZupCallBackLicense::callBackLicenseList, harmlessIfLost, ZupSendDataLicense::callLicenseList},
    {"licenselearn", ZupCallBackLicense::callBackLicenseLearn, [] { PlayHost::current().requestPossessions(); }},
    {"licenselevelup", ZupCallBackLicense::callBackLicenseLevelup, 1},
    {"setreward", ZupCallBackLicense::callBackLicenseReward},
    {"setrewardextra", ZupCallBackLicense::callBackSetRewardExtra, 1, ZupSendDataLicense::callLicenseList},
    {"rewardsetlist", ZupCallBackLicense::callBackRewardSetList, harmlessIfLost,
     ZupSendDataLicense::callRewardSetList},
    {"baselicensematerial", ZupCallBackLicense::callBackBaseLicenseMaterial, harmlessIfLost,
     ZupSendDataLicense::callBaseLicenseMaterial, ReplyHandlers::answered},
    {"licensematerialmy", ZupCallBackLicenseMtrl::callBackLicenseMtrlList, harmlessIfLost,
     ZupSendDataLicenseMtrl::callLicenseMtrlList},
    {"licensematerialbuy", ZupCallBackLicenseMtrl::callBackLicenseMtrlBuy, resyncMaterials},
    {"todaymaterial", ZupCallBackLicenseMtrl::callBackTodayLicenseMtrl, harmlessIfLost},
    {"inslicsale", callBackSlicsale, 4},
});

}  // namespace

void ZupCallBackLicense::processForLicenseList(const Reply& licences) {
  for (const Reply licence : licences) LicenseInven::getInstance()->set(licence.at(0).asInt(), licence.at(1).asInt());
}

void ZupCallBackLicense::addGrantedLicence(const LicenseData& licence) {
  LicenseInven::getInstance()->add(licence.LicenseNum);
  LicenseSetInven::getInstance()->addLicense(licence);
}

void ZupCallBackLicense::callBackLicenseList(const Reply& reply) {
  if (!reply.ok() || isVisitingFriend()) return;  // in a friend's shop, LicenseInven holds the friend's licences
  processForLicenseList(ZupCallBack::dataListOf(reply));
  LicenseSetInven::getInstance()->init();
  resolveLicenceInDoubt();
}

void ZupCallBackLicense::onOwnLicencesRestored() {
  LicenseSetInven& sets = *LicenseSetInven::getInstance();
  if (sets.getList().empty()) sets.init();  // the player had left the shop before its licences were known
  popups::callWhenShopIsInFront(resolveLicenceInDoubt);
}

void ZupCallBackLicense::callBackLicenseLearn(const Reply& reply) {
  const LicenseData* licence = findLicence(reply.echo().at(0));
  if (!reply.ok()) {
    if (reply.isInDoubt()) licenceInDoubt = licence;
    return showRefusal(reply, notLearntText);
  }
  if (!licence) return;
  addGrantedLicence(*licence);
  // The gold and cash that were spent, and the sets whose reward is ready
  if (const Reply data = reply["data"]; data.size() == 3) {
    applySpending(reply);
    markReadyForReward(data.at(2));
  }
  finishLearning(*licence);
}

void ZupCallBackLicense::callBackLicenseLevelup(const Reply& reply) {
  const LicenseData* licence = findLicence(reply.echo().at(0));
  if (!reply.ok()) {
    if (licence && reply.isInDoubt())
      // The reply was lost. If the licence has a higher level when the shop has been loaded again, the server has
      // carried out the request.
      afterResyncIfIncreased([=] { return levelOf(*licence); }, [=](int) { reportLevelUp(*licence); });
    return showRefusal(reply, "라이선스를 레벨업하지 못했어요.");
  }
  if (!licence) return;
  // The elements of "data":
  // 0: the licence's new level
  // 1: the materials that were used
  // 2: 1 if the player has also got a new licence
  // 3: the experience that the server gives in addition if there is a new licence
  // 4: the number of the new licence
  // 5: the sets whose reward is ready
  const Reply data = reply["data"];
  for (const Reply used : data.at(1))
    LicenseMtrlInven::getInstance()->consume(used.at(0).asInt(), used.at(1).asAmount());
  const LicenseData* newLicence = findLicence(data.at(4));  // only the highest level brings one
  if (constexpr int granted = 1; data.at(2).asInt() == granted) {
    player().setEXP(player().getM_Exp() + data.at(3).asAmount());
    if (newLicence) addGrantedLicence(*newLicence);
  }
  LicenseInven::getInstance()->upgrade(licence->LicenseNum, data.at(0).asInt());
  markReadyForReward(data.at(5));
  reportLevelUp(*licence);

  // The usual experience for the new licence or the new level, from the table of licences. With it, the player may
  // reach the next level.
  player().addEXP(std::max((newLicence ? newLicence : licence)->fExp, 0));
  applyTotals(reply["sdata"], {Total::hearts});

  if (newLicence) callIfOpen(&UILicense::recvMsg_LevelupNewLicense, *newLicence);
  else callIfOpen(&UILicense::recvMsg_Levelup, *licence);
}

/// Reads the materials that the player is sure to find next while cleaning.
void ZupCallBackLicense::callBackBaseLicenseMaterial(const Reply& reply) {
  if (!reply.ok()) return;
  auto& guaranteed = player().guaranteedMaterials;
  const auto materials = readNumbers(reply["data"]);
  guaranteed.insert(guaranteed.end(), materials.begin(), materials.end());
}

void ZupCallBackLicenseMtrl::callBackLicenseMtrlList(const Reply& reply) {
  if (!reply.ok() || !reply["data"].isList()) return;
  LicenseMtrlInven::getInstance()->clear();  // materials that are used up aren't in the reply
  for (const Reply material : reply["data"])
    if (const int amount = material.at(1).asInt(); amount > 0)
      LicenseMtrlInven::getInstance()->set(material.at(0).asInt(), amount);
  callIfOpen(&UILicense::onReturned);  // updates the cards
}

void ZupCallBackLicenseMtrl::callBackLicenseMtrlBuy(const Reply& reply) {
  if (!reply.ok()) {
    callIfOpen(&UILicense::failMsg_BuyMtrl);
    // Outside the licence screen the material was found while cleaning, and no message is needed.
    if (findScreen<UILicense>()) showRefusal(reply, "재료를 구매하지 못했어요.");
    return;
  }
  if (reply["data"].size() == 2) applySpending(reply);
  const auto bought = readNumbers(reply.echo());
  for (const int material : bought) LicenseMtrlInven::getInstance()->add(material, 1);
  callIfOpen(&UILicense::recvMsg_BuyMtrl);
  // The player only buys several materials on the licence screen, where no notice is shown. So one call is enough.
  if (!bought.empty()) announceLevelUp(bought.back());
}

void ZupCallBackLicenseMtrl::callBackTodayLicenseMtrl(const Reply& reply) {
  if (!reply.ok()) return;
  auto& onSale = NGameData::getInstance()->materialsOnSaleToday;
  for (const int number : readNumbers(reply["data"])) {
    onSale.insert(onSale.begin(), number);
    LicenseMtrlManager& table = *LicenseMtrlManager::getInstance();
    if (const LicenseMtrlData* material = table.getItemByID(number)) table.setItemSaleByIndex(material->index);
  }
}
