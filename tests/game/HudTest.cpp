#include <algorithm>

#include "src/app/FurnitureKind.h"
#include "src/app/maxPlayerLevel.h"
#include "src/data/Account.h"
#include "src/data/DecoPop.h"
#include "src/data/Price.h"
#include "src/data/Shop.h"
#include "src/data/StateManager.h"
#include "src/data/cFriendManager.h"
#include "src/data/firstPurchaseOffer.h"
#include "src/data/quests/QuestBook.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/ActivitySave.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/play/hud/HudFriends.h"
#include "src/play/hud/HudMenu.h"
#include "src/play/hud/HudNumbers.h"
#include "src/play/hud/HudParts.h"
#include "src/play/hud/LoadingScreen.h"
#include "src/play/hud/QuestHud.h"
#include "src/play/hud/TopPanels.h"
#include "src/play/hud/UIMain.h"
#include "src/play/hud/UIQuestArrow.h"
#include "src/play/objectsOnMap.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/PopupManager.h"
#include "tests/SampleShop.h"
#include "tests/game/Tables.h"
#include "tests/game/enterPlay.h"
#include "tests/net/ShopWithReplies.h"

namespace {

class Hud : public ShopWithReplies {
 protected:
  using Part = HudParts::Part;

  Hud() {
    play = enterPlay(stage);
    play->setGameState(GameScene::playing);
    stage.find<LoadingScreen>()->hideLoadingUI();
    allowTouches();
  }
  /// Cancels a save. Its gains wait for the next one.
  void cancelSave() { player.activity.earned = std::exchange(player.activity.save, {}).amounts; }
  void show(int popupState) {
    play->setGamePopupState(popupState);
    stage.frame();
  }
  bool isShown(Part part) const { return (*stage.find<HudParts>())[part].isVisibleWithParents(); }
  using ShopWithReplies::isShown;
  /// Begins a quest of the main story that the player has already read.
  void beginQuest(int quest) {
    QuestBook::getInstance()->IntQuestMan();
    QuestBook::getInstance()->StartQuest({QuestData::fromServer({1, 0, quest, 1, 0, 0, 0, 0, 0})});
    stage.frame();
  }
  void tap(Point point) {
    stage.tap(point);
    stage.frame();
  }
  void openMenu() {
    hud().openMenu(PlayState::mainMenu);
    stage.run(0.6);
    allowTouches();
  }
  GameSceneUI& hud() const { return *play->getGameUI(); }

