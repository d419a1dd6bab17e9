#include <functional>
#include <map>

#include "engine/Clock.h"
#include "engine/Director.h"
#include "host/robot/finger.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/quests/ZupSendDataQuest.h"
#include "src/data/tables/Furnitures.h"
#include "src/data/tables/Materials.h"
#include "src/features/decorating/GameSceneDeco.h"
#include "src/features/licence/beautyProducts/UIBeautyProductsDP.h"
#include "src/features/licence/beautyProducts/ZupSendDataBeautyProducts.h"
#include "src/features/licence/learning/UILicense.h"
#include "src/features/licence/learning/UILicenseDP.h"
#include "src/play/hud/QuestGuide.h"
#include "src/play/hud/UIArrowAni.h"
#include "src/play/objectsOnMap.h"
#include "src/play/touch/GameSceneTouch.h"
#include "src/ui/Screen.h"
#include "src/ui/lists/cUICustomScroll.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"
#include "tests/game/SandboxShop.h"

namespace {

/// Quests with a game server that stores them.
class QuestsInPlay : public SandboxShop {
 protected:
  /// Closes the message in front. Returns false if there is none.
  bool closeMessage() {
    const Ptr<PopupXmlOneButton> message = stage.find<PopupXmlOneButton>();
    if (!message) return false;
    stage.run(1);
    stage.press(*Stage::find<cUIButtonAction>(message.get()));
    stage.run(0.5);
    return true;
  }
  /// Reaches the goals of all current quests, and does what their windows would do. For a goal that accepts any
  /// clerk, the number of the clerk tells how many were hired. Numbers 1 and 2 come with the shop, so 2 is added.
  void doQuests() {
    for (int slot = 1; slot <= questSlots::count; ++slot) {
      const QuestData* quest = book.get_cur_quest(slot);
      if (!quest || book.state(slot) != QuestBook::inProgress) continue;
      if (book.IsQuestOK(slot)) book.setState(slot, QuestBook::mustShowReward);
      else if (!quest->isAccepted) book.Change_Quest_Read(slot);
      else
        for (const QuestGoal& goal : quest->goals)
          if (goal.exists() && !goal.isReached())
            book.Change_Quest_Value(goal.kind, goal.target ? goal.target : goal.requiredCount + 2,
                                    goal.requiredCount);
    }
  }

  /// Plays for an hour, and does everything that the quests up to level 7 ask for.
  void playTheHour(const std::function<void(int turn)>& before = [](int) {}) {
    enter();
    ASSERT_TRUE(waitUntilPlaying());
    for (int second = 0; second < 3600; ++second) {
      gameClock::advance(1);
      book.quest_update(1);
      if (second % 10) continue;
      before(second / 10);
      if (!closeMessage()) {
        if (!PlayState::current().isShopInFront()) clearMessages();  // closes the message about a new level
        doQuests();
      }
      waitForReplies();
      // Raises the level when the tutorial is over, or when the player lacks a reward that got lost.
      if (!book.isTutorialRunning() || book.state(1) == QuestBook::waitingForLevel) player.setM_level(7);
    }
  }
  using Quests = std::map<int, int>;  // the numbers of the current quests, by slot
  Quests current() const {
    Quests quests;
    for (int slot = 1; slot <= questSlots::count; ++slot)
      if (const QuestData* quest = book.get_cur_quest(slot)) quests[slot] = quest->number;
    return quests;
  }

