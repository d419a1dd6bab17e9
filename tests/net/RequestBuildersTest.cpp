#include "src/data/Account.h"
#include "src/data/PlayState.h"
#include "src/data/Shop.h"
#include "src/data/ZupSendDataUser.h"
#include "src/data/cFriendManager.h"
#include "src/data/inventories/TrainingInven.h"
#include "src/data/inventories/ZupSendDataLicenseMtrl.h"
#include "src/data/quests/QuestData.h"
#include "src/data/quests/ZupSendDataQuest.h"
#include "src/data/tables/Licences.h"
#include "src/data/tables/Materials.h"
#include "src/data/tables/Staff.h"
#include "src/features/commerce/cashShop/ZupSendDataUserMoney.h"
#include "src/features/commerce/clothesOrders/ZupSendDataMaterials.h"
#include "src/features/commerce/clothesOrders/ZupSendDataOrders.h"
#include "src/features/commerce/collections/ZupSendDataCollections.h"
#include "src/features/commerce/mysteryBoxes/ZupSendDataMagicBox.h"
#include "src/features/commerce/offers/ZupSendDataEvent.h"
#include "src/features/decorating/ZupSendDataItem.h"
#include "src/features/decorating/ZupSendDataPoppoint.h"
#include "src/features/licence/beautyProducts/ZupSendDataBeautyProducts.h"
#include "src/features/licence/learning/ZupSendDataLicense.h"
#include "src/features/licence/work/ZupSendDataStyleBook.h"
#include "src/features/options/ZupSendDataPush.h"
#include "src/features/progress/ZupSendDataDailyBonus.h"
#include "src/features/social/ZupSendDataSocial.h"
#include "src/features/social/finding/ZupSendDataFinding.h"
#include "src/features/social/guestBook/ZupSendDataGuestBook.h"
#include "src/features/social/profile/ZupSendDataProfile.h"
#include "src/features/social/recommending/ZupSendDataRecommendation.h"
#include "src/features/staff/ZupSendDataClerk.h"
#include "src/features/staff/dressing/ZupSendDataClerkDressShop.h"
#include "src/features/staff/hiring/ZupSendEmployees.h"
#include "src/features/staff/partTime/ZupSendDataTraining.h"
#include "src/launch/ZupSendDataSignIn.h"
#include "src/net/ZupSendData.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/platform/ZupSendDataPlatform.h"
#include "src/play/ZupSendDataPlay.h"
#include "src/play/balloons/ZupSendDataCare.h"
#include "tests/game/EmptyShop.h"
#include "tests/game/Tables.h"

namespace {

class RequestBuilders : public EmptyShop {
 protected:
  RequestBuilders() {
    player.setUserID("7");
    player.setSesskey("key");
    player.setValueDB("2");
    player.shownOwnerMemberNo = 5000000001;
    player.shownOwnerUserId = "32";
    player.lastRecipientMemberNo = 5000000002;
    player.pushOptions = {1, 0, 1, 0};
    Account::current().userId = "account";
    Account::current().nickname = "미나";
    platform.setMemberNo(5000000000);
    Shop::shown().clerks.resize(2);
    Shop::shown().clerks[0].id = 11, Shop::shown().clerks[0].npcId = -1;
    Shop::shown().clerks[1].id = 12, Shop::shown().clerks[1].npcId = 40, Shop::shown().clerks[1].isTemporary = true;
  }

  /// Returns the script that `build` calls, and the request that it sends.
  std::string sent(void (*build)()) {
    Session::current().pendingUniqueRequests.clear();  // as if the server had replied to the previous request
    build();
    const std::string body = posts.next(stage);
    QJSsl::pooling();
    return posts.script + " " + body.substr(std::min<size_t>(body.size(), 4));
  }

  struct Case {
    std::string script;
    std::string mode;
    std::string data;
    std::string echo;
    void (*build)();
  };
  void expectSent(const std::vector<Case>& cases) {
    for (const Case& c : cases) {
      const std::string data = c.data.empty() ? "" : "\"data\":" + c.data + ",";
      const std::string echo = c.echo.empty() ? "" : ",\"rdata2\":" + c.echo;
      EXPECT_EQ(sent(c.build), c.script + " {" + data + "\"db\":2,\"mode\":\"" + c.mode + "\",\"rdata\":\"" + c.mode +
                                   "\"" + echo + ",\"sesskey\":\"key\"}");
    }
  }