  static constexpr int questAfterTutorial = 6;
  static constexpr Point magazine{245, 40}, decoration{40, 40}, options{438, 40};
  PlayState& now = PlayState::current();
};

TEST_F(Hud, ShowsGoldCashHeartsAndLevel) {
  player.setGold(5000000000);
  player.setCash(17);
  player.hearts = 12;
  player.setM_level(9);
  stage.frame();
  for (const char* text : {"5,000,000,000", "17", "12", "LV. 9"}) EXPECT_TRUE(isShown(text)) << text;
}

TEST_F(Hud, HidesItsPartsBehindScreensAndMenus) {
  player.setM_level(5);
  player.earlierPurchaseState = 0;
  enum VisibleParts { allParts, onlyMoney, noParts };
  const struct {
    const char* what;
    std::function<void()> change;
    VisibleParts visible;
  } steps[] = {
      {"a screen", [&] { show(inFront::licences); }, noParts},
      {"a message over it", [&] { PopupManager::sharedManager()->pushPopupOneButton(4); }, noParts},
      {"the shop beneath the message", [&] { show(inFront::shop); }, allParts},
      {"the shop", [&] { PopupManager::sharedManager()->popPopup(); }, allParts},
      {"the friends", [&] { now.isFriendListOpen = true; }, onlyMoney},
      {"the shop again", [&] { now.isFriendListOpen = false; }, allParts},
      {"the menu", [&] { hud().openMenu(PlayState::mainMenu); }, onlyMoney},
      {"a menu over it", [&] { hud().openMenu(PlayState::licenceMenu); }, onlyMoney},
      {"furnishing", [&] { now.isFurnishingShop = true; }, noParts},
      {"furnished", [&] { now.isFurnishingShop = false; }, allParts},
      {"the way to a friend", [&] { show(inFront::enteringFriendShop); }, noParts},
      {"a friend's shop", [&] { now.isVisitingFriend = true, show(inFront::friendShop); }, noParts},
      {"home", [&] { now.isVisitingFriend = false, show(inFront::shop); }, allParts},
  };
  for (const auto& [what, change, visible] : steps) {
    SCOPED_TRACE(what);
    change();
    stage.run(0.1);
    for (const Part part :
         {HudParts::menuButtons, HudParts::mysteryButton, HudParts::firstPurchaseButton, HudParts::topPanels})
      EXPECT_EQ(isShown(part), visible == allParts) << part;
    EXPECT_EQ(isShown(HudParts::topBar), visible == allParts || visible == onlyMoney);
  }
  firstPurchaseOffer::setHiddenToday(true);
  stage.frame();
  EXPECT_FALSE(isShown(HudParts::firstPurchaseButton));
  firstPurchaseOffer::setHiddenToday(false);
  player.earlierPurchaseState = 1;
  player.setM_level(4);
  stage.frame();
  EXPECT_FALSE(isShown(HudParts::mysteryButton) || isShown(HudParts::firstPurchaseButton));
}

TEST_F(Hud, MenuButtonsAndTheirLabelsOpenTheirScreens) {
  struct MenuPath {
    std::vector<const char*> labels;
    std::string next;  // the screen and its arguments, as the save's request contains them
  };
  const MenuPath paths[] = {
      {{"캐시상점"}, "2,0"},    {{"뷰티매거진"}, "8,0"},           {{"점원관리"}, "6,0"},
      {{"알바모집"}, "3,1,-1"}, {{"라이선스", "뷰티케어"}, "7,1"}, {{"라이선스", "바디케어"}, "7,2"}};
  for (const bool isLabelTapped : {false, true}) {
    const auto press = [&](const char* text) {
      const Node* label = finger::findLabel(stage.scene(), text);
      ASSERT_TRUE(label) << text;
      tap((isLabelTapped ? label : label->parent())->middleInWindow());
      stage.run(0.6);
    };
    for (const auto& [labels, next] : paths) {
      SCOPED_TRACE(labels.back());
      player.activity = {};
      ZupSendDataUser::callSaveActivityArray(1, 0, 0, 0, false);  // something to save
      openMenu();
      newRequests();
      cancelSave();
      allowTouches();
      for (const char* text : labels) press(text);
      const std::string post = posts.next(stage);
      EXPECT_NE(post.find("\"rdata2\":[" + next), std::string::npos) << post;
      EXPECT_EQ(now.menu, PlayState::noMenu);
      allowTouches();
    }
    openMenu();
    press("옵션설정");
    EXPECT_EQ(play->getGamePopupState(), inFront::options);
    show(inFront::shop);
  }
}

TEST_F(Hud, MenuLeadsToFurnishing) {
  openMenu();
  tap(finger::findLabel(stage.scene(), "샵꾸미기")->middleInWindow());
  stage.run(0.6);
  tap(finger::findLabel(stage.scene(), "편집")->middleInWindow());
  EXPECT_TRUE(now.isMovingFurniture);
}

TEST_F(Hud, TapBesideAMenuClosesIt) {
  openMenu();
  tap(decoration);
  tap(decoration);
  EXPECT_EQ(now.menu, PlayState::decorationMenu) << "two quick taps must count as one";
  tap(magazine);  // a button beneath the open menu
  EXPECT_EQ(now.menu, PlayState::noMenu);

  openMenu();
  hud().touchEnded(Point{240, 200});
  EXPECT_EQ(now.menu, PlayState::noMenu);
  tap(options);
  EXPECT_EQ(play->getGamePopupState(), inFront::shop) << "a menu that is closing must not react";
}

TEST_F(Hud, OpenMenuBlocksTapsOnTheShop) {
  constexpr Point besideButtons{208, 30};
  openMenu();
  auto* bubble = new cUIButton("UI_Resources/Image_UI_main/m_cash");
  bubble->setPosition(besideButtons);
  play->getLayerMap()->addChild(bubble);
  tap(besideButtons);
  EXPECT_FALSE(bubble->isSelected());
  EXPECT_EQ(now.menu, PlayState::noMenu);
  stage.run(0.6);
  tap(besideButtons);
  EXPECT_TRUE(bubble->isSelected()) << "the bubble must react when the menu is gone";
}

TEST_F(Hud, MenusWorkAfterTheyWereOpenedAndClosedQuickly) {
  for (int i = 0; i < 5; ++i) {
    hud().openMenu(PlayState::mainMenu);
    stage.run(0.1);
    hud().closeMenu();
    stage.run(0.1);
  }
  openMenu();
  tap(options);
  EXPECT_EQ(play->getGamePopupState(), inFront::options);
}

TEST_F(Hud, MenuButtonsReactWhileTheyAreStillMoving) {
  constexpr Point menu{30, 30}, besideButtons{7, 28}, word{438, 11}, editing{40, 122};
  const auto tapAll = [this](std::initializer_list<Point> places, double pace) {
    for (const Point place : places) {
      now.areTouchesLocked = false;  // as if all replies had arrived
      tap(place);
      stage.run(pace);
    }
  };
  for (const double pace : {0.2, 0.3, 0.45}) {
    SCOPED_TRACE(pace);
    tapAll({menu, word}, pace);
    EXPECT_EQ(play->getGamePopupState(), inFront::options);
    Screen::close(inFront::options);
    stage.run(1);
  }
  tapAll({besideButtons, besideButtons}, 0.32);
  EXPECT_EQ(now.menu, PlayState::mainMenu) << "a double tap must leave the menu open";
  tapAll({decoration, decoration}, 0.32);
  EXPECT_EQ(now.menu, PlayState::decorationMenu);
  hud().closeMenu();
  stage.run(1);
  tapAll({menu, decoration, editing}, 0.25);
  EXPECT_TRUE(now.isMovingFurniture) << "the tap must reach its button, not the shop's button that is moving past";
}

TEST_F(Hud, OnlyOneMenuButtonReactsPerFrame) {
  openMenu();
  stage.tap(options);
  stage.tap(decoration);
  stage.frame();
  EXPECT_EQ(now.menu, PlayState::decorationMenu);
  EXPECT_EQ(play->getGamePopupState(), inFront::shop);
}

TEST_F(Hud, QuickSecondTapOnACrossDoesNotOpenTheCashShop) {
  constexpr Point cross{462, 304};
  player.activity = {};
  ZupSendDataUser::callSaveActivityArray(1, 0, 0, 0, false);  // something to save before the cash shop opens
  newRequests();
  cancelSave();
  allowTouches();
  const auto tapCross = [&] {
    now.areTouchesLocked = false;
    tap(cross);
    stage.run(0.35);
    return newRequests().find("saveactivity") != std::string::npos;
  };
  Screen::openWithoutSaving(inFront::staff, {});
  stage.run(0.6);
  for (int times = 0; times < 3; ++times) EXPECT_FALSE(tapCross());
  EXPECT_EQ(now.screenInFront, inFront::shop);
  stage.run(1);
  EXPECT_TRUE(tapCross()) << "a tap after a pause must open the cash shop";
}

TEST_F(Hud, MarkOfNewFriendRequestsOpensTheFriendList) {
  constexpr Point mark{461, 69};
  bool& isNew = ZMPManagerAndroid::getInstance()->m_addedFriendsNew;
  loadSampleTables();
  beginQuest(questAfterTutorial);
  isNew = true;
  show(inFront::options);
  show(inFront::shop);
  allowTouches();
  tap(mark);
  EXPECT_TRUE(now.isFriendListOpen);
  EXPECT_FALSE(isNew);
}

TEST_F(Hud, TopPanelsAppearOneAfterTheOther) {
  loadSampleTables();
  cFriendManager::GetInstance()->m_nTodayVisitor = 3;
  const auto isPanelShown = [&](const char* text) { return finger::findLabel(*stage.find<TopPanels>(), text); };
  hud().showVisitCntInfoUI();
  allowTouches();
  stage.run(1);
  EXPECT_TRUE(isPanelShown("오늘 방문자:3명"));
  hud().showPlayInfoUI(1);
  EXPECT_FALSE(now.isStaffHintShown) << "the second panel must wait until the first one is gone";
  stage.run(6.5);
  EXPECT_TRUE(isPanelShown("동네 미용실"));
  EXPECT_FALSE(isPanelShown("오늘 방문자:3명"));
  stage.run(4);
  EXPECT_FALSE(isPanelShown("동네 미용실"));
  hud().showPlayInfoUI(2);
  EXPECT_TRUE(now.isStaffHintShown && isPanelShown("메이크업 점원을 고용하세요"));
  show(inFront::licences);
  EXPECT_FALSE(now.isStaffHintShown);
}

TEST_F(Hud, HidesTheFirstPurchaseOfferDuringTheTutorial) {
  loadSampleTables();
  player.earlierPurchaseState = 0;
  for (const int quest : {1, questAfterTutorial}) {
    beginQuest(quest);
    EXPECT_TRUE(isShown(HudParts::menuButtons));
    EXPECT_EQ(isShown(HudParts::firstPurchaseButton), quest == questAfterTutorial);
  }
}

TEST_F(Hud, CompletedQuestIsAnnouncedWhenThePlayerReturnsToTheShop) {
  loadSampleTables();
  player.setM_level(3);
  StateManager::sharedManager()->state.isDailyBonusHandled = true;
  QuestBook& book = *QuestBook::getInstance();
  const std::pair<const char*, std::function<void(bool)>> places[] = {
      {"the shop", [](bool) {}},
      {"a screen", [&](bool isThere) { show(isThere ? inFront::clerkDress : inFront::shop); }},
      {"the menu", [&](bool isThere) { hud().openMenu(isThere ? PlayState::mainMenu : PlayState::noMenu); }},
      {"a friend's",
       [&](bool isThere) {
         now.isVisitingFriend = isThere;
         show(isThere ? inFront::friendShop : inFront::shop);
       }},
      {"furnishing", [&](bool isThere) { isThere ? play->openInteriorMode() : play->closeInteriorMode(); }},
  };
  const auto leadsToQuest = [&](const Node& arrow) {
    return std::ranges::any_of(childrenOfType<UIMenuQuest>(play), [&](const auto& button) {
      return button->slot == questSlots::main &&
             button->containsTouchLocation({0, arrow.children().front()->middleInWindow()});
    });
  };
  const auto isArrowShown = [&] {
    constexpr double secondsOfProgress = 5.2;
    stage.run(secondsOfProgress);
    const int place = QuestHud::getInstance()->get_quest_icon_slot(questSlots::main);
    return std::ranges::any_of(childrenOfType<UIQuestState>(play), [&](const auto& announcement) {
      return announcement->isVisibleWithParents() && announcement->position().y == QuestPlaces::yOfPlace(place) &&
             leadsToQuest(*announcement);
    });
  };
  for (const auto& [where, go] : places) {
    SCOPED_TRACE(where);
    beginQuest(questAfterTutorial);
    stage.run(2);
    EXPECT_FALSE(isArrowShown());
    go(true);
    stage.frame();
    const bool areQuestButtonsShown =
        std::ranges::any_of(childrenOfType<UIMenuQuest>(play), &Node::isVisibleWithParents);
    EXPECT_EQ(areQuestButtonsShown, where == places[0].first)
        << "the buttons of quests must only be shown in the shop, because they would cover anything else";
    const auto goals = book.get_cur_quest(questSlots::main)->goals;
    for (const QuestGoal& goal : goals)
      if (goal.exists()) book.Change_Quest_Value(goal.kind, goal.target, goal.requiredCount);
    book.Response_OK(questSlots::main, QuestBook::UpdateResult::stored);
    ASSERT_TRUE(book.IsQuestOK(questSlots::main));
    stage.frame();
    go(false);
    EXPECT_TRUE(isArrowShown());
  }
}

TEST_F(Hud, HintAboutAMissingClerkReturnsAfterOtherScreens) {
  constexpr int chair = 9006;
  loadSampleTables();
  beginQuest(questAfterTutorial);
  SampleShop(*play).furnish(18, std::vector<SampleShop::Piece>{{10, 34, chair, furniture::cut}});
  Shop::shown().clerks.resize(1);  // only the shop master
  Shop::shown().areClerksLoaded = false;
  hud().showVisitCntInfoUI();
  hud().showShopClassInfoUI();  // as after a new level
  show(inFront::options);
  stage.run(7);
  show(inFront::shop);
  stage.run(4);
  EXPECT_FALSE(now.isStaffHintShown) << "the hint must wait until the list of clerks has arrived";
  Shop::shown().areClerksLoaded = true;
  stage.run(4);
  EXPECT_TRUE(now.isStaffHintShown);
  play->openInteriorMode();
  stage.run(4);
  EXPECT_FALSE(now.isStaffHintShown);
  play->closeInteriorMode();
  stage.run(4);
  EXPECT_TRUE(now.isStaffHintShown);
}

TEST_F(Hud, VisitorIconReturnsWhenAScreenCloses) {
  stage.find<HudFriends>()->showOnlyVisitIcon();
  for (const int state : {inFront::shop, inFront::options, inFront::shop}) {
    show(state);
    EXPECT_EQ(play->childByTag(inFront::visitIcon) != nullptr, state == inFront::shop);
  }
}

TEST_F(Hud, BarsShowDetailsWhenTheyAreTapped) {
  constexpr Point experience{115, 303}, popularity{18, 253};
  const Node& bars = (*stage.find<HudParts>())[HudParts::topBar];
  const char* const guests = "시간당 0명 방문";
  allowTouches();
  tap(experience);
  EXPECT_TRUE(finger::findLabel(bars, "경험치\n0 / -1"));
  ASSERT_TRUE(stage.find<UIQuestArrow>());
  tap(popularity);
  EXPECT_TRUE(finger::findLabel(bars, guests)) << "the tap must reach the bar, although the quests' arrow is near";
  stage.run(2.1);
  EXPECT_FALSE(finger::findLabel(bars, guests));
}

/// The HUD's numbers and bars without the rest of the HUD.
class HudBars : public ShopWithReplies {
 protected:
  float widthOf(const char* id) {
    numbers->update();
    return main->findElement(id)->size().width;
  }

