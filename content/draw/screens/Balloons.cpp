#include "content/draw/screens/Balloons.h"

#include "content/draw/screens/Icons.h"
#include "content/draw/screens/Wishes.h"

namespace {

using namespace palette;
using namespace shapes;

const Fill plain{white, blush};

Shape tailOf(Box body, const Tail& tail) {
  const double middle = body.x + body.width / 2 + tail.aside * 0.4, rim = body.y + body.height;
  const Point tip{body.x + body.width / 2 + tail.aside, rim + tail.length};
  const double half = 4 + tail.length / 3;
  return [=](cairo_t* cairo) {
    cairo_new_sub_path(cairo);
    cairo_move_to(cairo, middle - half, rim - 3);
    cairo_line_to(cairo, middle + half, rim - 3);
    cairo_curve_to(cairo, middle + half - 1, rim + tail.length * 0.4, tip.x + 2, tip.y - 2, tip.x, tip.y);
    cairo_curve_to(cairo, tip.x - 2, tip.y - 2, middle - half + 1, rim + tail.length * 0.4, middle - half, rim - 3);
    cairo_close_path(cairo);
  };
}

}  // namespace

void balloon(Canvas& canvas, Box body, const Tail& tail, const Fill& fill) {
  canvas.draw(joined({box(body, 15), tailOf(body, tail)}),
              {.fill = fill, .edge = {2, plum}, .shadow = {.blur = 2, .drop = 1}});
}