  ZMPManagerAndroid& platform = *ZMPManagerAndroid::getInstance();
};

TEST_F(RequestBuilders, RequestsBeforeSignInContainNoSessionKey) {
  EXPECT_EQ(sent([] { ZupSendDataUser::callGameInit(); }),
            R"(user {"data":["account",2],"mode":"init","rdata":"init"})");
  EXPECT_EQ(sent([] { ZupSendDataUser::callGetGuestSocialID(); }),
            R"(user {"data":["0"],"mode":"getguestid","rdata":"getguestid"})");
  EXPECT_EQ(sent([] { ZupSendDataSocial::callGameRejoingame(); }),
            R"(social {"data":["account"],"mode":"rejoingame","rdata":"rejoingame"})");
  EXPECT_EQ(sent([] {
              std::vector<int> clothes(17);
              for (int part = 0; part < 17; ++part) clothes[part] = 100 + part;
              ZupSendDataUser::callNewCharacMake(1, clothes);
            }),
            R"(user {"data":["account","미나",1,[[0,100],[1,101],[2,102],[6,106],[9,109],[10,110],[16,116]],2],)"
            R"("mode":"addaccount","rdata":"addaccount"})");
}

/// Each reply enables the buttons again, although the request for the first tap may still be waiting behind another
/// one. A second tap must not send it again.
TEST_F(RequestBuilders, RepeatedTapDoesNotSendAWaitingRequestAgain) {
  loadTable("Trainning.plist", {{{"TrainningNum", "50"}, {"Value1", "10"}}});
  using Tap = std::function<void()>;
  const Tap buyGold = ZupSendDataUser::callBuyGold;
  const auto finishWork = [](int work, int price) -> Tap {
    return [=] { ZupSendDataStyleBook::callWorkDoneInstant(work, price); };
  };
  const Tap askForJob = [] { ZupSendDataTraining::callDataTrainingOrder(InvenTrainingInfo(50)); };
  const Tap askForDoublePaidJob = [&] { platform.m_msgStage = MessengerNotes::offered, askForJob(); };
  const Tap acceptJob = [] { ZupSendDataTraining::callDataTrainingAccept(32, "5"); };
  const Tap refuseJob = [] { ZupSendDataTraining::callDataTrainingRefuse(32, "5"); };
  const auto giveJob = [](int job) -> Tap { return [=] { ZupSendEmployees::callDataClerkJobChange(11, job, 0); }; };
  const auto openGuestBookPage = [](int page) -> Tap {
    return [=] { ZupSendDataSocial::callGusetBookList(32, page); };
  };
  NpcData clerkForSale;
  clerkForSale.npc_id = 14;
  const auto buyClerk = [&](int place) -> Tap {
    return [=] { ZupSendEmployees::callDataEmployees(clerkForSale, place); };
  };
  const auto finishDelivery = [](int cabinet, int price) -> Tap {
    return [=] { ZupSendDataBeautyProducts::callDataBeautyProductsgather(cabinet, 1, price, 20); };
  };
  const auto buyMaterialFor = [](int licence) -> Tap {
    return [=] { ZupSendDataLicenseMtrl::callLicenseMtrlBuy({{5}}, licence); };
  };
  const Tap takeFoundMaterial = [] { ZupSendDataLicenseMtrl::callLicenseMtrlBuy({{5, 1, MSG_BUY_LMTRL_FOUND}}); };
  const struct {
    const char* request;
    std::vector<Tap> taps;
    int requestCount;
  } cases[] = {
      {"the same gold", {buyGold, buyGold}, 1},
      {"finishing a clerk's work whose price has fallen", {finishWork(3, 2), finishWork(3, 1)}, 1},
      {"finishing the work of two clerks", {finishWork(3, 1), finishWork(4, 1)}, 2},
      {"the same clerk in a list that was sorted again", {buyClerk(0), buyClerk(14)}, 1},
      {"finishing a delivery whose price has fallen", {finishDelivery(3, 2), finishDelivery(3, 1)}, 1},
      {"finishing the deliveries for two cabinets", {finishDelivery(3, 1), finishDelivery(4, 1)}, 2},
      {"the missing materials for one licence", {buyMaterialFor(1), buyMaterialFor(1)}, 1},
      {"the missing materials for two licences", {buyMaterialFor(1), buyMaterialFor(3)}, 2},
      {"a part-time job that pays double the first time", {askForDoublePaidJob, askForJob}, 1},
      {"accepting and refusing the same job", {acceptJob, refuseJob}, 1},
      {"changing a clerk's job and changing it back", {giveJob(1), giveJob(2), giveJob(1)}, 3},
      {"opening the next page and returning", {openGuestBookPage(1), openGuestBookPage(2), openGuestBookPage(1)}, 3},
      {"two found materials of the same kind", {takeFoundMaterial, takeFoundMaterial}, 2},
      {"gold for two players", {buyGold, Session::startNew, buyGold}, 2}};
  for (const auto& [request, taps, requestCount] : cases)
    for (const char* repetition : {"", ", again after the reply"}) {
      for (const auto& tap : taps) tap();
      ZupSendDataUser::callGetServerTime();
      int sentCount = 0;
      while (posts.next(stage).find("rdate") == std::string::npos) ++sentCount;
      EXPECT_EQ(sentCount, requestCount) << request << repetition;
      ASSERT_TRUE(stage.waitFor([] { return QJSsl::pooling(), Session::current().pendingRequestCount == 0; }));
    }
}

TEST_F(RequestBuilders, WriteRequestsForThePlayerAndPayments) {
  loadTable("daysale.plist", {{{"level", "1"}, {"pnum", "1"}, {"code", "5"}}});
  PlayState::current().noticeRewardKind = 9;
  expectSent({
      {"user", "finit", R"([7,"5000000001"])", "", [] { ZupSendDataUser::callFriendInit(); }},
      {"user", "rdate", "", "", [] { ZupSendDataUser::callGetServerTime(); }},
      {"user", "extendmap", "[7,8,2,2]", "", [] { ZupSendDataUser::callExtendMap(8, Money::cash); }},
      {"user", "crosscash", R"([7,"9"])", "", [] { ZupSendDataUser::callCrossPromotion(); }},
      {"user", "givecafejoin", R"(["account"])", "", [] { ZupSendDataUser::callGiveCafeJoin(); }},
      {"user", "chkfirstpayment", "[7]", "[1]", [] { ZupSendDataUser::callMonthSale(1); }},
      {"user", "checkspecialitem", "[5]", "", [] { ZupSendDataUser::callDailySale(); }},
      {"user", "checkpresentcash", R"(["account"])", "", [] { ZupSendDataUser::callGiftCashReceive(); }},
      {"user", "checkgivecash", R"(["account"])", "", [] { ZupSendDataUser::callGiftCashThank(); }},
      {"user", "checkgarbagefinditem", "[7]", "", [] { ZupSendDataUser::callGetAutoTrashInfo(); }},
      {"user", "buygarbagefinditem", "[7,1,2,3,4]", "",
       [] {
         ZupSendDataUser::callBuyAutoTrash(1, {Money::cash, 3}, 4);
       }},
      {"push", "savepushtoken", R"([7,2,"",1,0,1,0])", "", [] { ZupSendDataUser::callSavePushToken(); }},
      {"push", "getpushoption", "[7]", "", [] { ZupSendDataUser::callGetPushToken(7); }},
      {"push", "setpushoption", "[7,1,0,1,0]", "", [] { ZupSendDataUser::callSetPushToken(); }},
      {"push", "pushclerkwork", R"([7,"수지",5000000000,5000000000])", "",
       [] { ZupSendDataUser::callSetPushclerkwork(5000000000, "수지"); }},
      {"event", "geteventreward", R"([7,"3"])", "", [] { ZupSendData::callEventReward(3); }},
      {"event", "geteventreward", R"([7,"3","AB\"12"])", "", [] { ZupSendData::callEventReward(3, "AB\"12"); }},
      {"event", "geteventrewardlist", "[7]", "", [] { ZupSendData::callEventRewardList(); }},
      {"user", "getpaymentkey", R"([7,"item.1","1900.000000"])", R"([7,"item.1","1900.000000","AOS"])",
       [] { ZupSendData::callGetPaymentKey("item.1", 1900); }},
  });
}

