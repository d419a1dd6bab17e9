#include "content/draw/Pictures.h"

/// The pages that the game shows before it begins.
namespace {

using namespace palette;
using namespace shapes;

constexpr int width = 800, height = 520;

struct Notice {
  const char* title;
  std::vector<const char*> lines;
  std::vector<const char*> icons;
  Color light, dark;

  void operator()(Canvas& canvas) const {
    canvas.draw(box({12, 10, width - 24, height - 28}, 36),
                {.fill = {light, dark}, .edge = {8, white}, .shadow = {.blur = 12, .drop = 6}, .gloss = 6});
    for (int i = 0; i < 14; ++i)
      canvas.draw(sparkle({60.0 + i * 53, i % 2 ? 58.0 : 462.0}, 8 + i % 3 * 4), {.fill = {white.faded(0.7)}});
    canvas.draw(text(title, "NanumSquareRound ExtraBold 58px", {width / 2.0, 122}),
                {.fill = {white}, .edge = {7, plum}, .shadow = {.blur = 6, .drop = 4}});
    for (size_t i = 0; i < icons.size(); ++i)
      canvas.icon(icons[i], {width / 2.0 + (static_cast<double>(i) - (icons.size() - 1) / 2.0) * 150, 238}, 112,
                  {.degrees = i % 2 ? 8.0 : -8.0, .shadow = {.blur = 8, .drop = 6}});
    canvas.draw(box({90, 322, width - 180, 120}, 26), {.fill = {white.faded(0.92)}});
    for (size_t i = 0; i < lines.size(); ++i)
      canvas.draw(text(lines[i], "NanumSquareRound Bold 27px", {width / 2.0, 362 + static_cast<double>(i) * 40}),
                  {.fill = {plum}});
  }
};

const Pictures notices("Notice",
                       {{"notice_01.png", width, height,
                         Notice{"샵을 열었어요!",
                                {"머리부터 발끝까지, 예쁨을 만드는 곳", "오늘부터 원장님이 되어 보세요"},
                                {"💇", "💅", "💄", "🛋️"},
                                pink,
                                violet}},
                        {"notice_02.png", width, height,
                         Notice{"사탕 축제",
                                {"친구 샵에 숨은 사탕을 찾아", "귀여운 인형으로 바꾸세요!"},
                                {"🍭", "🧸", "🍬", "🎁"},
                                butter,
                                coral}}},
                       Home::server);

}  // namespace
