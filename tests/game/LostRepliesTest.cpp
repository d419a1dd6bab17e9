#include <httplib.h>

#include <atomic>

#include "engine/Label.h"
#include "src/data/NGameData.h"
#include "src/data/Shop.h"
#include "src/data/inventories/CharacItemsInven.h"
#include "src/data/inventories/CollectInven.h"
#include "src/data/inventories/FurnitureInven.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/inventories/LicenseMtrlInven.h"
#include "src/data/inventories/LicenseSetInven.h"
#include "src/data/inventories/TrainingInven.h"
#include "src/data/inventories/WorkInven.h"
#include "src/data/tables/AllClean.h"
#include "src/data/tables/Boxes.h"
#include "src/data/tables/Levels.h"
#include "src/data/tables/Staff.h"
#include "src/features/commerce/cashShop/ZupSendDataUserMoney.h"
#include "src/features/commerce/collections/ZupSendDataCollections.h"
#include "src/features/commerce/mysteryBoxes/ZupSendDataMagicBox.h"
#include "src/features/commerce/mysteryBoxes/boxShops.h"
#include "src/features/decorating/ShopExtension.h"
#include "src/features/decorating/ZupSendDataItem.h"
#include "src/features/licence/learning/ZupSendDataLicense.h"
#include "src/features/licence/magazine/claimSetReward.h"
#include "src/features/licence/work/ZupSendDataStyleBook.h"
#include "src/features/staff/hiring/ZupSendEmployees.h"
#include "src/features/staff/partTime/ZupSendDataTraining.h"
#include "src/net/QJCurl.h"
#include "src/net/Session.h"
#include "src/platform/ZupSendDataPlatform.h"
#include "src/play/ActivitySave.h"
#include "src/play/ZupSendDataPlay.h"
#include "src/play/ZupSendDataShop.h"
#include "src/play/balloons/CCareMng.h"
#include "src/play/effects/EffectManager.h"
#include "src/play/objectsOnMap.h"
#include "src/play/resyncShop.h"
#include "src/ui/Screen.h"
#include "src/ui/lists/cUICustomScroll.h"
#include "tests/game/SandboxShop.h"

namespace {

using Fault = GameServer::Fault;

/// The server carries out what the player pays for, but its replies get lost or are empty.
class LostReplies : public SandboxShop, public testing::WithParamInterface<Fault::Kind> {
 protected:
  static constexpr int level = 30;

  void SetUp() override {
    server.setWording(Wording::texts);  // the replies contain only what every server must send
    enterWithResources(level);
  }

  using Belongings = std::map<std::string, int64_t>;
  /// Returns the names and amounts of everything that the player has.
  Belongings belongings() {
    saveAll();
    ZupSendDataItem::callMyShopItem();  // as the furniture shop does
    waitForReplies();
    Belongings all{{"gold", player.getM_gold()},
                   {"cash", player.getM_cash()},
                   {"hearts", player.hearts},
                   {"keys", player.goldKeys},
                   {"experience", player.getM_Exp()},
                   {"size", player.shopSize},
                   {"jobs at a time", player.get_TrainingRequestMax()},
                   {"sent job requests", TrainingInven::getInstance()->getCountSendRequestList()},
                   {"hours of wings", hoursUntil(player.wingsEndTime)}};
    const std::string cleanUntil = AllCleanDataManager::getInstance()->getRestTimeDate();
    all["clean until " + cleanUntil] = 1;
    for (const auto& clerks : {Shop::shown().clerks, Shop::shown().idleClerks})
      for (const Clerk& clerk : clerks) all["clerk " + std::to_string(clerk.npcId)] = 1 + clerk.job;
    for (const int set : NGameData::getInstance()->setsWithTakenReward)
      all["reward of set " + std::to_string(set)] = 1;
    const auto add = [&](const char* what, const auto& inventory, auto amount) {
      for (const auto* own : inventory.getList())
        if (own->*amount > 0) all[what + std::to_string(numberOf(*own))] = own->*amount;
    };
    add("licence ", *LicenseInven::getInstance(), &InvenLicenseInfo::level);
    add("material ", *LicenseMtrlInven::getInstance(), &InvenLmtrlInfo::amount);
    add("garment ", *CharacItemsInven::getInstance(), &InvenCharacItemsInfo::amount);
    add("furniture ", *FurnitureInven::getInstance(), &InvenFurnitureInfo::amount);
    add("collected ", *CollectInven::getInstance(), &CountedItem<CollectDataManager>::amount);
    add("job ", *TrainingInven::getInstance(), &InvenTrainingInfo::grade);
    return all;
  }
  /// Pays for one thing of each kind. Each time, the game and the server must agree afterwards on what the player
  /// has, and it must be possible to play on.
  void payForEverything(Fault::Kind fault);

