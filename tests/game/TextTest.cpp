#include "src/app/Text.h"

#include <gtest/gtest.h>

#include <array>

#include "src/app/koreanParticle.h"

namespace {

TEST(Text, ResultStaysValidFor255FurtherCalls) {
  const char* first = MakeStr("%d", 0);
  for (int i = 1; i < 256; ++i) MakeStr("%d", i);
  EXPECT_STREQ(first, "0");
  MakeStrForPath("%d", 256);
  EXPECT_STREQ(first, "0");
  MakeStr("%d", 256);
  EXPECT_STREQ(first, "256");
}

TEST(Text, IsTruncatedBetweenCharacters) {
  std::string hangul;
  for (int i = 0; i < 3000; ++i) hangul += "가";
  EXPECT_EQ(std::string(MakeStr("%s", hangul.c_str())), hangul.substr(0, 510));
  EXPECT_EQ(std::string(MakeStr("x%s", hangul.c_str())), "x" + hangul.substr(0, 510));
  EXPECT_EQ(MakeEngineString("%s", hangul.c_str()), hangul.substr(0, 2046));
  EXPECT_EQ(MakeEngineStringIOS("%s", hangul.c_str()), hangul.substr(0, 5118));
}

TEST(Text, KoreanParticlesDependOnTheLastSound) {
  for (const char* word : {"레이어드 컷", "가위 (은)", "레벨 3", "황금열쇠 10", "VIP 룸", "Ben", "전설의 별"})
    EXPECT_EQ(koreanParticle(word, "을", "를"), "을") << word;
  for (const char* word : {"단정한 머리", "소파!", "레벨 2", "Coco", "나비 🦋", ""})
    EXPECT_EQ(koreanParticle(word, "을", "를"), "를") << word;
  for (const char* word : {"10", "골드 3", "꽃집"}) EXPECT_EQ(koreanParticle(word, "으로", "로"), "으로") << word;
  for (const char* word : {"1", "서울", "열쇠", "5"}) EXPECT_EQ(koreanParticle(word, "으로", "로"), "로") << word;
}

TEST(Text, HexDecodingNeverWritesPastTheBuffer) {
  std::array<uint8_t, 4> bytes{};
  const std::span<uint8_t> first(bytes.data(), 2);
  EXPECT_EQ(hex2byte("01fFa9", first), 2u);
  EXPECT_EQ(bytes, (std::array<uint8_t, 4>{0x01, 0xFF, 0, 0}));
  EXPECT_EQ(hex2byte("01f", bytes), 1u);
  EXPECT_EQ(hex2byte("01-1aa", bytes), 1u);
  EXPECT_EQ(hex2byte("", bytes), 0u);
}

TEST(Text, SplittingReturnsOnlyExistingCharacters) {
  EXPECT_EQ(spliteStr("261222", 2, 1), "1");
  EXPECT_EQ(spliteStr("261222", 4, 2), "22");
  EXPECT_EQ(spliteStr("261222", 4, 5), "");
  EXPECT_EQ(spliteStr("", 2, 2), "");
}

}  // namespace
