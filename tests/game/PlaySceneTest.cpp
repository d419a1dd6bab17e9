#include <gtest/gtest.h>

#include "engine/Clock.h"
#include "engine/Files.h"
#include "engine/Settings.h"
#include "src/app/ZupUtility.h"
#include "src/data/NGameData.h"
#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/data/inventories/TrainingInven.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/AllClean.h"
#include "src/features/licence/licenceMessages.h"
#include "src/features/social/socialMessages.h"
#include "src/launch/AppDelegate.h"
#include "src/launch/MenuScene.h"
#include "src/net/QJCurl.h"
#include "src/net/Session.h"
#include "src/platform/JNIDrxMgr.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/platform/zupSaveData.h"
#include "src/play/GameScene.h"
#include "src/play/hud/HudParts.h"
#include "src/ui/Screen.h"
#include "src/ui/cZupIcon.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "tests/game/Tables.h"
#include "tests/game/enterPlay.h"
#include "tests/net/Posts.h"
#include "tests/net/answer.h"

namespace {

class PlayScene : public testing::Test {
 protected:
  PlayScene() { stage.run(0.1); }

  /// Does what the patcher does when a shop's pictures are on the device.
  void openShop() {
    const std::string floor = ZupUtility::getResourceFilePath("/Tile", "Furniture21062.png");
    files::makeFolderFor(floor);
    Pixels(88, 44, {255, 236, 210}).savePng(files::toDiskPath(floor));
    player.shopSize = 6;
    Shop::shown().tiles = {{10, 30, 21062}};
    play->downloadCompleteLoadResource();
    play->initAfterDBLoad();
    stage.waitFor([this] { return play->getGameState() == GameScene::playing; });
  }
  void show(int popupState) { play->setGamePopupState(popupState); }
  bool isHudShown() {
    stage.frame();
    return (*stage.find<HudParts>())[HudParts::money].isShown();
  }
  bool isMarkShown() const { return stage.find<cZupIcon>() != nullptr; }
  int message() const { return PopupManager::sharedManager()->getCurrentPopupKind(); }

