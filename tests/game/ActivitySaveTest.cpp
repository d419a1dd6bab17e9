#include "engine/Settings.h"
#include "src/data/Shop.h"
#include "src/data/StoredActivity.h"
#include "src/features/commerce/cashShop/ZupSendDataUserMoney.h"
#include "src/features/decorating/ZupSendDataItem.h"
#include "src/features/staff/partTime/ZupSendDataTraining.h"
#include "src/launch/AppDelegate.h"
#include "src/net/QJCurl.h"
#include "src/play/ActivitySave.h"
#include "src/play/Decorating.h"
#include "src/play/Prompts.h"
#include "src/play/balloons/CCareMng.h"
#include "src/play/balloons/CIconCollectingMng.h"
#include "src/play/effects/EffectManager.h"
#include "src/play/objectsOnMap.h"
#include "src/ui/Screen.h"
#include "tests/game/EmptyShop.h"
#include "tests/game/SandboxShop.h"
#include "tests/net/sendReply.h"

namespace {

using Amounts = ZupGameData::Amounts;

constexpr int firstScreen = inFront::mysteryShop, secondScreen = inFront::staff;
constexpr int noReply = -1;
/// Enough time for the game to repeat a failed request.
constexpr double retrySeconds = 21;

class ActivitySave : public EmptyShop {
 protected:
  ActivitySave() {
    player.setUserID("7");
    player.cipherKey = "000102030405060708090a0b0c0d0e0f";
    player.cipherVector = "0f0e0d0c0b0a09080706050403020100";
    player.activity.gainsPerSave = 5;
  }
  void earn(int gold) { ZupSendDataUser::callSaveActivityArray(gold, 0, 0, 1, false); }
  /// Returns the next request up to its mode. The rest is the same for all saves.
  std::string nextRequest() {
    const std::string post = posts.next(stage);
    return post.substr(0, post.find(",\"mode\""));
  }
  void expectNothingSent() {
    Request("nothing before").addNumber(0).send(ServerScript::user);
    EXPECT_EQ(nextRequest(), R"(req={"data":[0])");
  }
  static void receiveReply(int code) {
    sendReply("saveactivity",
              R"({"data": [0, "ffffffffffffffffffffffffffffffff", 2],
               "sdata": {"gold": 1000, "cash": 20, "level": 3, "exp": 4, "heart": 5, "bmitem_qty": 6}})",
              code);
  }
};

TEST_F(ActivitySave, StoredValuesAreEncrypted) {
  EXPECT_EQ(encryptString("0"), "os+8wO44FUIJZIRvWF2npg==\n");
  EXPECT_EQ(decryptString(encryptString("0")), std::string("0\0", 2));
  EXPECT_EQ(encryptString("123456789012345").size(), 45u);
}

TEST_F(ActivitySave, UnreadableStoredGainsCountAsZero) {
  for (const char* damage : {"", "damaged", "AAAAAAAAAAAAAAAAAAAAAA==\n"}) {
    storeEarnedAmounts({10, 20, 30, 40});
    EXPECT_EQ(loadStoredAmounts(), (Amounts{10, 20, 30, 40}));
    settings::setText("SAE_7", damage);
    EXPECT_EQ(decryptString(settings::getText("SAE_7")), "") << damage;
    EXPECT_EQ(loadStoredAmounts(), Amounts{}) << damage;
  }
}