TEST_F(RequestBuilders, GoldRequestNamesOneOfSixPacks) {
  for (const auto& [pack, name] :
       std::map<int, std::string>{{0, "bs000"}, {1, "bs101"}, {6, "bs106"}, {7, "bs000"}}) {
    player.setM_selectGold(pack);
    expectSent({{"user", "buygold", "[7,\"" + name + "\"]", "", [] { ZupSendDataUser::callBuyGold(); }}});
  }
}

TEST_F(RequestBuilders, FinishedPurchaseNamesItsProductAndReceiver) {
  player.purchase = {.product = "item.2", .dailySaleNumber = 3};
  const auto reportPurchase = [] {
    ZupSendData::sendPurchaseReport(Payment::withKey("paykey"), {"a", "b", "c", "d", "e"});
  };
  expectSent({{"user", "checkitem", R"([7,"item.2","paykey","0",1,3,"a","b","c","d","e"])", R"(["paykey","0",3])",
               reportPurchase}});
  player.purchase.isFirstPurchase = true;
  player.purchase.receiverMemberNo = "5000000001";
  expectSent({{"user", "checkitemf", R"([7,"item.2","paykey","5000000001",1,3,"a","b","c","d","e"])",
               R"(["paykey","5000000001",3])", reportPurchase}});
}