namespace {

void say(Canvas& canvas, const std::string& text, double size, double width, const Fill& fill, Color ink) {
  balloon(canvas, {8, 12, width, 36}, {0, 11}, fill);
  canvas.draw(lettering(text, size, {8 + width / 2, 30}), {.fill = {ink}, .edge = {1.5, white}});
}

/// A balloon with one word, and an emoji on its corner.
Picture word(const std::string& file, const std::string& text, double size, double width, const Fill& fill, Color ink,
             const std::string& sticker) {
  return {file, static_cast<int>(width) + 16, 62, [=](Canvas& canvas) {
            say(canvas, text, size, width, fill, ink);
            canvas.icon(sticker, {width + 3, 13}, 22, {.degrees = 12, .edge = {1.5}});
          }};
}

/// A balloon with something that a person wants. It is shown in the middle above the head.
Picture wish(const std::string& file, void (*sign)(Canvas&)) {
  return {file, 64, 72, [=](Canvas& canvas) {
            balloon(canvas, {5, 4, 54, 52}, {0, 12}, plain);
            canvas.placed({12, 10}, 40 / 64.0, [&] { sign(canvas); });
          }};
}

void crossOut(Canvas& canvas, Point at) {
  canvas.placed(at, 1, [&] {
    const Shape cross = path("M -6 -6 L 6 6 M 6 -6 L -6 6");
    canvas.draw(cross, {.edge = {4, white}});
    canvas.draw(cross, {.edge = {2.4, coral}});
  });
}

/// Shown if a wish wasn't fulfilled. It is smaller than wish(), pale and crossed out, and to the left of the head.
Picture missed(const std::string& file, void (*sign)(Canvas&)) {
  return {file, 56, 58, [=](Canvas& canvas) {
            balloon(canvas, {4, 3, 44, 42}, {18, 10}, {white, Color{0xd9dbea}});
            canvas.placed({10, 8}, 32 / 64.0, [&] { sign(canvas); });
            crossOut(canvas, {40, 36});
          }};
}

Picture opinion(const std::string& file, const std::string& face, const Fill& fill) {
  return {file, 56, 58, [=](Canvas& canvas) {
            balloon(canvas, {4, 3, 44, 42}, {18, 10}, fill);
            canvas.icon(face, {26, 24}, 34);
          }};
}

/// A call for help. It is red, so that it stands out from the other balloons.
void help(Canvas& canvas) {
  balloon(canvas, {6, 4, 54, 52}, {0, 12}, {salmon, coral, rose});
  canvas.draw(path("M 13 17 C 14 12 17 10 22 10"), {.edge = {1.6, white.faded(0.8)}});
  canvas.draw(joined({path("M 27 13 C 27 9 39 9 39 13 L 36.5 33 C 36 36 30 36 29.5 33 Z"), circle({33, 43}, 4.6)}),
              {.fill = {white, butter}, .edge = {2, plum}});
}

/// Shown over a person who has news about more gold and cash.
void cashback(Canvas& canvas) {
  balloon(canvas, {5, 6, 78, 50}, {0, 12}, {white, butter});
  canvas.placed({12, 14}, 34 / 64.0, [&] { icons::coin(canvas); });
  canvas.placed({42, 14}, 34 / 64.0, [&] { icons::gem(canvas); });
  canvas.icon("🎁", {78, 13}, 24, {.degrees = 12, .edge = {1.5}});
}

void job(Canvas& canvas) {
  balloon(canvas, {5, 6, 80, 50}, {0, 12}, {white, mint});
  canvas.icon("🤝", {26, 31}, 34);
  canvas.draw(lettering("알바", 19, {62, 31}), {.fill = {Color{0x1b7f6d}}, .edge = {1.5, white}});
}

void noJob(Canvas& canvas) {
  balloon(canvas, {5, 6, 80, 50}, {0, 12}, {white, Color{0xd9dbea}});
  canvas.icon("💤", {25, 31}, 30);
  canvas.draw(lettering("알바", 17, {61, 22}), {.fill = {violet}});
  canvas.draw(lettering("마감", 17, {61, 41}), {.fill = {violet}});
}

/// A bottle of beauty products. `filled` goes from 0 to 1.
void bottle(Canvas& canvas, double filled) {
  const Shape body = box({20, 26, 24, 24}, 7);
  const Style glass{.fill = {white, lilac}, .edge = {2, plum}};
  canvas.draw(joined({box({28, 17, 8, 11}, 2), box({20, 11, 17, 7}, 3)}), glass);
  canvas.draw(body, glass);
  canvas.inside(body, [&] { canvas.draw(box({20, 50 - 21 * filled, 24, 24}), {.fill = {mint, teal}}); });
}

Picture moving(const std::string& file, int frames, const std::function<void(Canvas&, int)>& draw) {
  return film(file, {frames, frames, 64, 72}, [=](Canvas& canvas, int frame) {
    balloon(canvas, {5, 4, 54, 52}, {0, 12}, plain);
    draw(canvas, frame);
  });
}

/// The bottle runs empty. Without beauty products, nobody can work.
void noMaterial(Canvas& canvas, int frame) {
  bottle(canvas, 1 - frame / 3.0);
  if (frame == 3) canvas.draw(lettering("!", 26, {32, 38}), {.fill = {coral}, .edge = {2, white}});
}

/// A clerk who has nothing to do asks for work. The finger shows that the player has to tap the clerk.
void noWork(Canvas& canvas, int frame) {
  say(canvas, "일 주세요!", 17, 82, {white, butter}, cerise);
  const double press = frame % 2 * 4;
  canvas.icon("👆", {90 - press, 50 - press}, 22, {.degrees = -25, .edge = {1.5}});
}

void newMaterial(Canvas& canvas, int) {
  bottle(canvas, 1);
  canvas.draw(path("M 36 44 L 42 50 L 54 36"), {.edge = {4.5, white}});
  canvas.draw(path("M 36 44 L 42 50 L 54 36"), {.edge = {2.6, teal}});
}

void spoiltMaterial(Canvas& canvas, int) {
  bottle(canvas, 0);
  crossOut(canvas, {45, 42});
}

/// A parcel that shakes.
void parcel(Canvas& canvas, int frame) {
  constexpr double degrees[] = {0, -9, 8, -6, 5, 0};
  canvas.icon("📦", {32, 30.0 - frame % 2 * 2}, 40, {.degrees = degrees[frame]});
}

/// The ribbon behind the name of a special clerk. The name is to the right of the picture's middle.
void ribbon(Canvas& canvas) {
  canvas.placed({18, 0}, 1, [&] {
    const Style ends{.fill = {amber, gold}, .edge = {2, plum}};
    canvas.draw(polygon({{3, 13}, {34, 13}, {34, 37}, {3, 37}, {12, 25}}), ends);
    canvas.draw(polygon({{157, 13}, {126, 13}, {126, 37}, {157, 37}, {148, 25}}), ends);
    canvas.draw(box({18, 6, 124, 27}, 6), {.fill = {pink, rose}, .edge = {2, plum}, .gloss = 3});
  });
}

Picture speech(const std::string& file, int width, double top, double rim, double tail) {
  return {file, width, static_cast<int>(rim + tail) + 3, [=](Canvas& canvas) {
            balloon(canvas, {4, top, width - 8.0, rim - top}, {0, tail}, {white, white, blush});
          }};
}

/// Where somebody asks for work or offers it, the picture is empty below the balloon, because the game shows the
/// person's name there.
const Pictures overHeads("UI_Resources/Image_UI_popup",
                         {word("talk_hey.png", "여기요!", 18, 64, {white, butter}, chestnut, "👋"),
                          word("talk_yes.png", "네!", 24, 44, {white, mint}, Color{0x1b7f6d}, "✨"),
                          word("talk_thax.png", "고마워요!", 17, 76, {white, pink}, cerise, "💖"),
                          word("talk_ready.png", "준비 끝!", 17, 68, {white, sky}, Color{0x3a5cc0}, "✂️"),
                          wish("ask1.png", wishes::advice),
                          wish("ask2.png", wishes::magazine),
                          wish("ask3.png", wishes::cookie),
                          wish("ask4.png", wishes::coffee),
                          {"ask5.png", 66, 72, help},
                          missed("ask1x.png", wishes::advice),
                          missed("ask2x.png", wishes::magazine),
                          missed("ask3x.png", wishes::cookie),
                          missed("ask4x.png", wishes::coffee),
                          opinion("askgood.png", "😍", {white, pink}),
                          opinion("asknon.png", "😐", {white, lilac}),
                          opinion("askbad.png", "😭", {white, sky}),
                          {"cashback_bubble-hd.png", 92, 72, cashback},
                          moving("material_none-hd.png", 4, noMaterial),
                          film("work_none-hd.png", {4, 4, 104, 70}, noWork),
                          moving("box_hd.png", 6, parcel),
                          speech("bubble.png", 208, 4, 72, 22),
                          speech("bubble_voice.png", 176, 4, 66, 22)});
const Pictures besides("UI_Resources", {moving("material_get.png", 1, newMaterial),
                                        moving("material_fail.png", 1, spoiltMaterial),
                                        {"alba-balloon-hd.png", 90, 84, job},
                                        {"bubble_alba_end-hd.png", 90, 84, noJob}});
const Pictures names("UI_Resources/Image_UI_main", {{"special_name_bg-hd.png", 178, 42, ribbon}});

}  // namespace
