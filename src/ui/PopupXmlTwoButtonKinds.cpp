#include <algorithm>
#include <vector>

#include "engine/Director.h"
#include "src/app/Text.h"
#include "src/app/ZupSoundManager.h"
#include "src/data/QuestBook.h"
#include "src/data/ZupGameData.h"
#include "src/data/inventories/WorkInven.h"
#include "src/data/tables/Staff.h"
#include "src/features/commerce/GameSceneGiveGift.h"
#include "src/features/commerce/PopupDailySale.h"
#include "src/features/commerce/UICollectItem.h"
#include "src/features/progress/PopupDailyBonus.h"
#include "src/features/social/QDPopupGuestBook.h"
#include "src/features/social/UIFriendAdd.h"
#include "src/features/staff/UIEmployees.h"
#include "src/net/ZupSendDataBeautyProducts.h"
#include "src/net/ZupSendDataClerk.h"
#include "src/net/ZupSendDataQuest.h"
#include "src/net/ZupSendDataSocial.h"
#include "src/net/ZupSendDataTraining.h"
#include "src/net/ZupSendDataUser.h"
#include "src/net/ZupSendEmployees.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/CIconCollectingMng.h"
#include "src/play/GameSceneUI.h"
#include "src/ui/Ink.h"
#include "src/ui/XmlQuestion.h"
#include "src/ui/cashShops.h"

namespace {

using Popup = PopupXmlTwoButton;
using Subject = Popup::Subject;

ZupGameData& player() { return *ZupGameData::sharedData(); }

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
  play.onStartAddCashGold(cashPage);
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
  QuestBook::getInstance()->SetArrowPosition();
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
  play.unscheduleStateBalloon();
  play.unschedulePlayerInfo();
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

void rejoin(GameScene& play, const Subject&) {
  play.getGameUI()->isRejoinAsked = false;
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
  const TextPlace title{.at = {138, 167}, .color = {255, 255, 255}};
  const TextPlace middle{.at = {138, 100}};
  const TextPlace upper{.at = {138, 118}};
  const TextPlace beneath{.at = {138, 97}};
  const TextPlace none;
  static const std::vector<XmlQuestion> questions = {
      {1, "UI_Resources/popup_gift.xml", "선물하기", "취소", none, none, "", "", 13, 13, showGift, giveGift,
       chooseOtherGift},
      {2, plain, "구입", "취소", title, middle, "MORE CASH", "캐쉬가 충분하지 않아요.\n충전 하시겠어요?", 13, 13,
       nullptr, openCashShop, choosePack},
      {3, plain, "구입", "취소", title, upper, "BUY GOLD", "골드를 구매 하시겠습니까?", 13, 12, showCash, buyGold,
       choosePack},
      {4, plain, "구입", "취소", title, upper, "BUY CASH", "캐시를 구매 하시겠습니까?", 13, 12, showWon, buyCash,
       choosePack},
      {5, plain, "구입", "취소", title, upper, "BUY CASH", "캐시를 구매 하시겠습니까?", 13, 12, showWon,
       buyCashForFriend, choosePack},
      {7, plain, "구입", "취소", title, upper, "BUY SPECIAL CASH", "스페셜 캐시를 구매 하시겠습니까?", 13, 12,
       showWon, buySale, leaveSale},
      {8, plain, "구매", "취소", title, upper, "알바 등록", "알바를 등록하시겠어요?", 13, 12, showJobPrice, learnJob},
      {9, plain, "구매", "취소", title, upper, "점원 구매", "NPC 점원을 구매하시겠어요?", 14, 14, showClerkPrice,
       buyClerk, hireNobody},
      {10, plain, "고용", "취소", title, beneath, "점원 고용", "NPC 점원을 고용하시겠어요?", 14, 14, showRaisersText,
       hireClerk, hireNobody},
      {11, plain, "해고", "취소", title, beneath, "점원 해고", "NPC 점원을 해고하시겠어요?", 14, 12, showRaisersText,
       changeJob, backToStaff},
      {12,
       "UI_Resources/bonus_ok.xml",
       "확인",
       "취소",
       none,
       {.at = {118, 70}},
       "",
       "매일 매일 보상 받고, 최대 7일까지\n연속 방문하면 더 좋은 보상을 받아요.",
       10,
       10,
       [](Popup& popup) { popup.showDailyBonus(); },
       takeDailyBonus},
      {15, plain, "예", "게임종료", title, middle, "로그인", "탈퇴를 철회하시겠습니까?", 11, 10, nullptr, rejoin,
       leaveForGood},
      {16, profile, "정보수정", "취소", none, none, "", ""},
      {17, profile, "완료", "취소", none, none, "", ""},
      {18, profile, "", "취소", none, none, "", ""},
      {19, profile, "친구샵 방문", "취소", none, none, "", ""},
      {20,
       "UI_social/pirko_popup_restoration.xml",
       "되살려주기",
       "취소",
       none,
       {.at = {172, 118}},
       "",
       "친구의 반품된 미용 재료를\n복원시키고 보상을 받으세요!",
       8,
       12,
       showRestoration,
       restoreMaterials},
      {23, plain, "확인", "취소", title, middle, "알림", "피르코톡으로\n초대 메시지를 보내시겠습니까?", 13, 13,
       nullptr, writeMessage, backToFriendAdd, 92},
      {24, plain, "확인", "취소", title, middle, "알림", "피르코톡으로\n요청 메시지를 보내시겠습니까?", 13, 13,
       nullptr, writeMessage, backToFriendAdd, 92},
      {25, plain, "예", "취소", title, middle, "알림", "친구로 추가 하시겠습니까?", 11, 10, nullptr, addWriter,
       nullptr, 100},
      {26, plain, "예", "취소", title, middle, "알림", "메세지를 삭제 하시겠습니까?", 11, 10, nullptr, deleteEntry,
       nullptr, 99},
      {27,
       "UI_Resources/alba_expand_pop1.xml",
       "확인",
       "취소",
       none,
       {.at = {125, 82}},
       "",
       "COST",
       11,
       11,
       showExtension,
       extendJobs,
       choosePack},
  };
  return questions;
}

}  // namespace

const XmlQuestion* XmlQuestion::find(int kind) {
  const auto found =
      std::find_if(questions().begin(), questions().end(), [&](const XmlQuestion& q) { return q.kind == kind; });
  return found == questions().end() ? nullptr : &*found;
}
