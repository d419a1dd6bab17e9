#include "src/data/Account.h"
#include "src/data/ZupGameData.h"
#include "src/data/cFriendManager.h"
#include "src/data/tables/AllClean.h"
#include "src/features/social/UIFriendShop.h"
#include "src/features/social/guestBook/QDPopupGuestBook.h"
#include "src/features/social/guestBook/QDPopupGuestBookEdit.h"
#include "src/play/callIfOpen.h"
#include "src/play/hud/CPannelFriendShop.h"
#include "src/play/hud/HudFriends.h"
#include "tools/screens/Show.h"

namespace {

constexpr int own = 10001;

struct Person {
  int number;  // both the member number and the user number
  const char* name;
};
constexpr Person people[] = {{2001, "민지헤어"}, {2002, "바버준"},     {2003, "살롱드소라"},
                             {2004, "해피네일"}, {2005, "뷰티하우스"}, {2006, "반짝반짝 세상에서 제일 긴 이름의 샵"}};

void meet(const Person& person) {
  const Friend known = cFriendManager::GetInstance()->AddFriend(person.name, person.number);
  known->nUserID = person.number;
  known->nViral = person.number % 10 * 70;
  cFriendManager::GetInstance()->m_vFaFriendList.push_back(known);
}

void visit(ShowRoom& room, const std::string& name, int64_t memberNo, int level) {
  PlayState::current().isVisitingFriend = true;
  player().shownMemberNo = memberNo;
  player().friendLevel = level;
  room.shop.play->setGamePopupState(UIFriendShop::sceneTag);
  room.shop.play->addChild(new UIFriendShop, 6, UIFriendShop::sceneTag);
  room.shop.play->friendShopPanel()->showFriendShop();
  callIfOpen(&HudFriends::showFriendListQuick);
  room.picture(name);
}

void goHome(ShowRoom& room) {
  room.shop.play->removeChildByTag(UIFriendShop::sceneTag);
  room.shop.play->friendShopPanel()->hide();
  callIfOpen(&HudFriends::hideFriendListQuick);
  PlayState::current().isVisitingFriend = false;
  room.shop.play->setGamePopupState(inFront::shop);
}

/// Fills a page of the guest book, as if the server had sent it.
void fillBook(int entries) {
  static constexpr const char* says[] = {
      "개업 축하해요! 자주 놀러 올게요.", "바닥이 반짝반짝하네요. 비결이 뭡니까?",
      "안녕하세요, 살롱드소라예요. 이 골목에 새 친구가 생겨서 기뻐요! 앞으로 서로 자주 들러서 새로 나온 스타일 "
      "이야기도 하고, "
      "손님이 없는 오후에는 같이 커피도 마셔요. 지난주에 들여놓으신 분홍색 소파가 정말 마음에 들었어요.",
      "50% 할인 %s %n ^^"};
  cFriendManager& store = *cFriendManager::GetInstance();
  store.m_nGuestBookTotal = entries;
  store.m_vGuestBook.clear();
  for (int i = 0; i < std::min(entries, 10); ++i) {
    const Person& writer = people[static_cast<size_t>(i) % std::size(people)];
    store.m_vGuestBook.push_back({std::to_string(i), writer.number, writer.name, "", says[i % 4],
                                  "26122" + std::to_string(i % 10) + "140500", i % 4 == 1});
  }
  callIfOpen(&QDPopupGuestBook::createScroll);
}

void bePlayer(ShowRoom& room) {
  room.be(12);
  room.shop.play->addChild(room.shop.play->friendShopPanel(), 6);
  room.shop.play->addChild(new HudFriends, 6, HudFriends::sceneTag);
  player().setUserID(std::to_string(own));
  Account::current().nickname = "프리즈멜";
  for (const Person& person : people) meet(person);
}

const Show visits("visits", [](ShowRoom& room) {
  bePlayer(room);
  visit(room, "friend", 2001, 5);
  AllCleanDataManager& cleaner = *AllCleanDataManager::getInstance();
  cleaner.leftSeconds = 31 * 24 * 60 * 60 - 1;
  room.stage.run(1.5);
  goHome(room);
  visit(room, "long-name", 2006, 60);
  room.shop.play->friendShopPanel()->showFriendList();
  room.picture("strip");
  goHome(room);
  visit(room, "stranger", 9999, 1);
  goHome(room);
  visit(room, "built-in", 101, 50);
  goHome(room);
});

const Show guestBook("guest-book", [](ShowRoom& room) {
  bePlayer(room);
  for (const int owner : {own, 2006})
    for (const int entries : {0, 1, 10, 35}) {
      QDPopupGuestBook::open(owner);
      fillBook(entries);
      room.picture((owner == own ? "own-" : "friends-") + std::to_string(entries));
      room.clear();
    }
  QDPopupGuestBook::open(own);
  fillBook(35);
  room.picture("own-35");
  room.stage.drag({270, 100}, {270, 220}, 0.6);
  room.picture("further");
  QDPopupGuestBookEdit::open(own);
  room.picture("writing");
  callIfOpen(&QDPopupGuestBookEdit::sendEntry, "");
  room.picture("nothing-written");
  room.clear();
});

const Show visitors("visitors", [](ShowRoom& room) {
  bePlayer(room);
  std::vector<visitFriendinfo> guests;
  for (const Person& person : people) guests.push_back({person.number, "", person.name, person.number % 7});
  for (const size_t count : {guests.size(), size_t{1}}) {
    guests.resize(count);
    player().setVisitFriendList(guests);
    const std::string who = std::to_string(count);
    callIfOpen(&HudFriends::showVisitAlarm);
    room.picture("alarm-" + who);
    callIfOpen(&HudFriends::hideVisitAlarm);
    callIfOpen(&HudFriends::showVisitIcon);
    room.picture("icon-" + who);
    callIfOpen(&HudFriends::showVisitPopup);
    room.picture("list-" + who);
    room.clear();
  }
});

}  // namespace