TEST_F(ActivitySave, GainsAreSavedTogether) {
  for (int i = 0; i < 4; ++i) earn(10);
  EXPECT_EQ(loadStoredAmounts(), (Amounts{40, 0, 0, 4}));
  expectNothingSent();
  earn(10);
  EXPECT_EQ(nextRequest(), R"(req={"data":[7,"50","0",[["0","0"]],"0","5"])");

  earn(3);
  EXPECT_EQ(loadStoredAmounts(), (Amounts{50, 0, 0, 5}));

  receiveReply(0);
  EXPECT_EQ(player.getM_gold(), 1003) << "the 3 gold that the server doesn't know yet must be added to its total";
  EXPECT_EQ(loadStoredAmounts(), (Amounts{3, 0, 0, 1}))
      << "gains that came after the save was sent must stay stored, in case the process ends";
  earn(3);
  expectNothingSent();
  earn(3);
  EXPECT_EQ(nextRequest(), R"(req={"data":[7,"9","0",[["0","0"]],"0","3"])")
      << "the reply has lowered the number of gains for a save to 2";
  player.setGold(2000);
  receiveReply(0);
  EXPECT_EQ(player.getM_gold(), 2000) << "the totals of a repeated reply must not count";
}

TEST_F(ActivitySave, ScreenWaitsUntilGainsOfAnEarlierRunAreSaved) {
  storeEarnedAmounts({10, 0, 0, 0});
  Screen::open(firstScreen);
  EXPECT_EQ(nextRequest(), R"(req={"data":[7,"10","0",[["0","0"]],"0","0"])");
  EXPECT_EQ(play->getGamePopupState(), inFront::shop);
  receiveReply(0);
  EXPECT_EQ(play->getGamePopupState(), firstScreen);
}

/// If the game ends while a save is on its way, it can't know whether the server has carried it out. The next run
/// finds out from the key that it receives, because the server changes the key with each save.
TEST_F(ActivitySave, GainsOfAKilledRunAreSavedOnce) {
  const std::string before = player.cipherVector;
  const struct {
    std::string next;
    const char* saved;
  } cases[] = {{before, R"(req={"data":[7,"53","0",[["0","0"]],"0","6"])"},
               {"ffffffffffffffffffffffffffffffff", R"(req={"data":[7,"3","0",[["0","0"]],"0","1"])"}};
  for (const auto& [next, saved] : cases) {
    player.activity.gainsPerSave = 5;
    for (int i = 0; i < 5; ++i) earn(10);
    nextRequest();
    earn(3);

    player.activity = {.gainsPerSave = 5};
    player.cipherVector = next;
    ZupSendDataUser::callSaveActivityToServer();
    EXPECT_EQ(nextRequest(), saved);
    receiveReply(0);
    EXPECT_EQ(loadStoredAmounts(), Amounts{});
    player.cipherVector = before;
  }
}

/// The first save gets no reply. The server changes its key with each save, even if nothing was earned.
TEST_F(ActivitySave, GainsAfterAnUnansweredSaveSurviveARestart) {
  const std::string before = player.cipherVector;
  constexpr int refused = 1;
  for (const int gain : {0, 10}) {
    SCOPED_TRACE(gain);
    ZupSendDataUser::callSaveActivityToServer();
    if (gain > 0) ZupSendDataUser::callSaveActivityArray(gain, 0, 0, 0, true);
    else ZupSendDataUser::requestTotals();
    nextRequest();
    receiveReply(noReply);
    if (gain > 0) {
      ZupSendDataUser::callSaveActivityToServer();
      receiveReply(refused);
    }
    earn(3);

    player.activity = {.gainsPerSave = 5};
    player.cipherVector = std::string(32, 'f');
    ZupSendDataUser::callSaveActivityToServer();
    EXPECT_EQ(nextRequest(), R"(req={"data":[7,"3","0",[["0","0"]],"0","1"])");
    receiveReply(0);
    player.cipherVector = before;
  }
}

