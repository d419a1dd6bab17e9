#include "content/dolls/ClothesColors.h"
#include "content/dolls/Looks.h"

using namespace palette;

const std::vector<dolls::HatLook>& dolls::hatLooks() {
  static const std::vector<HatLook> all = {
      {27, Hat::cap, rose, white},
      {28, Hat::straw, butter, pink},
      {29, Hat::beret, coral, white},
      {30, Hat::cap, blue, white},
      {31, Hat::beanie, pink, white},
      {32, Hat::straw, white, violet},
      {33, Hat::beanie, teal, cream},
      {34, Hat::straw, fabrics::camel, fabrics::coal},
      {35, Hat::ribbon, rose, pink},
      {36, Hat::ears, fabrics::coal, pink},
      {37, Hat::wreath, pink, gold},
      {38, Hat::ears, white, pink},
      {39, Hat::ribbon, sky, white},
      {40, Hat::cap, lavender, butter},
      {41, Hat::wreath, white, gold},
      {42, Hat::crown, gold, rose},
      {43, Hat::beret, umber, umber},
      {44, Hat::beanie, coral, butter},
      {45, Hat::cap, mint, white},
      {46, Hat::beret, fabrics::navy, white},
      {47, Hat::ears, chestnut, palette::tan},
      {48, Hat::beanie, fabrics::grey, blue},
      {49, Hat::cap, white, coral},
      {50, Hat::crown, butter, blue},
      {51, Hat::wizard, violet, gold},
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
