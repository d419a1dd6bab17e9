#include "content/draw/Pictures.h"

/// The materials that are needed to improve a licence: 50 round badges, with the numbers of the table of materials.
namespace {

using namespace palette;
using namespace shapes;

constexpr Point centre{32, 32};

using Thing = std::function<void(Canvas&)>;

Thing emoji(const char* emoji) {
  return [=](Canvas& canvas) { canvas.icon(emoji, centre, 34, {.shadow = {.blur = 3, .drop = 1.5}}); };
}

struct Part {
  Shape shape;
  std::vector<Color> fill;
};

/// Draws a thing from several parts. It leans to the right, and has the same size and outline as an emoji.
Thing made(const std::vector<Part>& parts) {
  return [=](Canvas& canvas) {
    constexpr double size = 0.86;
    canvas.placed({centre.x * (1 - size), centre.y * (1 - size)}, size, [&] {
      for (const auto& [shape, fill] : parts)
        canvas.draw(turned(shape, centre, 18), {.edge = {1.8, umber}, .shadow = {.blur = 3, .drop = 1.5}});
      for (const auto& [shape, fill] : parts) canvas.draw(turned(shape, centre, 18), {.fill = fill, .gloss = 2});
    });
  };
}

const std::vector<Color> golden{white, butter, gold};

Thing comb(Color light, Color dark, int teeth) {
  std::vector<Shape> shapes{box({12, 18, 40, 11}, 5)};
  const double step = 38.0 / teeth;
  for (int tooth = 0; tooth < teeth; ++tooth)
    shapes.push_back(box({13 + tooth * step, 26, step * 0.55, 19}, step * 0.25));
  return made({{joined(shapes), {light, dark}}});
}

Thing roller(Color light, Color dark) {
  std::vector<Shape> bars;
  for (int bar = 0; bar < 4; ++bar) bars.push_back(box({17, 19.5 + bar * 6.8, 30, 4.4}, 1.5));
  return made({{joined(bars), {light, dark}},
               {box({12, 16, 8, 32}, 3), {light, dark}},
               {box({44, 16, 8, 32}, 3), {light, dark}}});
}

Thing tube(Color light, Color dark) {
  return made({{box({26, 43, 12, 9}, 2), golden},
               {polygon({{19, 15}, {45, 15}, {40, 44}, {24, 44}}), {light, dark}},
               {box({18, 10, 28, 6}, 1.5), {white, light}}});
}

Thing polish(Color light, Color dark) {
  return made(
      {{box({27, 9, 10, 21}, 3), {umber.mixed(white, 0.3), umber}}, {box({18, 29, 28, 25}, 9), {light, dark}}});
}

Thing jar(Color light, Color dark) {
  return made({{box({17, 27, 30, 23}, 7), {light, dark}}, {box({15, 16, 34, 12}, 3.5), golden}});
}

Thing mask() {
  return [](Canvas& canvas) {
    canvas.draw(box({18, 13, 28, 38}, 14),
                {.fill = {white, ice}, .edge = {1.5, umber}, .shadow = {.blur = 3, .drop = 1.5}});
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
