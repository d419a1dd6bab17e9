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
#include "tests/net/sendReply.h"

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
  void setFront(int popupState) { play->setGamePopupState(popupState); }
  bool isHudShown() {
    stage.frame();
    return (*stage.find<HudParts>())[HudParts::topBar].isVisibleWithParents();
  }
  bool isLoadingSymbolShown() const { return stage.find<cZupIcon>() != nullptr; }
  int message() const { return PopupManager::sharedManager()->getCurrentPopupKind(); }

  Posts posts;
  Stage stage;
  GameScene* play = enterPlay(stage);
  ZupGameData& player = *ZupGameData::sharedData();
};

TEST_F(PlayScene, RequestsTheShopAndStartsOnceItIsLoaded) {
  EXPECT_TRUE(settings::getBool("OPTION_BGM") && settings::getBool("OPTION_SOUND_EFFECT"));
  EXPECT_EQ(play->getGameState(), GameScene::waitingForInit);
  EXPECT_NE(posts.next(stage).find("\"mode\":\"init\""), std::string::npos);

  const Color ground = stage.colorAt({240, 120});
  openShop();
  EXPECT_EQ(play->getGameState(), GameScene::playing);
  EXPECT_TRUE(isHudShown());
  EXPECT_NE(stage.colorAt({240, 120}).red, ground.red) << "the shop's floor must be drawn";
}

TEST_F(PlayScene, ConfirmsALevelReachedWhileThePlayerWasAway) {
  sendReply("uinfo", R"({"return": "OK", "data": {"user": {"qz_user_id": 7, "level": 5, "before_level": 4}}})");
  openShop();
  std::string post;
  do post = posts.next(stage);
  while (!post.empty() && post.find("confirmlevelup") == std::string::npos);
  EXPECT_FALSE(post.empty());
}

TEST_F(PlayScene, OptionsOpenOnlyAfterTheShopIsLoaded) {
  constexpr Point menuButton{30, 28}, optionsButton{438, 40};
  const auto tapOptions = [&] {
    for (const Point button : {menuButton, optionsButton}) {
      play->setNetworkLock(false);  // as if the server had replied
      stage.run(0.2);
      stage.tap(button);
      stage.run(0.6);
    }
    return play->getGamePopupState();
  };
  EXPECT_EQ(tapOptions(), inFront::shop);
  openShop();
  stage.run(0.6);  // the buttons slide in
  EXPECT_EQ(tapOptions(), inFront::options);
}

TEST_F(PlayScene, StartsEvenIfAMessageIsOpen) {
  PopupManager::sharedManager()->pushPopupOneButton(4);
  openShop();
  EXPECT_EQ(play->getGameState(), GameScene::playing)
      << "play must begin, because the message can only be closed after the loading screen is gone";
}

TEST_F(PlayScene, ShopIsInFrontAgainAfterAMessageCloses) {
  openShop();
  PopupXmlOneButton::open(socialMessages::profilePhotoMessage)->close();
  EXPECT_EQ(play->getGamePopupState(), inFront::shop);
}

TEST_F(PlayScene, TimePassesOnlyWhileAShopIsInFront) {
  openShop();
  const struct {
    int popupState;
    bool timePasses;
  } cases[] = {{inFront::shop, true},      {inFront::licenceNotice, true},       {inFront::friendShop, true},
               {inFront::licences, false}, {inFront::enteringFriendShop, false}, {inFront::message, false}};
  for (const auto& [popupState, timePasses] : cases) {
    setFront(popupState);
    player.secondsSincePasserBy = 11;
    stage.frame();
    EXPECT_EQ(player.secondsSincePasserBy == 0, timePasses) << popupState;
  }
  setFront(inFront::shop);
  player.isSwitchingShop = true;
  player.secondsSincePasserBy = 11;
  stage.frame();
  EXPECT_EQ(player.secondsSincePasserBy, 11) << "time must stand still while another shop is being loaded";
}

