#include "content/draw/screens/Panels.h"

namespace {

using namespace palette;
using namespace shapes;

struct Clause {
  double left;
  const char* title;
  std::vector<const char*> lines;
  const char* consent;
};

const Clause clauses[] = {{58,
                           "게임 이용약관",
                           {"한 계정으로 한 분이 샵을 운영해요.", "", "쓰지 않은 캐시는 7일 안에",
                            "스토어에서 환불받을 수 있어요.", "", "다른 손님을 괴롭히면", "게임 이용이 제한돼요."},
                           "이용약관에 동의해요"},
                          {490,
                           "개인정보 수집과 이용",
                           {"회원 번호와 닉네임, 기기 번호,", "프로필에 적은 것을 사용해요.", "",
                            "모은 정보는 탈퇴할 때까지", "안전하게 보관해요.", "", "비밀번호는 저장하지 않아요."},
                           "개인정보 이용에 동의해요"}};

void page(Canvas& canvas) {
  canvas.draw(box({0, 0, 960, 640}), {.fill = {plum.faded(0.35), plum.faded(0.6)}});
  panels::window(canvas, {30, 18, 900, 604}, 72);
  panels::title(canvas, "게임을 시작하기 전에", 34, {480, 56});
  for (const auto& [left, title, lines, consent] : clauses) {
    const double middle = left + 206;
    panels::card(canvas, {left, 122, 412, 380});
    panels::caption(canvas, title, 27, {middle, 164}, rose);
    canvas.draw(box({left + 40, 188, 332, 3}, 1.5), {.fill = {pink.faded(0.5)}});
    double y = 232;
    for (const char* line : lines) {
      if (*line) panels::caption(canvas, line, 21, {middle, y});
      y += *line ? 38 : 26;
    }
    panels::strip(canvas, {left, 518, 412, 76});
    canvas.draw(box({left + 20, 534, 44, 44}, 11), {.fill = {white, lilac}, .edge = {3, lavender}});
    panels::caption(canvas, consent, 25, {left + 236, 556}, white);
  }
}

/// The tick. Its picture covers the whole strip below a clause, so that the player can tap anywhere on the strip.
void tick(Canvas& canvas) {
  const Shape hook = path("M 24 39 L 37 53 L 61 21");
  canvas.draw(hook, {.edge = {7, white}, .shadow = {.blur = 3, .drop = 2}});
  canvas.draw(hook, {.edge = {4.5, rose}});
}

const Pictures terms("UI_Resources/Image_Terms", {{"page-hd.png", 960, 640, page}, {"tick-hd.png", 412, 76, tick}});

}  // namespace