/// Without a key in the save's reply, the next run can't find out whether the server has carried out a save that was
/// on its way. So it doesn't send that save again.
TEST_F(ActivitySave, GainsSurviveARestartIfASaveReplyHasNoKey) {
  const struct {
    bool isSaving;
    const char* saved;
  } cases[] = {{false, R"(req={"data":[7,"3","0",[["0","0"]],"0","1"])"},
               {true, R"(req={"data":[7,"4","0",[["0","0"]],"0","1"])"}};
  for (const auto& [isSaving, saved] : cases) {
    ZupSendDataUser::callSaveActivityArray(10, 0, 0, 0, true);
    nextRequest();
    sendReply("saveactivity", "{}");
    earn(3);
    if (isSaving) {
      ZupSendDataUser::callSaveActivityToServer();
      nextRequest();
      earn(4);
    }
    player.activity = {.gainsPerSave = 5};
    player.cipherVector = std::string(32, 'f');
    ZupSendDataUser::callSaveActivityToServer();
    EXPECT_EQ(nextRequest(), saved);
    receiveReply(0);
  }
}

TEST_F(ActivitySave, GainsSurviveARestartIfTheServerSendsNoKeys) {
  player.cipherKey = player.cipherVector = "";
  ZupSendDataUser::callSaveActivityArray(10, 0, 0, 0, true);
  nextRequest();
  receiveReply(0);
  earn(3);

  player.activity = {};
  player.cipherVector = "";
  ZupSendDataUser::callSaveActivityToServer();
  EXPECT_EQ(nextRequest(), R"(req={"data":[7,"3","0",[["0","0"]],"0","1"])");
}

TEST_F(ActivitySave, ScreenOpensAtOnceIfThereIsNothingToSave) {
  Screen::open(firstScreen);
  EXPECT_EQ(play->getGamePopupState(), firstScreen);
  expectNothingSent();
}

TEST_F(ActivitySave, ScreenWaitsForARunningSave) {
  for (const int earnedMeanwhile : {0, 3}) {
    ZupSendDataUser::callSaveActivityArray(10, 0, 0, 0, true);
    nextRequest();
    if (earnedMeanwhile) earn(earnedMeanwhile);
    Screen::open(firstScreen);
    Screen::open(secondScreen);
    EXPECT_EQ(play->getGamePopupState(), inFront::shop);
    receiveReply(0);
    if (earnedMeanwhile) {
      EXPECT_EQ(nextRequest(), R"(req={"data":[7,"3","0",[["0","0"]],"0","1"])");
      receiveReply(0);
    }
    EXPECT_EQ(play->getGamePopupState(), firstScreen);
    Screen::close(firstScreen);
    play->setGamePopupState(inFront::shop);
  }
}

TEST_F(ActivitySave, ScreenOpensAtOnceIfTheServerDoesNotReply) {
  QJCurl::isServerAnswering = false;
  ZupSendDataUser::callSaveActivityArray(10, 0, 0, 0, true);
  ASSERT_TRUE(stage.waitFor([] { return QJCurl::isServerAnswering.load(); }));
  QJCurl::isServerAnswering = false;
  Screen::open(inFront::friendShop);
  EXPECT_TRUE(ZupSendDataUser::isScreenWaitingForSave()) << "only another shop may wait for the save";
  Screen::open(firstScreen);
  EXPECT_EQ(play->getGamePopupState(), firstScreen);
  EXPECT_FALSE(ZupSendDataUser::isScreenWaitingForSave()) << "a screen in the same shop must open at once";
}

TEST_F(ActivitySave, OnlyTheFirstWaitingScreenOpens) {
  earn(10);
  Screen::open(firstScreen);
  nextRequest();
  Screen::open(secondScreen);
  receiveReply(0);
  EXPECT_EQ(play->getGamePopupState(), firstScreen);
  expectNothingSent();
}

TEST_F(ActivitySave, NoPromptOrFurnishingStartsWhileAScreenWaits) {
  constexpr double untilPrompt = 21;
  play->prompts()->queuePrompt([] { FAIL() << "no offer may open while a screen is waiting for the save"; });
  earn(10);
  Screen::open(firstScreen);
  stage.run(untilPrompt);
  Decorating::current().onStartDecoMode();
  EXPECT_FALSE(PlayState::current().isFurnishingShop);
  receiveReply(0);
  EXPECT_EQ(play->getGamePopupState(), firstScreen);
}