TEST_F(RequestBuilders, WriteRequestsForFriends) {
  cFriendManager::GetInstance()->AddFriend("하나", 5000000001)->nUserID = 31;
  expectSent({
      {"social", "friends", "[7]", "", [] { ZupSendDataSocial::callFriends(); }},
      {"social", "friends", R"([7,"1,2"])", "", [] { ZupSendDataSocial::callFriends("1,2"); }},
      {"social", "fallclean", "[7,31]", "", [] { ZupSendDataSocial::callAllCleanFriendShop(); }},
      {"social", "fvisit", "[7,31]", "", [] { ZupSendDataSocial::callFriendShopVisit(); }},
      {"social", "addfriend", R"([7,"5000000009"])", "", [] { ZupSendDataSocial::callAddFriend(5000000009); }},
      {"pirko", "setinvitefriend", R"([7,"5000000002"])", "", [] { ZupSendDataSocial::callSetInviteFriend(); }},
      {"pirko", "setfriendreward", "[7,4]", "", [] { ZupSendDataSocial::callSetFriendReward(4); }},
      {"social", "setfavoritefriend", "[7,31]", "[31]", [] { ZupSendDataSocial::callSetFavoriteFriend(31); }},
      {"social", "delfavoritefriend", "[7,31]", "[31]", [] { ZupSendDataSocial::callDelFavoriteFriend(31); }},
      {"social", "delfriend", "[7,31]", "[31]", [] { ZupSendDataSocial::calldelfriend(31); }},
      {"social", "findnickname", R"([7,"하나"])", "", [] { ZupSendDataSocial::callFindNickName("하나"); }},
      {"social", "getaddedfriends", "[7]", "", [] { ZupSendDataSocial::callGetAddedFriends(); }},
      {"social", "getranking", R"(["7"])", "", [] { ZupSendDataSocial::callTotalRanking(); }},
      {"social", "getlastvisitfriends", "[7]", "", [] { ZupSendDataSocial::callVisitFriends(); }},
      {"social", "recmddo", R"([7,"하나"])", "", [] { ZupSendDataSocial::callRecommendSend("하나"); }},
      {"social", "recmdlist", "[7]", "", [] { ZupSendDataSocial::callRecommendList(); }},
      {"social", "recmdreward", R"([7,"6"])", "", [] { ZupSendDataSocial::callRecommendCash(6); }},
      {"social", "exitgame", "[7]", "", [] { ZupSendDataSocial::callGameUnregisted(); }},
      {"user", "getuserprofile", R"(["5000000001"])", "[3]",
       [] { ZupSendDataSocial::callGetUserProfile(5000000001, 3); }},
      {"user", "saveuserprofile", R"([7,20,1,"hi",5])", "",
       [] { ZupSendDataSocial::callSaveUserProfile(20, 1, "hi", 5); }},
      {"user", "saveuserphoto", R"([7,"ab+/="])", "[1]", [] { ZupSendDataSocial::callSaveUserPhoto("ab+/=", 1); }},
      {"pirko", "getcollectitem", "[7]", "", [] { ZupSendDataSocial::callGetCollectItem(); }},
      {"pirko", "exchangecollectitem", "[7,1,2,3]", "", [] { ZupSendDataSocial::callExchangeCollectItem(1, 2, 3); }},
      {"pirko", "buycashcollectitem", "[7,1,2,3]", "", [] { ZupSendDataSocial::callBuyCashCollectItem(1, 2, 3); }},
      {"pirko", "getpirkostorycnt", "[7]", "", [] { ZupSendDataSocial::callGetPirkoStoryCnt(); }},
      {"guest", "getguestbook", R"(["31","2"])", "", [] { ZupSendDataSocial::callGusetBookList(31, 2); }},
      {"guest", "setguestbook", R"(["7","31","1","hi"])", "",
       [] { ZupSendDataSocial::callGusetBookSave(31, 1, "hi"); }},
      {"guest", "delguestbook", R"(["7","88"])", "", [] { ZupSendDataSocial::callGusetBookDelete("88"); }},
      {"pirko", "getcare", "[7]", "", [] { ZupSendDataCare::callHomeCareList(); }},
      {"pirko", "getcare", R"(["31"])", "", [] { ZupSendDataCare::callFriendCareList(); }},
      {"pirko", "setcare", R"([7,"31","1"])", "", [] { ZupSendDataCare::callFriendCare(1); }},
      {"pirko", "getcarereward", "[7,[[5,1],[6,0]]]", "",
       [] {
         ZupSendDataCare::callHomeCareReward({{5, true}, {6, false}});
       }},
  });
}

