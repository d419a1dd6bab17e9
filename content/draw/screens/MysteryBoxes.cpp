#include "content/draw/screens/MysteryBoxes.h"

#include <array>
#include <cmath>
#include <numbers>

#include "content/draw/Emblem.h"
#include "content/draw/screens/Decor.h"
#include "content/draw/screens/Panels.h"

// The boxes with a surprise, as the HUD and the shop offer them, and how one of them opens. Their numbers are those
// of the table.

using namespace palette;
using namespace shapes;
using mysteryBox::Kind;
using mysteryBox::Lid;

namespace {

constexpr Edge line{2.5, Color{0x5a2670}};

struct Cloth {
  const char* sign;
  Color light, middle, dark;
};
constexpr std::array cloths{Cloth{"🎓", Color{0xb7d6ff}, sky, blue}, Cloth{"🪴", Color{0xc9f7df}, mint, teal},
                            Cloth{"👗", Color{0xffc4de}, pink, rose}};

void bow(Canvas& canvas, Point centre) {
  canvas.placed(centre, 1, [&] {
    for (const double side : {-1.0, 1.0}) {
      const auto x = [side](double x) { return std::to_string(side * x) + " "; };
      canvas.draw(path("M 0 0 L " + x(30) + "18 L " + x(20) + "20 L " + x(18) + "30 Z"),
                  {.fill = {gold, amber}, .edge = {2, line.color}});
      canvas.draw(
          path("M 0 0 C " + x(16) + "-34 " + x(56) + "-26 " + x(44) + "-4 C " + x(50) + "14 " + x(18) + "12 0 0 Z"),
          {.fill = {butter, gold}, .edge = {2, line.color}, .gloss = 3});
    }
    canvas.draw(circle({0, -1}, 9), {.fill = {cream, gold}, .edge = {2, line.color}, .gloss = 2});
  });
}

/// The opening of the box, seen from slightly above.
Shape rim(double width, double height) {
  return tilted(circle({0, 0}, 50), {100, 96}, {width / 100, 0}, {0, height / 100});
}

void light(Canvas& canvas, double strength) {
  const double reach = 104 * strength * strength;
  canvas.draw(polygon({{46, 98}, {154, 98}, {154 + reach * 0.42, 98 - reach}, {46 - reach * 0.42, 98 - reach}}),
              {.fill = {butter.faded(0), butter.faded(0.85 * strength), white.faded(strength)}});
  for (const double lean : {-34.0, -12.0, 12.0, 34.0})
    canvas.draw(turned(polygon({{94, 98}, {106, 98}, {112, 98 - reach}, {88, 98 - reach}}), {100, 98}, lean),
                {.fill = {white.faded(0), white.faded(0.65 * strength)}});
}

void body(Canvas& canvas, const Cloth& cloth, double brightness) {
  const Shape front = path("M 42 94 L 158 94 L 152 166 C 152 172 148 176 142 176 L 58 176 C 52 176 48 172 48 166 Z");
  // Presents have no shadow here, because they are an emblem, and Canvas::icon() can add one.
  const Shadow below = cloth.sign ? Shadow{.blur = 8, .drop = 5} : Shadow{};
  canvas.draw(front, {.fill = {cloth.middle, cloth.dark}, .edge = line, .shadow = below});
  canvas.inside(front, [&] {
    for (const double x : {62, 138})
      for (const double y : {112, 138, 164})
        canvas.draw(star({x, y + (x > 100 ? 0 : 3)}, 7), {.fill = {white.faded(0.45)}});
    canvas.draw(box({88, 90, 24, 90}), {.fill = {butter, gold, amber}});
  });
  if (cloth.sign) {
    canvas.draw(circle({100, 138}, 25),
                {.fill = {white, cream}, .edge = {3, gold}, .shadow = {.blur = 3, .drop = 1}});
    canvas.icon(cloth.sign, {100, 138}, 35);
  }
  canvas.draw(rim(118, 22),
              {.fill = {cloth.dark.mixed(butter, brightness), line.color.mixed(white, brightness)}, .edge = line});
}

/// The lid. Its middle is at the origin.
void lid(Canvas& canvas, const Cloth& cloth) {
  const Shape shape = box({-66, -15, 132, 32}, 9);
  canvas.draw(shape, {.fill = {cloth.light, cloth.middle, cloth.dark}, .edge = line, .gloss = 4});
  canvas.inside(shape, [&] { canvas.draw(box({-13, -20, 26, 40}), {.fill = {butter, gold}}); });
  bow(canvas, {0, -18});
}

/// A box that the shop offers. `left` and `right` are emojis that stick out from behind it and show what is special
/// about it. There are no rays or sparkles, because the game darkens the picture while the box isn't available yet.
struct Offer {
  int number;
  Kind kind;
  const char *left, *right;
};
constexpr std::array offers{
    Offer{1, mysteryBox::licences, "✂️", "📒"},   Offer{2, mysteryBox::licences, "💈", "🌈"},
    Offer{7, mysteryBox::licences, "💄", "💅"},        Offer{8, mysteryBox::licences, "🧖", "🌴"},
    Offer{3, mysteryBox::furniture, "🌷", "🕰️"}, Offer{4, mysteryBox::furniture, "🧸", "🐠"},
    Offer{9, mysteryBox::furniture, "🎹", "⛲"},       Offer{5, mysteryBox::clothes, "👟", "👒"},
    Offer{6, mysteryBox::clothes, "🥿", "🎩"},      Offer{10, mysteryBox::clothes, "👠", "👑"}};

void offered(Canvas& canvas, const Offer& offer) {
  canvas.icon(offer.left, {42, 66}, 54, {.degrees = -18, .edge = {4}});
  canvas.icon(offer.right, {158, 64}, 54, {.degrees = 16, .edge = {4}});
  canvas.placed({8, 18}, 0.92, [&] { mysteryBox::draw(canvas, offer.kind); });
}

std::vector<Picture> pictures() {
  std::vector<Picture> pictures;
  for (const Offer& offer : offers) {
    const std::string name = "box_" + std::to_string(offer.number);
    pictures.push_back({name + ".png", 200, 200, [=](Canvas& canvas) { offered(canvas, offer); }});
    pictures.push_back({name + "_small.png", 92, 92, [=](Canvas& canvas) {
                          panels::knob(canvas, {46, 44}, 39, panels::pale);
                          canvas.placed({-4, -9}, 0.5, [&] { mysteryBox::draw(canvas, offer.kind); });
                        }});
  }
  return pictures;
}

/// The box shakes, light comes through the gaps, and the lid jumps up. The last two frames are repeated until the
/// prize has arrived.
void opening(Canvas& canvas, Kind kind, int frame) {
  constexpr std::array lids{Lid{},           Lid{5, -4, 0.2},  Lid{1, 0, 0.15},  Lid{10, 5, 0.4},
                            Lid{4, -3, 0.4}, Lid{26, 8, 0.75}, Lid{46, 17, 1.0}, Lid{49, 20, 0.93}};
  canvas.placed({20, 48}, 1.5, [&] { mysteryBox::draw(canvas, kind, lids[static_cast<size_t>(frame)]); });
  if (frame < 5) return;
  const double turn = frame % 2 * 14;
  decor::sparkles(canvas, {{{70 - turn, 120}, 14 + turn / 2},
                           {{124, 66 - turn}, 20 - turn / 2},
                           {{200 + turn, 92}, 12 + turn / 2},
                           {{262, 150 + turn}, 18 - turn / 2}});
}

Picture openingOf(const std::string& file, Kind kind) {
  return film(file, {8, 8, 340, 340}, [=](Canvas& canvas, int frame) { opening(canvas, kind, frame); });
}

/// An open box, with the lid leaning against it. The game shows what comes out.
Picture emptied(const std::string& file, Kind kind) {
  return {file, 420, 300, [=](Canvas& canvas) {
            canvas.placed({85, 50}, 1.25, [&] {
              const Cloth& cloth = cloths[kind];
              canvas.tilted({186, 122}, {0.34, 0.94}, {-0.94, 0.34}, [&] { lid(canvas, cloth); });
              body(canvas, cloth, 1);
              light(canvas, 1);
            });
          }};
}

/// A present. It has no sign, unlike the other boxes, because its content is no secret.
void present(Canvas& canvas) {
  constexpr Cloth paper{nullptr, lilac, lavender, violet};
  canvas.placed({-29, -38}, 0.93, [&] {
    body(canvas, paper, 0);
    canvas.placed({100, 88}, 1, [&] { lid(canvas, paper); });
  });
}

const Emblem emblem("🎁", present);

const Pictures offeredBoxes("Mysterybox", pictures(), Home::server);
const Pictures openedBoxes("UI_Resources/Image_UI_Mysterybox",
                           {openingOf("MBox1_ani.png", mysteryBox::licences),
                            openingOf("MBox2_ani.png", mysteryBox::furniture),
                            openingOf("MBox3_ani.png", mysteryBox::clothes),
                            emptied("open1.png", mysteryBox::licences), emptied("open2.png", mysteryBox::furniture),
                            emptied("open3.png", mysteryBox::clothes)});

}  // namespace

void mysteryBox::draw(Canvas& canvas, Kind kind, const Lid& up) {
  const Cloth& cloth = cloths[kind];
  body(canvas, cloth, up.light);
  if (up.light > 0) light(canvas, up.light);
  const double angle = up.degrees * std::numbers::pi / 180;
  canvas.tilted({100 + up.height * 0.5, 88 - up.height}, {std::cos(angle), std::sin(angle)},
                {-std::sin(angle), std::cos(angle)}, [&] { lid(canvas, cloth); });
}