  const Ptr<HudParts> parts{new HudParts};
  HudButtons buttons;
  const Ptr<UIMain> main{new UIMain(*parts, buttons)};
  const Ptr<HudNumbers> numbers{new HudNumbers(*parts, *main)};
};

TEST_F(HudBars, AreFilledInProportionToTheirValues) {
  loadTable("levelEXP.plist", {{{"level", "1"}, {"expMAX", "200"}}, {{"level", "2"}, {"expMAX", "0"}}});
  player.experience = 200;
  const float full = widthOf("gauge_exp");
  player.experience = 900;
  EXPECT_EQ(widthOf("gauge_exp"), full);
  player.experience = 50;
  EXPECT_NEAR(widthOf("gauge_exp"), full / 4, 0.6);
  player.level = 2;
  player.experience = 0;
  EXPECT_EQ(widthOf("gauge_exp"), full) << "the bar must be full at the last level";
  player.level = maxPlayerLevel;
  player.experience = 150000;
  EXPECT_EQ(widthOf("gauge_exp"), full);
  main->experiencePopOver().setVisible(true);
  EXPECT_TRUE(finger::findLabel(main->experiencePopOver(), "경험치\n150,000"));

  player.beautyProducts = 10;
  EXPECT_EQ(widthOf("gauge_mtrl"), 0) << "the bar must be empty without a cabinet";
  player.maxBeautyProducts = 20;
  EXPECT_GT(widthOf("gauge_mtrl"), 0);
}

TEST_F(HudBars, DescribePopularityInWords) {
  loadTable("popBase.plist", {{{"level", "1"}, {"max", "10"}}, {{"level", "2"}, {"max", "20"}}});
  const std::pair<int, const char*> cases[] = {
      {0, "손님수 : 적음"}, {3, "손님수 : 보통"}, {7, "손님수 : 보통"}, {8, "손님수 : 많음"}, {10, "손님수 : 최고"}};
  for (const auto& [points, text] : cases) {
    DecoPop::points().furniture = points;
    numbers->update();
    EXPECT_TRUE(finger::findLabel(*parts, text)) << points;
  }
  player.setM_level(2);
  numbers->update();
  EXPECT_TRUE(finger::findLabel(*parts, "손님수 : 보통")) << "a higher level must need more points for the same text";
}

TEST_F(Hud, LackOfMoneyOpensAMessageForItsCurrency) {
  const std::pair<Money, const char*> cases[] = {{Money::gold, "골드가 충분하지 않아요!"},
                                                 {Money::cash, "캐시가 충분하지 않아요!"},
                                                 {Money::hearts, "하트가 부족하여 구매할 수 없습니다."}};
  for (const auto& [money, message] : cases) {
    Price{money, 5}.offerMoreMoney();
    EXPECT_TRUE(isShown(message)) << message;
  }
}

}  // namespace
