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
#include "tools/screens/Gallery.h"

namespace {

cFriendManager& friendManager() { return *cFriendManager::GetInstance(); }

/// Adds a friend. What the player can do for the friend depends on `number`, so that the cards in a list differ.
Friend addFriend(int number, const std::string& name, int kind = tFriendInfo::gameFriend) {
  const Friend person = friendManager().AddFriend(name, 2000 + number);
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

void fillFriendLists(int people) {
  constexpr const char* names[] = {
      "민지헤어", "바버준", "살롱드소라", "해피네일", "아주아주긴이름의미용실입니다 그리고 조금 더 길게 100% %s 😀",
      "A&B 100%"};
  friendManager().ResetFriendList();
  friendManager().m_vReqFriendList.clear();
  for (int i = 1; i <= people; ++i) {
    const Friend person = addFriend(i, names[i % 6]);
    friendManager().m_vFaFriendList.push_back(person);
    if ((person->nFavorite = i % 6 == 3)) friendManager().m_vMarkFriendList.push_back(person);
  }
  for (int i = 0; i < people / 6; ++i) {
    friendManager().m_vRecommendFriendList.push_back(
        addFriend(people + 1 + i, names[i % 4], tFriendInfo::recommended));
    friendManager().m_vReqFriendList.push_back(addFriend(people + 9 + i, names[i % 3], tFriendInfo::wantsFriendship));
  }
}

void addFriendsToHud(Gallery& gallery) { gallery.shop.play->addChild(new HudFriends, 6, HudFriends::screenState); }
void openFriendList() { callIfOpen(&HudFriends::onBtnFriend); }

const GallerySection list("friend-list", [](Gallery& gallery) {
  constexpr Point favourites{116, 185}, requests{191, 185}, edit{347, 184}, remove{390, 216}, close{460, 184},
      no{289, 95};
  gallery.prepareShop(12);
  player().serverTime = "270101120000";
  Account::current().nickname = "프리즈멜";
  addFriendsToHud(gallery);
  fillFriendLists(40);
  openFriendList();
  gallery.savePicture("many");
  gallery.stage.drag({440, 100}, {160, 100}, 0.4);
  gallery.savePicture("moved", 2);
  gallery.stage.tap(edit);
  gallery.savePicture("sorting");
  gallery.stage.tap(remove);
  gallery.savePicture("removing");
  callIfOpen(&UIFriendList::updateCards);
  PopupFriendEdit::askToDelete(*friendManager().m_vFaFriendList[3]);
  gallery.savePicture("question");
  gallery.stage.tap(no);
  gallery.stage.run(0.5);
  gallery.stage.tap(favourites);
  gallery.savePicture("favourites");
  gallery.stage.tap(requests);
  gallery.savePicture("requests");
  callIfOpen(&HudFriends::BackToGameFromFriendList, true);
  for (const int people : {3, 0}) {
    fillFriendLists(people);
    openFriendList();
    gallery.savePicture(people ? "few" : "nobody");
    gallery.stage.tap(favourites);
    gallery.savePicture(people ? "few-favourites" : "no-favourites");
    gallery.stage.tap(close);
    gallery.stage.run(0.5);
  }
});

const GallerySection rewards("friend-rewards", [](Gallery& gallery) {
  gallery.prepareShop(12);
  for (const int count : {3, 33, 999}) {
    friendManager().m_nAddFriendCnt = friendManager().m_nInviteCnt = count;
    friendManager().m_bAddRewardTaken = {count > 20};
    UIFriendAddReward::open(UIFriendAddReward::friends);
    gallery.savePicture("friends-" + std::to_string(count));
    popups::closeAll();
    UIFriendAddReward::open(UIFriendAddReward::invitations);
    gallery.savePicture("invitations-" + std::to_string(count));
    callIfOpen(&UIFriendAddReward::setViewRewardPop, 3);
    if (count == 33) gallery.savePicture("taken");
    popups::closeAll();
  }
});

const GallerySection strips("friend-strips", [](Gallery& gallery) {
  gallery.prepareShop(12);
  player().serverTime = "270101120000";
  addFriendsToHud(gallery);
  fillFriendLists(7);
  PlayState::current().isVisitingFriend = true;
  gallery.shop.play->setGamePopupState(inFront::friendShop);
  for (const int owner : {2001, 2004, 2007}) {
    player().shownOwnerMemberNo = owner;
    callIfOpen(&HudFriends::hideFriendListQuick);
    callIfOpen(&HudFriends::showFriendListQuick);
    gallery.savePicture("between-" + std::to_string(owner));
  }
  callIfOpen(&HudFriends::hideFriendListQuick);
  gallery.shop.play->addChild(gallery.shop.play->friendShopPanel(), 6);
  gallery.shop.play->friendShopPanel()->showFriendShop();
  gallery.shop.play->friendShopPanel()->showFriendList();
  gallery.savePicture("pages");
});

}  // namespace
