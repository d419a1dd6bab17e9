#include "engine/Settings.h"
#include "src/data/PlayState.h"
#include "src/data/Shop.h"
#include "src/data/inventories/WorkInven.h"
#include "tests/game/Tables.h"
#include "tests/net/ShopWithReplies.h"

namespace {

constexpr int ann = 5, bob = 6, perm = 12;

class WorkReplies : public ShopWithReplies {
 protected:
  WorkReplies() {
    player.serverTime = "261222120000";
    player.MakeTotalSec();
    for (const int id : {ann, bob}) Shop::shown().clerks.emplace_back().id = id;
  }

  /// Gives a clerk work, as the style book does, and receives the server's reply.
  void order(int clerk, const char* members, int code = 0) {
    clerkOf(clerk).license = perm;
    sendReply("workset", members, code);
  }
  Clerk& clerkOf(int id) { return Shop::shown().clerks[id - ann]; }

  WorkInven& works = *WorkInven::getInstance();
};

TEST_F(WorkReplies, ClerksShareTheCustomers) {
  player.beautyProducts = 50;
  order(ann, R"({"data": [31, 700, 9, 0, 8, "261222120000"], "rdata2": [7, 5, 12, 3, 8]})");
  const int64_t alone = works.work_get_live(ann)->unitTime;
  // Here the clerk has no licence yet, as if the list of clerks had arrived after the order.
  sendReply("workset", R"({"data": [32, 700, 9, 0, 8, "261222120000"], "rdata2": [7, 6, 12, 3, 8]})");
  EXPECT_EQ(player.beautyProducts, 34);
  EXPECT_EQ(works.work_get_live(ann)->unitTime, works.work_get_live(bob)->unitTime);
  EXPECT_NEAR(static_cast<double>(works.work_get_live(ann)->unitTime), 2.0 * static_cast<double>(alone), 1);
  for (const int clerk : {ann, bob}) EXPECT_EQ(clerkOf(clerk).license, perm) << clerk;
}

TEST_F(WorkReplies, WorkTakesTheSameTimeAfterSigningInAgain) {
  constexpr int cleo = 7;
  Shop::shown().clerks.emplace_back().id = cleo;
  order(ann, R"({"data": [31, 700, 9, 0, 8, "261222120000"], "rdata2": [7, 5, 12, 3, 8]})");
  const int64_t alone = works.work_get_live(ann)->unitTime;
  player.serverSeconds += 600;
  works.work_update(1);
  ASSERT_TRUE(works.work_is_collect(ann));
  order(bob, R"({"data": [32, 700, 9, 0, 8, "261222121000"], "rdata2": [7, 6, 12, 25, 8],
                 "sdata": {"dttm": "261222121000"}})");
  EXPECT_EQ(works.work_get_live(bob)->unitTime, alone) << "ann must not take customers while her star is waiting";
  order(cleo, R"({"data": [33, 700, 9, 0, 8, "261222121001"], "rdata2": [7, 7, 12, 25, 8],
                  "sdata": {"dttm": "261222121001"}})");
  const int64_t shared = works.work_get_live(cleo)->unitTime;
  EXPECT_GT(shared, alone);

  const std::string anns = R"([31, 5, 12, 700, 9, 3, [0, 0, 0, 0], "261222120000", 0],)",
                    others = R"([32, 6, 12, 700, 9, 25, [0, 0, 0, 0], "261222121000", 0],
                                [33, 7, 12, 700, 9, 25, [0, 0, 0, 0], "261222121001", 0])";
  const auto signInAgain = [&](const std::string& list) {
    works.clearListWork();
    works.m_bListLoaded = false;
    sendReply("worklistnew", R"({"data": [)" + list + "]}");
    works.estimateUnitTimes();
    for (const int clerk : {bob, cleo}) EXPECT_EQ(works.work_get_live(clerk)->unitTime, shared) << clerk;
  };
  signInAgain(anns + others);
  EXPECT_TRUE(works.work_is_collect(ann));
  signInAgain(others);  // the player has collected ann's star
  settings::removeAll();
  signInAgain(anns + others);  // on another device
  EXPECT_TRUE(works.work_is_collect(ann));
}

TEST_F(WorkReplies, ClerkStaysFreeIfTheOrderFails) {
  player.beautyProducts = 50;
  constexpr char asked[] = R"({"rdata2": [7, 5, 12, 3, 8]})";
  order(ann, asked, 1);
  EXPECT_EQ(clerkOf(ann).license, 0) << "a refusal must leave the clerk without a licence";
  order(ann, asked);
  EXPECT_EQ(clerkOf(ann).license, 0) << "a reply without any work must leave the clerk without a licence";
  EXPECT_FALSE(works.work_get_live(ann));
  EXPECT_EQ(player.beautyProducts, 50);
}

