#include "engine/Label.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>

#include "src/app/paths.h"
#include "tests/Stage.h"

namespace {

/// Returns the left and the right end of the visible letters, in points.
std::pair<float, float> inkOf(const Label& label) {
  const Pixels& pixels = label.texture()->pixels();
  int left = pixels.width;
  int right = -1;
  for (int y = 0; y < pixels.height; ++y)
    for (int x = 0; x < pixels.width; ++x)
      if (pixels.at(x, y)[3] > 0) left = std::min(left, x), right = std::max(right, x);
  return {left / 2.f, right / 2.f};
}

class Labels : public testing::Test {
 protected:
  Ptr<Label> make(const std::string& text, Size box = {}, Label::Align align = Label::Align::left) {
    return new Label(text, fontFile, 12, box, align);
  }

  Stage stage;
};

TEST_F(Labels, AreAsLargeAsTheirTextAtOnce) {
  const auto one = make("미용실");
  const auto two = make("미용실\n미용실 미용실");
  EXPECT_GT(one->size().width, 25);
  EXPECT_FLOAT_EQ(two->size().height, 2 * one->size().height);
  EXPECT_GT(two->size().width, 2 * one->size().width);
  two->setText("미용실");
  EXPECT_EQ(two->size(), one->size());
}

TEST_F(Labels, OfEndlessTextsTakeNoEndlessMemory) {
  for (const char letter : {'w', ' ', '\n'})
    for (const Size box : {Size{}, Size{200, 0}}) {
      const Pixels& picture = make("w" + std::string(1'000'000, letter) + "w", box)->texture()->pixels();
      EXPECT_LE(std::max(picture.width, picture.height), 4096) << static_cast<int>(letter);
    }
}

TEST_F(Labels, WithoutTheirFontAreWrittenInTheSystems) {
  const Ptr<Label> label = new Label("설치 실패", "missing.ttf", 12);
  const Ptr<Label> boxes = new Label("\uE000\uE000 \uE000\uE000", "missing.ttf", 12);
  ASSERT_TRUE(label->texture());
  EXPECT_NE(label->texture()->pixels().rgba, boxes->texture()->pixels().rgba)
      << "the system's font must have the letters instead of showing boxes";
}

TEST_F(Labels, WrapBetweenWordsAndInsideWordsThatAreTooLong) {
  const float word = make("미용실")->size().width;
  const float line = make("미용실")->size().height;
  const auto lines = [&](const std::string& text, float width) {
    return std::lround(make(text, {width, 0})->size().height / line);
  };
  EXPECT_EQ(lines("미용실 미용실 미용실", word * 2.5f), 2);
  EXPECT_EQ(lines("미용실미용실미용실", word * 1.5f), 3);
  EXPECT_EQ(lines("미용실          미용실", word * 2.1f), 2);
  EXPECT_EQ(lines("미용실\n\n미용실", word * 3), 3);
  EXPECT_EQ(lines("미용실 미용실", word), 2);
  EXPECT_EQ(lines("실 미용실 실", word), 3);
}

TEST_F(Labels, StandInTheirBoxAsAligned) {
  const Size box{200, 60};
  const float width = make("확인")->size().width;
  const auto left = inkOf(*make("확인", box, Label::Align::left));
  const auto centre = inkOf(*make("확인", box, Label::Align::centre));
  const auto right = inkOf(*make("확인", box, Label::Align::right));
  EXPECT_LT(left.first, 3);
  EXPECT_NEAR(centre.first + centre.second, box.width, 3);
  EXPECT_GT(right.second, box.width - 3);
  EXPECT_NEAR(right.second - right.first, width, 3);
  EXPECT_EQ(make("확인", box)->size(), box);
  // The line is broken at the space, which must not take room at its end.
  EXPECT_EQ(inkOf(*make("확인 확인", {width, 60}, Label::Align::right)), inkOf(*make("확인", {width, 60})));
}

TEST_F(Labels, MayBeKeptInTheirBox) {
  constexpr Size box{250, 70};
  for (const int letters : {10, 250, 900, 20'000})
    for (const std::string piece : {"미", "미용실 ", "w\n"}) {
      std::string text;
      for (int i = 0; i < letters; ++i) text += piece;
      const auto free = make(text, box), kept = make(text, box);
      kept->fitTextToBox();
      EXPECT_EQ(kept->size(), box) << letters;
      EXPECT_EQ(kept->texture()->pixels().rgba == free->texture()->pixels().rgba, free->size() == box) << letters;
      kept->setText("확인");
      EXPECT_EQ(kept->texture()->pixels().rgba, make("확인", box)->texture()->pixels().rgba)
          << "a short text must have its full size again after a long one";
    }
}

TEST_F(Labels, ShowWhichEmojiTheyHold) {
  const auto pixels = [&](const char* text) { return make(text)->texture()->pixels().rgba; };
  EXPECT_NE(pixels("안녕 😀"), pixels("안녕 💇")) << "two emoji must not look the same: is their font missing?";
  EXPECT_EQ(pixels("안녕 💇\uFE0F"), pixels("안녕 💇")) << "the variation selector must be invisible";
  const auto [left, right] = inkOf(*make("💇안녕"));
  EXPECT_LT(left, 4);
  EXPECT_GT(right, make("안녕")->size().width);
}

}  // namespace
