#include "content/draw/furniture/Toys.h"

#include "content/draw/furniture/Ornaments.h"
#include "content/draw/furniture/Things.h"

using namespace palette;
using namespace shapes;

namespace {

constexpr Edge line{1.6, plum};

/// A soft toy that sits. `behind` and `face` draw what makes it a pig or a rabbit: the first behind its head, the
/// second on its face.
struct Toy {
  Color light, dark, belly;
  void (*behind)(Canvas&, const Toy&);
  void (*face)(Canvas&, const Toy&);
};

void eyes(Canvas& canvas, double apart, double y) {
  for (const double x : {-apart, apart}) {
    canvas.draw(circle({x, y}, 2.6), {.fill = {umber, plum}});
    canvas.draw(circle({x - 0.8, y - 0.9}, 0.9), {.fill = {white}});
    canvas.draw(circle({x * 1.5, y + 5}, 2.8), {.fill = {rose.faded(0.35)}});
  }
}

void smile(Canvas& canvas, double y, double width) {
  const std::string w = std::to_string(width), low = std::to_string(y + width * 0.8), high = std::to_string(y);
  canvas.inside(box({-width - 2, y, 2 * width + 4, 12}), [&] {
    canvas.draw(path("M -" + w + " " + high + " C -" + w + " " + low + " " + w + " " + low + " " + w + " " + high),
                {.edge = {0.8, plum}});
  });
}

void pair(Canvas& canvas, const Shape& left, const Style& style) {
  for (const double way : {1.0, -1.0}) canvas.tilted({0, 0}, {way, 0}, {0, 1}, [&] { canvas.draw(left, style); });
}

void sit(Canvas& canvas, const Toy& toy) {
  const std::vector<Color> fur{toy.light, toy.dark};
  pair(canvas, path("M -12 -24 C -24 -22 -25 -10 -20 -8 C -15 -7 -12 -12 -10 -16 Z"), {.fill = fur, .edge = line});
  canvas.draw(path("M -14 -28 C -20 -6 -16 0 0 0 C 16 0 20 -6 14 -28 Z"), {.fill = fur, .edge = line});
  canvas.draw(circle({0, -13}, 9.5), {.fill = {toy.belly}});
  pair(canvas, circle({-15, -5}, 7.5), {.fill = fur, .edge = line});
  pair(canvas, circle({-15.5, -4.5}, 4), {.fill = {toy.belly}});
  toy.behind(canvas, toy);
  canvas.draw(path("M -21 -40 C -21 -66 21 -66 21 -40 C 21 -21 -21 -21 -21 -40 Z"),
              {.fill = fur, .edge = line, .gloss = 2});
  toy.face(canvas, toy);
}

void roundEars(Canvas& canvas, const Toy& toy) {
  pair(canvas, circle({-15, -56}, 7.5), {.fill = {toy.light, toy.dark}, .edge = line});
  pair(canvas, circle({-15, -56}, 4), {.fill = {toy.belly}});
}
void bearFace(Canvas& canvas, const Toy& toy) {
  eyes(canvas, 9, -43);
  canvas.draw(path("M -8 -35 C -8 -43 8 -43 8 -35 C 8 -28 -8 -28 -8 -35 Z"), {.fill = {toy.belly}});
  canvas.draw(path("M -3 -39 C -3 -41 3 -41 3 -39 C 3 -37 1 -36 0 -36 C -1 -36 -3 -37 -3 -39 Z"), {.fill = {plum}});
  smile(canvas, -35, 3.5);
  canvas.placed({0, -25}, 0.72, [&] { ornament::bow(canvas); });
}

void frogEyes(Canvas& canvas, const Toy& toy) {
  pair(canvas, circle({-11, -58}, 8), {.fill = {toy.light, toy.dark}, .edge = line});
}
void frogFace(Canvas& canvas, const Toy&) {
  pair(canvas, circle({-11, -58}, 5), {.fill = {white}});
  pair(canvas, circle({-10, -58}, 2.8), {.fill = {plum}});
  pair(canvas, circle({-14, -40}, 3), {.fill = {rose.faded(0.4)}});
  smile(canvas, -42, 11);
}

void tuft(Canvas& canvas, const Toy& toy) {
  canvas.draw(path("M -3 -57 C -9 -64 -6 -67 -2 -64 C -3 -71 3 -71 3 -65 C 7 -67 8 -62 3 -57 Z"),
              {.fill = {toy.light, toy.dark}, .edge = line});
}
void beak(Canvas& canvas, const Toy&) {
  eyes(canvas, 10, -44);
  canvas.draw(path("M -8 -37 C -7 -43 7 -43 8 -37 C 7 -31 -7 -31 -8 -37 Z"),
              {.fill = {gold, amber}, .edge = {1.3, plum}, .gloss = 1});
  canvas.draw(path("M -7 -37 C -3 -35 3 -35 7 -37"), {.edge = {0.5, plum}});
}

void foldedEars(Canvas& canvas, const Toy& toy) {
  pair(canvas, path("M -8 -56 L -20 -64 L -20 -47 Z"), {.fill = {toy.dark}, .edge = line});
}
void snout(Canvas& canvas, const Toy& toy) {
  eyes(canvas, 10, -44);
  canvas.draw(path("M -8 -37 C -8 -43 8 -43 8 -37 C 8 -31 -8 -31 -8 -37 Z"),
              {.fill = {toy.belly, toy.dark}, .edge = {1.3, plum}});
  pair(canvas, circle({-2.8, -37}, 1.3), {.fill = {plum}});
}

void longEars(Canvas& canvas, const Toy& toy) {
  pair(canvas, path("M -5 -54 C -12 -62 -18 -84 -9 -84 C -1 -84 0 -66 0 -55 Z"),
       {.fill = {toy.light, toy.dark}, .edge = line});
  pair(canvas, path("M -6 -58 C -10 -66 -12 -79 -9 -79 C -5 -79 -4 -68 -4 -58 Z"), {.fill = {pink}});
}
void rabbitFace(Canvas& canvas, const Toy&) {
  eyes(canvas, 9, -43);
  canvas.draw(heart({0, -38}, 2.6), {.fill = {rose}, .edge = {0.6, plum}});
  smile(canvas, -36, 3);
  canvas.placed({12, -56}, 0.5, [&] { ornament::bow(canvas); });
}

void mane(Canvas& canvas, const Toy& toy) {
  pair(canvas, path("M -9 -55 L -17 -69 L -19 -50 Z"), {.fill = {toy.light, toy.dark}, .edge = line});
  constexpr Color rainbow[] = {coral, gold, mint, sky, lavender};
  for (int i = 0; i < 5; ++i)
    canvas.draw(circle({17.0 + i % 2 * 2, -54.0 + i * 7}, 6.5), {.fill = {rainbow[i]}, .edge = line});
  for (int i = 0; i < 5; ++i)
    canvas.draw(circle({17.0 + i % 2 * 2, -54.0 + i * 7}, 6.5), {.fill = {rainbow[i].mixed(white, 0.4), rainbow[i]}});
}
void unicornFace(Canvas& canvas, const Toy& toy) {
  canvas.draw(path("M -5 -58 L 0 -80 L 5 -58 Z"), {.fill = {cream, butter, gold}, .edge = line});
  for (const double y : {-64.0, -70.0})
    canvas.draw(polygon({{-2.5 - (y + 64) / 8, y}, {3, y - 2.5}}), {.edge = {0.5, amber}});
  for (const auto& [x, color] : {std::pair{-7.0, lavender}, {6.0, sky}, {0.0, pink}})
    canvas.draw(circle({x, -56}, 5), {.fill = {color.mixed(white, 0.4), color}, .edge = {1.2, plum}});
  eyes(canvas, 10, -44);
  canvas.draw(path("M -9 -34 C -9 -40 9 -40 9 -34 C 9 -28 -9 -28 -9 -34 Z"), {.fill = {toy.belly}});
  smile(canvas, -34, 3.5);
}

// Toys for one season

void blossomFace(Canvas& canvas, const Toy& toy) {
  rabbitFace(canvas, toy);
  for (const auto& [x, y, size] : {std::tuple{-13.0, -56.0, 0.5}, {0.0, -60.0, 0.58}, {13.0, -56.0, 0.62}})
    canvas.placed({x, y}, size, [&] { ornament::blossom(canvas); });
}

/// A duck's face, and the swimming ring that the duck sits in.
void bathingFace(Canvas& canvas, const Toy& toy) {
  beak(canvas, toy);
  const Shape ring = path(
      "M -29 -18 C -33 6 33 6 29 -18 C 26 -21 21 -21 18 -18 C 16 -10 -16 -10 -18 -18 C -21 -21 "
      "-26 -21 -29 -18 Z");
  canvas.draw(ring, {.fill = {pink, rose}, .edge = line, .gloss = 1.5});
  canvas.inside(ring, [&] {
    for (const double x : {-21.0, 0.0, 21.0}) canvas.draw(box({x - 4.5, -24, 9, 30}), {.fill = {white, blush}});
  });
}

void mapleFace(Canvas& canvas, const Toy& toy) {
  bearFace(canvas, toy);
  const Shape leaf = path(
      "M 0 3 L -2 -2 L -9 0 L -7 -5 L -12 -9 L -6 -10 L -6 -15 L -2 -12 L 0 -20 L 2 -12 L 6 -15 L 6 -10 "
      "L 12 -9 L 7 -5 L 9 0 L 2 -2 Z");
  canvas.placed({8, -58}, 0.85, [&] {
    canvas.draw(turned(leaf, {0, 0}, 22), {.fill = {gold, coral}, .edge = line});
  });
}

void noEars(Canvas&, const Toy&) {}
void penguinFace(Canvas& canvas, const Toy&) {
  pair(canvas, path("M 1 -28 C -16 -26 -18 -40 -12 -47 C -7 -51 -1 -48 1 -44 Z"), {.fill = {white}});
  eyes(canvas, 8, -41);
  canvas.draw(path("M -5 -37 C -3 -40 3 -40 5 -37 C 3 -33 -3 -33 -5 -37 Z"),
              {.fill = {gold, amber}, .edge = {1.1, plum}});
  canvas.draw(path("M -16 -54 C -10 -76 8 -78 22 -64 C 16 -66 14 -60 16 -54 Z"),
              {.fill = {coral, Color(0xd92f54)}, .edge = line, .gloss = 1.5});
  canvas.draw(box({-19, -58, 38, 8}, 4), {.fill = {white, lilac}, .edge = line});
  canvas.draw(circle({22, -62}, 4.5), {.fill = {white, lilac}, .edge = line});
}

constexpr Toy blossomRabbit{Color(0xffe3ee), Color(0xffb3cf), white, longEars, blossomFace};
constexpr Toy bathingDuck{Color(0xfff0a0), Color(0xffd04a), Color(0xfff9dc), tuft, bathingFace};
constexpr Toy mapleBear{Color(0xf2c48c), Color(0xd08a4e), Color(0xffeed0), roundEars, mapleFace};
constexpr Toy penguin{Color(0x7e92e0), Color(0x44509e), white, noEars, penguinFace};

constexpr Toy bear{Color(0xe0a878), Color(0xb97a52), Color(0xffe6c8), roundEars, bearFace};
constexpr Toy frog{Color(0xb9ee96), Color(0x6cc46e), Color(0xf3ffd2), frogEyes, frogFace};
constexpr Toy duck{Color(0xfff0a0), Color(0xffd04a), Color(0xfff9dc), tuft, beak};
constexpr Toy pig{Color(0xffd0e0), Color(0xff9dbd), Color(0xffe9f1), foldedEars, snout};
constexpr Toy rabbit{white, Color(0xe6dcf5), Color(0xffe6ef), longEars, rabbitFace};
constexpr Toy unicorn{white, Color(0xe2d6fa), Color(0xffe3ef), mane, unicornFace};

void whale(Canvas& canvas) {
  canvas.draw(
      path("M 18 -14 C 26 -18 28 -26 24 -36 C 30 -36 33 -33 34 -29 C 37 -33 41 -34 45 -32 C 43 -20 36 -6 22 -4 Z"),
      {.fill = {sky, blue}, .edge = line});
  canvas.draw(path("M -34 -16 C -34 -46 12 -46 28 -14 C 26 -2 12 0 -4 0 C -22 0 -34 -4 -34 -16 Z"),
              {.fill = {ice, sky, blue}, .edge = line, .gloss = 2.5});
  canvas.draw(path("M -32 -11 C -20 -6 2 -6 20 -10 C 16 -1 6 -1 -4 -1 C -20 -1 -30 -3 -32 -11 Z"),
              {.fill = {white, ice}});
  canvas.draw(path("M 0 -12 C 4 -14 10 -12 11 -6 C 6 -4 1 -6 0 -12 Z"), {.fill = {sky, blue}, .edge = {1.2, plum}});
  canvas.draw(circle({-20, -19}, 2.8), {.fill = {plum}});
  canvas.draw(circle({-21, -20}, 1), {.fill = {white}});
  canvas.draw(circle({-14, -14}, 3.2), {.fill = {rose.faded(0.4)}});
  for (const double x : {-7.0, 7.0}) canvas.placed({-8 + x, -44}, 0.42, [&] { ornament::drop(canvas); });
}

Thing toy(int number, const Toy& toy, double scale, int height) {
  return {number,
          [=, &toy](const ShopProperties& room, double) {
            room.roundShadow(26 * scale);
            room.canvas.placed(room.at(0, 0, -5 * scale), scale, [&] { sit(room.canvas, toy); });
          },
          height};
}

const Pictures toys("Furniture",
                    thingsOfOneTile({toy(6011, bear, 1.15, 80),
                                     toy(6201, frog, 0.74, 56),
                                     toy(6203, duck, 0.74, 56),
                                     toy(6205, pig, 0.74, 56),
                                     {6207,
                                      [](const ShopProperties& room, double) {
                                        room.roundShadow(24);
                                        room.canvas.placed(room.at(-0.04, 0, -5), 0.9, [&] { whale(room.canvas); });
                                      },
                                      62},
                                     toy(6209, rabbit, 0.69, 58),
                                     toy(6211, unicorn, 0.8, 66),
                                     toy(6303, blossomRabbit, 0.8, 66),
                                     toy(6313, bathingDuck, 0.86, 64),
                                     toy(6323, mapleBear, 0.86, 66),
                                     toy(6333, penguin, 0.86, 68)}),
                    Home::server);

}  // namespace

void teddy(Canvas& canvas) { sit(canvas, bear); }
