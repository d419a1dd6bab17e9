#include "src/world/people/ShopAction.h"

#include "src/data/ZupGameData.h"
#include "src/data/cFriendManager.h"
#include "src/data/inventories/TrainingInven.h"
#include "src/data/quests/QuestBook.h"
#include "src/world/people/mindTools.h"

using namespace mind;

namespace {

constexpr Pose preparing = once(315), thinking{585};
constexpr Pose pickUpPoses[] = {once(45), once(40), once(50)};  // in the order of people::Item

/// Whether the player has given the shop master work with a licence. Finished work counts until the player has
/// collected its experience. Always false in a friend's shop.
bool hasLicenceWork(const GCharacter& clerk) {
  return !isVisitingFriend() && (clerk.Is_Clerk_License() || clerk.Is_Clerk_Collecting());
}

/// Whether the player can ask the owner of this shop for a part-time job.
bool canAskForJob() {
  // An owner who has done more part-time jobs for others has no job to offer. `nFriendValue2` counts them.
  constexpr int maxJobsDone = 24;
  const Friend owner = cFriendManager::GetInstance()->GetFriendInfoByMemberNo(player().shownOwnerMemberNo);
  // getSendRequestFriendTraining() returns null if the player hasn't asked this friend yet.
  return owner && !TrainingInven::getInstance()->getSendRequestFriendTraining(owner->nUserID) &&
         owner->nFriendValue2 <= maxJobsDone &&
         std::ranges::find(player().friendsWithoutJobOffers, owner->nUserID) ==
             player().friendsWithoutJobOffers.end();
}

}  // namespace

/// In a friend's shop, a balloon above the shop master shows whether the player can get a part-time job there. It
/// appears when the player comes, and again after the screen with the jobs has closed.
void ShopAction::showJobOffer(GCharacter& clerk) {
  constexpr int masterSlot = GCharacterManager::maxPeople - 1;  // the master comes first, and gets the last slot
  PlayState& playState = PlayState::current();
  if (!isVisitingFriend() || clerk.m_chaIndex != masterSlot || playState.screenInFront != inFront::friendShop) return;
  if (!std::exchange(playState.isJobOfferDue, false)) return;
  const bool canAsk = TrainingInven::getInstance()->m_bCanRequest = canAskForJob();
  showBalloon(clerk, canAsk ? Balloon::offersJob : Balloon::hasNoJob, /*staysUntilRemoved=*/true);
}

void ShopAction::ProcessAI(GCharacter& clerk) {
  showJobOffer(clerk);
  const int step = clerk.step();
  const bool isIdle = step >= beginIdling && step <= standStill;
  // Pop_Clerk_Call() lets the master bring coffee or the like to the next customer who has asked for it.
  if (isIdle && clerk.canBringItem() && characterManager().Pop_Clerk_Call(clerk, characterManager().Get_Clerk_Call()))
    return;
  // If the player has given the master work with a licence, HairAction decides everything else, like for any other
  // clerk. Without such work, the master just stands around.
  if (step >= answerNextCall && step <= handOver) deliverItem(clerk);
  else if (step == goToTappedTile || ((isIdle || step == wander) && !hasLicenceWork(clerk))) idleWithoutWork(clerk);
  else HairAction::ProcessAI(clerk);
}

void ShopAction::onWalkFailed(GCharacter& clerk) {
  const bool isBringingItem = clerk.m_demandKind != 0;
  const bool isServingCustomer = !clerk.isFree() && !isBringingItem;
  if (isServingCustomer) HairAction::onWalkFailed(clerk);
  else lookForNextCall(clerk);
}

/// Ends the master's current delivery, if there is one, and lets the master answer the next call for an item.
void ShopAction::lookForNextCall(GCharacter& clerk) {
  clerk.m_occupied_char_id = GCharacter::nobody;
  clerk.m_demandKind = clerk.m_walkStyle = 0;
  clerk.continueWith(answerNextCall, AI_WAIT);
}

void ShopAction::idleWithoutWork(GCharacter& clerk) {
  switch (clerk.step()) {
    case wander:
    case goToTappedTile:
      // The player can also send a master who has work. After the walk, `becomeFree` lets this master serve customers
      // again.
      if (const auto tile = clerk.m_pendingTarget ? clerk.m_pendingTarget : randomFreeTile(clerk.m_currTile))
        clerk.walkTo(*tile, hasLicenceWork(clerk) ? int{becomeFree} : int{beginIdling});
      else clerk.continueWith(beginIdling);
      clerk.m_pendingTarget.reset();
      break;
    default: {
      const bool passesTime = clerk.step() == passTime;
      showIdlePose(clerk, passesTime);
      const int next = passesTime ? standStill : passTime;
      // If there is no other clerk, the master has to ask the player for work.
      const bool isAlone = !isVisitingFriend() && characterManager().GetClerkCount() == 0;
      if (isAlone) return clerk.wait(rules().wait_wait, next, askForWorkIfNeeded(clerk));
      if (clerk.isWaitingForWork()) clerk.removeBalloon();
      // In a friend's shop, talk would replace the balloon about the part-time job.
      if (clerk.step() == standStill && !isVisitingFriend()) clerk.speech.CreateMent(Speech::whileIdle);
      clerk.wait(rules().wait_wait, next, AI_WAIT);
    }
  }
}

void ShopAction::deliverItem(GCharacter& clerk) {
  switch (clerk.step()) {
    case answerNextCall:
      // If there is another call, Pop_Clerk_Call() has already named the next step.
      if (characterManager().Pop_Clerk_Call(clerk, characterManager().Get_Clerk_Call())) break;
      clerk.continueWith(wander, AI_WORK_END_MOVE);
      break;
    case prepareItem:
      showBalloon(clerk, Balloon::saysYes);
      clerk.showPose(preparing);
      clerk.continueWith(pickUpItem);
      break;
    case pickUpItem:
      if (!clerk.isPoseOver()) return;
      clerk.removeBalloon();
      clerk.showPose(pickUpPoses[std::clamp<int>(clerk.m_demandKind, coffee, cookie) - 1]);
      playEffect(pickUpSound);
      clerk.continueWith(bringItem);
      break;
    case bringItem:
      if (!clerk.isPoseOver()) return;
      clerk.m_walkStyle = clerk.m_demandKind;
      clerk.walkTo(clerk.m_target, handOver);
      break;
    case handOver:
      if (characterManager().Complete_Call(clerk.m_occupied_char_id))
        QuestBook::getInstance()->Change_Quest_Value(QuestKind::serviceFinished, clerk.m_demandKind, 1);
      clerk.showRandomlyMirrored(thinking);
      lookForNextCall(clerk);
      break;
  }
}