TEST_F(RequestBuilders, VisitToAStrangerSendsTheUserIdOfTheShop) {
  expectSent({{"social", "fvisit", "[7,32]", "", [] { ZupSendDataSocial::callFriendShopVisit(); }}});
}

TEST_F(RequestBuilders, CollectionRequestMentionsThePreviousMessageOnlyOnce) {
  platform.m_msgSource = 1;
  platform.m_msgKind = 4;
  expectSent({
      {"pirko", "setcollectitem", R"([7,"5000000002",4,9,1])", R"([2,"5000000002"])",
       [] { ZupSendDataSocial::callSetCollectItem(2, 9); }},
      {"pirko", "setcollectitem", R"([7,"5000000002",2,9,0])", R"([2,"5000000002"])",
       [] { ZupSendDataSocial::callSetCollectItem(2, 9); }},
      {"pirko", "setcollectitem", R"([7,"account",3,9,0])", R"([3,"account"])",
       [] { ZupSendDataSocial::callSetCollectItem(3, 9); }},
  });
}

TEST_F(RequestBuilders, WriteRequestsForFurnitureAndBeautyProducts) {
  expectSent({
      {"item", "myshopdp", R"([7,-30,2,3,{"fitemout":[5],"savemap":"[]"},0,4])", R"("exitDpMode_true")",
       [] {
         ZupSendDataItem::callMyShopDP({-30, 2, 3, 4}, {{"fitemout", Value::List{5}}, {"savemap", "[]"}}, true);
       }},
      {"item", "myshopdp", "[7,0,0,0,null,0,0]", R"("exitDpMode_false")",
       [] { ZupSendDataItem::callMyShopDP({}, {}, false); }},
      {"item", "myitem", "[7]", "", [] { ZupSendDataItem::callMyShopItem(); }},
      {"item", "resetcabinet", "[7,60]", "", [] { ZupSendDataItem::callResetCabinet(60); }},
      {"item", "bmorder", "[7,60,1,500,12,90,3]", "",
       [] {
         BeautyMtrlData material;
         material.num = 3, material.Time = 90, material.Gold = 500, material.GetMtrl = 12;
         ZupSendDataBeautyProducts::callDataBeautyProductsOrder(60, material);
       }},
      {"item", "bmgather", "[7,60,3,2]", "[12]",
       [] { ZupSendDataBeautyProducts::callDataBeautyProductsgather(60, 3, 2, 12); }},
      {"pirko", "revivemtrlshelf", "[7,31]", "[7,31]",
       [] { ZupSendDataBeautyProducts::callDataReviveMtrlShelf(31); }},
      {"pirko", "setrevivemtrlshelf", "[7,1]", "[2]",
       [] { ZupSendDataBeautyProducts::callDataSetReviveMtrlShelf(1, 2); }},
      {"magicbox", "getgoldkey", "[7]", "", [] { ZupSendDataMagicBox::callGetMagicBox(); }},
      {"magicbox", "setgoldkey", "[7]", "", [] { ZupSendDataMagicBox::callSetMagicBox(); }},
      {"magicbox", "addmagicbox", "[7,1,2]", "[2,30]", [] { ZupSendDataMagicBox::callBuyMagicBox(1, 2, 30); }},
      {"poppoint", "updatepoppoint", "[7,1,2]", "", [] { ZupSendDataPoppoint::callAddPopDeco(1, 2); }},
      {"poppoint", "rewardpoppoint", "[7]", "", [] { ZupSendDataPoppoint::callRewardPopDeco(); }},
  });
  EXPECT_TRUE(player.isCabinetRequestPending);
}

