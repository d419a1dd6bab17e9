#include "content/draw/screens/Panels.h"

namespace {

using namespace palette;

/// One emoji for each class, beginning with the first. It shows what the shops of the class are known for.
const std::vector<std::string> offers{"✂️", "💇", "🎨", "💄", "💅", "💆", "☀️",
                                      "🦶",   "🛁", "🌿", "🌟", "🌍", "👑", "🏆"};

Picture badge(size_t number) {
  constexpr std::pair<Color, Color> rims[] = {
      {butter, gold}, {mint, teal}, {lavender, violet}, {pink, rose}, {sky, blue}};
  const auto [light, dark] = rims[number % 5];
  const std::string offer = offers[number];
  return {std::string("icon_beautyshop") + (number < 10 ? "0" : "") + std::to_string(number) + "-hd.png", 72, 72,
          [=](Canvas& canvas) {
            canvas.draw(shapes::circle({36, 35}, 31),
                        {.fill = {light, dark}, .edge = {2, white}, .shadow = {.blur = 3, .drop = 1}, .gloss = 3});
            canvas.draw(shapes::circle({36, 35}, 24), {.fill = {white, cream}});
            canvas.icon(offer, {36, 35}, 34);
          }};
}

const Pictures pictures("UI_Resources/Image_UI_ShopClass", [] {
  std::vector<Picture> badges;
  for (size_t number = 0; number < offers.size(); ++number) badges.push_back(badge(number));
  return badges;
}());

}  // namespace
