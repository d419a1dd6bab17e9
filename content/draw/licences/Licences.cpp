#include "content/draw/licences/Licences.h"

#include <algorithm>

using namespace licences;
using namespace palette;
using namespace shapes;

namespace {

using enum Accent;
using enum Grade;
using dolls::happy;
using dolls::resting;
using dolls::Strewn;

constexpr Color honeySkin{0xf0b080}, bronzeSkin{0xc87c4c}, goldSkin{0xf4b054};

Motif her(int hair, int face, int top) { return hairstyle({dolls::woman, hair, face, top}); }
Motif him(int hair, int face, int top) { return hairstyle({dolls::man, hair, face, top}); }
dolls::Bust woman(int hair, int face, dolls::Mood mood = dolls::calm) { return {dolls::woman, hair, face, 0, mood}; }
dolls::Bust man(int hair, int face, dolls::Mood mood = dolls::calm) { return {dolls::man, hair, face, 0, mood}; }

constexpr Point centre{72, 74};
constexpr double radius = 64;

struct Ring {
  Color outer, middle, inner;
};
constexpr Ring rings[] = {{pink, white, white}, {blue, sky, white}, {violet, pink, butter}, {amber, gold, cream}};

void drawRing(Canvas& canvas, Grade grade) {
  const Ring& ring = rings[static_cast<int>(grade)];
  const Shape shape = circle(centre, radius - 2);
  if (grade == basic) {
    canvas.draw(shape, {.edge = {4, ring.outer.mixed(white, 0.35)}});
    canvas.draw(shape, {.edge = {2.4, white}});
    return;
  }
  canvas.draw(shape, {.edge = {7, ring.outer}});
  canvas.draw(shape, {.edge = {4.5, ring.middle}});
  canvas.draw(shape, {.edge = {1.6, ring.inner}});
}

void drawGround(Canvas& canvas, const Licence& licence) {
  static const std::vector<Color> lights[] = {{}, {white, sky}, {lilac, orchid}, {cream, butter, gold}};
  if (licence.grade == basic) canvas.draw(ground(), {.fill = {white, licence.motif.light}});
  else {
    canvas.draw(ground(), {.fill = lights[static_cast<int>(licence.grade)]});
    canvas.inside(ground(), [&] {
      for (int ray = 0; ray < 12; ++ray)
        canvas.draw(turned(polygon({centre, {centre.x - 9, -10}, {centre.x + 9, -10}}), centre, ray * 30),
                    {.fill = {white.faded(0.5)}});
    });
  }
  drawRing(canvas, licence.grade);
}

void crown(Canvas& canvas) {
  canvas.placed({72, 141}, 0.8, [&] {
    canvas.draw(polygon({{-22, 0}, {-28, -24}, {-12, -14}, {0, -32}, {12, -14}, {28, -24}, {22, 0}}),
                {.fill = {cream, gold, amber}, .edge = {2.8, umber}, .gloss = 2});
    for (const Point tip : {Point{-28, -25}, Point{0, -33}, Point{28, -25}})
      canvas.draw(circle(tip, 4.4), {.fill = {white, rose}, .edge = {1.8, umber}});
    canvas.draw(polygon({{0, -17}, {6, -10}, {0, -3}, {-6, -10}}), {.fill = {pink, rose}, .edge = {1.6, umber}});
  });
}

void medals(Canvas& canvas, int count) {
  for (int i = 0; i < count; ++i) {
    const Point at{72 + (i - (count - 1) / 2.0) * 28, 127};
    canvas.draw(star(at, 15), {.fill = {white}, .edge = {2, violet}, .shadow = {.blur = 2, .drop = 1}});
    canvas.draw(star(at, 11.5), {.fill = {cream, gold, amber}});
  }
}

void honours(Canvas& canvas, Grade grade) {
  if (grade == better) medals(canvas, 1);
  if (grade == best) medals(canvas, 2);
  if (grade == legend) crown(canvas);
  if (grade >= best)
    for (const auto& [at, size] :
         {std::pair{Point{18, 34}, 13.0}, {Point{126, 30}, 15.0}, {Point{132, 96}, 9.0}, {Point{12, 100}, 9.0}})
      canvas.draw(sparkle(at, size), {.fill = {cream, gold}, .edge = {2, white}});
}

std::vector<Picture> pictures() {
  std::vector<Picture> pictures;
  for (const Licence& licence : all()) {
    std::string number = std::to_string(licence.number);
    number.insert(0, 3 - number.size(), '0');
    pictures.push_back({"Icon_license_" + number + ".png", int(size), int(size),
                        [&licence](Canvas& canvas) { drawIcon(canvas, licence); }});
  }
  return pictures;
}

const Pictures icons("UI_Resources/Icon_License", pictures(), Home::server);

}  // namespace

Shape licences::ground() { return circle(centre, radius); }