TEST_F(RequestBuilders, SendNeitherAFriendsFurnitureNorAnEmptyPhoto) {
  PlayState::current().isVisitingFriend = true;
  ZupSendDataItem::callMyShopDP({}, {}, false);
  ZupSendDataSocial::callSaveUserPhoto("", 1);
  expectSent({{"item", "myitem", "[7]", "", [] { ZupSendDataItem::callMyShopItem(); }}});
}

TEST_F(RequestBuilders, WriteRequestsForLicencesWorkAndQuests) {
  loadTable("NPC.plist", {{{"npc_id", "40"}, {"BonusValue", "15"}}});
  static const LicenseData license = [] {
    LicenseData row;
    row.LicenseNum = 80;
    row.ServiceArray = {10, 20};
    row.SupplyArray = {1, 2};
    return row;
  }();
  static const QuestData quest = [] {
    QuestData data;
    data.slot = 1, data.chain = 2, data.number = 3, data.isAccepted = true;
    data.goals[0].progress = 4, data.goals[1].progress = 5;
    data.serverRewardType = 6, data.serverRewardValue = 7, data.cashUsed = 8;
    return data;
  }();
  expectSent({
      {"license", "licensemy", "[7]", "", [] { ZupSendDataLicense::callLicenseList(); }},
      {"license", "licenselearn", "[7,80,0]", "[80]",
       [] { ZupSendDataLicense::callLicenseLearn(license, MSG_LEARN_LC_SHOP); }},
      {"license", "licenselevelup", "[7,80]", "[80]", [] { ZupSendDataLicense::callLicenseLevelup(license); }},
      {"license", "setreward", "[7,4]", "[300,1]",
       [] { ZupSendDataLicense::callLicenseReward(4, 300, MSG_REWARD_FURNITURE); }},
      {"license", "setrewardextra", "[7,4]", "", [] { ZupSendDataLicense::callSetRewardExtra(4); }},
      {"license", "rewardsetlist", "[7]", "", [] { ZupSendDataLicense::callRewardSetList(); }},
      {"license", "baselicensematerial", "[7]", "", [] { ZupSendDataLicense::callBaseLicenseMaterial(); }},
      {"license", "licensematerialmy", "[7]", "", [] { ZupSendDataLicenseMtrl::callLicenseMtrlList(); }},
      {"license", "licensematerialbuy", "[7,[[20,1,1],[21,1,2]]]", "[20,21]",
       [] {
         ZupSendDataLicenseMtrl::callLicenseMtrlBuy({{20, 1, MSG_BUY_LMTRL_FOUND}, {21, 1, MSG_BUY_LMTRL_SALE}});
       }},
      {"clerkwork", "workset", "[7,12,80,20,2,1,15]", "[7,12,80,20,2,1,15]",
       [] { ZupSendDataStyleBook::callDataStyleBookOrder(license, 12, 1); }},
      {"clerkwork", "workset", "[7,11,80,10,1,0,0]", "[7,11,80,10,1,0,0]",
       [] { ZupSendDataStyleBook::callDataStyleBookOrder(license, 11, 0); }},
      {"clerkwork", "workset", "[7,13,80,10,1]", "[7,13,80,10,1]",
       [] { ZupSendDataStyleBook::callDataStyleBookOrder(license, 13, 0); }},
      {"clerkwork", "worklistnew", "[7]", "", [] { ZupSendDataStyleBook::callDataStyleBookWorkList(); }},
      {"clerkwork", "workcollect", "[7,[[9,0],[9,3]]]", "[7,[[9,0],[9,3]]]",
       [] {
         ZupSendDataStyleBook::callWorkCollect(9, {0, 3});
       }},
      {"clerkwork", "workdoneinstant", "[7,9,1,2]", "", [] { ZupSendDataStyleBook::callWorkDoneInstant(9, 2); }},
      {"dev", "devaddbmitem", "[7,9]", "[7,9]", [] { ZupSendDataStyleBook::call_devaddbmitem(9); }},
      {"quest", "qstatus", "[7]", "", [] { ZupSendDataQuest::callGameQuestState(); }},
      {"quest", "qupdate", "[7,[1,2,3,1,4,5,6,7,0,8]]", "[7,[1,2,3,1,4,5,6,7,0,8]]",
       [] { ZupSendDataQuest::callGameQuestUpdate(quest); }},
      {"quest", "qupdatem", "[7,[[1,2,3,1,4,5,6,7,0,8],[1,2,3,1,4,5,6,7,0,8]]]", "",
       [] {
         ZupSendDataQuest::callGameQuestUpdateMulti({&quest, &quest});
       }},
      {"quest", "dailycnt", "[7]", "", [] { ZupSendDataQuest::callGameJoinDays(); }},
      {"quest", "rewarddailynew", "[7]", "", [] { ZupSendDataQuest::callMyDailyBonus(); }},
  });
}

