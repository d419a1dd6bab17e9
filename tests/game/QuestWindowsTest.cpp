#include <filesystem>

#include "src/app/FurnitureKind.h"
#include "src/data/Shop.h"
#include "src/data/StateManager.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/quests/QuestBook.h"
#include "src/features/decorating/FurnitureTabs.h"
#include "src/features/decorating/ShopExtension.h"
#include "src/features/decorating/UIDecoShop.h"
#include "src/features/decorating/UIDecoShopDP.h"
#include "src/features/quests/CPannelQuestEpisode.h"
#include "src/features/quests/CPannelQuestNpcTalk.h"
#include "src/features/quests/GameSceneQuest.h"
#include "src/features/quests/QuestWindows.h"
#include "src/features/quests/goalScreen.h"
#include "src/features/staff/dressing/DressPurchase.h"
#include "src/features/staff/partTime/ZupSendDataTraining.h"
#include "src/play/balloons/CIconCollectingMng.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/messages/help.h"
#include "src/ui/messages/popups.h"
#include "tests/SampleShop.h"
#include "tests/game/SandboxShop.h"

namespace {

/// The lessons are over, and the player's own story has begun.
class QuestWindowsShown : public SandboxShop {
 protected:
  static constexpr Point anywhere{240, 200}, closeButton{462, 304};

  void SetUp() override {
    std::filesystem::remove_all(files::toDiskPath(tableFolder));
    unpackResources(stage);
    server.setStartLevel(8);
    enter();
    ASSERT_TRUE(plays());
    settle();
    stage.run(2);
    clearMessages();
    StateManager::sharedManager()->state.isDailyBonusHandled = true;
    ASSERT_TRUE(stage.waitFor([&] {
      stage.run(1);
      return book.state(1) == QuestBook::inProgress && book.state(2) == QuestBook::inProgress;
    }));
    settle();  // windows ignore touches while a request is open
  }
  /// Begins the quest with that number, as if all quests before it were done.
  void take(int number, bool isRead = true) {
    book.IntQuestMan();
    book.StartQuest({QuestData::fromServer({1, 0, number, isRead})});
    stage.run(3);
    ASSERT_TRUE(stage.waitFor([&] { return book.state(1) == QuestBook::inProgress; }));
    settle();
  }
  void open(int slot = 1) {
    ASSERT_TRUE(Screen::show<GameSceneQuest>(slot));
    stage.run(0.6);
  }
  GameSceneQuest* window() { return play->childByTag<GameSceneQuest>(GameSceneQuest::sceneTag); }
  bool isReached(int goal) const { return book.get_cur_quest(1)->goals[goal].isReached(); }

