#include <span>

#include "content/draw/furniture/Portraits.h"
#include "content/draw/screens/Decor.h"
#include "content/draw/screens/Interior.h"
#include "content/draw/screens/Pages.h"
#include "content/draw/screens/Panels.h"
#include "src/app/serviceLevel.h"

namespace {

using namespace palette;
using namespace shapes;

constexpr Color wine{0x4b1a3e}, velvet{0xb02a68};

const interior::Look furnished{
    {Color{0x7c3f98}, Color{0xb767b4}, Color{0xe79bc4}},
    {{6001, 84, 110}, {15009, 222, 170}, {6011, 380, 150}, {9014, 548, 190}, {6019, 716, 190}, {6007, 862, 130}},
    4};

void showWindow(Canvas& canvas) {
  interior::draw(canvas, {0, 216, 960, 424}, furnished);
  // The frame at both ends. Cards that are scrolled out of view disappear behind it.
  for (const double x : {0.0, 932.0}) {
    canvas.draw(box({x, 216, 28, 424}),
                {.fill = {Color{0x5a2670}, Color{0x8d3566}, Color{0x5a2670}}, .across = true});
    canvas.draw(box({x == 0 ? 26.0 : 930.0, 216, 4, 424}), {.fill = {butter, gold, amber}});
  }
  canvas.draw(box({0, 622, 960, 18}), {.fill = {butter, gold, amber}, .gloss = 2});
}

void awning(Canvas& canvas) {
  constexpr double width = 48;
  for (int i = 0; i < 20; ++i)
    canvas.draw(box({i * width, 200, width, 44}, 16),
                {.fill = i % 2 ? std::vector<Color>{white, blush} : std::vector<Color>{pink, rose},
                 .shadow = {4, wine.faded(0.5), 3}});
}

/// The sign in front of the shop window, for the number of pieces in the player's shop.
void sign(Canvas& canvas) {
  canvas.draw(box({4, 4, 514, 32}, 16),
              {.fill = {Color{0x6a2450}, wine}, .edge = {2.5, gold}, .shadow = {.blur = 4, .drop = 2}});
}

/// A row of shops, each larger than the one before. It is visible while the chosen tab has no kinds of furniture to
/// choose from.
void growingShop(Canvas& canvas) {
  constexpr const char* shops[] = {"shop00.png", "shop01.png", "shop03.png", "shop09.png", "shop12.png"};
  constexpr double first = 230, step = 126, ground = 199;
  for (int i = 0; i < 5; ++i) {
    const double x = first + i * step, size = 74 + 3 * i;
    pages::show(canvas, shops[i], {x, ground - size * 0.4}, size);
    if (i)
      canvas.placed({x - step / 2, 171}, 1, [&] {
        canvas.draw(path("M -7 -11 L 7 0 L -7 11"), {.edge = {3, pink}});
      });
  }
}

constexpr double tabWidth = 120, firstTab = 10;

void page(Canvas& canvas) {
  pages::page(canvas, blush, cream);
  for (int i = 0; i < 5; ++i) pages::tab(canvas, {firstTab + i * tabWidth, 74, tabWidth, 53}, false);
  canvas.draw(box({0, 125, 960, 5}), {.fill = {rose}});
  growingShop(canvas);
  showWindow(canvas);
  awning(canvas);
}

/// The background of the chosen tab and of its kinds of furniture.
void tray(Canvas& canvas) {
  canvas.draw(box({0, 4, 960, 90}), {.fill = {Color{0xffd3e5}, Color{0xffaccd}}, .shadow = {.blur = 3, .drop = 2}});
  canvas.draw(box({0, 4, 960, 5}), {.fill = {rose}});
}

void tab(Canvas& canvas) { pages::tab(canvas, {0, 3, 120, 59}, true); }

constexpr int buttonWidth = 82, buttonHeight = 76;
constexpr Box pieceBox{7, 5, buttonWidth - 14, 50};

void plate(Canvas& canvas, const std::string& name) {
  const Shape shape = box({3, 3, buttonWidth - 6, buttonHeight - 7}, 14);
  canvas.draw(shape, {.fill = {white, cream}, .edge = {2, pink}, .shadow = {.blur = 3, .drop = 1}});
  canvas.inside(shape, [&] { canvas.draw(box({0, 53, buttonWidth, 30}), {.fill = {violet, plum}}); });
  panels::caption(canvas, name, 15, {buttonWidth / 2.0, 62.5}, white);
}

void chosen(Canvas& canvas) {
  canvas.draw(box({6, 6, buttonWidth + 4, buttonHeight + 2}, 18),
              {.fill = {butter, gold}, .edge = {3, amber}, .shadow = {6, gold.faded(0.9)}});
}

/// The light behind a switch that is on.
void switchedOn(Canvas& canvas) {
  canvas.draw(box({7, 6, 136, 54}, 26), {.fill = {mint, teal}, .edge = {3, white}, .shadow = {5, teal.faded(0.8)}});
}

/// A plus sign. It means that the shop has room for more pieces of this kind.
void room(Canvas& canvas) {
  canvas.draw(circle({14, 14}, 10), {.fill = {mint, teal}, .edge = {2, white}, .shadow = {.blur = 2, .drop = 1}});
  canvas.draw(path("M 9 14 L 19 14 M 14 9 L 14 19"), {.edge = {1.6, white}});
}

void heartLock(Canvas& canvas) {
  canvas.draw(path("M 20 32 L 20 21 C 20 5 44 5 44 21 L 44 32"), {.edge = {5.5, plum}});
  canvas.draw(path("M 20 32 L 20 21 C 20 5 44 5 44 21 L 44 32"), {.edge = {3, Color{0xf3e6ff}}});
  canvas.draw(heart({32, 41}, 21),
              {.fill = {butter, gold, amber}, .edge = {3, plum}, .shadow = {.blur = 3, .drop = 2}, .gloss = 4});
  canvas.draw(joined({circle({32, 38}, 4.5), polygon({{32, 38}, {36, 50}, {28, 50}})}), {.fill = {plum}});
}

void lock(Canvas& canvas) {
  canvas.placed({0, 0}, 0.6, [&] { heartLock(canvas); });
}

void sticker(Canvas& canvas, const std::string& word, Color light, Color dark, double width) {
  canvas.draw(box({3, 3, width - 6, 22}, 11),
              {.fill = {light, dark}, .edge = {2, white}, .shadow = {.blur = 2, .drop = 1}, .gloss = 2});
  panels::caption(canvas, word, 14, {width / 2, 14}, white);
}
void fresh(Canvas& canvas) { sticker(canvas, "NEW", mint, teal, 48); }
void hot(Canvas& canvas) { sticker(canvas, "HOT", gold, coral, 48); }

void question(Canvas& canvas, int frame) {
  const double beat = frame < 5 ? frame / 4.0 : (8 - frame) / 4.0;
  canvas.draw(circle({24, 24}, 17 + 2 * beat),
              {.fill = {sky, blue}, .edge = {2.5, white}, .shadow = {.blur = 3, .drop = 1}, .gloss = 3});
  panels::caption(canvas, "?", 25 + 3 * beat, {24, 24}, white);
}

/// Shown instead of furniture or licences of a kind that isn't available yet: a piece of furniture between curtains,
/// and the level at which the kind becomes available.
void curtain(Canvas& canvas, const std::string& name, int level, int piece) {
  constexpr double width = 916, height = 364;
  const Shape stage = box({3, 3, width - 6, height - 8}, 26);
  canvas.draw(stage, {.fill = {cream, peach}, .edge = {3, gold}, .shadow = {.blur = 5, .drop = 2}});
  canvas.inside(stage, [&] {
    canvas.draw(circle({width / 2, 150}, 190), {.fill = {white, butter.faded(0.5)}});
    canvas.placed({width / 2, 144}, 1.5, [&] { showPiece(canvas, piece, {-73, -73, 146, 146}); });
    for (const double side : {-1.0, 1.0})
      for (int i = 0; i < 7; ++i) {
        const double x = width / 2 + side * (150 + 46 * i), slack = (7 - i) * 6;
        canvas.draw(
            path("M " + std::to_string(x) + " -10 L " + std::to_string(x + side * 52) + " -10 L " +
                 std::to_string(x + side * (52 + slack)) + " 370 L " + std::to_string(x + side * slack) + " 370 Z"),
            {.fill = {velvet, rose, velvet}, .across = true});
      }
    for (int i = 0; i < 12; ++i)
      canvas.draw(box({i * width / 12, -20, width / 12, 52}, 24),
                  {.fill = {rose, velvet}, .shadow = {4, wine.faded(0.5), 3}});
    canvas.draw(box({0, -4, width, 12}), {.fill = {butter, gold}});
  });
  panels::strip(canvas, {width / 2 - 240, 262, 480, 74});
  canvas.placed({width / 2 - 222, 262}, 1.02, [&] { heartLock(canvas); });
  panels::title(canvas, name + ", 레벨 " + std::to_string(level) + "에 만나요!", 29, {width / 2 + 34, 298});
}

Picture locked(const std::string& file, const std::string& name, int level, int piece) {
  return {file + ".png", 916, 364, [=](Canvas& canvas) { curtain(canvas, name, level, piece); }};
}

struct Kind {
  const char* name;
  int piece;
};

/// Creates a button for each kind of furniture, with a typical piece on it. If `icon` isn't empty, the pieces get
/// separate pictures, whose names begin with it.
std::vector<Picture> buttons(const std::string& group, std::span<const Kind> kinds, const std::string& icon = "") {
  std::vector<Picture> pictures;
  for (size_t i = 0; i < kinds.size(); ++i) {
    const Kind& kind = kinds[i];
    const std::string ending = std::to_string(i) + ".png";
    const bool isWhole = icon.empty();
    pictures.push_back({group + ending, buttonWidth, buttonHeight, [=](Canvas& canvas) {
                          plate(canvas, kind.name);
                          if (isWhole) showPiece(canvas, kind.piece, pieceBox);
                        }});
    if (!isWhole)
      pictures.push_back({icon + ending, int(pieceBox.width), int(pieceBox.height), [=](Canvas& canvas) {
                            showPiece(canvas, kind.piece, {0, 0, pieceBox.width, pieceBox.height});
                          }});
  }
  return pictures;
}

constexpr Kind services[] = {{"컷", 9006},    {"샴푸", 10006},   {"펌", 11001},   {"메이크업", 13001},
                             {"네일", 14001}, {"마사지", 17001}, {"태닝", 18001}, {"풋케어", 18101},
                             {"스파", 18201}, {"헤나", 18301}};
constexpr Kind rooms[] = {{"소파", 15003}, {"진열장", 12007}, {"판매대", 16001}, {"문", 3004},    {"벽지", 22024},
                          {"바닥", 21064}, {"소품", 6001},    {"벽장식", 4001},  {"파티션", 7001}};
constexpr Kind treasures[] = {{"소품", 6023}, {"벽장식", 4015}, {"파티션", 7005}};
constexpr Kind forHearts[] = {{"소품", 6017}, {"벽장식", 4013}, {"파티션", 7007}};

const Pictures screen("UI_Resources/Image_FurnitureShop",
                      {{"page.png", 960, 640, page},
                       {"tray.png", 960, 98, tray},
                       {"tab.png", 120, 62, tab},
                       {"sign.png", 522, 42, sign},
                       {"chosen.png", buttonWidth + 16, buttonHeight + 14, chosen},
                       {"room.png", 28, 28, room},
                       {"question.png", 48, 48, [](Canvas& canvas) { question(canvas, 0); }},
                       {"new.png", 48, 30, fresh},
                       {"hot.png", 48, 30, hot},
                       panels::keyPicture("switch.png", 136, 56, panels::golden),
                       {"switch_on.png", 150, 68, switchedOn}});
const Pictures beautyKinds("UI_Resources/Image_FurnitureShop", buttons("beauty", services));
const Pictures roomKinds("UI_Resources/Image_FurnitureShop", buttons("deco", rooms, "deco_icon"));
const Pictures specialKinds("UI_Resources/Image_FurnitureShop", buttons("special", treasures, "special_icon"));
const Pictures heartKinds("UI_Resources/Image_FurnitureShop", buttons("heart", forHearts, "heart_icon"));
const Pictures signs("UI_Resources", {{"lock.png", 39, 40, lock},
                                      {"new-hd.png", 48, 30, fresh},
                                      film("question_mark.png", {9, 9, 48, 48}, question),
                                      locked("permanent", "펌 기계", serviceLevel::perm, 11001),
                                      locked("hairdyeing", "염색", serviceLevel::dye, 10006),
                                      locked("cosmetic", "판매대", firstStandLevel, 16001),
                                      locked("makeup", "화장대", serviceLevel::makeup, 13001),
                                      locked("nail", "네일 테이블", serviceLevel::nail, 14001),
                                      locked("massage", "마사지 침대", serviceLevel::massage, 17001),
                                      locked("tanning", "태닝 기계", serviceLevel::tanning, 18001),
                                      locked("tenning", "태닝", serviceLevel::tanning, 18001),
                                      locked("lock_p_10", "족욕 의자", serviceLevel::footcare, 18101),
                                      locked("lock_p_11", "노천 스파", serviceLevel::spa, 18201),
                                      locked("lock_p_12", "헤나 침대", serviceLevel::henna, 18301)});

}  // namespace
