#include <fstream>

#include "tests/game/GameServerPlayer.h"

namespace fs = std::filesystem;

namespace {

using Fault = GameServer::Fault;

/// The game server with a few small tables.
class GameServerTest : public GameServerPlayer {
 protected:
  GameServerTest() {
    table("ShopItems", {"ObjectNum=901 kind=0 Tile=2 Level=1 Price=300 Sell=60 learnXP=2",
                        "ObjectNum=902 kind=0 Tile=2 Level=9 Price=400", "ObjectNum=101 kind=1 Level=1 Price=100",
                        "ObjectNum=701 kind=7 Level=1 Price=200", "ObjectNum=601 kind=3 Level=1 Price_cash=21"});
    table("license",
          {"LicenseNum=1 Kind=0 Level=1 LicenseCostType=1 LicenseCostGold=100 mtrl=1,2,3 IcMaxLicenseNum=5 "
           "fExp=4 Price=10 EXP=2 ServiceArray=5,10 SupplyArray=4,7",
           "LicenseNum=2 Kind=0 Level=1 LicenseCostType=1 LicenseCostGold=2000",
           "LicenseNum=3 Kind=0 Level=1 LicenseCostType=1 LicenseCostGold=4294967297"});
    table("NPC",
          {"nickname=owner gender=0 npc_cloth=1,1", "npc_id=1 nickname=Hana gender=0 levelcap=1 npc_cloth=15,58",
           "npc_id=3 nickname=Sora gender=0 levelcap=1 cost_type=2 cost_cash=5"});
    table("beautyMTRL", {"num=1 Time=60 Gold=40 GetMtrl=20 level=1 cash=2 re_cash=1"});
    table("Cash", {"Won=1900 Cash=19", "Won=4900 Cash=52"});
    table("levelEXP", {"level=1 expMAX=30", "level=2 expMAX=90"});
    table("story_quest1",
          {"story_no=1 reward_type=0 reward_value=150 story_quest01_cash=2",
           "story_no=2 reward_type=1 reward_value=31 story_quest01_cash=2", "story_no=3 reward_type=2 reward_value=7",
           "story_no=4 reward_type=3 reward_value=901", "story_no=5 reward_type=4 reward_value=9"});
    start();
  }

  void start() { startWith(folder_.path); }

