#include <functional>
#include <map>

#include "engine/Clock.h"
#include "engine/Director.h"
#include "host/robot/finger.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/quests/ZupSendDataQuest.h"
#include "src/data/tables/Materials.h"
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

class QuestHour : public SandboxShop {
 protected:
  /// Presses the button of the message in front; false when there is none.
  bool closeMessage() {
    const Ptr<PopupXmlOneButton> message = stage.find<PopupXmlOneButton>();
    if (!message) return false;
    stage.run(1);
    stage.press(*Stage::find<cUIButtonAction>(message.get()));
    stage.run(0.5);
    return true;
  }
  /// Reaches the goals of all current quests, and does what their windows would do. If a quest asks for any clerk,
  /// the reported number tells how many were hired. Two clerks come with the shop.
  void doQuests() {
    for (int slot = 1; slot <= questSlots::count; ++slot) {
      const QuestData* quest = book.get_cur_quest(slot);
      if (!quest || book.state(slot) != QuestBook::inProgress) continue;
      if (book.IsQuestOK(slot)) book.setState(slot, QuestBook::mustShowReward);
      else if (!quest->isRead) book.Change_Quest_Read(slot);
      else
        for (const QuestGoal& goal : quest->goals)
          if (goal.exists() && !goal.isReached())
            book.Change_Quest_Value(goal.kind, goal.target ? goal.target : goal.value + 2, goal.value);
    }
  }

  /// Plays for an hour. Does everything that quests ask for before the next ones come with level 8.
  void playTheHour(const std::function<void(int turn)>& before = [](int) {}) {
    enter();
    ASSERT_TRUE(plays());
    for (int second = 0; second < 3600; ++second) {
      gameClock::advance(1);
      book.quest_update(1);
      if (second % 10) continue;
      before(second / 10);
      if (!closeMessage()) {
        if (!PlayState::current().isShopInFront()) clearMessages();  // closes the message about a new level
        doQuests();
      }
      settle();
      // Raises the level when the lessons are over, or when a reward that was needed to go on got lost.
      if (!book.isTutorialRunning() || book.state(1) == QuestBook::waitingForLevel) player.setM_level(7);
    }
  }
  using Quests = std::map<int, int>;  // their numbers by slot
  Quests current() const {
    Quests quests;
    for (int slot = 1; slot <= questSlots::count; ++slot)
      if (const QuestData* quest = book.get_cur_quest(slot)) quests[slot] = quest->number;
    return quests;
  }

  QuestBook& book = *QuestBook::getInstance();
  static constexpr int farOn = 24;  // a quest far on in the main story
};

TEST_F(QuestHour, LeadsFromTheFirstOrderToAnExtraLine) {
  playTheHour();
  const Quests reached = current();
  EXPECT_GE(reached.at(questSlots::main), farOn);
  EXPECT_TRUE(reached.contains(questSlots::firstExtra));

  book.IntQuestMan();
  book.request_quest_data();
  settle();
  EXPECT_EQ(current(), reached) << "the server must have stored the quests";
}

TEST_F(QuestHour, CountsAnOrderWhenTheGameEndsBeforeItIsRead) {
  enter();
  ASSERT_TRUE(plays());
  const auto isAsked = [&] {
    return book.state(1) == QuestBook::inProgress && book.get_cur_quest(1)->isRead && !closeMessage();
  };
  for (int second = 0; second < 60 && !isAsked(); ++second) {
    book.quest_update(1);
    closeMessage();
    settle();
  }
  ASSERT_TRUE(isAsked());
  play->touchHandler()->openCabinet(*CFurnitureMng::sharedMng()->firstOf(furniture::cabinet));
  settle();
  stage.run(0.6);
  ASSERT_TRUE(stage.find<UIBeautyProductsDP>());
  stage.press(*stage.find<UIBeautyProductsDP>());
  stage.frame();
  settle();
  ASSERT_TRUE(stage.find<PopupXmlOneButton>());

  book.IntQuestMan();
  book.request_quest_data();
  settle();
  for (int second = 0; second < 5; ++second) book.quest_update(1);
  EXPECT_TRUE(book.IsQuestOK(1)) << "the order must count, otherwise the player would have to pay for another one";
}

TEST_F(QuestHour, CountsAnOrderWhenTheGameEndsBeforeItsAnswer) {
  moveIn();
  const auto shelf = [] { return CFurnitureMng::sharedMng()->firstOf(furniture::cabinet); };
  ZupSendDataBeautyProducts::callDataBeautyProductsOrder(shelf()->getKeyForDB(),
                                                         *BeautyMtrlManager::getInstance()->getList().front());
  settle();
  leave();
  enter();
  ASSERT_TRUE(plays());
  settle();
  clearMessages();
  ASSERT_FALSE(book.IsQuestOK(1));
  play->touchHandler()->openCabinet(*shelf());
  settle();
  stage.run(0.6);
  EXPECT_TRUE(book.IsQuestOK(1))
      << "the order must count: three such orders fill the shelf, and then no other would be possible";
}

TEST_F(QuestHour, LeadsThereWithAServerThatOftenAnswersWrongly) {
  using Fault = GameServer::Fault;
  constexpr Fault faults[] = {{Fault::refused, 98}, {Fault::withoutData}, {Fault::wrongTypes}};
  constexpr const char* modes[] = {"qupdate", "qupdatem", "qstatus"};
  playTheHour([&](int turn) {
    if (turn % 2) server.setFault(modes[turn / 2 % 3], faults[turn / 6 % 3]);
  });
  EXPECT_GE(current().at(questSlots::main), farOn);
}