void licences::drawIcon(Canvas& canvas, const Licence& licence) {
  const auto& [number, motif, grade] = licence;
  drawGround(canvas, licence);
  const Shape above = box({0, 0, size, centre.y});
  canvas.inside(motif.standsOut ? joined({above, ground()}) : ground(), [&] { motif.draw(canvas); });
  // The ring has to be in front of the motif, so it is drawn again. If the motif reaches beyond it at the top, only
  // the lower part is.
  const double seam = motif.standsOut ? centre.y + 8 : 0;
  canvas.inside(box({0, seam, size, size}), [&] { drawRing(canvas, grade); });
  canvas.icon(motif.tool, {120, 114}, 42, {.degrees = 14, .edge = {2.5}});
  honours(canvas, grade);
}

const Licence& licences::licence(int number) { return *std::ranges::find(all(), number, &Licence::number); }

const std::vector<Licence>& licences::all() {
  static const std::vector<Licence> all = {
      {1, her(58, 1, 218)},
      {2, him(75, 2, 390)},
      {3, her(59, 15, 568)},
      {4, him(76, 27, 48)},
      {5, her(60, 20, 346)},
      {6, her(61, 24, 234)},
      {7, him(77, 26, 389)},
      {8, her(62, 54, 375)},
      {9, him(78, 28, 391)},
      {10, her(63, 14, 299)},
      {11, her(64, 21, 657)},
      {12, him(79, 30, 239)},
      {13, her(65, 1, 20)},
      {14, him(80, 31, 655)},
      {15, her(66, 56, 570)},
      {16, her(67, 25, 627)},
      {17, makeUp(woman(221, 1), {peach, salmon, pink})},
      {18, makeUp(man(7, 27), {tan, salmon, peach, contour})},
      {19, makeUp(woman(97, 52), {Color{0x6a5078}, Color{0xa84058}, salmon})},
      {20, her(68, 52, 564)},
      {21, nails({{blush, pink}, {blush, pink}, Nail::french, Nail::french})},
      {22, nails({{orchid, violet}, {lavender, iris}, Nail::glitter, Nail::glitter})},
      {23, nails({{peach, salmon}, {peach, salmon}})},
      {24, makeUp(woman(222, 16), {orchid, cerise, pink, glitter})},
      {25, him(81, 34, 600)},
      {26, massage(woman(217, 1, resting), Strewn::leaves, lilac, "🕯️")},
      {27, massage(man(7, 2, resting), Strewn::stones, butter)},
      {28, massage(woman(97, 1, resting), Strewn::nothing, sky, "☁️")},
      {29, pressed(man(13, 2, happy), false)},
      {30, pressed(woman(190, 1, resting), true)},
      {31, tanning(woman(24, 1), {honeySkin, "☀️"})},
      {32, tanning(man(51, 2), {bronzeSkin, "🌴"})},
      {33, tanning(woman(14, 1), {goldSkin, "✨"})},
      {34, tanning(woman(58, 1), {honeySkin, "💨"})},
      {35, footBath({cream, peach, "🥥", "🌴"})},
      {36, footBath({mint, teal, "🌿", "🧊"})},
      {37, footBath({blush, pink, "🌹", "🕯️"})},
      {38, spa(man(118, 2, happy), {ice, sky, "🪨", "♨️"})},
      {39, spa(woman(38, 1, resting), {Color{0xd4f0a8}, Color{0x88c468}, "🍃", "🍵"})},
      {40, spa(woman(191, 1, happy), {white, cream, "🫧", "🥛"})},
      {41, henna(Henna::blossom)},
      {42, henna(Henna::butterfly)},
      {43, henna(Henna::dragon)},
      {44, henna(Henna::vine)},
      {45, spa(woman(97, 1, resting), {lavender, iris, "⭐", "🌙"})},
      {46, her(69, 1, 644)},
      {47, him(82, 6, 367)},
      {48, makeUp(woman(69, 14), {peach, coral, coral, redDots})},
      {49, nails({{salmon, coral}, {peach, peach}})},
      {50, him(83, 42, 367)},
      {51, her(70, 54, 299), better},
      {52, him(84, 28, 589), better},
      {53, her(71, 56, 20), better},
      {54, her(72, 16, 627), best},
      {55, him(93, 44, 367), best},
      {56, her(87, 17, 299), legend},
      {57, him(95, 34, 589), legend},
      {58, her(88, 16, 375), legend},
      {59, makeUp(woman(87, 16), {iris, cerise, pink, Accent::stars}), legend},
      {60, nails({{sky, violet}, {pink, rose}, Nail::gem, Nail::gem}), legend},
      {61, her(89, 25, 375)},
      {62, her(90, 20, 299)},
      {63, her(91, 55, 234)},
      {64, him(96, 26, 391)},
      {65, her(92, 52, 627)},
      {66, him(104, 39, 51)},
      {67, makeUp(woman(186, 15), {gold, coral, salmon, sun})},
      {68, makeUp(woman(236, 24), {lavender, orchid, lilac, moon})},
      {69, nails({{pink, rose}, {white, blush}, Nail::plain, Nail::heart})},
      {70, nails({{iris, violet}, {plum, violet}, Nail::plain, Nail::star})},
  };
  return all;
}
