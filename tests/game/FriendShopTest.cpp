#include <algorithm>

#include "src/data/PlayState.h"
#include "src/data/tables/AllClean.h"
#include "src/features/commerce/clothesOrders/CPannelOrder.h"
#include "src/features/social/UIFriendQuick.h"
#include "src/features/social/UIFriendShop.h"
#include "src/features/social/guestBook/QDPopupGuestBookEdit.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/ActivitySave.h"
#include "src/play/hud/CPannelFriendShop.h"
#include "src/play/hud/HudFriends.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "tests/net/ShopWithReplies.h"

namespace {

class FriendShopPanel : public ShopWithReplies {
 protected:
  static constexpr Point leftArrow{196, 132}, rightArrow{284, 132};

  FriendShopPanel() {
    play->setGamePopupState(CPannelFriendShop::panelState);
    play->addChild(panel, 6, 1);
    panel->showFriendShop();
  }
  void showFriends(int count) {
    auto& friends = cFriendManager::GetInstance()->m_vFaFriendList;
    friends.clear();
    for (int i = 0; i < count; ++i) {
      friends.push_back(std::make_shared<tFriendInfo>());
      friends.back()->memberNo = 2000 + i;
    }
    panel->showFriendList();
  }
  int countShownFriends() const {
    return static_cast<int>(
        std::ranges::count_if(panel->friendBoxes(), [](const auto& box) { return box->person != nullptr; }));
  }

  CPannelFriendShop* panel = play->friendShopPanel();
};

TEST_F(FriendShopPanel, StripShowsFiveFriendsPerPage) {
  showFriends(7);
  EXPECT_EQ(countShownFriends(), 5);
  panel->touchEnded(rightArrow);
  EXPECT_EQ(panel->page(), 1);
  EXPECT_EQ(countShownFriends(), 2);
  EXPECT_EQ(panel->friendBoxes().size(), 5u);
  panel->touchEnded(leftArrow);
  EXPECT_EQ(panel->page(), 0);
  panel->touchEnded(leftArrow);
  EXPECT_FALSE(panel->isFriendStripOpen()) << "the first page has no left arrow, so this touch must close the strip";
}

TEST_F(FriendShopPanel, StripWorksWithoutFriends) {
  showFriends(0);
  EXPECT_EQ(countShownFriends(), 0);
  panel->touchEnded(rightArrow);
  EXPECT_FALSE(panel->isFriendStripOpen());
}

TEST_F(FriendShopPanel, TappedFriendIsVisitedUnlessThePlayerIsAlreadyThere) {
  constexpr Point first{140, 50};
  for (const bool isThere : {true, false}) {
    player.shownOwnerMemberNo = isThere ? 2000 : 2001;
    showFriends(1);
    panel->touchEnded(first);
    EXPECT_FALSE(panel->isFriendStripOpen());
    EXPECT_EQ(newRequests().find("finit") == std::string::npos, isThere);
  }
}

TEST_F(FriendShopPanel, StripClosesWhenTheFriendListOpens) {
  showFriends(7);
  PlayState::current().isFriendListOpen = true;
  stage.run(0.5);
  EXPECT_FALSE(panel->isFriendStripOpen());
  PlayState::current().isFriendListOpen = false;
  stage.run(0.5);
  stage.tap({50, 17});
  stage.run(0.1);
  EXPECT_TRUE(panel->isFriendStripOpen()) << "the button that opens the strip must work again";
}

TEST_F(FriendShopPanel, EmptyPlaceOnTheStripOpensTheFriendSearch) {
  play->addChild(new HudFriends, 6, HudFriends::screenState);
  showFriends(0);
  panel->touchEnded(Point{140, 50});
  EXPECT_EQ(play->getGamePopupState(), inFront::friendSearch);
}

/// A friend's shop with the card of its owner and the buttons around it.
class FriendShopScreen : public FriendShopPanel {
 protected:
  static constexpr int64_t owner = 2000;
  static constexpr Point card{105, 288}, cleaner{33, 217}, home{450, 291}, guestBook{452, 190}, letter{452, 142};

