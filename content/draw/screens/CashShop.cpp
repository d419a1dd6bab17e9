#include <algorithm>

#include "content/draw/screens/Decor.h"
#include "content/draw/screens/Icons.h"
#include "content/draw/screens/Pages.h"
#include "content/draw/screens/Panels.h"

// The shop for cash, gold and useful things: a treasury with velvet on its walls.

namespace {

using namespace palette;
using namespace shapes;

void page(Canvas& canvas) {
  pages::page(canvas, blush, lilac);
  canvas.draw(box({0, 126, 960, 514}), {.fill = {Color{0x6b2f8c}, Color{0x9a4fb4}, Color{0xd98ac8}}});
  canvas.inside(box({0, 126, 960, 514}), [&] {
    decor::rays(canvas, {480, 700});
    for (int i = 0; i < 26; ++i)
      canvas.draw(circle({double(i * 173 % 960), double(190 + i * 97 % 440)}, 6 + i * 7 % 18),
                  {.fill = {white.faded(0.09)}});
  });
  canvas.draw(box({0, 125, 960, 5}), {.fill = {rose}});
  panels::strip(canvas, {14, 133, 932, 40});
}

void tab(Canvas& canvas) { pages::tab(canvas, {0, 3, 186, 59}, true); }
void otherTab(Canvas& canvas) { pages::tab(canvas, {0, 3, 186, 56}, false); }

// Cards

constexpr int width = 312, height = 224;

/// The card of an offer. Its name is at the top, and the price is at the bottom, on a button.
Picture cardPicture(const std::string& file, Color light, Color dark, bool glows = false) {
  return {file, width, height, [=](Canvas& canvas) {
            const Shape shape = box({7, 5, width - 14, height - 14}, 20);
            const Color paper = glows ? butter : cream;
            const Edge edge = glows ? Edge{5, gold} : Edge{3, white};
            const Shadow shadow =
                glows ? Shadow{.blur = 9, .color = butter} : Shadow{.blur = 6, .color = plum.faded(0.7), .drop = 3};
            canvas.draw(shape, {.fill = {white, paper}, .edge = edge, .shadow = shadow});
            canvas.inside(shape, [&] {
              canvas.draw(circle({104, 108}, 92), {.fill = {white, butter.faded(0.55)}});
              canvas.draw(box({0, 0, width, 40}), {.fill = {light, dark}});
              canvas.draw(box({0, 39, width, 3}), {.fill = {butter, gold}});
            });
            panels::key(canvas, {18, 158, width - 36, 54}, panels::golden);
          }};
}

void bonus(Canvas& canvas) {
  canvas.draw(joined({star({40, 40}, 37), turned(star({40, 40}, 37), {40, 40}, 36)}),
              {.fill = {coral, rose}, .edge = {2.5, white}, .shadow = {.blur = 4, .drop = 2}});
  canvas.draw(circle({40, 40}, 27), {.fill = {coral, rose}});
}

/// Sparkles around the pack of cash that comes with presents.
void firstSparkles(Canvas& canvas) {
  decor::sparkles(
      canvas, {{{18, 56}, 15}, {{width - 16, 146}, 16}, {{20, 182}, 12}, {{width - 44, 14}, 11}, {{170, 60}, 12}});
}

Picture ribbon(const std::string& file, const std::string& words, Color light, Color dark) {
  return {file, 166, 40, [=](Canvas& canvas) {
            canvas.draw(polygon({{2, 4}, {162, 4}, {150, 20}, {162, 36}, {2, 36}, {14, 20}}),
                        {.fill = {light, dark}, .edge = {2, white}, .shadow = {.blur = 4, .drop = 2}});
            panels::title(canvas, words, 18, {72, 20});
            canvas.icon("🎁", {134, 19}, 26, {.edge = {1.5}});
          }};
}

// Piles

using Icon = void (*)(Canvas&);

constexpr int pileWidth = 190, pileHeight = 122;

/// A pile with `across` pieces in the lowest row, and one fewer in each row above it. The lowest row is drawn last,
/// because it is the nearest.
void heap(Canvas& canvas, Icon icon, Point foot, int across, int rows, double size) {
  for (int row = rows - 1; row >= 0; --row)
    for (int i = 0; i < across - row; ++i) {
      const double x = foot.x + (i - (across - row) / 2.0) * size * 0.72 - size * 0.14;
      const double y = foot.y - size - row * size * 0.5 + (i + row) % 2 * size * 0.08;
      canvas.placed({x, y}, size / 64, [&] { icon(canvas); });
    }
}

constexpr Shadow below{.blur = 5, .color = plum.faded(0.5), .drop = 3};
constexpr Edge line{2.5, umber};

void handful(Canvas& canvas, Icon icon) { heap(canvas, icon, {95, 110}, 2, 2, 56); }

void pouch(Canvas& canvas, Icon icon) {
  heap(canvas, icon, {95, 74}, 3, 2, 42);
  canvas.draw(path("M 58 58 C 30 74 32 114 62 116 L 128 116 C 158 114 160 74 132 58 Z"),
              {.fill = {pink, rose, cerise}, .edge = line, .shadow = below, .gloss = 4});
  canvas.draw(box({54, 54, 82, 13}, 6), {.fill = {butter, gold}, .edge = line});
  canvas.draw(heart({95, 90}, 13), {.fill = {white, blush}});
}

void chest(Canvas& canvas, Icon icon) {
  canvas.draw(path("M 36 46 C 36 14 154 14 154 46 Z"),
              {.fill = {Color{0xc98250}, chestnut}, .edge = line, .shadow = below});
  heap(canvas, icon, {95, 80}, 4, 2, 44);
  canvas.draw(box({30, 66, 130, 50}, 8),
              {.fill = {Color{0xe0a068}, chestnut}, .edge = line, .shadow = below, .gloss = 3});
  for (const double x : {50.0, 128.0}) canvas.draw(box({x, 66, 12, 50}), {.fill = {butter, gold}});
  canvas.draw(box({82, 74, 26, 24}, 6), {.fill = {butter, amber}, .edge = {1.5, umber}});
  canvas.draw(circle({95, 85}, 4), {.fill = {umber}});
}

void bag(Canvas& canvas, Icon icon) {
  const Shape handle = path("M 66 46 C 66 -2 124 -2 124 46");
  canvas.draw(handle, {.edge = {4 + line.width, line.color}});
  canvas.draw(handle, {.edge = {4, violet}});
  heap(canvas, icon, {95, 74}, 4, 2, 46);
  canvas.draw(path("M 30 54 L 160 54 L 168 118 L 22 118 Z"),
              {.fill = {lavender, violet, plum}, .edge = line, .shadow = below, .gloss = 4});
  canvas.draw(box({24, 78, 142, 12}), {.fill = {butter, gold}});
  canvas.draw(joined({path("M 95 84 C 78 62 62 72 66 84 C 62 98 78 104 95 84 Z"),
                      path("M 95 84 C 112 62 128 72 124 84 C 128 98 112 104 95 84 Z"), circle({95, 84}, 7)}),
              {.fill = {pink, rose}, .edge = {1.5, white}});
}

void safe(Canvas& canvas, Icon icon) {
  canvas.draw(box({18, 8, 116, 108}, 12),
              {.fill = {sky, blue, Color{0x4a55c8}}, .edge = line, .shadow = below, .gloss = 4});
  canvas.draw(box({30, 20, 92, 84}, 6), {.fill = {Color{0x2b2c66}, Color{0x494fa8}}});
  canvas.draw(box({30, 60, 92, 4}), {.fill = {sky}});
  heap(canvas, icon, {76, 60}, 3, 2, 26);
  canvas.draw(path("M 134 12 L 178 26 L 178 106 L 134 114 Z"),
              {.fill = {ice, sky, blue}, .edge = line, .shadow = below});
  canvas.draw(circle({157, 66}, 12), {.fill = {butter, gold}, .edge = {2, amber}});
  heap(canvas, icon, {90, 120}, 5, 3, 38);
}

void mountain(Canvas& canvas, Icon icon) {
  canvas.draw(circle({95, 66}, 40), {.shadow = {.blur = 26, .color = butter}});
  heap(canvas, icon, {95, 121}, 5, 4, 43);
  canvas.icon("👑", {95, 17}, 32, {.degrees = -6, .edge = {2}, .shadow = {.blur = 3, .drop = 1}});
  decor::sparkles(canvas, {{{22, 40}, 13}, {{170, 34}, 15}, {{150, 8}, 8}});
}

Picture pile(const std::string& kind, int step, Icon icon) {
  constexpr void (*piles[])(Canvas&, Icon) = {handful, pouch, chest, bag, safe, mountain};
  return {"shop" + kind + "_" + std::to_string(step) + ".png", pileWidth, pileHeight,
          [=](Canvas& canvas) { piles[step - 1](canvas, icon); }};
}

Picture stickers(const std::string& file, const std::vector<decor::Sticker>& all) {
  return {file, pileWidth, pileHeight, [=](Canvas& canvas) {
            for (const auto& [emoji, centre, size, degrees] : all)
              canvas.icon(emoji, centre, size, {.degrees = degrees, .edge = {3}, .shadow = {.blur = 4, .drop = 2}});
          }};
}

// Coupons

void voucher(Canvas& canvas) {
  std::string outline =
      "M 24 8 L 776 8 C 786 8 792 14 792 24 L 792 135 C 766 135 766 195 792 195 L 792 306 "
      "C 792 316 786 322 776 322 L 24 322 C 14 322 8 316 8 306 L 8 195 C 34 195 34 135 8 135 "
      "L 8 24 C 8 14 14 8 24 8 Z";
  const Shape ticket = path(outline);
  canvas.draw(ticket, {.fill = {white, cream}, .edge = {3, white}, .shadow = {.blur = 8, .drop = 4}});
  canvas.inside(ticket, [&] {
    canvas.draw(box({0, 0, 236, 330}), {.fill = {pink, rose, cerise}});
    for (int i = 0; i < 14; ++i) canvas.draw(box({233, 14.0 + i * 22, 5, 12}, 2), {.fill = {white}});
  });
  canvas.icon("🎟️", {124, 118}, 124, {.degrees = -12, .edge = {5}, .shadow = {.blur = 8, .drop = 4}});
  canvas.icon("🎁", {172, 206}, 78, {.degrees = 8, .edge = {4}, .shadow = {.blur = 6, .drop = 3}});
  panels::title(canvas, "COUPON", 34, {120, 284});
  panels::caption(canvas, "쿠폰으로 선물 받기", 32, {514, 56}, cerise);
  canvas.draw(box({270, 86, 488, 3}), {.fill = {pink}});
}

const Pictures shop("UI_Resources/Image_UI_CashGold",
                    {{"page.png", 960, 640, page},
                     {"tab.png", 186, 62, tab},
                     {"tab_off.png", 186, 62, otherTab},
                     cardPicture("card_cash.png", Color{0x5a7cf0}, Color{0x3c3f9e}),
                     cardPicture("card_gold.png", Color{0xf08a2c}, Color{0xb8541e}),
                     cardPicture("card_clean.png", Color{0x2fa08e}, Color{0x1d5f6b}),
                     cardPicture("card_jobs.png", Color{0xd84c8e}, Color{0x96286c}),
                     icons::picture("cash.png", 38, icons::gem),
                     {"bonus.png", 80, 80, bonus},
                     cardPicture("card_first.png", rose, cerise, true),
                     {"first_sparkles.png", width, height, firstSparkles},
                     {"voucher.png", 800, 330, voucher},
                     panels::keyPicture("coupon_ok.png", 160, 72, panels::golden)});

const Pictures cashPiles("UI_Resources/Image_UI_CashGold",
                         {pile("cash", 1, icons::gem), pile("cash", 2, icons::gem), pile("cash", 3, icons::gem),
                          pile("cash", 4, icons::gem), pile("cash", 5, icons::gem), pile("cash", 6, icons::gem)});
const Pictures goldPiles("UI_Resources/Image_UI_CashGold",
                         {pile("gold", 1, icons::coin), pile("gold", 2, icons::coin), pile("gold", 3, icons::coin),
                          pile("gold", 4, icons::coin), pile("gold", 5, icons::coin), pile("gold", 6, icons::coin)});
const Pictures jobRequests("UI_Resources/Image_UI_CashGold",
                           {stickers("shopjobs_1.png",
                                     {{"📋", {74, 62}, 96, -8}, {"🙋", {136, 74}, 74, 4}, {"✨", {146, 22}, 30}})});

/// Pictures of the cleaner, for the shop and for the pop-up that asks whether the player wants to buy.
std::vector<Picture> cleaners() {
  const std::pair<std::string, std::vector<decor::Sticker>> all[] = {
      {"1", {{"🧹", {95, 62}, 92, 8}, {"✨", {150, 32}, 34}}},
      {"3", {{"🧹", {74, 60}, 92, -8}, {"🧽", {134, 78}, 62, 10}, {"✨", {140, 26}, 34}}},
      {"7",
       {{"🧹", {58, 56}, 88, -14}, {"🪣", {128, 70}, 78, 6}, {"🧽", {84, 92}, 48, -6}, {"✨", {160, 22}, 32}}},
      {"30",
       {{"🧹", {46, 54}, 84, -16},
        {"🫧", {150, 34}, 56},
        {"🪣", {126, 76}, 74, 8},
        {"🧽", {78, 92}, 46, -8},
        {"🧼", {164, 96}, 40, 10},
        {"✨", {94, 22}, 36}}}};
  std::vector<Picture> pictures;
  for (const auto& [days, tools] : all)
    for (const std::string& file : {"shopIcon_clean_" + days + "-hd.png", "popupIcon_clean_" + days + "day-hd.png"})
      pictures.push_back(stickers(file, tools));
  return pictures;
}
const Pictures cleaning("UI_Resources/Image_UI_CashGold", cleaners());

/// The ribbons on the packs of cash that come with presents.
std::vector<Picture> presentRibbons() {
  std::vector<Picture> ribbons{ribbon("month_bonus_first-hd.png", "첫 구매 선물", rose, cerise)};
  for (const char step : {'1', '2', '3', '4', '5', '6'})
    ribbons.push_back(ribbon(std::string("month_bonus_0") + step + "-hd.png", "이달의 선물", violet, plum));
  return ribbons;
}
const Pictures ribbons("UI_Resources/Image_UI_CashGold", presentRibbons());

}  // namespace
