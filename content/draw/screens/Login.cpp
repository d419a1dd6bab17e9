#include "content/draw/screens/Panels.h"

namespace {

using namespace palette;
using namespace shapes;

/// A plate with a text that says what the game is doing.
Picture status(const std::string& file, const std::string& words) {
  return {file, 420, 64, [=](Canvas& canvas) {
            canvas.draw(box({10, 14, 400, 36}, 18),
                        {.fill = {violet, plum}, .edge = {3, white}, .shadow = {.blur = 8, .drop = 3}, .gloss = 3});
            panels::caption(canvas, words, 21, {210, 32}, white);
          }};
}

/// A balloon whose tail ends at the status below it. The game writes into the middle of the balloon.
void bubble(Canvas& canvas) {
  const Shape body = joined({box({12, 8, 126, 34}, 17), polygon({{66, 40}, {84, 40}, {75, 48.5}})});
  canvas.draw(body, {.fill = {white, blush}, .edge = {2.5, rose}, .shadow = {.blur = 5, .drop = 1}});
}

// The progress bar along the lower edge of the screen. The game shows only the part that is done.

void gaugeGround(Canvas& canvas) {
  canvas.draw(box({0, 6, 960, 24}), {.fill = {plum, violet}, .edge = {3, white}, .shadow = {.blur = 3}});
}

void gaugeBar(Canvas& canvas) {
  const Shape bar = box({0, 7, 960, 19});
  canvas.draw(bar, {.fill = {pink, rose}});
  canvas.inside(bar, [&] {
    for (double x = 0; x < 980; x += 36)
      canvas.draw(polygon({{x, 0}, {x + 16, 0}, {x - 4, 28}, {x - 20, 28}}), {.fill = {white.faded(0.3)}});
    canvas.draw(box({0, 8, 960, 4}, 2), {.fill = {white.faded(0.6)}});
  });
}

void loginButton(Canvas& canvas) {
  panels::key(canvas, {64, 4, 424, 88}, panels::golden);
  canvas.icon("💬", {122, 45}, 50, {.edge = {3}, .shadow = {.blur = 3, .drop = 2}});
  panels::caption(canvas, "피르코톡으로 시작하기", 31, {304, 45});
}

/// The background of the version number, which is black.
void plate(Canvas& canvas) { canvas.draw(box({1, 1, 138, 30}, 15), {.fill = {white.faded(0.8), white.faded(0.55)}}); }

void message(Canvas& canvas) {
  panels::window(canvas, {0, 0, 540, 360}, 52);
  panels::title(canvas, "알림", 27, {270, 30});
  panels::letter(canvas, {20, 80, 500, 186});
}

const Pictures login("Intro/phone", {status("login_mg_01-hd.png", "샵으로 가는 길을 찾고 있습니다"),
                                     status("login_mg_02-hd.png", "게임 데이터를 설치하고 있습니다"),
                                     status("login_mg_03-hd.png", "새로운 소식을 확인하고 있습니다"),
                                     status("login_mg_04-hd.png", "샵으로 들어가는 중입니다"),
                                     status("login_mg_05-hd.png", "새로운 데이터를 받고 있습니다"),
                                     status("login_mg_06-hd.png", "곧 샵 문을 엽니다!"),
                                     {"login_mg_bubble-hd.png", 150, 62, bubble},
                                     {"loading_bg.png", 960, 28, gaugeGround},
                                     {"loading_gauge.png", 960, 28, gaugeBar},
                                     {"version-hd.png", 140, 32, plate},
                                     {"login_btn_up-hd.png", 552, 96, loginButton}});
const Pictures messages("UI_Resources", {{"pop-up-hd.png", 540, 360, message},
                                         panels::keyPicture("btn_popup-hd.png", 180, 60, panels::rosy)});

}  // namespace