  Posts posts;
  Stage stage;
  GameScene* play = enterPlay(stage);
  ZupGameData& player = *ZupGameData::sharedData();
};

TEST_F(PlayScene, AsksForTheShopAndPlaysOnceItIsThere) {
  EXPECT_TRUE(settings::getBool("OPTION_BGM") && settings::getBool("OPTION_SOUND_EFFECT"));
  EXPECT_EQ(play->getGameState(), GameScene::waitingForInit);
  EXPECT_NE(posts.next(stage).find("\"mode\":\"init\""), std::string::npos);

  const Color ground = stage.colorAt({240, 120});
  openShop();
  EXPECT_EQ(play->getGameState(), GameScene::playing);
  EXPECT_TRUE(isHudShown());
  EXPECT_NE(stage.colorAt({240, 120}).red, ground.red) << "the shop's floor must be drawn";
}

TEST_F(PlayScene, ALevelThatCameWhileHeWasAwayIsConfirmedAtHome) {
  answer("uinfo", R"({"return": "OK", "data": {"user": {"qz_user_id": 7, "level": 5, "before_level": 4}}})");
  openShop();
  std::string post;
  do post = posts.next(stage);
  while (!post.empty() && post.find("confirmlevelup") == std::string::npos);
  EXPECT_FALSE(post.empty());
}

TEST_F(PlayScene, TheOptionsOpenOnceTheShopIsThere) {
  constexpr Point menu{30, 28}, options{438, 40};
  const auto tap = [&] {
    for (const Point button : {menu, options}) {
      play->setNetworkLock(false);  // as if the server had replied
      stage.run(0.2);
      stage.tap(button);
      stage.run(0.6);
    }
    return play->getGamePopupState();
  };
  EXPECT_EQ(tap(), inFront::shop);
  openShop();
  stage.run(0.6);  // the buttons slide in
  EXPECT_EQ(tap(), inFront::options);
}

TEST_F(PlayScene, BeginsUnderAMessageThatCameMeanwhile) {
  PopupManager::sharedManager()->pushPopupOneButton(4);
  openShop();
  EXPECT_EQ(play->getGameState(), GameScene::playing)
      << "play must begin, because the message can only be closed after the loading screen is gone";
}

TEST_F(PlayScene, AMessageGivesTheShopBack) {
  openShop();
  PopupXmlOneButton::open(socialMessages::choosePhoto)->close();
  EXPECT_EQ(play->getGamePopupState(), inFront::shop);
}

TEST_F(PlayScene, GoesOnWhileAShopIsInFront) {
  openShop();
  const struct {
    int popupState;
    bool goesOn;
  } cases[] = {{1, true}, {15, true}, {47, true}, {3, false}, {46, false}, {64, false}};
  for (const auto& [popupState, goesOn] : cases) {
    show(popupState);
    player.secondsSincePasserBy = 11;
    stage.frame();
    EXPECT_EQ(player.secondsSincePasserBy == 0, goesOn) << popupState;
  }
  show(1);
  player.isSwitchingShop = true;
  player.secondsSincePasserBy = 11;
  stage.frame();
  EXPECT_EQ(player.secondsSincePasserBy, 11) << "time must stand still while another shop is being loaded";
}

TEST_F(PlayScene, TheHudFollowsThePopupState) {
  show(9);
  EXPECT_EQ(play->getGameOldPopupState(), 1);
  show(9);
  EXPECT_EQ(play->getGameOldPopupState(), 1) << "the previous state must not change when the same state is set again";
  openShop();

  enum Hud { shown, hidden, asItWas };
  const struct {
    int popupState;
    Hud hud;
  } cases[] = {{1, shown},   {15, shown},  {26, shown},  {61, shown},  {102, shown},  {3, hidden},
               {47, hidden}, {46, hidden}, {52, hidden}, {63, hidden}, {64, asItWas}, {100, asItWas}};
  for (const bool before : {true, false})
    for (const auto& [popupState, hud] : cases) {
      show(before ? 1 : 9);
      stage.frame();
      show(popupState);
      EXPECT_EQ(isHudShown(), hud == asItWas ? before : hud == shown) << popupState << " after " << before;
    }
}

TEST_F(PlayScene, ScreensHaveTheirMoments) {
  const struct {
    int screen;
    bool fromMain, fromPanel, fromFriend, fromScreen, whileSwitching;
  } cases[] = {
      {3, true, true, false, false, true},   {4, true, true, false, false, false},
      {5, true, true, false, false, true},   {9, true, true, true, true, true},
      {13, true, false, true, false, true},  {41, true, true, true, true, false},
      {87, true, true, false, false, false},
  };
  for (const auto& gate : cases) {
    const auto opensFrom = [&](int popupState) {
      show(popupState);
      return Screen::canOpen(gate.screen);
    };
    EXPECT_EQ(opensFrom(1), gate.fromMain) << gate.screen;
    EXPECT_EQ(opensFrom(15), gate.fromPanel) << gate.screen;
    EXPECT_EQ(opensFrom(47), gate.fromFriend) << gate.screen;
    EXPECT_EQ(opensFrom(7), gate.fromScreen) << gate.screen;
    player.isSwitchingShop = true;
    EXPECT_EQ(opensFrom(1), gate.whileSwitching) << gate.screen;
    player.isSwitchingShop = false;
  }
  EXPECT_FALSE(Screen::show(nullptr, 3));
  EXPECT_FALSE(Screen::showPopup(nullptr, 65));
  EXPECT_EQ(play->getGamePopupState(), inFront::shop) << "without a screen the shop must stay in front";
}

TEST_F(PlayScene, TheShopIsDrawnWhenItIsInFrontAgain) {
  auto* street = new Layer;
  stage.scene().addChild(street, 0, GameScene::baseTag);
  auto* screen = new ZupBaseLayer;
  Screen::show(screen, inFront::licences);
  stage.run(0.5);
  EXPECT_FALSE(play->getLayerMap()->isVisible() || street->isVisible());
  PopupManager::sharedManager()->pushPopupOneButton(4);
  screen->returnToShop();
  EXPECT_TRUE(play->getLayerMap()->isVisible() && street->isVisible())
      << "the shop must be drawn again, although a message covered the screen that was closed";
}

TEST_F(PlayScene, AMessageOfTheTitleDoesNotHoldItUp) {
  play->BackToMenuSceneLogin();
  stage.frame();
  PopupManager::sharedManager()->pushPopupOneButton(PopupManager::networkTrouble);
  EXPECT_EQ(enterPlay(stage)->getGamePopupState(), inFront::shop);
}

TEST_F(PlayScene, IsLeftByWhoeverIsSignedInNoMore) {
  const auto answer = [](const char* memberNo) { JNIDrxMgr::pirkoAccountSuccess("", memberNo, "", ""); };
  const auto stay = [=] { answer("77"); };
  const auto change = [=] { answer("78"); };
  const auto logOut = JNIDrxMgr::LogoutComplete;
  const auto removeKey = [] { zupSaveData::sharedZupSaveData()->removeMainKeyInDevice(); };
  const struct {
    const char* what;
    std::vector<std::function<void()>> told;
    bool plays = false;
  } cases[] = {{"a check", {stay}, true},
               {"another player", {change}},
               {"a logout", {logOut}},
               {"the key goes, too", {logOut, removeKey}},
               {"it goes first", {removeKey, logOut}}};
  for (const auto& [what, told, plays] : cases) {
    ZMPManagerAndroid::getInstance()->signIn("77", false);
    for (const auto& tell : told) tell();
    stage.run(0.1);
    const MenuScene* title = stage.find<MenuScene>();
    EXPECT_EQ(title == nullptr, plays) << what;
    stage.run(0.1);
    EXPECT_EQ(stage.find<MenuScene>(), title) << "the player must be led to the title only once";
    if (plays) continue;
    play = enterPlay(stage);
  }
}

TEST_F(PlayScene, AGuestWhoJoinsTheMessengerPlaysAsItsMember) {
  ZMPManagerAndroid* platform = ZMPManagerAndroid::getInstance();
  platform->SetSocialGuestID("9001");
  platform->signIn("9001", true);
  platform->saveFirstPlay();
  JNIDrxMgr::afterPrc(0);
  JNIDrxMgr::pirkoAccountSuccess("", "78", "", "friends");
  stage.run(0.1);
  JNIDrxMgr::pirkoFriendListInit();
  JNIDrxMgr::pirkoFriendListComplete();
  stage.run(0.1);
  EXPECT_TRUE(stage.find<MenuScene>());
  EXPECT_EQ(platform->getMemberNo(), 78);
  EXPECT_FALSE(platform->m_guestPlay);
}

TEST_F(PlayScene, TheNewsOpensOverTheShopAndUnderMessages) {
  show(inFront::options);
  Screen::open(inFront::notices);
  EXPECT_EQ(play->getGamePopupState(), inFront::options);
  show(inFront::shop);
  Screen::open(inFront::notices);
  EXPECT_EQ(play->getGamePopupState(), inFront::notices);
  const Node* message = PopupXmlOneButton::open(licenceMessages::shelfFull);
  EXPECT_GT(message->z(), play->childByTag(inFront::notices)->z());
}

TEST_F(PlayScene, AMarkTurnsWhileTheServerIsBusy) {
  play->setNetworkLock(false);  // as if the reply about the shop had arrived
  stage.run(0.3);
  play->setNetworkLock(true);
  stage.run(0.05);
  play->setNetworkLock(false);
  stage.run(0.3);
  EXPECT_FALSE(isMarkShown() || play->isNetworkLocked()) << "no mark may turn when the reply comes at once";

  play->setNetworkLock(true);
  stage.run(0.2);
  EXPECT_TRUE(isMarkShown() && play->isNetworkLocked());
  play->setNetworkLock(false);
  stage.run(0.2);
  EXPECT_FALSE(isMarkShown() || play->isNetworkLocked());

  play->setNetworkLock(false);  // just before the player leaves the game
  player.isResuming = true;
  play->setNetworkLock(true);
  EXPECT_TRUE(play->isNetworkLocked())
      << "after a break touches must be locked at once, because the shop may be out of date";
  player.isResuming = false;
  stage.run(0.5);
  EXPECT_TRUE(play->isNetworkLocked());
  EXPECT_FALSE(isMarkShown());
  stage.run(1);
  EXPECT_TRUE(isMarkShown()) << "a mark must show why touches are ignored";
}

TEST_F(PlayScene, NoMarkTurnsOverAMessageThatCanBeAnswered) {
  openShop();
  play->setNetworkLock(true);
  stage.run(0.3);
  EXPECT_TRUE(isMarkShown());
  auto* message = PopupXmlOneButton::open(licenceMessages::shelfFull);
  stage.run(0.3);
  EXPECT_FALSE(isMarkShown());
  message->close();
  stage.run(0.3);
  EXPECT_TRUE(isMarkShown());
}

TEST_F(PlayScene, TheMarkStaysForWhatThePlayerWaitsFor) {
  openShop();
  stage.run(0.3);
  QuestBook& quests = *QuestBook::getInstance();
  Session& session = Session::current();
  session.pendingRequests = 0;
  const struct {
    const char* what;
    std::function<void(bool)> isOut;
    bool isAwaited = true;
  } cases[] = {
      {"what only the game asks for", [&](bool is) { session.pendingRequests = is; }, false},
      {"what he has paid for",
       [&](bool is) { is ? (void)session.pendingSendOnce.insert("gold") : session.pendingSendOnce.clear(); }},
      {"a friend's shop", [&](bool is) { player.isSwitchingShop = is; }},
      {"his first lesson", [&](bool is) { is ? quests.StartQuest({}) : quests.IntQuestMan(); }},
      {"what a screen lists", [&](bool is) {
         session.pendingRequests = is;
         is ? Screen::open(inFront::options) : Screen::close(inFront::options);
       }}};
  for (const auto& [what, isOut, isAwaited] : cases) {
    isOut(true);
    play->setNetworkLock(true);
    stage.run(0.2);
    play->setNetworkLock(false);  // as if the reply to another request had arrived
    stage.run(0.5);
    EXPECT_EQ(isMarkShown(), isAwaited) << what;
    EXPECT_FALSE(play->isNetworkLocked()) << what;
    isOut(false);
    stage.run(0.2);
    EXPECT_FALSE(isMarkShown()) << what;
  }
}

TEST_F(PlayScene, NoMarkTurnsOverAScreenForWhatWasOutBefore) {
  openShop();
  play->setNetworkLock(false);
  stage.run(0.3);
  Session& session = Session::current();
  session.requestsSent = session.pendingRequests = 9;
  stage.frame();
  Screen::open(inFront::wings);
  stage.run(1);
  EXPECT_FALSE(isMarkShown());

  const auto answerOne = [&] {
    --session.pendingRequests;
    play->setNetworkLock(false);
  };
  const auto ask = [&] {
    ++session.requestsSent, ++session.pendingRequests;
    play->setNetworkLock(true);
  };
  answerOne();
  ask();  // the game sends another request by itself
  answerOne();
  stage.run(0.5);
  EXPECT_FALSE(isMarkShown());

  ask();
  for (; session.pendingRequests > 0; answerOne()) {
    stage.run(0.5);
    EXPECT_TRUE(isMarkShown())
        << "the mark must stay until the player's own request is answered, which is the last of the open ones: "
        << session.pendingRequests;
  }
  stage.run(0.2);
  EXPECT_FALSE(isMarkShown());
}

TEST_F(PlayScene, WaitsOnForWhatWasAskedBeforeThePlayerWasElsewhere) {
  AppDelegate game;
  ZMPManagerAndroid& platform = *ZMPManagerAndroid::getInstance();
  platform.init(nullptr);
  for (const auto login : {ZMPManager::drxRunning, ZMPManager::drxChecking}) {
    platform.setDRXState(login);
    play->setNetworkLock(true);
    stage.run(0.2);
    game.enteredBackground();
    gameClock::advance(600);
    game.willEnterForeground();
    stage.run(0.2);
    EXPECT_EQ(message(), -1) << login;
    EXPECT_TRUE(isMarkShown());
  }
}

TEST_F(PlayScene, GivesUpOnAServerThatStaysSilent) {
  gameClock::advance(200);  // the player only watches
  play->setNetworkLock(true);
  stage.run(0.2);
  gameClock::advance(100);
  play->setNetworkLock(false);
  play->setNetworkLock(true);
  gameClock::advance(100);
  stage.run(0.2);
  EXPECT_EQ(message(), -1) << "after a reply, other requests must have their full time again";
  gameClock::advance(51);
  stage.run(0.2);
  EXPECT_EQ(message(), PopupManager::networkTrouble);
  const Ptr<Node> late = PopupXmlOneButton::open(socialMessages::aboutMessage);  // as after a reply that came late
  stage.run(0.5);
  stage.press(*Stage::find<cUIButtonAction>(late));
  stage.frame();
  EXPECT_FALSE(late->parent()) << "it must be possible to close this message";
  EXPECT_EQ(play->getGamePopupState(), inFront::message);
  PopupManager::sharedManager()->removeAllPopupWindow();
  stage.run(0.2);
  EXPECT_EQ(message(), -1) << "the trouble must be reported only once";
}

TEST_F(PlayScene, SaysOnceThatTheConnectionIsLost) {
  QJCurl::isConnected = false;
  stage.run(0.2);
  EXPECT_EQ(message(), PopupManager::disconnected);
  PopupManager::sharedManager()->removeAllPopupWindow();
  stage.run(0.2);
  EXPECT_EQ(message(), -1);
}

TEST_F(PlayScene, LeavesNothingOfThePlayerForTheNext) {
  player.setUserID("7");
  player.setSesskey("key");
  loadTable("Trainning.plist", {{{"TrainningNum", "1"}}});
  TrainingInven& jobs = *TrainingInven::getInstance();
  jobs.setReceiveRequest({1, 10});
  jobs.setSendRequest({1, 10});
  AllCleanDataManager& cleaner = *AllCleanDataManager::getInstance();
  cleaner.state = AllCleanDataManager::running;
  std::vector<int>& rewardedSets = NGameData::getInstance()->rewardedSets;
  rewardedSets = {3};
  play->BackToMenuSceneLogin();
  stage.frame();
  EXPECT_TRUE(stage.find<MenuScene>());
  EXPECT_FALSE(player.session.userId || player.session.key);
  EXPECT_TRUE(jobs.getReceiveRequestList().empty() && jobs.getSendRequestList().empty());
  EXPECT_EQ(cleaner.state, AllCleanDataManager::endNotRequested)
      << "the game must ask again whether the next player has a cleaner";
  EXPECT_TRUE(rewardedSets.empty()) << "the next player must still be able to take these rewards";
  EXPECT_TRUE(player.hasReturnedToTitle);
}

}  // namespace
