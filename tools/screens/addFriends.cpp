#include "src/data/Account.h"
#include "src/data/ZupGameData.h"
#include "src/data/cFriendManager.h"
#include "src/features/social/PopupPirkoMsg.h"
#include "src/features/social/cUIFriendRanking.h"
#include "src/features/social/finding/UIFriendAdd.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/callIfOpen.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/popups.h"
#include "tools/screens/Gallery.h"

namespace {

constexpr char longName[] = "세상에서 제일 예쁜 헤어샵 원장님의 아주아주 긴 이름 100% 😀 그리고 조금 더 길게";
constexpr const char* names[] = {"민지헤어", "바버준",       "윤서", "살롱드소라", longName,
                                 "지훈",     "네일요정하나", "하은", "해피네일"};

cFriendManager& friendManager() { return *cFriendManager::GetInstance(); }

void resetPlayer() {
  Account::current().memberNo = 4001;
  Account::current().nickname = "단비";
  ZMPManagerAndroid::getInstance()->setPirkoName("단비");
  player().gender = 0;
  friendManager().Init();
}

/// Adds `count` friends from the messenger. Every second friend has the game.
void addMessengerFriends(int count) {
  for (int i = 0; i < count; ++i) {
    const int64_t member = 3000 + i;
    const bool hasGame = i % 2;
    const Friend person = friendManager().AddFriendPIRKO(
        names[i % std::size(names)], hasGame ? member : -member,
        hasGame ? tFriendInfo::messengerPlayer : tFriendInfo::messenger, hasGame ? 2 : 1, "", i == 5);
    person->bCanInvite = i % 4 != 2;
    person->nVisitGap = i;
    friendManager().m_vNotFaFriendList.push_back(person);
    if (hasGame) friendManager().m_vNotAddFriendList.push_back(person);
  }
}

void addGameFriends(int count) {
  for (int i = 0; i < count; ++i) {
    const Friend person = friendManager().AddFriend(names[i % std::size(names)], 2001 + i);
    person->nRelation = i % 3 ? 2 : 0;
    person->strName = names[(i + 4) % std::size(names)];
    person->nLevel = 4 + i * 7 % 40;
    person->nGender = i % 2;
    friendManager().m_vFaFriendList.push_back(person);
  }
}

const GallerySection adding("friends-add", [](Gallery& gallery) {
  gallery.prepareShop(12);
  for (const int count : {0, 3, 25}) {
    resetPlayer();
    addMessengerFriends(count);
    const std::string name = std::to_string(count);
    Screen::open(inFront::friendSearch);
    gallery.savePicture(name + "-messenger");
    gallery.stage.tap({170, 270});
    gallery.savePicture(name + "-search");
    friendManager().m_vSearchFriendList.clear();
    for (int i = 0; i < count; ++i) {
      const auto found = std::make_shared<tFriendInfo>();
      found->memberNo = i == 2 ? 4001 : 2001 + i;
      found->strName = names[i % std::size(names)];
      found->nLevel = 1 + i * 9 % 60;
      found->nGender = i % 2;
      found->nKind = tFriendInfo::searchResult;
      friendManager().m_vSearchFriendList.push_back(found);
    }
    callIfOpen(&UIFriendAdd::onBtnFind, count > 0);
    gallery.savePicture(name + "-found");
    gallery.closeScreens();
    Screen::open(inFront::friendSearch, {UIFriendAdd::collection, 13});
    gallery.savePicture(name + "-collection");
    gallery.closeScreens();
  }
});

const GallerySection ranking("friends-ranking", [](Gallery& gallery) {
  gallery.prepareShop(12);
  for (const int count : {0, 1, 5, 30}) {
    resetPlayer();
    addGameFriends(count);
    Screen::show<cUIFriendRanking>();
    gallery.savePicture(std::to_string(count) + "-messenger");
    gallery.stage.tap({165, 270});
    gallery.savePicture(std::to_string(count) + "-game");
    gallery.stage.drag({360, 20}, {360, 190}, 0.6);
    gallery.stage.drag({360, 20}, {360, 190}, 0.6);
    gallery.stage.drag({360, 20}, {360, 190}, 0.6);
    gallery.stage.drag({360, 20}, {360, 190}, 0.6);
    gallery.savePicture(std::to_string(count) + "-further");
    gallery.closeScreens();
  }
});

const GallerySection message("friends-message", [](Gallery& gallery) {
  gallery.prepareShop(12);
  resetPlayer();
  addMessengerFriends(9);
  const auto show = [&](const std::string& name, const PopupPirkoMsg::Message& message) {
    PopupPirkoMsg::open(message);
    gallery.savePicture(name);
    gallery.stage.run(0.2);
    popups::close(gallery.shop.play->childByTag(PopupPirkoMsg::screenState));
  };
  show("invitation", {.recipientMemberNo = -3002});
  show("long-name", {.recipientMemberNo = -3004});
  show("collection", {PopupPirkoMsg::collection, 3003, 13});
  show("part-time-job", {PopupPirkoMsg::partTimeJob, 3001});
  show("materials", {PopupPirkoMsg::beautyProducts, 3005});
});

}  // namespace
