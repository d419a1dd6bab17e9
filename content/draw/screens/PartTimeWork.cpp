#include "content/draw/screens/People.h"

// The pictures of the part-time jobs: a person in the apron of the shop, and things from the job. The numbers are
// those of the table of jobs.

namespace {

using namespace palette;
using namespace shapes;
using people::Look;

constexpr int width = 208, height = 180;

constexpr Look chestnutBuns{}, boy{4}, blondBoy{119}, pinkHair{66};

struct Thing {
  const char* emoji;
  Point centre;
  double size;
  double degrees = 0;
};

struct Job {
  int number;
  Color light, dark;  // of the room
  Look worker;
  std::vector<Thing> things;
  void (*more)(Canvas&) = nullptr;  // draws what no emoji shows
};

const Edge line{2, umber};

/// Light that falls from a lamp.
void beams(Canvas& canvas) {
  canvas.draw(polygon({{130, 58}, {158, 58}, {206, 180}, {82, 180}}),
              {.fill = {butter.faded(0.9), butter.faded(0.1)}});
}

/// A hanbok, which is a short jacket with a ribbon over a wide skirt, and an iron beside it.
void hanbok(Canvas& canvas) {
  const Shadow shadow{.blur = 5, .drop = 2};
  canvas.draw(path("M 134 76 L 166 76 C 176 100 186 118 192 136 L 108 136 C 114 118 124 100 134 76 Z"),
              {.fill = {pink, rose}, .edge = line, .shadow = shadow});
  canvas.draw(path("M 132 32 L 168 32 L 200 62 L 188 78 L 168 64 L 168 84 L 132 84 L 132 64 L 112 78 L 100 62 Z"),
              {.fill = {butter, gold}, .edge = line});
  canvas.draw(path("M 140 32 L 152 54 L 162 32"), {.edge = {3, white}});
  canvas.draw(path("M 152 54 L 146 104 L 154 104 L 158 56 Z"), {.fill = {coral, rose}, .edge = {1.2, umber}});
  canvas.draw(path("M 104 166 L 178 166 C 178 146 160 138 140 138 C 122 138 110 150 104 166 Z"),
              {.fill = {ice, sky, blue}, .edge = line, .shadow = shadow});
  canvas.draw(path("M 128 146 C 128 128 166 128 166 148"), {.edge = {3.5, plum}});
}

/// A white rice cake. Some slices of it are cut off.
void riceCake(Canvas& canvas) {
  canvas.draw(box({92, 124, 106, 30}, 8), {.fill = {tan, chestnut}, .edge = line, .shadow = {.blur = 5, .drop = 2}});
  canvas.draw(box({96, 102, 56, 26}, 13), {.fill = {white, lilac}, .edge = line});
  for (int i = 0; i < 3; ++i)
    canvas.draw(circle({160.0 + 12 * i, 116.0 + i}, 12), {.fill = {white, blush}, .edge = line});
}

void comb(Canvas& canvas) {
  const auto gilded = Style{.fill = {cream, butter, gold, amber}, .edge = line, .shadow = {8, gold, 1}};
  std::vector<Shape> parts{box({102, 62, 96, 30}, 14)};
  for (int i = 0; i < 8; ++i) parts.push_back(box({105.0 + 11.6 * i, 80, 7, 54}, 3.5));
  canvas.draw(turned(joined(parts), {150, 98}, -14), gilded);
  canvas.draw(turned(heart({150, 78}, 9), {150, 98}, -14), {.fill = {pink, rose}, .edge = {1.5, white}});
}

void mirror(Canvas& canvas) {
  canvas.draw(box({143, 116, 14, 48}, 7), {.fill = {butter, amber}, .edge = line});
  canvas.draw(circle({150, 82}, 42), {.fill = {cream, gold, amber}, .edge = line, .shadow = {8, gold, 1}});
  canvas.draw(circle({150, 82}, 31), {.fill = {white, ice, sky}, .edge = {1.5, umber}});
  canvas.draw(path("M 132 84 L 148 64 M 140 94 L 162 66"), {.edge = {3, white}});
}

const std::vector<Job>& jobs() {
  // clang-format off
  static const std::vector<Job> jobs{
      {1, ice, sky, chestnutBuns, {{"🚿", {150, 58}, 78, 12}, {"🧴", {134, 136}, 62, -8}, {"🫧", {184, 126}, 40}}},
      {14, blush, pink, boy, {{"🧹", {142, 88}, 100, 8}, {"🪣", {176, 142}, 54}, {"✨", {180, 44}, 36}}},
      {2, cream, gold, people::red, {{"📄", {126, 96}, 70, -18}, {"📄", {154, 104}, 74, 8}, {"📢", {162, 46}, 56, -8}}},
      {15, Color{0xd4f8e4}, mint, people::blonde, {{"🐶", {150, 108}, 94}, {"🦴", {162, 38}, 44, 20}}},
      {3, peach, salmon, chestnutBuns, {{"🥞", {146, 108}, 88}, {"🍓", {184, 56}, 34}, {"🍽️", {136, 46}, 46}}},
      {16, Color{0xf3dfd0}, tan, boy, {{"☕", {148, 106}, 92}, {"🫘", {166, 40}, 44, 12}}},
      {4, lilac, lavender, people::black, {{"👗", {132, 78}, 78, -6}, {"👔", {170, 88}, 58, 8}, {"🧺", {154, 144}, 56}}},
      {17, lavender, plum, people::blonde, {{"💡", {144, 46}, 66, 180}, {"🎬", {154, 128}, 66, -6}}, beams},
      {5, ice, sky, people::red, {{"🎈", {130, 74}, 76, -10}, {"🎈", {172, 60}, 76, 10}, {"💨", {142, 142}, 44}}},
      {18, butter, gold, chestnutBuns, {{"👋", {146, 82}, 84, 10}, {"🛎️", {160, 146}, 48}}},
      {6, lilac, violet, pinkHair, {{"🕯️", {146, 86}, 98}, {"🌸", {184, 136}, 44}, {"🌿", {118, 146}, 42}}},
      {19, Color{0xd4f8e4}, teal, boy, {{"🧺", {150, 118}, 86}, {"🧼", {132, 46}, 48, -10}, {"🫧", {178, 50}, 50}}},
      {7, sky, blue, people::blonde, {{"⛱️", {148, 92}, 106}, {"☀️", {180, 34}, 40}}},
      {20, ice, blue, blondBoy, {{"🛟", {150, 104}, 94}, {"💨", {138, 38}, 46}}},
      {8, mint, teal, boy, {{"🪵", {148, 130}, 78}, {"🪓", {150, 64}, 82, 14}}},
      {21, cream, mint, people::black, {{"🍃", {146, 60}, 76}, {"🍵", {152, 130}, 70}}},
      {9, lilac, orchid, pinkHair, {{"🌸", {128, 56}, 52, -8}, {"💐", {154, 116}, 86}, {"🌸", {180, 48}, 40, 12}}},
      {22, peach, coral, blondBoy, {{"🥁", {148, 104}, 98}, {"🎵", {172, 38}, 42}}},
      {10, cream, peach, people::black, {}, hanbok},
      {23, blush, salmon, chestnutBuns, {{"🔪", {146, 64}, 70, 96}}, riceCake},
      {11, violet, plum, people::red, {{"🎀", {148, 48}, 70}, {"⭐", {126, 122}, 58, -10}, {"🎤", {174, 122}, 64, 8}}},
      {24, blush, rose, people::blonde, {{"📸", {148, 100}, 96, -4}, {"🌟", {178, 38}, 42}}},
      {12, violet, plum, people::black, {{"✨", {176, 42}, 42}, {"🧽", {166, 146}, 44}}, comb},
      {25, lavender, violet, pinkHair, {{"✨", {178, 36}, 34}, {"🧽", {176, 140}, 44}}, mirror},
      {13, blush, pink, people::red, {{"🍰", {148, 104}, 98}, {"🥣", {168, 36}, 46, -12}}},
      {26, ice, lavender, blondBoy, {{"🎁", {146, 112}, 82}, {"🍬", {130, 44}, 54, -14}, {"🍭", {178, 52}, 56, 14}}},
  };
  // clang-format on
  return jobs;
}

void draw(Canvas& canvas, const Job& job) {
  const Shape frame = box({4, 4, width - 8, height - 8}, 18);
  canvas.draw(frame, {.fill = {job.light, job.dark}, .edge = {3, white}, .shadow = {.blur = 4, .drop = 1}});
  canvas.inside(frame, [&] {
    canvas.draw(circle({148, 92}, 76), {.fill = {white.faded(0.65), white.faded(0.15)}});
    canvas.placed({-8, 30}, 0.54, [&] { people::smiling(canvas, job.worker); });
    if (job.more) job.more(canvas);
    for (const Thing& thing : job.things)
      canvas.icon(thing.emoji, thing.centre, thing.size,
                  {.degrees = thing.degrees, .edge = {3}, .shadow = {.blur = 5, .drop = 2}});
  });
}

std::vector<Picture> pictures() {
  std::vector<Picture> pictures;
  for (const Job& job : jobs()) {
    const std::string number = (job.number < 10 ? "0" : "") + std::to_string(job.number);
    pictures.push_back({"job_" + number + ".png", width, height, [&job](Canvas& canvas) { draw(canvas, job); }});
  }
  return pictures;
}

const Pictures work("UI_Resources/Image_UI_Training", pictures());

}  // namespace
