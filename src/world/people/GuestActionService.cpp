#include "src/data/NGameData.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/Levels.h"
#include "src/data/tables/Licences.h"
#include "src/world/people/Minds.h"
#include "src/world/people/mindTools.h"

using namespace mind;

namespace {

enum Balloon { callsClerk = 1, thanks = 3, noClerk = 84, wantsAdvice = 19, isDisappointed = 20, needsHelp = 27 };

constexpr int chest = 9;

/// Where the licence lays something on him while he is served: a towel, a pack; 0 for most.
int wrapOf(int step) { return step == massage ? 11 : step == footcare ? 28 : step == spa ? 15 : 0; }

bool needsBareBack(int step) { return step == spa || step == henna; }

void dressFor(GCharacter& guest) {
  constexpr int top[] = {chest, 5, 20, 4, 19};
  CzupCharacter& doll = *guest.m_zupCharacter;
  if (needsBareBack(guest.m_waitService))
    for (const int kind : top) doll.removeClothesWithKind(kind);
  if (const int wrap = wrapOf(guest.m_waitService); wrap && guest.m_license)
    doll.setClothesWithSubParts(wrap, guest.m_license->hair_num);
  if (guest.m_waitService == dry) doll.setClothesWithSubParts(1, guest.m_hairPart);
}

/// In what he came in.
void dressAgain(GCharacter& guest) {
  CzupCharacter& doll = *guest.m_zupCharacter;
  if (const int wrap = wrapOf(guest.m_waitService)) doll.removeClothesWithKind(wrap);
  if (needsBareBack(guest.m_waitService)) doll.setClothesWithSubParts(chest, guest.m_topPart);
}

/// What can be seen of the service from now on.
void showResult(GCharacter& guest) {
  constexpr int wetOfWomen = 270, wetOfMen = 268;
  CzupCharacter& doll = *guest.m_zupCharacter;
  switch (guest.m_waitService) {
    case cut:
    case perm:
    case dye: return;
    case shampoo: doll.setClothesWithSubParts(1, guest.m_sex == man ? wetOfMen : wetOfWomen); return;
    case dry:
      if (guest.m_license && doll.setClothesWithSubParts(1, guest.m_license->hair_num))
        guest.m_hairPart = guest.m_license->hair_num;
      break;
    case tanning: doll.setTanning(true); break;
    case spa: break;  // he shows himself in his towel
    default: dressAgain(guest);
  }
  guest.setEnableFinishAni(true);
}

/// Tanning beds move when somebody begins and when he is done.
void moveBed(const GCharacter& guest) {
  if (Furniture* bed = furnishings().usedBy(guest.m_chaIndex, furniture::tanning)) bed->playAni(true);
}

/// His clerk and he go on where they were.
void recover(GCharacter& guest) {
  guest.m_curAIWork = AI_ALERT_DONE;
  guest.complete(GuestAction::beServed);
  others().Call_Clerk_AlertState(guest.m_chaIndex, 3, guest.m_alertVariant);
}

/// The better the shop's styles go together, the more a customer leaves.
void payStyleBonus(const GCharacter& guest, const Service& service) {
  const int gold = GameDataManager::getBonusList()[NGameData::getInstance()->getShopStyleSet(service.styleSet).state];
  if (gold > 0) ShopRewards::current().styleBonus(guest, gold);
}

}  // namespace

void GuestAction::meetClerk(GCharacter& guest) {
  const int slot = guest.m_chaIndex;
  switch (guest.m_AIState) {
    case callClerk:
      guest.m_clerkNotice = 0;
      if (guest.m_curTargetKind == furniture::sofa) {
        guest.showBalloonNow({.kind = callsClerk, .stays = true});
        guest.takeSeated({20});
      }
      guest.wait(rules().wait_serviceWait, missClerk);
      others().Call_Clerk_Move(guest, AI_MOVETO_GUEST);
      break;
    case missClerk:
      others().Stop_Clerk_Service(guest);
      furnishings().setUnusedForAI_One(guest.m_nextTargetKind, slot);
      guest.m_waitService = stepBefore_;
      guest.complete(waitIsOver);
      break;
    case followClerk:
      guest.removeBalloon();
      disappointments_ = 0;
      guest.wait(rules().motion_moveDelay, goToFurniture);
      others().Call_Clerk_Move(guest, AI_MOVETO_SITSIDE);
      break;
    case goToFurniture:
      furnishings().setUnusedForAI_One(guest.m_curTargetKind, slot);
      guest.m_curTargetKind = guest.m_nextTargetKind;
      guest.m_curAIWork = AI_SERV_MOVE;
      guest.walkTo(guest.m_target, takePlace);
      others().Compute_Service_Order();
      break;
    case takePlace:
      guest.m_curAIWork = AI_SERV_MOVE_DONE;
      if (guest.m_clerkNotice == clerkIsReady) return guest.complete(beServed);
      dressFor(guest);
      if (const Service* service = services::of(guest.m_waitService)) guest.takeSeated(service->pose);
      guest.wait(rules().wait_serviceWait, giveUpOnClerk);
      break;
    case giveUpOnClerk:
      dressAgain(guest);
      guest.showBalloonNow({.kind = noClerk, .stays = true});
      guest.complete(leaveShop);
      break;
  }
}

