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

/// Screens that lead to other screens, and back.
class WayBack : public SandboxShop {
 protected:
  void SetUp() override { moveIn(12); }

  int front() const { return PlayState::current().popupState; }
  ZupBaseLayer& screen() { return *play->childByTag<ZupBaseLayer>(front()); }
  void arrive() {
    stage.run(0.6);
    settle();
    waitForTouches();
  }
  void open(int state, const Screen::Arguments& to = {}) {
    Screen::open(state, to);
    arrive();
    ASSERT_EQ(front(), state);
  }
  void lead(int state) {
    screenHistory::suspendScreenFor(state);
    open(state);
  }
  void close() {
    Screen::close(front());
    arrive();
  }
  void lackGold() {
    Price{Money::gold, 1'000'000'000'000}.offerMore();
    answerQuestion(true);
    arrive();
    ASSERT_EQ(front(), inFront::cashShop);
  }
  std::vector<std::string> texts() {
    std::vector<std::string> texts;
    for (const Label* label : Stage::all<Label>(screen()))
      if (label->isShown()) texts.push_back(label->text());
    return texts;
  }
};

TEST_F(WayBack, LeadsThroughEachScreenAsHeHadLeftIt) {
  constexpr Point firstGarment{40, 140}, shoes{230, 245}, help{134, 303};
  open(inFront::staff);
  const auto staff = texts();
  touches::began({{1, help}});  // the finger stays there
  press("점원복");
  arrive();
  ASSERT_EQ(front(), inFront::clerkDress);
  const auto untouched = texts();
  stage.tap(shoes);
  stage.run(0.3);
  stage.tap(firstGarment);
  stage.run(1);
  const auto dressed = texts();
  EXPECT_NE(dressed, untouched);
  lackGold();
  close();
  EXPECT_EQ(front(), inFront::clerkDress);
  EXPECT_EQ(texts(), dressed) << "the clothes that were tried must still be shown";
  close();
  EXPECT_EQ(front(), inFront::staff);
  EXPECT_EQ(texts(), staff);
  for (const auto* button : Stage::all<cUIButtonAction>(screen()))
    EXPECT_LE(button->scaleX(), 1) << "no button may look pressed";
  close();
  EXPECT_EQ(front(), inFront::shop);
}

TEST_F(WayBack, IsNotNeededWhereALessonKeepsTheNextScreenClosed) {
  open(inFront::clerkDress);
  player.setM_level(2);
  QuestBook::getInstance()->IntQuestMan();
  QuestBook::getInstance()->StartQuest({QuestData::fromServer({1, 0, 4, 1, 0, 0, 0, 0, 0})});
  Price{Money::gold, 1'000'000'000'000}.offerMore();
  answerQuestion(true);
  arrive();
  EXPECT_EQ(front(), inFront::clerkDress) << "the dressing shop must stay open";
}

TEST_F(WayBack, LeadsToWhatHeHoldsWhileHeFurnishes) {
  constexpr int greyFloor = 1000;
  const FurnitureSelection& hand = CIsometricMap::sharedMap()->selection();
  GameSceneDeco::begin();
  GameSceneDeco& deco = *GameSceneDeco::current();
  deco.placeNewPiece(*FurnituresManager::getInstance()->getItemByID(greyFloor), false);
  const IntPoint tile = *hand.tile();
  const int64_t purse = player.getM_gold();
  player.setGold(10);
  for (const bool isEverywhere : {false, true}) {
    isEverywhere ? deco.processAllBatchButton() : deco.processAfterSelectButton();
    answerQuestion(true);
    answerQuestion(true);  // to buy gold
    arrive();
    ASSERT_EQ(front(), inFront::cashShop);
    close();
    ASSERT_EQ(GameSceneDeco::current(), &deco);
    EXPECT_EQ(hand.triedType(), greyFloor);
    EXPECT_EQ(hand.tile(), tile);
  }
  player.setGold(purse);
  deco.processAfterSelectButton();
  answerQuestion(true);
  settle();
  EXPECT_EQ(CIsometricMap::sharedMap()->getTileArrayElement(tile), greyFloor);
  deco.exitDecoMode();
}

TEST_F(WayBack, LeadsIntoFurnishingBeforeANewLevelIsCelebrated) {
  GameSceneDeco::begin();
  GameSceneDeco::current()->openShop();
  arrive();
  popups::closeAll();  // closes the advice about what the shop needs
  player.setM_level(player.getM_level() + 1);
  LevelUpManager::getInstance()->onLevelConfirmed();
  lackGold();
  close();
  EXPECT_EQ(front(), inFront::furnitureShop);
}

TEST_F(WayBack, LeadsFromTheCashShopOverTheWingsToTheClerks) {
  open(inFront::staff);
  for (const auto& [button, next] : {std::pair("날개 달기", inFront::wings), {"단추", inFront::cashShop}}) {
    press(button);
    arrive();
    ASSERT_EQ(front(), next);
  }
  close();
  EXPECT_EQ(front(), inFront::wings);
  close();
  EXPECT_EQ(front(), inFront::staff);
}

/// The crosses of all screens are at the same place. In the shop, the button of the cash shop is there.
TEST_F(WayBack, EndsInTheShopHoweverFastHeTapsAtTheCrosses) {
  constexpr Point cross{462, 304};
  for (const double pace : {0.1, 0.25, 0.4}) {
    stage.run(1);
    open(inFront::staff);
    lead(inFront::wings);
    lead(inFront::cashShop);
    for (double passed = 0; passed < 3; passed += pace) {
      stage.tap(cross);
      stage.run(pace);
    }
    EXPECT_EQ(front(), inFront::shop) << "a tap each " << pace << " s";
  }
}

