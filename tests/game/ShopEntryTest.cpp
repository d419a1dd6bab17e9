#include <algorithm>
#include <ranges>

#include "engine/Director.h"
#include "engine/Http.h"
#include "engine/TextEntry.h"
#include "src/data/PlayState.h"
#include "src/data/Shop.h"
#include "src/data/ZupSendDataUser.h"
#include "src/data/cFriendManager.h"
#include "src/data/inventories/CharacItemsInven.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/AllClean.h"
#include "src/data/tables/Notices.h"
#include "src/features/commerce/cashShop/ZupSendDataUserMoney.h"
#include "src/features/commerce/offers/ZupSendDataEvent.h"
#include "src/features/decorating/ZupSendDataItem.h"
#include "src/features/licence/learning/ZupSendDataLicense.h"
#include "src/features/options/ZupSendDataPush.h"
#include "src/features/progress/CPannelEventNotice.h"
#include "src/launch/AppDelegate.h"
#include "src/net/Refused.h"
#include "src/net/Session.h"
#include "src/platform/JNIDrxMgr.h"
#include "src/play/ActivitySave.h"
#include "src/play/effects/EffectAction.h"
#include "src/play/effects/EffectManager.h"
#include "src/play/shopReply.h"
#include "src/ui/cUIButton.h"
#include "src/ui/faces/UserPhotoManager.h"
#include "src/ui/faces/UserPhotoSprite.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/messages/PopupXmlTwoButton.h"
#include "src/ui/messages/popups.h"
#include "src/world/dolls/CzupCharacter.h"
#include "src/world/people/GCharacterManager.h"
#include "tests/SampleShop.h"
#include "tests/game/SandboxShop.h"
#include "tests/net/sendReply.h"