void GuestAction::startService(GCharacter& guest) {
  const Service* service = services::of(guest.m_waitService);
  if (!service) return guest.complete(leaveShop);
  guest.m_curAIWork = AI_SERV_DOING;
  guest.speech.ClearReplyMent();
  guest.wait(rules().*service->time, endStep);
  dressFor(guest);
  guest.takeSeated(service->pose);
  moveBed(guest);

  bool isSpoilt = false;
  if (!isVisiting()) {
    if (offerAdvice(guest)) return;
    isSpoilt = guest.m_lastAlertService != service->step && happens(rules().chance_accident);
  }
  others().Call_Clerk_Service(guest);
  if (isSpoilt) {
    constexpr int untilItHappens = 5000;
    guest.m_lastAlertService = service->step;
    guest.m_curAIWork = AI_ALERT_CALL;
    guest.wait(untilItHappens, haveAccident);
  } else if (service->talk) {
    guest.speech.CreateMent(service->talk);
  }
}

bool GuestAction::offerAdvice(GCharacter& guest) {
  const bool isHaircut = guest.m_waitService == cut || guest.m_waitService == dye;
  if (guest.m_adviceGiven || !isHaircut || !happens(rules().chance_advice)) return false;
  guest.m_adviceGiven = true;
  guest.m_curAIWork = AI_ADVICE_WAIT;
  guest.showBalloon({.kind = wantsAdvice, .stays = true});
  guest.wait(rules().wait_advice, adviceWasMissed);
  return true;
}

void GuestAction::takeAdvice(GCharacter& guest) {
  if (guest.m_AIState == listenToAdvice) return guest.waitForOthers(listenToAdvice);
  const bool isMissed = guest.m_AIState == adviceWasMissed;
  guest.m_curAIWork = AI_ADVICE_DONE;
  guest.complete(beServed);
  if (isMissed) return guest.showBalloonNow({.kind = isDisappointed});

  constexpr int customers = 1;
  QuestBook::getInstance()->Change_Quest_Value(QuestKind::adviceGiven, customers, 1);
  guest.showBalloonNow({.kind = answerTo(guest.m_adviceResult)});
  payForAdvice(guest, rules().AdviceReward_reward1);
}

void GuestAction::sufferAccident(GCharacter& guest) {
  const Service* service = services::of(guest.m_waitService);
  if (!service) return guest.complete(leaveShop);
  switch (guest.m_AIState) {
    case haveAccident:
      guest.m_alertVariant = random(2);
      others().Call_Clerk_AlertState(guest.m_chaIndex, 1, guest.m_alertVariant);
      guest.takeSeated(service->accident, guest.m_alertVariant);
      guest.showBalloonNow({.kind = needsHelp, .stays = true});
      playSound(13);
      guest.m_curAIWork = AI_ALERT_WAIT;
      guest.wait(rules().wait_accident, accidentWasMissed);
      break;
    case accidentWasMissed:
      others().Call_Clerk_AlertState(guest.m_chaIndex, 2, guest.m_alertVariant);
      guest.takeSeated(service->failure, guest.m_alertVariant);
      guest.showBalloonNow({.kind = isDisappointed, .stays = true});
      playSound(14);
      guest.m_curAIWork = AI_ALERT_DOING;
      guest.wait(5000, calmDown);
      break;
    case calmDown:
      guest.removeBalloon();
      recover(guest);
      break;
    case accidentWasHelped: {
      if (service->questKind)
        QuestBook::getInstance()->Change_Quest_Value(QuestKind::customerHelped, service->questKind, 1);
      guest.showBalloon({.kind = thanks});
      recover(guest);
      const auto [ignored, gold, experience] = rules().accident_reward;
      if (!isVisiting()) ShopRewards::current().reward(guest, gold, experience, false);
      break;
    }
  }
}

void GuestAction::finishStep(GCharacter& guest) {
  others().Stop_Clerk_Service(guest);
  const bool goesOn = guest.m_waitService <= dye || guest.m_waitService == shampoo;
  showResult(guest);
  guest.takeSeated(services::seatOf(guest.m_curTargetKind).rest);
  moveBed(guest);
  guest.m_restTime = 0;
  disappointments_ = 0;
  guest.m_curAIWork = AI_SERV_END_WAIT;
  guest.wait(500, goesOn ? choose : showOff);
  if (!goesOn) return;
  // He is in line for his next step already.
  const int step = guest.m_waitService;
  guest.make_next_serv_AI();
  others().Can_Service_Now(guest);
  guest.m_waitService = step;
}

void GuestAction::finish(GCharacter& guest) {
  if (guest.m_AIState == goHome) {
    guest.m_curAIWork = AI_SERV_END_OUT;
    if (guest.m_waitService == massage || (guest.m_waitService >= footcare && guest.m_waitService <= henna))
      guest.createFinishEffectBodyCare();
    dressAgain(guest);
    return guest.complete(leaveShop);
  }
  const Service* service = services::of(guest.m_waitService);
  if (service) guest.takeSeated(service->showOff);
  if (service && !isVisiting()) payStyleBonus(guest, *service);
  guest.showBalloonNow({.kind = thanks});
  guest.wait(5000, goHome);
}
