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
#include "src/features/licence/learning/PopupLicenseUp.h"
#include "src/features/quests/CPannelQuestEpisode.h"
#include "src/features/quests/CPannelQuestNpcTalk.h"
#include "src/features/quests/GameSceneQuest.h"
#include "src/features/quests/QuestWindows.h"
#include "src/features/quests/furnitureAdvice.h"
#include "src/features/quests/goalScreen.h"
#include "src/features/staff/dressing/OutfitChange.h"
#include "src/features/staff/partTime/ZupSendDataTraining.h"
#include "src/play/balloons/CIconCollectingMng.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/messages/help.h"
#include "src/ui/messages/popups.h"
#include "tests/SampleShop.h"
#include "tests/game/SandboxShop.h"

namespace {

/// The window of a quest, and what opens from it. The tutorial is over, and the main story has begun.
class QuestWindow : public SandboxShop {
 protected:
  static constexpr Point anywhere{240, 200}, closeButton{462, 304};

  void SetUp() override {
    std::filesystem::remove_all(files::toDiskPath(tableFolder));
    installResources(stage);
    server.setStartLevel(8);
    enter();
    ASSERT_TRUE(waitUntilPlaying());
    waitForReplies();
    stage.run(2);
    clearMessages();
    StateManager::sharedManager()->state.isDailyBonusHandled = true;
    ASSERT_TRUE(stage.waitFor([&] {
      stage.run(1);
      return book.state(1) == QuestBook::inProgress && book.state(2) == QuestBook::inProgress;
    }));
    waitForReplies();  // windows ignore touches while a request is open
  }
  /// Begins the quest with that number, as if all quests before it were done.
  void startQuest(int number, bool isRead = true) {
    book.IntQuestMan();
    book.StartQuest({QuestData::fromServer({1, 0, number, isRead})});
    stage.run(3);
    ASSERT_TRUE(stage.waitFor([&] { return book.state(1) == QuestBook::inProgress; }));
    waitForReplies();
  }
  void openWindow(int slot = 1) {
    ASSERT_TRUE(Screen::show<GameSceneQuest>(slot));
    stage.run(0.6);
  }
  GameSceneQuest* window() { return play->childByTag<GameSceneQuest>(GameSceneQuest::screenState); }
  bool isReached(int goal) const { return book.get_cur_quest(1)->goals[goal].isReached(); }

