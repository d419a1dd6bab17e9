#include "content/draw/screens/Decor.h"
#include "content/draw/screens/Icons.h"
#include "content/draw/screens/Panels.h"

namespace {

using namespace palette;
using namespace shapes;

void section(Canvas& canvas, const std::string& name, double top, double height) {
  panels::strip(canvas, {12, top, 936, height});
  canvas.draw(box({32, top - 22, 190, 42}, 21),
              {.fill = {pink, rose}, .edge = {3, white}, .shadow = {.blur = 4, .drop = 2}, .gloss = 3});
  panels::caption(canvas, name, 23, {127, top - 1}, white);
}

void page(Canvas& canvas) {
  canvas.draw(box({0, 0, 960, 640}), {.fill = {lilac, blush, pink}});
  decor::polkaDots(canvas);
  canvas.draw(box({0, 0, 960, 66}), {.fill = {Color{0x5a2670}, Color{0x3b164c}}, .shadow = {.blur = 8, .drop = 4}});
  canvas.draw(box({238, 23, 166, 34}, 17), {.fill = {lilac, white}});  // behind the version number
  canvas.draw(box({0, 63, 960, 4}), {.fill = {pink, rose, violet}, .across = true});
  section(canvas, "소리", 132, 108);
  section(canvas, "메시지 알림", 296, 216);
}

void money(Canvas& canvas) { panels::strip(canvas, {0, 0, 350, 44}); }

Picture switchPicture(const std::string& file, std::vector<Color> ground, Color edge) {
  return {file, 264, 52, [=](Canvas& canvas) {
            canvas.draw(box({3, 4, 258, 44}, 22), {.fill = ground, .edge = {2.5, edge}});
          }};
}

void knob(Canvas& canvas) {
  canvas.draw(box({6, 2, 112, 31}, 15.5),
              {.fill = {white, lilac}, .edge = {2, white}, .shadow = {.blur = 4, .drop = 2}, .gloss = 3});
  for (const double x : {50, 62, 74}) canvas.draw(box({x - 2, 10, 4, 15}, 2), {.fill = {lavender}});
}

Picture action(const std::string& file, const char* emoji, const std::string& words) {
  return {file, 230, 96, [=](Canvas& canvas) {
            panels::key(canvas, {0, 0, 230, 96}, panels::golden);
            canvas.icon(emoji, {48, 45}, 50, {.edge = {2.5}, .shadow = {.blur = 3, .drop = 2}});
            panels::caption(canvas, words, 24, {146, 45});
          }};
}

void close(Canvas& canvas) {
  panels::key(canvas, {0, 0, 60, 58}, panels::rosy);
  canvas.draw(path("M 21 18 L 39 35 M 39 18 L 21 35"), {.edge = {3, white}});
}

/// The viewfinder of a camera.
void captureFrame(Canvas& canvas) {
  for (int corner = 0; corner < 4; ++corner) {
    const double x = corner % 2 ? 900 : 60, y = corner / 2 ? 560 : 80, inwards = corner % 2 ? -90 : 90;
    const double down = corner / 2 ? -70 : 70;
    const Shape bracket = polygon({{x + inwards, y},
                                   {x + inwards, y + down / 7},
                                   {x + inwards / 9, y + down / 7},
                                   {x + inwards / 9, y + down},
                                   {x, y + down},
                                   {x, y}});
    canvas.draw(bracket, {.fill = {white}, .shadow = {.blur = 6, .drop = 2}});
  }
  panels::strip(canvas, {250, 24, 460, 50});
  canvas.icon("📷", {336, 48}, 36);
  panels::title(canvas, "화면을 누르면 사진이 찍혀요", 24, {502, 49});
}

const Pictures capture("UI_Resources/Image_Sub_Option/Resources", {{"capture.png", 960, 640, captureFrame}});

const Pictures options("UI_Resources/Image_Sub_Option/Resources",
                       {{"option_page-hd.png", 960, 640, page},
                        {"option_money-hd.png", 350, 44, money},
                        icons::picture("option_gold-hd.png", 30, icons::coin),
                        icons::picture("option_cash-hd.png", 26, icons::gem),
                        {"option_close-hd.png", 60, 58, close},
                        switchPicture("option_boxon.png", {cerise, rose}, pink),
                        switchPicture("option_boxback.png", {lilac, white}, lavender),
                        {"option_btn.png", 124, 36, knob},
                        action("option_cafe-hd.png", "☕", "공식 카페"),
                        action("option_shot-hd.png", "📸", "사진 찍기"),
                        action("option_account-hd.png", "🔑", "계정 관리"),
                        action("option_reset-hd.png", "🔄", "초기화")});

}  // namespace
