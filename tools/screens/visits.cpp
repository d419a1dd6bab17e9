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
#include "tools/screens/Gallery.h"

namespace {

constexpr int ownUserId = 10001;

struct Person {
  int number;  // both the member number and the user number
  const char* name;
};
constexpr Person people[] = {{2001, "민지헤어"}, {2002, "바버준"},     {2003, "살롱드소라"},
                             {2004, "해피네일"}, {2005, "뷰티하우스"}, {2006, "반짝반짝 세상에서 제일 긴 이름의 샵"}};

void addFriend(const Person& person) {
  const Friend known = cFriendManager::GetInstance()->AddFriend(person.name, person.number);
  known->nUserID = person.number;
  known->nViral = person.number % 10 * 70;
  cFriendManager::GetInstance()->m_vFaFriendList.push_back(known);
}

void visit(Gallery& gallery, const std::string& name, int64_t memberNo, int level) {
  PlayState::current().isVisitingFriend = true;
  player().shownOwnerMemberNo = memberNo;
  player().shownFriendLevel = level;
  gallery.shop.play->setGamePopupState(UIFriendShop::screenState);
  gallery.shop.play->addChild(new UIFriendShop, 6, UIFriendShop::screenState);
  gallery.shop.play->friendShopPanel()->showFriendShop();
  callIfOpen(&HudFriends::showFriendListQuick);
  gallery.savePicture(name);
}

void goHome(Gallery& gallery) {
  gallery.shop.play->removeChildByTag(UIFriendShop::screenState);
  gallery.shop.play->friendShopPanel()->hide();
  callIfOpen(&HudFriends::hideFriendListQuick);
  PlayState::current().isVisitingFriend = false;
  gallery.shop.play->setGamePopupState(inFront::shop);
}

/// Fills a page of the guest book, as if the server had sent it.
void fillGuestBook(int entries) {
  static constexpr const char* texts[] = {
      "개업 축하해요! 자주 놀러 올게요.", "바닥이 반짝반짝하네요. 비결이 뭡니까?",
      "안녕하세요, 살롱드소라예요. 이 골목에 새 친구가 생겨서 기뻐요! 앞으로 서로 자주 들러서 새로 나온 스타일 "
      "이야기도 하고, "
      "손님이 없는 오후에는 같이 커피도 마셔요. 지난주에 들여놓으신 분홍색 소파가 정말 마음에 들었어요.",
      "50% 할인 %s %n ^^"};
  cFriendManager& friendManager = *cFriendManager::GetInstance();
  friendManager.m_nGuestBookTotal = entries;
  friendManager.m_vGuestBook.clear();
  for (int i = 0; i < std::min(entries, 10); ++i) {
    const Person& writer = people[static_cast<size_t>(i) % std::size(people)];
    friendManager.m_vGuestBook.push_back({std::to_string(i), writer.number, writer.name, "", texts[i % 4],
                                          "26122" + std::to_string(i % 10) + "140500", i % 4 == 1});
  }
  callIfOpen(&QDPopupGuestBook::createScroll);
}

void preparePlayer(Gallery& gallery) {
  gallery.prepareShop(12);
  gallery.shop.play->addChild(gallery.shop.play->friendShopPanel(), 6);
  gallery.shop.play->addChild(new HudFriends, 6, HudFriends::screenState);
  player().setUserID(std::to_string(ownUserId));
  Account::current().nickname = "프리즈멜";
  for (const Person& person : people) addFriend(person);
}

const GallerySection visits("visits", [](Gallery& gallery) {
  preparePlayer(gallery);
  visit(gallery, "friend", 2001, 5);
  AllCleanDataManager& cleaner = *AllCleanDataManager::getInstance();
  cleaner.secondsLeft = 31 * 24 * 60 * 60 - 1;
  gallery.stage.run(1.5);
  goHome(gallery);
  visit(gallery, "long-name", 2006, 60);
  gallery.shop.play->friendShopPanel()->showFriendList();
  gallery.savePicture("strip");
  goHome(gallery);
  visit(gallery, "stranger", 9999, 1);
  goHome(gallery);
  visit(gallery, "built-in", 101, 50);
  goHome(gallery);
});

const GallerySection guestBook("guest-book", [](Gallery& gallery) {
  preparePlayer(gallery);
  for (const int owner : {ownUserId, 2006})
    for (const int entries : {0, 1, 10, 35}) {
      player().shownOwnerMemberNo = owner;  // friends' guest books open only during a visit
      QDPopupGuestBook::open(owner);
      fillGuestBook(entries);
      gallery.savePicture((owner == ownUserId ? "own-" : "friends-") + std::to_string(entries));
      gallery.closeScreens();
    }
  QDPopupGuestBook::open(ownUserId);
  fillGuestBook(35);
  gallery.savePicture("own-35");
  gallery.stage.drag({270, 100}, {270, 220}, 0.6);
  gallery.savePicture("further");
  QDPopupGuestBookEdit::open(ownUserId);
  gallery.savePicture("writing");
  callIfOpen(&QDPopupGuestBookEdit::sendEntry, "");
  gallery.savePicture("nothing-written");
  gallery.closeScreens();
});

const GallerySection visitors("visitors", [](Gallery& gallery) {
  preparePlayer(gallery);
  std::vector<visitFriendinfo> guests;
  for (const Person& person : people) guests.push_back({person.number, "", person.name, person.number % 7});
  for (const size_t count : {guests.size(), size_t{1}}) {
    guests.resize(count);
    player().setVisitFriendList(guests);
    const std::string who = std::to_string(count);
    callIfOpen(&HudFriends::showVisitAlarm);
    gallery.savePicture("alarm-" + who);
    callIfOpen(&HudFriends::hideVisitAlarm);
    callIfOpen(&HudFriends::showVisitIcon);
    gallery.savePicture("icon-" + who);
    callIfOpen(&HudFriends::showVisitPopup);
    gallery.savePicture("list-" + who);
    gallery.closeScreens();
  }
});

}  // namespace
