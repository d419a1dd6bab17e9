#include "content/draw/screens/Decor.h"
#include "content/draw/screens/Icons.h"
#include "content/draw/screens/Pages.h"
#include "content/draw/screens/Panels.h"
#include "content/draw/screens/Roadside.h"
#include "content/draw/street/Greens.h"

// The window of a quest, the page of an episode, and the conversations with the characters.

namespace {

using namespace palette;
using namespace shapes;

constexpr char folder[] = "UI_Resources/Image_UI_Quest_Ep";

/// A kind of story. Each kind has its own colours.
struct Tale {
  const char* file;
  const char* name;
  Color top, bottom;  // of the page
  Color light, dark;  // of the wall that somebody stands before
  std::vector<const char*> things;
};
const std::vector<Tale> tales{{"page_own.png", "나의 이야기", blush, cream, pink, violet, {"✂️", "💇", "🏆"}},
                              {"page_friends.png", "친구의 이야기", lilac, blush, sky, iris, {"💌", "📷", "🍰"}},
                              {"page_extra.png", "손님의 부탁", Color{0xdcf8ea}, cream, mint, teal, {"💬", "🎀", "☕"}},
                              {"page_event.png", "축제 이야기", cream, peach, butter, coral, {"🎪", "🍭", "🎈"}}};

/// The stage for the person who tells the story. Light falls on it.
void stage(Canvas& canvas, Box frame, Color light, Color dark) {
  const Shape arch = path([&] {
    const auto number = [](double value) { return std::to_string(value) + " "; };
    const double left = frame.x, right = frame.x + frame.width, top = frame.y, bottom = frame.y + frame.height;
    const double spring = top + 110;
    return "M " + number(left) + number(bottom) + "L " + number(left) + number(spring) + "C " + number(left) +
           number(top) + number(right) + number(top) + number(right) + number(spring) + "L " + number(right) +
           number(bottom) + "Z";
  }());
  const Point middle{frame.x + frame.width / 2, frame.y + frame.height * 0.55};
  canvas.draw(arch, {.fill = {light, dark}, .edge = {7, white}, .shadow = {.blur = 8, .drop = 3}});
  canvas.inside(arch, [&] {
    for (int i = 0; i < 16; ++i)
      canvas.draw(turned(polygon({middle, {middle.x - 34, middle.y - 520}, {middle.x + 34, middle.y - 520}}), middle,
                         i * 22.5),
                  {.fill = {white.faded(0.28), white.faded(0.08)}});
    canvas.draw(circle(middle, 130), {.fill = {white.faded(0.5), white.faded(0.1)}});
    canvas.draw(tilted(circle({0, 0}, 100), {middle.x, frame.y + frame.height}, {1.9, 0}, {0, 0.5}),
                {.fill = {dark.mixed(plum, 0.4)}});
  });
  decor::sparkles(canvas, {{{frame.x + 40, frame.y + 130}, 11},
                           {{frame.x + frame.width - 34, frame.y + 170}, 14},
                           {{frame.x + 34, frame.y + 300}, 9}});
}

void banner(Canvas& canvas, const std::string& words, Point centre) {
  const auto [x, y] = centre;
  for (const double side : {-1.0, 1.0})
    canvas.draw(polygon({{x + side * 100, y - 10},
                         {x + side * 146, y - 10},
                         {x + side * 132, y + 10},
                         {x + side * 146, y + 30},
                         {x + side * 100, y + 30}}),
                {.fill = {cerise}, .edge = {2, white}});
  canvas.draw(box({x - 116, y - 22, 232, 44}, 10),
              {.fill = {pink, rose}, .edge = {3, white}, .shadow = {.blur = 4, .drop = 2}, .gloss = 4});
  panels::title(canvas, words, 24, centre);
}

/// A view of the town. It is visible if the quest has only one goal. Otherwise the card of the second goal covers it.
void outlook(Canvas& canvas, const Tale& tale) {
  constexpr Box frame{20, 213, 604, 116};
  canvas.draw(box(frame, 20), {.edge = {4, white}, .shadow = {.blur = 6, .drop = 3}});
  canvas.inside(box(frame, 20), [&] { roadside::view(canvas, frame, 0.8); });
  canvas.draw(box(frame, 20), {.fill = {tale.light.faded(0.35), tale.light.faded(0.05)}});
  for (const double x : {66.0, 230.0, 414.0, 578.0}) town::cherryTree(ShopProperties(canvas, {x, 322}), 88);
  const Point places[] = {{148, 276}, {322, 268}, {496, 276}};
  for (size_t i = 0; i < tale.things.size(); ++i)
    canvas.icon(tale.things[i], places[i], i == 1 ? 92 : 78,
                {.degrees = static_cast<double>(i) * 10 - 10, .edge = {4}, .shadow = {.blur = 5, .drop = 3}});
}

Picture page(const Tale& tale) {
  return {tale.file, 960, 640, [=](Canvas& canvas) {
            pages::page(canvas, tale.top, tale.bottom);
            stage(canvas, {644, 100, 300, 530}, tale.light, tale.dark);
            banner(canvas, tale.name, {794, 104});
            outlook(canvas, tale);
          }};
}

void goal(Canvas& canvas) {
  const Shape shape = box({4, 3, 604, 114}, 20);
  canvas.draw(shape, {.fill = {white, cream}, .edge = {3, white}, .shadow = {.blur = 6, .drop = 3}});
  canvas.inside(shape, [&] {
    canvas.draw(box({0, 0, 122, 126}), {.fill = {violet, plum}});
    canvas.draw(box({122, 0, 4, 126}), {.fill = {butter, gold}});
  });
}

/// The card for the text of the story. It has no tail, because a narrator tells the story and not the person beside
/// it.
void words(Canvas& canvas) {
  const Shape shape = box({6, 5, 600, 168}, 24);
  canvas.draw(shape, {.edge = {6, pink}, .shadow = {.blur = 6, .drop = 3}});
  canvas.draw(shape, {.fill = {white, Color{0xfff4f8}}});
}

void reward(Canvas& canvas) {
  const Shape shape = box({4, 3, 604, 84}, 22);
  canvas.draw(
      shape,
      {.fill = {Color{0xa04ac0}, Color{0x5a2670}}, .edge = {3, white}, .shadow = {.blur = 6, .drop = 3}, .gloss = 4});
  canvas.draw(box({126, 20, 292, 50}, 16), {.fill = {Color{0x3b164c}}});
}

Picture key(const std::string& file, const panels::Tone& tone) { return panels::keyPicture(file, 164, 52, tone); }

/// Makes the picture of a finished quest pale, like an old photo. The game adds these colours to those of the
/// picture.
void paleness(Canvas& canvas) {
  canvas.draw(box({1, 1, 158, 157}, 18), {.fill = {Color{0x7a6478}, Color{0x6c5c7e}}});
}

void stamp(Canvas& canvas) {
  canvas.tilted({80, 50}, {0.98, -0.17}, {0.17, 0.98}, [&] {
    canvas.draw(box({-70, -32, 140, 64}, 16), {.fill = {white, cream}, .edge = {5, coral}});
    canvas.draw(box({-61, -23, 122, 46}, 10), {.edge = {2, coral}});
    panels::caption(canvas, "완료!", 34, {0, 0}, coral);
  });
}

/// The plate for the name of the person who speaks.
void plate(Canvas& canvas) {
  canvas.draw(box({5, 4, 210, 42}, 20),
              {.fill = {violet, plum}, .edge = {3, white}, .shadow = {.blur = 4, .drop = 2}, .gloss = 4});
}

// An episode's page

/// The frame for a photo of the character who tells the episode.
void photo(Canvas& canvas) {
  canvas.draw(box({6, 5, 128, 150}, 8),
              {.fill = {white, cream}, .edge = {2, blush}, .shadow = {.blur = 6, .drop = 3}});
  canvas.draw(box({16, 15, 108, 108}, 12), {.fill = {lilac, lavender}});
}
void shine(Canvas& canvas) {
  for (int i = 0; i < 12; ++i)
    canvas.draw(turned(polygon({{160, 160}, {132, 4}, {188, 4}}), {160, 160}, i * 30.0),
                {.fill = {butter.faded(0), butter.faded(0.9)}});
}

void episode(Canvas& canvas) {
  pages::page(canvas, lilac, blush);
  stage(canvas, {16, 84, 300, 546}, sky, iris);
  canvas.draw(box({336, 84, 608, 178}, 24),
              {.fill = {white, Color{0xfff4f8}}, .edge = {5, pink}, .shadow = {.blur = 6, .drop = 3}});
  canvas.inside(box({336, 84, 608, 178}, 24), [&] {
    canvas.draw(box({336, 84, 608, 54}), {.fill = {pink, rose}});
    decor::sparkles(canvas, {{{900, 110}, 14}, {{872, 122}, 8}});
  });
  for (const double x : {534, 738})
    for (int i = 0; i < 3; ++i) canvas.draw(circle({x + i * 6.0, 400}, 3), {.fill = {rose}});
}

void chapter(Canvas& canvas) {
  const Shape shape = box({5, 4, 190, 342}, 14);
  canvas.draw(shape, {.fill = {white, cream}, .edge = {2, white}, .shadow = {.blur = 7, .drop = 4}});
  canvas.draw(box({17, 16, 166, 166}, 10), {.fill = {lilac, lavender}});
  canvas.draw(box({17, 236, 166, 96}, 14), {.fill = {Color{0xfff0c4}, butter}, .edge = {2, gold}});
}
void question(Canvas& canvas) { canvas.icon("❓", {40, 40}, 66, {.edge = {4}, .shadow = {.blur = 4, .drop = 2}}); }
void present(Canvas& canvas) { canvas.icon("🎁", {24, 24}, 38, {.degrees = -10, .edge = {2}}); }

// A conversation

void balloon(Canvas& canvas) {
  const Shape frame = box({6, 6, 918, 174}, 34), paper = box({17, 16, 896, 153}, 25);
  canvas.draw(frame, {.fill = {blush, pink, rose}, .edge = {3, plum}, .shadow = {.blur = 6, .drop = 3}, .gloss = 3});
  canvas.draw(paper, {.fill = {white, cream}, .edge = {2, white}});
  canvas.inside(paper, [&] {
    for (int i = 0; i < 48; ++i)
      canvas.draw(heart({30 + i % 16 * 58.0 + i / 16 % 2 * 29, 42 + i / 16 * 52.0}, 9), {.fill = {blush.faded(0.4)}});
  });
}

void arrow(Canvas& canvas) {
  canvas.draw(path("M 9 8 L 35 8 C 40 8 41 12 38 15 L 26 30 C 24 33 20 33 18 30 L 6 15 C 3 12 4 8 9 8 Z"),
              {.fill = {pink, rose}, .edge = {2.5, plum}, .shadow = {.blur = 3, .drop = 1}, .gloss = 3});
}

const Pictures tellers(folder, [] {
  std::vector<Picture> pictures;
  for (const Tale& tale : tales) pictures.push_back(page(tale));
  return pictures;
}());
const Pictures parts(folder, {{"goal.png", 612, 126, goal},
                              {"words.png", 632, 184, words},
                              {"reward.png", 612, 96, reward},
                              key("finish.png", panels::rosy),
                              key("go.png", panels::minty),
                              panels::keyPicture("ok.png", 164, 66, panels::golden),
                              {"paleness.png", 160, 160, paleness},
                              {"stamp.png", 160, 100, stamp},
                              {"name.png", 220, 52, plate},
                              {"photo.png", 140, 164, photo},
                              {"shine.png", 320, 320, shine},
                              icons::picture("gold.png", 44, icons::coin),
                              icons::picture("experience.png", 44, icons::badge),
                              icons::picture("heart.png", 44, icons::love)});
const Pictures chapters(folder, {{"episode.png", 960, 640, episode},
                                 {"quest-imgbg.png", 200, 354, chapter},
                                 {"question.png", 80, 80, question},
                                 {"present.png", 48, 48, present}});
const Pictures talks(folder, {{"balloon.png", 930, 190, balloon}, {"arrow.png", 44, 40, arrow}});

}  // namespace
