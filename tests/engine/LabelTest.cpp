#include "engine/Label.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>

#include "src/app/paths.h"
#include "tests/Stage.h"

namespace {

/// Returns the left and the right end of the visible letters, in points.
std::pair<float, float> visibleRange(const Label& label) {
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
  Ptr<Label> makeLabel(const std::string& text, Size box = {}, Label::Align align = Label::Align::left) {
    return new Label(text, fontFile, 12, box, align);
  }

  Stage stage;
};

TEST_F(Labels, HaveTheSizeOfTheirTextAtOnce) {
  const auto one = makeLabel("미용실");
  const auto two = makeLabel("미용실\n미용실 미용실");
  EXPECT_GT(one->size().width, 25);
  EXPECT_FLOAT_EQ(two->size().height, 2 * one->size().height);
  EXPECT_GT(two->size().width, 2 * one->size().width);
  two->setText("미용실");
  EXPECT_EQ(two->size(), one->size());
}

TEST_F(Labels, LimitTheirPictureSizeForVeryLongTexts) {
  for (const char letter : {'w', ' ', '\n'})
    for (const Size box : {Size{}, Size{200, 0}}) {
      const Pixels& picture = makeLabel("w" + std::string(1'000'000, letter) + "w", box)->texture()->pixels();
      EXPECT_LE(std::max(picture.width, picture.height), 4096) << "with the letter " << static_cast<int>(letter);
    }
}

TEST_F(Labels, UseTheSystemsFontIfTheirOwnIsMissing) {
  const Ptr<Label> label = new Label("설치 실패", "missing.ttf", 12);
  const Ptr<Label> boxes = new Label("\uE000\uE000 \uE000\uE000", "missing.ttf", 12);
  ASSERT_TRUE(label->texture());
  EXPECT_NE(label->texture()->pixels().rgba, boxes->texture()->pixels().rgba)
      << "the system's font must have the letters instead of showing boxes";
}

TEST_F(Labels, WrapBetweenWordsAndInsideTooLongWords) {
  const float wordWidth = makeLabel("미용실")->size().width;
  const float lineHeight = makeLabel("미용실")->size().height;
  const auto countLines = [&](const std::string& text, float width) {
    return std::lround(makeLabel(text, {width, 0})->size().height / lineHeight);
  };
  EXPECT_EQ(countLines("미용실 미용실 미용실", wordWidth * 2.5f), 2);
  EXPECT_EQ(countLines("미용실미용실미용실", wordWidth * 1.5f), 3);
  EXPECT_EQ(countLines("미용실          미용실", wordWidth * 2.1f), 2);
  EXPECT_EQ(countLines("미용실\n\n미용실", wordWidth * 3), 3);
  EXPECT_EQ(countLines("미용실 미용실", wordWidth), 2);
  EXPECT_EQ(countLines("실 미용실 실", wordWidth), 3);
}

TEST_F(Labels, AlignTheirTextInsideTheirBox) {
  const Size box{200, 60};
  const float width = makeLabel("확인")->size().width;
  const auto left = visibleRange(*makeLabel("확인", box, Label::Align::left));
  const auto centre = visibleRange(*makeLabel("확인", box, Label::Align::centre));
  const auto right = visibleRange(*makeLabel("확인", box, Label::Align::right));
  EXPECT_LT(left.first, 3);
  EXPECT_NEAR(centre.first + centre.second, box.width, 3);
  EXPECT_GT(right.second, box.width - 3);
  EXPECT_NEAR(right.second - right.first, width, 3);
  EXPECT_EQ(makeLabel("확인", box)->size(), box);
  // The line is broken at the space, which must not take room at its end.
  EXPECT_EQ(visibleRange(*makeLabel("확인 확인", {width, 60}, Label::Align::right)),
            visibleRange(*makeLabel("확인", {width, 60})));
}

TEST_F(Labels, CanShrinkTheirTextToFitTheirBox) {
  constexpr Size box{250, 70};
  for (const int letters : {10, 250, 900, 20'000})
    for (const std::string piece : {"미", "미용실 ", "w\n"}) {
      std::string text;
      for (int i = 0; i < letters; ++i) text += piece;
      const auto original = makeLabel(text, box), fitted = makeLabel(text, box);
      fitted->fitTextToBox();
      EXPECT_EQ(fitted->size(), box) << "with " << letters << " letters";
      EXPECT_EQ(fitted->texture()->pixels().rgba == original->texture()->pixels().rgba, original->size() == box)
          << "with " << letters << " letters";
      fitted->setText("확인");
      EXPECT_EQ(fitted->texture()->pixels().rgba, makeLabel("확인", box)->texture()->pixels().rgba)
          << "a short text must have its full size again after a long one";
    }
}

TEST_F(Labels, ShowDifferentEmojiWithDifferentPictures) {
  const auto pixels = [&](const char* text) { return makeLabel(text)->texture()->pixels().rgba; };
  EXPECT_NE(pixels("안녕 😀"), pixels("안녕 💇")) << "two emoji must not look the same: is their font missing?";
  EXPECT_EQ(pixels("안녕 💇\uFE0F"), pixels("안녕 💇")) << "the variation selector must be invisible";
  const auto [left, right] = visibleRange(*makeLabel("💇안녕"));
  EXPECT_LT(left, 4);
  EXPECT_GT(right, makeLabel("안녕")->size().width);
}

}  // namespace
