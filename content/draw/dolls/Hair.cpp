#include "content/draw/dolls/Locks.h"
#include "content/draw/dolls/Ornaments.h"
#include "content/draw/dolls/Scalp.h"
#include "content/draw/dolls/Sewing.h"

using namespace dolls;
using namespace palette;
using namespace shapes;

namespace {

/// Draws tails, braids and buns. From behind, they are drawn over the rest of the hair.
void bound(Canvas& canvas, const HairLook& look, View view) {
  // For each view: where the hair is tied at the back of the head, and to which side it swings.
  constexpr double roots[] = {13, -14, -15, -5, 0}, swings[] = {1, -0.9, -0.8, -0.3, 0};
  const double root = roots[view], swing = swings[view];
  const bool pair = view == front || view == back;
  for (const double side : {-1, 1}) {
    const double x = pair ? 17 * side : -14;
    const bool seen = pair || side < 0;
    if (look.fall == LooseHair::tails && seen)
      drawTail(canvas, look.tint, {{x, -28}, {x + 12 * side, -34}, {x + 5 * side, 5}, 5.5});
    if (look.fall == LooseHair::braids && seen)
      drawBraid(canvas, look.tint, {{x, -12}, {x + 4 * side, -6}, {x + 2 * side, 14}, 4});
    if (look.fall == LooseHair::buns)
      canvas.draw(circle({(pair ? 15 : 11) * side, -36.5}, 7), {.fill = look.tint, .edge = line, .gloss = 1.2});
  }
  if (look.fall == LooseHair::ponytail)
    drawTail(canvas, look.tint, {{root, -33}, {root + 14 * swing, -34}, {root + 7 * swing, -2}, 6});
  if (look.fall == LooseHair::braid)
    drawBraid(canvas, look.tint, {{root * 0.8, -12}, {root + 4 * swing, 0}, {root + 2 * swing, 18}, 4.5});
  if (look.fall == LooseHair::knot || look.fall == LooseHair::topknot)
    canvas.draw(circle({root * 0.3, -39}, 5), {.fill = look.tint, .edge = line, .gloss = 1});
}

/// Draws the hair that hangs down. It is behind the body, or over the back if the person looks over the shoulder.
void hanging(Canvas& canvas, const HairLook& look, View view) {
  const HeadLayout& turn = turns[view];
  if (const LooseHairShape* length = lengthOf(look.fall)) {
    const Color dark = look.tint.back();
    const double right = view == side ? 4 : turn.right + 0.5;
    canvas.draw(sheet(turn.left - 0.5, right, length->behind, *length),
                {.fill = {dark, shaded(dark, 0.85)}, .edge = line});
  }
  bound(canvas, look, view);
}

/// For each view, the y coordinate down to which a shaved head keeps its hair.
constexpr double razors[] = {-25, -21, -21, -15, -15};

/// Draws the shaved part of the head: stubble that fades into the skin. The hair above it ends in locks.
void shave(Canvas& canvas, const HairLook& look, View view) {
  const double top = razors[view], bottom = fromBehind(view) ? -2 : -4;
  const Color dark = look.tint.back();
  Way way;
  way << "M" << -24 << bottom << "L" << -24 << top;
  for (double x = -18.5; x < 24; x += 7.5) way << "C" << x - 6 << top + 2.5 << x - 1 << top + 2.5 << x << top;
  way << "L" << 24 << bottom << "Z";
  canvas.draw(way.shape(),
              {.fill = {dark.mixed(tan, 0.4), dark.mixed(tan, 0.8), skin}, .edge = {0.5, shaded(dark, 0.72)}});
}

/// Draws thin lines that make the hair look combed.
void strands(Canvas& canvas, const HairLook& look, View view) {
  const Edge thin{0.35, shaded(look.tint.back(), 0.72)};
  const HeadLayout& turn = turns[view];
  if (fromBehind(view)) {
    const LooseHairShape* length = lengthOf(look.fall);
    const double end = look.fringe == Fringe::shaved ? razors[view] : length ? length->behind : -4;
    for (const double x : {-11.0, -4.0, 4.0, 11.0})
      canvas.draw(outline("M", x, end, "C", x, end - 5, x * 0.9, end - 9, x * 0.8, end - 13), {.edge = thin});
    return;
  }
  const LooseHairShape* length = lengthOf(look.fall);
  if (length && length->beside > 0)
    for (const double x : {turn.left + 3.2, view == side ? turn.left + 9 : turn.right - 3.2})
      canvas.draw(outline("M", x, -17, "C", x - 0.8, -9, x + 1.2, length->beside - 9, x + 0.2, length->beside - 3),
                  {.edge = thin});
  for (const Lock& lock : edgeOf(look.fringe)) {
    const double x = across(turn, lock.place);
    if (view == side && lock.place >= 0) continue;
    canvas.draw(
        outline("M", x, lock.height, "C", x, lock.height - 2, x * 0.9, lock.height - 4, x * 0.8, lock.height - 5),
        {.edge = thin});
  }
}

void cap(Canvas& canvas, const HairLook& look, View view, bool isUp = false) {
  const HeadLayout& turn = turns[view];
  const bool behind = fromBehind(view);
  std::vector<Shape> all = scalp(look, view);
  const LooseHairShape* length = lengthOf(look.fall);
  if (length && isUp) {
    canvas.draw(circle({3, -40}, 6), {.fill = look.tint, .edge = line, .gloss = 1.2});
  } else if (length) {
    if (behind) all.push_back(sheet(turn.left, view == back ? turn.right : 16, length->behind, *length));
    else all.push_back(sheet(turn.left, turn.ear + 1, length->beside, *length));
    if (view == front || view == frontSide)
      all.push_back(sheet(turn.otherEar - 1, turn.right, length->beside, *length));
  }
  // Men's tails and buns are part of this picture, because men have no picture of hair that hangs down
  if (look.isMans && !behind) bound(canvas, look, view);
  const Shape shape = joined(all);
  canvas.draw(shape, {.fill = look.tint, .edge = line});
  canvas.inside(shape, [&] {
    strands(canvas, look, view);
    if (look.fringe == Fringe::shaved) shave(canvas, look, view);
    canvas.draw(
        outline("M", turn.left + 8, -32.5, "C", turn.left + 14, -36.5, turn.right - 14, -36.5, turn.right - 9, -33.5),
        {.edge = {0.9, white.faded(0.35)}});
  });
  if (behind) bound(canvas, look, view);
  adorn(canvas, look.ornament, view);
}

}  // namespace

void dolls::draw(Canvas& canvas, const HairLook& look, Part, int frame) {
  if (frame < views) cap(canvas, look, View(frame));
  else if (frame < hairUp) hanging(canvas, look, View(frame - views));
  else cap(canvas, look, View(frame - hairUp), true);
}

namespace {

std::vector<Picture> pictures() {
  std::vector<Picture> all;
  for (const HairLook& look : hairLooks()) {
    all.push_back(
        drawn(sheetOf(look), [&look](Canvas& canvas, Part part, int frame) { draw(canvas, look, part, frame); }));
    // The right half of the sheet is for hair that hangs down or is put up. Men have neither.
    if (look.isMans) all.back().width /= 2;
  }
  return all;
}

const Pictures allHair("Images", pictures(), Home::server);

}  // namespace
