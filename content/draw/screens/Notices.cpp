#include "content/draw/screens/Decor.h"
#include "content/draw/screens/Panels.h"
#include "content/draw/screens/People.h"

namespace {

using namespace palette;
using namespace shapes;

/// A poster with one piece of news.
struct News {
  const char* file;
  const char* first;
  const char* second;
  const char* detail;
  std::vector<Color> sky;
  people::Look host;
  std::vector<decor::Sticker> stickers;
};

/// The game begins with the last one.
const News allNews[] = {{"notice_01.png",
                         "두근두근",
                         "사탕 축제",
                         "친구 샵에서 사탕을 모아 인형으로 바꿔요",
                         {mint, teal, blue},
                         people::black,
                         {{"🧸", {672, 294}, 100, 8}, {"🍭", {668, 92}, 92, 10}, {"🍬", {300, 72}, 70, -8}}},
                        {"notice_02.png",
                         "친구와 함께라면",
                         "기쁨도 두 배!",
                         "게임 시작할 때 누르면 한 번 1,000골드!",
                         {sky, blue, iris},
                         {.waves = true},
                         {{"💌", {672, 300}, 100, -10}, {"💖", {672, 90}, 84, 12}, {"👭", {300, 74}, 66, -6}}}};

constexpr int width = 740, height = 430;

void headline(Canvas& canvas, const char* words, double size, Point centre, std::vector<Color> fill) {
  const Shape letters = lettering(words, size, centre);
  canvas.draw(letters, {.edge = {8, plum}, .shadow = {.blur = 10, .drop = 6}});
  canvas.draw(letters, {.fill = std::move(fill), .gloss = 3});
}

void poster(Canvas& canvas, const News& news) {
  constexpr double middle = 486;
  canvas.inside(box({0, 0, width, height}, 22), [&] {
    canvas.draw(box({0, 0, width, height}), {.fill = news.sky});
    decor::rays(canvas, {middle, 190});
    canvas.draw(circle({140, 250}, 170), {.fill = {white.faded(0.5), white.faded(0.1)}});
    canvas.placed({-12, 62}, 1.18, [&] { people::smiling(canvas, news.host); });
    decor::stickers(canvas, news.stickers);
    headline(canvas, news.first, 44, {middle, 148}, {white, cream});
    headline(canvas, news.second, 58, {middle, 220}, {cream, butter, gold});
    // The lowest part of the picture doesn't react to taps, so this line is above it.
    canvas.draw(box({222, 346, 468, 42}, 21), {.fill = {white, blush}, .shadow = {.blur = 6, .drop = 3}});
    panels::caption(canvas, news.detail, 23, {456, 366}, plum);
    decor::sparkles(canvas, {{{386, 84}, 20}, {{430, 296}, 16}, {{548, 300}, 24}, {{596, 66}, 13}, {{28, 40}, 18}});
  });
}

std::vector<Picture> posters() {
  std::vector<Picture> pictures;
  for (const News& news : allNews)
    pictures.push_back({news.file, width, height, [&news](Canvas& canvas) { poster(canvas, news); }});
  return pictures;
}

/// The poster that is shown when the game starts, in a window of its own.
const News event{"EventNotice_AD-hd.png",
                 "선물하는 마음은",
                 "언제나 두근두근",
                 "친구 샵의 선물 상자로 캐시를 선물해요",
                 {orchid, violet, iris},
                 people::red,
                 {{"🎁", {680, 300}, 96, 10}, {"💝", {672, 90}, 84, 12}, {"💎", {300, 74}, 62, -6}}};

void eventWindow(Canvas& canvas) {
  panels::window(canvas, {0, 0, 780, 574}, 64);
  panels::title(canvas, "이벤트 소식", 30, {390, 34});
  canvas.draw(box({9, 504, 762, 61}, 17), {.fill = {Color{0x6a2a7c}, Color{0x4a1c5e}}});
}

const Pictures news("Notice", posters(), Home::server);
const Pictures events("EventNotice", {{event.file, width, height, [](Canvas& canvas) { poster(canvas, event); }}},
                      Home::server);
const Pictures eventWindows("Image_UI_Notice", {{"notice_back.png", 780, 574, eventWindow},
                                                panels::keyPicture("go.png", 180, 60, panels::rosy)});

}  // namespace
