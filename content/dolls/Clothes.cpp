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
  for (const BottomLook& look : bottomLooks()) {
    const int legs = look.legs ? look.legs : look.type;
    addSheet(all, "bottom_" + std::to_string(look.type), {{hips, look.type}, {thigh, legs}, {shin, legs}});
  }
  for (const TopLook& look : topLooks()) {
    const size_t top = all.size();
    addSheet(all, "top_" + std::to_string(look.type),
             {{chest, look.type}, {upperArm, look.type}, {forearm, look.type}});
    if (!look.bottom) continue;
    for (const Part part : {hips, thigh, shin}) all[top].wornWith.push_back({part, look.bottom});
  }
  for (const ShoeLook& look : shoeLooks()) {
    const std::string sheet = "shoes_" + std::to_string(look.type);
    // Trousers have the lower numbers
    if (look.cut == Shoe::boot) addSheet(all, sheet, {{foot, look.type}, {shin, 1000 + look.type}});
    else addSheet(all, sheet, {{foot, look.type}});
  }
  for (const HatLook& look : hatLooks()) addSheet(all, "hat_" + std::to_string(look.type), {{hat, look.type}});
  for (const CareLook& look : careLooks())
    addSheet(all, "care_" + std::to_string(look.type), {{look.part, look.type}});
  return all;
}