TEST_F(ActivitySave, RefusedSaveIsSentAgain) {
  constexpr int maintenance = 98, implausible = 1;
  for (const auto& [code, inFront] : {std::pair(implausible, firstScreen), {maintenance, int{inFront::message}}}) {
    play->setGamePopupState(inFront::shop);
    earn(10);
    Screen::open(firstScreen);
    const std::string sent = nextRequest();
    receiveReply(code);
    EXPECT_EQ(play->getGamePopupState(), inFront);
    ZupSendDataUser::callSaveActivityToServer();
    EXPECT_EQ(nextRequest(), sent);
    receiveReply(0);
    Screen::close(firstScreen);
  }
}

TEST_F(ActivitySave, GainsAreSavedOnceEvenIfTheReplyHasInvalidNumbers) {
  for (const char* members :
       {R"({"data": [0, "ffffffffffffffffffffffffffffffff", 5000000000]})",
        R"({"data": [0, "ffffffffffffffffffffffffffffffff", 2], "sdata": {"cash": 5000000000}})"}) {
    earn(10);
    Screen::open(firstScreen);
    nextRequest();
    sendReply("saveactivity", members);
    EXPECT_EQ(play->getGamePopupState(), firstScreen) << members;
    ZupSendDataUser::callSaveActivityToServer();
    expectNothingSent();
    Screen::close(firstScreen);
    play->setGamePopupState(inFront::shop);
  }
}

TEST_F(ActivitySave, LostTotalsAreRequestedAgainBeforeNewGainsAreSaved) {
  constexpr int refused = 1;
  ZupSendDataUser::callSaveActivityToServer();
  ZupSendDataUser::requestTotals();
  for (const int code : {refused, noReply}) {
    EXPECT_EQ(nextRequest(), R"(req={"data":[7,"0","0",[["0","0"]],"0","0"])");
    receiveReply(code);
    stage.run(retrySeconds);
  }
  earn(3);
  receiveReply(0);
  EXPECT_EQ(nextRequest(), R"(req={"data":[7,"3","0",[["0","0"]],"0","1"])");
  receiveReply(0);
  EXPECT_EQ(player.hearts, 5);
  expectNothingSent();
}

TEST_F(ActivitySave, NoGainsAreLostIfTheServerFailsRepeatedly) {
  ZupSendDataUser::callSaveActivityArray(10, 0, 0, 0, true);
  EXPECT_EQ(nextRequest(), R"(req={"data":[7,"10","0",[["0","0"]],"0","0"])");
  for (int i = 0; i < 12; ++i) {
    receiveReply(noReply);
    earn(3);
    Screen::open(firstScreen);
    Screen::close(firstScreen);
  }
  receiveReply(0);
  EXPECT_EQ(nextRequest(), R"(req={"data":[7,"36","0",[["0","0"]],"0","12"])");
}

TEST_F(ActivitySave, ManipulatedStoredGainsAreDiscarded) {
  const std::pair<const char*, std::string> edits[] = {{"SAC4_7", encryptString("1")},
                                                       {"SAS_7", encryptString("10")}};
  for (const auto& [key, text] : edits) {
    play->setGamePopupState(inFront::shop);
    earn(10);
    settings::setText(key, text);
    Screen::open(firstScreen);
    EXPECT_EQ(loadStoredAmounts(), Amounts{}) << key;
    EXPECT_EQ(play->getGamePopupState(), inFront::shop);
    expectNothingSent();
    Screen::open(firstScreen);
    EXPECT_EQ(play->getGamePopupState(), firstScreen);
    Screen::close(firstScreen);
  }
}