TEST_F(RequestBuilders, WriteRequestsForClerksAndTheirClothes) {
  static const auto hire = [](Money money) {
    NpcData npc;
    npc.npc_id = 40, npc.cost_type = money, npc.cost_gold = 500, npc.cost_cash = 6, npc.kind = true, npc.Time = 24;
    ZupSendEmployees::callDataEmployees(npc, 3);
  };
  expectSent({
      {"clerk", "myclerk", "[7,2]", "", [] { ZupSendDataClerk::callClerkList(); }},
      {"clerk", "myclerkgift", "[7,12,5]", "", [] { ZupSendDataClerk::callMyClerkGift(12, 5); }},
      {"clerk", "myclerkrewardlike", "[7,12]", "", [] { ZupSendDataClerk::callMyClerkRewardlike(12); }},
      {"clerk", "myclothes", "[7]", "", [] { ZupSendDataClerkDressShop::callLicenseBeautyClerkDressList(); }},
      {"clerk", "myclerkdp", R"([7,500,6,{"equip":[1]},0])", "[2]",
       [] {
         ZupSendDataClerkDressShop::callDataBeautyClerkDressBuy({{"equip", Value::List{1}}}, 500, 6, 2);
       }},
      {"clerk", "myclerkhire", "[7,40,1,1,24]", "[1,500,3]", [] { hire(Money::gold); }},
      {"clerk", "myclerkhire", "[7,40,2,1,24]", "[2,6,3]", [] { hire(Money::cash); }},
      {"clerk", "myclerkhire", "[7,40,1,24]", "[0,3]", [] { hire(Money::nothing); }},
      {"clerk", "myclerkjob", "[7,12,4]", "[3,12,4]", [] { ZupSendEmployees::callDataClerkJobChange(12, 4, 3); }},
  });
  EXPECT_TRUE(player.isClothesPurchasePending);
}