  static std::vector<Belongings::value_type> differences(const Belongings& one, const Belongings& other) {
    std::vector<Belongings::value_type> differences;
    std::ranges::set_symmetric_difference(one, other, std::back_inserter(differences));
    return differences;
  }

 private:
  static int64_t hoursUntil(int64_t end) {
    constexpr int64_t hour = 60 * 60;
    return std::max<int64_t>(end - ZupUtility::getCurrentTimeSecond() + hour / 2, 0) / hour;
  }
  static int numberOf(const InvenCharacItemsInfo& own) { return own.row->Kind * 10000 + own.row->Type; }
  static int numberOf(const auto& own) { return own.number; }
};

void LostReplies::payForEverything(Fault::Kind fault) {
  const auto openBox = [](int shop) {
    const BoxListData& box = *boxShops::unlockedBoxes(shop).front();
    ZupSendDataMagicBox::callBuyMagicBox(box.BoxID, ZupSendDataMagicBox::payKindOf(Money::cash), box.Price2);
  };
  const auto collection = [] { return CollectDataManager::getInstance()->getListCollect().front(); };
  const auto licence = [](bool isOwned) {
    const auto all = LicenseManager::getInstance()->getList();
    return **std::ranges::find_if(all, [=](const LicenseData* one) {
      const auto* own = LicenseInven::getInstance()->get(one->LicenseNum);
      return one->IcType == 0 && one->Level <= level &&
             (isOwned ? own && own->level < one->IcMaxLicenseNum : !own && one->Group < 1);
    });
  };
  const auto isHired = [](const NpcData* npc) {
    const Shop& shop = Shop::shown();
    return std::ranges::count(shop.clerks, npc->npc_id, &Clerk::npcId) +
           std::ranges::count(shop.idleClerks, npc->npc_id, &Clerk::npcId);
  };
  const struct {
    const char* mode;
    std::function<void()> pay;
  } purchases[] = {
      {"setgoldkey", ZupSendDataMagicBox::callSetMagicBox},
      {"buygold",
       [&] {
         player.setM_selectGold(1);
         ZupSendDataUser::callBuyGold();
       }},
      {"buygarbagefinditem",
       [] {
         const AllCleanData& cleaner = *AllCleanDataManager::getInstance()->getList().front();
         ZupSendDataUser::callBuyAutoTrash(cleaner.number, {cleaner.currency, cleaner.cost}, cleaner.durationMinutes);
       }},
      {"expandorder", ZupSendDataTraining::callDataTrainingOrderExpand},
      {"purchasefitem", [] { ZupSendData::callPurchaseFunctionalItem(41); }},
      {"addmagicbox", [&] { openBox(boxShops::licences); }},
      {"addmagicbox", [&] { openBox(boxShops::costumes); }},
      {"addmagicbox", [&] { openBox(boxShops::furniture); }},
      {"tlicenselearn", [] { ZupSendDataTraining::callDataTrainingBuy(14); }},
      {"trainingorder",
       [&] {
         openShopOf(friendMemberNo);
         ZupSendDataTraining::callDataTrainingOrder(InvenTrainingInfo(1));
       }},
      {"licenselearn", [&] { ZupSendDataLicense::callLicenseLearn(licence(false), MSG_LEARN_LC_SHOP); }},
      {"licensematerialbuy",
       [&] {
         Screen::open(inFront::licences);
         waitForReplies();
         std::vector<ZupSendDataLicenseMtrl::ObtainedMaterial> units;
         for (const int material : licence(true).mtrl) units.push_back({material});
         ZupSendDataLicenseMtrl::callLicenseMtrlBuy(units);
       }},
      {"licensematerialbuy",
       [] {
         ZupSendDataLicenseMtrl::callLicenseMtrlBuy({{5, 1, MSG_BUY_LMTRL_FOUND}});
       }},
      {"licenselevelup", [&] { ZupSendDataLicense::callLicenseLevelup(licence(true)); }},
      {"exchangecollectitem",
       [&] {
         ZupSendDataSocial::callExchangeCollectItem(collection()->num, collection()->reward[0],
                                                    collection()->rewardvalue[0]);
       }},
      {"buycashcollectitem",
       [&] {
         ZupSendDataSocial::callBuyCashCollectItem(collection()->num, collection()->reward[1], collection()->cash[1]);
       }},
      {"myclerkhire",
       [&] {
         const auto all = NpcManager::getInstance()->getList();
         ZupSendEmployees::callDataEmployees(**std::ranges::find_if_not(all, isHired), 0);
       }},
      {"setreward", [] { claimSetReward(*LicenseSetInven::getInstance()->get(1)->row); }},
      {"workdoneinstant",
       [] {
         ZupSendDataStyleBook::callWorkDoneInstant(WorkInven::getInstance()->work_get_LicenseList()[0]->nWorkID, 1);
       }},
      {"myclerkjob",
       [&] { ZupSendEmployees::callDataClerkJobChange(Shop::shown().idleClerks.at(0).id, people::hairStylist, 0); }},
      {"extendmap",
       [] {
         const ShopExtension offer = ShopExtension::offers().front();
         ZupSendDataUser::callExtendMap(offer.size, offer.price.currency);
       }},
  };
  for (const auto& [mode, pay] : purchases) {
    SCOPED_TRACE(mode);
    const auto before = belongings();
    player.setfinitCallBackUser(0);
    repliesGetLost = true;
    server.setFault(mode, {fault});
    pay();
    waitForReplies();
    repliesGetLost = false;
    for (const Label* label : Stage::all<Label>(*play))
      EXPECT_EQ(label->text().find("못했어요"), std::string::npos) << label->text();
    const bool isChecked = isShown("확인이 늦어지고 있어요.");
    Screen::close(inFront::licences);
    if (isVisitingFriend()) openShopOf(playerMemberNo);
    clearMessages();
    const auto isOpenAgain = [&] { return player.getfinitCallBackUser() > 0 && !player.isSwitchingShop; };
    EXPECT_TRUE(!isChecked || stage.waitFor(isOpenAgain));
    stage.run(1);  // the game asks the server for what it has carried out
    const auto after = belongings();
    EXPECT_NE(after, before);
    returnToTitle();
    enter();
    ASSERT_TRUE(waitUntilPlaying());
    waitForReplies();
    clearMessages();
    EXPECT_EQ(differences(after, belongings()), std::vector<Belongings::value_type>());
  }
}

/// After an unclear reply, the game checks what the player really has, and opens the shop again.
using ShopCheck = SandboxShop;

TEST_F(ShopCheck, ReportsItsEndOnlyWhenTheShopIsOpenAgain) {
  enterWithResources(12);
  for (const bool isOtherScreenOpen : {false, true}) {
    player.setfinitCallBackUser(0);
    server.setFault("saveactivity", {Fault::heldBack});
    ZupSendDataUser::callSaveActivityArray(5, 0, 0, 0, false);
    std::optional<bool> isOpen;
    afterResync([&] { isOpen = player.getfinitCallBackUser() > 0; });
    resyncShop();
    stage.run(1);
    stage.press(*Stage::find<cUIButton>(play->childByTag(PlayState::current().screenInFront)));
    ASSERT_TRUE(stage.waitFor([] { return ZupSendDataUser::isScreenWaitingForSave(); }));
    if (isOtherScreenOpen) {
      QJCurl::isServerAnswering = false;  // as if another request had failed: the next screen opens at once
      Screen::open(inFront::staff);
    }
    server.endFaults();
    ASSERT_TRUE(stage.waitFor([] { return QJCurl::isServerAnswering.load(); }));
    Screen::close(inFront::staff);
    ASSERT_TRUE(stage.waitFor([&] { return isOpen.has_value(); }));
    EXPECT_TRUE(*isOpen) << isOtherScreenOpen;
  }
}

/// The game server can be reached, but replies to every request with an error.
class Outage : public SandboxShop {
 protected:
  Outage() { repliesGetLost = true; }
  void startOutage(int status) {
    status_ = status;
    buildSettings().gameServer = failingServer_.address();
  }
  void endOutage() { buildSettings().gameServer = workingServer_; }
  /// Waits for the message that the shop can't be shown yet, and closes it.
  void tryAgain() {
    ASSERT_TRUE(stage.waitFor([&] { return messageKind() == PopupManager::friendShopUnavailable; }));
    pressButton(*PopupManager::sharedManager()->getCurrentPopupLayer(), 0);
  }

