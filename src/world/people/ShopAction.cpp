#include "src/data/ZupGameData.h"
#include "src/data/cFriendManager.h"
#include "src/data/inventories/TrainingInven.h"
#include "src/data/quests/QuestBook.h"
#include "src/world/people/Minds.h"
#include "src/world/people/clerkTools.h"

using namespace mind;

namespace {

enum Balloon { saysYes = 2, offersJob = 95, hasNoJob = 98 };
constexpr int rise = 8;

constexpr Pose standing{545};
constexpr Pose ways[] = {{550}, {585}};
constexpr Pose pickUps[] = {{.animation = 45, .isOnce = true}, {.animation = 40, .isOnce = true},
                            {.animation = 50, .isOnce = true}};  // by item

/// Whether the friend who is visited can be asked for a part-time job.
bool canAskForJob() {
  constexpr int mostJobs = 24;
  const Friend owner = cFriendManager::GetInstance()->GetFriendInfoByMemberNo(player().shownMemberNo);
  return owner && !TrainingInven::getInstance()->getSendRequestFriendTraining(owner->nUserID) &&
         owner->nFriendValue2 <= mostJobs &&
         std::ranges::find(player().friendsWithoutJobs, owner->nUserID) == player().friendsWithoutJobs.end();
}

/// The first clerk of a friend's shop is its master.
void offerJob(GCharacter& clerk) {
  if (!isVisiting() || clerk.m_chaIndex != GCharacterManager::most - 1) return;
  if (PlayState::current().popupState != inFront::friendShop || !PlayState::current().partTimeCheck) return;
  PlayState::current().partTimeCheck = false;
  const bool canAsk = TrainingInven::getInstance()->m_bCanRequest = canAskForJob();
  clerk.showBalloon({.kind = canAsk ? offersJob : hasNoJob, .stays = true, .rise = rise});
}

}  // namespace

void ShopAction::ProcessAI(GCharacter& clerk) {
  offerJob(clerk);
  const int step = clerk.m_AIState;
  if (step == 0) return;
  if (step < takeCall || step == goWhereSent) beIdle(clerk);
  else serveItem(clerk);
}

void ShopAction::walkHasFailed(GCharacter& clerk) {
  clerk.m_occupied_char_id = GCharacter::nobody;
  clerk.m_demandKind = clerk.m_walkStyle = 0;
  clerk.m_curAIWork = AI_WAIT;
  clerk.complete(takeCall);
}

void ShopAction::beIdle(GCharacter& clerk) {
  switch (clerk.m_AIState) {
    case wander:
    case goWhereSent:
      if (const auto tile = clerk.m_pendingTarget ? clerk.m_pendingTarget : anyFreeTile(clerk))
        clerk.walkTo(*tile, beginIdling);
      else clerk.complete(beginIdling);
      clerk.m_pendingTarget.reset();
      break;
    case idle:
      clerk.takeEitherWay(ways[random(2)]);
      clerk.wait(rules().wait_wait, idleOn);
      break;
    case idleOn:
      clerk.takeEitherWay(standing);
      clerk.speech.CreateMent(55);
      clerk.wait(rules().wait_wait, idle);
      break;
    default:
      clerk.m_curAIWork = AI_WAIT;
      clerk.takeEitherWay(standing);
      clerk.wait(rules().wait_wait, idle);
  }
}

void ShopAction::serveItem(GCharacter& clerk) {
  switch (clerk.m_AIState) {
    case takeCall:
      // The call itself says how he goes on.
      if (others().Pop_Clerk_Call(clerk, others().Get_Clerk_Call())) return;
      clerk.m_curAIWork = AI_WAIT;
      clerk.complete(wander);
      break;
    case prepareItem:
      clerk.showBalloonNow({.kind = saysYes, .rise = rise});
      clerk.take({.animation = 315, .isOnce = true});
      clerk.complete(pickUpItem);
      break;
    case pickUpItem:
      if (!clerk.isPoseOver()) return;
      clerk.removeBalloon();
      clerk.take(pickUps[std::clamp(clerk.m_demandKind, 1, 3) - 1]);
      playSound(11);
      clerk.complete(bringItem);
      break;
    case bringItem:
      if (!clerk.isPoseOver()) return;
      clerk.m_walkStyle = clerk.m_demandKind;
      clerk.walkTo(clerk.m_target, handOver);
      break;
    case handOver:
      if (others().Complete_Call(clerk.m_occupied_char_id))
        QuestBook::getInstance()->Change_Quest_Value(QuestKind::serviceFinished, clerk.m_demandKind, 1);
      clerk.m_occupied_char_id = GCharacter::nobody;
      clerk.m_demandKind = clerk.m_walkStyle = 0;
      clerk.m_curAIWork = AI_WAIT;
      clerk.takeEitherWay(ways[1]);
      clerk.complete(takeCall);
      break;
  }
}