namespace {

using Fault = GameServer::Fault;
using Modes = std::vector<std::string>;

/// Checks that `sent` contains the requests in `expected` in this order. There may be others between them.
testing::AssertionResult containsInOrder(const Modes& sent, const Modes& expected) {
  auto position = sent.begin();
  for (const std::string& mode : expected) {
    position = std::find(position, sent.end(), mode);
    if (position == sent.end()) return testing::AssertionFailure() << mode << " was not sent, or too early";
    ++position;
  }
  return testing::AssertionSuccess();
}

class ShopEntry : public SandboxShop {
 protected:
  void pressFirstButton(Node* message) {
    stage.run(1);
    const cUIButtonAction* button = message ? Stage::find<cUIButtonAction>(message) : nullptr;
    ASSERT_TRUE(button);
    stage.press(*button);
  }
  static void signInOnAnotherDevice() {
    const std::string body = R"(req={"mode": "init", "data": ["77", 2]})";
    http::sendAndWait({.url = buildSettings().gameServer + "/user.php", .body = body});
  }
  std::vector<int64_t> possessions() const {
    return {player.userId(),     player.getM_gold(), player.getM_cash(),          player.hearts,
            player.getM_level(), player.getM_Exp(),  player.earlierPurchaseState, player.goldKeys};
  }
};

const Modes startRequests{"worklistnew",       "qstatus",    "licensemy",           "rewardsetlist",
                          "licensematerialmy", "myclothes",  "mytlicense",          "getcollectitem",
                          "getuserprofile",    "getgoldkey", "baselicensematerial", "getpushoption",
                          "savepushtoken"};

TEST_F(ShopEntry, NewPlayerCreatesACharacterFirst) {
  using enum CzupCharacter::Slot;
  std::filesystem::remove_all(files::toDiskPath(tableFolder));
  installResources(stage);
  server.setFault("addaccount", {Fault::refused});
  enter();
  const auto isInFront = [&](int state) {
    return stage.waitFor([=, this] { return play->getGamePopupState() == state; });
  };
  const auto press = [&](int state, int button) {
    ASSERT_TRUE(isInFront(state)) << state;
    pressButton(*play->childByTag(state), button);
  };
  const auto makeCharacter = [&](bool isMan, const std::string& name) {
    press(inFront::newCharacter, isMan ? 1 : 0);
    press(inFront::question, 0);
    EXPECT_EQ(play->getGamePopupState(), inFront::question)
        << "the question must stay open until the player has chosen a name";
    for (const int reason : {0, 2}) {
      JNIDrxMgr::retNickNameEx(reason);
      EXPECT_EQ(isShown("중복된 캐릭터 이름입니다."), reason == 0);
    }
    press(inFront::question, 0);
    EXPECT_TRUE(isShown("글자와 숫자로 2자 이상 6자 이하여야 해요."))
        << "the reason for the refusal must stay when the player lifts the finger";
    textEntry::open([](const std::string&) {}, {.answerText = "둘"});
    stage.frame();
    EXPECT_TRUE(isShown("글자와 숫자로 2자 이상 6자 이하여야 해요."));
    textEntry::typeText("리");
    stage.frame();
    EXPECT_FALSE(isShown("글자와 숫자로 2자 이상 6자 이하여야 해요."))
        << "the reason for the refusal must disappear when the name changes";
    textEntry::close();
    press(inFront::question, -1);
    EXPECT_EQ(play->getGamePopupState(), inFront::question) << "it must not be possible to go on without a name";
    JNIDrxMgr::retNickName(name);
    press(inFront::question, 0);
    constexpr int tops = 2;
    constexpr Point firstGarment{43, 157};
    press(inFront::clerkDress, tops);
    stage.tap(firstGarment);
    press(inFront::clerkDress, -1);
    press(inFront::question, 0);
  };
  makeCharacter(true, "둘리");
  press(inFront::message, 0);
  EXPECT_TRUE(Shop::shown().clerks.empty()) << "a character that the server has refused must not be in the shop";
  EXPECT_EQ(server.recentRequestNames(), (Modes{"init", "addaccount"}));

  server.setFault("addaccount", {Fault::refusedWhenRepeated});
  makeCharacter(false, "미나공주");
  ASSERT_TRUE(waitUntilPlaying()) << "play must begin, although the reply about the new character got lost";
  const auto made = server.recentRequests("addaccount");
  ASSERT_EQ(made.size(), 2u);
  EXPECT_EQ(made[0]["data"][2].asInt(), 1);
  EXPECT_EQ(made[1]["data"][1].asString(), "미나공주");
  EXPECT_EQ(made[1]["data"][2].asInt(), 0);
  const std::vector<std::pair<int, int>> worn{{face, 1},    {hair, 14},  {hat, 0},  {feet, 153},
                                              {chest, 222}, {hips, 215}, {mouth, 1}};
  for (size_t i = 0; i < worn.size(); ++i) {
    const Json::Value& pair = made[1]["data"][3][static_cast<int>(i)];
    EXPECT_EQ(std::pair(pair[0].asInt(), pair[1].asInt()), worn[i]);
  }
  EXPECT_FALSE(PlayState::current().isLoadingShown);
  waitForReplies();
  Modes wanted{"addaccount", "init", "friends", "getaddedfriends", "rdate"};
  wanted.insert(wanted.end(), startRequests.begin(), startRequests.end());
  EXPECT_TRUE(containsInOrder(server.recentRequestNames(), wanted));
  EXPECT_EQ(player.getM_gold(), 3000);
  EXPECT_EQ(player.getM_cash(), 20);
  EXPECT_EQ(player.hearts, 10);
  EXPECT_TRUE(platform.m_guestBookNew) << "a neighbour must have written into the guest book";
  EXPECT_EQ(player.shopSize, 6);
  EXPECT_EQ(Shop::shown().tiles.size(), 36u);
  EXPECT_FALSE(Shop::shown().furniturePieces.empty());
  EXPECT_GT(player.maxBeautyProducts, 0);
  EXPECT_EQ(player.get_TrainingRequestMax(), 15);
}

TEST_F(ShopEntry, ReturningPlayerGetsANewSession) {
  enter();
  ASSERT_TRUE(waitUntilPlaying());
  const std::string session = *player.session.key;
  waitForReplies();
  const auto before = static_cast<long>(server.recentRequestNames().size());
  for (const int hours : {3, 1}) {
    returnToTitle();
    serverNow += hours * 3600;
    enter();
    ASSERT_TRUE(waitUntilPlaying());
    EXPECT_NE(*player.session.key, session);
    EXPECT_EQ(player.isCleaningDue, hours > 2) << "the shop must be dirty after three hours, but not after one";
  }
  waitForReplies();
  const Modes asked = server.recentRequestNames();
  Modes wanted{"init", "friends", "getaddedfriends", "rdate"};
  wanted.insert(wanted.end(), startRequests.begin(), startRequests.end());
  EXPECT_TRUE(containsInOrder({asked.begin() + before, asked.end()}, wanted));
}

constexpr int hasLeft = 181, leftToday = 183;

TEST_F(ShopEntry, PlayerWhoHasLeftTheGameCanRejoin) {
  enter();
  ASSERT_TRUE(waitUntilPlaying());
  returnToTitle();
  server.setFault("init", {Fault::refused, hasLeft});
  enter();
  ASSERT_TRUE(stage.waitFor([&] { return stage.find<PopupXmlTwoButton>(); }));
  pressFirstButton(stage.find<PopupXmlTwoButton>());
  EXPECT_TRUE(waitUntilPlaying());
  EXPECT_EQ(server.recentRequests("rejoingame").size(), 1u);

  returnToTitle();
  server.setFault("init", {Fault::refused, hasLeft});
  server.setFault("rejoingame", {Fault::refused});
  enter();
  ASSERT_TRUE(stage.waitFor([&] { return stage.find<PopupXmlTwoButton>(); }));
  pressFirstButton(stage.find<PopupXmlTwoButton>());
  EXPECT_TRUE(stage.waitFor([&] { return messageKind() == PopupManager::networkTrouble; }))
      << "a message must say that rejoining has failed";
}

class PlayerWhoHasLeftTheGame : public ShopEntry, public testing::WithParamInterface<int> {};

TEST_P(PlayerWhoHasLeftTheGame, IsSignedOutWithoutRejoining) {
  enum { rejoinButton, endGameButton };
  platform.m_accessToken = std::string(17, 't');
  platform.saveFirstPlay();
  server.setFault("init", {Fault::refused, GetParam()});
  enter();
  ASSERT_TRUE(stage.waitFor([&] { return PlayState::current().isPopupOverLoading; }));
  if (const Node* question = play->childByTag(inFront::question)) pressButton(*question, endGameButton);
  else pressButton(*play->childByTag(inFront::message), 0);
  EXPECT_TRUE(director::hasEnded());
  EXPECT_FALSE(platform.LoadLoginData())
      << "the login must be forgotten, otherwise the next start would ask the same";
}

INSTANTIATE_TEST_SUITE_P(RefusalCodes, PlayerWhoHasLeftTheGame, testing::Values(hasLeft, leftToday));

TEST_F(ShopEntry, SignInOnAnotherDeviceEndsTheGameWithOneMessage) {
  enter();
  ASSERT_TRUE(waitUntilPlaying());
  waitForReplies();
  clearMessages();
  signInOnAnotherDevice();
  PlayState::current().isLoadingShown = true;  // for example because a friend's shop was asked for
  for (const char* mode : {"rdate", "bmorder", "tlicenselearn"}) Request(mode).addUserId().send(ServerScript::user);
  ASSERT_TRUE(
      stage.waitFor([&] { return stage.find<PopupXmlOneButton>() && Session::current().pendingRequestCount == 0; }));
  stage.run(0.5);
  EXPECT_TRUE(isShown("중복 접속 입니다."));
  pressFirstButton(stage.find<PopupXmlOneButton>());
  stage.frame();
  EXPECT_FALSE(stage.find<PopupXmlOneButton>()) << "the message must come only once";
  EXPECT_TRUE(director::hasEnded());
}

TEST_F(ShopEntry, SignInOnAnotherDeviceIsReportedWhenTheGameResumes) {
  enter();
  ASSERT_TRUE(waitUntilPlaying());
  waitForReplies();
  clearMessages();
  platform.init(nullptr);
  platform.setDRXState(ZMPManager::sessionRunning);
  AppDelegate game;
  game.onEnteredBackground();
  signInOnAnotherDevice();
  game.onReturnedToForeground();
  ASSERT_TRUE(stage.waitWhileFrozen([] { return Session::current().pendingRequestCount == 0; }));
  stage.run(0.5);
  EXPECT_TRUE(isShown("중복 접속 입니다."));
}

TEST_F(ShopEntry, RefusedRecommendationIsNotMistakenForAnotherSignIn) {
  enter();
  ASSERT_TRUE(waitUntilPlaying());
  waitForReplies();
  clearMessages();
  server.setFault("recmddo", {Fault::refused, refused::playedElsewhere}, 2);
  for (int tries = 0; tries < 2; ++tries) Request("recmddo").addUserId().send(ServerScript::user);
  waitForReplies();
  EXPECT_FALSE(isShown("중복 접속 입니다."));
}

TEST_F(ShopEntry, NeededDataIsRequestedUntilItArrives) {
  server.setStartLevel(12);
  enter();
  ASSERT_TRUE(waitUntilPlaying());
  waitForReplies();
  const auto loadedData = [&] {
    const auto& people = GCharacterManager::sharedManager()->getM_charInstance();
    const auto clerks = std::ranges::count(people, int{people::clerk}, &GCharacter::m_peopleType);
    const auto shown = std::ranges::count_if(std::views::iota(1, questSlots::count + 1),
                                             [](int slot) { return QuestBook::getInstance()->get_cur_quest(slot); });
    return std::vector<int64_t>{clerks,
                                shown,
                                std::ssize(LicenseInven::getInstance()->getList()),
                                std::ssize(cFriendManager::GetInstance()->m_vFaFriendList),
                                std::ssize(CharacItemsInven::getInstance()->getList()),
                                player.goldKeys,
                                player.serverSeconds > 0};
  };
  const auto before = loadedData();
  const Modes needed{"myclerk", "rdate", "licensemy", "qstatus", "friends", "myclothes", "getgoldkey", "worklistnew"};
  for (const Fault::Kind fault : {Fault::refused, Fault::withoutData}) {
    returnToTitle();
    for (const std::string& mode : needed) server.setFault(mode, {fault});
    enter();
    ASSERT_TRUE(waitUntilPlaying());
    waitForReplies();
    EXPECT_NE(loadedData(), before);
    const Ptr<UserPhotoSprite> photo = UserPhotoManager::getInstance()->getUserPhoto(playerMemberNo, 0);
    EXPECT_TRUE(photo->children().empty()) << "no face can be shown before the shop master has been loaded";
    stage.run(6);
    waitForReplies();
    EXPECT_EQ(loadedData(), before);
    EXPECT_FALSE(photo->children().empty()) << "the shop master's face must be shown when the clerks have come";
  }

  server.setFault("licensemy", {Fault::refused}, 100);
  for (int i = 0; i < 3; ++i) ZupSendDataLicense::callLicenseList();
  waitForReplies();
  const size_t asked = server.recentRequests("licensemy").size();
  stage.run(100);
  waitForReplies();
  EXPECT_LE(server.recentRequests("licensemy").size(), asked + 4)
      << "a refused request must be repeated less and less often";
  returnToTitle();
  const size_t last = server.recentRequests("licensemy").size();
  stage.run(200);
  EXPECT_EQ(server.recentRequests("licensemy").size(), last);
}

TEST_F(ShopEntry, PaidCleanerComesEvenIfTheFirstRequestIsRefused) {
  server.setStartLevel(12);
  enter();
  ASSERT_TRUE(waitUntilPlaying());
  ZupSendDataUser::callBuyAutoTrash(1, {Money::cash, 0}, 1440);
  waitForReplies();
  returnToTitle();
  server.setFault("checkgarbagefinditem", {Fault::refused});
  enter();
  ASSERT_TRUE(waitUntilPlaying());
  clearMessages();  // the cleaner only comes when nothing covers the shop
  const AllCleanDataManager& service = *AllCleanDataManager::getInstance();
  EXPECT_TRUE(stage.waitFor([&] { return service.state == AllCleanDataManager::running; }));
  EXPECT_GT(server.recentRequests("checkgarbagefinditem").size(), 1u);
}

TEST_F(ShopEntry, RefusedNotificationsStayRefusedEvenIfTheFirstRequestFails) {
  constexpr std::array chosen{1, 0, 1, 0};
  enter();
  ASSERT_TRUE(waitUntilPlaying());
  player.pushOptions = chosen;
  ZupSendDataUser::callSetPushToken();
  waitForReplies();
  returnToTitle();
  server.setFault("getpushoption", {Fault::refused});
  enter();
  ASSERT_TRUE(waitUntilPlaying());
  EXPECT_TRUE(stage.waitFor([&] { return player.pushOptions == chosen; }));
}

TEST_F(ShopEntry, DailyBonusIsRequestedAtEveryEntry) {
  for (const size_t visits : {1, 2}) {
    enter();
    ASSERT_TRUE(waitUntilPlaying());
    player.setM_level(6);
    ASSERT_TRUE(stage.waitFor([&] { return server.recentRequests("dailycnt").size() == visits; }));
    returnToTitle();
  }
}

TEST_F(ShopEntry, OnlyServicesOfNewlyReachedLevelsAreAnnounced) {
  constexpr int firstLevel = 7, laterLevel = 12;
  server.setStartLevel(firstLevel);
  enter();
  ASSERT_TRUE(waitUntilPlaying());
  NewServiceDataManager& services = *NewServiceDataManager::getInstance();
  player.addEXP(1);
  EXPECT_EQ(services.GetLevelNewService(), 0) << "a service must not be new if its level was reached before";
  player.setM_level(laterLevel);
  player.addEXP(1);
  EXPECT_EQ(services.GetLevelNewService(), laterLevel);
}

TEST_F(ShopEntry, VisitingAFriendKeepsThePlayersOwnData) {
  enter();
  ASSERT_TRUE(waitUntilPlaying());
  waitForReplies();
  // Hearts and cash are left out, because a visit pays hearts, and friends may send cash meanwhile.
  const auto loadedData = [&] {
    return std::tuple(player.userId(), player.getM_gold(), player.getM_level(), player.getM_Exp(), player.goldKeys);
  };
  const auto before = loadedData();
  const auto session = *player.session.key;
  const auto licenceRequests = server.recentRequests("licensemy").size();
  player.shopExtensionStep = 0;
  openShopOf(friendMemberNo);
  EXPECT_EQ(player.shopExtensionStep, 0) << "the size of the friend's shop must not become the player's";
  EXPECT_EQ(popups::stateBehindAllPopups(), inFront::friendShop)
      << "the friend's shop must be in front, or beneath messages of quests";
  EXPECT_TRUE(isVisitingFriend());
  EXPECT_TRUE(play->childByTag(inFront::neighbours));
  EXPECT_EQ(Shop::shown().tiles.size(), 64u);
  EXPECT_EQ(player.shopSize, 8);
  EXPECT_EQ(player.getfinitCallBackUser(), 2001);
  EXPECT_EQ(loadedData(), before);
  EXPECT_EQ(*player.session.key, session);

  openShopOf(playerMemberNo);
  EXPECT_EQ(player.shopExtensionStep, 1);
  EXPECT_EQ(popups::stateBehindAllPopups(), inFront::shop);
  EXPECT_FALSE(isVisitingFriend());
  EXPECT_FALSE(play->childByTag(inFront::neighbours));
  EXPECT_EQ(Shop::shown().tiles.size(), 36u);
  EXPECT_EQ(player.shopSize, 6);
  EXPECT_EQ(loadedData(), before);
  EXPECT_EQ(server.recentRequests("licensemy").size(), licenceRequests)
      << "the player's things must not be loaded again";

  player.shownOwnerMemberNo = friendMemberNo;
  EXPECT_FALSE(player.isSwitchingShop);
  ZupSendDataUser::callFriendInit();
  EXPECT_TRUE(player.isSwitchingShop);
  player.shownOwnerMemberNo = playerMemberNo;  // the player turns back before the reply arrives
  waitForReplies();
  EXPECT_EQ(loadedData(), before);
}

TEST_F(ShopEntry, PlayerReturnsHomeIfAFriendsShopCannotBeLoaded) {
  enter();
  ASSERT_TRUE(waitUntilPlaying());
  server.setFault("finit", {Fault::refused});
  PlayState::current().isLoadingShown = true;
  play->visitShopOf(friendMemberNo);
  waitForReplies();
  EXPECT_EQ(messageKind(), PopupManager::friendShopUnavailable);
  pressFirstButton(PopupManager::sharedManager()->getCurrentPopupLayer());
  ASSERT_TRUE(stage.waitFor([&] { return play->getGamePopupState() == inFront::shop; }));
  EXPECT_FALSE(isVisitingFriend());
  EXPECT_EQ(Shop::shown().tiles.size(), 36u);

  ASSERT_TRUE(waitUntilPlaying());
  server.setFault("finit", {Fault::withoutData}, 2);
  play->visitShopOf(playerMemberNo);
  waitForReplies();
  EXPECT_EQ(messageKind(), PopupManager::friendShopUnavailable) << "one bad reply must not end the game";
  pressFirstButton(PopupManager::sharedManager()->getCurrentPopupLayer());
  waitForReplies();
  EXPECT_EQ(messageKind(), PopupManager::networkTrouble);
}

TEST_F(ShopEntry, DailyKeyStaysInTheShopUntilItIsPickedUp) {
  const auto key = [&] { return stage.find<EffectAction>(); };
  server.setStartLevel(2);  // at level 1, the tutorial comes first
  enter();
  ASSERT_TRUE(waitUntilPlaying());
  ASSERT_TRUE(stage.waitFor(key)) << "the key must appear after play has begun";
  openShopOf(friendMemberNo);
  waitForReplies();
  stage.run(3);  // by then the hearts for the visit have arrived
  EXPECT_FALSE(key());
  EXPECT_EQ(messageKind(), -1);
  openShopOf(playerMemberNo);
  ASSERT_TRUE(stage.waitFor(key));
  EXPECT_TRUE(server.recentRequests("setgoldkey").empty());
  server.setFault("setgoldkey", {Fault::refused});
  for (const int keys : {0, 1}) {
    clearMessages();
    ASSERT_TRUE(stage.waitFor(key)) << "after a refusal, the key has to drop again";
    stage.run(1);
    EXPECT_TRUE(EffectManager::touchEndedWithLocation(key()->toWindow().apply({10, 10})));
    waitForReplies();
    EXPECT_EQ(player.goldKeys, keys);
  }
}

TEST_F(ShopEntry, EarningsAreSavedBeforeVisitingAFriend) {
  enter();
  ASSERT_TRUE(waitUntilPlaying());
  waitForReplies();
  ZupSendDataUser::callSaveActivityArray(40, 0, 0, 0, false);
  server.setFault("saveactivity", {Fault::refused});
  play->visitShopOf(friendMemberNo);
  waitForReplies();
  EXPECT_FALSE(player.isSwitchingShop) << "the player must stay if the gains can't be saved";
  EXPECT_EQ(play->getGameState(), GameScene::playing);
  EXPECT_TRUE(server.recentRequests("finit").empty());

  const int64_t gold = player.getM_gold();
  openShopOf(friendMemberNo);
  EXPECT_TRUE(isVisitingFriend());
  openShopOf(playerMemberNo);
  EXPECT_FALSE(isVisitingFriend());
  EXPECT_EQ(player.getM_gold(), gold + 40);
}

TEST_F(ShopEntry, MessageIsShownIfThePlayersShopCannotBeLoaded) {
  enter();
  ASSERT_TRUE(waitUntilPlaying());
  for (const Fault fault : {Fault{Fault::refused, 7}, Fault{Fault::withoutData}, Fault{Fault::wrongTypes}}) {
    returnToTitle();
    server.setFault("init", fault);
    enter();
    EXPECT_TRUE(stage.waitFor([&] { return messageKind() == PopupManager::networkTrouble; })) << fault.kind;
    EXPECT_EQ(player.userId(), 0);
    PopupManager::sharedManager()->popPopup();
  }
  returnToTitle();
  server.setFault("init", {Fault::refused, refused::maintenance});
  enter();
  EXPECT_TRUE(stage.waitFor([&] { return isShown("점검 중 입니다."); }));
}

TEST_F(ShopEntry, InvalidRepliesChangeOnlyWhatTheServerHasCharged) {
  enter();
  ASSERT_TRUE(waitUntilPlaying());
  waitForReplies();
  auto expected = possessions();
  player.setM_selectGold(1);
  const std::pair<const char*, void (*)()> requests[] = {
      {"extendmap", [] { ZupSendDataUser::callExtendMap(7, Money::gold); }},
      {"buygold", [] { ZupSendDataUser::callBuyGold(); }},
      {"crosscash", [] { ZupSendDataUser::callCrossPromotion(); }},
      {"chkfirstpayment", [] { ZupSendDataUser::callMonthSale(1); }},
      {"checkspecialitem", [] { ZupSendDataUser::callDailySale(); }},
      {"checkgarbagefinditem", [] { ZupSendDataUser::callGetAutoTrashInfo(); }},
      {"buygarbagefinditem",
       [] {
         ZupSendDataUser::callBuyAutoTrash(1, {Money::gold, 1}, 1);
       }},
      {"getpushoption", [] { ZupSendDataUser::callGetPushToken(1); }},
      {"rdate", [] { ZupSendDataUser::callGetServerTime(); }},
  };
  for (const auto& [mode, send] : requests) {
    for (const Fault fault : {Fault{Fault::refused}, Fault{Fault::wrongTypes}}) {
      SCOPED_TRACE(std::string(mode) + " " + std::to_string(fault.kind));
      server.setFault(mode, fault);
      send();
      waitForReplies();
      expected[1] = fileOnServer()["gold"].asInt64();
      expected[2] = fileOnServer()["cash"].asInt64();
      EXPECT_EQ(possessions(), expected);
      EXPECT_EQ(player.shopSize, 6);
      EXPECT_EQ(messageKind(), -1);
    }
  }
}

TEST_F(ShopEntry, InvalidRowsOfTilesAndFurnitureAreIgnored) {
  const auto tiles = shopReply::readTiles("[[10, 26, 21062], [11, 27, 21063, 5], [1, \"two\", 3], 4]");
  ASSERT_EQ(tiles.size(), 2u);
  EXPECT_EQ(tiles[1].type, 21063);
  EXPECT_TRUE(shopReply::readTiles("").empty());
  EXPECT_TRUE(shopReply::readFurniture("{\"a\": [1,2,3,4,5,6,7]}").empty());
  EXPECT_EQ(shopReply::readFurniture("[[1,2,3,4,5,6,7]]").at(0).direction, 7);
}

TEST_F(ShopEntry, RepliesAboutPurchasesUpdateMoneyAndRewards) {
  enter();
  player.hearts = 5;
  player.setCash(50);
  sendReply("extendmap", R"({"data": [7, 0, 20, 9]})");
  EXPECT_EQ(player.hearts, 0);
  EXPECT_EQ(player.getM_cash(), 30);

  player.setM_level(5);
  player.earlierPurchaseState = 0;
  sendReply("checkitemf", R"({"sdata": {"cash": 0}})");
  EXPECT_EQ(player.getM_cash(), 30) << "a total of 0 must be ignored";
  sendReply("checkitem", R"({"sdata": {"cash": 130}})");
  EXPECT_EQ(player.getM_cash(), 130);
  EXPECT_EQ(player.goldKeys, 10);
  EXPECT_EQ(player.earlierPurchaseState, 1);
}

TEST_F(ShopEntry, NewsIsShownFromTheSecondDayOn) {
  server.setStartLevel(5);
  const auto enterAndCheckForNews = [this] {
    enter();
    if (!waitUntilPlaying()) return false;
    server.endFaults();
    waitForReplies();
    stage.run(1);
    return isShown("환영 선물이 기다려요!\n캐시상점 → 쿠폰 입력: WELCOME");
  };
  EXPECT_FALSE(enterAndCheckForNews()) << "there must be no such news on the first day";
  EXPECT_EQ(server.recentRequests("addpushoption").size(), 1u);
  EXPECT_EQ(server.recentRequests("gblist").size(), 1u);
  constexpr int aDay = 24 * 60 * 60;
  returnToTitle();
  serverNow += aDay;
  EXPECT_TRUE(enterAndCheckForNews());
  for (const bool isLate : {false, true}) {
    returnToTitle();
    serverNow += aDay;
    if (isLate) server.setFault("uinfo", {GameServer::Fault::heldBack});  // until the shop is open
    EXPECT_FALSE(enterAndCheckForNews());
    EXPECT_TRUE(stage.waitFor([&] { return stage.find<CPannelEventNotice>(); })) << isLate;
  }
}

TEST_F(ShopEntry, OlderReplyFormatsAreStillUnderstood) {
  enter();
  const struct {
    const char *mode, *members;
    int64_t gold;
    int cash, level;
  } cases[] = {
      {"savenoexp", R"({"return": "OK", "data": [5000000000, 3]})", 5000000000, 0, 1},
      {"product", R"({"return": "NOT_ENOUGH_GOLD", "data": [1, 2, 3, 4]})", 5000000000, 0, 1},
      {"product", R"({"return": "OK", "data": ["6", 7, 8, 2]})", 6, 7, 2},
      {"inslicsale", R"({"return": "OK", "data": [9, 8, 7, 1]})", 9, 8, 2},
      {"uinfo", R"({"return": "OK", "data": {"user": {"gold": 1, "cash": 1}}})", 9, 8, 2},
      {"uinfo", R"({"return": "OK", "data": {"user": {"qz_user_id": 7, "gold": 10, "cash": 12, "level": 1,
                    "ap": 2147483647, "ap_time": 1300}}})",
       10, 12, 1},
      {"uinfo", R"({"return": "OK", "data": {"user": {"qz_user_id": 7, "gold": 11, "cash": 12, "level": 1, "ap": 10,
                    "ap_time": 1300, "hsize": "7^6"}, "sdate": "261223120000"}})",
       11, 12, 1},
  };
  for (const auto& [mode, members, gold, cash, level] : cases) {
    sendReply(mode, members);
    EXPECT_EQ(player.getM_gold(), gold) << members;
    EXPECT_EQ(player.getM_cash(), cash) << members;
    EXPECT_EQ(player.getM_level(), level) << members;
  }
  EXPECT_EQ(player.getM_AP(), 92) << "2 x 41 points must have been added in 1300 seconds";
  EXPECT_EQ(player.shopSize, 7);

  play->setGamePopupState(inFront::enteringFriendShop);
  PopupManager::sharedManager()->pushPopupOneButton(4);
  sendReply("uinfo", R"({"return": "OK", "data": {"user": {"qz_user_id": 9}}})");
  EXPECT_EQ(popups::stateBehindAllPopups(), inFront::friendShop)
      << "the friend's shop must open, although a message is in front";
}

}  // namespace