TEST_F(PlayScene, HudIsShownOnlyInCertainStates) {
  setFront(inFront::furnitureShop);
  EXPECT_EQ(play->getGameOldPopupState(), inFront::shop);
  setFront(inFront::furnitureShop);
  EXPECT_EQ(play->getGameOldPopupState(), inFront::shop)
      << "the previous state must not change when the same state is set again";
  openShop();

  enum Hud { shown, hidden, unchanged };
  const struct {
    int popupState;
    Hud hud;
  } cases[] = {
      {inFront::shop, shown},        {inFront::licenceNotice, shown},       {inFront::friendList, shown},
      {inFront::dailyBonus, shown},  {inFront::dailySale, shown},           {inFront::licences, hidden},
      {inFront::friendShop, hidden}, {inFront::enteringFriendShop, hidden}, {inFront::friendRewards, hidden},
      {inFront::screenshot, hidden}, {inFront::message, unchanged},         {inFront::guestBookFriend, unchanged}};
  for (const bool wasShown : {true, false})
    for (const auto& [popupState, hud] : cases) {
      setFront(wasShown ? inFront::shop : inFront::furnitureShop);
      stage.frame();
      setFront(popupState);
      EXPECT_EQ(isHudShown(), hud == unchanged ? wasShown : hud == shown)
          << popupState << ", HUD shown before: " << wasShown;
    }
}

TEST_F(PlayScene, ScreensOpenOnlyInAllowedStates) {
  const struct {
    int screen;
    bool fromShop, fromNotice, fromFriendsShop, fromScreen, whileSwitching;
  } cases[] = {
      {inFront::licences, true, true, false, false, true},
      {inFront::beautyMagazine, true, true, false, false, false},
      {inFront::staff, true, true, false, false, true},
      {inFront::furnitureShop, true, true, true, true, true},
      {inFront::partTimeJobs, true, false, true, false, true},
      {inFront::cashShop, true, true, true, true, false},
      {inFront::mysteryShop, true, true, false, false, false},
  };
  for (const auto& row : cases) {
    const auto opensFrom = [&](int popupState) {
      setFront(popupState);
      return Screen::canOpen(row.screen);
    };
    EXPECT_EQ(opensFrom(inFront::shop), row.fromShop) << row.screen;
    EXPECT_EQ(opensFrom(inFront::licenceNotice), row.fromNotice) << row.screen;
    EXPECT_EQ(opensFrom(inFront::friendShop), row.fromFriendsShop) << row.screen;
    EXPECT_EQ(opensFrom(inFront::options), row.fromScreen) << row.screen;
    player.isSwitchingShop = true;
    EXPECT_EQ(opensFrom(inFront::shop), row.whileSwitching) << row.screen;
    player.isSwitchingShop = false;
  }
  EXPECT_FALSE(Screen::show(nullptr, inFront::licences));
  EXPECT_FALSE(Screen::showPopup(nullptr, inFront::question));
  EXPECT_EQ(play->getGamePopupState(), inFront::shop) << "without a screen the shop must stay in front";
}

TEST_F(PlayScene, ShopIsDrawnAgainAfterAScreenCloses) {
  auto* street = new Layer;
  stage.scene().addChild(street, 0, GameScene::streetTag);
  auto* screen = new ZupBaseLayer;
  Screen::show(screen, inFront::licences);
  stage.run(0.5);
  EXPECT_FALSE(play->getLayerMap()->isVisible() || street->isVisible());
  PopupManager::sharedManager()->pushPopupOneButton(4);
  screen->returnToShop();
  EXPECT_TRUE(play->getLayerMap()->isVisible() && street->isVisible())
      << "the shop must be drawn again, although a message covered the screen that was closed";
}

TEST_F(PlayScene, IgnoresMessagesLeftFromTheTitle) {
  play->BackToMenuSceneLogin();
  stage.frame();
  PopupManager::sharedManager()->pushPopupOneButton(PopupManager::networkTrouble);
  EXPECT_EQ(enterPlay(stage)->getGamePopupState(), inFront::shop);
}

TEST_F(PlayScene, ReturnsToTheTitleWhenThePlayerIsSignedOut) {
  const auto reportMember = [](const char* memberNo) { JNIDrxMgr::pirkoAccountSuccess("", memberNo, "", ""); };
  const auto reportSamePlayer = [=] { reportMember("77"); };
  const auto reportAnotherPlayer = [=] { reportMember("78"); };
  const auto logOut = JNIDrxMgr::LogoutComplete;
  const auto removeKey = [] { zupSaveData::sharedZupSaveData()->removeMainKeyInDevice(); };
  const struct {
    const char* what;
    std::vector<std::function<void()>> reports;
    bool staysInPlay = false;
  } cases[] = {{"the messenger confirms the player", {reportSamePlayer}, true},
               {"the messenger reports another player", {reportAnotherPlayer}},
               {"a logout", {logOut}},
               {"a logout, then the key is removed", {logOut, removeKey}},
               {"the key is removed, then a logout", {removeKey, logOut}}};
  for (const auto& [what, reports, staysInPlay] : cases) {
    platform().signIn("77", false);
    platform().setEditStep(ZMPManager::editCoupon);
    for (const auto& report : reports) report();
    stage.run(0.1);
    const MenuScene* title = stage.find<MenuScene>();
    EXPECT_EQ(title == nullptr, staysInPlay) << what;
    stage.run(0.1);
    EXPECT_EQ(stage.find<MenuScene>(), title) << "the player must be led to the title only once";
    if (staysInPlay) continue;
    EXPECT_EQ(platform().getEditStep(), ZMPManager::editNone) << "an open text field would cover the login button";
    play = enterPlay(stage);
  }
}

