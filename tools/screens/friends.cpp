#include "src/data/Account.h"
#include "src/data/ZupGameData.h"
#include "src/data/cFriendManager.h"
#include "src/features/social/PopupFriendEdit.h"
#include "src/features/social/UIFriendList.h"
#include "src/features/social/UIFriendQuick.h"
#include "src/features/social/UIFriendSortMenu.h"
#include "src/features/social/finding/UIFriendAddReward.h"
#include "src/play/callIfOpen.h"
#include "src/play/hud/CPannelFriendShop.h"
#include "src/play/hud/HudFriends.h"
#include "src/ui/messages/popups.h"
#include "tools/screens/Show.h"

namespace {

cFriendManager& store() { return *cFriendManager::GetInstance(); }

/// Adds a friend. What the player can do for friends depends on `number`, so that their cards in a list differ.
Friend meet(int number, const std::string& name, int kind = tFriendInfo::player) {
  const Friend person = store().AddFriend(name, 2000 + number);
  person->nUserID = 2000 + number;
  person->nKind = kind;
  person->nLevel = number * 7 % 60 + 1;
  person->strVisitDate = number % 5 ? "270101080000" : "0";
  person->nVisitedToday = number % 4;
  person->bCanClean = number % 4 == 1;
  person->strCareTime = number % 4 == 2 ? "0" : "270101";
  person->nRelation = number % 3 == 0 ? 2 : 1;
  return person;
}

void know(int people) {
  constexpr const char* names[] = {
      "민지헤어", "바버준", "살롱드소라", "해피네일", "아주아주긴이름의미용실입니다 그리고 조금 더 길게 100% %s 😀",
      "A&B 100%"};
  store().ResetFriendList();
  store().m_vReqFriendList.clear();
  for (int i = 1; i <= people; ++i) {
    const Friend person = meet(i, names[i % 6]);
    store().m_vFaFriendList.push_back(person);
    if ((person->nFavorite = i % 6 == 3)) store().m_vMarkFriendList.push_back(person);
  }
  for (int i = 0; i < people / 6; ++i) {
    store().m_vRecommendFriendList.push_back(meet(people + 1 + i, names[i % 4], tFriendInfo::recommended));
    store().m_vReqFriendList.push_back(meet(people + 9 + i, names[i % 3], tFriendInfo::request));
  }
}

void meetHud(ShowRoom& room) { room.shop.play->addChild(new HudFriends, 6, HudFriends::sceneTag); }
void open() { callIfOpen(&HudFriends::onBtnFriend); }

const Show list("friend-list", [](ShowRoom& room) {
  constexpr Point favourites{116, 185}, requests{191, 185}, edit{347, 184}, remove{390, 216}, close{460, 184},
      no{289, 95};
  room.be(12);
  player().serverTime = "270101120000";
  Account::current().nickname = "프리즈멜";
  meetHud(room);
  know(40);
  open();
  room.picture("many");
  room.stage.drag({440, 100}, {160, 100}, 0.4);
  room.picture("moved", 2);
  room.stage.tap(edit);
  room.picture("sorting");
  room.stage.tap(remove);
  room.picture("removing");
  callIfOpen(&UIFriendList::showFriends);
  PopupFriendEdit::open(*store().m_vFaFriendList[3]);
  room.picture("question");
  room.stage.tap(no);
  room.stage.run(0.5);
  room.stage.tap(favourites);
  room.picture("favourites");
  room.stage.tap(requests);
  room.picture("requests");
  callIfOpen(&HudFriends::BackToGameFromFriendList, true);
  for (const int people : {3, 0}) {
    know(people);
    open();
    room.picture(people ? "few" : "nobody");
    room.stage.tap(favourites);
    room.picture(people ? "few-favourites" : "no-favourites");
    room.stage.tap(close);
    room.stage.run(0.5);
  }
});

const Show rewards("friend-rewards", [](ShowRoom& room) {
  room.be(12);
  for (const int count : {3, 33, 999}) {
    store().m_nAddFriendCnt = store().m_nInviteCnt = count;
    store().m_bAddRewardTaken = {count > 20};
    UIFriendAddReward::open(UIFriendAddReward::friends);
    room.picture("friends-" + std::to_string(count));
    popups::closeAll();
    UIFriendAddReward::open(UIFriendAddReward::invitations);
    room.picture("invitations-" + std::to_string(count));
    callIfOpen(&UIFriendAddReward::setViewRewardPop, 3);
    if (count == 33) room.picture("taken");
    popups::closeAll();
  }
});

const Show strips("friend-strips", [](ShowRoom& room) {
  room.be(12);
  player().serverTime = "270101120000";
  meetHud(room);
  know(7);
  PlayState::current().isVisitingFriend = true;
  room.shop.play->setGamePopupState(inFront::friendShop);
  for (const int owner : {2001, 2004, 2007}) {
    player().shownMemberNo = owner;
    callIfOpen(&HudFriends::hideFriendListQuick);
    callIfOpen(&HudFriends::showFriendListQuick);
    room.picture("between-" + std::to_string(owner));
  }
  callIfOpen(&HudFriends::hideFriendListQuick);
  room.shop.play->addChild(room.shop.play->friendShopPanel(), 6);
  room.shop.play->friendShopPanel()->showFriendShop();
  room.shop.play->friendShopPanel()->showFriendList();
  room.picture("pages");
});

}  // namespace
