#include <httplib.h>

#include <atomic>
#include <chrono>
#include <filesystem>
#include <thread>

#include "engine/Files.h"
#include "engine/Http.h"
#include "engine/Settings.h"
#include "src/data/tables/Offers.h"
#include "src/features/commerce/cashShop/ZupSendDataUserMoney.h"
#include "src/features/commerce/cashShop/storePurchase.h"
#include "src/net/QJCurl.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/platform/ZupSendDataPlatform.h"
#include "tests/game/SandboxShop.h"
#include "tests/game/isKilled.h"
#include "tests/net/ShopWithReplies.h"

namespace {

using Purchase = ShopWithReplies;
using Store = ZMPManagerAndroid;

int timesEnded = 0;

TEST_F(Purchase, EndsOnceAndLeavesNoDataForTheNextOne) {
  Store& store = *Store::getInstance();
  const auto endPayment = [&](Store::PurchaseResult result) {
    store.reqBuyCashItemStep2("key");
    store.recvBuyItemAndroid(result, {});
  };
  const struct {
    const char* what;
    std::function<void()> finish;
    int keys;
  } cases[] = {{"bought",
                [&] {
                  endPayment(Store::bought);
                  sendReply("checkitemf", "{}");
                },
                10},
               {"bought, and refused by the game server",
                [&] {
                  endPayment(Store::bought);
                  sendReply("checkitemf", "{}", 1);
                },
                0},
               {"cancelled", [&] { endPayment(Store::cancelled); }, 0},
               {"failed", [&] { endPayment(Store::failed); }, 0},
               {"refused by the game server", [&] { sendReply("getpaymentkey", "{}", 1); }, 0}};
  for (const auto& [what, finish, keys] : cases) {
    SCOPED_TRACE(what);
    player.purchase = {.receiverMemberNo = "5000000001", .isFirstPurchase = true, .dailySaleNumber = 1};
    player.goldKeys = 0;
    timesEnded = 0;
    store.reqBuyCashItem("item.2", [](bool) { ++timesEnded; });
    finish();
    sendReply("checkitem", "{}");
    EXPECT_EQ(player.goldKeys, keys) << "presents of one purchase must not come with the next one";
    store.recvBuyItemAndroid(Store::failed, {});
    EXPECT_EQ(timesEnded, 1)
        << "the purchase must end exactly once, because the message that waits for it has no button";
    EXPECT_EQ(player.purchase.receiverMemberNo, "0");
    EXPECT_EQ(player.purchase.dailySaleNumber, 0);
    EXPECT_FALSE(player.purchase.isFirstPurchase);
  }
}

TEST_F(Purchase, IsReportedUntilTheServerAcceptsIt) {
  const auto buy = [&](const char* key) {
    player.purchase = {.product = "item.2"};
    Store::getInstance()->reqBuyCashItemStep2(key);
    Store::getInstance()->recvBuyItemAndroid(Store::bought, {"order"});
    return newRequests();
  };
  const auto reportsSentAgain = [&] {
    ZupSendData::resendPurchaseReports();
    return newRequests();
  };
  const std::string report = R"(checkitem[7,"item.2","first","0",0,0,"order","","","",""])";
  EXPECT_EQ(buy("first"), report);
  Store::getInstance()->recvBuyItemAndroid(Store::bought, {"order"});
  EXPECT_EQ(newRequests(), "") << "a repeated message of the store must not be reported again";
  EXPECT_EQ(reportsSentAgain(), report) << "the purchase must be reported again if the connection was lost";
  settings::removeAll();
  EXPECT_EQ(reportsSentAgain(), report) << "the report must survive a reset of the settings";
  player.clearSession();
  player.setUserID("8");
  EXPECT_EQ(reportsSentAgain(), "") << "the purchase must not be reported for another player";
  player.clearSession();
  player.setUserID("7");

  ZupCallBack::processWithRecivedData(DecodedReply::refusal("checkitem", "").reply());
  EXPECT_EQ(reportsSentAgain(), report)
      << "something that doesn't come from the game server must not end the reports";
  sendReply("checkitem", R"({"rdata2": ["first", "0"]})", 1);
  EXPECT_EQ(reportsSentAgain(), report) << "a refused purchase must be reported again, because it is paid";
  EXPECT_EQ(player.goldKeys, 0);

  buy("second");
  sendReply("checkitemf", R"({"rdata2": ["second", "0"]})");
  EXPECT_EQ(player.goldKeys, 10);
  EXPECT_EQ(newRequests(), "checkgarbagefinditem[7] getgoldkey[7]")
      << "the game must ask for what may have come with the purchase";
  EXPECT_EQ(reportsSentAgain(), report)
      << "the reply was about another purchase, so the first one must still be reported";
  Store::getInstance()->reqBuyCashItemStep2("third");
  Store::getInstance()->recvBuyItemAndroid(Store::bought, {"order", "item.2", "second"});
  EXPECT_EQ(newRequests(), "") << "a repeated message about the second purchase must not be reported again";
  Store::getInstance()->recvBuyItemAndroid(Store::cancelled, {"", "item.2", "third"});
  sendReply("checkitem", R"({"rdata2": ["first", "0"]})");
  newRequests();
  EXPECT_EQ(reportsSentAgain(), "");
  Store::getInstance()->recvBuyItemAndroid(Store::bought, {"order", "item.2", "third"});
  EXPECT_NE(newRequests(), "")
      << "a purchase that was paid must be reported, even if the store had called it cancelled";
  ZupSendData::deletePurchaseReport("third");
}

TEST_F(Purchase, HeartsArriveEvenIfThePlayerHasNoCash) {
  sendReply("checkitem", R"({"sdata": {"cash": 0, "heart": 50}})");
  EXPECT_EQ(player.hearts, 50);
  sendReply("checkitem", R"({"sdata": {"cash": 0, "heart": 0}})");
  EXPECT_EQ(player.hearts, 50) << "a reply without totals must not take the player's hearts";
}

TEST_F(Purchase, ReusedKeyBelongsToTheLatestPurchase) {
  Store& store = *Store::getInstance();
  for (const auto& [receiver, result] : {std::pair("2001", Store::cancelled), {"0", Store::bought}}) {
    player.purchase = {.product = "item.2", .receiverMemberNo = receiver};
    store.reqBuyCashItemStep2("again");
    store.recvBuyItemAndroid(result, {"order"});
  }
  EXPECT_EQ(newRequests(), R"(checkitem[7,"item.2","again","0",0,0,"order","","","",""])");
  ZupSendData::deletePurchaseReport("again");
}

TEST_F(Purchase, GoesToTheBuyerEvenIfAnotherPlayerHasSignedIn) {
  const auto signIn = [&](const char* user) {
    player.clearSession();
    player.setUserID(user);
    ZupSendData::resendPurchaseReports();
  };
  player.purchase = {.product = "item.2"};
  Store::getInstance()->reqBuyCashItemStep2("left");
  signIn("8");
  Store::getInstance()->recvBuyItemAndroid(Store::bought, {"order"});
  EXPECT_EQ(newRequests(), "");
  EXPECT_EQ(player.earlierPurchaseState, -1) << "the other player must still be offered a first purchase's presents";
  signIn("7");
  EXPECT_EQ(newRequests(), R"(checkitem[7,"item.2","left","0",0,0,"order","","","",""])");
  ZupSendData::deletePurchaseReport("left");
}

TEST_F(Purchase, KeepsItsDetailsIfTheGameIsKilledAtTheStore) {
  Store& store = *Store::getInstance();
  ASSERT_TRUE(isKilled([&] {
    player.purchase = {
        .product = "item.2", .receiverMemberNo = "2001", .isFirstPurchase = true, .dailySaleNumber = 3};
    store.reqBuyCashItemStep2("left");
    store.recvBuyItemAndroid(Store::failed, {});
    killThisProcess();
  }));
  store.recvBuyItemAndroid(Store::bought, {"order", "item.2", "left"});
  const std::string report = R"(checkitemf[7,"item.2","left","2001",1,3,"order","item.2","left","",""])";
  EXPECT_EQ(newRequests(), report);
  ZupSendData::resendPurchaseReports();
  EXPECT_EQ(newRequests(), report);
}

TEST_F(Purchase, DoesNotStartWhileAnotherWaitsForItsKey) {
  CashData pack;
  for (pack.index = 0; pack.index < 2; ++pack.index) storePurchase::start(pack, {});
  EXPECT_EQ(player.purchase.product, "prismelle.item.1")
      << "another purchase must not begin before the server has sent a key for the first one";
}

/// Simulates a full disk: the game can't write a file if there is a folder with the same name that isn't empty.
TEST_F(Purchase, IsNotLostWhenTheDeviceIsFull) {
  Store& store = *Store::getInstance();
  const std::string payments = files::writablePath() + "payments.json",
                    receipts = files::writablePath() + "receipt_7.json";
  const std::string anyFile = "/something";
  player.purchase = {.product = "item.2"};
  files::write(payments + anyFile, "");
  store.reqBuyCashItemStep2("unasked");
  store.recvBuyItemAndroid(Store::bought, {"order"});
  EXPECT_EQ(newRequests(), "") << "the store must not open if the purchase can't be written down";
  std::filesystem::remove_all(files::toDiskPath(payments));

  player.purchase.product = "item.2";
  store.reqBuyCashItemStep2("full");
  files::write(receipts + anyFile, "");
  const std::string report = R"(checkitem[7,"item.2","full","0",0,0,"order","item.2","full","",""])";
  store.recvBuyItemAndroid(Store::bought, {"order", "item.2", "full"});
  EXPECT_EQ(newRequests(), report);
  std::filesystem::remove_all(files::toDiskPath(receipts));
  store.recvBuyItemAndroid(Store::bought, {"order", "item.2", "full"});
  EXPECT_EQ(newRequests(), report)
      << "the purchase must be reported again, because the report couldn't be written down";
  sendReply("checkitem", R"({"rdata2": ["full", "0"]})");
  newRequests();
  store.recvBuyItemAndroid(Store::bought, {"order", "item.2", "full"});
  EXPECT_EQ(newRequests(), "");
}

TEST_F(Purchase, DamagedReportIsDeletedAndDoesNotStopTheGame) {
  for (const std::string& damaged :
       {std::string(R"({"mode":"checkit)"), std::string(R"({"mode":["checkitem"],"data":[]})"),
        std::string(R"({"mode":"checkitem","data":["7",99999999999999999999]})"),
        std::string(R"({"mode":"checkitem","data":[7,"item.2","key","0",0,"none"]})"), std::string(2000, '[')}) {
    files::write(files::writablePath() + "receipt_7.json", damaged);
    EXPECT_NO_THROW(ZupSendData::resendPurchaseReports());
    EXPECT_EQ(newRequests(), "");
    EXPECT_FALSE(files::read(files::writablePath() + "receipt_7.json"))
        << "a report that can't be read must be deleted";
  }
}

using PurchaseInPlay = SandboxShop;

TEST_F(PurchaseInPlay, IsCreditedAtTheNextSignInAfterALostConnection) {
  enter();
  ASSERT_TRUE(waitUntilPlaying());
  const int cash = player.getM_cash();
  player.purchase.product = "prismelle.item.1";
  platform.reqBuyCashItem(player.purchase.product, nullptr);
  waitForReplies();
  const std::string server = std::exchange(buildSettings().gameServer, "http://127.0.0.1:1");
  platform.recvBuyItemAndroid(Store::bought, {});
  ASSERT_TRUE(stage.waitFor([] { return !QJCurl::isConnected; }));
  buildSettings().gameServer = server;
  returnToTitle();
  repliesGetLost = true;
  waitForReplies();  // until the game has given up the other lost requests
  repliesGetLost = false;
  for (int visit = 0; visit < 2; ++visit) {
    enter();
    ASSERT_TRUE(waitUntilPlaying()) << visit;
    waitForReplies();
    EXPECT_EQ(player.getM_cash(), cash + 19) << "the cash must be credited only once";
    EXPECT_EQ(isShown("캐시 19개를 받았어요!"), visit == 0);
    returnToTitle();
  }
}

/// The game gives up a request after half a minute, and sends it again.
TEST_F(PurchaseInPlay, IsPaidOnceEvenIfTheServerHangs) {
  enter();
  ASSERT_TRUE(waitUntilPlaying());
  waitForReplies();
  const int cash = player.getM_cash(), packPrice = 10;
  std::atomic<int> attempts = 0;
  const Server impatientProxy("gameServer", [&, realServer = buildSettings().gameServer](httplib::Server& proxy) {
    proxy.Post(".*", [&, realServer](const httplib::Request& request, httplib::Response& response) {
      const bool isPurchase =
          request.body.find("buygold") != std::string::npos;  // other requests are passed on as usual
      const bool waitsForReply = !isPurchase || ++attempts > 1;
      const http::Reply reply = http::sendAndWait({.url = realServer + request.path,
                                                   .body = request.body,
                                                   .requestKey = request.get_header_value("Idempotency-Key"),
                                                   .timeoutSeconds = waitsForReply ? 0 : 1});
      const auto hangUp = [](size_t, size_t, httplib::DataSink&) { return false; };
      if (reply.isSuccessful()) response.set_content(reply.body, reply.contentType);
      else response.set_content_provider(1, "text/plain", hangUp);
    });
  });
  buildSettings().gameServer = impatientProxy.address();
  server.setClock([&] {
    using namespace std::chrono_literals;
    for (int i = 0; i < 1000 && attempts < 2; ++i) std::this_thread::sleep_for(10ms);
    std::this_thread::sleep_for(100ms);
    return serverNow.load();
  });
  player.setM_selectGold(1);
  ZupSendDataUser::callBuyGold();
  ASSERT_TRUE(stage.waitFor([&] { return player.getM_cash() != cash; }));
  EXPECT_EQ(attempts, 2);
  EXPECT_EQ(player.getM_cash(), cash - packPrice);
  EXPECT_EQ(fileOnServer()["cash"].asInt(), cash - packPrice);
}

}  // namespace
