#include "content/draw/Pictures.h"
#include "content/draw/screens/Decor.h"

namespace {

using namespace palette;
using namespace shapes;

const Shape screen = box({0, 0, 960, 640});

void quellan(Canvas& canvas) {
  constexpr Color navy{0x1f3557}, deep{0x2a6fb0}, water{0x58c4d8}, ground{0xf8fafc};
  constexpr Point spring{480, 246};
  canvas.draw(screen, {.fill = {ground}});
  // A spring with rings around it. It is also the letter Q.
  canvas.draw(circle(spring, 78), {.fill = {water, deep}});
  canvas.draw(circle(spring, 52), {.fill = {ground}});
  canvas.draw(circle(spring, 24), {.fill = {water, deep}});
  canvas.draw(turned(box({508, 286, 68, 27}, 13.5), {542, 299}, 45), {.fill = {deep}, .edge = {7, ground}});
  canvas.draw(lettering("Quellan", 74, {480, 396}), {.fill = {navy}});
  canvas.draw(text("M O B I L E   P U B L I S H I N G", "NanumSquareRound Bold 17px", {480, 462}),
              {.fill = {Color{0x7f93a8}}});
}

struct Letter {
  const char* text;
  Point centre;
  double degrees;
  Color top, bottom;

  Shape shape() const { return turned(shapes::lettering(text, 210, centre), centre, degrees); }
};

void zupZup(Canvas& canvas) {
  const std::vector<Letter> letters{{"Z", {168, 290}, -12, pink, rose},      {"u", {300, 340}, 7, gold, amber},
                                    {"p", {426, 336}, -6, mint, teal},       {"Z", {556, 280}, 8, sky, blue},
                                    {"u", {684, 340}, -7, lavender, violet}, {"p", {812, 336}, 8, salmon, coral}};
  canvas.draw(screen, {.fill = {cream, butter, gold}});
  decor::polkaDots(canvas);
  for (const Letter& letter : letters)
    canvas.draw(letter.shape(), {.edge = {18, plum}, .shadow = {.blur = 14, .drop = 12}});
  for (const Letter& letter : letters)
    canvas.draw(letter.shape(), {.fill = {letter.top, letter.bottom}, .edge = {9, white}, .gloss = 6});
  canvas.draw(box({345, 480, 270, 54}, 27), {.fill = {white}, .shadow = {.blur = 10, .drop = 4}});
  canvas.draw(lettering("즐거움을 줍줍!", 30, {480, 507}), {.fill = {plum}});
}

const Pictures intro("Intro/phone", {{"quellan-hd.png", 960, 640, quellan}, {"intro_ci-hd.png", 960, 640, zupZup}});

}  // namespace