/// Two players take turns on the device. Each time the game ends before it has saved what was earned.
TEST_F(ActivitySave, GainsOfTwoPlayersOnOneDeviceStaySeparate) {
  for (const bool hasKeys : {true, false}) {
    const auto signIn = [&](const std::string& user) {
      player.clearSession();
      player.setUserID(user);
      player.cipherKey = hasKeys ? std::string(32, user.front()) : "";
      player.cipherVector = player.cipherKey;
      player.activity = {.gainsPerSave = 5};
      ZupSendDataUser::callSaveActivityToServer();
    };
    signIn("7");
    earn(10);
    signIn("8");
    expectNothingSent();
    earn(20);
    signIn("7");
    EXPECT_EQ(nextRequest(), R"(req={"data":[7,"10","0",[["0","0"]],"0","1"])");
    receiveReply(0);
    signIn("8");
    EXPECT_EQ(nextRequest(), R"(req={"data":[8,"20","0",[["0","0"]],"0","1"])");
    receiveReply(0);
  }
}

/// The phone ends the game before the save's reply arrives. Without keys, the next run can't find out whether the
/// save was carried out, so it must not send it again.
TEST_F(ActivitySave, GainsCountOnceWithoutKeysAfterGoingToTheBackground) {
  player.cipherKey = player.cipherVector = "";
  player.activity.areStoredGainsIncluded = true;
  earn(10);
  ZupSendDataUser::saveForBackground();
  player.activity = {.gainsPerSave = 5};
  ZupSendDataUser::callSaveActivityToServer();
  EXPECT_EQ(nextRequest(), R"(req={"data":[7,"10","0",[["0","0"]],"0","1"])");
  expectNothingSent();
}

TEST_F(ActivitySave, GainsStoredByAnOlderVersionGoToTheirOwner) {
  earn(10);
  for (const std::string key : {"SAG", "SAE", "SAM", "SAS", "SAC1", "SAC2", "SAC3", "SAC4"}) {
    settings::setText(key, settings::getText(key + "_7"));
    settings::setText(key + "_7", "");
  }
  const std::string key = player.cipherKey, vector = player.cipherVector;
  player.clearSession();
  player.setUserID("8");
  player.cipherKey = player.cipherVector = std::string(32, 'f');
  ZupSendDataUser::callSaveActivityToServer();
  expectNothingSent();
  player.clearSession();
  player.setUserID("7");
  player.cipherKey = key;
  player.cipherVector = vector;
  player.activity = {.gainsPerSave = 5};
  ZupSendDataUser::callSaveActivityToServer();
  EXPECT_EQ(nextRequest(), R"(req={"data":[7,"10","0",[["0","0"]],"0","1"])");
  receiveReply(0);
  player.activity = {.gainsPerSave = 5};
  ZupSendDataUser::callSaveActivityToServer();
  expectNothingSent();
}

class SavesInPlay : public SandboxShop {
 protected:
  void expectSameGoldOnServer() {
    EffectManager::addAllToTotals();  // a customer may have left a tip
    ZupSendDataUser::callSaveActivityToServer();
    waitForReplies();
    EXPECT_EQ(player.getM_gold(), fileOnServer()["gold"].asInt64());
  }
};

TEST_F(SavesInPlay, GainsAreSavedWhenTheGameGoesToTheBackground) {
  enter();
  ASSERT_TRUE(waitUntilPlaying());
  waitForReplies();
  const int hearts = fileOnServer()["heart"].asInt();
  ZupSendDataUser::callSaveActivityArray(0, 0, 0, 3, false);
  AppDelegate device;
  device.onEnteredBackground();
  EXPECT_TRUE(stage.waitFor([&] { return fileOnServer()["heart"].asInt() == hearts + 3; }));
  device.onReturnedToForeground();
}