TEST_F(WayBack, TakesATapForEachCross) {
  constexpr Point cross{462, 304};
  open(inFront::staff);
  lead(inFront::wings);
  lead(inFront::cashShop);
  for (const int next : {inFront::wings, inFront::staff, inFront::shop}) {
    touches::began({{0, cross}});
    stage.run(0.08);  // a finger takes its time
    touches::ended({{0, cross}});
    stage.run(0.25);
    EXPECT_EQ(front(), next);
  }
}

TEST_F(WayBack, NeverGoesInCircles) {
  open(inFront::licences, {1});
  lead(inFront::beautyMagazine);
  lead(inFront::licences);
  close();
  EXPECT_EQ(front(), inFront::shop);
}

TEST_F(WayBack, IsForgottenWhenTheNextScreenNeverOpens) {
  open(inFront::staff);
  screenHistory::suspendScreenFor(inFront::clerkDress);
  stage.run(0.1);
  open(inFront::clerkDress);  // later, from the shop
  close();
  EXPECT_EQ(front(), inFront::shop);
}

TEST_F(WayBack, LeadsToTheSideOfAScreenThatHeHadChosen) {
  open(inFront::partTimeJobs, {1, -1});
  press("내가 한 알바");
  const auto own = texts();
  press("확장권 구매");
  arrive();
  ASSERT_EQ(front(), inFront::cashShop);
  close();
  EXPECT_EQ(texts(), own);
}

TEST_F(WayBack, ShowsWhatHasChangedMeanwhile) {
  const Clerk& master = Shop::shown().clerks.front();
  const auto listed = [&] { return Stage::all<UIStyleBookDP>(screen()).size(); };
  open(inFront::styleBook, {master.id, master.job});
  const size_t before = listed();
  lead(inFront::licences);
  for (const LicenseData* licence : LicenseManager::getInstance()->getList())
    if (!LicenseInven::getInstance()->findOwned(*licence)) {
      ZupCallBackLicense::addGrantedLicence(*licence);
      break;
    }
  close();
  ASSERT_EQ(front(), inFront::styleBook);
  EXPECT_EQ(listed(), before + 1);
}

TEST_F(WayBack, LeadsToTheFriendListToo) {
  const std::pair<const char*, int> ways[] = {{"친구추가하기", inFront::friendSearch}, {"랭킹", inFront::ranking}};
  for (const auto& [button, state] : ways) {
    callIfOpen(&HudFriends::showFriendList);
    stage.run(0.5);
    press(button);
    arrive();
    ASSERT_TRUE(stage.waitFor([&] { return front() == state; })) << button;
    close();
    EXPECT_TRUE(PlayState::current().isFriendListOpen) << button;
    callIfOpen(&HudFriends::BackToGameFromFriendList, true);
  }
}

TEST_F(WayBack, IsNotCutOffByWhatWaitsForTheShop) {
  const Clerk& master = Shop::shown().clerks.front();
  open(inFront::styleBook, {master.id, master.job});
  player.isDailyBonusPopupDeferred = true;
  ZupSendDataUser::callSaveActivityArray(5, 0, 0, 0, false);  // is saved first; meanwhile the shop is in front
  Screen::openWithReturn(inFront::licences, {1, 0});
  stage.run(1);
  arrive();
  ASSERT_EQ(front(), inFront::licences);
  close();
  EXPECT_EQ(front(), inFront::styleBook);
}

TEST_F(WayBack, EndsWithANewLevelAndWithAVisit) {
  open(inFront::staff);
  lackGold();
  player.setM_level(player.getM_level() + 1);
  LevelUpManager::getInstance()->onLevelConfirmed();
  Screen::close(front());
  EXPECT_EQ(front(), inFront::shop) << "the shop must be in front, because the new level is celebrated there";
  clearMessages();

  open(inFront::staff);
  screenHistory::suspendScreenFor(inFront::cashShop);
  show(friendOfMine);
  stage.run(2);
  popups::closeAll();  // a neighbour may have sent a present
  open(inFront::cashShop);
  close();
  EXPECT_EQ(front(), inFront::friendShop);

  player.setM_level(player.getM_level() + 1);
  LevelUpManager::getInstance()->onLevelConfirmed();
  open(inFront::partTimeJobs, {2, friendOfMine});
  lead(inFront::cashShop);
  close();
  EXPECT_EQ(front(), inFront::partTimeJobs)
      << "the way back must work, because a new level is only celebrated at home";
}

/// Tests in which friends' cards appear under the player's finger.
class Haste : public SandboxShop {
  void SetUp() override { moveIn(30); }
};

TEST_F(Haste, LeadsNobodyIntoAnothersShop) {
  constexpr Point friends{450, 29}, wayOut{458, 19};
  const auto tapOnAndOn = [this](Point place) {
    for (int i = 0; i < 8; ++i) {
      stage.tap(place);
      stage.run(0.3);
    }
    EXPECT_EQ(player.shownMemberNo, member);
  };
  tapOnAndOn(friends);
  EXPECT_TRUE(PlayState::current().isFriendListOpen);
  callIfOpen(&HudFriends::BackToGameFromFriendList, true);
  GameSceneDeco::begin();
  GameSceneDeco::current()->startRelocateMode();
  stage.run(1);
  tapOnAndOn(wayOut);
  EXPECT_FALSE(GameSceneDeco::current());
}

TEST_F(Haste, LeadsToOneNeighbourAndNoFurther) {
  constexpr Point neighbour{285, 34};
  show(friendOfMine);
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