TEST_F(QuestHour, AStoryHasMovedWhenThePlayerComesBack) {
  constexpr int friends = 2, level = 8, fiveHours = 5 * 60 * 60;
  moveIn(level);
  ASSERT_TRUE(stage.waitFor([&] { return book.state(friends) == QuestBook::inProgress; }));
  ASSERT_EQ(book.get_cur_quest(friends)->goals[0].target, QuestKind::anyCustomer);
  book.Change_Quest_Read(friends);
  settle();
  leave();
  now += fiveHours;
  gameClock::advance(fiveHours);
  enter();
  ASSERT_TRUE(plays());
  settle();
  clearMessages();
  EXPECT_TRUE(book.IsQuestOK(friends))
      << "customers who came meanwhile must count, although nothing has been collected yet";
}

TEST_F(QuestHour, ALessonBringsIntoSightWhatItsArrowPointsAt) {
  constexpr float middleWidth = 320, usualScale = 1;
  moveIn();
  for (const IntPoint elsewhere : {IntPoint{4, 20}, {16, 50}}) {
    QuestGuide::getInstance()->HideArrowPositon();  // as when a screen opens
    CIsometricMap::sharedMap()->lookAt(elsewhere, usualScale);
    stage.frame();
    const auto arrows = objectsOnMap<UIArrowAni>();
    ASSERT_FALSE(arrows.empty());
    EXPECT_NEAR(arrows.front()->middleInWindow().x, director::windowSize().width / 2, middleWidth / 2);
  }
}

TEST_F(QuestHour, AScreenSlidesInWithItsArrow) {
  moveIn();
  play->touchHandler()->openCabinet(*CFurnitureMng::sharedMng()->firstOf(furniture::cabinet));
  ASSERT_TRUE(play->screen());
  EXPECT_TRUE(Stage::find<UIArrowAni>(play->screen()));
}

TEST_F(QuestHour, TheLessonAboutLicencesShowsOneThatCanBeLearnt) {
  moveIn();
  player.setM_level(2);
  LicenseInven::getInstance()->set(3, 1);  // the newest one, to which the style book has already led the player
  book.IntQuestMan();
  book.StartQuest({QuestData::fromServer({1, 0, 3, 1})});
  constexpr int any = 0, ofHigherLevel = 5;
  for (const int wanted : {any, ofHigherLevel}) {
    Screen::open(inFront::licences, {0, wanted});
    stage.run(1);
    EXPECT_FALSE(finger::labelsWithText(*play->screen(), "배우기").empty()) << wanted;
    play->screen()->BackToGamePlay();
    stage.run(1);
  }
  player.setM_level(6);  // from this level on, one of the licences costs cash
  LicenseInven::getInstance()->set(2, 1);
  Screen::open(inFront::licences);
  stage.run(1);
  auto* screen = Stage::find<UILicense>(play);
  const auto* list = Stage::find<cUICustomScroll>(screen);
  const auto first = [&] { return static_cast<const UILicenseDP*>(list->getItemIdx(list->currentColumn())); };
  for (const int gold : {3000, 600, 0}) {
    player.setGold(gold);
    screen->setDPList();
    EXPECT_EQ(first()->state(), UILicenseDP::learnable) << gold;
    EXPECT_EQ(first()->price().money, Money::gold) << gold;
    EXPECT_EQ(first()->price().canPay(), gold > 0) << gold;
  }
  constexpr int learnable = 4, forCash = 7;
  EXPECT_EQ(first()->licence().LicenseNum, learnable) << "the cheapest licence must be shown";
  player.setGold(3000);
  player.setCash(0);
  for (const int wanted : {learnable, forCash}) {
    screen->setDPStartedByItem(*LicenseManager::getInstance()->getItemByID(wanted));
    EXPECT_EQ(first()->licence().LicenseNum, learnable) << wanted;
  }
}

/// During the lesson the list can't be moved or sorted, so that the player taps the card at which the arrow points.
TEST_F(QuestHour, ALessonKeepsItsListAsItIs) {
  constexpr char all[] = "전체 라이선스", owned[] = "보유 라이선스";
  moveIn();
  book.IntQuestMan();
  book.StartQuest({QuestData::fromServer({1, 0, 3, 1})});
  Screen::open(inFront::licences);
  stage.run(1);
  ASSERT_TRUE(play->screen());
  const auto* list = Stage::find<cUICustomScroll>(play->screen());
  const float place = list->scrollPosition();
  stage.drag({400, 100}, {200, 100});
  EXPECT_EQ(list->scrollPosition(), place);
  press(all);
  EXPECT_FALSE(isShown(owned));
}

TEST_F(QuestHour, WorkThatIsToldLateTeachesNothing) {
  moveIn();
  ZupSendDataQuest::callGameQuestUpdate(QuestData::fromServer({1, 0, 2, 1}));
  settle();
  server.setFault("worklistnew", {GameServer::Fault::refused});
  leave();
  enter();
  ASSERT_TRUE(plays());
  for (int second = 0; second < 20; ++second) {
    stage.run(1);
    settle();
  }
  EXPECT_FALSE(book.IsQuestOK(1)) << "the work that a new player's clerk has from the start must not count";
}

}  // namespace
