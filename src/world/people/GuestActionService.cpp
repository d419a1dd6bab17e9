#include "src/data/NGameData.h"
#include "src/data/inventories/WorkInven.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/Levels.h"
#include "src/data/tables/Licences.h"
#include "src/world/people/GuestAction.h"
#include "src/world/people/mindTools.h"

using namespace mind;

namespace {

/// Moves a tanning bed when the service begins and when it has ended. Does nothing for other furniture.
void moveBed(const GCharacter& guest) {
  if (Furniture* bed = furnitureManager().reservedPiece(guest.m_chaIndex, furniture::tanning)) bed->playAni(true);
}

/// Continues the service after an accident.
void recover(GCharacter& guest) {
  guest.continueWith(GuestAction::beServed, AI_ALERT_DONE);
  characterManager().Call_Clerk_AlertState(guest.m_chaIndex, recovery, guest.m_alertVariant);
}

/// The customer leaves extra gold for the shop's style: the more licences of the same set the clerks are working
/// with, the more gold.
void payStyleBonus(const GCharacter& guest, const ServiceStep& service) {
  const int job = service.paysForBodyCareStyle ? therapist : hairStylist;
  const int gold = GameDataManager::getBonusList()[NGameData::getInstance()->getShopStyleSet(job).state];
  if (gold > 0) ShopRewards::current().giveStyleBonus(guest, gold);
}

/// Shows the result in front of the seat, where the furniture doesn't hide the customer.
void standInFrontOfSeat(GCharacter& guest, const Pose& pose) {
  constexpr Point inFrontOfSeat{0, -13};
  if (pose.animation == 0) return;
  // A nail table doesn't hide the customer, who can stay on the seat.
  if (guest.m_curTargetKind == furniture::nail) return guest.showSeatedPose(pose);
  guest.m_mapPos = GCharacter::dollPosition(guest.m_currTile) + inFrontOfSeat;
  guest.sitDown(pose);  // shows a hop to that place
}

}  // namespace

void GuestAction::meetClerk(GCharacter& guest) {
  constexpr int maxMissedClerks = 3;  // more than one, because clerks may need too long in a large shop
  const int slot = guest.m_chaIndex;
  switch (guest.step()) {
    case callClerk:
      guest.m_clerkNotice = 0;
      if (guest.m_curTargetKind == furniture::sofa) {
        guest.showBalloonInsteadOfReply({.kind = Balloon::callsClerk, .staysUntilRemoved = true});
        guest.showSeatedPose(waving);
      }
      guest.wait(rules().wait_serviceWait, clerkDidNotCome);
      characterManager().Call_Clerk_Move(guest, AI_MOVETO_GUEST);  // lets the clerk come to the customer
      break;
    case clerkDidNotCome:
      characterManager().Stop_Clerk_Service(guest);
      if (guest.m_nextTargetKind != guest.m_curTargetKind)
        furnitureManager().setUnusedForAI_One(guest.m_nextTargetKind, slot);
      guest.m_waitService = previousStep_;
      waitingFor_ = WaitingFor::clerk;
      guest.continueWith(++missedClerks_ < maxMissedClerks ? waitIsOver : leaveAngry);
      break;
    case followClerk:
      guest.removeBalloon();
      hasFailedBefore_ = false;
      missedClerks_ = 0;
      guest.wait(rules().motion_moveDelay, goToFurniture);
      characterManager().Call_Clerk_Move(guest, AI_MOVETO_SITSIDE);
      break;
    case goToFurniture:
      // Releases the old seat. After a swap of seats, the customer may already be sitting on the right one.
      if (guest.m_nextTargetKind != guest.m_curTargetKind)
        furnitureManager().setUnusedForAI_One(guest.m_curTargetKind, slot);
      guest.m_curTargetKind = guest.m_nextTargetKind;
      // `m_target` is the seat that reserveClerkAndSeat() has reserved.
      guest.walkToSeat(guest.m_target, sitDownForService, AI_SERV_MOVE);
      characterManager().Compute_Service_Order();
      break;
    case sitDownForService: {
      constexpr int sitDownTime = 350;  // milliseconds
      const bool isClerkReady = guest.m_clerkNotice == clerkIsReady;
      guest.dressForService();
      if (const ServiceStep* service = services::of(guest.m_waitService)) guest.sitDown(service->pose);
      guest.wait(isClerkReady ? sitDownTime : rules().wait_serviceWait, isClerkReady ? beServed : giveUpOnClerk,
                 AI_SERV_MOVE_DONE);
      break;
    }
    case giveUpOnClerk:
      guest.wearOwnClothes();
      guest.showBalloonInsteadOfReply({.kind = Balloon::foundNoClerk, .staysUntilRemoved = true});
      guest.continueWith(leaveShop);
      break;
  }
}

void GuestAction::startService(GCharacter& guest) {
  const ServiceStep* service = services::of(guest.m_waitService);
  if (!service) return guest.continueWith(leaveShop);
  guest.speech.ClearReplyMent();
  guest.wait(rules().*service->customerTime, endStep, AI_SERV_DOING);
  guest.dressForService();
  guest.showSeatedPose(service->pose);
  moveBed(guest);

  bool willHaveAccident = false;
  if (!isVisitingFriend()) {
    if (askForAdvice(guest)) return;
    willHaveAccident = lastAccident_ != service->step && happensByChance(rules().chance_accident);
  }
  characterManager().Call_Clerk_Service(guest);
  if (willHaveAccident) {
    constexpr int timeUntilAccident = 5000;  // milliseconds
    lastAccident_ = service->step;
    guest.wait(timeUntilAccident, haveAccident, AI_ALERT_CALL);
  } else if (service->customerTalk && !(service->clerkTalk && random(2))) {
    // If the clerk can talk, too, the customer only starts half of the conversations.
    guest.speech.CreateMent(service->customerTalk);
  }
}

