#include "src/net/Reply.h"

#include <gtest/gtest.h>

#include "src/data/ZupGameData.h"
#include "src/data/applyTotals.h"
#include "src/net/DecodedReply.h"
#include "src/net/ZupCallBack.h"
#include "tests/net/Packed.h"

namespace {

using List = std::vector<int>;
using Texts = std::map<std::string, std::string>;

TEST(Reply, ReadsEveryKindOfValue) {
  struct Case {
    const char* what;
    std::string bytes;
    bool isNumber;
    int number;
    std::string text;
    bool isList;
    size_t size;
  };
  const Case cases[] = {
      {"missing", "", false, -1, "", false, 0},
      {"number", packed(-7), true, -7, "-7", false, 0},
      {"text", packed("abc"), false, 0, "abc", false, 0},
      {"empty text", packed(""), false, 0, "", false, 0},
      {"decimal text", packed("-12"), true, -12, "-12", false, 0},
      {"decimal text with a fraction", packed("12.000000"), true, 12, "12.000000", false, 0},
      {"fraction", packed(-12.5), true, -12, "-12.5", false, 0},
      {"whole fraction", packed(5000100.0), true, 5000100, "5000100", false, 0},
      {"null, an empty list", "\xc0", false, 0, "", true, 0},
      {"true", packed(true), false, 0, "", false, 0},
      {"list", packed(List{4, 5}), false, 0, "", true, 2},
      {"map", packed(Texts{{"a", "b"}}), false, 0, "", false, 1},
  };
  for (const Case& c : cases) {
    SCOPED_TRACE(c.what);
    const DecodedReply unpacked(c.bytes);
    const Reply value = unpacked.reply();
    EXPECT_EQ(value.isNumber(), c.isNumber);
    EXPECT_EQ(value.asInt(), c.number);
    EXPECT_EQ(value.asText(), c.text);
    EXPECT_EQ(value.isList(), c.isList);
    EXPECT_EQ(value.size(), c.size);
    EXPECT_TRUE(value.at(2).isMissing());
    EXPECT_TRUE(value["b"].at(0)["c"].isMissing());
  }
}

TEST(Reply, TooLargeNumberThrowsInsteadOfBeingCut) {
  for (const std::string& bytes :
       {packed(4294967296), packed(4294967296.5), packed("4294967296"), packed(1e300), packed(std::nan(""))})
    EXPECT_THROW(DecodedReply(bytes).reply().asInt(), std::range_error) << testing::PrintToString(bytes);
  EXPECT_EQ(DecodedReply(packed(4294967296)).reply().asInt64(), 4294967296);
  EXPECT_EQ(DecodedReply(packed("8589934592")).reply().asInt64(), 8589934592);
  EXPECT_THROW(DecodedReply(packed(UINT64_MAX)).reply().asInt64(), std::range_error);
  EXPECT_EQ(DecodedReply(packed(UINT64_MAX)).reply().asText(), "18446744073709551615");
  EXPECT_EQ(DecodedReply(packed(INT64_MIN)).reply().asInt64(), INT64_MIN);
  EXPECT_THROW(DecodedReply(packed("99999999999999999999")).reply().asInt64(), std::range_error);
}

TEST(Reply, LaterOfTwoMembersWithTheSameNameCounts) {
  const DecodedReply reply(
      "\x82\xa1"
      "a"
      "\x01\xa1"
      "a"
      "\x02");
  EXPECT_EQ(reply.reply()["a"].asInt(), 2);
  EXPECT_EQ(reply.reply().membersAsTexts(), (Row{{"a", "2"}}));
}

TEST(Reply, InvalidBytesGiveNoReply) {
  const std::string valid = packedReply("friends", 0, List(100, 7));
  ASSERT_TRUE(DecodedReply(valid).reply().isMap());
  EXPECT_TRUE(DecodedReply(valid + "more").reply().isMap());
  const std::string invalid[] = {
      "", valid.substr(0, 50), "\xc1", "\xdd\xff\xff\xff\xff", "\xdf\xff\xff\xff\xff", std::string(100'000, '\x91')};
  for (const std::string& bytes : invalid) EXPECT_TRUE(DecodedReply(bytes).reply().isMissing()) << bytes.size();
}

TEST(Reply, JsonListInATextKeepsItsNumbersAndLists) {
  EXPECT_EQ(ZupCallBack::getArrayFromJsonString("[1, [2, \"3\", 4.0], \"text\", true, 1.5, null] /* end */"),
            (Value::List{1, Value::List{2, 3, 4}, 1}));
  const std::string nestedTooDeeply(5000, '[');
  for (const std::string& text : std::vector<std::string>{"", "[1,", "{\"a\": 1}", "7", nestedTooDeeply})
    EXPECT_TRUE(ZupCallBack::getArrayFromJsonString(text).empty());
}

TEST(Totals, ApplyOnlyTheValuesThatAReplyContains) {
  ZupGameData& player = *ZupGameData::sharedData();
  player.setGold(10);
  player.setCash(20);
  player.hearts = 30;
  player.setM_level(5);
  const auto all = {Total::gold, Total::cash, Total::hearts, Total::level};

  const DecodedReply incomplete(packed(Texts{{"gold", "5000000000"}, {"cash", "-1"}, {"heart", ""}, {"level", "4"}}));
  EXPECT_FALSE(applyTotals(incomplete.reply(), all));
  EXPECT_FALSE(hasTotals(incomplete.reply(), all));
  EXPECT_EQ(player.getM_gold(), 5000000000);
  EXPECT_EQ(player.getM_cash(), 20);
  EXPECT_EQ(player.hearts, 30);
  EXPECT_EQ(player.getM_level(), 5);

  const DecodedReply lists(packed(std::map<std::string, List>{{"gold", {1}}, {"cash", {}}}));
  applyTotals(lists.reply(), all);
  EXPECT_EQ(player.getM_gold(), 5000000000);

  player.activity.earned = {4, 0, 0, 5};  // since the last save
  const DecodedReply complete(
      packed(std::map<std::string, int>{{"gold", 1}, {"cash", 2}, {"heart", 3}, {"level", 6}}));
  EXPECT_TRUE(hasTotals(complete.reply(), all));
  EXPECT_TRUE(applyTotals(complete.reply(), all));
  EXPECT_EQ(std::tuple(player.getM_gold(), player.getM_cash(), player.hearts), std::tuple(1 + 4, 2, 3 + 5));
}

}  // namespace
