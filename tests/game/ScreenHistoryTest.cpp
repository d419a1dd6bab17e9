#include "engine/Label.h"
#include "src/data/LevelUpManager.h"
#include "src/data/Price.h"
#include "src/data/Shop.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/Furnitures.h"
#include "src/features/decorating/GameSceneDeco.h"
#include "src/features/licence/learning/ZupCallBackLicense.h"
#include "src/features/licence/work/UIStyleBookDP.h"
#include "src/play/ActivitySave.h"
#include "src/play/callIfOpen.h"
#include "src/play/hud/HudFriends.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/popups.h"
#include "src/ui/screenHistory.h"
#include "src/world/map/CIsometricMap.h"
#include "tests/game/SandboxShop.h"

namespace {

/// Screens that open other screens, and return when these close.
class ScreenHistory : public SandboxShop {
 protected:
  void SetUp() override { enterWithResources(12); }

  int frontState() const { return PlayState::current().screenInFront; }
  ZupBaseLayer& screen() { return *play->childByTag<ZupBaseLayer>(frontState()); }
  void waitForScreen() {
    stage.run(0.6);
    waitForReplies();
    waitForTouches();
  }
  void open(int state, const Screen::Arguments& to = {}) {
    Screen::open(state, to);
    waitForScreen();
    ASSERT_EQ(frontState(), state);
  }
  void openFromScreen(int state) {
    screenHistory::suspendScreenFor(state);
    open(state);
  }
  void close() {
    Screen::close(frontState());
    waitForScreen();
  }
  void openCashShopForGold() {
    Price{Money::gold, 1'000'000'000'000}.offerMoreMoney();
    answerQuestion(true);
    waitForScreen();
    ASSERT_EQ(frontState(), inFront::cashShop);
  }
  std::vector<std::string> visibleTexts() {
    std::vector<std::string> texts;
    for (const Label* label : Stage::all<Label>(screen()))
      if (label->isVisibleWithParents()) texts.push_back(label->text());
    return texts;
  }
};

TEST_F(ScreenHistory, RestoresEachScreenAsThePlayerLeftIt) {
  constexpr Point firstGarment{40, 140}, shoes{230, 245}, help{134, 303};
  open(inFront::staff);
  const auto staff = visibleTexts();
  touches::began({{1, help}});  // the finger stays there
  press("점원복");
  waitForScreen();
  ASSERT_EQ(frontState(), inFront::clerkDress);
  const auto untouched = visibleTexts();
  stage.tap(shoes);
  stage.run(0.3);
  stage.tap(firstGarment);
  stage.run(1);
  const auto dressed = visibleTexts();
  EXPECT_NE(dressed, untouched);
  openCashShopForGold();
  close();
  EXPECT_EQ(frontState(), inFront::clerkDress);
  EXPECT_EQ(visibleTexts(), dressed) << "the clothes that were tried must still be shown";
  close();
  EXPECT_EQ(frontState(), inFront::staff);
  EXPECT_EQ(visibleTexts(), staff);
  for (const auto* button : Stage::all<cUIButtonAction>(screen()))
    EXPECT_LE(button->scaleX(), 1) << "no button may look pressed";
  close();
  EXPECT_EQ(frontState(), inFront::shop);
}

TEST_F(ScreenHistory, KeepsTheScreenOpenIfALessonBlocksTheNext) {
  open(inFront::clerkDress);
  player.setM_level(2);
  QuestBook::getInstance()->IntQuestMan();
  QuestBook::getInstance()->StartQuest({QuestData::fromServer({1, 0, 4, 1, 0, 0, 0, 0, 0})});
  Price{Money::gold, 1'000'000'000'000}.offerMoreMoney();
  answerQuestion(true);
  waitForScreen();
  EXPECT_EQ(frontState(), inFront::clerkDress) << "the dressing shop must stay open";
}

TEST_F(ScreenHistory, ReturnsToTheFurnitureThatIsBeingPlaced) {
  constexpr int greyFloor = 1000;
  const FurnitureSelection& selection = CIsometricMap::sharedMap()->selection();
  GameSceneDeco::begin();
  GameSceneDeco& deco = *GameSceneDeco::current();
  deco.placeNewPiece(*FurnituresManager::getInstance()->getItemByID(greyFloor), false);
  const IntPoint tile = *selection.tile();
  const int64_t goldBefore = player.getM_gold();
  player.setGold(10);
  for (const bool isEverywhere : {false, true}) {
    isEverywhere ? deco.processAllBatchButton() : deco.processAfterSelectButton();
    answerQuestion(true);
    answerQuestion(true);  // to buy gold
    waitForScreen();
    ASSERT_EQ(frontState(), inFront::cashShop);
    close();
    ASSERT_EQ(GameSceneDeco::current(), &deco);
    EXPECT_EQ(selection.triedType(), greyFloor);
    EXPECT_EQ(selection.tile(), tile);
  }
  player.setGold(goldBefore);
  deco.processAfterSelectButton();
  answerQuestion(true);
  waitForReplies();
  EXPECT_EQ(CIsometricMap::sharedMap()->getTileArrayElement(tile), greyFloor);
  deco.exitDecoMode();
}

TEST_F(ScreenHistory, ReturnsToTheFurnitureShopBeforeCelebratingANewLevel) {
  GameSceneDeco::begin();
  GameSceneDeco::current()->openShop();
  waitForScreen();
  popups::closeAll();  // closes the advice about what the shop needs
  player.setM_level(player.getM_level() + 1);
  LevelUpManager::getInstance()->onLevelRaisedByServer();
  openCashShopForGold();
  close();
  EXPECT_EQ(frontState(), inFront::furnitureShop);
}

TEST_F(ScreenHistory, ReturnsThroughSeveralScreens) {
  open(inFront::staff);
  for (const auto& [button, next] : {std::pair("날개 달기", inFront::wingsShop), {"단추", inFront::cashShop}}) {
    press(button);
    waitForScreen();
    ASSERT_EQ(frontState(), next);
  }
  close();
  EXPECT_EQ(frontState(), inFront::wingsShop);
  close();
  EXPECT_EQ(frontState(), inFront::staff);
}

/// The close buttons of all screens are at the same place. In the shop, the button of the cash shop is there.
TEST_F(ScreenHistory, RapidTapsOnCloseButtonsEndInTheShop) {
  constexpr Point closeButton{462, 304};
  for (const double pace : {0.1, 0.25, 0.4}) {
    stage.run(1);
    open(inFront::staff);
    openFromScreen(inFront::wingsShop);
    openFromScreen(inFront::cashShop);
    for (double passed = 0; passed < 3; passed += pace) {
      stage.tap(closeButton);
      stage.run(pace);
    }
    EXPECT_EQ(frontState(), inFront::shop) << "a tap each " << pace << " s";
  }
}

TEST_F(ScreenHistory, EachTapOnACloseButtonClosesOneScreen) {
  constexpr Point closeButton{462, 304};
  open(inFront::staff);
  openFromScreen(inFront::wingsShop);
  openFromScreen(inFront::cashShop);
  for (const int next : {inFront::wingsShop, inFront::staff, inFront::shop}) {
    touches::began({{0, closeButton}});
    stage.run(0.08);  // a real finger stays on the screen for a moment
    touches::ended({{0, closeButton}});
    stage.run(0.25);
    EXPECT_EQ(frontState(), next);
  }
}

TEST_F(ScreenHistory, NeverReturnsInCircles) {
  open(inFront::licences, {1});
  openFromScreen(inFront::beautyMagazine);
  openFromScreen(inFront::licences);
  close();
  EXPECT_EQ(frontState(), inFront::shop);
}

TEST_F(ScreenHistory, IsClearedIfTheNextScreenDoesNotOpen) {
  open(inFront::staff);
  screenHistory::suspendScreenFor(inFront::clerkDress);
  stage.run(0.1);
  open(inFront::clerkDress);  // later, from the shop
  close();
  EXPECT_EQ(frontState(), inFront::shop);
}

TEST_F(ScreenHistory, RestoresTheTabThatThePlayerChose) {
  open(inFront::partTimeJobs, {1, -1});
  press("내가 한 알바");
  const auto own = visibleTexts();
  press("확장권 구매");
  waitForScreen();
  ASSERT_EQ(frontState(), inFront::cashShop);
  close();
  EXPECT_EQ(visibleTexts(), own);
}

TEST_F(ScreenHistory, UpdatesTheScreenThatItReturnsTo) {
  const Clerk& master = Shop::shown().clerks.front();
  const auto listed = [&] { return Stage::all<UIStyleBookDP>(screen()).size(); };
  open(inFront::styleBook, {master.id, master.job});
  const size_t before = listed();
  openFromScreen(inFront::licences);
  for (const LicenseData* licence : LicenseManager::getInstance()->getList())
    if (!LicenseInven::getInstance()->findOwned(*licence)) {
      ZupCallBackLicense::addGrantedLicence(*licence);
      break;
    }
  close();
  ASSERT_EQ(frontState(), inFront::styleBook);
  EXPECT_EQ(listed(), before + 1);
}

TEST_F(ScreenHistory, ReturnsToTheFriendList) {
  const std::pair<const char*, int> ways[] = {{"친구추가하기", inFront::friendSearch}, {"랭킹", inFront::ranking}};
  for (const auto& [button, state] : ways) {
    callIfOpen(&HudFriends::showFriendList);
    stage.run(0.5);
    press(button);
    waitForScreen();
    ASSERT_TRUE(stage.waitFor([&] { return frontState() == state; })) << button;
    close();
    EXPECT_TRUE(PlayState::current().isFriendListOpen) << button;
    callIfOpen(&HudFriends::BackToGameFromFriendList, true);
  }
}

TEST_F(ScreenHistory, IsKeptWhileADailyBonusIsWaiting) {
  const Clerk& master = Shop::shown().clerks.front();
  open(inFront::styleBook, {master.id, master.job});
  player.isDailyBonusPopupDeferred = true;
  // These gains are saved before the next screen opens. Meanwhile the shop is in front.
  ZupSendDataUser::callSaveActivityArray(5, 0, 0, 0, false);
  Screen::openWithReturn(inFront::licences, {1, 0});
  stage.run(1);
  waitForScreen();
  ASSERT_EQ(frontState(), inFront::licences);
  close();
  EXPECT_EQ(frontState(), inFront::styleBook);
}

TEST_F(ScreenHistory, IsClearedByANewLevelOrAVisit) {
  open(inFront::staff);
  openCashShopForGold();
  player.setM_level(player.getM_level() + 1);
  LevelUpManager::getInstance()->onLevelRaisedByServer();
  Screen::close(frontState());
  EXPECT_EQ(frontState(), inFront::shop) << "the shop must be in front, because the new level is celebrated there";
  clearMessages();

  open(inFront::staff);
  screenHistory::suspendScreenFor(inFront::cashShop);
  openShopOf(friendMemberNo);
  stage.run(2);
  popups::closeAll();  // a neighbour may have sent a present
  open(inFront::cashShop);
  close();
  EXPECT_EQ(frontState(), inFront::friendShop);

  player.setM_level(player.getM_level() + 1);
  LevelUpManager::getInstance()->onLevelRaisedByServer();
  open(inFront::partTimeJobs, {2, friendMemberNo});
  openFromScreen(inFront::cashShop);
  close();
  EXPECT_EQ(frontState(), inFront::partTimeJobs)
      << "the previous screen must return, because a new level is only celebrated at home";
}

/// Tests in which friends' cards appear under a finger that taps quickly.
class RapidTaps : public SandboxShop {
  void SetUp() override { enterWithResources(30); }
};

TEST_F(RapidTaps, DoNotOpenAFriendsShopByAccident) {
  constexpr Point friendsButton{450, 29}, exitButton{458, 19};
  const auto tapRapidly = [this](Point place) {
    for (int i = 0; i < 8; ++i) {
      stage.tap(place);
      stage.run(0.3);
    }
    EXPECT_EQ(player.shownOwnerMemberNo, playerMemberNo);
  };
  tapRapidly(friendsButton);
  EXPECT_TRUE(PlayState::current().isFriendListOpen);
  callIfOpen(&HudFriends::BackToGameFromFriendList, true);
  GameSceneDeco::begin();
  GameSceneDeco::current()->startRelocateMode();
  stage.run(1);
  tapRapidly(exitButton);
  EXPECT_FALSE(GameSceneDeco::current());
}

TEST_F(RapidTaps, VisitOnlyOneNeighbour) {
  constexpr Point neighbour{285, 34};
  openShopOf(friendMemberNo);
  stage.run(1);
  const size_t visits = server.recentRequests("finit").size();
  int tapsInShops = 0;
  ASSERT_TRUE(stage.waitFor([&] {
    stage.tap(neighbour);
    stage.run(0.25);
    tapsInShops += !player.isSwitchingShop;
    return tapsInShops > 8;
  }));
  EXPECT_EQ(server.recentRequests("finit").size(), visits + 1);
}

}  // namespace