TEST_F(RequestBuilders, WriteRequestsForPartTimeJobs) {
  loadTable("Trainning.plist",
            {{{"TrainningNum", "50"}, {"RewardType", "0"}, {"Value1", "10"}, {"Value3", "30"}, {"Time", "8"}}});
  static const TrainingRequest request = [] {
    TrainingRequest request(50, 31);
    request.id = "id%d";
    request.reward = 30;
    return request;
  }();
  static const auto ask = [] {
    InvenTrainingInfo job(50);
    job.grade = 3;
    ZupSendDataTraining::callDataTrainingOrder(job);
  };
  // The friend got a message before the first of the two requests, so that job pays double.
  platform.m_msgStage = 1;
  const std::string picture = R"("Image_UI/phone/Pic_39x39/pic_none_32.png")";
  const std::string doublePay = "[7,32,50,0,60,8,\"미나\"," + picture + "]";
  const std::string normalPay = "[7,32,50,0,30,8,\"미나\"," + picture + "]";
  expectSent({
      {"social", "trainingorder", doublePay, doublePay, [] { ask(); }},
      {"social", "trainingorder", normalPay, normalPay, [] { ask(); }},
      {"social", "mytlicense", "[7]", "[7]", [] { ZupSendDataTraining::callDataMyTrainingList(1, -1); }},
      {"social", "mytlicense", "[31]", "[31]", [] { ZupSendDataTraining::callDataMyTrainingList(2, 31); }},
      {"social", "tlicenselearn", "[7,50]", "[7,50]", [] { ZupSendDataTraining::callDataTrainingBuy(50); }},
      {"social", "trainingorderlist", "[31]", "[31]", [] { ZupSendDataTraining::callDataTrainingOrderList(31); }},
      {"social", "trainingaccept", R"([7,31,"id%d"])", "",
       [] { ZupSendDataTraining::callDataTrainingAccept(31, "id%d"); }},
      {"social", "trainingrefuse", R"([7,31,"id%d"])", "",
       [] { ZupSendDataTraining::callDataTrainingRefuse(31, "id%d"); }},
      {"social", "trainingreceipt", R"([7,[[31,"id%d",0,30]]])", "[31,50]",
       [] { ZupSendDataTraining::callDataTrainingGreceipt(request); }},
      {"social", "trainingcomplete", R"([7,[["id%d",0,30]]])", "[50]",
       [] { ZupSendDataTraining::callDataTrainingComplete(request); }},
      {"social", "expandorder", "[7]", "", [] { ZupSendDataTraining::callDataTrainingOrderExpand(); }},
  });
}

TEST_F(RequestBuilders, OlderRequestsNameTheirValues) {
  struct OlderRequest {
    std::string members;
    void (*build)();
  };
  player.setM_AP(40);
  const OlderRequest cases[] = {
      {R"("CallType":"order","db":2,"mode":"orderlist","rdata":"orderlist","sesskey":"key","status":"0",)"
       R"("type":"order","user_id":"7")",
       [] { ZupSendData::callOrderListO(); }},
      {R"("CallType":"receive","db":2,"mode":"orderlist","rdata":"orderlist","sesskey":"key","type":"receive",)"
       R"("user_id":"7")",
       [] { ZupSendData::callOrderListR(0); }},
      {R"("db":2,"fitem_cd":"41","mode":"purchasefitem","rdata":"purchasefitem","sesskey":"key","user_id":"7")",
       [] { ZupSendData::callPurchaseFunctionalItem(41); }},
      {R"("db":2,"mode":"addlikerate","rdata":"addlikerate","receive_ids":"[31,32]","sesskey":"key",)"
       R"("typeflag":"1","user_id":"7")",
       [] {
         ZupSendData::callViralUpdate(1, {31, 32});
       }},
      {R"("db":2,"mode":"setusernm","nickname":"미나","rdata":"setusernm","sesskey":"key","site_id":"5000000000",)"
       R"("user_id":"7")",
       [] { ZupSendData::callChangeNickName("미나"); }},
      {R"("db":2,"mode":"setpirkoreward","rdata":"setpirkoreward","s_site_uid":"5000000001","sesskey":"key",)"
       R"("site_uid":"5000000000")",
       [] { ZupSendData::callPirkoAcceptReward(5000000001); }},
      {R"("ap":"40","db":2,"mode":"saveap","rdata":"saveap","sesskey":"key","user_id":"7")",
       [] { ZupSendData::saveAP(); }},
      {R"("db":2,"mode":"inslicsale","rdata":"inslicsale","sales":"80^2_81^1","sesskey":"key","user_id":"7")",
       [] {
         ZupSendData::callSlicsale({Value::List{80, 2}, Value::List{81, 1}});
       }},
      {R"("db":2,"finfo":"[[20,1],[21,3]]","mode":"mfree","rdata":"mfree","sesskey":"key","type":"2","user_id":"7")",
       [] {
         ZupSendData::callMaterialFree({Value::List{20, 1}, Value::List{21, 3}}, 2);
       }},
  };
  for (const OlderRequest& c : cases) EXPECT_EQ(sent(c.build), "user {" + c.members + "}");
  EXPECT_EQ(ZupSendData::getCallType(ZupSendData::askForFreeMaterial), "etc_bonus");
}

}  // namespace
