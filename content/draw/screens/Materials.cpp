#include "content/draw/Pictures.h"

/// What it takes to get better at a licence: 50 round badges, numbered as in the table of materials.
namespace {

using namespace palette;
using namespace shapes;

constexpr Point centre{32, 32};

using Thing = std::function<void(Canvas&)>;

Thing emoji(const char* emoji) {
  return [=](Canvas& canvas) { canvas.icon(emoji, centre, 34, {.shadow = {.blur = 3, .drop = 1.5}}); };
}

Thing shaped(std::vector<Shape> shapes, std::vector<Color> fill) {
  return [=](Canvas& canvas) {
    const Shape whole = turned(joined(shapes), centre, 20);
    canvas.draw(whole, {.edge = {2, white}, .shadow = {.blur = 3, .drop = 1.5}});
    canvas.draw(whole, {.fill = fill, .gloss = 1.5});
  };
}

Thing comb(Color light, Color dark, int teeth) {
  std::vector<Shape> shapes{box({14, 20, 36, 10}, 4)};
  const double step = 34.0 / teeth;
  for (int tooth = 0; tooth < teeth; ++tooth)
    shapes.push_back(box({15 + tooth * step, 27, step * 0.55, 17}, step * 0.25));
  return shaped(shapes, {light, dark});
}

Thing roller(Color light, Color dark) {
  std::vector<Shape> shapes{box({14, 18, 7, 28}, 3), box({43, 18, 7, 28}, 3)};
  for (int bar = 0; bar < 4; ++bar) shapes.push_back(box({19, 20.5 + bar * 6.0, 26, 4}, 1.5));
  return shaped(shapes, {light, dark});
}

Thing tube(Color light, Color dark) {
  return shaped({box({21, 13, 22, 4}, 1), polygon({{22, 16}, {42, 16}, {38, 42}, {26, 42}}), box({27, 43, 10, 8}, 2)},
                {light, dark});
}

Thing polish(Color light, Color dark) {
  return shaped({box({27.5, 11, 9, 18}, 3), box({20, 30, 24, 22}, 8)}, {light, dark});
}

Thing jar(Color light, Color dark) {
  return shaped({box({17, 17, 30, 9}, 3), box({19, 27.5, 26, 20}, 6)}, {light, dark});
}

Thing mask() {
  return [](Canvas& canvas) {
    canvas.draw(box({18, 13, 28, 38}, 14), {.fill = {white, ice}, .shadow = {.blur = 3, .drop = 1.5}});
    for (const Box hole : {Box{22, 25, 7, 4}, Box{35, 25, 7, 4}, Box{27, 40, 10, 4}})
      canvas.draw(box(hole, 2), {.fill = {teal}});
  };
}

struct Kind {
  Color light, dark;
  std::vector<Thing> things;
};

const std::vector<Kind> kinds{
    // Tools.
    {ice,
     sky,
     {comb(pink, rose, 6), comb(mint, teal, 9), emoji("✂️"), roller(pink, rose), emoji("🎀"),
      roller(butter, amber), polish(lilac, iris), emoji("🚿"), emoji("🪒"), emoji("🪞")}},
    // Hair care.
    {cream,
     gold,
     {tube(Color{0xc58a5c}, Color{0x7a4526}), tube(Color{0xc9c4d6}, Color{0x7d7892}), tube(pink, rose),
      tube(orchid, plum), emoji("🧴"), jar(mint, teal), emoji("🫒"), jar(sky, blue), emoji("🥣"),
      emoji("🥚")}},
    // Make-up.
    {blush,
     pink,
     {emoji("💄"), emoji("💋"), jar(peach, salmon), emoji("🧽"), emoji("🎨"), emoji("🖌️"), mask(), emoji("🐚"),
      emoji("✨"), emoji("🌸")}},
    // Nails.
    {lilac,
     lavender,
     {polish(salmon, coral), polish(pink, rose), polish(sky, blue), polish(lavender, violet), emoji("💅"), emoji("💎"),
      emoji("🌺"), emoji("🧤")}},
    // Body care.
    {Color{0xe2faee},
     mint,
     {emoji("🌿"), emoji("🕯️"), emoji("🪨"), emoji("🥥"), emoji("☀️"), emoji("🕶️"), emoji("🍃"),
      emoji("🧂"), emoji("🌹"), emoji("🥛"), emoji("🍵"), emoji("🍂")}},
};

std::vector<Picture> badges() {
  std::vector<Picture> badges;
  for (const Kind& kind : kinds)
    for (const Thing& thing : kind.things) {
      const std::string number = std::to_string(badges.size() + 1);
      badges.push_back({"mtrl_" + std::string(3 - number.size(), '0') + number + ".png", 64, 64, [=](Canvas& canvas) {
                          canvas.draw(circle(centre, 27), {.fill = {kind.light, kind.dark},
                                                           .edge = {2.5, white},
                                                           .shadow = {.blur = 3, .drop = 1},
                                                           .gloss = 2.5});
                          thing(canvas);
                        }});
    }
  return badges;
}

const Pictures materials("UI_Resources/Icon_Lmtrl", badges(), Home::server);

}  // namespace
