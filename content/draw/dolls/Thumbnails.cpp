#include "content/draw/dolls/Thumbnails.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <numbers>

#include "content/draw/dolls/Sewing.h"

using namespace dolls;
using namespace palette;
using namespace shapes;

// What the dressing shop shows of everything that can be worn: the very drawing that dolls wear, but larger, laid out
// as on a table. Each bears the name of the doll's own sheet.
namespace {

constexpr int size = 136;

/// Hangs from its joint, that far from straight down.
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

void bottom(Canvas& canvas, const BottomLook& look) {
  const bool isLong = look.cut == Bottom::gown || look.cut == Bottom::trousers || look.cut == Bottom::wide;
  canvas.placed({size / 2.0, isLong ? 26.0 : 36.0}, isLong ? 3.9 : 4.5, [&] { lay(canvas, look); });
}

/// A doll's trousers hide what joins its boots' shafts and feet; here they are of one piece.
void boot(Canvas& canvas, const ShoeLook& look) {
  const Edge seam{2.5, umber};
  const Color leather = look.leather.mixed(white, 0.12), trim = look.accent.mixed(white, 0.3);
  const Shape whole = path("M 2 6 L 34 6 L 33 42 C 38 50 60 48 61 68 L 61 74 L 1 74 C -1 58 6 40 2 6 Z");
  canvas.draw(whole, {.fill = {leather.mixed(white, 0.2), leather}, .edge = seam});
  canvas.inside(whole, [&] { canvas.draw(box({-4, 67, 70, 10}), {.fill = {trim}}); });
  canvas.draw(box({-2, 0, 40, 15}, 7), {.fill = {trim}, .edge = seam});
}

void pair(Canvas& canvas, const ShoeLook& look) {
  if (look.cut == Shoe::boot) {
    for (const Point corner : {Point{18, 16}, Point{50, 36}}) canvas.placed(corner, 1.1, [&] { boot(canvas, look); });
    return;
  }
  for (const Point ankle : {Point{44, 60}, Point{72, 84}})
    canvas.placed(ankle, 5.4, [&] {
      if (look.cut == Shoe::sandal) draw(canvas, woman, foot, side);
      draw(canvas, look, foot, side);
    });
}

void onItsOwn(Canvas& canvas, const HatLook& look) {
  const bool isWide = look.cut == Hat::straw;
  canvas.placed({size / 2.0, isWide ? 142.0 : 168.0}, isWide ? 2.15 : 2.85, [&] { draw(canvas, look, hat, front); });
}

void headWith(Canvas& canvas, const FaceLook& look) {
  draw(canvas, woman, head, front);
  for (const Part part : {face, mouth}) draw(canvas, look, part, calm);
}

/// Somebody in the middle of having it done.
void madeUp(Canvas& canvas, const FaceLook& look) {
  canvas.placed({size / 2.0, 132}, 2.85, [&] {
    headWith(canvas, look);
    const Style towel = sewn(white);
    canvas.draw(path("M -18.5 -26 C -20 -37 -10 -43 0 -43 C 10 -43 20 -37 18.5 -26 C 10 -32 -10 -32 -18.5 -26 Z"),
                towel);
    canvas.draw(path("M 2 -42 C 8 -47 17 -43 14 -37 C 11 -33 5 -36 2 -42 Z"), sewn(pink, thinLine));
  });
}

void worn(Canvas& canvas, const HairLook& look) {
  const bool isLong = look.fall != Fall::none && look.fall != Fall::nape && look.fall != Fall::tousled;
  canvas.placed({size / 2.0, isLong ? 88.0 : 116.0}, isLong ? 1.8 : 2.6, [&] {
    if (!look.isMans) draw(canvas, look, hair, views + front);
    headWith(canvas, faceLooks().front());
    draw(canvas, look, hair, front);
  });
}

/// For whoever goes without.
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
