#include "engine/Utf8.h"

#include <gtest/gtest.h>

namespace {

TEST(Utf8, CutsBetweenCharacters) {
  const struct {
    std::string text;
    size_t bytes;
    std::string expected;
  } cases[] = {
      {"가나", 6, "가나"}, {"가나", 5, "가"}, {"가나", 4, "가"},
      {"가나", 3, "가"},   {"가나", 2, ""},   {"a😀b", 4, "a"},
      {"a😀b", 5, "a😀"},    {"abc", 2, "ab"},  {"\x80\x80\x80\x80\x80\x80", 5, "\x80\x80\x80\x80\x80"},
  };
  for (const auto& [text, bytes, expected] : cases)
    EXPECT_EQ(utf8::truncated(text, bytes), expected) << text << " cut to " << bytes << " bytes";
}

TEST(Utf8, ConvertsToUtf16AndBack) {
  const std::string nickname = "a가é😀z";
  EXPECT_EQ(utf8::toUtf16(nickname), u"a가é😀z");
  EXPECT_EQ(utf8::fromUtf16(utf8::toUtf16(nickname)), nickname);
  EXPECT_EQ(utf8::fromUtf16(utf8::toUtf16("a\xF0\x9F")), "a��");
  EXPECT_EQ(utf8::fromUtf16(utf8::toUtf16("\xF5\x80\x80\x80")), "����");
  EXPECT_EQ(utf8::fromUtf16(std::u16string(1, char16_t{0xD83D}) + u"a"), "�a");
}

}  // namespace
