#include <fstream>
#include <regex>
#include <set>

#include "sandbox/game/Player.h"
#include "src/app/DailyBonus.h"
#include "tests/game/GameServerPlayer.h"

namespace {

constexpr int anHour = 60 * 60, aDay = 24 * anHour;
/// The places where the pay for a clerk's work is collected.
constexpr int furniture = 0, worker = 3;

/// A player with a new shop. The server uses the game's real tables.
class GameServerRules : public GameServerPlayer {
 protected:
  GameServerRules() {
    startWith(SAMPLE_RESOURCES);
    enterNewShop();
  }

  Reply collect(const std::string& work, int where) {
    return ask("workcollect", "[1, [[" + work + ", " + std::to_string(where) + "]]]");
  }
  /// Finishes and collects the work that the clerks have at the start. Returns the id of the first clerk after the
  /// shop master.
  std::string freeClerk() {
    now_ += aDay;
    const std::string work = std::to_string(ask("worklistnew", "[1]")["data"].at(0).at(0).asInt());
    for (const int where : {furniture, worker}) EXPECT_TRUE(collect(work, where).ok());
    return std::to_string(ask("myclerk", "[1, 2]")["data"].at(1).at(0).asInt());
  }
  /// Starts the server again, with a table in which everything that matches the expression is replaced.
  void changeTable(const std::string& name, const std::string& expression, const std::string& replacement) {
    const std::filesystem::path resources = folder_.path / "changed", tables = resources / "patch_new/Plist",
                                file = tables / (name + ".plist");
    if (!std::filesystem::exists(file)) {
      std::filesystem::create_directories(tables);
      std::filesystem::copy(SAMPLE_RESOURCES "/patch_new/Plist", tables);
    }
    std::ostringstream text;
    text << std::ifstream(file).rdbuf();
    std::ofstream(file) << std::regex_replace(text.str(), std::regex(expression), replacement);
    startWith(resources);
    enter();
  }
  void removeColumn(const std::string& table, const std::string& column) {
    changeTable(table, "<key>" + column + "</key>\\s*<string>[^<]*</string>", "");
  }
  int keys() { return ask("getgoldkey", "[1]")["data"].at(1).asInt(); }
  /// Pays for a product of the app store. Returns how much cash the player has afterwards.
  int buyCash(const char* mode, const std::string& product, const std::string& receiver = "0") {
    const std::string key = ask("getpaymentkey", R"([1, ")" + product + R"(", "1"])")["data"].at(0).asText();
    return ask(mode,
               R"([1, ")" + product + R"(", ")" + key + R"(", ")" + receiver + R"(", 0, 0, ""])")["sdata"]["cash"]
        .asInt();
  }
};

TEST_F(GameServerRules, PlayerStartingAtAHighLevelHasAMatchingShop) {
  server().setStartLevel(50);
  ask("addaccount", R"(["78", "오랜 샵", 0, [[0, 15], [1, 58]], 2])");
  const Reply home = enterAs("78")["data"];
  constexpr size_t level = 3, size = 5;
  EXPECT_EQ(home["user"].at(level).asInt(), 50);
  EXPECT_EQ(home["user"].at(size).asInt(), 18);
  EXPECT_EQ(ask("myclerk", "[1, 2]")["data"].size(), 1 + 12);
  EXPECT_EQ(ask("worklistnew", "[1]")["data"].size(), 8) << "exactly eight clerks must have work";
  int emptied = 0;
  const int gold = totalOf("gold");
  for (const Reply piece : home["fitem"]) {
    const std::string stand = "[1, " + std::to_string(piece.at(0).asInt()) + "]";
    emptied += ask("resetcabinet", stand).ok();
    EXPECT_FALSE(ask("resetcabinet", stand).ok()) << "a stand that was just emptied must not pay again";
  }
  EXPECT_GT(emptied, 0);
  EXPECT_GT(totalOf("gold"), gold);
}

TEST_F(GameServerRules, NewPlayersCabinetHasRoomForAnOrder) {
  server().setStartLevel(4);
  ask("addaccount", R"(["78", "새 샵", 0, [[0, 15], [1, 58]], 2])");
  constexpr size_t materials = 10;
  constexpr int room = 100, order = 20;
  EXPECT_LE(enterAs("78")["data"]["user"].at(materials).asInt(), room - order);
}

TEST_F(GameServerRules, OneSaveCanRaiseSeveralLevels) {
  const Reply totals = save(0, 30 + 50 + 70 + 7)["sdata"];
  EXPECT_EQ(totals["level"].asInt(), 4);
  EXPECT_EQ(totals["exp"].asInt(), 7);
}

TEST_F(GameServerRules, TotalsAreLimitedToOneBillion) {
  for (int i = 0; i < 3; ++i)
    EXPECT_TRUE(ask("saveactivity", R"([1, 0, 1000000000, [["0", "0"]], 1000000000, 1000000000])").ok());
  const Reply user = enter()["data"]["user"];
  for (const size_t total : {4, 10, 13}) EXPECT_EQ(user.at(total).asInt(), 1'000'000'000) << total;
}

TEST_F(GameServerRules, WorkCanPayBillions) {
  changeTable("license", R"((<key>(Price|EXP)</key>\s*<string>)\d+)", "$011000000000");
  const std::string clerk = freeClerk();
  EXPECT_EQ(ask("workset", "[1, " + clerk + ", 1, 3, 3, 0, 0]")["data"].at(1).asInt64(), 3'000'000'000);
}

TEST_F(GameServerRules, ClerksAndLicencesWithoutACurrencyAreFree) {
  removeColumn("NPC", "cost_type");
  removeColumn("license", "LicenseCostType");
  const int gold = totalOf("gold"), cash = totalOf("cash");
  EXPECT_TRUE(ask("myclerkhire", "[1, 3, 0, 0]").ok());
  EXPECT_TRUE(ask("licenselearn", "[1, 2, 0]").ok());
  EXPECT_EQ(totalOf("gold"), gold);
  EXPECT_EQ(totalOf("cash"), cash);
}

/// For the game, a price of 0 would mean that the player has given the products up.
TEST_F(GameServerRules, ReturnedProductsNeverComeBackForFree) {
  removeColumn("beautyMTRL", "re_cash");
  const std::string cabinet = std::to_string(enter()["data"]["fitem"].at(0).at(0).asInt());
  ASSERT_TRUE(ask("bmorder", "[1, " + cabinet + ", 1, 40, 20, 60, 1]").ok());
  now_ += aDay;
  EXPECT_EQ(ask("bmgather", "[1, " + cabinet + ", 3, 1]")["data"].at(3).asInt(), 1);
}

TEST_F(GameServerRules, VisitHeartsAndDeliveryHelpAreLimitedToOncePerDay) {
  const int hearts = totalOf("heart"), gold = totalOf("gold");
  const int reward = ask("fvisit", "[1, 2001]")["data"].at(4).asInt();
  EXPECT_GT(reward, 0);
  EXPECT_EQ(ask("fvisit", "[1, 2001]")["data"].at(4).asInt(), 0);
  EXPECT_EQ(totalOf("heart"), hearts + reward);
  EXPECT_EQ(totalOf("gold"), gold);

  const auto isRevived = [&] { return ask("finit", R"([1, "2001"])")["data"]["revivestatus"].asInt64(); };
  EXPECT_EQ(isRevived(), 0);
  EXPECT_TRUE(ask("revivemtrlshelf", "[1, 2001]").ok());
  EXPECT_EQ(isRevived(), 1);
  EXPECT_FALSE(ask("revivemtrlshelf", "[1, 2001]").ok());
  now_ += aDay;
  EXPECT_EQ(isRevived(), 0);
}

TEST_F(GameServerRules, MaterialsCostCashUnlessTheyWereFound) {
  const int gold = totalOf("gold"), cash = totalOf("cash");
  constexpr char oneOfEach[] = "[1, [[1, 1, 0], [19, 1, 0], [2, 1, 1]]]";
  const Reply bought = ask("licensematerialbuy", oneOfEach);
  EXPECT_EQ(bought["data"].at(0).asInt(), 0);
  EXPECT_EQ(bought["data"].at(1).asInt(), 3 + 2);
  EXPECT_EQ(totalOf("gold"), gold);
  EXPECT_EQ(totalOf("cash"), cash - 5);
}

TEST_F(GameServerRules, ClothesCostGoldOrCash) {
  const auto buy = [&](int money) {
    return ask("myclerkdp", R"([1, 0, 0, {"trade": [[9, 222, 1, )" + std::to_string(money) + R"(, 1]]}, 0])").ok();
  };
  const int gold = totalOf("gold"), cash = totalOf("cash"), before = amountOwned("myclothes", 222);
  EXPECT_TRUE(buy(1));
  EXPECT_TRUE(buy(2));
  for (const int money : {0, 3, 4}) EXPECT_FALSE(buy(money)) << money;
  EXPECT_EQ(totalOf("gold"), gold - 100);
  EXPECT_EQ(totalOf("cash"), cash - 1);
  EXPECT_EQ(amountOwned("myclothes", 222), before + 2);

  const auto master = [&] { return ask("myclerk", "[1, 2]")["data"].at(0); };
  constexpr size_t worn = 6;
  const std::string id = std::to_string(master().at(0).asInt());
  ask("myclerkdp", R"([1, 0, 0, {"equip": [[)" + id + R"(, [[9, 222]]]]}, 0])");
  EXPECT_EQ(master().at(worn).at(0).at(1).asInt(), 222);
}

TEST_F(GameServerRules, PurchaseBonusesAreGivenOnlyWhenTheyAreDue) {
  constexpr int monthsHearts = 50, monthsKeys = 5, firstKeys = 10;
  const int hearts = totalOf("heart"), before = totalOf("cash");
  EXPECT_EQ(buyCash("checkitem", "prismelle.item.1"), before + 19);
  EXPECT_EQ(buyCash("checkitemf", "prismelle.item.4"), before + 19 + 368)
      << "the bonus of the first purchase must be given even if its request comes second";
  EXPECT_EQ(totalOf("heart"), hearts + monthsHearts);
  EXPECT_EQ(keys(), monthsKeys + firstKeys);
  EXPECT_EQ(ask("checkgarbagefinditem", "[1]")["data"].at(0).asText(), timeStamp(now_ + aDay));

  EXPECT_EQ(buyCash("checkitemf", "prismelle.item.1"), before + 19 + 368 + 19);
  EXPECT_EQ(keys(), monthsKeys + firstKeys)
      << "the bonuses of the month and of the first purchase must be given only once";
  now_ += 31 * aDay;
  buyCash("checkitem", "prismelle.item.1");
  EXPECT_EQ(keys(), 2 * monthsKeys + firstKeys);

  constexpr char boxOfLicences[] = "[1, 1, 2]";
  EXPECT_EQ(amountOwned("licensemy", ask("addmagicbox", boxOfLicences)["data"].at(1).asInt()), 1);
}

TEST_F(GameServerRules, DailyOfferDeliversAllItsItems) {
  constexpr int comb = 1, monthsKeys = 5;
  const std::string key = ask("getpaymentkey", R"([1, "prismelle.item.3", "1"])")["data"].at(0).asText();
  ASSERT_TRUE(ask("checkitem", R"([1, "prismelle.item.3", ")" + key + R"(", "0", 1, 3, ""])").ok());
  EXPECT_EQ(keys(), monthsKeys + 5);
  EXPECT_EQ(amountOwned("licensematerialmy", comb), 15);
  EXPECT_EQ(ask("checkgarbagefinditem", "[1]")["data"].at(0).asText(), timeStamp(now_ + aDay));
}

TEST_F(GameServerRules, CashGiftReachesTheReceiverAndIsThankedForOnce) {
  ask("addaccount", R"(["78", "옆 샵", 0, [[0, 15], [1, 58]], 2])");
  enter();
  const int before = totalOf("cash");
  for (const char* receiver : {"2001", "78"})
    EXPECT_EQ(buyCash("checkitem", "prismelle.item.2", receiver), before) << receiver;
  const Reply thanks = ask("checkgivecash", R"(["77"])")["data"];
  EXPECT_EQ(thanks.at(0).asInt(), 2);
  EXPECT_EQ(thanks.at(1).asText(), "2001");
  EXPECT_EQ(thanks.at(5).asText(), "옆 샵");
  EXPECT_EQ(ask("checkgivecash", R"(["77"])")["data"].at(0).asInt(), 0);

  enterAs("78");
  const int receiversCash = totalOf("cash");
  const Reply gifts = ask("checkpresentcash", R"(["78"])");
  const size_t last = gifts["data"].size() - 2;
  EXPECT_EQ(gifts["data"].at(last).asText(), "나의 샵");
  EXPECT_GE(totalOf("cash"), receiversCash + 54);
  EXPECT_EQ(ask("checkpresentcash", R"(["78"])")["data"].at(0).asInt(), 0);
}

TEST_F(GameServerRules, OnlyWriterAndReceiverCanReadASecretLetter) {
  const int host = enter()["data"]["user"].at(0).asInt();
  const std::string book = R"([")" + std::to_string(host) + R"(", "1"])";
  const auto isRead = [&] {
    bool isThere = false;
    for (const Reply letter : ask("getguestbook", book)["data"]["list"]) isThere |= letter.at(4).asText() == "psst";
    return isThere;
  };
  for (const char* account : {"78", "79"}) {
    ask("addaccount", std::string(R"([")") + account + R"(", "옆 샵", 0, [[0, 15], [1, 58]], 2])");
    const int guest = enterAs(account)["data"]["user"].at(0).asInt();
    if (account == std::string("78"))
      ask("setguestbook", "[" + std::to_string(guest) + ", " + std::to_string(host) + R"(, "1", "psst"])");
    EXPECT_EQ(isRead(), account == std::string("78"));
  }
  enter();
  EXPECT_TRUE(isRead());
}

TEST_F(GameServerRules, VisitorsAreReportedOnlyOnce) {
  const auto visitors = [&] { return ask("getlastvisitfriends", "[1]")["data"].size(); };
  EXPECT_GT(visitors(), 0);
  enter();
  EXPECT_EQ(visitors(), 0);
  now_ += 7 * anHour;
  enter();
  EXPECT_EQ(visitors(), 2);
}

TEST_F(GameServerRules, TimeOfTheLastPlayIsTheTimeOfTheLastSave) {
  now_ += 3 * anHour;
  save(1, 1);
  const std::time_t saved = now_;
  now_ += 60;
  EXPECT_EQ(enter()["data"]["last_dttm"].asText(), timeStamp(saved));
}

TEST_F(GameServerRules, GuestBookPageNeverRepeatsALetter) {
  const std::string host = std::to_string(enter()["data"]["user"].at(0).asInt());
  for (int day = 0; day < 12; ++day) {
    now_ += aDay;
    enter();
    std::multiset<std::string> letters;
    for (const Reply letter : ask("getguestbook", R"([")" + host + R"(", "1"])")["data"]["list"])
      letters.insert(letter.at(4).asText());
    for (const std::string& letter : letters) EXPECT_EQ(letters.count(letter), 1u) << letter;
  }
}

TEST_F(GameServerRules, NeighboursDoNotWriteTheSameLetterInMostGuestBooks) {
  constexpr int firstOwner = 2001, books = 30;
  std::multiset<std::string> letters;
  for (int owner = firstOwner; owner < firstOwner + books; ++owner)
    for (const Reply letter : ask("getguestbook", "[" + std::to_string(owner) + ", 1]")["data"]["list"])
      letters.insert(letter.at(4).asText());
  ASSERT_GT(letters.size(), 0u);
  for (const std::string& letter : letters) EXPECT_LT(letters.count(letter), size_t{books} / 2) << letter;
}

TEST_F(GameServerRules, BoughtCleaningDaysAddUp) {
  const int cashBefore = totalOf("cash");
  EXPECT_EQ(ask("checkgarbagefinditem", "[1]")["data"].at(0).asText(), "")
      << "there must be a reply even if no cleaner was bought";
  ask("buygarbagefinditem", "[1, 1, 2, 5, 1440]");
  EXPECT_EQ(ask("buygarbagefinditem", "[1, 2, 2, 12, 4320]")["data"].at(2).asText(), timeStamp(now_ + 4 * aDay));
  EXPECT_EQ(totalOf("cash"), cashBefore - 5 - 12);
  now_ += 9 * aDay;
  buyCash("checkitem", "prismelle.item.1");
  EXPECT_EQ(ask("buygarbagefinditem", "[1, 1, 2, 5, 1440]")["data"].at(2).asText(), timeStamp(now_ + aDay));
}

TEST_F(GameServerRules, TemporaryClerkCanBeHiredAgainAfterLeaving) {
  constexpr char elly[] = "[1, 14, 2, 1, 3]";
  save(0, 10'000);
  buyCash("checkitem", "prismelle.item.2");
  const size_t clerks = ask("myclerk", "[1, 2]")["data"].size();
  ASSERT_TRUE(ask("myclerkhire", elly).ok());
  EXPECT_FALSE(ask("myclerkhire", elly).ok());
  EXPECT_EQ(ask("myclerk", "[1, 2]")["data"].size(), clerks + 1);
  const std::string ellysId = std::to_string(ask("myclerk", "[1, 2]")["data"].at(clerks).at(0).asInt());
  ask("myclerkjob", "[1, " + ellysId + ", 1]");
  const Reply work = ask("workset", "[1, " + ellysId + ", 1, 3, 3, 1, 0]")["data"];
  EXPECT_GT(work.at(1).asInt(), 3 * 19) << "this clerk must earn more than others";
  now_ += 3 * aDay + 1;
  EXPECT_EQ(ask("myclerk", "[1, 2]")["data"].size(), clerks + 1)
      << "the clerk must stay until her experience is collected";
  EXPECT_TRUE(collect(std::to_string(work.at(0).asInt()), worker).ok());
  EXPECT_EQ(ask("myclerk", "[1, 2]")["data"].size(), clerks);
  EXPECT_TRUE(ask("myclerkhire", elly).ok());
}

TEST_F(GameServerRules, WorkIsPaidOnceAndOnlyWhenItIsDone) {
  const std::string clerk = freeClerk();
  const auto give = [&] {
    return std::to_string(ask("workset", "[1, " + clerk + ", 1, 3, 3, 0, 0]")["data"].at(0).asInt());
  };
  const std::string first = give();
  EXPECT_FALSE(collect(first, furniture).ok());
  now_ += anHour;
  const int gold = totalOf("gold"), experience = totalOf("exp");
  const Reply pay = collect(first, furniture)["data"];
  EXPECT_EQ(pay.at(0).asInt(), 3 * 19);
  EXPECT_EQ(pay.at(1).asInt(), 0) << "experience must be collected from the clerk, not at the furniture";
  EXPECT_FALSE(collect(first, furniture).ok());
  EXPECT_EQ(totalOf("gold"), gold + 3 * 19);
  EXPECT_TRUE(collect(first, worker).ok());
  EXPECT_NE(totalOf("exp"), experience);

  const std::string second = give();
  for (const bool isFirst : {true, false})
    EXPECT_EQ(ask("workdoneinstant", "[1, " + second + ", 1, 1]").ok(), isFirst) << "the player must pay only once";
  EXPECT_TRUE(collect(second, furniture).ok());
}

TEST_F(GameServerRules, HighestLevelOfALicenceBringsTheNextLicence) {
  constexpr int highest = 5, next = 51;
  ask("saveactivity", R"([1, 0, 0, [["0", "0"]], 0, 100])");
  const int hearts = totalOf("heart"), experience = totalOf("exp");
  const auto improve = [&] {
    ask("licensematerialbuy", "[1, [[2, 1, 1], [3, 1, 1], [8, 1, 1]]]");
    return ask("licenselevelup", "[1, 1]");
  };
  for (int level = 2; level <= highest; ++level)
    EXPECT_EQ(improve()["data"].at(4).asInt(), level == highest ? next : -1) << level;
  EXPECT_FALSE(improve().ok());
  EXPECT_EQ(amountOwned("licensemy", next), 1);
  EXPECT_EQ(totalOf("heart"), hearts - (highest - 1));

  const auto nextFind = [&] { return ask("baselicensematerial", "[1]")["data"].at(0).asInt(); };
  ask("licenselearn", "[1, 2, 0]");
  EXPECT_EQ(nextFind(), 1) << "the material must be for the next licence";
  ask("licensematerialbuy", "[1, [[1, 1, 1], [9, 1, 1]]]");
  EXPECT_EQ(nextFind(), 18) << "the material must be one that the player doesn't have yet";
  ask("licensematerialbuy", "[1, [[18, 1, 1]]]");
  EXPECT_EQ(nextFind(), 10) << "when nothing is missing, the material must be for another licence";
  EXPECT_NE(totalOf("exp"), experience);
}

TEST_F(GameServerRules, SetNeedsOneLicencePerGroupAndBringsLegendaryLicences) {
  save(1'000'000, 1'000'000);
  const auto learn = [&](int licence) { return ask("licenselearn", "[1, " + std::to_string(licence) + ", 0]"); };
  for (const int licence : {61, 64, 65, 67}) EXPECT_EQ(learn(licence)["data"].at(2).size(), 0u);
  EXPECT_FALSE(learn(62).ok()) << "only one licence of each group may be learnt";
  EXPECT_FALSE(ask("setreward", "[1, 13]").ok());
  EXPECT_EQ(learn(69)["data"].at(2).at(0).at(0).asInt(), 13);

  EXPECT_FALSE(ask("setrewardextra", "[1, 13]").ok());
  ASSERT_TRUE(ask("setreward", "[1, 13]").ok());
  EXPECT_EQ(ask("setrewardextra", "[1, 13]")["data"].at(0).asInt(), 58)
      << "the first legendary licence must be 58, because 56 and 57 are rewards for something else";
  EXPECT_EQ(ask("setrewardextra", "[1, 13]")["data"].at(0).asInt(), 0);

  for (int licence = 2; licence <= 5; ++licence) learn(licence);
  EXPECT_EQ(amountOwned("myitem", ask("setreward", "[1, 1]")["data"].at(0).asInt()), 1)
      << "the reward of other sets must be furniture";
}

TEST_F(GameServerRules, FriendAcceptsOnlyOneJobRequestAtATime) {
  const auto order = [&](int user) {
    return ask("trainingorder", "[1, " + std::to_string(user) + R"(, 1, 1, 34, 2, "", ""])").ok();
  };
  EXPECT_TRUE(order(2001));
  EXPECT_FALSE(order(2001));
  EXPECT_TRUE(order(2002));
  EXPECT_EQ(ask("trainingorderlist", "[2001]")["data"].at(1).at(0).at(2).asInt(), 1)
      << "the friend's shop must show that the job is taken";
  EXPECT_EQ(ask("mytlicense", "[101]")["data"].size(), 2)
      << "the guide must offer a beginner only two jobs: the pay for better ones would bring six levels at once";
}

TEST_F(GameServerRules, JobPaysForTheGradeThatItHasAtItsEnd) {
  constexpr size_t id = 0, value = 11;
  const auto request = [&] { return ask("trainingorderlist", "[1]")["data"].at(1).at(0); };
  const std::string job = R"(")" + request().at(id).asText() + R"(")";
  EXPECT_EQ(request().at(value).asInt(), 34);
  ASSERT_TRUE(ask("trainingaccept", "[1, 2002, " + job + "]").ok());
  save(10'000, 0);
  ASSERT_TRUE(ask("licenselearn", "[1, 2, 0]").ok());
  EXPECT_EQ(request().at(value).asInt(), 44);
  now_ += 2 * anHour;
  EXPECT_EQ(ask("trainingcomplete", "[1, [[" + job + ", 1, 34]]]")["data"].at(2).asInt(), 44);
}

TEST_F(GameServerRules, NextJobRequestComesTheDayAfterARefusal) {
  const auto requests = [&] { return ask("trainingorderlist", "[1]")["data"].at(1); };
  const auto refuse = [&] {
    ASSERT_EQ(requests().size(), 1u);
    ASSERT_TRUE(ask("trainingrefuse", R"([1, 2002, ")" + requests().at(0).at(0).asText() + R"("])").ok());
  };
  refuse();
  for (const size_t expected : {0u, 1u, 1u}) {
    enter();
    EXPECT_EQ(requests().size(), expected);
    now_ += aDay;
  }
  ask("dailycnt", "[1]");
  refuse();
  now_ += aDay;
  ask("dailycnt", "[1]");
  EXPECT_EQ(requests().size(), 1u) << "the next request must also come if the player plays on past midnight";
}

TEST_F(GameServerRules, PlayingFriendsGiveItemsDailyAndOthersMonthly) {
  const auto requestItem = [&](const char* member, int how) {
    return ask("setcollectitem", std::string(R"([1, ")") + member + R"(", )" + std::to_string(how) + ", 13, 0]").ok();
  };
  constexpr int notPlaying = 1, playing = 2, purchase = 3;
  const int cash = totalOf("cash");
  EXPECT_TRUE(requestItem("2001", playing));
  EXPECT_TRUE(requestItem("-3001", notPlaying));
  enter();
  EXPECT_FALSE(requestItem("2001", playing));
  EXPECT_FALSE(requestItem("-3001", notPlaying));
  EXPECT_TRUE(requestItem("2002", playing));
  for (int piece = 0; piece < 2; ++piece) EXPECT_TRUE(requestItem("77", purchase));
  std::map<std::string, int> askedFriends;
  for (const Reply row : ask("friends", "[1]")["data"]["pirko"]) {
    EXPECT_EQ(row.at(1).asText(), dayStamp(now_));
    askedFriends[row.at(0).asText()] = row.at(2).asInt();
  }
  EXPECT_EQ(askedFriends, (std::map<std::string, int>{{"-3001", 1}, {"2001", 2}, {"2002", 2}}));
  EXPECT_EQ(ask("getcollectitem", "[1]")["data"].at(0).at(1).asInt(), 10 + 40 + 10 + 2 * 30);
  EXPECT_EQ(totalOf("cash"), cash - 2);
  now_ += aDay;
  EXPECT_TRUE(requestItem("2001", playing));
  EXPECT_FALSE(requestItem("-3001", notPlaying));
  now_ += 31 * aDay;
  EXPECT_TRUE(requestItem("-3001", notPlaying));
}

TEST_F(GameServerRules, DailyBonusStopsGrowingAfterSevenDays) {
  const auto everything = [&] { return totalOf("gold") + totalOf("cash") + totalOf("bmitem_qty"); };
  for (int days = 1; days <= 9; ++days, now_ += aDay) {
    EXPECT_EQ(ask("dailycnt", "[1]")["data"].at(0).asInt(), days);
    const int before = everything();
    const int amount = ask("rewarddailynew", "[1]")["data"].at(2).asInt();
    const DailyBonus& bonus = dailyBonus(std::min(days, 7));
    EXPECT_EQ(amount, bonus.amount) << days;
    EXPECT_EQ(everything(), before + bonus.amount + bonus.beautyProducts) << days;
    EXPECT_FALSE(ask("rewarddailynew", "[1]").ok());
  }
  now_ += aDay;
  EXPECT_EQ(ask("dailycnt", "[1]")["data"].at(0).asInt(), 1) << "counting must begin again after a missed day";
}

TEST_F(GameServerRules, DaylightSavingTimeDoesNotInterruptTheDailyBonuses) {
  setenv("TZ", "CET-1CEST,M3.5.0,M10.5.0/3", true);
  const std::pair<const char*, const char*> changes[] = {{"270328120000", "270329001000"},
                                                         {"271030120000", "271031233000"}};
  for (const auto& [first, second] : changes) {
    now_ = parseTimeStamp(first);
    EXPECT_EQ(ask("dailycnt", "[1]")["data"].at(0).asInt(), 1);
    now_ = parseTimeStamp(second);
    EXPECT_EQ(ask("dailycnt", "[1]")["data"].at(0).asInt(), 2) << second;
  }
}

TEST_F(GameServerRules, DailyKeyWaitsUntilThePlayerHasRoomForIt) {
  const auto waiting = [&] { return ask("getgoldkey", "[1]")["data"].at(0).asInt(); };
  EXPECT_EQ(waiting(), 1);
  while (keys() < 99) {
    now_ += 31 * aDay;
    buyCash("checkitem", "prismelle.item.1");
  }
  EXPECT_EQ(waiting(), 0);
  ASSERT_TRUE(ask("addmagicbox", "[1, 3, 1]").ok());
  ASSERT_TRUE(ask("addmagicbox", "[1, 3, 1]").ok());
  EXPECT_EQ(waiting(), 1);
  EXPECT_TRUE(ask("setgoldkey", "[1]").ok());
  EXPECT_EQ(waiting(), 0);
}

TEST_F(GameServerRules, NothingIsDelayedAfterTheClockWasAhead) {
  const std::string clerk = freeClerk();
  save(10'000, 1'000);
  buyCash("checkitem", "prismelle.item.1");
  const auto enterOn = [&](std::time_t time) {
    now_ = time;
    return enter();
  };
  const std::time_t today = now_;
  ask("dailycnt", "[1]");
  const Reply shop = enterOn(today + 400 * aDay)["data"];
  const std::string cabinet = std::to_string(shop["fitem"].at(0).at(0).asInt());
  const std::string job = R"(")" + ask("trainingorderlist", "[1]")["data"].at(1).at(0).at(0).asText() + R"(")";
  ASSERT_TRUE(ask("dailycnt", "[1]").ok());
  ASSERT_TRUE(ask("bmorder", "[1, " + cabinet + ", 1, 0, 0, 0, 1]").ok());
  ASSERT_TRUE(ask("trainingaccept", "[1, 2002, " + job + "]").ok());
  ASSERT_TRUE(ask("setinvitefriend", R"([1, "-3001"])").ok());
  ASSERT_TRUE(ask("myclerkhire", "[1, 14, 2, 1, 3]").ok());
  const std::string work = std::to_string(ask("workset", "[1, " + clerk + ", 1, 3, 3, 0, 0]")["data"].at(0).asInt());

  enterOn(today);
  const int hearts = totalOf("heart");
  enterOn(today + 4 * anHour);
  EXPECT_TRUE(ask("bmgather", "[1, " + cabinet + ", 2, 0]").ok());
  EXPECT_TRUE(ask("trainingcomplete", "[1, [[" + job + ", 1, 34]]]").ok());
  EXPECT_TRUE(collect(work, furniture).ok());
  EXPECT_GT(totalOf("heart"), hearts) << "friends must have brought hearts";
  EXPECT_EQ(ask("dailycnt", "[1]")["data"].at(0).asInt(), 1);
  enterOn(today + aDay);
  EXPECT_EQ(ask("dailycnt", "[1]")["data"].at(0).asInt(), 2);
  enterOn(today + 32 * aDay);
  EXPECT_TRUE(ask("setinvitefriend", R"([1, "-3001"])").ok());
  EXPECT_TRUE(ask("myclerkhire", "[1, 14, 2, 1, 3]").ok())
      << "the clerk's three days are over, so it must be possible to hire her again";
}

TEST_F(GameServerRules, InvitationsCountOnceAMonthAndAreRewarded) {
  const auto invite = [&](int member) {
    return ask("setinvitefriend", R"([1, ")" + std::to_string(member) + R"("])").ok();
  };
  const auto invited = [&] { return ask("friends", "[1]")["data"]["pirko"].size(); };
  constexpr char firstGoal[] = "[1, 4]";
  for (int member = -3001; member > -3005; --member) EXPECT_TRUE(invite(member));
  EXPECT_FALSE(invite(-3001));
  EXPECT_FALSE(ask("setfriendreward", firstGoal).ok());
  EXPECT_TRUE(invite(-3005));
  const int cash = totalOf("cash");
  EXPECT_TRUE(ask("setfriendreward", firstGoal).ok());
  EXPECT_FALSE(ask("setfriendreward", firstGoal).ok());
  EXPECT_EQ(totalOf("cash"), cash + 4);
  EXPECT_FALSE(ask("setfriendreward", "[1, 1]").ok()) << "this reward must only be given for twenty friends";
  EXPECT_EQ(invited(), 5u);
  now_ += 32 * aDay;
  EXPECT_EQ(invited(), 0u);
  EXPECT_TRUE(invite(-3001));
}

TEST_F(GameServerRules, ThereAreEnoughNeighboursForAllPresentsForFriends) {
  for (int member = 2001; member < 2100; ++member) ask("addfriend", R"([1, ")" + std::to_string(member) + R"("])");
  for (const char* present : {"[1, 1]", "[1, 2]", "[1, 3]"}) EXPECT_TRUE(ask("setfriendreward", present).ok());
}

TEST_F(GameServerRules, ReviewBringsCashAndCouponBringsFurniture) {
  const int cash = totalOf("cash");
  const Reply coupon = ask("geteventreward", R"([1, "2", "WELCOME"])")["data"];
  EXPECT_EQ(coupon.at(0).asInt(), 2);
  EXPECT_EQ(coupon.at(1).size(), 1u);
  EXPECT_EQ(ask("geteventrewardlist", "[1]")["data"].size(), 0u) << "a coupon must not count as a review";
  EXPECT_EQ(ask("geteventreward", R"([1, "1"])")["data"].at(0).asInt(), 1);
  EXPECT_EQ(ask("geteventrewardlist", "[1]")["data"].size(), 1u);
  EXPECT_FALSE(ask("geteventreward", R"([1, "1"])").ok());
  EXPECT_EQ(totalOf("cash"), cash + 5);
}

TEST_F(GameServerRules, RewardsAreNotGivenTwice) {
  const auto everything = [&] { return totalOf("gold") + totalOf("cash") + totalOf("bmitem_qty") + keys(); };
  for (const auto& [mode, data] : {std::pair("setgoldkey", "[1]"),
                                   {"rewardpoppoint", "[1]"},
                                   {"setcare", "[1, 2003, 0]"},
                                   {"getcarereward", "[1, [[2001, 0]]]"},
                                   {"setinvitefriend", R"([1, "-3001"])"},
                                   {"recmddo", R"([1, "민지헤어"])"},
                                   {"recmdreward", "[1, 1]"}}) {
    const int before = everything();
    EXPECT_TRUE(ask(mode, data).ok()) << mode;
    EXPECT_GT(everything(), before) << mode;
    EXPECT_FALSE(ask(mode, data).ok()) << mode;
  }
  const int gold = totalOf("gold");
  for (int touch = 0; touch < 2; ++touch) EXPECT_TRUE(ask("crosscash", R"([1, "1"])").ok());
  EXPECT_EQ(totalOf("gold"), gold + 1000);
}

TEST_F(GameServerRules, ProfileContainsSavedDetailsAndTheNumberOfFriends) {
  ask("saveuserprofile", R"([1, 33, 1, "hello", 1])");
  const Reply profile = ask("getuserprofile", R"(["77"])")["data"];
  EXPECT_EQ(profile.at(4).asInt(), 33);
  EXPECT_EQ(profile.at(5).asInt(), 1);
  const int friends = static_cast<int>(ask("friends", "[1]")["data"]["friends"].size());
  EXPECT_EQ(profile.at(10).asInt(), friends);
  EXPECT_EQ(profile.at(12).asInt(), static_cast<int>(ask("getaddedfriends", "[1]")["data"].size()));
}

TEST_F(GameServerRules, PhotosOfFriendsCanBeDownloaded) {
  size_t photos = 0;
  for (const Reply person : ask("friends", "[1]")["data"]["friends"]) {
    const std::string photo = person.at(9).asText();
    if (photo.empty()) continue;
    const http::Reply file = http::sendAndWait({.url = photo});
    EXPECT_TRUE(file.isSuccessful()) << photo;
    EXPECT_EQ(file.contentType, "image/png");
    ++photos;
  }
  EXPECT_EQ(photos, 3u) << "all friends except the guide must have a photo";
}

}  // namespace