TEST_F(WorkReplies, WorkListDecidesAboutOrdersWithoutAUsableReply) {
  player.beautyProducts = 50;
  constexpr char unusable[] = R"({"data": [], "rdata2": [7, 5, 12, 3, 8]})";
  order(ann, unusable);
  EXPECT_EQ(newRequests(), "worklistnew[7]");
  sendReply("worklistnew", R"({"data": [[30, 6, 12, 700, 9, 3, [0, 0, 0, 0], "261222120000", 0]]})");
  EXPECT_FALSE(works.work_get_live(ann));
  EXPECT_EQ(player.beautyProducts, 50) << "nothing must be paid, because the list doesn't contain the work";

  order(ann, unusable);
  sendReply("worklistnew", R"({"data": [[30, 6, 12, 700, 9, 3, [0, 0, 0, 0], "261222120000", 0],
                                     [28, 5, 12, 700, 9, 3, [0, 0, 0, 1], "261222110000", 1],
                                     [31, 5, 12, 700, 9, 3, [0, 0, 0, 0], "261222120000", 0]]})");
  ASSERT_TRUE(works.work_get_live(ann));
  EXPECT_EQ(works.work_get_live(ann)->nWorkID, 31);
  EXPECT_EQ(works.work_get_LicenseList().size(), 2u);
  EXPECT_EQ(clerkOf(ann).license, perm);
  EXPECT_EQ(player.beautyProducts, 42);
}

TEST_F(WorkReplies, WorkAtHomeIsNotShownInAFriendsShop) {
  PlayState::current().isVisitingFriend = true;
  sendReply("worklistnew", R"({"data": [[31, 5, 12, 700, 9, 3, [0, 0, 0, 0], "261222120000", 0]]})");
  EXPECT_TRUE(works.work_get_LicenseList().empty());
}

TEST_F(WorkReplies, RefusedPayCanBeCollectedAgain) {
  constexpr char waiting[] = R"({"data": [[31, 5, 12, 700, 9, 3, [0, 0, 0, 100], "261222120000", 1]]})";
  sendReply("worklistnew", waiting);
  ASSERT_TRUE(works.work_ClerkCollectRequest(ann));
  sendReply("workcollect", R"({"rdata2": [7, [[31, 3]]]})", 1);
  sendReply("worklistnew", waiting);
  EXPECT_EQ(works.getCollectStateClerk(ann), WorkData::notOffered) << "the star must be able to appear again";
}

TEST_F(WorkReplies, WorkListTellsWhetherRefusedPayWasAlreadyPaid) {
  constexpr char waiting[] = R"({"data": [[31, 5, 12, 700, 9, 3, [0, 0, 0, 100], "261222120000", 1]]})";
  const struct {
    const char* list;
    int state;
  } cases[] = {{R"({"data": [[31, 5, 12, 700, 9, 3, [0, 0, 0, 0], "261222120000", 1]]})", WorkData::notOffered},
               {R"({"data": [[31, 5, 12, 700, 9, 3, [0, 0, 0, 1], "261222120000", 1]]})", WorkData::confirmed},
               {R"({"data": []})", WorkData::confirmed}};
  for (const auto& [list, state] : cases) {
    SCOPED_TRACE(list);
    works.clearListWork();
    works.m_bListLoaded = false;
    sendReply("worklistnew", waiting);
    ASSERT_TRUE(works.work_ClerkCollectRequest(ann));
    newRequests();
    sendReply("workcollect", R"({"rdata2": [7, [[31, 3]]]})", 53);
    EXPECT_EQ(newRequests(), "worklistnew[7]");
    sendReply("worklistnew", "{}", 1);
    EXPECT_EQ(works.getCollectStateClerk(ann), WorkData::requested) << "the game must go on waiting for a list";
    sendReply("worklistnew", list);
    EXPECT_EQ(works.getCollectStateClerk(ann), state);
  }
}

TEST_F(WorkReplies, ImpossibleCustomerCountsDoNoHarm) {
  loadTable("license.plist", {{{"LicenseNum", "12"}, {"Kind", "2"}}});
  settings::setText("WORK_SERVED_7", "31 -2147483648 ");
  sendReply("worklistnew", R"({"data": [[31, 5, 12, 700, 9, 2147483647, [0, 0, 0, 0], "261222120000", 1],
                                     [32, 6, 12, 700, 9, 2147483647, [0, 0, 0, 0], "261222120000", 1]]})");
  works.work_update(1);
  EXPECT_TRUE(works.work_is_collect(ann));
}

TEST_F(WorkReplies, BrokenWorkListDoesNotBlockAValidOne) {
  sendReply("worklistnew", R"({"data": ["x", [], ["x", "x"]]})");
  constexpr char list[] = R"({"data": [[31, 5, 12, 700, 9, 3, [0, 0, 0, 0], "261222120000", 0]]})";
  sendReply("worklistnew", list);
  sendReply("worklistnew", list);
  EXPECT_EQ(works.work_get_LicenseList().size(), 1u) << "later lists must be ignored";
}

}  // namespace
