#include <algorithm>
#include <vector>

#include "engine/Director.h"
#include "src/app/Text.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSendDataUser.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/inventories/WorkInven.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/quests/ZupSendDataQuest.h"
#include "src/data/tables/Staff.h"
#include "src/features/commerce/GameSceneGiveGift.h"
#include "src/features/commerce/PopupDailySale.h"
#include "src/features/commerce/UICollectItem.h"
#include "src/features/commerce/cashShops.h"
#include "src/features/licence/ZupSendDataBeautyProducts.h"
#include "src/features/progress/PopupDailyBonus.h"
#include "src/features/social/QDPopupGuestBook.h"
#include "src/features/social/UIFriendAdd.h"
#include "src/features/social/ZupSendDataSocial.h"
#include "src/features/staff/UIEmployees.h"
#include "src/features/staff/ZupSendDataClerk.h"
#include "src/features/staff/ZupSendDataTraining.h"
#include "src/features/staff/ZupSendEmployees.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/Prompts.h"
#include "src/play/balloons/CIconCollectingMng.h"
#include "src/play/guests/Guests.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/play/hud/QuestGuide.h"
#include "src/ui/Ink.h"
#include "src/ui/Screen.h"
#include "src/ui/XmlQuestion.h"

namespace {

using Popup = PopupXmlTwoButton;
using Subject = Popup::Subject;

void playBought() {
  constexpr int bought = 4;
  ZupSoundManager::sharedData()->PlaySoundEffecIdx(bought);
}

// Answers

void giveGift(GameScene& play, const Subject& subject) {
  ZupSendDataClerk::callMyClerkGift(player().giftClerk, subject.id);
  play.tell(&GameSceneGiveGift::setItemSelect, false);
}

void chooseOtherGift(GameScene& play, const Subject&) { play.tell(&GameSceneGiveGift::setItemSelect, false); }

void openCashShop(GameScene& play, const Subject&) {
  constexpr int cashPage = 0;
  if (auto* shop = play.childByTag<CPannelAddCashGoldNew>(CPannelAddCashGoldNew::sceneTag)) {
    shop->selectTab(cashPage);
    return shop->setItemSelect(false);
  }
  play.removeChildByTag(UICollectItem::sceneTag);
  Screen::open(inFront::cashShop, {cashPage});
}

void choosePack(GameScene& play, const Subject&) { cashShops::choose(play); }

void buyGold(GameScene& play, const Subject&) {
  ZupSendDataUser::callBuyGold();
  cashShops::choose(play);
}

void buyCash(GameScene& play, const Subject&) {
  play.tell(&CPannelAddCashGoldNew::chargeCahsGold, true);
  cashShops::choose(play);
}

void buyCashForFriend(GameScene& play, const Subject&) {
  play.tell(&CPannelAddCashGoldGift::chargeCahsGold, true);
  cashShops::choose(play);
}

void buySale(GameScene& play, const Subject&) { play.tell(&PopupDailySale::chargeCahsGold, true); }

void leaveSale(GameScene& play, const Subject&) { play.tell(&PopupDailySale::setItemSelect, false); }

void learnJob(GameScene&, const Subject& subject) {
  playBought();
  ZupSendDataTraining::callDataTrainingBuy(subject.id);
}

void backToStaff(GameScene& play, const Subject&) { play.tell(&UIEmployees::setPolling, true); }

/// Whoever comes or goes, finished work is handed in first.
void collectWork(GameScene& play) {
  backToStaff(play, {});
  WorkInven::getInstance()->BackCollectingWork();
  CIconCollectingMng::sharedMng()->DeleteIconAll();
}

void pointArrow(int step) {
  QuestBook::getInstance()->setArrowStep(step);
  QuestGuide::getInstance()->SetArrowPosition();
}

void buyClerk(GameScene& play, const Subject& subject) {
  collectWork(play);
  if (const NpcData* npc = NpcManager::getInstance()->getItemByNpcID(subject.id))
    ZupSendEmployees::callDataEmployees(*npc, subject.slot);
  playBought();
  pointArrow(0);
}

void changeJob(GameScene& play, const Subject& subject) {
  collectWork(play);
  play.guests()->unscheduleStateBalloon();
  play.prompts()->unschedulePlayerInfo();
  ZupSendEmployees::callDataClerkJobChange(subject.clerk, subject.value, subject.slot);
}

void hireClerk(GameScene& play, const Subject& subject) {
  changeJob(play, subject);
  pointArrow(1);
}

void hireNobody(GameScene& play, const Subject& subject) {
  backToStaff(play, subject);
  pointArrow(0);
}

void takeDailyBonus(GameScene& play, const Subject&) {
  ZupSendDataQuest::callMyDailyBonus();
  play.tell(&PopupDailyBonus::BackToGamePlay);
  play.removeChildByTag(CPannelAddCashGoldNew::sceneTag);
  play.getGameUI()->addMainMenuTouchDelegate();
  play.setGamePopupState(1, true, true, false);
  player().setIsMonthSale(true);
  ZupSendDataUser::callGiftCashThank();
}

void rejoin(GameScene&, const Subject&) {
  PlayState::current().isRejoinAsked = false;
  ZupSendDataSocial::callGameRejoingame();
}

void leaveForGood(GameScene&, const Subject&) {
  ZMPManagerAndroid::getInstance()->gotoUnregister();
  director::end();
}

void restoreMaterials(GameScene&, const Subject& subject) {
  ZupSendDataBeautyProducts::callDataReviveMtrlShelf(subject.value);
}

void writeMessage(GameScene& play, const Subject& subject) {
  play.tell(&UIFriendAdd::setControlEnable, true);
  PopupPirkoMsg::open(subject.message);
}

void backToFriendAdd(GameScene& play, const Subject&) { play.tell(&UIFriendAdd::setControlEnable, true); }

void addWriter(GameScene& play, const Subject& subject) {
  play.tell(&QDPopupGuestBook::addFriendGuestBook, subject.text);
}

void deleteEntry(GameScene& play, const Subject& subject) {
  play.tell(&QDPopupGuestBook::deleteGuestBookMessage, subject.text);
}

void extendJobs(GameScene& play, const Subject&) {
  ZupSendDataTraining::callDataTrainingOrderExpand();
  cashShops::choose(play);
}

// What some show beside their texts

constexpr Point priceIcon{118, 88};

void showGift(Popup& popup) {
  popup.addText(popup.subject().name, 10, {101, 44, 13}, {210, 215});
  popup.addPicture("UI_Resources/NpcGift/" + popup.subject().image, "", {120, 60})->setAnchor({0, 0});
  popup.addText(popup.subject().text, 13, ink::brown, {138, 130});
}

void showWon(Popup& popup) { popup.addText("\\ " + IntToStr(popup.subject().won), 13, ink::brown, {138, 88}); }

void showCash(Popup& popup) { popup.addPrice(popup.subject().cash, "cash_m", priceIcon); }

void showJobPrice(Popup& popup) {
  const int type = popup.subject().priceType;
  popup.addPrice(popup.subject().price, type == 1 ? "gold_m" : type == 2 ? "cash_m" : "heart_m-hd", priceIcon);
}

void showClerkPrice(Popup& popup) {
  popup.addPrice(popup.subject().price, popup.subject().priceType == 1 ? "gold_m" : "cash_m", priceIcon);
}

void showRaisersText(Popup& popup) { popup.addText(popup.subject().text, 12, ink::brown, {138, 120}); }

void showRestoration(Popup& popup) {
  popup.showGuide();
  popup.addText("1000", 11, {}, {180, 80});
}

void showExtension(Popup& popup) {
  popup.addText(popup.subject().name + "을 구매하시겠습니까?", 11, ink::brown, {139, 62});
  popup.addText(IntToStr(popup.subject().cash), 11, ink::brown, {164, 82});
}

constexpr char plain[] = "UI_Resources/popup_non.xml";
constexpr char profile[] = "UI_social/pirko_profile_popup.xml";

const std::vector<XmlQuestion>& questions() {
  const TextPlace heading{.at = {138, 167}, .color = {255, 255, 255}};
  const TextPlace middle{.at = {138, 100}};
  const TextPlace upper{.at = {138, 118}};
  const TextPlace beneath{.at = {138, 97}};
  static const std::vector<XmlQuestion> questions = {
      {.kind = 1,
       .script = "UI_Resources/popup_gift.xml",
       .show = showGift,
       .ok = {"선물하기", giveGift},
       .cancel = {"취소", chooseOtherGift}},
      {.kind = 2,
       .script = plain,
       .title = {heading, "MORE CASH", 13},
       .message = {middle, "캐쉬가 충분하지 않아요.\n충전 하시겠어요?", 13},
       .ok = {"구입", openCashShop},
       .cancel = {"취소", choosePack}},
      {.kind = 3,
       .script = plain,
       .title = {heading, "BUY GOLD", 13},
       .message = {upper, "골드를 구매 하시겠습니까?", 12},
       .show = showCash,
       .ok = {"구입", buyGold},
       .cancel = {"취소", choosePack}},
      {.kind = 4,
       .script = plain,
       .title = {heading, "BUY CASH", 13},
       .message = {upper, "캐시를 구매 하시겠습니까?", 12},
       .show = showWon,
       .ok = {"구입", buyCash},
       .cancel = {"취소", choosePack}},
      {.kind = 5,
       .script = plain,
       .title = {heading, "BUY CASH", 13},
       .message = {upper, "캐시를 구매 하시겠습니까?", 12},
       .show = showWon,
       .ok = {"구입", buyCashForFriend},
       .cancel = {"취소", choosePack}},
      {.kind = 7,
       .script = plain,
       .title = {heading, "BUY SPECIAL CASH", 13},
       .message = {upper, "스페셜 캐시를 구매 하시겠습니까?", 12},
       .show = showWon,
       .ok = {"구입", buySale},
       .cancel = {"취소", leaveSale}},
      {.kind = 8,
       .script = plain,
       .title = {heading, "알바 등록", 13},
       .message = {upper, "알바를 등록하시겠어요?", 12},
       .show = showJobPrice,
       .ok = {"구매", learnJob},
       .cancel = {"취소"}},
      {.kind = 9,
       .script = plain,
       .title = {heading, "점원 구매", 14},
       .message = {upper, "NPC 점원을 구매하시겠어요?", 14},
       .show = showClerkPrice,
       .ok = {"구매", buyClerk},
       .cancel = {"취소", hireNobody}},
      {.kind = 10,
       .script = plain,
       .title = {heading, "점원 고용", 14},
       .message = {beneath, "NPC 점원을 고용하시겠어요?", 14},
       .show = showRaisersText,
       .ok = {"고용", hireClerk},
       .cancel = {"취소", hireNobody}},
      {.kind = 11,
       .script = plain,
       .title = {heading, "점원 해고", 14},
       .message = {beneath, "NPC 점원을 해고하시겠어요?", 12},
       .show = showRaisersText,
       .ok = {"해고", changeJob},
       .cancel = {"취소", backToStaff}},
      {.kind = 12,
       .script = "UI_Resources/bonus_ok.xml",
       .message = {{.at = {118, 70}}, "매일 매일 보상 받고, 최대 7일까지\n연속 방문하면 더 좋은 보상을 받아요."},
       .show = [](Popup& popup) { popup.showDailyBonus(); },
       .ok = {"확인", takeDailyBonus},
       .cancel = {"취소"}},
      {.kind = 15,
       .script = plain,
       .title = {heading, "로그인", 11},
       .message = {middle, "탈퇴를 철회하시겠습니까?"},
       .ok = {"예", rejoin},
       .cancel = {"게임종료", leaveForGood}},
      {.kind = 16, .script = profile, .ok = {"정보수정"}, .cancel = {"취소"}},
      {.kind = 17, .script = profile, .ok = {"완료"}, .cancel = {"취소"}},
      {.kind = 18, .script = profile, .ok = {""}, .cancel = {"취소"}},
      {.kind = 19, .script = profile, .ok = {"친구샵 방문"}, .cancel = {"취소"}},
      {.kind = 20,
       .script = "UI_social/pirko_popup_restoration.xml",
       .message = {{.at = {172, 118}}, "친구의 반품된 미용 재료를\n복원시키고 보상을 받으세요!", 12},
       .show = showRestoration,
       .ok = {"되살려주기", restoreMaterials},
       .cancel = {"취소"}},
      {.kind = 23,
       .script = plain,
       .title = {heading, "알림", 13},
       .message = {middle, "피르코톡으로\n초대 메시지를 보내시겠습니까?", 13},
       .ok = {"확인", writeMessage},
       .cancel = {"취소", backToFriendAdd},
       .state = 92},
      {.kind = 24,
       .script = plain,
       .title = {heading, "알림", 13},
       .message = {middle, "피르코톡으로\n요청 메시지를 보내시겠습니까?", 13},
       .ok = {"확인", writeMessage},
       .cancel = {"취소", backToFriendAdd},
       .state = 92},
      {.kind = 25,
       .script = plain,
       .title = {heading, "알림", 11},
       .message = {middle, "친구로 추가 하시겠습니까?"},
       .ok = {"예", addWriter},
       .cancel = {"취소"},
       .state = 100},
      {.kind = 26,
       .script = plain,
       .title = {heading, "알림", 11},
       .message = {middle, "메세지를 삭제 하시겠습니까?"},
       .ok = {"예", deleteEntry},
       .cancel = {"취소"},
       .state = 99},
      {.kind = 27,
       .script = "UI_Resources/alba_expand_pop1.xml",
       .message = {{.at = {125, 82}}, "COST", 11},
       .show = showExtension,
       .ok = {"확인", extendJobs},
       .cancel = {"취소", choosePack}},
  };
  return questions;
}

}  // namespace

const XmlQuestion* XmlQuestion::find(int kind) {
  const auto found =
      std::find_if(questions().begin(), questions().end(), [&](const XmlQuestion& q) { return q.kind == kind; });
  return found == questions().end() ? nullptr : &*found;
}