  QuestBook& book = *QuestBook::getInstance();
  static constexpr int lateQuest = 24;  // the number of a late quest in the main story
};

TEST_F(QuestsInPlay, LeadFromTheFirstOrderToTheExtraQuests) {
  playTheHour();
  const Quests reached = current();
  EXPECT_GE(reached.at(questSlots::main), lateQuest);
  EXPECT_TRUE(reached.contains(questSlots::firstExtra));

  book.IntQuestMan();
  book.request_quest_data();
  waitForReplies();
  EXPECT_EQ(current(), reached) << "the server must have stored the quests";
}

TEST_F(QuestsInPlay, OrderCountsEvenIfTheGameEndsBeforeItsMessageIsClosed) {
  enter();
  ASSERT_TRUE(waitUntilPlaying());
  const auto isOrderRequested = [&] {
    return book.state(1) == QuestBook::inProgress && book.get_cur_quest(1)->isAccepted && !closeMessage();
  };
  for (int second = 0; second < 60 && !isOrderRequested(); ++second) {
    book.quest_update(1);
    closeMessage();
    waitForReplies();
  }
  ASSERT_TRUE(isOrderRequested());
  play->touchHandler()->openCabinet(*CFurnitureMng::sharedMng()->firstPieceOf(furniture::cabinet));
  waitForReplies();
  stage.run(0.6);
  ASSERT_TRUE(stage.find<UIBeautyProductsDP>());
  stage.press(*stage.find<UIBeautyProductsDP>());
  stage.frame();
  waitForReplies();
  ASSERT_TRUE(stage.find<PopupXmlOneButton>());

  book.IntQuestMan();
  book.request_quest_data();
  waitForReplies();
  for (int second = 0; second < 5; ++second) book.quest_update(1);
  EXPECT_TRUE(book.IsQuestOK(1)) << "the order must count, otherwise the player would have to pay for another one";
}

TEST_F(QuestsInPlay, OrderCountsEvenIfTheGameEndsBeforeItsReply) {
  enterWithResources();
  const auto cabinet = [] { return CFurnitureMng::sharedMng()->firstPieceOf(furniture::cabinet); };
  ZupSendDataBeautyProducts::callDataBeautyProductsOrder(cabinet()->getKeyForDB(),
                                                         *BeautyMtrlManager::getInstance()->getList().front());
  waitForReplies();
  returnToTitle();
  enter();
  ASSERT_TRUE(waitUntilPlaying());
  waitForReplies();
  clearMessages();
  ASSERT_FALSE(book.IsQuestOK(1));
  play->touchHandler()->openCabinet(*cabinet());
  waitForReplies();
  stage.run(0.6);
  EXPECT_TRUE(book.IsQuestOK(1))
      << "the order must count, because three such orders fill the cabinet, and then the player can't order any more";
}

TEST_F(QuestsInPlay, ContinueDespiteFrequentServerErrors) {
  using Fault = GameServer::Fault;
  constexpr Fault faults[] = {{Fault::refused, 98}, {Fault::withoutData}, {Fault::wrongTypes}};
  constexpr const char* modes[] = {"qupdate", "qupdatem", "qstatus"};
  playTheHour([&](int turn) {
    if (turn % 2) server.setFault(modes[turn / 2 % 3], faults[turn / 6 % 3]);
  });
  EXPECT_GE(current().at(questSlots::main), lateQuest);
}

TEST_F(QuestsInPlay, CustomersServedWhileThePlayerIsAwayCount) {
  constexpr int friendsSlot = 2, level = 8, fiveHours = 5 * 60 * 60;
  enterWithResources(level);
  ASSERT_TRUE(stage.waitFor([&] { return book.state(friendsSlot) == QuestBook::inProgress; }));
  ASSERT_EQ(book.get_cur_quest(friendsSlot)->goals[0].target, QuestKind::anyCompleteService);
  book.Change_Quest_Read(friendsSlot);
  waitForReplies();
  returnToTitle();
  serverNow += fiveHours;
  gameClock::advance(fiveHours);
  enter();
  ASSERT_TRUE(waitUntilPlaying());
  waitForReplies();
  clearMessages();
  EXPECT_TRUE(book.IsQuestOK(friendsSlot))
      << "customers who came while the player was away must count, although nothing has been collected yet";
}

TEST_F(QuestsInPlay, FurnitureCountsEvenIfTheReplyToItsPurchaseIsLost) {
  constexpr int plant = 6001;
  enterWithResources(12);
  book.IntQuestMan();
  book.StartQuest({QuestData::fromServer({questSlots::main, 0, lateQuest, 1})});
  ASSERT_TRUE(stage.waitFor([&] { return book.state(questSlots::main) == QuestBook::inProgress; }));
  const QuestGoal& purchases = book.get_cur_quest(questSlots::main)->goals[1];
  ASSERT_EQ(purchases.kind, QuestKind::furniturePlaced);
  repliesGetLost = true;
  const size_t listRequests = server.recentRequests("myitem").size();
  server.setFault("myshopdp", {GameServer::Fault::refusedWhenRepeated});
  server.setFault("myitem", {GameServer::Fault::refused});  // the list of the player's furniture comes late, too
  GameSceneDeco::begin();
  GameSceneDeco::current()->placeNewPiece(*FurnituresManager::getInstance()->getItemByID(plant), false);
  GameSceneDeco::current()->processAfterSelectButton();
  answerQuestion(true);
  ASSERT_TRUE(stage.waitFor([&] { return server.recentRequests("myitem").size() > listRequests + 1; }));
  waitForReplies();
  GameSceneDeco::current()->exitDecoMode();
  clearMessages();
  EXPECT_TRUE(stage.waitFor([&] { return purchases.progress == 1; }))
      << "the player has paid for the plant, and mustn't have to buy another one";
}

TEST_F(QuestsInPlay, TutorialMovesTheMapToItsArrow) {
  constexpr float middleWidth = 320, usualScale = 1;
  enterWithResources();
  for (const IntPoint farFromArrow : {IntPoint{4, 20}, {16, 50}}) {
    QuestGuide::getInstance()->HideArrowPositon();  // as the game does when a screen opens
    CIsometricMap::sharedMap()->lookAt(farFromArrow, usualScale);
    stage.frame();
    const auto arrows = objectsOnMap<UIArrowAni>();
    ASSERT_FALSE(arrows.empty());
    EXPECT_NEAR(arrows.front()->middleInWindow().x, director::windowSize().width / 2, middleWidth / 2);
  }
}

TEST_F(QuestsInPlay, ArrowIsShownAsSoonAsItsScreenOpens) {
  enterWithResources();
  play->touchHandler()->openCabinet(*CFurnitureMng::sharedMng()->firstPieceOf(furniture::cabinet));
  ASSERT_TRUE(play->currentScreen());
  EXPECT_TRUE(Stage::find<UIArrowAni>(play->currentScreen()));
}

TEST_F(QuestsInPlay, TutorialShowsALicenceThatCanBeLearnt) {
  enterWithResources();
  player.setM_level(2);
  LicenseInven::getInstance()->set(3, 1);  // the newest one, to which the style book has already led the player
  book.IntQuestMan();
  book.StartQuest({QuestData::fromServer({1, 0, 3, 1})});
  constexpr int anyLicence = 0, ofHigherLevel = 5;
  for (const int requested : {anyLicence, ofHigherLevel}) {
    Screen::open(inFront::licences, {0, requested});
    stage.run(1);
    EXPECT_FALSE(finger::labelsWithText(*play->currentScreen(), "배우기").empty()) << requested;
    play->currentScreen()->BackToGamePlay();
    stage.run(1);
  }
  player.setM_level(6);  // from this level on, one of the licences costs cash
  LicenseInven::getInstance()->set(2, 1);
  Screen::open(inFront::licences);
  stage.run(1);
  auto* screen = Stage::find<UILicense>(play);
  const auto* list = Stage::find<cUICustomScroll>(screen);
  const auto firstCard = [&] { return static_cast<const UILicenseDP*>(list->getItemIdx(list->currentColumn())); };
  for (const int gold : {3000, 600, 0}) {
    player.setGold(gold);
    screen->setDPList();
    EXPECT_EQ(firstCard()->state(), UILicenseDP::learnable) << gold;
    EXPECT_EQ(firstCard()->price().currency, Money::gold) << gold;
    EXPECT_EQ(firstCard()->price().canPay(), gold > 0) << gold;
  }
  constexpr int learnable = 4, forCash = 7;
  EXPECT_EQ(firstCard()->licence().LicenseNum, learnable) << "the cheapest licence must be shown";
  player.setGold(3000);
  player.setCash(0);
  for (const int requested : {learnable, forCash}) {
    screen->setDPStartedByItem(*LicenseManager::getInstance()->getItemByID(requested));
    EXPECT_EQ(firstCard()->licence().LicenseNum, learnable) << requested;
  }
}

/// During the tutorial the list can't be moved or sorted, so that the player taps the card at which the arrow points.
TEST_F(QuestsInPlay, ListCannotBeScrolledOrSortedDuringTheTutorial) {
  constexpr char all[] = "전체 라이선스", owned[] = "보유 라이선스";
  enterWithResources();
  book.IntQuestMan();
  book.StartQuest({QuestData::fromServer({1, 0, 3, 1})});
  Screen::open(inFront::licences);
  stage.run(1);
  ASSERT_TRUE(play->currentScreen());
  const auto* list = Stage::find<cUICustomScroll>(play->currentScreen());
  const float positionBefore = list->scrollPosition();
  stage.drag({400, 100}, {200, 100});
  EXPECT_EQ(list->scrollPosition(), positionBefore);
  press(all);
  EXPECT_FALSE(isShown(owned));
}

TEST_F(QuestsInPlay, InitialWorkDoesNotCountEvenIfItIsReportedLate) {
  enterWithResources();
  ZupSendDataQuest::callGameQuestUpdate(QuestData::fromServer({1, 0, 2, 1}));
  waitForReplies();
  server.setFault("worklistnew", {GameServer::Fault::refused});
  returnToTitle();
  enter();
  ASSERT_TRUE(waitUntilPlaying());
  for (int second = 0; second < 20; ++second) {
    stage.run(1);
    waitForReplies();
  }
  EXPECT_FALSE(book.IsQuestOK(1)) << "the work that a new player's clerk has from the start must not count";
}

}  // namespace
