#include "engine/Value.h"

#include <gtest/gtest.h>

namespace {

TEST(Value, ConvertsBetweenNumbersAndTexts) {
  const int64_t member = (int64_t{1} << 40) + 1;
  EXPECT_EQ(Value(member).text(), "1099511627777");
  EXPECT_EQ(Value("1099511627777").integer(), member);
  EXPECT_EQ(Value("12 buttons").integer(), 12);
  EXPECT_EQ(Value(7u).integer(), 7);
  EXPECT_EQ(Value(Value::List{"7"}).integer(), 0);
}

TEST(Value, ListInsideAListStaysAList) {
  const Value::List pairs{{"0", "0"}};
  ASSERT_EQ(pairs.size(), 1u);
  EXPECT_EQ(pairs[0].list().size(), 2u);
}

}  // namespace
