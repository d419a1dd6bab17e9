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
#include "tests/net/answer.h"

namespace {

using Fault = GameServer::Fault;
using Modes = std::vector<std::string>;

/// Checks that the game has sent the requests in `wanted` in this order. There may be others between them.
testing::AssertionResult haveOrder(const Modes& asked, const Modes& wanted) {
  auto from = asked.begin();
  for (const std::string& mode : wanted) {
    from = std::find(from, asked.end(), mode);
    if (from == asked.end()) return testing::AssertionFailure() << mode << " is not in its place";
    ++from;
  }
  return testing::AssertionSuccess();
}

class ShopEntry : public SandboxShop {
 protected:
  void press(Node* message) {
    stage.run(1);
    const cUIButtonAction* ok = message ? Stage::find<cUIButtonAction>(message) : nullptr;
    ASSERT_TRUE(ok);
    stage.press(*ok);
  }
  static void signInElsewhere() {
    const std::string body = R"(req={"mode": "init", "data": ["77", 2]})";
    http::sendAndWait({.url = buildSettings().gameServer + "/user.php", .body = body});
  }
  std::vector<int64_t> possessions() const {
    return {player.userId(),     player.getM_gold(), player.getM_cash(),  player.hearts,
            player.getM_level(), player.getM_Exp(),  player.firstBuyFlag, player.goldKeys};
  }
};

const Modes startUp{"worklistnew",         "qstatus",       "licensemy",      "rewardsetlist",  "licensematerialmy",
                    "myclothes",           "mytlicense",    "getcollectitem", "getuserprofile", "getgoldkey",
                    "baselicensematerial", "getpushoption", "savepushtoken"};

TEST_F(ShopEntry, ANewPlayerMakesHisCharacterFirst) {
  using enum CzupCharacter::Slot;
  std::filesystem::remove_all(files::toDiskPath(tableFolder));
  unpackResources(stage);
  server.setFault("addaccount", {Fault::refused});
  enter();
  const auto isInFront = [&](int state) {
    return stage.waitFor([=, this] { return play->getGamePopupState() == state; });
  };
  // Presses a button of the screen or message in front: 0 is the first one, -1 the last one.
  const auto press = [&](int state, int button) {
    ASSERT_TRUE(isInFront(state)) << state;
    pressButton(*play->childByTag(state), button);
  };
  const auto makeCharacter = [&](bool isMan, const std::string& name) {
    press(inFront::newCharacter, isMan ? 1 : 0);
    press(inFront::question, 0);
    EXPECT_EQ(play->getGamePopupState(), inFront::question) << "the question must stay until there is a name";
    for (const int why : {0, 2}) {
      JNIDrxMgr::retNickNameEx(why);
      EXPECT_EQ(isShown("중복된 캐릭터 이름입니다."), why == 0);
    }
    press(inFront::question, 0);
    EXPECT_TRUE(isShown("글자와 숫자로 2자 이상 6자 이하여야 해요."))
        << "the reason must stay when the tap that has sent the name ends";
    textEntry::open([](const std::string&) {}, {.text = "둘"});
    stage.frame();
    EXPECT_TRUE(isShown("글자와 숫자로 2자 이상 6자 이하여야 해요."));
    textEntry::type("리");
    stage.frame();
    EXPECT_FALSE(isShown("글자와 숫자로 2자 이상 6자 이하여야 해요."))
        << "the reason must disappear when the name changes";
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
  EXPECT_EQ(server.recentModes(), (Modes{"init", "addaccount"}));

  server.setFault("addaccount", {Fault::refusedWhenRepeated});
  makeCharacter(false, "미나공주");
  ASSERT_TRUE(plays()) << "play must begin, although the reply about the new character got lost";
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
  settle();
  Modes wanted{"addaccount", "init", "friends", "getaddedfriends", "rdate"};
  wanted.insert(wanted.end(), startUp.begin(), startUp.end());
  EXPECT_TRUE(haveOrder(server.recentModes(), wanted));
  EXPECT_EQ(player.getM_gold(), 3000);
  EXPECT_EQ(player.getM_cash(), 20);
  EXPECT_EQ(player.hearts, 10);
  EXPECT_TRUE(platform.m_guestBookNew) << "a neighbour must have written into the guest book";
  EXPECT_EQ(player.shopSize, 6);
  EXPECT_EQ(Shop::shown().tiles.size(), 36u);
  EXPECT_FALSE(Shop::shown().pieces.empty());
  EXPECT_GT(player.beautyProductLimit, 0);
  EXPECT_EQ(player.get_TrainingRequestMax(), 15);
}

TEST_F(ShopEntry, WhoeverComesBackBringsHisOwnSession) {
  enter();
  ASSERT_TRUE(plays());
  const std::string session = *player.session.key;
  settle();
  const auto before = static_cast<long>(server.recentModes().size());
  for (const int hours : {3, 1}) {
    leave();
    now += hours * 3600;
    enter();
    ASSERT_TRUE(plays());
    EXPECT_NE(*player.session.key, session);
    EXPECT_EQ(player.isCleaningDue, hours > 2) << "the shop must be dirty after three hours, but not after one";
  }
  settle();
  const Modes asked = server.recentModes();
  Modes wanted{"init", "friends", "getaddedfriends", "rdate"};
  wanted.insert(wanted.end(), startUp.begin(), startUp.end());
  EXPECT_TRUE(haveOrder({asked.begin() + before, asked.end()}, wanted));
}

constexpr int hasLeft = 181, leftToday = 183;

TEST_F(ShopEntry, WhoeverHasLeftTheGameMayComeBack) {
  enter();
  ASSERT_TRUE(plays());
  leave();
  server.setFault("init", {Fault::refused, hasLeft});
  enter();
  ASSERT_TRUE(stage.waitFor([&] { return stage.find<PopupXmlTwoButton>(); }));
  press(stage.find<PopupXmlTwoButton>());
  EXPECT_TRUE(plays());
  EXPECT_EQ(server.recentRequests("rejoingame").size(), 1u);

  leave();
  server.setFault("init", {Fault::refused, hasLeft});
  server.setFault("rejoingame", {Fault::refused});
  enter();
  ASSERT_TRUE(stage.waitFor([&] { return stage.find<PopupXmlTwoButton>(); }));
  press(stage.find<PopupXmlTwoButton>());
  EXPECT_TRUE(stage.waitFor([&] { return message() == PopupManager::networkTrouble; }))
      << "a message must tell that this has failed";
}

class StaysAway : public ShopEntry, public testing::WithParamInterface<int> {};

TEST_P(StaysAway, AndLeavesTheDeviceToOthers) {
  enum { comesBack, endsGame };
  platform.m_accessToken = std::string(17, 't');
  platform.saveFirstPlay();
  server.setFault("init", {Fault::refused, GetParam()});
  enter();
  ASSERT_TRUE(stage.waitFor([&] { return PlayState::current().isPopupOverLoading; }));
  if (const Node* question = play->childByTag(inFront::question)) pressButton(*question, endsGame);
  else pressButton(*play->childByTag(inFront::message), 0);
  EXPECT_TRUE(director::hasEnded());
  EXPECT_FALSE(platform.LoadLoginData())
      << "the login must be forgotten, otherwise the next start would ask the same";
}

INSTANTIATE_TEST_SUITE_P(Whoever, StaysAway, testing::Values(hasLeft, leftToday));

TEST_F(ShopEntry, WhoeverPlaysElsewhereMeanwhileIsToldOnceAndLeaves) {
  enter();
  ASSERT_TRUE(plays());
  settle();
  clearMessages();
  signInElsewhere();
  PlayState::current().isLoadingShown = true;  // for example because a friend's shop was asked for
  for (const char* mode : {"rdate", "bmorder", "tlicenselearn"}) Request(mode).userId().send(Procedure::user);
  ASSERT_TRUE(
      stage.waitFor([&] { return stage.find<PopupXmlOneButton>() && Session::current().pendingRequests == 0; }));
  stage.run(0.5);
  EXPECT_TRUE(isShown("중복 접속 입니다."));
  press(stage.find<PopupXmlOneButton>());
  stage.frame();
  EXPECT_FALSE(stage.find<PopupXmlOneButton>()) << "the message must come only once";
  EXPECT_TRUE(director::hasEnded());
}

TEST_F(ShopEntry, WhoeverComesBackFromAnotherDeviceIsToldAtOnce) {
  enter();
  ASSERT_TRUE(plays());
  settle();
  clearMessages();
  platform.init(nullptr);
  platform.setDRXState(ZMPManager::drxRunning);
  AppDelegate game;
  game.enteredBackground();
  signInElsewhere();
  game.willEnterForeground();
  ASSERT_TRUE(stage.standStillUntil([] { return Session::current().pendingRequests == 0; }));
  stage.run(0.5);
  EXPECT_TRUE(isShown("중복 접속 입니다."));
}

TEST_F(ShopEntry, ARequestMayBeRefusedWithTheSameCodeForAReasonOfItsOwn) {
  enter();
  ASSERT_TRUE(plays());
  settle();
  clearMessages();
  server.setFault("recmddo", {Fault::refused, refused::playedElsewhere}, 2);
  for (int tries = 0; tries < 2; ++tries) Request("recmddo").userId().send(Procedure::user);
  settle();
  EXPECT_FALSE(isShown("중복 접속 입니다."));
}

TEST_F(ShopEntry, WhatPlayNeedsIsAskedForUntilItIsThere) {
  server.setStartLevel(12);
  enter();
  ASSERT_TRUE(plays());
  settle();
  const auto own = [&] {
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
  const auto before = own();
  const Modes needed{"myclerk", "rdate", "licensemy", "qstatus", "friends", "myclothes", "getgoldkey", "worklistnew"};
  for (const Fault::Kind fault : {Fault::refused, Fault::withoutData}) {
    leave();
    for (const std::string& mode : needed) server.setFault(mode, {fault});
    enter();
    ASSERT_TRUE(plays());
    settle();
    EXPECT_NE(own(), before);
    const Ptr<UserPhotoSprite> photo = UserPhotoManager::getInstance()->getUserPhoto(member, 0);
    EXPECT_TRUE(photo->children().empty()) << "there must be no face before the shop master has been seen";
    stage.run(6);
    settle();
    EXPECT_EQ(own(), before);
    EXPECT_FALSE(photo->children().empty()) << "the shop master's face must be shown when the clerks have come";
  }

  server.setFault("licensemy", {Fault::refused}, 100);
  for (int i = 0; i < 3; ++i) ZupSendDataLicense::callLicenseList();
  settle();
  const size_t asked = server.recentRequests("licensemy").size();
  stage.run(100);
  settle();
  EXPECT_LE(server.recentRequests("licensemy").size(), asked + 4)
      << "a refused request must be repeated less and less often";
  leave();
  const size_t last = server.recentRequests("licensemy").size();
  stage.run(200);
  EXPECT_EQ(server.recentRequests("licensemy").size(), last);
}

TEST_F(ShopEntry, APaidCleanerIsAskedForUntilHeIsThere) {
  server.setStartLevel(12);
  enter();
  ASSERT_TRUE(plays());
  ZupSendDataUser::callBuyAutoTrash(1, {Money::cash, 0}, 1440);
  settle();
  leave();
  server.setFault("checkgarbagefinditem", {Fault::refused});
  enter();
  ASSERT_TRUE(plays());
  clearMessages();  // the cleaner only comes when nothing covers the shop
  const AllCleanDataManager& service = *AllCleanDataManager::getInstance();
  EXPECT_TRUE(stage.waitFor([&] { return service.state == AllCleanDataManager::running; }));
  EXPECT_GT(server.recentRequests("checkgarbagefinditem").size(), 1u);
}

TEST_F(ShopEntry, EveryVisitAsksForTheDaysBonus) {
  for (const size_t visits : {1, 2}) {
    enter();
    ASSERT_TRUE(plays());
    player.setM_level(6);
    ASSERT_TRUE(stage.waitFor([&] { return server.recentRequests("dailycnt").size() == visits; }));
    leave();
  }
}

TEST_F(ShopEntry, OnlyServicesThatOpenFromNowOnAreNew) {
  constexpr int permed = 7, dyed = 12;
  server.setStartLevel(permed);
  enter();
  ASSERT_TRUE(plays());
  NewServiceDataManager& services = *NewServiceDataManager::getInstance();
  player.addEXP(1);
  EXPECT_EQ(services.GetLevelNewService(), 0) << "a service must not be new if its level was reached before";
  player.setM_level(dyed);
  player.addEXP(1);
  EXPECT_EQ(services.GetLevelNewService(), dyed);
}

TEST_F(ShopEntry, AFriendsShopLeavesThePlayersOwnThingsAlone) {
  enter();
  ASSERT_TRUE(plays());
  settle();
  // Hearts and cash are left out, because a visit pays hearts, and friends may send cash meanwhile.
  const auto own = [&] {
    return std::tuple(player.userId(), player.getM_gold(), player.getM_level(), player.getM_Exp(), player.goldKeys);
  };
  const auto before = own();
  const auto session = *player.session.key;
  const auto batches = server.recentRequests("licensemy").size();
  player.shopExtensionStep = 0;
  show(friendOfMine);
  EXPECT_EQ(player.shopExtensionStep, 0) << "the size of the friend's shop must not become the player's";
  EXPECT_EQ(popups::stateBehindAll(), inFront::friendShop)
      << "the friend's shop must be in front, or beneath messages of quests";
  EXPECT_TRUE(isVisitingFriend());
  EXPECT_TRUE(play->childByTag(inFront::friendStrip));
  EXPECT_EQ(Shop::shown().tiles.size(), 64u);
  EXPECT_EQ(player.shopSize, 8);
  EXPECT_EQ(player.getfinitCallBackUser(), 2001);
  EXPECT_EQ(own(), before);
  EXPECT_EQ(*player.session.key, session);

  show(member);
  EXPECT_EQ(player.shopExtensionStep, 1);
  EXPECT_EQ(popups::stateBehindAll(), inFront::shop);
  EXPECT_FALSE(isVisitingFriend());
  EXPECT_FALSE(play->childByTag(inFront::friendStrip));
  EXPECT_EQ(Shop::shown().tiles.size(), 36u);
  EXPECT_EQ(player.shopSize, 6);
  EXPECT_EQ(own(), before);
  EXPECT_EQ(server.recentRequests("licensemy").size(), batches) << "the player's things must not be loaded again";

  player.shownMemberNo = friendOfMine;
  EXPECT_FALSE(player.isSwitchingShop);
  ZupSendDataUser::callFriendInit();
  EXPECT_TRUE(player.isSwitchingShop);
  player.shownMemberNo = member;  // the player turns back before the reply arrives
  settle();
  EXPECT_EQ(own(), before);
}

TEST_F(ShopEntry, AShopThatCannotBeShownLeadsHome) {
  enter();
  ASSERT_TRUE(plays());
  server.setFault("finit", {Fault::refused});
  PlayState::current().isLoadingShown = true;
  play->visitShopOf(friendOfMine);
  settle();
  EXPECT_EQ(message(), PopupManager::shopClosed);
  press(PopupManager::sharedManager()->getCurrentPopupLayer());
  ASSERT_TRUE(stage.waitFor([&] { return play->getGamePopupState() == inFront::shop; }));
  EXPECT_FALSE(isVisitingFriend());
  EXPECT_EQ(Shop::shown().tiles.size(), 36u);

  ASSERT_TRUE(plays());
  server.setFault("finit", {Fault::withoutData}, 2);
  play->visitShopOf(member);
  settle();
  EXPECT_EQ(message(), PopupManager::shopClosed) << "one bad reply must not end the game";
  press(PopupManager::sharedManager()->getCurrentPopupLayer());
  settle();
  EXPECT_EQ(message(), PopupManager::networkTrouble);
}

TEST_F(ShopEntry, TheDaysKeyLiesInTheShopUntilItIsPickedUp) {
  const auto key = [&] { return stage.find<EffectAction>(); };
  server.setStartLevel(2);  // at level 1 the lessons come first
  enter();
  ASSERT_TRUE(plays());
  ASSERT_TRUE(stage.waitFor(key)) << "the key must appear after play has begun";
  show(friendOfMine);
  settle();
  stage.run(3);  // by then the hearts for the visit have arrived
  EXPECT_FALSE(key());
  EXPECT_EQ(message(), -1);
  show(member);
  ASSERT_TRUE(stage.waitFor(key));
  EXPECT_TRUE(server.recentRequests("setgoldkey").empty());
  server.setFault("setgoldkey", {Fault::refused});
  for (const int keys : {0, 1}) {
    clearMessages();
    ASSERT_TRUE(stage.waitFor(key)) << "after a refusal, the key has to drop again";
    stage.run(1);
    EXPECT_TRUE(EffectManager::touchEndedWithLocation(key()->toWindow().apply({10, 10})));
    settle();
    EXPECT_EQ(player.goldKeys, keys);
  }
}

TEST_F(ShopEntry, WhatWasEarnedIsSavedBeforeHeLeaves) {
  enter();
  ASSERT_TRUE(plays());
  settle();
  ZupSendDataUser::callSaveActivityArray(40, 0, 0, 0, false);
  server.setFault("saveactivity", {Fault::refused});
  play->visitShopOf(friendOfMine);
  settle();
  EXPECT_FALSE(player.isSwitchingShop) << "the player must stay if the gains can't be saved";
  EXPECT_EQ(play->getGameState(), GameScene::playing);
  EXPECT_TRUE(server.recentRequests("finit").empty());

  const int64_t gold = player.getM_gold();
  show(friendOfMine);
  EXPECT_TRUE(isVisitingFriend());
  show(member);
  EXPECT_FALSE(isVisitingFriend());
  EXPECT_EQ(player.getM_gold(), gold + 40);
}

TEST_F(ShopEntry, WithoutAShopTheGameEndsWithAMessage) {
  enter();
  ASSERT_TRUE(plays());
  for (const Fault fault : {Fault{Fault::refused, 7}, Fault{Fault::withoutData}, Fault{Fault::wrongTypes}}) {
    leave();
    server.setFault("init", fault);
    enter();
    EXPECT_TRUE(stage.waitFor([&] { return message() == PopupManager::networkTrouble; })) << fault.kind;
    EXPECT_EQ(player.userId(), 0);
    PopupManager::sharedManager()->popPopup();
  }
}

TEST_F(ShopEntry, RefusalsAndNonsenseChangeNothingButWhatWasSold) {
  enter();
  ASSERT_TRUE(plays());
  settle();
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
      settle();
      expected[1] = fileOnServer()["gold"].asInt64();
      expected[2] = fileOnServer()["cash"].asInt64();
      EXPECT_EQ(possessions(), expected);
      EXPECT_EQ(player.shopSize, 6);
      EXPECT_EQ(message(), -1);
    }
  }
}

TEST_F(ShopEntry, OnlyWholeRowsOfIntegersMakeAShop) {
  const auto tiles = shopReply::tilesIn("[[10, 26, 21062], [11, 27, 21063, 5], [1, \"two\", 3], 4]");
  ASSERT_EQ(tiles.size(), 2u);
  EXPECT_EQ(tiles[1].type, 21063);
  EXPECT_TRUE(shopReply::tilesIn("").empty());
  EXPECT_TRUE(shopReply::piecesIn("{\"a\": [1,2,3,4,5,6,7]}").empty());
  EXPECT_EQ(shopReply::piecesIn("[[1,2,3,4,5,6,7]]").at(0).direction, 7);
}

TEST_F(ShopEntry, APurchaseIsPaidAndRewardedOnce) {
  enter();
  player.hearts = 5;
  player.setCash(50);
  answer("extendmap", R"({"data": [7, 0, 20, 9]})");
  EXPECT_EQ(player.hearts, 0);
  EXPECT_EQ(player.getM_cash(), 30);

  player.setM_level(5);
  player.firstBuyFlag = 0;
  answer("checkitemf", R"({"sdata": {"cash": 0}})");
  EXPECT_EQ(player.getM_cash(), 30) << "a total of 0 must be ignored";
  answer("checkitem", R"({"sdata": {"cash": 130}})");
  EXPECT_EQ(player.getM_cash(), 130);
  EXPECT_EQ(player.goldKeys, 10);
  EXPECT_EQ(player.firstBuyFlag, 1);
}

TEST_F(ShopEntry, WhatIsNewIsToldOnAnotherDay) {
  server.setStartLevel(5);
  const auto playsWithNews = [this] {
    enter();
    if (!plays()) return false;
    server.endFaults();
    settle();
    stage.run(1);
    return isShown("환영 선물이 기다려요!\n캐시상점 → 쿠폰 입력: WELCOME");
  };
  EXPECT_FALSE(playsWithNews()) << "there must be no such news on the first day";
  EXPECT_EQ(server.recentRequests("addpushoption").size(), 1u);
  EXPECT_EQ(server.recentRequests("gblist").size(), 1u);
  constexpr int aDay = 24 * 60 * 60;
  leave();
  now += aDay;
  EXPECT_TRUE(playsWithNews());
  for (const bool isLate : {false, true}) {
    leave();
    now += aDay;
    if (isLate) server.setFault("uinfo", {GameServer::Fault::heldBack});  // until the shop is open
    EXPECT_FALSE(playsWithNews());
    EXPECT_TRUE(stage.waitFor([&] { return stage.find<CPannelEventNotice>(); })) << isLate;
  }
}

TEST_F(ShopEntry, OlderAnswersAreStillUnderstood) {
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
    answer(mode, members);
    EXPECT_EQ(player.getM_gold(), gold) << members;
    EXPECT_EQ(player.getM_cash(), cash) << members;
    EXPECT_EQ(player.getM_level(), level) << members;
  }
  EXPECT_EQ(player.getM_AP(), 92) << "2 x 41 points must have been added in 1300 seconds";
  EXPECT_EQ(player.shopSize, 7);

  constexpr int onTheWay = 46;
  play->setGamePopupState(onTheWay);
  PopupManager::sharedManager()->pushPopupOneButton(4);
  answer("uinfo", R"({"return": "OK", "data": {"user": {"qz_user_id": 9}}})");
  EXPECT_EQ(popups::stateBehindAll(), inFront::friendShop)
      << "the friend's shop must open, although a message is in front";
}

}  // namespace