 private:
  /// Rows are "key=value key=value".
  void table(const std::string& name, std::initializer_list<const char*> rows) {
    const fs::path tables = folder_.path / "patch_new/Plist";
    fs::create_directories(tables);
    std::ofstream file(tables / (name + ".plist"));
    file << "<plist><array>";
    for (const char* row : rows) {
      file << "<dict>";
      std::istringstream fields(row);
      for (std::string field; fields >> field;)
        file << "<key>" << field.substr(0, field.find('=')) << "</key><string>" << field.substr(field.find('=') + 1)
             << "</string>";
      file << "</dict>";
    }
    file << "</array></plist>";
  }
};

TEST_F(GameServerTest, GivesANewPlayerAFurnishedShop) {
  startWith(SAMPLE_RESOURCES);
  EXPECT_EQ(enter().code(), 5);
  const Reply reply = enterNewShop();
  ASSERT_TRUE(reply.ok());
  const Reply data = reply["data"];
  EXPECT_GT(data["user"].at(0).asInt(), 0);
  EXPECT_EQ(data["user"].at(5).asInt(), 6);
  EXPECT_EQ(parsed(data["tmap"].asText()).size(), 36u);

  int doors = 0, chairs = 0, cabinets = 0;
  for (const Json::Value& piece : parsed(data["fmap"].asText())) {
    ASSERT_EQ(piece.size(), 7u);
    doors += piece[3] == 1;
    chairs += piece[3] == 0;
    if (piece[3] != 7) continue;
    ++cabinets;
    // The game only shows a cabinet if the server also sends a row with the same tile in "fitem".
    ASSERT_EQ(data["fitem"].size(), 1u);
    EXPECT_EQ(data["fitem"].at(0).at(3).asInt(), piece[0].asInt());
    EXPECT_EQ(data["fitem"].at(0).at(4).asInt(), piece[1].asInt());
  }
  EXPECT_EQ(doors, 1);
  EXPECT_GT(chairs, 0);
  EXPECT_EQ(cabinets, 1);
}

TEST_F(GameServerTest, AnswersAllRequestsOfTheFirstStart) {
  startWith(SAMPLE_RESOURCES);
  enterNewShop();

  for (const char* mode : {"friends",
                           "getaddedfriends",
                           "rdate",
                           "worklistnew",
                           "qstatus",
                           "licensemy",
                           "rewardsetlist",
                           "licensematerialmy",
                           "myclothes",
                           "mytlicense",
                           "getcollectitem",
                           "getuserprofile",
                           "getgoldkey",
                           "baselicensematerial",
                           "getpushoption",
                           "savepushtoken",
                           "myclerk",
                           "getcare",
                           "dailycnt",
                           "checkgivecash",
                           "checkpresentcash",
                           "chkfirstpayment",
                           "checkspecialitem",
                           "trainingorderlist"})
    EXPECT_TRUE(ask(mode, "[77]").ok()) << mode;
  EXPECT_EQ(ask("friends", "[1]")["data"]["friends"].size(), 4u);
  EXPECT_EQ(ask("myclerk", "[1, 2]")["data"].at(0).at(1).asInt(), -1) << "the shop master must come first";
  const Reply friendly = ask("finit", R"([1, "2001"])")["data"];
  EXPECT_EQ(friendly["user"].at(0).asInt(), 2001);
  EXPECT_EQ(parsed(friendly["tmap"].asText()).size(), 64u);
}

TEST_F(GameServerTest, ChargesTablePricesAndNothingForRefusedRequests) {
  enterNewShop();
  struct Case {
    const char* mode;
    const char* data;
    int code;
    int gold, cash;  // after the request
  };
  constexpr int wrong = 1, tooExpensive = 2;
  for (const Case& c : {
           Case{"licenselearn", "[1, 2, 0]", 0, 1000, 20},
           {"licenselearn", "[1, 3, 0]", tooExpensive, 1000, 20},
           {"licenselearn", "[1, 2, 0]", wrong, 1000, 20},
           {"licenselearn", "[1, 99, 0]", wrong, 1000, 20},
           {"myshopdp", R"([1, 0, 0, 0, {"trade": [[901, 1, 1, 2]]}, 0, 0])", 0, 400, 20},
           {"myshopdp", R"([1, 0, 0, 0, {"trade": [[901, 1, 1, 1], [601, 1, 2, 1]]}, 0, 0])", tooExpensive, 400, 20},
           {"myshopdp", R"([1, 0, 0, 0, {"trade": [[902, 1, 1, 1]]}, 0, 0])", wrong, 400, 20},
           {"myshopdp", R"([1, 0, 0, 0, {"trade": [[901, 1, 1, -5]]}, 0, 0])", wrong, 400, 20},
           {"myshopdp", R"([1, 0, 0, 0, {"trade": [[901, 2, 1, 2]]}, 0, 0])", 0, 520, 20},
           {"myshopdp", R"([1, 0, 0, 0, {"trade": [[901, 2, 1, 9]]}, 0, 0])", wrong, 520, 20},
           {"myclerkhire", "[1, 3, 2, 0, 0]", 0, 520, 15},
           {"myclerkhire", "[1, 3, 2, 0, 0]", wrong, 520, 15},
           {"saveactivity", R"([1, "-100", "0", [["0", "0"]], "0", "0"])", wrong, 520, 15},
           {"saveactivity", R"([1, "40", "5", [["0", "0"]], "0", "0"])", 0, 560, 15},
       }) {
    SCOPED_TRACE(std::string(c.mode) + " " + c.data);
    EXPECT_EQ(ask(c.mode, c.data).code(), c.code);
    const Reply totals = ask("myitem", "[1]")["sdata"];
    EXPECT_EQ(totals["gold"].asInt(), c.gold);
    EXPECT_EQ(totals["cash"].asInt(), c.cash);
  }
}

TEST_F(GameServerTest, CreditsAStorePaymentOnce) {
  enterNewShop();
  const std::string key = ask("getpaymentkey", R"([1, "prismelle.item.1", "1900.000000"])")["data"].at(0).asText();
  const auto pay = [&](const std::string& product, const std::string& with) {
    return ask("checkitem", R"([1, ")" + product + R"(", ")" + with + R"(", "0", 0, 0, "", "", "", "", ""])");
  };
  EXPECT_FALSE(pay("prismelle.item.1", "made up").ok());
  EXPECT_FALSE(pay("prismelle.item.2", key).ok());
  EXPECT_EQ(pay("prismelle.item.1", key)["sdata"]["cash"].asInt(), 39);
  EXPECT_EQ(pay("prismelle.item.1", key)["sdata"]["cash"].asInt(), 39)
      << "a repeated payment must be confirmed, but not credited again";
}

TEST_F(GameServerTest, CarriesOutARepeatedRequestOnlyOnce) {
  enterNewShop();
  const int before = ask("myitem", "[1]")["sdata"]["gold"].asInt();
  const auto send = [&](const std::string& body, const std::string& key) {
    return http::sendAndWait({.url = address("gameServer") + "/user.php", .body = body, .requestKey = key}).body;
  };
  const std::string save = request("saveactivity", R"([1, "40", "0", [["0", "0"]], "0", "0"])");
  const std::string first = send(save, "a");
  // While replies get lost, the game sends many other requests.
  for (int other = 0; other < 600; ++other) {
    if (other % 100 == 0) {
      EXPECT_EQ(send(save, "a"), first);
    }
    send(request("rdate", "null"), "other " + std::to_string(other));
  }
  EXPECT_EQ(send(save, "a"), first);
  EXPECT_NE(send(save, "b"), first);
  EXPECT_EQ(ask("myitem", "[1]")["sdata"]["gold"].asInt(), before + 80);
}

TEST_F(GameServerTest, StoresQuestsAndRewardsThemOnce) {
  enterNewShop();
  constexpr int chair = 901;
  const int before = amountOwned("myitem", chair);
  EXPECT_EQ(ask("qstatus", "[1]")["data"].size(), 0u);
  const Reply begun = ask("qupdate", "[1, [1, 0, 1, 1, 0, 0, 0, 150, 0, 0]]");
  EXPECT_EQ(begun["data"].at(0).asInt(), -1);
  EXPECT_TRUE(begun["sdata"].isMissing())
      << "the reply must not contain totals, because they would undo gains that aren't saved yet";
  for (const bool isFirst : {true, false})
    EXPECT_EQ(ask("qupdate", "[1, [1, 0, 1, 1, 1, 0, 0, 150, 0, 2]]").ok(), isFirst)
        << "a goal must be paid for only once";
  const Reply done = ask("qupdate", "[1, [1, 0, 1, 1, 1, 0, 0, 999999, 1, 0]]");
  EXPECT_EQ(done["data"].at(0).asInt(), 0);
  EXPECT_EQ(done.echo().at(1).at(0).asInt(), 1);
  EXPECT_EQ(done["sdata"]["gold"].asInt(), 3150);
  EXPECT_FALSE(ask("qupdate", "[1, [1, 0, 1, 1, 1, 0, 0, 150, 1, 0]]").ok());

  const Reply next = ask("qupdatem", "[1, [[1, 0, 2, 1, 1, 0, 1, 31, 1, 0]]]");
  EXPECT_EQ(next["data"].at(0).at(3).asInt(), 0);
  EXPECT_EQ(next["sdata"]["level"].asInt(), 2);
  EXPECT_EQ(next["sdata"]["exp"].asInt(), 1);
  EXPECT_EQ(ask("qstatus", "[1]")["data"].at(0).at(2).asInt(), 2);

  const Reply others = ask("qupdatem",
                           "[1, [[1, 0, 3, 1, 1, 0, 0, 0, 1, 0], [1, 0, 4, 1, 1, 0, 0, 0, 1, 0], "
                           "[1, 0, 5, 1, 1, 0, 0, 0, 1, 0]]]");
  EXPECT_EQ(others["sdata"]["cash"].asInt(), 20 - 2 + 7);
  EXPECT_EQ(others["sdata"]["heart"].asInt(), 10 + 9);
  EXPECT_EQ(amountOwned("myitem", chair), before + 1);
}

TEST_F(GameServerTest, DeliversBeautyProductsOnlyWhenTheyAreDue) {
  const int cabinet = enterNewShop()["data"]["fitem"].at(0).at(0).asInt();
  const std::string key = std::to_string(cabinet);
  const int before = totalOf("bmitem_qty");
  ASSERT_TRUE(ask("bmorder", "[1, " + key + ", 1, 40, 20, 60, 1]").ok());
  EXPECT_FALSE(ask("bmgather", "[1, " + key + ", 2, 0]").ok());
  now_ += 61;
  EXPECT_EQ(ask("bmgather", "[1, " + key + ", 2, 0]")["data"].at(2).asInt(), 20);
  EXPECT_FALSE(ask("bmgather", "[1, " + key + ", 2, 0]").ok());
  EXPECT_EQ(totalOf("bmitem_qty"), before + 20);

  ASSERT_TRUE(ask("bmorder", "[1, " + key + ", 1, 40, 20, 60, 1]").ok());
  EXPECT_EQ(ask("bmgather", "[1, " + key + ", 3, 0]")["data"].at(2).asInt(), 0)
      << "an order that was sent back must bring nothing";
}

TEST_F(GameServerTest, KeepsTheShopAfterARestart) {
  const std::string cabinet = std::to_string(enterNewShop()["data"]["fitem"].at(0).at(0).asInt());
  ask("myshopdp", R"([1, 0, 0, 0, {"trade": [[901, 1, 1, 1]], "savemap": "[[10,28,901,0,2,0,1]]", "fitemmove": [[)" +
                      cabinet + ", 11, 29]]}, 0, 0]");
  start();
  EXPECT_TRUE(ask("rdate", "null").ok()) << "the session must go on after the server's restart";
  const Reply data = enter()["data"];
  EXPECT_EQ(data["fmap"].asText(), "[[10,28,901,0,2,0,1]]");
  EXPECT_EQ(data["fitem"].at(0).at(3).asInt(), 11) << "the cabinet must be at its new place";
  EXPECT_EQ(data["user"].at(1).asInt(), 2700);
  EXPECT_EQ(data["user"].at(4).asInt(), 2) << "the experience for buying the chair must have been stored";
}

TEST_F(GameServerTest, EndsASessionWhenAnotherBegins) {
  enterNewShop();
  ask("init", R"(["77", 2])");
  EXPECT_EQ(ask("myitem", "[1]").code(), 6);
  enter();
  EXPECT_TRUE(ask("myitem", "[1]").ok());
}

TEST_F(GameServerTest, AcceptsLongRequestsAndSpecialCharacters) {
  enterNewShop();
  const std::string greeting = "a&b+c%20d=";
  EXPECT_TRUE(ask("saveuserprofile", R"([1, 20, 0, ")" + greeting + R"(", 1])").ok());
  EXPECT_EQ(ask("getuserprofile", R"(["77"])")["data"].at(6).asText(), greeting);
  EXPECT_TRUE(ask("saveuserphoto", R"([1, ")" + std::string(300'000, '+') + R"("])").ok());
}

TEST_F(GameServerTest, SimulatesTheRequestedFaults) {
  enterNewShop();
  server().setFault("myitem", {Fault::refused, 98}, 2);
  EXPECT_EQ(ask("myitem", "[1]").code(), 98);
  EXPECT_EQ(ask("myitem", "[1]").code(), 98);
  EXPECT_TRUE(ask("myitem", "[1]").ok());
  for (const Fault::Kind kind : {Fault::empty, Fault::truncated, Fault::malformed}) {
    server().setFault("myitem", {kind});
    EXPECT_TRUE(ask("myitem", "[1]").isMissing());
  }
  server().setFault("myitem", {Fault::wrongTypes});
  EXPECT_TRUE(ask("myitem", "[1]")["data"].at(0).at(0).isText());
  server().setFault("myitem", {Fault::withoutData});
  EXPECT_TRUE(ask("myitem", "[1]")["data"].isMissing());
  EXPECT_EQ(server().recentRequests("myitem").size(), 8u);
}

TEST_F(GameServerTest, CanOmitOptionalValuesAndChangeNumberFormats) {
  enterNewShop();
  const auto kindOf = [](const Reply& value) {
    return value.isMissing() ? "missing" : value.isText() ? "text" : "number";
  };
  struct Case {
    Wording wording;
    const char *number, *optional;
  };
  for (const Case& c : {Case{Wording::plain, "number", "text"},
                        {Wording::texts, "text", "missing"},
                        {Wording::doubles, "number", "missing"}}) {
    SCOPED_TRACE(static_cast<int>(c.wording));
    server().setWording(c.wording);
    const Reply shop = enter()["data"];
    EXPECT_EQ(shop["user"].at(1).asInt64(), 3000);
    EXPECT_STREQ(kindOf(shop["user"].at(5)), c.number);
    EXPECT_STREQ(kindOf(shop["todaycnt"]), c.optional);
    EXPECT_STREQ(kindOf(ask("licensemy", "[1]")["data"].at(0).at(0)), c.number);
    const Reply saved = ask("saveactivity", R"([1, "0", "0", [["0", "0"]], "0", "0"])");
    EXPECT_STREQ(kindOf(saved["sdata"]["gold"]), c.number);
    EXPECT_EQ(saved["data"].size(), 3u);
  }
}

TEST_F(GameServerTest, RepliesEvenToMalformedRequests) {
  enterNewShop();
  for (const std::string& mode : server().requestNames()) {
    ask("rejoingame", R"(["77"])");
    ASSERT_TRUE(enter().ok()) << "before " << mode;
    for (const char* data : {"null", "[]", "7", R"("text")", "[1, -1, -1, -1, -1, -1, -1]",
                             "[1, 9223372036854775807, 2147483647, 2147483647, 2147483647, 2147483647]",
                             R"([1, "", "", "", "", "", ""])", "[1, [[]], [[]], {}, {}, [[]]]", R"({"trade": 1})"})
      EXPECT_FALSE(ask(mode, data)["retCode"].isMissing()) << mode << " " << data;
  }
  EXPECT_FALSE(post("req={{")["retCode"].isMissing());
}

TEST_F(GameServerTest, PlatformServerKnowsTheShopsName) {
  enterNewShop();
  const std::string asked = R"({"mode":"cprofile","data":["sign","device","N002","77"]})";
  const std::string reply = http::sendAndWait({.url = address("platformServer") + "/qjlive.php",
                                               .body = "req=" + http::escapeForUrl(asked)})
                                .body;
  EXPECT_TRUE(reply.starts_with(R"({"result":0,"mode":"cprofile","data":[)"));
  EXPECT_EQ(parsed(reply)["data"][1], "나의 샵");
}

}  // namespace