 private:
  std::atomic<int> status_ = 0;
  const Server failingServer_{
      "gameServer", [this](httplib::Server& http) {
        http.Post(R"(/\w+\.php)",
                  [this](const httplib::Request&, httplib::Response& response) { response.status = status_; });
      }};
  const std::string workingServer_ = buildSettings().gameServer;
};

TEST_F(Outage, CostsThePlayerNothing) {
  enterWithResources(12);
  for (const int status : {500, 503}) {
    SCOPED_TRACE(status);
    startOutage(status);
    for (const int screen : {inFront::staff, inFront::licences, inFront::beautyMagazine}) {
      EffectManager::dropAndSave({{Reward::gold, 100}, {Reward::hearts, 1}}, {}, true);
      stage.run(20);
      clearMessages();
      Screen::open(screen);
      ASSERT_TRUE(stage.waitFor([&] { return PlayState::current().screenInFront == screen; }));
      waitForTouches();
      Screen::close(screen);
    }
    player.setM_selectGold(1);
    ZupSendDataUser::callBuyGold();
    ASSERT_TRUE(stage.waitFor([&] { return isShown("확인이 늦어지고 있어요."); }));
    clearMessages();

    endOutage();
    stage.run(60);
    clearMessages();
    saveAll();
    const Json::Value file = fileOnServer();
    EXPECT_EQ(player.getM_gold(), file["gold"].asInt64());
    EXPECT_EQ(player.getM_cash(), file["cash"].asInt());
    EXPECT_EQ(player.hearts, file["heart"].asInt());
    EXPECT_EQ(player.getM_Exp(), file["exp"].asInt());
    EXPECT_EQ(player.beautyProducts, file["bmitem_qty"].asInt());
  }
}

TEST_F(Outage, OnlyDelaysDataThatIsLoadedAtTheStart) {
  enterWithResources(12);
  returnToTitle();
  enter();
  ASSERT_TRUE(stage.waitFor([&] { return player.userId() > 0; }));
  startOutage(503);
  ASSERT_TRUE(stage.waitFor([] { return !QJCurl::isServerAnswering; }));
  EXPECT_TRUE(objectsOnMap<CCareProfile>().empty());
  endOutage();
  EXPECT_TRUE(stage.waitFor([&] { return !objectsOnMap<CCareProfile>().empty(); }))
      << "the photos of friends who were here must appear after the outage";
}

/// To check a shop, the game opens it again. This must wait until the server works, otherwise the player would have
/// no shop.
TEST_F(Outage, DelaysTheCheckOfTheShop) {
  enterWithResources(12);
  player.setfinitCallBackUser(0);
  startOutage(500);
  resyncShop();
  ASSERT_TRUE(stage.waitFor([] { return !QJCurl::isServerAnswering; }));
  pressButton(*play->childByTag(PlayState::current().screenInFront), 0);
  stage.run(5);
  EXPECT_FALSE(player.isSwitchingShop);
  endOutage();
  EXPECT_TRUE(stage.waitFor([&] { return player.getfinitCallBackUser() > 0 && !player.isSwitchingShop; }));
}

TEST_F(Outage, ShowsOneMessageForAllClerksWithoutWork) {
  enterWithResources(12);
  const auto giveWorkToAll = [] {
    for (const Clerk& clerk : Shop::shown().clerks)
      if (!WorkInven::getInstance()->work_get_live(clerk.id))
        ZupSendDataStyleBook::callDataStyleBookOrder(*LicenseManager::getInstance()->getItemByID(1), clerk.id, 0);
  };
  for (const bool isGivenAgain : {false, true}) {
    startOutage(503);
    giveWorkToAll();
    ASSERT_TRUE(stage.waitFor([] { return Session::current().pendingRequestCount == 0; }));
    clearMessages();
    endOutage();
    if (isGivenAgain) giveWorkToAll();
    constexpr double secondsUntilListed = 61;
    stage.run(secondsUntilListed);
    waitForReplies();
    EXPECT_EQ(isShown("점원에게 일을 시키지 못했어요."), !isGivenAgain);
    if (!isGivenAgain) press("확인");
    EXPECT_TRUE(PlayState::current().isShopInFront()) << isGivenAgain;
  }
}

TEST_F(Outage, LetsThePlayerRetryUntilTheShopIsLoaded) {
  enterWithResources(12);
  startOutage(503);
  play->visitShopOf(friendMemberNo);
  for (int time = 0; time < 4; ++time) tryAgain();
  endOutage();
  tryAgain();
  EXPECT_TRUE(stage.waitFor([&] { return play->getGamePopupState() == inFront::shop; }));
}

TEST_F(Outage, DuringAVisitCausesNoFalseLevelUp) {
  enterWithResources(12);
  const auto gainExperience = [this](int experience) {
    player.addEXP(experience);
    ZupSendDataUser::callSaveActivityArray(0, experience, 0, 0, true);
    waitForReplies();
  };
  const int level = player.getM_level();
  gainExperience(LevelDataManager::getInstance()->getItemByLevel(level)->expMAX - player.getM_Exp() - 200);
  for (const auto& [gain, isReturningHome] : {std::pair(150, false), {40, true}}) {
    openShopOf(friendMemberNo);
    server.setFault("saveactivity", {Fault::previousReply});
    gainExperience(gain);
    startOutage(503);
    if (isReturningHome) play->visitShopOf(playerMemberNo), tryAgain();
    else waitForReplies();
    endOutage();
    isReturningHome ? tryAgain() : openShopOf(playerMemberNo);
    ASSERT_TRUE(stage.waitFor([&] { return play->getGamePopupState() == inFront::shop && !player.isSwitchingShop; }));
    EXPECT_EQ(player.getM_level(), level) << isReturningHome;
  }
}

/// A server without keys doesn't recognize a repeated request, and refuses what it has just carried out.
TEST_F(ShopCheck, StartsAfterADoubtfulRefusal) {
  enterWithResources(12);
  repliesGetLost = true;
  const auto openBox = [] {
    ZupSendDataMagicBox::callBuyMagicBox(6, ZupSendDataMagicBox::payKindOf(Money::cash), 5);
  };
  const auto useCoupon = [] { ZupSendData::callEventReward(2, "WELCOME"); };
  // The player's cash is enough for two purchases of wings, but not for three.
  const auto buyWings = [] { ZupSendData::callPurchaseFunctionalItem(46); };
  buyWings();
  waitForReplies();
  clearMessages();
  const std::tuple<const char*, Fault, std::function<void()>> cases[] = {
      {"addmagicbox", {Fault::refusedWhenRepeated, 172}, openBox},
      {"geteventreward", {Fault::carriedOutTwice}, useCoupon},
      {"purchasefitem", {Fault::carriedOutTwice}, buyWings}};
  for (const auto& [mode, fault, ask] : cases) {
    server.setFault(mode, fault);
    ask();
    waitForReplies();
    EXPECT_TRUE(isShown("확인이 늦어지고 있어요.")) << mode;
    clearMessages();
  }
}

TEST_F(ShopCheck, AutomaticRequestsShowNoLoadingSymbol) {
  constexpr double secondsUntilRetry = 5;
  enterWithResources(12);
  server.setFault("rewardsetlist", {Fault::refused});
  ZupSendDataLicense::callRewardSetList();
  waitForReplies();
  server.setFault("rewardsetlist", {Fault::heldBack});
  const size_t before = server.recentRequests("rewardsetlist").size();
  Screen::open(inFront::options);
  stage.run(secondsUntilRetry + 1);
  ASSERT_TRUE(stage.waitFor([&] { return server.recentRequests("rewardsetlist").size() > before; }));
  EXPECT_EQ(play->getGamePopupState(), inFront::options);
  EXPECT_FALSE(isLoadingSymbolShown());
}

TEST_F(ShopCheck, FindsWorkWhoseRepliesWereLost) {
  enterWithResources(12);
  const WorkInven& works = *WorkInven::getInstance();
  std::vector<int> stylists;
  for (const Clerk& clerk : Shop::shown().clerks)
    if (clerk.job == people::hairStylist) stylists.push_back(clerk.id);
  ASSERT_GT(stylists.size(), 1u);
  stylists.resize(2);
  for (const int clerk : stylists) {
    const WorkData* work = works.work_get_live(clerk);
    if (!work) continue;
    const int number = work->nWorkID;
    ZupSendDataStyleBook::callWorkDoneInstant(number, 1);
    for (const int where : {0, 3}) ZupSendDataStyleBook::callWorkCollect(number, {where});
    waitForReplies();
    stage.run(2);
  }
  repliesGetLost = true;
  server.setFault("workset", {Fault::carriedOutTwice}, 2);
  server.setFault("worklistnew", {Fault::refused});
  for (const int clerk : stylists) {
    ZupSendDataStyleBook::callDataStyleBookOrder(*LicenseManager::getInstance()->getItemByID(1), clerk, 0);
    waitForReplies();
  }
  clearMessages();
  for (const int clerk : stylists) EXPECT_TRUE(works.work_get_live(clerk)) << clerk;
  EXPECT_EQ(player.beautyProducts, fileOnServer()["bmitem_qty"].asInt());
}

/// On a slow connection, the replies at the start arrive one after the other. When the list of clerks arrives,
/// everything else that the player has is known.
TEST_F(ShopCheck, ScreensSellNothingBeforeTheClerksAreLoaded) {
  enterWithResources(30);
  LicenseInven::getInstance()->clear();
  LicenseInven::getInstance()->add(1);  // so that nearly all licences would be for sale
  for (const int screen : {inFront::licences, inFront::staff}) {
    Shop::shown().areClerksLoaded = false;
    Screen::open(screen);
    waitForReplies();
    stage.run(1);
    for (const float x : {60, 180, 300, 420}) {
      stage.tap({x, 22});
      stage.run(0.1);
      EXPECT_FALSE(PlayState::current().isRequestPending) << screen;
      EXPECT_EQ(play->getGamePopupState(), screen);
    }
    const auto* list = Stage::find<cUICustomScroll>(play->currentScreen());
    EXPECT_EQ(list->itemCount(), 0) << screen;
    Shop::shown().areClerksLoaded = true;
    stage.run(0.1);
    EXPECT_GT(list->itemCount(), 0) << screen;
    Screen::close(screen);
  }
}

/// The game requests a refused list again some seconds later. Until then, all licences would be for sale.
TEST_F(ShopCheck, LicencesAreOnlySoldWhenARefusedListHasArrived) {
  enterWithResources(30);
  returnToTitle();
  server.setFault("licensemy", {Fault::refused});
  enter();
  ASSERT_TRUE(waitUntilPlaying());
  ASSERT_TRUE(stage.waitFor([] { return Shop::shown().areClerksLoaded; }));
  Screen::open(inFront::licences);
  const auto* cards = Stage::find<cUICustomScroll>(play->currentScreen());
  EXPECT_EQ(cards->itemCount(), 0);
  EXPECT_TRUE(stage.waitFor([&] { return cards->itemCount() > 0; }));
}

/// Replies that arrive in a friend's shop may still be about the player's own shop.
TEST_F(ShopCheck, RepliesAboutTheOwnShopCountDuringAVisit) {
  enterWithResources(30);
  LicenseSetInven::getInstance()->clear();
  player.areStartupRequestsDue = true;
  ZupSendDataLicense::callLicenseList();
  ZupSendData::callUInfo();
  openShopOf(friendMemberNo);
  openShopOf(playerMemberNo);
  EXPECT_TRUE(stage.waitFor(
      [&] { return !LicenseSetInven::getInstance()->getList().empty() && !player.areStartupRequestsDue; }));
}

TEST_F(ShopCheck, FindsHeartsFromVisitsWhoseRepliesWereLost) {
  server.setWording(Wording::texts);  // then the reply on the way home doesn't contain the hearts
  enterWithResources(12);
  repliesGetLost = true;
  const std::pair<int64_t, Fault> visits[] = {{friendMemberNo, {Fault::withoutData}},
                                              {2002, {Fault::refusedWhenRepeated}}};
  for (const auto& [owner, fault] : visits) {
    const int before = player.hearts;
    server.setFault("fvisit", fault);
    openShopOf(owner);
    openShopOf(playerMemberNo);
    constexpr double secondsUntilRequested = 20;
    stage.run(secondsUntilRequested);
    waitForReplies();
    EXPECT_GT(player.hearts, before) << owner;
    EXPECT_EQ(player.hearts, fileOnServer()["heart"].asInt()) << owner;
  }
}

TEST_P(LostReplies, AreNotTreatedAsRefusals) { payForEverything(GetParam()); }

INSTANTIATE_TEST_SUITE_P(When, LostReplies, testing::Values(Fault::refusedWhenRepeated, Fault::withoutData),
                         [](const auto& fault) {
                           return fault.param == Fault::refusedWhenRepeated ? "Lost" : "Empty";
                         });

}  // namespace
