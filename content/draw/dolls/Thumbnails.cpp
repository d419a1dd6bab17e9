#include "content/draw/dolls/Thumbnails.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <map>
#include <numbers>

#include "content/draw/dolls/Busts.h"
#include "content/draw/dolls/Sewing.h"

using namespace dolls;
using namespace palette;
using namespace shapes;

// The pictures of clothes, hair and faces in the dressing shop. Most of them use the same drawings as the dolls, but
// larger and laid out flat. Each file has the same name as the sheet of the doll.
namespace {

constexpr int size = 136;

/// Draws a sleeve that hangs from `joint`, turned by `degrees`.
void limb(Canvas& canvas, Point joint, double degrees, const std::function<void()>& drawing) {
  const double turn = degrees * std::numbers::pi / 180;
  canvas.tilted(joint, {std::cos(turn), std::sin(turn)}, {-std::sin(turn), std::cos(turn)}, drawing);
}

void lay(Canvas& canvas, const BottomLook& look) {
  for (const double side : {-1, 1}) {
    const Point hip{4.1 * side, bones::hipDrop};
    canvas.placed({hip.x, hip.y + bones::thigh}, 1, [&] { draw(canvas, look, shin, 0); });
    canvas.placed(hip, 1, [&] { draw(canvas, look, thigh, 0); });
  }
  draw(canvas, look, hips, front);
}

void lay(Canvas& canvas, const TopLook& look) {
  constexpr double spread = 24;
  for (const double side : {-1, 1})
    limb(canvas, {8 * side, -bones::shoulders}, -spread * side, [&] {
      canvas.placed({0, bones::upperArm}, 1, [&] { draw(canvas, look, forearm, 0); });
      draw(canvas, look, upperArm, 0);
    });
  draw(canvas, look, chest, front);
}

void wholeTop(Canvas& canvas, const TopLook& look) {
  const auto below = std::ranges::find(bottomLooks(), look.bottom, &BottomLook::type);
  if (!look.bottom || below == bottomLooks().end()) {
    canvas.placed({size / 2.0, 100}, 3.15, [&] { lay(canvas, look); });
    return;
  }
  canvas.placed({size / 2.0, 72}, 2.38, [&] {
    lay(canvas, *below);
    lay(canvas, look);
  });
}

/// Trousers in one piece. Those of a doll are divided at the joints.
void trousers(Canvas& canvas, const BottomLook& look) {
  const bool isShort = look.cut == Bottom::shorts;
  const double hem = isShort ? 15 : 26, outer = look.cut == Bottom::wide ? 11.5 : isShort ? 10.5 : 9.6;
  const Shape cloth = outline("M", -7.4, 0, "L", 7.4, 0, "C", 8.6, 4, 9, 8, outer, hem, "L", 1.7, hem, "L", 0.2, 10.5,
                              "L", -0.2, 10.5, "L", -1.7, hem, "L", -outer, hem, "C", -9, 8, -8.6, 4, -7.4, 0, "Z");
  const Edge stitch{0.35, shaded(look.cloth, 0.68)};
  canvas.draw(cloth, sewn(look.cloth));
  print(canvas, cloth, look.pattern, look.accent);
  canvas.inside(cloth, [&] {
    for (const double side : {-1.0, 1.0}) {
      canvas.draw(outline("M", side * 5.6, hem - 3, "C", side * 5.4, 16, side * 5, 11, side * 4.4, 8),
                  {.edge = {0.7, white.faded(0.35)}});
      canvas.draw(outline("M", side * 4.2, 2.6, "C", side * 4.6, 5.4, side * 6.5, 6.2, side * 9, 6),
                  {.edge = stitch});
    }
    canvas.draw(box({-12, 0, 24, 2.6}), {.fill = {shaded(look.cloth, 0.8)}});
    canvas.draw(box({-12, hem - 2.2, 24, 3}), {.fill = {look.cloth.mixed(white, 0.3)}});
    canvas.draw(outline("M", 0, 2.6, "L", 0, 10.5), {.edge = stitch});
    canvas.draw(outline("M", 1.8, 2.6, "C", 1.8, 6, 1.6, 7.4, 0, 8.2), {.edge = stitch});
  });
  canvas.draw(circle({0, 1.3}, 0.8), {.fill = {gold}, .edge = {0.3, umber}});
}

void bottom(Canvas& canvas, const BottomLook& look) {
  constexpr Bottom withLegs[] = {Bottom::trousers, Bottom::wide, Bottom::shorts};
  if (std::ranges::count(withLegs, look.cut)) {
    const bool isShort = look.cut == Bottom::shorts;
    return canvas.placed({size / 2.0, isShort ? 36.0 : 17.0}, isShort ? 4.4 : 3.9, [&] { trousers(canvas, look); });
  }
  const bool isLong = look.cut == Bottom::gown;
  canvas.placed({size / 2.0, isLong ? 26.0 : 36.0}, isLong ? 3.9 : 4.5, [&] { lay(canvas, look); });
}

// On a doll, shoes are so small that only their colours can be seen, so they are drawn anew here.

constexpr Edge seam{2.5, umber};

Style leather(Color color) { return {.fill = {color.mixed(white, 0.25), color}, .edge = seam}; }

void sneaker(Canvas& canvas, const ShoeLook& look) {
  const Shape whole = path("M 5 42 C 3 28 3 14 9 6 C 14 9 20 10 26 7 C 32 20 44 23 56 25 C 68 27 74 32 74 42 Z");
  canvas.draw(whole, leather(look.leather));
  canvas.inside(whole, [&] {
    canvas.draw(circle({74, 44}, 17), {.fill = {white}, .edge = {1.2, umber}});
    canvas.draw(path("M 6 22 L 22 40 L 31 40 L 9 14 Z"), {.fill = {look.accent}});
  });
  for (const double x : {30.0, 38.0, 46.0})
    canvas.draw(path("M " + std::to_string(x) + " 28 L " + std::to_string(x + 5) + " 17"), {.edge = {2, white}});
  canvas.draw(box({2, 40, 75, 11}, 5), {.fill = {white, look.accent.mixed(white, 0.5)}, .edge = seam});
}

void loafer(Canvas& canvas, const ShoeLook& look) {
  const Shape whole = path("M 5 46 C 3 34 3 22 8 13 C 18 21 28 17 37 15 C 46 22 52 24 60 27 C 70 31 75 37 75 46 Z");
  canvas.draw(whole, leather(look.leather));
  canvas.inside(whole, [&] {
    canvas.draw(path("M 31 12 L 45 16 C 42 26 40 34 40 48 L 27 48 C 27 34 28 22 31 12 Z"),
                {.fill = {look.leather.mixed(umber, 0.3)}});
    canvas.draw(path("M 50 32 C 58 30 66 34 71 41"), {.edge = {1.4, white.faded(0.5)}});
  });
  canvas.draw(box({3, 44, 73, 7}, 3), {.fill = {look.accent.mixed(umber, 0.3)}, .edge = seam});
  canvas.draw(box({4, 48, 19, 6}, 2), {.fill = {umber}, .edge = {1, umber}});
}

void ballerina(Canvas& canvas, const ShoeLook& look) {
  const Shape whole = path("M 4 46 C 2 36 2 26 7 20 C 14 32 30 38 44 26 C 56 22 75 30 75 46 Z");
  canvas.draw(whole, leather(look.leather));
  canvas.draw(box({4, 44, 71, 6}, 3), {.fill = {look.leather.mixed(umber, 0.4)}, .edge = seam});
  canvas.draw(joined({polygon({{49, 27}, {37, 19}, {37, 35}}), polygon({{49, 27}, {61, 19}, {61, 35}})}),
              {.fill = {look.accent}, .edge = {2, umber}});
  canvas.draw(circle({49, 27}, 4), {.fill = {look.accent}, .edge = {2, umber}});
}

void heeled(Canvas& canvas, const ShoeLook& look) {
  canvas.draw(path("M 5 22 L 17 30 L 13 52 L 8 52 Z"), {.fill = {look.accent.mixed(umber, 0.2)}, .edge = seam});
  canvas.draw(path("M 4 24 C 2 14 5 6 10 3 C 14 18 28 33 45 33 C 60 30 76 38 76 50 L 51 50 C 34 49 22 33 4 24 Z"),
              leather(look.leather));
  canvas.draw(circle({60, 38}, 4), {.fill = {white, look.accent}, .edge = {1.6, umber}});
}

void sandal(Canvas& canvas, const ShoeLook& look) {
  const Style band = leather(look.leather);
  canvas.draw(path("M 4 46 C 2 32 3 24 6 18 L 14 20 C 12 28 12 36 14 46 Z"), band);
  const Shape ankle = tilted(circle({0, 0}, 15), {20, 16}, {1, 0}, {0, 0.42});
  for (const Edge edge : {Edge{5.5, umber}, {3, look.leather}}) canvas.draw(ankle, {.edge = edge});
  canvas.draw(circle({30, 21}, 4), {.fill = {butter, gold}, .edge = {1.8, umber}});
  canvas.draw(path("M 38 45 C 36 18 72 18 74 45 L 64 45 C 62 30 50 30 48 45 Z"), band);
  canvas.draw(box({2, 43, 75, 9}, 4), {.fill = {look.accent.mixed(white, 0.35), look.accent}, .edge = seam});
}

/// A boot with a woollen lining.
void boot(Canvas& canvas, const ShoeLook& look) {
  const Color wool = look.accent.mixed(white, 0.65);
  const Shape whole = path("M 4 8 L 34 8 C 33 22 32 34 34 43 C 40 51 62 49 64 64 L 64 72 L 3 72 C 0 58 6 38 4 8 Z");
  canvas.draw(whole, leather(look.leather.mixed(white, 0.12)));
  canvas.inside(whole, [&] {
    canvas.draw(path("M 11 18 C 11 34 9 44 9 60"), {.edge = {1.8, white.faded(0.45)}});
    canvas.draw(path("M 43 72 C 41 60 46 53 54 51"), {.edge = {1, umber.faded(0.6)}});
    canvas.draw(path("M 47 56 C 52 55 56 57 58 61"), {.edge = {1.4, white.faded(0.5)}});
  });
  canvas.draw(box({0, 67, 67, 8}, 4), {.fill = {look.leather.mixed(umber, 0.5)}, .edge = seam});
  for (const double y : {28.0, 38.0})
    canvas.draw(circle({27, y}, 2.6), {.fill = {butter, gold}, .edge = {1.2, umber}});
  std::vector<Shape> tufts{box({2, 2, 34, 12}, 5)};
  for (double x = 4; x < 38; x += 7.5) tufts.push_back(circle({x, 11}, 5.5));
  canvas.draw(joined(tufts), {.edge = seam});
  canvas.draw(joined(tufts), {.fill = {white, wool}});
}

void pair(Canvas& canvas, const ShoeLook& look) {
  const bool isBoot = look.cut == Shoe::boot;
  for (const Point corner :
       isBoot ? std::array{Point{18, 16}, Point{50, 36}} : std::array{Point{11, 22}, Point{42, 62}})
    canvas.placed(corner, isBoot ? 1.1 : 1.08, [&] {
      switch (look.cut) {
        case Shoe::sneaker: return sneaker(canvas, look);
        case Shoe::loafer: return loafer(canvas, look);
        case Shoe::ballerina: return ballerina(canvas, look);
        case Shoe::heel: return heeled(canvas, look);
        case Shoe::sandal: return sandal(canvas, look);
        case Shoe::boot: return boot(canvas, look);
      }
    });
}

void onItsOwn(Canvas& canvas, const HatLook& look) {
  const bool isWide = look.cut == Hat::straw || look.cut == Hat::wizard;
  canvas.placed({size / 2.0, isWide ? 142.0 : 168.0}, isWide ? 2.15 : 2.85, [&] { draw(canvas, look, hat, front); });
}

void headWith(Canvas& canvas, const FaceLook& look) {
  draw(canvas, woman, head, front);
  for (const Part part : {face, mouth}) draw(canvas, look, part, calm);
}

/// A woman with this face. Her hair is in a towel, as if she was having her make-up done.
void madeUp(Canvas& canvas, const FaceLook& look) {
  canvas.placed({size / 2.0, 131}, 2.62, [&] {
    headWith(canvas, look);
    const Shape towel =
        path("M -19.5 -24 C -25 -36 -17 -49 0 -49 C 17 -49 25 -36 19.5 -24 C 10 -31 -10 -31 -19.5 -24 Z");
    canvas.draw(towel, sewn(Color{0xfff4f8}));
    canvas.inside(towel, [&] {
      for (const char* fold : {"M -21 -30 C -10 -37 0 -41 10 -41", "M -22 -37 C -12 -43 -2 -45 8 -43",
                               "M 21 -28 C 19 -34 16 -38 12 -40"})
        canvas.draw(path(fold), {.edge = {0.4, lavender}});
    });
    const Shape end = path("M 9 -43 C 10 -48 19 -47 19 -41 C 18 -35 14 -33 10 -34 C 13 -37 12 -41 9 -43 Z");
    canvas.draw(end, sewn(blush, thinLine));
    canvas.inside(end, [&] { canvas.draw(path("M 20 -39 C 17 -34 13 -32 9 -33"), {.edge = {1, pink}}); });
  });
}

/// A person with this hair, as large as possible. The lower edge of the picture cuts off the shoulders.
void worn(Canvas& canvas, const HairLook& look) {
  constexpr double trial = 1.5, shoulders = 14, room = size - 6;
  constexpr Point neck{size / 2.0, 80};
  Canvas sketch(size, size);
  sketch.placed(neck, trial, [&] {
    if (!look.isMans) draw(sketch, look, hair, views + front);
    draw(sketch, look, hair, front);
  });
  const Box taken = sketch.drawn();
  const double above = (neck.y - taken.y) / trial, below = std::max((taken.height / trial) - above, shoulders);
  const double scale = std::min(room / (above + below), room * trial / taken.width);
  const double aside = (taken.x + taken.width / 2 - neck.x) / trial;
  const Bust bust = look.isMans ? Bust{man, look.type, 2, 390} : Bust{woman, look.type, 1, 20};
  canvas.placed({size / 2.0 - aside * scale, size - below * scale}, scale, [&] { drawBust(canvas, bust); });
}

void noHat(Canvas& canvas) {
  onItsOwn(canvas, *std::ranges::find(hatLooks(), Hat::straw, &HatLook::cut));
  const Shape sign = joined({circle({103, 97}, 22), path("M 88 112 L 118 82")});
  for (const Edge edge : {Edge{7, white}, {3.5, rose}}) canvas.draw(sign, {.edge = edge});
}

using Drawings = std::map<std::string, std::function<void(Canvas&)>>;

Drawings& drawings() {
  static Drawings drawings;
  return drawings;
}

template <class Look>
Pictures thumbnails(const std::vector<Look>& looks, void (*show)(Canvas&, const Look&)) {
  std::vector<Picture> all;
  for (const Look& look : looks) {
    const auto draw = [&look, show](Canvas& canvas) { show(canvas, look); };
    drawings()[sheetOf(look).name] = draw;
    all.push_back({sheetOf(look).name + ".png", size, size, draw});
  }
  return {"UI_Resources/CharacItem", all, Home::server};
}

const Pictures all[] = {thumbnails(faceLooks(), madeUp),  thumbnails(hairLooks(), worn),
                        thumbnails(topLooks(), wholeTop), thumbnails(bottomLooks(), bottom),
                        thumbnails(shoeLooks(), pair),    thumbnails(hatLooks(), onItsOwn)};

const Pictures without("UI_Resources/CharacItem", {{"hat_0.png", size, size, noHat}}, Home::server);

}  // namespace

void dolls::showGarment(Canvas& canvas, const std::string& name, Box box) {
  canvas.placed({box.x, box.y}, std::min(box.width, box.height) / size, [&] { drawings().at(name)(canvas); });
}
