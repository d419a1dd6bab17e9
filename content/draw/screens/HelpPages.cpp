#include <algorithm>
#include <array>

#include "content/draw/dolls/Busts.h"
#include "content/draw/furniture/Portraits.h"
#include "content/draw/licences/Licences.h"
#include "content/draw/screens/Icons.h"
#include "content/draw/screens/Interior.h"
#include "content/draw/screens/LicenceGrades.h"
#include "content/draw/screens/Pages.h"
#include "content/draw/screens/Panels.h"

// Each page of the help explains a screen in three steps, with pictures of what the player sees there. Some pages
// also have notes at the bottom, on both sides of the button.

namespace {

using namespace palette;
using namespace shapes;
using dolls::Bust;
using pages::show;

constexpr int width = 960, height = 452;
constexpr double cardWidth = 284, below = 98;

struct Step {
  std::function<void(Canvas&)> art;  // draws on an area that is cardWidth wide and 290 high
  std::array<std::string, 2> lines;
};
using Steps = std::array<Step, 3>;

struct Note {
  const char* about;
  std::array<const char*, 2> lines;
};
using Notes = std::array<Note, 2>;

constexpr Bust hostess{dolls::woman, 191, 1, 358, dolls::happy}, stylist{dolls::man, 13, 2, 589, dolls::happy},
    guest{dolls::woman, 63, 54, 222, dolls::happy}, friendly{dolls::woman, 24, 16, 594, dolls::happy};

void licence(Canvas& canvas, int number, Point centre, double size) {
  const double scale = size / licences::size;
  canvas.placed({centre.x - size / 2, centre.y - size / 2}, scale,
                [&] { licences::drawIcon(canvas, licences::licence(number)); });
}

/// `size` is how wide the head is.
void person(Canvas& canvas, const Bust& bust, Point neck, double size) {
  const double scale = size / 41;
  canvas.inside(box({neck.x - size, 0, 2 * size, neck.y + 20 * scale}, 20),
                [&] { canvas.placed(neck, scale, [&] { drawBust(canvas, bust); }); });
}

void furniture(Canvas& canvas, int number, Point centre, double size) {
  showPiece(canvas, number, {centre.x - size / 2, centre.y - size / 2, size, size});
}

void sign(Canvas& canvas, void (*icon)(Canvas&), Point centre, double size) {
  canvas.placed({centre.x - size / 2, centre.y - size / 2}, size / 64, [&] { icon(canvas); });
}

void sticker(Canvas& canvas, const char* emoji, Point centre, double size, double degrees = 0) {
  canvas.icon(emoji, centre, size, {.degrees = degrees, .edge = {3}, .shadow = {.blur = 3, .drop = 1}});
}

/// A button with a finger that taps it.
void button(Canvas& canvas, const std::string& words, Point centre, const panels::Tone& tone = panels::golden) {
  panels::key(canvas, {centre.x - 80, centre.y - 29, 160, 58}, tone);
  panels::caption(canvas, words, 25, {centre.x, centre.y - 2});
  sticker(canvas, "👆", {centre.x + 62, centre.y + 26}, 50, -14);
}

void gain(Canvas& canvas, const std::string& amount, void (*icon)(Canvas&), Point centre) {
  panels::strip(canvas, {centre.x - 64, centre.y - 22, 132, 44});
  sign(canvas, icon, {centre.x - 52, centre.y}, 58);
  panels::title(canvas, amount, 25, {centre.x + 18, centre.y});
}

void arrow(Canvas& canvas, Point tip, double size, double degrees = 0) {
  canvas.placed(tip, size / 40, [&] {
    canvas.draw(turned(path("M 0 0 L -22 -22 L -22 -10 L -42 -10 L -42 10 L -22 10 L -22 22 Z"), {0, 0}, degrees),
                {.fill = {butter, gold, amber}, .edge = {3, white}, .shadow = {.blur = 4, .drop = 2}});
  });
}

const Steps licencesPage{{{[](Canvas& canvas) {
                             licence(canvas, 1, {142, 112}, 168);
                             button(canvas, "배우기", {142, 236});
                           },
                           {"골드로 새 스타일을", "배워요"}},
                          {[](Canvas& canvas) {
                             licence(canvas, 1, {142, 104}, 128);
                             for (const auto& [name, x] :
                                  {std::pair{"mtrl_002.png", 54.0}, {"mtrl_003.png", 142.0}, {"mtrl_008.png", 230.0}})
                               show(canvas, name, {x, 210}, 80);
                             sign(canvas, icons::love, {228, 60}, 64);
                             sign(canvas, icons::badge, {56, 60}, 64);
                           },
                           {"재료와 하트를 모아", "레벨을 올려요"}},
                          {[](Canvas& canvas) {
                             licence(canvas, 1, {62, 204}, 96);
                             canvas.placed({76, 220}, 1, [&] { grades::badge(canvas, grades::middle); });
                             licence(canvas, 51, {180, 108}, 176);
                             arrow(canvas, {118, 150}, 44, -36);
                             sticker(canvas, "🎉", {236, 224}, 66, 8);
                           },
                           {"별표가 있으면 5레벨에", "더 멋진 스타일이 열려요"}}}};

const Steps magazinePage{{{[](Canvas& canvas) {
                             constexpr Point places[] = {{142, 62}, {58, 122}, {226, 122}, {90, 216}, {194, 216}};
                             for (int i = 0; i < 5; ++i) licence(canvas, i + 1, places[i], 100);
                           },
                           {"한 세트의 라이선스", "5개를 모아요"}},
                          {[](Canvas& canvas) {
                             show(canvas, "set_01-hd.png", {150, 138}, 262);
                             sticker(canvas, "✅", {240, 234}, 64, 6);
                           },
                           {"잡지 한 권이", "완성돼요"}},
                          {[](Canvas& canvas) {
                             furniture(canvas, 6103, {92, 118}, 170);
                             licence(canvas, 56, {200, 178}, 150);
                             sticker(canvas, "🎁", {218, 62}, 70, 10);
                           },
                           {"특별한 가구나", "전설의 스타일을 받아요"}}}};

const Steps staffPage{{{[](Canvas& canvas) {
                          person(canvas, stylist, {86, 150}, 104);
                          person(canvas, hostess, {198, 150}, 104);
                          button(canvas, "고용", {142, 242});
                        },
                        {"골드나 캐시로", "점원을 고용해요"}},
                       {[](Canvas& canvas) {
                          person(canvas, {dolls::woman, 38, 24, 1}, {64, 204}, 80);

                          person(canvas, {dolls::woman, 72, 24, 627, dolls::happy}, {204, 158}, 112);
                          arrow(canvas, {148, 196}, 44, -16);
                          sticker(canvas, "👗", {70, 66}, 74, -10);
                        },
                        {"옷을 갈아입히면", "인기가 올라요"}},
                       {[](Canvas& canvas) {
                          person(canvas, hostess, {92, 176}, 120);
                          person(canvas, guest, {210, 208}, 92);
                          sticker(canvas, "✂️", {176, 92}, 64, -20);
                          sticker(canvas, "🎵", {238, 70}, 48, 12);
                        },
                        {"일을 시키면", "손님을 꾸며 줘요"}}}};

const Steps shopPage{{{[](Canvas& canvas) {
                         furniture(canvas, 9014, {142, 112}, 196);
                         button(canvas, "구매", {142, 242});
                       },
                       {"마음에 드는 가구를", "골라요"}},
                      {[](Canvas& canvas) {
                         canvas.draw(polygon({{142, 132}, {262, 192}, {142, 252}, {22, 192}}),
                                     {.fill = {white, mint}, .edge = {4, teal}});
                         furniture(canvas, 9014, {142, 130}, 160);
                         sticker(canvas, "✅", {232, 76}, 66);
                         sticker(canvas, "🔄", {50, 76}, 62);
                       },
                       {"초록 칸에 놓고", "배치를 눌러요"}},
                      {[](Canvas& canvas) {
                         furniture(canvas, 6103, {66, 104}, 124);
                         person(canvas, guest, {194, 150}, 112);
                         person(canvas, {dolls::man, 77, 28, 390, dolls::happy}, {88, 218}, 92);
                         gain(canvas, "인기", icons::flower, {196, 248});
                       },
                       {"인기가 오를수록", "손님이 많이 와요"}}}};

const Steps workPage{{{[](Canvas& canvas) {
                         for (const auto& [number, at] :
                              {std::pair{1, Point{76, 84}}, {8, {208, 84}}, {13, {76, 206}}, {17, {208, 206}}})
                           licence(canvas, number, at, 116);
                         sticker(canvas, "👆", {240, 244}, 62, -14);
                       },
                       {"배운 스타일 중", "하나를 골라요"}},
                      {[](Canvas& canvas) {
                         person(canvas, guest, {142, 124}, 100);
                         for (const auto& [amount, x] : {std::pair{"3회", 54.0}, {"6회", 142.0}, {"12회", 230.0}}) {
                           panels::key(canvas, {x - 42, 174, 84, 52}, x == 142 ? panels::rosy : panels::pale);
                           panels::caption(canvas, amount, 24, {x, 197}, x == 142 ? white : brown);
                         }
                         gain(canvas, "- 5", icons::lotion, {142, 258});
                       },
                       {"손님 수를 정하면", "미용 재료가 들어요"}},
                      {[](Canvas& canvas) {
                         person(canvas, hostess, {142, 150}, 120);
                         gain(canvas, "골드", icons::coin, {142, 208});
                         gain(canvas, "경험치", icons::badge, {142, 258});
                       },
                       {"일이 끝나면", "보상을 챙겨요"}}}};

const Steps jobsPage{{{[](Canvas& canvas) {
                         licence(canvas, 1, {70, 96}, 116);
                         arrow(canvas, {158, 112}, 44);
                         sticker(canvas, "🧹", {212, 96}, 96, 6);
                         button(canvas, "등록", {142, 230});
                       },
                       {"라이선스로 열린 알바를", "내 샵에 등록해요"}},
                      {[](Canvas& canvas) {
                         person(canvas, friendly, {100, 164}, 124);
                         sticker(canvas, "🙋", {222, 88}, 92, 8);
                         button(canvas, "수락", {160, 242}, panels::minty);
                       },
                       {"친구가 요청하면", "수락해요"}},
                      {[](Canvas& canvas) {
                         person(canvas, hostess, {82, 156}, 104);
                         person(canvas, friendly, {204, 156}, 104);
                         gain(canvas, "골드", icons::coin, {142, 208});
                         gain(canvas, "경험치", icons::badge, {142, 258});
                       },
                       {"알바가 끝나면", "둘 다 보상을 받아요"}}}};

const Steps friendsJobsPage{{{[](Canvas& canvas) {
                                sticker(canvas, "🧹", {76, 84}, 92, -6);
                                sticker(canvas, "☕", {206, 84}, 88, 6);
                                person(canvas, friendly, {90, 246}, 92);
                                button(canvas, "요청", {190, 226});
                              },
                              {"친구 샵의 알바를", "요청해요"}},
                             {[](Canvas& canvas) {
                                person(canvas, friendly, {142, 160}, 126);
                                sticker(canvas, "💌", {56, 70}, 70, -10);
                                gain(canvas, "하트", icons::love, {142, 244});
                              },
                              {"요청만 해도", "하트를 받아요"}},
                             {[](Canvas& canvas) {
                                sticker(canvas, "⏰", {70, 96}, 96, -8);
                                arrow(canvas, {158, 112}, 44);
                                sticker(canvas, "🎁", {214, 96}, 100, 8);
                                gain(canvas, "골드", icons::coin, {142, 200});
                                gain(canvas, "경험치", icons::badge, {142, 252});
                              },
                              {"시간이 지나면", "알바비를 받아요"}}}};

const Steps friendshipPage{{{[](Canvas& canvas) {
                               person(canvas, hostess, {96, 174}, 122);
                               sticker(canvas, "🧹", {214, 92}, 104, 10);
                               show(canvas, "trash1.png", {190, 222}, 72);
                               show(canvas, "trash3.png", {246, 214}, 64);
                             },
                             {"친구 샵에 들러", "대청소를 도와줘요"}},
                            {[](Canvas& canvas) {
                               constexpr const char* grades[] = {"이웃", "그냥 친구", "친한 친구", "절친한 친구"};
                               for (int i = 0; i < 4; ++i) {
                                 const double y = 240 - i * 62;
                                 panels::strip(canvas, {74, y - 25, 190, 50});
                                 panels::title(canvas, grades[i], 24, {178, y});
                                 sign(canvas, icons::love, {64, y}, 44.0 + i * 10);
                               }
                             },
                             {"친밀도가 쌓이면", "더 가까운 사이가 돼요"}},
                            {[](Canvas& canvas) {
                               person(canvas, hostess, {86, 150}, 108);
                               person(canvas, friendly, {200, 150}, 108);
                               sign(canvas, icons::love, {142, 56}, 56);
                               sticker(canvas, "🎁", {142, 226}, 104, 0);
                             },
                             {"매일 들르면", "하트도 받아요"}}}};

void drawStep(Canvas& canvas, const Step& step, int number) {
  const Shape card = box({4, 14, cardWidth - 8, height - 22}, 26);
  canvas.draw(
      card, {.fill = {white, cream}, .edge = {4, white}, .shadow = {.blur = 7, .color = plum.faded(0.5), .drop = 3}});
  canvas.inside(card, [&] {
    canvas.draw(circle({cardWidth / 2, 150}, 132), {.fill = {white, blush}});
    canvas.draw(box({0, 330, cardWidth, 140}), {.fill = {violet, plum}});
    canvas.draw(box({0, 328, cardWidth, 4}), {.fill = {butter, gold}});
  });
  canvas.placed({0, 38}, 1, [&] { step.art(canvas); });
  for (int line = 0; line < 2; ++line)
    panels::title(canvas, step.lines[line], 26, {cardWidth / 2, 366.0 + line * 38});
  panels::knob(canvas, {32, 36}, 30, panels::rosy);
  panels::title(canvas, std::to_string(number), 36, {32, 34});
}

void drawNote(Canvas& canvas, const Note& note, double left) {
  constexpr double noteWidth = 336;
  canvas.draw(box({left, height + 2, noteWidth, below - 8}, 18),
              {.fill = {white, cream}, .edge = {3, gold}, .shadow = {.blur = 5, .drop = 2}});
  const double middle = left + noteWidth / 2;
  panels::caption(canvas, note.about, 20, {middle, height + 20}, rose);
  for (int line = 0; line < 2; ++line)
    panels::caption(canvas, note.lines[line], 19, {middle, height + 45.0 + line * 25});
}

const Notes aboutLicences{{{"레벨업 재료", {"쓰레기를 치우다 보면 나와요.", "친구 샵에서도요!"}},
                           {"하트", {"친구 샵에 매일 놀러 가면", "받을 수 있어요."}}}};
const Notes aboutWork{{{"걸리는 시간", {"일하는 점원이 많으면 손님을", "나눠 받아서 더 오래 걸려요."}},
                       {"스타일 보너스", {"점원들이 같은 세트로 일하면", "손님마다 골드를 더 받아요."}}}};
const Notes aboutFriends{{{"돌보기", {"가구 위의 말풍선을 눌러요.", "샵마다 하루에 한 번!"}},
                          {"대청소", {"쓰레기 다섯 개를 다 치우면", "골드와 경험치를 받아요."}}}};

Picture page(const std::string& name, const Steps& steps, const Notes* notes = nullptr) {
  return {name + ".png", width, notes ? height + int(below) : height, [&steps, notes](Canvas& canvas) {
            constexpr double left = 16, gap = 38;
            for (int i = 0; i < 3; ++i)
              canvas.placed({left + i * (cardWidth + gap), 0}, 1, [&] { drawStep(canvas, steps[i], i + 1); });
            for (int i = 1; i < 3; ++i) arrow(canvas, {left + i * (cardWidth + gap) + 4, 190}, 46);
            if (!notes) return;
            drawNote(canvas, notes->front(), 12);
            drawNote(canvas, notes->back(), 612);
          }};
}

/// A wall and a floor without furniture. Furniture would stick out from under the cards.
const interior::Look lounge{{Color{0xffc1d9}, Color{0xffa9cb}, Color{0xffc7d6}}, {}, 0};

void ground(Canvas& canvas) {
  pages::page(canvas, blush, pink);
  interior::draw(canvas, {0, 67, 960, 573}, lounge);
}

const Pictures help("UI_Resources/Help", {{"page.png", 960, 640, ground},
                                          panels::keyPicture("ok.png", 240, 72, panels::golden),
                                          page("licence", licencesPage, &aboutLicences),
                                          page("magazine", magazinePage),
                                          page("staff", staffPage),
                                          page("shop", shopPage),
                                          page("work", workPage, &aboutWork),
                                          page("jobs", jobsPage),
                                          page("friends_jobs", friendsJobsPage),
                                          page("friendship", friendshipPage, &aboutFriends)});

}  // namespace