bool GuestAction::askForAdvice(GCharacter& guest) {
  const bool isHaircut = guest.m_waitService == cut || guest.m_waitService == dye;
  if (guest.m_adviceGiven || !isHaircut || !happensByChance(rules().chance_advice)) return false;
  guest.m_adviceGiven = true;
  guest.showBalloon({.kind = Balloon::wantsAdvice, .staysUntilRemoved = true});
  guest.wait(rules().wait_advice, adviceWasMissed, AI_ADVICE_WAIT);
  return true;
}

void GuestAction::takeAdvice(GCharacter& guest) {
  if (guest.step() == listenToAdvice) return guest.waitIndefinitely(listenToAdvice);
  const bool isMissed = guest.step() == adviceWasMissed;
  guest.continueWith(beServed, AI_ADVICE_DONE);
  if (isMissed) return guest.showBalloonInsteadOfReply({.kind = Balloon::isDisappointed});

  constexpr int adviceToCustomer = 1;  // quests count advice to customers (1) and to passers-by (2) separately
  QuestBook::getInstance()->Change_Quest_Value(QuestKind::adviceGiven, adviceToCustomer, 1);
  guest.showBalloonInsteadOfReply({.kind = balloonForAdvice(guest.m_adviceResult)});
  rewardAdvice(guest, /*rewardForGoodAdvice=*/rules().AdviceReward_reward1);
}

void GuestAction::sufferAccident(GCharacter& guest) {
  constexpr int calmDownTime = 5000;  // milliseconds
  const ServiceStep* service = services::of(guest.m_waitService);
  if (!service) return guest.continueWith(leaveShop);
  switch (guest.step()) {
    case haveAccident:
      guest.m_alertVariant = random(2);
      characterManager().Call_Clerk_AlertState(guest.m_chaIndex, accident, guest.m_alertVariant);
      guest.showSeatedPose(service->accidentPose, guest.m_alertVariant);
      guest.showBalloonInsteadOfReply({.kind = Balloon::needsHelp, .staysUntilRemoved = true});
      playEffect(accidentSound);
      guest.wait(rules().wait_accident, accidentWasMissed, AI_ALERT_WAIT);
      break;
    case accidentWasMissed:
      characterManager().Call_Clerk_AlertState(guest.m_chaIndex, failure, guest.m_alertVariant);
      guest.showSeatedPose(service->failurePose, guest.m_alertVariant);
      guest.showBalloonInsteadOfReply({.kind = Balloon::isDisappointed, .staysUntilRemoved = true});
      playEffect(failureSound);
      guest.wait(calmDownTime, calmDown, AI_ALERT_DOING);
      break;
    case calmDown:
      guest.removeBalloon();
      recover(guest);
      break;
    case accidentWasHelped: {
      if (service->questKind)
        QuestBook::getInstance()->Change_Quest_Value(QuestKind::customerHelped, service->questKind, 1);
      guest.showBalloon({.kind = Balloon::thanks});
      recover(guest);
      // The rules also contain popularity, but the player only gets gold and experience for this help.
      const auto [unusedPopularity, gold, experience] = rules().accident_reward;
      if (!isVisitingFriend()) ShopRewards::current().giveReward(guest, gold, experience, /*saveNow=*/false);
      break;
    }
  }
}

void GuestAction::finishStep(GCharacter& guest) {
  characterManager().Stop_Clerk_Service(guest);
  guest.showResult();
  guest.showSeatedPose(services::seatOf(guest.m_curTargetKind).restPose);
  moveBed(guest);
  guest.m_restTime = 0;
  hasFailedBefore_ = false;

  // The customer joins the queue for the next step immediately. But `m_waitService` stays the finished step until the
  // next one begins.
  const int finishedStep = guest.m_waitService;
  guest.make_next_serv_AI();  // goes on to the next step of the service
  const bool hasNextStep = guest.m_waitService != finished;
  if (hasNextStep) characterManager().Can_Service_Now(guest);  // joins the queue
  guest.m_waitService = finishedStep;
  guest.wait(rules().guestWaitShort, hasNextStep ? seekService : presentResult, AI_SERV_END_WAIT);
}

void GuestAction::endVisit(GCharacter& guest) {
  if (guest.step() == goHome) {
    guest.createFinishEffectBodyCare();
    guest.wearOwnClothes();
    return guest.continueWith(leaveShop, AI_SERV_END_OUT);
  }
  constexpr int timeToShowResult = 5000;  // milliseconds
  if (const ServiceStep* service = services::of(guest.m_waitService)) {
    standInFrontOfSeat(guest, service->resultPose);
    if (!isVisitingFriend()) {
      payStyleBonus(guest, *service);
      if (guest.m_license) WorkInven::getInstance()->onCustomerLeft(guest.m_license->LicenseNum);
    }
  }
  guest.showBalloonInsteadOfReply({.kind = Balloon::thanks});
  guest.wait(timeToShowResult, goHome);
}
