#include "content/dolls/Looks.h"

using namespace palette;

namespace {

using enum dolls::Pattern;
using dolls::Bottom, dolls::Shoe, dolls::Sleeve, dolls::Top;

constexpr Color denim{0x6f8fd0}, navy{0x4a5590}, khaki{0xc8a878}, coal{0x5b5468};

}  // namespace

const std::vector<dolls::TopLook>& dolls::topLooks() {
  static const std::vector<TopLook> all = {
      {1, Top::tee, Sleeve::cap, white, pink, heart},
      {20, Top::blouse, Sleeve::puff, blush, rose},
      {50, Top::tee, Sleeve::cap, sky, white, stripes},
      {62, Top::shirt, Sleeve::full, white, navy},
  };
  return all;
}

const std::vector<dolls::BottomLook>& dolls::bottomLooks() {
  static const std::vector<BottomLook> all = {
      {22, Bottom::skirt, denim, white, plain, 4},
      {215, Bottom::pleats, rose, white},
      {51, Bottom::shorts, khaki, brown, plain, 18},
      {187, Bottom::trousers, navy, white},
  };
  return all;
}

const std::vector<dolls::ShoeLook>& dolls::shoeLooks() {
  static const std::vector<ShoeLook> all = {
      {1, Shoe::sneaker, white, pink},
      {153, Shoe::ballerina, rose, white},
      {35, Shoe::sneaker, white, blue},
      {136, Shoe::loafer, chestnut, umber},
  };
  return all;
}

std::vector<dolls::PartPicture> dolls::clothes() {
  std::vector<PartPicture> all;
  // Side by side on one sheet: all views of a garment, then what it puts on an arm or a leg.
  const auto add = [&](Part part, Part upper, Part lower, int type, int limbs, const std::string& sheet) {
    const Cell& cell = cellOf(part);
    const int first = static_cast<int>(cell.frames * cell.width * detail);
    const int second = first + static_cast<int>(cellOf(upper).width * detail);
    all.push_back(pictureOf(upper, limbs, sheet, first));
    all.push_back(pictureOf(lower, limbs, sheet, second));
    all.push_back(pictureOf(part, type, sheet));
    all.back().wornWith = {{upper, limbs}, {lower, limbs}};
  };
  for (const BottomLook& look : bottomLooks())
    add(hips, thigh, shin, look.type, look.legs ? look.legs : look.type, "bottom_" + std::to_string(look.type));
  for (const TopLook& look : topLooks()) {
    add(chest, upperArm, forearm, look.type, look.type, "top_" + std::to_string(look.type));
    if (!look.skirt) continue;
    for (const Part part : {hips, thigh, shin}) all.back().wornWith.push_back({part, look.skirt});
  }
  for (const ShoeLook& look : shoeLooks())
    all.push_back(pictureOf(foot, look.type, "shoes_" + std::to_string(look.type)));
  return all;
}
