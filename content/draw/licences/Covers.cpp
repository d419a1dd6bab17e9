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
  int star;  // the licence that its cover shows large
  std::array<int, 4> others;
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

void letter(Canvas& canvas, const std::string& text, double size, Point centre, Color ink, double edge) {
  const Shape letters = lettering(text, size, centre);
  canvas.draw(letters,
              {.fill = {ink}, .edge = {edge, ink}, .shadow = {.blur = 2, .color = ink.faded(0.5), .drop = 2}});
  canvas.draw(letters, {.fill = {white}});
}

/// The spine, and light on the paper.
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
    letter(canvas, "PRISMELLE", 56, {174, 40}, issue.ink, 4);
    decor::stickers(canvas, issue.stickers);
    canvas.placed({174 - 72 * 1.55, 58}, 1.55, [&] { licence(issue.star).motif.draw(canvas); });
    canvas.draw(path("M 0 262 C 90 246 250 246 340 262 L 340 400 L 0 400 Z"),
                {.fill = {issue.ink.mixed(white, 0.12), issue.ink}, .edge = {3, white}});
    letter(canvas, issue.title, 36, {174, 290}, issue.ink, 3);
    for (size_t i = 0; i < issue.others.size(); ++i)
      canvas.placed({22 + i * 76.0, 312}, 0.5, [&] { drawIcon(canvas, licence(issue.others[i])); });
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
       5,
       {1, 2, 3, 4},
       {{"🌸", {44, 120}, 50, -12}, {"🌸", {306, 96}, 38, 20}, {"💌", {298, 208}, 52, 12}, {"🌷", {42, 214}, 52, -8}}},
      {2,
       "캠퍼스의 인기인",
       {white, sky, blue},
       navy,
       10,
       {6, 7, 8, 9},
       {{"🎓", {46, 116}, 56, -14},
        {"📚", {300, 212}, 56, 8},
        {"🎒", {42, 216}, 52, -6},
        {"✏️", {302, 112}, 44, 10}}},
      {3,
       "주말 브런치",
       {cream, peach, salmon},
       coffee,
       15,
       {11, 12, 13, 14},
       {{"🥞", {44, 206}, 60, -8},
        {"☕", {300, 212}, 54, 8},
        {"🥐", {46, 112}, 50, -12},
        {"🍓", {302, 110}, 42, 14}}},
      {4,
       "레드카펫",
       {salmon, coral, Color{0xd8304c}},
       wine,
       16,
       {17, 18, 19, 20},
       {{"📸", {44, 208}, 56, -10},
        {"🏆", {300, 208}, 56, 8},
        {"⭐", {44, 112}, 46, -14},
        {"⭐", {302, 110}, 38, 16}}},
      {5,
       "파티의 밤",
       {orchid, violet, plum},
       night,
       24,
       {21, 22, 23, 25},
       {{"🥂", {42, 206}, 58, -8},
        {"🎉", {302, 206}, 56, 6},
        {"🪩", {42, 112}, 48, 0},
        {"🎈", {304, 110}, 50, 12}}},
      {6,
       "아로마 휴식",
       {white, lilac, lavender},
       night,
       30,
       {26, 27, 28, 29},
       {{"🕯️", {42, 204}, 58, -4},
        {"🧴", {302, 206}, 54, 8},
        {"🌿", {44, 112}, 48, -14},
        {"🪷", {302, 110}, 46, 10}}},
      {7,
       "여름 해변",
       {ice, sky, mint},
       navy,
       31,
       {32, 33, 34, 35},
       {{"🐚", {302, 216}, 48, 10}, {"🍹", {38, 206}, 54, 8}, {"⛱️", {40, 108}, 50, -8}}},
      {8,
       "숲속의 온천",
       {cream, mint, teal},
       pine,
       38,
       {36, 37, 39, 40},
       {{"🌲", {36, 120}, 66, -4}, {"🪵", {302, 104}, 44, 8}}},
      {9,
       "보랏빛 축제",
       {lilac, iris, violet},
       night,
       45,
       {41, 42, 43, 44},
       {{"🎆", {42, 110}, 64, -4}, {"🦋", {300, 196}, 54, 8}}},
      {10,
       "한복 나들이",
       {cream, peach, coral},
       wine,
       46,
       {47, 48, 49, 50},
       {{"🏮", {44, 118}, 58, -6}, {"🪭", {300, 208}, 56, 8}, {"🌸", {302, 108}, 42, 14}, {"🍡", {42, 212}, 52, -8}}},
      {11,
       "무대의 별",
       {pink, orchid, violet},
       night,
       54,
       {51, 52, 53, 55},
       {{"🎤", {44, 206}, 58, -10}, {"🎶", {302, 112}, 48, 8}, {"💐", {300, 210}, 56, 8}, {"⭐", {44, 112}, 46, -14}}},
      {12,
       "전설의 살롱",
       {white, butter, gold, amber},
       bronze,
       56,
       {57, 58, 59, 60},
       {{"👑", {44, 114}, 56, -14}, {"💎", {302, 112}, 46, 10}, {"✨", {42, 208}, 54, 0}, {"✨", {302, 206}, 54, 0}},
       true},
      {13,
       "달콤한 쌍둥이",
       {cream, butter, pink},
       berry,
       61,
       {63, 66, 67, 69},
       {{"🍒", {44, 114}, 54, -8}, {"🍋", {302, 112}, 48, 12}, {"🧁", {42, 210}, 56, -8}, {"🍭", {302, 206}, 56, 10}}},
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