TEST_F(PlayScene, GuestWhoJoinsTheMessengerBecomesItsMember) {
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

TEST_F(PlayScene, NoticesOpenAboveTheShopAndBelowMessages) {
  setFront(inFront::options);
  Screen::open(inFront::notices);
  EXPECT_EQ(play->getGamePopupState(), inFront::options);
  setFront(inFront::shop);
  Screen::open(inFront::notices);
  EXPECT_EQ(play->getGamePopupState(), inFront::notices);
  const Node* message = PopupXmlOneButton::open(licenceMessages::cabinetFull);
  EXPECT_GT(message->z(), play->childByTag(inFront::notices)->z());
}

TEST_F(PlayScene, LoadingSymbolIsShownWhileTheServerIsBusy) {
  play->setNetworkLock(false);  // as if the reply about the shop had arrived
  stage.run(0.3);
  play->setNetworkLock(true);
  stage.run(0.05);
  play->setNetworkLock(false);
  stage.run(0.3);
  EXPECT_FALSE(isLoadingSymbolShown() || play->isNetworkLocked())
      << "no loading symbol may appear when the reply comes at once";

  play->setNetworkLock(true);
  stage.run(0.2);
  EXPECT_TRUE(isLoadingSymbolShown() && play->isNetworkLocked());
  play->setNetworkLock(false);
  stage.run(0.2);
  EXPECT_FALSE(isLoadingSymbolShown() || play->isNetworkLocked());

  play->setNetworkLock(false);  // just before the game goes into the background
  player.isResuming = true;
  play->setNetworkLock(true);
  EXPECT_TRUE(play->isNetworkLocked())
      << "after a break touches must be locked at once, because the shop may be out of date";
  player.isResuming = false;
  stage.run(0.5);
  EXPECT_TRUE(play->isNetworkLocked());
  EXPECT_FALSE(isLoadingSymbolShown());
  stage.run(1);
  EXPECT_TRUE(isLoadingSymbolShown()) << "the loading symbol must show why touches are ignored";
}

TEST_F(PlayScene, LoadingSymbolIsHiddenWhileAMessageIsOpen) {
  openShop();
  play->setNetworkLock(true);
  stage.run(0.3);
  EXPECT_TRUE(isLoadingSymbolShown());
  auto* message = PopupXmlOneButton::open(licenceMessages::cabinetFull);
  stage.run(0.3);
  EXPECT_FALSE(isLoadingSymbolShown());
  message->close();
  stage.run(0.3);
  EXPECT_TRUE(isLoadingSymbolShown());
}

TEST_F(PlayScene, LoadingSymbolStaysForRepliesThatThePlayerWaitsFor) {
  openShop();
  stage.run(0.3);
  QuestBook& quests = *QuestBook::getInstance();
  Session& session = Session::current();
  session.pendingRequestCount = 0;
  const struct {
    const char* what;
    std::function<void(bool)> setWaiting;
    bool isAwaited = true;
  } cases[] = {
      {"a request that only the game needs", [&](bool is) { session.pendingRequestCount = is; }, false},
      {"something that the player has paid for",
       [&](bool is) {
         is ? (void)session.pendingUniqueRequests.insert("gold") : session.pendingUniqueRequests.clear();
       }},
      {"a friend's shop", [&](bool is) { player.isSwitchingShop = is; }},
      {"the player's first tutorial quest", [&](bool is) { is ? quests.StartQuest({}) : quests.IntQuestMan(); }},
      {"the list of a screen", [&](bool is) {
         session.pendingRequestCount = is;
         is ? Screen::open(inFront::options) : Screen::close(inFront::options);
       }}};
  for (const auto& [what, setWaiting, isAwaited] : cases) {
    setWaiting(true);
    play->setNetworkLock(true);
    stage.run(0.2);
    play->setNetworkLock(false);  // as if the reply to another request had arrived
    stage.run(0.5);
    EXPECT_EQ(isLoadingSymbolShown(), isAwaited) << what;
    EXPECT_FALSE(play->isNetworkLocked()) << what;
    setWaiting(false);
    stage.run(0.2);
    EXPECT_FALSE(isLoadingSymbolShown()) << what;
  }
}

TEST_F(PlayScene, LoadingSymbolIgnoresRequestsOlderThanTheOpenScreen) {
  openShop();
  play->setNetworkLock(false);
  stage.run(0.3);
  Session& session = Session::current();
  session.sentRequestCount = session.pendingRequestCount = 9;
  stage.frame();
  Screen::open(inFront::wingsShop);
  stage.run(1);
  EXPECT_FALSE(isLoadingSymbolShown());

  const auto answerOne = [&] {
    --session.pendingRequestCount;
    play->setNetworkLock(false);
  };
  const auto sendOne = [&] {
    ++session.sentRequestCount, ++session.pendingRequestCount;
    play->setNetworkLock(true);
  };
  answerOne();
  sendOne();  // the game sends another request by itself
  answerOne();
  stage.run(0.5);
  EXPECT_FALSE(isLoadingSymbolShown());

  sendOne();
  for (; session.pendingRequestCount > 0; answerOne()) {
    stage.run(0.5);
    EXPECT_TRUE(isLoadingSymbolShown())
        << "the symbol must stay until the player's request, the last one, is answered: "
        << session.pendingRequestCount;
  }
  stage.run(0.2);
  EXPECT_FALSE(isLoadingSymbolShown());
}

TEST_F(PlayScene, KeepsWaitingForRepliesAfterTimeInTheBackground) {
  AppDelegate game;
  ZMPManagerAndroid& platform = *ZMPManagerAndroid::getInstance();
  platform.init(nullptr);
  for (const auto login : {ZMPManager::sessionRunning, ZMPManager::sessionChecking}) {
    platform.setDRXState(login);
    play->setNetworkLock(true);
    stage.run(0.2);
    game.onEnteredBackground();
    gameClock::advance(600);
    game.onReturnedToForeground();
    stage.run(0.2);
    EXPECT_EQ(message(), -1) << login;
    EXPECT_TRUE(isLoadingSymbolShown());
  }
}

TEST_F(PlayScene, ReportsAServerThatDoesNotReply) {
  gameClock::advance(200);  // the player does nothing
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
  // A reply that comes late may still open a message.
  const Ptr<Node> lateMessage = PopupXmlOneButton::open(socialMessages::messengerNotice);
  stage.run(0.5);
  stage.press(*Stage::find<cUIButtonAction>(lateMessage));
  stage.frame();
  EXPECT_FALSE(lateMessage->parent()) << "it must be possible to close this message";
  EXPECT_EQ(play->getGamePopupState(), inFront::message);
  PopupManager::sharedManager()->removeAllPopupWindow();
  stage.run(0.2);
  EXPECT_EQ(message(), -1) << "the missing reply must be reported only once";
}

TEST_F(PlayScene, ReportsALostConnectionOnce) {
  QJCurl::isConnected = false;
  stage.run(0.2);
  EXPECT_EQ(message(), PopupManager::serverUnreachable);
  PopupManager::sharedManager()->removeAllPopupWindow();
  stage.run(0.2);
  EXPECT_EQ(message(), -1);
}

TEST_F(PlayScene, ClearsThePlayersDataAtTheTitle) {
  player.setUserID("7");
  player.setSesskey("key");
  loadTable("Trainning.plist", {{{"TrainningNum", "1"}}});
  TrainingInven& jobs = *TrainingInven::getInstance();
  jobs.setReceiveRequest({1, 10});
  jobs.setSendRequest({1, 10});
  AllCleanDataManager& cleaner = *AllCleanDataManager::getInstance();
  cleaner.state = AllCleanDataManager::running;
  std::vector<int>& rewardedSets = NGameData::getInstance()->setsWithTakenReward;
  rewardedSets = {3};
  play->BackToMenuSceneLogin();
  stage.frame();
  EXPECT_TRUE(stage.find<MenuScene>());
  EXPECT_FALSE(player.session.userId || player.session.key);
  EXPECT_TRUE(jobs.getReceiveRequestList().empty() && jobs.getSendRequestList().empty());
  EXPECT_EQ(cleaner.state, AllCleanDataManager::endTimeNotRequested)
      << "the game must ask again whether the next player has a cleaner";
  EXPECT_TRUE(rewardedSets.empty()) << "the next player must still be able to take these rewards";
  EXPECT_TRUE(player.hasReturnedToTitle);
}

}  // namespace
