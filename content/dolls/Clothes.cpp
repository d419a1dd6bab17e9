#include "content/dolls/ClothesColors.h"
#include "content/dolls/Looks.h"

using namespace palette;

const std::vector<dolls::HatLook>& dolls::hatLooks() {
  static const std::vector<HatLook> all = {
      {27, Hat::cap, rose, white},    {28, Hat::straw, butter, pink},
      {29, Hat::beret, coral, white}, {30, Hat::cap, blue, white},
      {31, Hat::beanie, pink, white}, {32, Hat::straw, white, violet},
      {33, Hat::beanie, teal, cream}, {34, Hat::straw, fabrics::camel, fabrics::coal},
  };
  return all;
}

const std::vector<dolls::CareLook>& dolls::careLooks() {
  static const std::vector<CareLook> all = {
      {1026, massageWear, lilac, Strewn::leaves}, {1027, massageWear, cream, Strewn::stones},
      {1028, massageWear, ice, Strewn::nothing},  {1029, massageWear, mint, Strewn::stones},
      {1030, massageWear, blush, Strewn::petals}, {1035, footWear, cream, Strewn::bubbles},
      {1036, footWear, mint, Strewn::leaves},     {1037, footWear, pink, Strewn::petals},
      {1038, spaWear, white, Strewn::nothing},    {1039, spaWear, mint, Strewn::leaves},
      {1040, spaWear, cream, Strewn::bubbles},    {1045, spaWear, iris, Strewn::stars},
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
    if (!look.bottom) continue;
    for (const Part part : {hips, thigh, shin}) all.back().wornWith.push_back({part, look.bottom});
  }
  for (const ShoeLook& look : shoeLooks()) {
    const std::string sheet = "shoes_" + std::to_string(look.type);
    all.push_back(pictureOf(foot, look.type, sheet));
    if (look.cut != Shoe::boot) continue;
    // Trousers have the lower numbers
    const int shaft = 1000 + look.type;
    all.back().wornWith = {{shin, shaft}};
    all.push_back(pictureOf(shin, shaft, sheet, static_cast<int>(cellOf(foot).frames * cellOf(foot).width * detail)));
  }
  for (const HatLook& look : hatLooks()) all.push_back(pictureOf(hat, look.type, "hat_" + std::to_string(look.type)));
  for (const CareLook& look : careLooks())
    all.push_back(pictureOf(look.part, look.type, "care_" + std::to_string(look.type)));
  return all;
}
