#include "content/draw/Pictures.h"

namespace {

using namespace palette;

constexpr Color pine{0x187a66};

/// A style for numbers. There is one picture for each digit, and all have the same size, so that numbers stay
/// aligned.
struct DigitFont {
  std::string folder, before, after;
  int width, height;
  Color top, bottom, edge;

  Picture picture(int digit) const {
    return sign(std::to_string(digit), std::to_string(digit), 1, width, {width / 2.0, height / 2.0});
  }
  /// The comma is narrow, because it is between two digits, and high enough above the lower edge for its tail.
  Picture comma() const {
    const int narrow = height / 2;
    return sign("comma", ",", 0.85, narrow, {narrow / 2.0, height * 0.78});
  }

 private:
  Picture sign(const std::string& name, const std::string& letter, double size, int wide, Point centre) const {
    const auto draw = [=, *this](Canvas& canvas) {
      const double rim = height > 60 ? 6 : height > 24 ? 3 : 2;
      canvas.draw(shapes::lettering(letter, height * size, centre), {.fill = {top, bottom}, .edge = {rim, edge}});
    };
    return {before + name + after + ".png", wide, height, draw};
  }
};

const std::vector<DigitFont> fonts{
    {"UI_Resources", "lv_n_", "", 28, 36, white, butter, plum},
    {"UI_Resources", "lv_i_", "", 22, 28, white, lilac, violet},
    {"UI_Resources", "lv_s_", "", 18, 24, white, white, violet},
    {"UI_Resources", "xp_", "", 22, 30, white, lilac, plum},
    {"UI_Resources", "bm", "", 22, 30, white, mint, pine},
    {"UI_Resources", "bmNum_", "", 18, 24, white, mint, pine},
    {"UI_Resources", "gold_", "", 22, 30, cream, gold, Color{0x8a4a10}},
    {"UI_Resources", "cash_", "", 22, 30, white, sky, Color{0x3440a0}},
    {"UI_Resources", "gold_", "-hd", 24, 34, cream, gold, Color{0x8a4a10}},
    {"UI_Resources", "cash_", "-hd", 24, 34, white, sky, Color{0x3440a0}},
    {"UI_Resources/Image_UI_Popularity", "deco_", "", 22, 30, white, pink, Color{0xa8246a}},
    {"UI_Resources", "shopclass_num_", "-hd", 24, 32, white, pink, Color{0xa8246a}},
    {"Image_UI/phone", "ap_", "", 24, 32, white, mint, pine},
    {"Image_UI/phone", "xp_", "", 24, 32, white, lavender, plum},
    {"UI_social/NewImages", "pirko_friend_num", "-hd", 24, 32, white, butter, plum},
    {"UI_Resources/Image_UI_LevelUpNew", "", "-hd", 78, 118, white, butter, plum},
};

const auto pictures = [] {
  std::vector<Pictures> pictures;
  for (const DigitFont& font : fonts) {
    std::vector<Picture> digits;
    for (int digit = 0; digit < 10; ++digit) digits.push_back(font.picture(digit));
    digits.push_back(font.comma());
    pictures.emplace_back(font.folder, digits);
  }
  return pictures;
}();

}  // namespace