  FriendShopScreen() {
    ZMPManagerAndroid::getInstance()->setMemberNo(77);
    PlayState::current().isVisitingFriend = true;
    player.shownOwnerMemberNo = owner;
    player.shownFriendLevel = 21;
  }
  Friend addOwnerAsFriend() {
    cFriendManager& friendManager = *cFriendManager::GetInstance();
    const Friend person = friendManager.AddFriend("하나", owner);
    person->nUserID = 1000 + owner;
    person->nViral = 30;
    friendManager.m_vFaFriendList = {friendManager.GetFriendInfoByMemberNo(101), person};
    return person;
  }
  UIFriendShop* open() {
    auto* screen = new UIFriendShop;
    play->addChild(screen, 6, UIFriendShop::screenState);
    stage.run(0.1);
    return screen;
  }
  void tap(Point place) {
    allowTouches();
    stage.tap(place);
    stage.frame();
  }
};

TEST_F(FriendShopScreen, ShowsTheOwnerAndLeadsHome) {
  addOwnerAsFriend();
  open();
  EXPECT_TRUE(isShown("하나") && isShown("LV. 21") && isShown("이웃  30"));
  tap(home);
  EXPECT_FALSE(isVisitingFriend());
  EXPECT_EQ(player.shownOwnerMemberNo, 77);
  EXPECT_TRUE(panel->children().empty());
}

TEST_F(FriendShopScreen, PlayerCanGoHomeEvenIfSavingFails) {
  player.cipherKey = player.cipherVector = "000102030405060708090a0b0c0d0e0f";
  player.activity.gainsPerSave = 5;
  addOwnerAsFriend();
  open();
  ZupSendDataUser::callSaveActivityArray(10, 0, 0, 0, true);
  tap(home);
  EXPECT_TRUE(isVisitingFriend()) << "the way home must wait until the gains are saved";
  EXPECT_TRUE(newRequests().starts_with("saveactivity"));
  sendReply("saveactivity", R"({"rdata2": [0, 0, 0, 0, 0]})", 1);
  stage.run(1.1);
  EXPECT_FALSE(isVisitingFriend());
}

TEST_F(FriendShopScreen, PlayerCanGoHomeEvenIfTheServerSentTheWrongShop) {
  player.shownOwnerMemberNo = 77;  // the game has asked for the player's own shop, but the server has sent another
  open();
  tap(home);
  EXPECT_FALSE(isVisitingFriend());
}

TEST_F(FriendShopScreen, PlayerReturnsHomeAfterReadingThatTheFriendIsGone) {
  addOwnerAsFriend();
  open();
  sendReply("friends", R"({"data": {"friends": [["2999", 2999, 4]]}})");
  ASSERT_EQ(play->getGamePopupState(), inFront::message);
  stage.run(3);
  EXPECT_TRUE(isVisitingFriend()) << "the player must have time to read the message";
  stage.find<PopupXmlOneButton>()->close();
  stage.run(1.1);
  EXPECT_FALSE(isVisitingFriend());
}

TEST_F(FriendShopScreen, DeletingTheOwnerNeedsConfirmationAndDoesNotEndTheVisit) {
  const std::string user = std::to_string(addOwnerAsFriend()->nUserID);
  open();
  constexpr int bin = 1, yes = 0, no = 1, ok = 0;
  for (const int decision : {no, yes}) {
    sendReply("getuserprofile", R"({"rdata2": [3], "data": [)" + user + R"(, "2000", "하나"]})");
    newRequests();
    press(bin);
    ASSERT_TRUE(isShown("친구를 삭제 하시겠습니까?"));
    press(decision);
    EXPECT_EQ(newRequests(), decision == yes ? "delfriend[7," + user + "]" : "");
  }
  sendReply("delfriend", R"({"rdata2": [)" + user + "]}");
  press(ok);
  stage.run(2);
  EXPECT_TRUE(isVisitingFriend());
  EXPECT_TRUE(isShown("새로운 이웃"));
}

TEST_F(FriendShopScreen, VisitContinuesWhileTheFriendsAreReloaded) {
  addOwnerAsFriend();
  open();
  cFriendManager& friendManager = *cFriendManager::GetInstance();
  friendManager.Init();
  friendManager.AddFriendPIRKO("하나", owner, tFriendInfo::messengerPlayer, 2, "", false);
  stage.run(2);
  sendReply("friends", R"({"data": {"friends": [["101", 101, 30], ["2000", 3000, 21]]}})");
  EXPECT_EQ(friendManager.m_vFaFriendList.size(), 2u);
  stage.run(2);
  EXPECT_TRUE(isVisitingFriend());
}

TEST_F(FriendShopScreen, PlayerCanVisitStrangers) {
  open();
  stage.run(2);
  EXPECT_TRUE(isVisitingFriend());
  EXPECT_TRUE(isShown("이웃 샵"));
}

TEST_F(FriendShopScreen, LetterButtonOpensANewGuestBookEntry) {
  const std::string user = std::to_string(addOwnerAsFriend()->nUserID);
  open();
  stage.run(0.5);
  tap(letter);
  EXPECT_TRUE(stage.find<QDPopupGuestBookEdit>());
  EXPECT_EQ(newRequests(), R"(getguestbook[")" + user + R"(","1"])");
}

TEST_F(FriendShopScreen, CleanerButtonCleansOnceOrOffersTheService) {
  AllCleanDataManager& service = *AllCleanDataManager::getInstance();
  open();
  service.state = AllCleanDataManager::endTimeRequested;
  tap(cleaner);
  EXPECT_EQ(service.cleaning, AllCleanDataManager::idle);
  service.state = AllCleanDataManager::running;
  tap(cleaner);
  EXPECT_EQ(service.cleaning, AllCleanDataManager::requested);
  service.cleaning = AllCleanDataManager::done;
  tap(cleaner);
  EXPECT_EQ(service.cleaning, AllCleanDataManager::done);
  service.state = AllCleanDataManager::ended;
  tap(cleaner);
  EXPECT_EQ(play->getGamePopupState(), inFront::friendCashShop);
}

TEST_F(FriendShopScreen, BuiltInFriendHasNoGuestBookOrProfile) {
  player.shownOwnerMemberNo = 101;
  open();
  tap(guestBook);
  tap(card);
  EXPECT_EQ(newRequests(), "");
  EXPECT_EQ(play->getGamePopupState(), inFront::friendShop);
}

TEST_F(FriendShopScreen, CashCannotBeGivenToTheBuiltInFriend) {
  constexpr Point present{392, 288};
  player.setM_level(5);
  for (const auto& [owner, state] : {std::pair(101, inFront::friendShop), {2000, inFront::cashShop}}) {
    player.shownOwnerMemberNo = owner;
    open();
    tap(present);
    EXPECT_EQ(play->getGamePopupState(), state) << owner;
  }
}

TEST_F(FriendShopScreen, NeighbourCannotBeVisitedThroughAnOpenScreen) {
  constexpr Point present{392, 288}, neighbour{195, 50}, arrowBeside{155, 31};
  addOwnerAsFriend();
  open();
  play->addChild(UIFriendQuick::create(), 6, UIFriendQuick::screenState);
  tap(present);
  stage.run(0.5);
  tap(neighbour);
  EXPECT_EQ(player.shownOwnerMemberNo, owner);
  EXPECT_EQ(play->getGamePopupState(), inFront::cashShop);
  Screen::close(inFront::cashShop);
  stage.run(1);
  tap(arrowBeside);
  EXPECT_EQ(player.shownOwnerMemberNo, 101);
}

TEST_F(FriendShopPanel, ClothesOrderScreenOffersNothingButCanBeClosed) {
  constexpr Point order{32, 152}, cross{462, 304};
  PlayState::current().isVisitingFriend = true;
  player.ownClothesOrders = {{{"OrderState", "3"}}, {{"OrderState", "4"}}};
  player.receivedClothesOrders = {{{"OrderState", "1"}}};
  stage.run(0.4);
  for (int visit = 0; visit < 2; ++visit) {
    stage.tap(order);
    stage.run(0.6);
    ASSERT_TRUE(stage.find<CPannelOrder>());
    EXPECT_TRUE(isShown("옷은 제가 입은 것뿐이에요!"));
    EXPECT_TRUE(isShown("의상 주문 횟수 :  2 / 30"));
    allowTouches();
    stage.tap(cross);
    stage.run(0.1);
    EXPECT_FALSE(stage.find<CPannelOrder>());
    EXPECT_EQ(PlayState::current().screenInFront, inFront::friendShop);
  }
}

}  // namespace
