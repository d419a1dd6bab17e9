#include <array>

#include "content/draw/licences/Licences.h"
#include "content/draw/screens/Decor.h"

using namespace licences;
using namespace palette;
using namespace shapes;

// Each set of licences is the theme of a fashion magazine's issue.

namespace {

constexpr int width = 340, height = 400;
const Box page{7, 5, width - 14.0, height - 14.0};

struct Issue {
  int set;
  std::string title;
  std::vector<Color> paper;
  Color ink;
  std::array<std::string, 2> story;  // the two lines that advertise its main story
  int star;                          // the number of the licence that the cover shows large
  std::array<int, 3> others;
  std::vector<decor::Sticker> stickers = {};
  bool isGolden = false;
};

void drawPaper(Canvas& canvas, const Issue& issue) {
  canvas.draw(box({page.x + 4, page.y + 3, page.width, page.height}, 5),
              {.fill = {lilac}, .edge = {1, lavender}, .shadow = {.blur = 5, .drop = 2}});
  canvas.draw(box(page, 5), {.fill = issue.paper});
  for (int ray = 0; ray < 14; ++ray)
    canvas.draw(turned(polygon({{170, 190}, {146, -160}, {194, -160}}), {170, 190}, ray * 360 / 14.0),
                {.fill = {white.faded(issue.isGolden ? 0.5 : 0.22)}});
}

void drawTitle(Canvas& canvas, const Issue& issue) {
  const Shape title = lettering(issue.title, 36, {174, 290});
  canvas.draw(
      title,
      {.fill = {issue.ink}, .edge = {3, issue.ink}, .shadow = {.blur = 2, .color = issue.ink.faded(0.5), .drop = 2}});
  canvas.draw(title, {.fill = {white}});
}

/// The name of the magazine. The head of the person on the cover hides a part of it.
void drawName(Canvas& canvas, const Issue& issue) {
  const Shape name = text("PRISMELLE", "NanumMyeongjo ExtraBold 54px", {177, 42});
  canvas.draw(name,
              {.fill = {issue.ink}, .edge = {3.5, white}, .shadow = {.blur = 3, .color = issue.ink, .drop = 1}});
}

void drawStory(Canvas& canvas, const Issue& issue) {
  const Point at{285, 196};
  canvas.draw(turned(box({at.x - 48, at.y - 33, 96, 60}, 8), at, 6),
              {.fill = {issue.ink}, .edge = {2, white}, .shadow = {.blur = 4, .drop = 2}});
  for (size_t line = 0; line < issue.story.size(); ++line)
    canvas.draw(turned(lettering(issue.story[line], 18, {at.x, at.y - 15 + 24.0 * static_cast<double>(line)}), at, 6),
                {.fill = {white}});
}

void drawBarcode(Canvas& canvas, const Issue& issue) {
  constexpr Box label{258, 320, 64, 60};
  canvas.draw(box(label, 4), {.fill = {white}});
  double x = label.x + 7;
  for (int bar = 0; x < label.x + label.width - 8; ++bar) {
    const double thickness = 1 + (bar * bar + issue.set) % 3;
    canvas.draw(box({x, label.y + 6, thickness, 31}), {.fill = {plum}});
    x += thickness + 2;
  }
  canvas.draw(lettering("No. " + std::to_string(issue.set), 14, {label.x + label.width / 2, label.y + 48}),
              {.fill = {plum}});
}

/// Draws the shadow at the spine of the magazine, and a reflection on the paper.
void bind(Canvas& canvas) {
  canvas.draw(box({page.x, page.y, 12, page.height}), {.fill = {plum.faded(0.28), plum.faded(0.02)}, .across = true});
  canvas.draw(box({page.x + 13, page.y, 2, page.height}), {.fill = {white.faded(0.45)}});
  canvas.draw(polygon({{250, -10}, {330, -10}, {150, 420}, {70, 420}}),
              {.fill = {white.faded(0.13), white.faded(0)}});
}

void drawGoldenFrame(Canvas& canvas) {
  canvas.draw(box(page, 5), {.edge = {16, gold}});
  canvas.draw(box(page, 5), {.edge = {9, cream}});
}

void drawCover(Canvas& canvas, const Issue& issue) {
  drawPaper(canvas, issue);
  canvas.inside(box(page, 5), [&] {
    if (issue.isGolden) drawGoldenFrame(canvas);
    drawName(canvas, issue);
    canvas.placed({174 - 72 * 1.65, 42}, 1.65, [&] { licence(issue.star).motif.draw(canvas); });
    decor::stickers(canvas, issue.stickers);
    drawStory(canvas, issue);
    canvas.draw(path("M 0 262 C 90 246 250 246 340 262 L 340 400 L 0 400 Z"),
                {.fill = {issue.ink.mixed(white, 0.12), issue.ink}, .edge = {3, white}});
    drawTitle(canvas, issue);
    for (size_t i = 0; i < issue.others.size(); ++i)
      canvas.placed({22 + i * 76.0, 312}, 0.5, [&] { drawIcon(canvas, licence(issue.others[i])); });
    drawBarcode(canvas, issue);
    bind(canvas);
  });
}

constexpr Color berry{0x8c1c50}, navy{0x284a9c}, coffee{0x8a4a24}, wine{0x7a1030}, night{0x45207c}, pine{0x146458},
    bronze{0x9a5a08};

const std::vector<Issue>& issues() {
  static const std::vector<Issue> all = {
      {1,
       "봄날의 데이트",
       {white, blush, pink},
       berry,
       {"첫 데이트", "머리 5선"},
       5,
       {1, 2, 3},
       {{"🌸", {44, 120}, 50, -12}, {"🌸", {306, 96}, 38, 20}, {"🌷", {42, 214}, 52, -8}}},
      {2,
       "캠퍼스의 인기인",
       {white, sky, blue},
       navy,
       {"시험 기간", "3분 스타일"},
       10,
       {6, 7, 8},
       {{"🎓", {46, 116}, 56, -14}, {"🎒", {42, 216}, 52, -6}, {"✏️", {302, 112}, 44, 10}}},
      {3,
       "주말 브런치",
       {cream, peach, salmon},
       coffee,
       {"브런치엔", "브라운!"},
       15,
       {11, 12, 13},
       {{"🥞", {44, 206}, 60, -8}, {"🥐", {46, 112}, 50, -12}, {"🍓", {302, 110}, 42, 14}}},
      {4,
       "레드카펫",
       {salmon, coral, Color{0xd8304c}},
       wine,
       {"시상식", "따라잡기"},
       16,
       {17, 18, 19},
       {{"📸", {44, 208}, 56, -10}, {"⭐", {44, 112}, 46, -14}, {"⭐", {302, 110}, 38, 16}}},
      {5,
       "파티의 밤",
       {orchid, violet, plum},
       night,
       {"밤새 반짝", "손끝 비법"},
       24,
       {21, 22, 23},
       {{"🥂", {42, 206}, 58, -8}, {"🪩", {42, 112}, 48, 0}, {"🎈", {304, 110}, 50, 12}}},
      {6,
       "아로마 휴식",
       {white, lilac, lavender},
       night,
       {"10분 만에", "어깨 가뿐"},
       30,
       {26, 27, 28},
       {{"🕯️", {42, 204}, 58, -4}, {"🌿", {44, 112}, 48, -14}, {"🪷", {302, 110}, 46, 10}}},
      {7,
       "여름 해변",
       {ice, sky, mint},
       navy,
       {"태닝 전에", "꼭 읽어요"},
       31,
       {32, 33, 34},
       {{"🍹", {38, 206}, 54, 8}, {"⛱️", {40, 108}, 50, -8}}},
      {8,
       "숲속의 온천",
       {cream, mint, teal},
       pine,
       {"온천 뒤엔", "꿀피부"},
       38,
       {36, 37, 39},
       {{"🌲", {36, 120}, 66, -4}, {"🪵", {302, 104}, 44, 8}}},
      {9,
       "보랏빛 축제",
       {lilac, iris, violet},
       night,
       {"별자리별", "헤나 무늬"},
       45,
       {41, 42, 43},
       {{"🎆", {42, 110}, 64, -4}}},
      {10,
       "한복 나들이",
       {cream, peach, coral},
       wine,
       {"할머니의", "머리 비밀"},
       46,
       {47, 48, 49},
       {{"🏮", {44, 118}, 58, -6}, {"🌸", {302, 108}, 42, 14}, {"🍡", {42, 212}, 52, -8}}},
      {11,
       "무대의 별",
       {pink, orchid, violet},
       night,
       {"무대 뒤", "단독 취재"},
       54,
       {51, 52, 53},
       {{"🎤", {44, 206}, 58, -10}, {"🎶", {302, 112}, 48, 8}, {"⭐", {44, 112}, 46, -14}}},
      {12,
       "전설의 살롱",
       {white, butter, gold, amber},
       bronze,
       {"전설은", "이렇게 산다"},
       56,
       {57, 58, 59},
       {{"👑", {44, 114}, 56, -14}, {"💎", {302, 112}, 46, 10}, {"✨", {42, 208}, 54, 0}},
       true},
      {13,
       "달콤한 쌍둥이",
       {cream, butter, pink},
       berry,
       {"쌍둥이도", "다르게!"},
       61,
       {63, 66, 67},
       {{"🍒", {44, 114}, 54, -8}, {"🍋", {302, 112}, 48, 12}, {"🧁", {42, 210}, 56, -8}}},
  };
  return all;
}

std::vector<Picture> pictures() {
  std::vector<Picture> pictures;
  for (const Issue& issue : issues())
    pictures.push_back({(issue.set < 10 ? "set_0" : "set_") + std::to_string(issue.set) + "-hd.png", width, height,
                        [&issue](Canvas& canvas) { drawCover(canvas, issue); }});
  return pictures;
}

const Pictures covers("UI_Resources/Icon_Set", pictures(), Home::server);

}  // namespace