  QuestBook& book = *QuestBook::getInstance();
};

TEST_F(QuestWindow, GoalIsPaidOnlyAfterTheServerAccepts) {
  player.setCash(100);
  startQuest(6);
  const int price = book.get_cur_quest(1)->goals[0].cashToFinish;
  openWindow();
  server.setFault("qupdate", {GameServer::Fault::refused});
  press("즉시완료");
  waitForReplies();
  stage.run(0.1);
  EXPECT_EQ(player.getM_cash(), 100);
  EXPECT_FALSE(isReached(0));
  ASSERT_TRUE(isShown("즉시완료")) << "it must be possible to try again";

  press("즉시완료");
  waitForReplies();
  stage.run(0.1);
  EXPECT_EQ(player.getM_cash(), fileOnServer()["cash"].asInt());
  EXPECT_TRUE(isReached(0));
  EXPECT_FALSE(isShown("즉시완료"));
  EXPECT_TRUE(isShown("8 / 8"));
  EXPECT_GT(price, 0);
}

TEST_F(QuestWindow, PaidGoalAndRewardAreKeptIfTheRepliesAreLost) {
  startQuest(6);
  repliesGetLost = true;
  const auto closeAndCompareWithServer = [&] {
    waitForReplies();
    if (window()) window()->BackToGamePlay();
    clearMessages();
    stage.run(5);
    waitForReplies();
    const Json::Value serverFile = fileOnServer();
    EXPECT_EQ(player.getM_cash(), serverFile["cash"].asInt());
    EXPECT_EQ(player.getM_Exp(), serverFile["exp"].asInt());
    EXPECT_EQ(player.hearts, serverFile["heart"].asInt());
  };
  const int cash = player.getM_cash();
  openWindow();
  server.setFault("qupdate", {GameServer::Fault::carriedOutTwice});
  press("즉시완료");
  // If this progress were sent, it would undo the payment.
  book.Change_Quest_Value(QuestKind::serviceFinished, QuestKind::anyCompleteService, 1);
  closeAndCompareWithServer();
  EXPECT_TRUE(isReached(0));
  EXPECT_LT(player.getM_cash(), cash);

  const int experience = player.getM_Exp();
  openWindow();
  server.setFault("qupdate", {GameServer::Fault::carriedOutTwice});
  press("확인");
  press("확인");
  closeAndCompareWithServer();
  EXPECT_EQ(book.get_cur_quest(1)->number, 7);
  EXPECT_GT(player.getM_Exp(), experience);
}

TEST_F(QuestWindow, ReturnsAfterTheCashShopCloses) {
  player.setCash(0);
  openWindow(2);
  press("즉시완료");
  answerQuestion(true);
  stage.run(0.6);
  waitForReplies();
  ASSERT_EQ(PlayState::current().screenInFront, inFront::cashShop);
  Screen::close(inFront::cashShop);
  stage.run(0.6);
  EXPECT_TRUE(window() && isShown("즉시완료"));
}

TEST_F(QuestWindow, PaidGoalCountsEvenIfTheWindowIsClosed) {
  startQuest(6);
  const int cash = player.getM_cash();
  openWindow();
  ASSERT_TRUE(book.Update_Quest_Cash(1, 1));
  window()->BackToGamePlay();
  waitForReplies();
  stage.run(1);
  EXPECT_FALSE(window());
  EXPECT_TRUE(isReached(0));
  EXPECT_LT(player.getM_cash(), cash);
  EXPECT_EQ(book.state(1), QuestBook::inProgress) << "it must be possible to open the window again";
}

TEST_F(QuestWindow, GoalIsPaidOnceWhileOtherProgressIsSent) {
  constexpr int cash = 9;
  startQuest(13);
  ASSERT_TRUE(book.Update_Quest_Cash(1, 1));
  book.Change_Quest_Value(QuestKind::serviceFinished, QuestKind::anyCompleteService, 1);
  waitForReplies();
  EXPECT_TRUE(isReached(0));
  EXPECT_EQ(server.recentRequests("qupdate").back()["data"][1][cash], book.get_cur_quest(1)->goals[0].cashToFinish);
  EXPECT_EQ(server.recentRequests("qupdatem").back()["data"][1][0][cash], 0);
}

TEST_F(QuestWindow, StarsTappedRightBeforeSigningOutCount) {
  constexpr int questAboutStars = 17;
  startQuest(questAboutStars);
  const auto starsCounted = [&] { return book.get_cur_quest(1)->goals[1].progress; };
  EXPECT_EQ(starsCounted(), 0);
  int tapped = 0;
  for (const Clerk& clerk : Shop::shown().clerks)
    tapped += CIconCollectingMng::sharedMng()->ActiveIconCollecting(clerk.id);
  ASSERT_GT(tapped, 0);
  returnToTitle();
  enter();
  ASSERT_TRUE(waitUntilPlaying());
  waitForReplies();
  ASSERT_EQ(book.get_cur_quest(1)->number, questAboutStars);
  EXPECT_EQ(starsCounted(), tapped);
}

TEST_F(QuestWindow, PurchasesCountEvenIfTheirRepliesAreLost) {
  repliesGetLost = true;
  const auto buyClothes = [] {
    const Clerk& clerk = Shop::shown().clerks[0];
    Fitting outfit(clerk.gender, CzupCharacter::itemsFromRecord(clerk.clothes));
    constexpr int tops = 1;
    outfit.tryOn(*CharacItemsManager::getInstance()->getListByKind(tops, clerk.gender).front());
    OutfitChange(clerk.id, outfit, outfit.triedOn(), true).send();
  };
  const std::tuple<int, const char*, std::function<void()>> purchases[] = {
      {17, "myclerkdp", buyClothes}, {23, "tlicenselearn", [] { ZupSendDataTraining::callDataTrainingBuy(2); }}};
  for (const auto& [quest, mode, buy] : purchases) {
    startQuest(quest);
    server.setFault(mode, {GameServer::Fault::refusedWhenRepeated});
    buy();
    waitForReplies();
    clearMessages();
    EXPECT_TRUE(stage.waitFor([&] { return book.get_cur_quest(1)->goals[0].progress > 0; })) << mode;
  }
}

TEST_F(QuestWindow, FinishedQuestBringsARewardAndTheNextQuest) {
  startQuest(6);
  openWindow();
  const QuestMentData story = *book.questTexts(1);
  EXPECT_TRUE(isShown(story.textBefore) && !isShown(story.textAfter));
  press("확인");
  EXPECT_FALSE(stage.find<PopupXmlOneButton>()) << "the reward must not come before the quest is done";
  book.Change_Quest_Value(QuestKind::serviceFinished, QuestKind::anyCompleteService, 8);
  waitForReplies();
  openWindow();
  EXPECT_TRUE(isShown(story.textAfter) && !isShown(story.textBefore));
  press("확인");
  stage.run(1);
  ASSERT_TRUE(stage.find<PopupXmlOneButton>());
  clearMessages();
  EXPECT_TRUE(stage.waitFor([&] { return book.get_cur_quest(1)->number == 7; }))
      << "the next quest must begin, even if its files take a while";
}

TEST_F(QuestWindow, OpensAfterTheStoryHasBeenTold) {
  QuestWindows& windows = *QuestWindows::getInstance();
  windows.OpenQuestIconMenu(2);
  stage.run(0.6);
  ASSERT_TRUE(stage.find<CPannelQuestEpisode>());
  constexpr Point firstEpisode{218, 110}, secondEpisode{320, 110};
  stage.tap(secondEpisode);
  stage.run(0.1);
  EXPECT_TRUE(stage.find<CPannelQuestEpisode>()) << "an episode that hasn't begun must not open";
  stage.tap(firstEpisode);
  stage.run(0.3);
  ASSERT_TRUE(stage.find<CPannelQuestNpcTalk>());

  popups::closeAll();  // as when the player visits another shop; the story can be told again later
  stage.run(0.6);
  if (window()) window()->BackToGamePlay();
  startQuest(6, false);
  windows.OpenQuestIconMenu(1);
  int taps = 0;
  stage.run(0.9);
  const Color darkenedColor = stage.colorAt({20, 300});
  for (; stage.find<CPannelQuestNpcTalk>() && taps < 20; ++taps) {
    EXPECT_EQ(stage.colorAt({20, 300}), darkenedColor) << "the background must be equally dark at each line";
    stage.tap(anywhere);
    stage.run(0.9);
  }
  EXPECT_EQ(taps, 8) << "each of the four lines must need two taps: one to show the whole line, and one to go on";
  EXPECT_TRUE(window());
  EXPECT_FALSE(book.get_cur_quest(1)->isAccepted);
  stage.run(0.5);
  stage.tap(closeButton);
  stage.run(0.1);
  EXPECT_TRUE(book.get_cur_quest(1)->isAccepted);
  EXPECT_TRUE(PlayState::current().isShopInFront());
}

TEST_F(QuestWindow, OpensWhileALicenceNoticeIsShown) {
  startQuest(6);
  PopupLicenseUp::open(*LicenseManager::getInstance()->getItemByID(1));
  stage.run(1);
  Screen::open(inFront::quest, {1});
  waitForReplies();
  stage.run(0.6);
  EXPECT_TRUE(window());
  EXPECT_FALSE(Stage::find<PopupLicenseUp>(play));
}

TEST_F(QuestWindow, GoalOpensTheScreenThatItNeeds) {
  const struct {
    int kind, target;
    int screen;  // 0 if the goal has no screen
  } cases[] = {{QuestKind::productsOrdered, 0, inFront::beautyProducts},
               {QuestKind::licenceLearnt, 8, inFront::licences},
               {QuestKind::licenceLearnt, 0, inFront::licences},
               {QuestKind::clerkHired, 0, inFront::staff},
               {QuestKind::furniturePlaced, 0, inFront::furnitureShop},
               {QuestKind::jobRegistered, 0, inFront::partTimeJobs},
               {QuestKind::licenceSetRewardTaken, 2, inFront::beautyMagazine},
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
    waitForReplies();
    stage.run(0.6);
    EXPECT_EQ(play->getGamePopupState(), screen);
    EXPECT_TRUE(kind != QuestKind::licenceSetRewardTaken || isShown("귀여운 보브 컷"))
        << "the magazine has to open at the set of the goal";
    play->childByTag<ZupBaseLayer>(screen)->BackToGamePlay();
    waitForReplies();
    stage.run(0.6);
  }
}

TEST_F(QuestWindow, FurnitureGoalLeadsToAKindBelowItsLimit) {
  ASSERT_TRUE(furnitureTabs::FurnitureCount::of(furniture::cut).isFull());
  QuestGoal goal;
  goal.kind = QuestKind::furniturePlaced;
  goal.target = 0;
  goalScreen::open(goal);
  waitForReplies();
  stage.run(0.6);
  const auto* card = stage.find<UIDecoShopDP>();
  ASSERT_TRUE(card);
  EXPECT_FALSE(furnitureTabs::FurnitureCount::of(card->piece().kind).isFull());
}

TEST_F(QuestWindow, FurnitureShopGivesAdviceOnlyOnce) {
  constexpr int interior = 2, sofa = 0;
  openFurnitureShopForKind(furniture::cut);
  waitForReplies();
  stage.run(0.6);
  for (const bool isFirst : {true, false}) {
    Screen::open(help::furnitureAdvice, {interior, sofa});
    stage.run(0.1);
    EXPECT_EQ(stage.find<CPannelQuestNpcTalk>() != nullptr, isFirst);
    if (isFirst) stage.tap(anywhere);
    stage.run(0.1);
    EXPECT_EQ(play->getGamePopupState(), inFront::furnitureShop);
  }
  returnToTitle();
  EXPECT_FALSE(furnitureAdvice::getIfNew(interior, sofa).empty()) << "the next player hasn't read it yet";
}

TEST_F(QuestWindow, FurnitureShopGivesNoAdviceWhileAMessageIsOpen) {
  constexpr int extension = 3, levelWithNewHearts = 4;
  player.setM_level(levelWithNewHearts);
  Screen::open(inFront::furnitureShop, {extension, 1});
  ASSERT_TRUE(stage.waitFor([&] { return play->childByTag(inFront::furnitureShop); }));
  ShopExtension::offers().back().onChosen();  // touches a card while the window is still sliding in
  stage.run(0.6);
  EXPECT_EQ(play->getGamePopupState(), inFront::message);
  EXPECT_FALSE(stage.find<CPannelQuestNpcTalk>());
}

TEST_F(QuestWindow, LicenceLearntEarlierCountsAtOnce) {
  constexpr int questForLicence4 = 9;
  ASSERT_TRUE(LicenseInven::getInstance()->IsLicense(4));
  book.IntQuestMan();
  book.StartQuest({QuestData::fromServer({1, 0, questForLicence4})});
  stage.run(3);
  waitForReplies();
  stage.run(1);
  EXPECT_TRUE(book.IsQuestOK(1));
  EXPECT_EQ(book.state(1), QuestBook::inProgress) << "the quest must wait until the player opens it";
}

}  // namespace