  QuestBook& book = *QuestBook::getInstance();
};

TEST_F(QuestWindowsShown, AGoalIsPaidForOnceTheServerHasAgreed) {
  player.setCash(100);
  take(6);
  const int price = book.get_cur_quest(1)->goals[0].cash;
  open();
  server.setFault("qupdate", {GameServer::Fault::refused});
  press("즉시완료");
  settle();
  stage.run(0.1);
  EXPECT_EQ(player.getM_cash(), 100);
  EXPECT_FALSE(isReached(0));
  ASSERT_TRUE(isShown("즉시완료")) << "it must be possible to try again";

  press("즉시완료");
  settle();
  stage.run(0.1);
  EXPECT_EQ(player.getM_cash(), fileOnServer()["cash"].asInt());
  EXPECT_TRUE(isReached(0));
  EXPECT_FALSE(isShown("즉시완료"));
  EXPECT_TRUE(isShown("8 / 8"));
  EXPECT_GT(price, 0);
}

TEST_F(QuestWindowsShown, WhatWasPaidForAndRewardedIsHisWhenTheAnswersAreLost) {
  take(6);
  answersGetLost = true;
  const auto lookWhatCameOfIt = [&] {
    settle();
    if (window()) window()->BackToGamePlay();
    clearMessages();
    stage.run(5);
    settle();
    const Json::Value kept = fileOnServer();
    EXPECT_EQ(player.getM_cash(), kept["cash"].asInt());
    EXPECT_EQ(player.getM_Exp(), kept["exp"].asInt());
    EXPECT_EQ(player.hearts, kept["heart"].asInt());
  };
  const int cash = player.getM_cash();
  open();
  server.setFault("qupdate", {GameServer::Fault::carriedOutTwice});
  press("즉시완료");
  // If this progress were sent, it would undo the payment.
  book.Change_Quest_Value(QuestKind::serviceFinished, QuestKind::anyCustomer, 1);
  lookWhatCameOfIt();
  EXPECT_TRUE(isReached(0));
  EXPECT_LT(player.getM_cash(), cash);

  const int experience = player.getM_Exp();
  open();
  server.setFault("qupdate", {GameServer::Fault::carriedOutTwice});
  press("확인");
  press("확인");
  lookWhatCameOfIt();
  EXPECT_EQ(book.get_cur_quest(1)->number, 7);
  EXPECT_GT(player.getM_Exp(), experience);
}

TEST_F(QuestWindowsShown, WhoeverLacksTheCashComesBackToTheGoal) {
  player.setCash(0);
  open(2);
  press("즉시완료");
  answerQuestion(true);
  stage.run(0.6);
  settle();
  ASSERT_EQ(PlayState::current().popupState, inFront::cashShop);
  Screen::close(inFront::cashShop);
  stage.run(0.6);
  EXPECT_TRUE(window() && isShown("즉시완료"));
}

TEST_F(QuestWindowsShown, WhatWasPaidForCountsWhenTheWindowIsClosedMeanwhile) {
  take(6);
  const int cash = player.getM_cash();
  open();
  ASSERT_TRUE(book.Update_Quest_Cash(1, 1));
  window()->BackToGamePlay();
  settle();
  stage.run(1);
  EXPECT_FALSE(window());
  EXPECT_TRUE(isReached(0));
  EXPECT_LT(player.getM_cash(), cash);
  EXPECT_EQ(book.state(1), QuestBook::inProgress) << "it must be possible to open the window again";
}

TEST_F(QuestWindowsShown, AGoalIsPaidForOnceWhileWorkGoesOn) {
  constexpr int cash = 9;
  take(13);
  ASSERT_TRUE(book.Update_Quest_Cash(1, 1));
  book.Change_Quest_Value(QuestKind::serviceFinished, QuestKind::anyCustomer, 1);
  settle();
  EXPECT_TRUE(isReached(0));
  EXPECT_EQ(server.recentRequests("qupdate").back()["data"][1][cash], book.get_cur_quest(1)->goals[0].cash);
  EXPECT_EQ(server.recentRequests("qupdatem").back()["data"][1][0][cash], 0);
}

TEST_F(QuestWindowsShown, StarsCountThatAreTappedRightBeforeThePlayerSignsOut) {
  constexpr int collecting = 17;
  take(collecting);
  const auto stars = [&] { return book.get_cur_quest(1)->goals[1].progress; };
  EXPECT_EQ(stars(), 0);
  int tapped = 0;
  for (const Clerk& clerk : Shop::shown().clerks)
    tapped += CIconCollectingMng::sharedMng()->ActiveIconCollecting(clerk.id);
  ASSERT_GT(tapped, 0);
  leave();
  enter();
  ASSERT_TRUE(plays());
  settle();
  ASSERT_EQ(book.get_cur_quest(1)->number, collecting);
  EXPECT_EQ(stars(), tapped);
}

TEST_F(QuestWindowsShown, WhatWasBoughtCountsThoughNobodyHasHeardOfIt) {
  answersGetLost = true;
  const auto buyClothes = [] {
    const Clerk& clerk = Shop::shown().clerks[0];
    Fitting outfit(clerk.gender, CzupCharacter::itemsFromRecord(clerk.clothes));
    constexpr int tops = 1;
    outfit.tryOn(*CharacItemsManager::getInstance()->getListByKind(tops, clerk.gender).front());
    DressPurchase(clerk.id, outfit, outfit.triedOn(), true).send();
  };
  const std::tuple<int, const char*, std::function<void()>> purchases[] = {
      {17, "myclerkdp", buyClothes}, {23, "tlicenselearn", [] { ZupSendDataTraining::callDataTrainingBuy(2); }}};
  for (const auto& [quest, mode, buy] : purchases) {
    take(quest);
    server.setFault(mode, {GameServer::Fault::refusedWhenRepeated});
    buy();
    settle();
    clearMessages();
    EXPECT_TRUE(stage.waitFor([&] { return book.get_cur_quest(1)->goals[0].progress > 0; })) << mode;
  }
}

TEST_F(QuestWindowsShown, WhoIsDoneIsRewardedAndGetsTheNextQuest) {
  take(6);
  open();
  const QuestMentData story = *book.ment(1);
  EXPECT_TRUE(isShown(story.before) && !isShown(story.after));
  press("확인");
  EXPECT_FALSE(stage.find<PopupXmlOneButton>()) << "the reward must not come before the quest is done";
  book.Change_Quest_Value(QuestKind::serviceFinished, QuestKind::anyCustomer, 8);
  settle();
  open();
  EXPECT_TRUE(isShown(story.after) && !isShown(story.before));
  press("확인");
  stage.run(1);
  ASSERT_TRUE(stage.find<PopupXmlOneButton>());
  clearMessages();
  EXPECT_TRUE(stage.waitFor([&] { return book.get_cur_quest(1)->number == 7; }))
      << "the next quest must begin, even if its files take a while";
}

TEST_F(QuestWindowsShown, AStoryIsToldBeforeItsWindowOpens) {
  QuestWindows& windows = *QuestWindows::getInstance();
  windows.OpenQuestIconMenu(2);
  stage.run(0.6);
  ASSERT_TRUE(stage.find<CPannelQuestEpisode>());
  constexpr Point first{218, 110}, second{320, 110};
  stage.tap(second);
  stage.run(0.1);
  EXPECT_TRUE(stage.find<CPannelQuestEpisode>()) << "an episode that hasn't begun must not open";
  stage.tap(first);
  stage.run(0.3);
  ASSERT_TRUE(stage.find<CPannelQuestNpcTalk>());

  popups::closeAll();  // as when the player leaves for another shop; the story can be told again
  stage.run(0.6);
  if (window()) window()->BackToGamePlay();
  take(6, false);
  windows.OpenQuestIconMenu(1);
  int taps = 0;
  stage.run(0.9);
  const Color shop = stage.colorAt({20, 300});
  for (; stage.find<CPannelQuestNpcTalk>() && taps < 20; ++taps) {
    EXPECT_EQ(stage.colorAt({20, 300}), shop) << "the background must be equally dark at each line";
    stage.tap(anywhere);
    stage.run(0.9);
  }
  EXPECT_EQ(taps, 8) << "each of the four lines must need two taps: one shows the rest of it, and one goes on";
  EXPECT_TRUE(window());
  EXPECT_FALSE(book.get_cur_quest(1)->isRead);
  stage.run(0.5);
  stage.tap(closeButton);
  stage.run(0.1);
  EXPECT_TRUE(book.get_cur_quest(1)->isRead);
  EXPECT_TRUE(PlayState::current().isShopInFront());
}

TEST_F(QuestWindowsShown, AGoalLeadsToWhereItIsWorkedOn) {
  const struct {
    int kind, target;
    int screen;  // 0 when there is none
  } cases[] = {{QuestKind::productsOrdered, 0, inFront::beautyProducts},
               {QuestKind::licenceLearnt, 8, inFront::licences},
               {QuestKind::licenceLearnt, 0, inFront::licences},
               {QuestKind::clerkHired, 0, inFront::staff},
               {QuestKind::furniturePlaced, 0, inFront::furnitureShop},
               {QuestKind::jobBought, 0, inFront::partTimeJobs},
               {QuestKind::licenceRewardTaken, 2, inFront::beautyMagazine},
               {QuestKind::clothesBought, 0, inFront::clerkDress},
               {QuestKind::shopExtended, 1, 0},
               {QuestKind::profileSaved, 0, 0}};
  for (const auto& [kind, target, screen] : cases) {
    SCOPED_TRACE(kind);
    QuestGoal goal;
    goal.kind = kind;
    goal.target = target;
    ASSERT_EQ(goalScreen::exists(goal), screen != 0);
    if (!screen) continue;
    goalScreen::open(goal);
    settle();
    stage.run(0.6);
    EXPECT_EQ(play->getGamePopupState(), screen);
    EXPECT_TRUE(kind != QuestKind::licenceRewardTaken || isShown("귀여운 보브 컷"))
        << "the magazine has to open at the set of the goal";
    play->childByTag<ZupBaseLayer>(screen)->BackToGamePlay();
    settle();
    stage.run(0.6);
  }
}

TEST_F(QuestWindowsShown, WhoWantsAnyFurnitureIsLedToSomeThatHeHasRoomFor) {
  ASSERT_TRUE(furnitureTabs::Count::of(furniture::cut).isFull());
  QuestGoal goal;
  goal.kind = QuestKind::furniturePlaced;
  goal.target = 0;
  goalScreen::open(goal);
  settle();
  stage.run(0.6);
  const auto* card = stage.find<UIDecoShopDP>();
  ASSERT_TRUE(card);
  EXPECT_FALSE(furnitureTabs::Count::of(card->piece().kind).isFull());
}

TEST_F(QuestWindowsShown, TheFurnitureShopHasAdviceOnce) {
  constexpr int interior = 2, sofa = 0;
  onStartDecoShopOnKind(furniture::cut);
  settle();
  stage.run(0.6);
  for (const bool isFirst : {true, false}) {
    Screen::open(help::furnitureAdvice, {interior, sofa});
    stage.run(0.1);
    EXPECT_EQ(stage.find<CPannelQuestNpcTalk>() != nullptr, isFirst);
    if (isFirst) stage.tap(anywhere);
    stage.run(0.1);
    EXPECT_EQ(play->getGamePopupState(), inFront::furnitureShop);
  }
}

TEST_F(QuestWindowsShown, TheFurnitureShopKeepsItsAdviceWhileHeReadsSomething) {
  constexpr int extension = 3, heartsAreNew = 4;
  player.setM_level(heartsAreNew);
  Screen::open(inFront::furnitureShop, {extension, 1});
  ASSERT_TRUE(stage.waitFor([&] { return play->childByTag(inFront::furnitureShop); }));
  ShopExtension::offers().back().choose();  // touches a card while the window is still sliding in
  stage.run(0.6);
  EXPECT_EQ(play->getGamePopupState(), inFront::message);
  EXPECT_FALSE(stage.find<CPannelQuestNpcTalk>());
}

TEST_F(QuestWindowsShown, WhatIsThereAlreadyCountsByItself) {
  constexpr int learnTwoBlock = 9;
  ASSERT_TRUE(LicenseInven::getInstance()->IsLicense(4));
  book.IntQuestMan();
  book.StartQuest({QuestData::fromServer({1, 0, learnTwoBlock})});
  stage.run(3);
  settle();
  stage.run(1);
  EXPECT_TRUE(book.IsQuestOK(1));
  EXPECT_EQ(book.state(1), QuestBook::inProgress) << "the quest must wait until the player opens it";
}

}  // namespace
