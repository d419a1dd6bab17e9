#include <algorithm>
#include <deque>
#include <functional>

#include "src/app/ClearAtSignOut.h"
#include "src/data/NGameData.h"
#include "src/data/ZupGameData.h"
#include "src/data/inventories/FurnitureInven.h"
#include "src/data/inventories/LicenseSetInven.h"
#include "src/data/quests/QuestBook.h"
#include "src/features/licence/learning/PopupLicense.h"
#include "src/features/licence/learning/PopupLicenseSet.h"
#include "src/features/licence/learning/ZupCallBackLicense.h"
#include "src/features/licence/learning/ZupSendDataLicense.h"
#include "src/features/licence/magazine/UIBeautyMagazine.h"
#include "src/features/licence/magazine/claimSetReward.h"
#include "src/play/callIfOpen.h"
#include "src/play/hud/QuestGuide.h"
#include "src/ui/messages/popups.h"
#include "src/ui/messages/refusal.h"

// What happens after the player has requested the reward for a set. First comes the reward itself. If it is the first
// licence of another set, the magazine gets a new page. At the end there may be a bonus, an extra licence. Each step
// waits until the player has closed the pop-up of the one before.

namespace {

void reportToQuests(int questKind, int licenceId) {
  QuestBook::getInstance()->Change_Quest_Value(questKind, licenceId, 1);
}

/// The sets whose bonus was requested, the oldest request first. The replies don't name the set, so each reply counts
/// for the oldest request.
std::deque<int> pendingBonusSets;
const ClearAtSignOut atSignOut([] { pendingBonusSets.clear(); });

void requestBonus(int licenceSetId) {
  pendingBonusSets.push_back(licenceSetId);
  countBonusAttempt(licenceSetId);
  ZupSendDataLicense::callSetRewardExtra(licenceSetId);
}

/// If the licence is the first one of its set, tells the player about the new page in the magazine. Then calls
/// `onClosed`.
void showNewPage(const LicenseData& licence, const std::function<void()>& onClosed) {
  InvenLicenseSetInfo* set = LicenseSetInven::getInstance()->get(licence.SetNum);
  if (!set || !set->wasJustBegun) return onClosed();
  set->wasJustBegun = false;
  callIfOpen(&UIBeautyMagazine::openAtSet, set->number);
  PopupLicenseSet::open(PopupLicenseSet::pageAdded, *set->row, onClosed);
}

}  // namespace

void ZupCallBackLicense::callBackLicenseReward(const Reply& reply) {
  const int rewardNumber = reply.echo().at(0).asInt(), licenceSetId = findSetOfClaimedReward(rewardNumber);
  const auto continueWithBonus = [licenceSetId] { requestBonus(licenceSetId); };
  if (!reply.ok()) {
    ZupSendDataLicense::callRewardSetList();  // the player may have received it earlier
    return showRefusal(reply, "보상을 받지 못했어요.");
  }
  NGameData::getInstance()->setsWithTakenReward.push_back(licenceSetId);
  reportToQuests(QuestKind::licenceSetRewardTaken, /*licenceId=*/0);

  if (reply.echo().at(1).asInt() == MSG_REWARD_FURNITURE) {
    const Reply grantedPiece = reply["data"].at(0);  // may be missing; then the requested reward counts
    FurnitureInven::getInstance()->addAmount(grantedPiece.isNumber() ? grantedPiece.asInt() : rewardNumber);
    // The pop-up always shows the requested piece.
    if (const auto* piece = FurnituresManager::getInstance()->getItemByID(rewardNumber))
      PopupLicenseSet::showReceivedFurniture(*piece, continueWithBonus);
  } else if (const auto* licence = LicenseManager::getInstance()->getItemByID(rewardNumber)) {
    addGrantedLicence(*licence);
    player().addEXP(std::max(licence->fExp, 0));
    QuestGuide::getInstance()->HideArrowPositon();
    reportToQuests(QuestKind::licenceLearnt, rewardNumber);
    PopupLicense::open(PopupLicense::legend, licence, [=] { showNewPage(*licence, continueWithBonus); });
  }
  callIfOpen(&UIBeautyMagazine::refresh);
}

void ZupCallBackLicense::callBackSetRewardExtra(const Reply& reply) {
  if (!pendingBonusSets.empty()) {
    if (reply.ok()) endBonusAttempts(pendingBonusSets.front());
    pendingBonusSets.pop_front();
  }
  if (!reply.ok()) return;
  const auto* bonus = LicenseManager::getInstance()->getItemByID(reply["data"].at(0).asInt());
  // After a restart, the game may have requested the same bonus for the second time. If the player got it the first
  // time, the message that there is no bonus would be wrong. So it is only shown while the magazine is open.
  if (!bonus && !findScreen<UIBeautyMagazine>()) return;
  if (!bonus) return PopupLicense::open(PopupLicense::noBonus, nullptr, [] {});
  addGrantedLicence(*bonus);
  callIfOpen(&UIBeautyMagazine::refresh);
  PopupLicense::open(PopupLicense::bonus, bonus, [=] { showNewPage(*bonus, [] {}); });
}

/// Also requests each bonus that is still due, for example because the game was closed too early.
void ZupCallBackLicense::callBackRewardSetList(const Reply& reply) {
  if (!reply.ok()) return;
  auto& rewarded = NGameData::getInstance()->setsWithTakenReward;
  rewarded.clear();
  for (const Reply set : reply["data"])
    if (set.isNumber()) rewarded.push_back(set.asInt());
  callIfOpen(&UIBeautyMagazine::refresh);
  for (const int licenceSetId : rewarded)
    if (isBonusDue(licenceSetId))
      popups::callWhenShopIsInFront([licenceSetId] {
        if (isBonusDue(licenceSetId) && !std::ranges::count(pendingBonusSets, licenceSetId))
          requestBonus(licenceSetId);
      });
}
