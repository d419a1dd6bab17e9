#include <utility>

#include "content/draw/furniture/Portraits.h"
#include "content/draw/screens/Decor.h"
#include "content/draw/screens/People.h"

namespace {

using namespace palette;
using namespace shapes;

/// The y coordinate at which the street begins. The lower part has few details, because the game shows the loading
/// messages there.
constexpr double street = 456;
/// The numbers of furniture that the player can also buy.
constexpr int tulips = 6007, heartTree = 6019;

void backdrop(Canvas& canvas) {
  canvas.draw(box({0, 0, 960, street}), {.fill = {iris, orchid, pink, peach}});
  constexpr Point sun{480, 160};
  decor::rays(canvas, sun);
  canvas.draw(circle(sun, 160), {.shadow = {150, white.faded(0.75)}});
}

void cloud(Canvas& canvas, Point at, double size) {
  const Shape puffs = joined({circle(at, size), circle({at.x - size * 1.1, at.y + size * 0.4}, size * 0.65),
                              circle({at.x + size * 1.15, at.y + size * 0.3}, size * 0.75),
                              box({at.x - size * 1.75, at.y + size * 0.3, size * 3.65, size * 0.75}, size * 0.4)});
  canvas.draw(puffs, {.fill = {white, blush}, .shadow = {14, violet.faded(0.25), 6}});
}

void house(Canvas& canvas, double x, double top, Color wall, Color roof) {
  constexpr double width = 125;
  canvas.draw(polygon({{x - 10, top}, {x + width / 2, top - 58}, {x + width + 10, top}}),
              {.fill = {roof}, .edge = {3, roof}});
  canvas.draw(box({x, top, width, street - top}), {.fill = {wall}});
  for (const double left : {x + 22, x + 73})
    for (const double y : {top + 20, top + 76})
      canvas.draw(box({left, y, 30, 36}, 8), {.fill = {cream, butter}, .edge = {3}});
}

void hedge(Canvas& canvas, double left) {
  std::vector<Shape> leaves{box({left, street - 26, 190, 26})};
  for (int i = 0; i < 6; ++i) leaves.push_back(circle({left + 5 + i * 36, street - 26.0 - i % 2 * 7}, 24));
  canvas.inside(box({0, 0, 960, street}), [&] { canvas.draw(joined(leaves), {.fill = {mint, teal}, .gloss = 4}); });
  for (int i = 0; i < 6; ++i) canvas.icon("🌸", {left + 8 + i * 35, street - 18.0 - i % 2 * 16}, 17);
}

/// The pavement in front of the shop, with a carpet that leads to the door.
void ground(Canvas& canvas) {
  constexpr double middle = 480, below = 640;
  canvas.draw(box({0, street, 960, below - street}), {.fill = {blush, Color{0xf3c6ec}, lavender}});
  for (const double y : {478, 506, 542, 588}) canvas.draw(box({0, y, 960, 2}), {.fill = {white.faded(0.5)}});
  for (int i = -9; i <= 9; ++i)
    canvas.draw(polygon({{middle + i * 62, street}, {middle + i * 110.0, below}, {middle + i * 110.0 + 3, below}}),
                {.fill = {white.faded(0.5)}});
  canvas.draw(
      polygon({{423, street}, {537, street}, {650, below}, {310, below}}),
      {.fill = {pink, blush}, .edge = {4, white}, .shadow = {.blur = 8, .color = plum.faded(0.3), .drop = 3}});
  canvas.draw(polygon({{433, street}, {527, street}, {628, below}, {332, below}}), {.fill = {rose, pink}});
  canvas.draw(box({0, street, 960, 9}), {.fill = {white, blush}});
}

/// A folding sign that stands on the pavement.
void board(Canvas& canvas, Point foot) {
  canvas.placed(foot, 1, [&] {
    canvas.draw(tilted(circle({0, 0}, 50), {6, 0}, {1.1, 0}, {0, 0.2}), {.fill = {plum.faded(0.25)}});
    canvas.draw(polygon({{-30, -118}, {38, -118}, {56, -6}, {-22, -6}}), {.fill = {chestnut}, .edge = {3, plum}});
    canvas.draw(polygon({{-34, -122}, {34, -122}, {46, 0}, {-46, 0}}), {.fill = {butter, gold}, .edge = {3, plum}});
    canvas.draw(polygon({{-26, -113}, {26, -113}, {35, -12}, {-35, -12}}), {.fill = {violet, plum}});
    canvas.icon("✂️", {0, -76}, 48, {.degrees = 16, .edge = {2}});
    canvas.draw(lettering("OPEN", 21, {0, -29}), {.fill = {white}});
  });
}

void awning(Canvas& canvas, Color light, Color dark) {
  constexpr int stripes = 13;
  constexpr double top = 236, bottom = 290, upper = 560.0 / stripes, lower = 620.0 / stripes;
  std::vector<Shape> cloth;
  for (int i = 0; i < stripes; ++i) {
    const double x = 200 + i * upper;
    const double hem = 170 + i * lower;
    cloth.push_back(joined({polygon({{x, top}, {x + upper, top}, {hem + lower, bottom}, {hem, bottom}}),
                            box({hem, bottom - lower / 2, lower, lower}, lower / 2)}));
  }
  canvas.draw(joined(cloth), {.edge = {4, plum}, .shadow = {.blur = 14, .drop = 10}});
  for (int i = 0; i < stripes; ++i) {
    canvas.draw(cloth[i], {.fill = i % 2 ? std::vector<Color>{white, blush} : std::vector<Color>{light, dark}});
  }
}

void window(Canvas& canvas, Box frame, const std::vector<decor::Sticker>& goods) {
  const Shape pane = box(frame, 12);
  canvas.draw(pane, {.fill = {cream, peach}, .edge = {8, white}, .shadow = {.blur = 6, .drop = 2}});
  canvas.inside(pane, [&] {
    canvas.draw(box({frame.x, frame.y + frame.height - 13, frame.width, 13}), {.fill = {pink, lavender}});
    for (const auto& [emoji, centre, size, degrees] : goods)
      canvas.icon(emoji, {frame.x + centre.x, frame.y + centre.y}, size, {.shadow = {.blur = 5, .drop = 2}});
    for (const auto& [x, width] : {std::pair{40.0, 20.0}, {70.0, 7.0}})
      canvas.draw(turned(box({frame.x + x, frame.y - 40, width, 200}), {frame.x, frame.y}, 25),
                  {.fill = {white.faded(0.4)}});
  });
}

/// The shop. `light` and `dark` are the colours of its awning.
void shop(Canvas& canvas, Color light, Color dark) {
  canvas.draw(box({205, 180, 550, street - 180}, 14),
              {.fill = {white, blush, pink}, .edge = {4, plum}, .shadow = {.blur = 20, .drop = 4}});
  canvas.draw(box({205, 437, 550, 19}), {.fill = {lavender, violet}});
  window(canvas, {229, 318, 178, 106}, {{"👗", {42, 52}, 78}, {"👜", {100, 64}, 54}, {"👠", {149, 69}, 44}});
  window(canvas, {553, 318, 178, 106}, {{"🧴", {32, 61}, 60}, {"👒", {89, 66}, 52}, {"🛍️", {145, 62}, 58}});
  canvas.draw(box({431, 322, 98, street - 322}, 16), {.fill = {lavender, violet}, .edge = {4, plum}});
  canvas.draw(box({445, 336, 70, 76}, 10), {.fill = {ice, sky}, .edge = {4, white}});
  canvas.icon("🎀", {480, 374}, 46, {.shadow = {.blur = 4, .drop = 2}});
  canvas.draw(circle({514, 431}, 5), {.fill = {gold}, .edge = {2, plum}});
  awning(canvas, light, dark);
}

void soapBubble(Canvas& canvas, const decor::Spot& spot) {
  const auto [centre, radius] = spot;
  canvas.draw(circle(centre, radius), {.fill = {white.faded(0.15), ice.faded(0.5)}, .edge = {1, white.faded(0.8)}});
  canvas.draw(circle({centre.x - radius * 0.35, centre.y - radius * 0.4}, radius * 0.2), {.fill = {white}});
}

void name(Canvas& canvas) {
  constexpr Point centre{480, 124};
  const Shape name = turned(text("Prismelle", "Leckerli One 166px", centre), centre, -3);
  canvas.draw(name, {.edge = {18, plum}, .shadow = {.blur = 18, .drop = 10}});
  canvas.draw(name, {.edge = {10, white}});
  canvas.draw(name, {.fill = {rose, rose, orchid, violet, blue}, .across = true, .gloss = 5});
}

void ribbon(Canvas& canvas, const std::string& words) {
  for (const int side : {-1, 1}) {
    const auto x = [side](double away) { return 480 + side * away; };
    canvas.draw(polygon({{x(150), 224}, {x(222), 224}, {x(204), 244}, {x(222), 264}, {x(150), 264}}),
                {.fill = {gold, amber}, .edge = {3, plum}});
  }
  canvas.draw(box({298, 213, 364, 44}, 12),
              {.fill = {butter, gold}, .edge = {3, plum}, .shadow = {.blur = 8, .drop = 4}, .gloss = 3});
  canvas.draw(lettering(words, 25, {480, 235}), {.fill = {plum}});
}

const std::vector<decor::Spot> soapBubbles{{{36, 290}, 17},  {{120, 285}, 11}, {{78, 262}, 8},
                                           {{930, 290}, 15}, {{846, 296}, 19}, {{886, 268}, 9}};
const std::vector<decor::Spot> sparkles{{{150, 66}, 30}, {{186, 38}, 13}, {{818, 186}, 26},
                                        {{700, 48}, 20}, {{884, 84}, 15}, {{70, 120}, 13}};

/// The guide in front of the shop, down to her waist.
void hostess(Canvas& canvas) {
  canvas.placed({-8, 300}, 1.06, [&] { people::smiling(canvas, {.waves = true}); });
}

void neighbours(Canvas& canvas) {
  house(canvas, -30, 300, blush, lavender);
  house(canvas, 95, 330, lilac, pink);
  house(canvas, 745, 322, peach, pink);
  house(canvas, 865, 295, lilac, lavender);
  hedge(canvas, 12);
  hedge(canvas, 758);
}

void surroundings(Canvas& canvas) {
  backdrop(canvas);
  cloud(canvas, {95, 205}, 34);
  cloud(canvas, {872, 212}, 38);
  neighbours(canvas);
  ground(canvas);
}

void title(Canvas& canvas) {
  surroundings(canvas);
  shop(canvas, pink, rose);
  showPiece(canvas, heartTree, {772, 318, 110, 186});
  board(canvas, {896, 548});
  showPiece(canvas, tulips, {726, 448, 120, 110});
  hostess(canvas);
  for (const decor::Spot& spot : soapBubbles) soapBubble(canvas, spot);
  name(canvas);
  ribbon(canvas, "두근두근 나만의 뷰티 패션 샵");
  decor::sparkles(canvas, sparkles);
}

/// Shown while a friend's shop is being loaded: two people wait in front of it.
void visit(Canvas& canvas) {
  surroundings(canvas);
  shop(canvas, mint, teal);
  for (const double x : {204.0, 657.0}) showPiece(canvas, tulips, {x, 436, 120, 110});
  canvas.placed({-8, 300}, 1.06, [&] { people::smiling(canvas, people::catherine); });
  people::Look host = people::black;
  host.waves = true;
  canvas.placed({706, 300}, 1.06, [&] { people::smiling(canvas, host); });
  for (const decor::Spot& spot : soapBubbles) soapBubble(canvas, spot);
  decor::goldLetters(canvas, "어서 오세요!", 104, {480, 122});
  ribbon(canvas, "친구가 기다리고 있어요");
  decor::stickers(canvas, {{"💌", {150, 130}, 92, -14}, {"💐", {812, 128}, 96, 12}});
  decor::sparkles(canvas, sparkles);
}

const Pictures titles("Intro/phone", {{"intro_back-hd.png", 960, 640, title}});
const Pictures visits("UI_Resources", {{"loading-hd.png", 960, 640, visit}});

}  // namespace
