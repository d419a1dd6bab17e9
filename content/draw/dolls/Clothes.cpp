#include "content/dolls/Looks.h"
#include "content/draw/Pictures.h"
#include "content/draw/dolls/Cells.h"

using namespace dolls;
using namespace palette;
using namespace shapes;

namespace {

/// By view: how wide a body looks, and where its front's or back's middle is.
constexpr double widths[] = {1, 0.95, 0.75, 0.95, 1}, middles[] = {0, 2.5, 5, -2.5, 0};

bool seenFromBehind(View view) { return view == backSide || view == back; }

Tint clothOf(Color color) { return {color, shaded(color, 0.84)}; }

Style sewn(Color color) { return {.fill = clothOf(color), .edge = line}; }

void print(Canvas& canvas, const Shape& cloth, Pattern pattern, Color color, double middle) {
  canvas.inside(cloth, [&] {
    switch (pattern) {
      case Pattern::plain: break;
      case Pattern::stripes:
        for (double y = -24; y < 34; y += 5) canvas.draw(box({-24, y, 48, 2.2}), {.fill = {color}});
        break;
      case Pattern::checks:
        for (double at = -24; at < 34; at += 6) {
          canvas.draw(box({-24, at, 48, 2}), {.fill = {color.faded(0.6)}});
          canvas.draw(box({at, -30, 2, 70}), {.fill = {color.faded(0.6)}});
        }
        break;
      case Pattern::dots:
        for (int row = 0; row < 12; ++row)
          for (int i = 0; i < 9; ++i)
            canvas.draw(circle({-24 + i * 6 + row % 2 * 3.0, -24 + row * 5.0}, 1.1), {.fill = {color}});
        break;
      case Pattern::heart: canvas.draw(heart({middle, -9}, 4), {.fill = {color}, .edge = {0.4, white}}); break;
      case Pattern::star: canvas.draw(star({middle, -9}, 4.5), {.fill = {color}, .edge = {0.4, white}}); break;
      case Pattern::flower:
        for (const Point at :
             {Point{0, -2.6}, Point{2.5, -0.8}, Point{1.5, 2.1}, Point{-1.5, 2.1}, Point{-2.5, -0.8}})
          canvas.draw(circle({middle + at.x, at.y - 9}, 1.7), {.fill = {color}});
        canvas.draw(circle({middle, -9}, 1.4), {.fill = {butter}});
        break;
    }
  });
}

/// From the neck, cut out so deep, to below the waist.
Shape torso(View view, double neckline, double hem, double hemWidth) {
  const double w = widths[view], middle = middles[view] * (view == side ? 0.4 : 0.6);
  const double neck = view == side ? 3 : 4.2;
  return outline("M", -hemWidth * w, hem, "C", -7 * w, hem / 2 - 4, -8 * w, -8, -9.5 * w, -18, "C", -9 * w, -22,
                 middle - neck - 1, -22.5, middle - neck, -23.5, "C", middle - neck / 2, -23 + neckline,
                 middle + neck / 2, -23 + neckline, middle + neck, -23.5, "C", middle + neck + 1, -22.5, 9 * w, -22,
                 9.5 * w, -18, "C", 8 * w, -8, 7 * w, hem / 2 - 4, hemWidth * w, hem, "C", 4, hem + 1, -4, hem + 1,
                 -hemWidth * w, hem, "Z");
}

void collar(Canvas& canvas, Color color, double middle) {
  for (const double side : {-1, 1})
    canvas.draw(polygon({{middle, -19}, {middle + 4.8 * side, -24}, {middle + 5 * side, -18.5}}),
                {.fill = {color}, .edge = thinLine});
}

void buttons(Canvas& canvas, Color color, double middle) {
  canvas.draw(outline("M", middle, -19, "L", middle, 3), {.edge = {0.3, umber.faded(0.5)}});
  for (const double y : {-14.0, -8.0, -2.0}) canvas.draw(circle({middle, y}, 0.9), {.fill = {color}});
}

void bow(Canvas& canvas, Color color, Point centre) {
  canvas.placed(centre, 1, [&] {
    canvas.draw(path("M 0 0 C -5 -4.5 -6 -2 -5.5 0 C -6 3 -5 4 0 0 C 5 4 6 3 5.5 0 C 6 -2 5 -4.5 0 0 Z"),
                {.fill = clothOf(color), .edge = thinLine});
    canvas.draw(circle({0, 0}, 1.2), {.fill = {color}, .edge = {0.4, umber}});
  });
}

void drawTop(Canvas& canvas, const TopLook& look, View view) {
  const bool behind = seenFromBehind(view);
  const double middle = middles[view];
  const double neckline = behind ? 0.5 : look.cut == Top::camisole ? 6 : 3;
  const Shape shape = torso(view, neckline, look.skirt ? 1 : 3.5, look.skirt ? 6.5 : 8);
  canvas.draw(shape, sewn(look.cloth));
  print(canvas, shape, look.pattern, look.accent, behind ? 40 : middle);
  if (behind) return;
  if (look.cut == Top::shirt) {
    buttons(canvas, look.accent, middle);
    collar(canvas, white, middle);
  }
  if (look.cut == Top::blouse) bow(canvas, look.accent, {middle, -18});
}

/// A limb's cover, from its joint on; who bends it sees no line between its halves.
void tube(Canvas& canvas, double length, double width, Color cloth, bool fromAbove, bool ends) {
  const double r = width / 2;
  const Shape open =
      fromAbove ? outline("M", -r, length, "L", -r, 0, "C", -r, -1.33 * r, r, -1.33 * r, r, 0, "L", r, length)
                : outline("M", -r, 0, "L", -r, length, "M", r, 0, "L", r, length);
  canvas.draw(open, {.edge = line});
  if (ends) canvas.draw(outline("M", -r, length, "L", r, length), {.edge = line});
  canvas.draw(box({-r, -r, width, length + r + (ends ? 0 : r)}, ends ? 1 : r), {.fill = {cloth}});
  canvas.draw(box({-r, -r, width, length + r + (ends ? 0 : r)}, ends ? 1 : r), {.fill = {cloth}});
}

void drawSleeve(Canvas& canvas, const TopLook& look, bool lower) {
  const Color cloth = look.cut == Top::vest ? look.accent : look.cloth;
  switch (look.sleeve) {
    case Sleeve::none: return;
    case Sleeve::cap:
      if (!lower) tube(canvas, 6, 8.6, cloth, true, true);
      return;
    case Sleeve::puff:
      if (!lower) canvas.draw(circle({0, 1}, 5.6), sewn(cloth));
      return;
    case Sleeve::elbow:
      if (!lower) tube(canvas, 11, 8.4, cloth, true, true);
      return;
    case Sleeve::full: tube(canvas, lower ? 9 : 10, 8, cloth, !lower, lower); return;
  }
}

void drawBottom(Canvas& canvas, const BottomLook& look, View view) {
  const double w = widths[view];
  const bool trousers = look.cut == Bottom::trousers || look.cut == Bottom::wide || look.cut == Bottom::shorts;
  if (trousers) {
    const Shape shape = outline("M", -7.8 * w, -3, "L", 7.8 * w, -3, "C", 8.6 * w, 0, 9 * w, 4, 9 * w, 8, "L", 0.5, 8,
                                "L 0 6.5 L -0.5 8 L", -9 * w, 8, "C", -9 * w, 4, -8.6 * w, 0, -7.8 * w, -3, "Z");
    canvas.draw(shape, sewn(look.cloth));
    return;
  }
  const double length = look.cut == Bottom::gown ? 21 : 13, flare = 12.5;
  const Shape shape =
      outline("M", -7.5 * w, -3, "L", 7.5 * w, -3, "C", 9 * w, 2, 11 * w, 6, flare * w, length, "C", 6 * w,
              length + 2.5, -6 * w, length + 2.5, -flare * w, length, "C", -11 * w, 6, -9 * w, 2, -7.5 * w, -3, "Z");
  canvas.draw(shape, sewn(look.cloth));
  print(canvas, shape, look.pattern, look.accent, 0);
  if (look.cut == Bottom::pleats)
    canvas.inside(shape, [&] {
      for (const double x : {-0.7, -0.25, 0.25, 0.7})
        canvas.draw(outline("M", 6 * x, 0, "L", flare * w * x, length + 3), {.edge = {0.4, shaded(look.cloth, 0.6)}});
    });
}

void drawLeg(Canvas& canvas, const BottomLook& look, bool lower) {
  switch (look.cut) {
    case Bottom::trousers: tube(canvas, lower ? 8.5 : 11, 8.4, shaded(look.cloth, 0.92), !lower, lower); return;
    case Bottom::wide: tube(canvas, lower ? 9.5 : 11, 9.6, shaded(look.cloth, 0.92), !lower, lower); return;
    case Bottom::shorts:
      if (!lower) tube(canvas, 8, 9.2, shaded(look.cloth, 0.92), true, true);
      return;
    default:
      // Of who sits in a skirt
      if (!lower) tube(canvas, 7, 8.8, shaded(look.cloth, 0.88), true, true);
  }
}

void drawShoe(Canvas& canvas, const ShoeLook& look, View view) {
  constexpr double heels[] = {-4.8, -5, -5, -4.5, -4.8}, toes[] = {4.8, 6.5, 8, 5.5, 4.8};
  const double heel = heels[view], toe = toes[view];
  canvas.draw(outline("M", heel, 2.8, "C", heel - 0.3, -1, heel + 0.5, -3, heel + 2, -3, "L", 2.5, -3, "C", 4, -2.5,
                      toe, -1.5, toe, 2.8, "Z"),
              sewn(look.leather));
  canvas.draw(box({heel, 1.6, toe - heel, 1.8}, 0.9), {.fill = {look.accent}});
}

void add(std::vector<Picture>& all, const std::string& name, Part part, Part upper, Part lower,
         std::function<void(Canvas&, View)> garment, std::function<void(Canvas&, bool lower)> limb) {
  const double width = cellOf(part).frames * cellOf(part).width * detail, next = width + cellOf(upper).width * detail;
  all.push_back({name + ".png", static_cast<int>(next + cellOf(lower).width * detail),
                 static_cast<int>(cellOf(part).height * detail), [=](Canvas& canvas) {
                   drawCells(canvas, part, {0, 0}, [&](int frame) { garment(canvas, View(frame)); });
                   drawCells(canvas, upper, {width, 0}, [&](int) { limb(canvas, false); });
                   drawCells(canvas, lower, {next, 0}, [&](int) { limb(canvas, true); });
                 }});
}

std::vector<Picture> pictures() {
  std::vector<Picture> all;
  for (const TopLook& look : topLooks())
    add(
        all, "top_" + std::to_string(look.type), chest, upperArm, forearm,
        [&look](Canvas& canvas, View view) { drawTop(canvas, look, view); },
        [&look](Canvas& canvas, bool lower) { drawSleeve(canvas, look, lower); });
  for (const BottomLook& look : bottomLooks())
    add(
        all, "bottom_" + std::to_string(look.type), hips, thigh, shin,
        [&look](Canvas& canvas, View view) { drawBottom(canvas, look, view); },
        [&look](Canvas& canvas, bool lower) { drawLeg(canvas, look, lower); });
  for (const ShoeLook& look : shoeLooks())
    all.push_back({"shoes_" + std::to_string(look.type) + ".png", 150, 21, [&look](Canvas& canvas) {
                     drawCells(canvas, foot, {0, 0}, [&](int frame) { drawShoe(canvas, look, View(frame)); });
                   }});
  return all;
}

const Pictures allClothes("Images", pictures(), Home::server);

}  // namespace