TEST_F(SavesInPlay, EachGainCountsOnceWhateverHappensToTheReply) {
  using Fault = GameServer::Fault;
  repliesGetLost = true;
  enter();
  ASSERT_TRUE(waitUntilPlaying());
  waitForReplies();
  int hearts = fileOnServer()["heart"].asInt();
  const auto earnNow = [&](int gain) {
    player.addGold(gain);
    player.addHearts(gain);
    ZupSendDataUser::callSaveActivityArray(gain, 0, 0, gain, true);
    hearts += gain;
  };
  for (const Fault fault :
       {Fault{Fault::refused}, Fault{Fault::delayed, 100}, Fault{Fault::lost}, Fault{Fault::refusedWhenRepeated},
        Fault{Fault::previousReply}, Fault{Fault::withoutData}, Fault{Fault::wrongTypes}})
    for (const bool signsInAgain : {false, true}) {
      server.setFault("saveactivity", fault, signsInAgain ? 2 : 1);
      earnNow(1);
      earnNow(2);                         // while the first save is on its way
      ZupSendDataItem::callMyShopItem();  // its reply contains the server's total of gold
      if (signsInAgain) {
        returnToTitle();
        enter();
        ASSERT_TRUE(waitUntilPlaying());
      }
      waitForReplies();
      for (int save = 0; save < 2; ++save) {  // gains that came during a refused save are sent after it
        ZupSendDataUser::callSaveActivityToServer();
        waitForReplies();
      }
      EXPECT_EQ(fileOnServer()["heart"].asInt(), hearts) << "fault " << fault.kind << ", " << signsInAgain;
    }
}

TEST_F(SavesInPlay, GoldMatchesTheServerAfterATradeDuringALostSave) {
  enterWithResources(12);
  repliesGetLost = true;
  const auto buyGold = [this] {
    player.setM_selectGold(1);
    ZupSendDataUser::callBuyGold();
  };
  const auto buyJob = [] { ZupSendDataTraining::callDataTrainingBuy(2); };
  using Fault = GameServer::Fault;
  const std::pair<Fault::Kind, std::function<void()>> cases[] = {{Fault::previousReply, buyGold},
                                                                 {Fault::previousReply, buyJob},
                                                                 {Fault::carriedOutTwice, buyGold},
                                                                 {Fault::carriedOutTwice, [] {}}};
  for (const auto& [fault, trade] : cases) {
    const int64_t before = player.getM_gold();
    server.setFault("saveactivity", {fault});
    player.addGold(100);
    ZupSendDataUser::callSaveActivityArray(100, 0, 0, 0, true);
    trade();
    waitForReplies();
    stage.run(retrySeconds);
    expectSameGoldOnServer();
    EXPECT_NE(player.getM_gold(), before + 100);
  }
}

TEST_F(SavesInPlay, CollectedExperienceCountsOnceIfTotalsArriveMeanwhile) {
  enterWithResources(12);
  int tapped = 0;
  for (const Clerk& clerk : Shop::shown().clerks)
    tapped += CIconCollectingMng::sharedMng()->ActiveIconCollecting(clerk.id);
  ASSERT_GT(tapped, 0);
  waitForReplies();
  ZupSendDataUser::requestTotals();
  waitForReplies();
  stage.run(retrySeconds);
  expectSameGoldOnServer();
  EXPECT_EQ(player.getM_Exp(), fileOnServer()["exp"].asInt());
}

TEST_F(SavesInPlay, RewardForThankingFriendsIsKeptIfOlderTotalsArrive) {
  enterWithResources(12);
  const auto photos = objectsOnMap<CCareProfile>();
  ASSERT_FALSE(photos.empty());
  for (const auto& photo : photos)
    CCareMng::sharedMng()->touchEndedWithLocation(photo->children().front()->middleInWindow());
  stage.run(0.5);
  ZupSendDataUser::requestTotals();
  waitForReplies();
  EXPECT_TRUE(server.recentRequests("getcarereward").empty());
  stage.run(2);
  waitForReplies();
  EXPECT_FALSE(server.recentRequests("getcarereward").empty());
  stage.run(retrySeconds);
  expectSameGoldOnServer();
  EXPECT_EQ(player.beautyProducts, fileOnServer()["bmitem_qty"].asInt());
}

}  // namespace
