#include "content/draw/screens/Panels.h"
#include "content/draw/screens/People.h"

namespace {

using namespace palette;
using namespace shapes;
using people::Look;

// The characters who have stories: neighbours and customers whom the player meets in quests.

constexpr Edge line{2.5, umber}, thin{1.5, umber};

const Shape body = people::torso();

void jumper(Canvas& canvas, Color light, Color dark, const char* sign) {
  canvas.draw(body, {.fill = {light, dark}, .edge = line});
  people::arms(canvas);
  canvas.draw(path("M 92 208 C 98 232 142 232 148 208 C 138 222 102 222 92 208 Z"), {.fill = {white}, .edge = thin});
  canvas.icon(sign, {120, 268}, 56, {.edge = {2.5}, .shadow = {.blur = 3, .drop = 1}});
}

void jacket(Canvas& canvas, Color light, Color dark) {
  canvas.draw(body, {.fill = {white, lilac}, .edge = line});
  for (const double side : {-1.0, 1.0}) {
    const auto x = [=](double from) { return 120 + side * from; };
    canvas.inside(body, [&] {
      canvas.draw(polygon({{x(28), 204}, {x(80), 204}, {x(80), 382}, {x(6), 382}, {x(4), 296}}),
                  {.fill = {light, dark}, .edge = line});
    });
    canvas.draw(polygon({{x(28), 208}, {x(48), 244}, {x(34), 252}, {x(5), 296}}), {.fill = {light}, .edge = thin});
    canvas.draw(polygon({{120, 214}, {x(26), 205}, {x(20), 236}}), {.fill = {white}, .edge = thin});
  }
  people::arms(canvas);
}

void glasses(Canvas& canvas, Color rim) {
  for (const double x : {93, 147}) canvas.draw(circle({x, 113}, 25), {.edge = {3, rim}});
  canvas.draw(path("M 117 110 C 119 107 121 107 123 110"), {.edge = {3, rim}});
}

/// Reading glasses, low on the nose.
void halfMoons(Canvas& canvas) {
  for (const double x : {92, 148})
    canvas.draw(path("M " + std::to_string(x - 19) + " 122 C " + std::to_string(x - 17) + " 146 " +
                     std::to_string(x + 17) + " 146 " + std::to_string(x + 19) + " 122 Z"),
                {.fill = {white.faded(0.35)}, .edge = {2.6, amber}});
  canvas.draw(path("M 111 124 C 117 120 123 120 129 124"), {.edge = {2.6, amber}});
}

void suit(Canvas& canvas) {
  jacket(canvas, Color{0x5a78c8}, Color{0x33478c});
  canvas.icon("🍀", {152, 264}, 26, {.edge = {1.5}});
}
constexpr Look jiwoo{138, 1, suit};

void beret(Canvas& canvas) {
  canvas.tilted({128, 40}, {0.98, 0.2}, {-0.2, 0.98}, [&] {
    canvas.draw(path("M -66 8 C -78 -34 58 -50 70 4 C 44 20 -40 22 -66 8 Z"),
                {.fill = {coral, cerise}, .edge = line, .gloss = 4});
    canvas.draw(circle({4, -33}, 6), {.fill = {cerise}, .edge = thin});
  });
}
constexpr Look seoyeon{160, 20, [](Canvas& canvas) { jumper(canvas, butter, gold, "🎀"); }, nullptr, beret};

void scarf(Canvas& canvas) {
  jacket(canvas, Color{0x6a5a86}, Color{0x3a2c56});
  canvas.draw(path("M 82 206 C 96 230 144 230 158 206 C 166 224 158 238 142 240 L 150 306 L 118 310 L 112 242 "
                   "C 92 240 76 226 82 206 Z"),
              {.fill = {coral, cerise}, .edge = line, .gloss = 3});
  canvas.draw(star({156, 264}, 11), {.fill = {butter, gold}, .edge = {1.5, umber}});
}
constexpr Look minjun{9, 6, scarf};

void shawl(Canvas& canvas) {
  canvas.draw(body, {.fill = {lavender, violet}, .edge = line});
  canvas.draw(path("M 68 232 C 82 206 98 206 120 262 C 142 206 158 206 172 232 L 184 300 L 120 336 L 56 300 Z"),
              {.fill = {blush, orchid}, .edge = line});
  for (const Point at : {Point{84, 258}, {156, 258}, {78, 292}, {162, 292}, {104, 300}, {136, 300}})
    canvas.draw(star(at, 7), {.fill = {white}});
  canvas.icon("🌹", {120, 262}, 34, {.edge = {1.5}});
}
constexpr Look rosa{245, 24, shawl, nullptr, halfMoons, true};

constexpr Look dohyun{205, 30, [](Canvas& canvas) { jumper(canvas, mint, teal, "🎧"); }, nullptr,
                      [](Canvas& canvas) { glasses(canvas, plum); }};

void sweets(Canvas& canvas) {
  jumper(canvas, ice, sky, "🍬");
  canvas.icon("🍭", {182, 268}, 62, {.degrees = 14, .edge = {2.5}, .shadow = {.blur = 3, .drop = 1}});
}
constexpr Look arin{288, 56, sweets};

void pearls(Canvas& canvas) {
  canvas.draw(body, {.fill = {cerise, Color{0x7a1c58}}, .edge = line});
  people::arms(canvas);
  canvas.draw(path("M 84 209 C 92 250 148 250 156 209 C 146 214 94 214 84 209 Z"),
              {.fill = {skin, tan}, .edge = thin});
  for (int i = 0; i < 9; ++i) {
    const double from = (i - 4) / 4.0;
    canvas.draw(circle({120 + from * 32, 234 - from * from * 20}, 5), {.fill = {white, butter}, .edge = {1, umber}});
  }
  canvas.icon("✂️", {144, 266}, 36, {.degrees = -24, .edge = {2, butter}, .shadow = {.blur = 3, .drop = 1}});
}

}  // namespace

constexpr Look people::catherine{287, 25, pearls};

namespace {

/// Tony copies the guide, also the apron.
constexpr Look tony{291, 28, nullptr, nullptr, [](Canvas& canvas) { glasses(canvas, amber); }};

// Animals. Their faces are part of the picture, because their eyes and mouths don't move.

void nose(Canvas& canvas, Color color) {
  canvas.draw(path("M 108 140 C 114 134 126 134 132 140 C 132 148 124 153 120 154 C 116 153 108 148 108 140 Z"),
              {.fill = {color}, .edge = thin});
  canvas.draw(path("M 98 162 C 104 172 116 170 120 156 C 124 170 136 172 142 162"), {.edge = {2, umber}});
}

void dog(Canvas& canvas) {
  constexpr Color fur{0xfff4e4}, shade{0xf0d4b4};
  canvas.draw(path("M 120 190 C 170 196 196 240 200 340 L 40 340 C 44 240 70 196 120 190 Z"),
              {.fill = {fur, shade}, .edge = line});
  std::vector<Shape> curls;
  for (int i = 0; i < 12; ++i) curls.push_back(turned(circle({120, 50}, 25), {120, 118}, i * 30));
  canvas.draw(joined(curls), {.edge = line});
  for (const Shape& curl : curls) canvas.draw(curl, {.fill = {fur, shade}});
  canvas.draw(circle({120, 118}, 74), {.fill = {fur}});
  for (const double side : {-1.0, 1.0})
    canvas.draw(turned(box({120 + side * 78 - 21, 72, 42, 100}, 21), {120 + side * 78, 84}, side * -12),
                {.fill = {Color{0xe0b084}, Color{0xb07c54}}, .edge = line});
  canvas.draw(path("M 108 164 C 108 188 132 188 132 164 Z"), {.fill = {salmon, coral}, .edge = thin});
  people::eyes(canvas, {120, 118}, 1);
  nose(canvas, umber);
  canvas.draw(box({64, 208, 112, 22}, 11), {.fill = {sky, blue}, .edge = line});
  canvas.icon("🦴", {120, 240}, 38, {.degrees = 20, .edge = {2}});
}

void cat(Canvas& canvas) {
  constexpr Color fur{0xffc27a}, shade{0xe8944c};
  canvas.draw(path("M 188 330 C 240 300 236 236 208 230 C 222 260 204 290 176 296 Z"),
              {.fill = {fur, shade}, .edge = line});
  canvas.draw(path("M 120 184 C 164 192 186 240 190 340 L 50 340 C 54 240 76 192 120 184 Z"),
              {.fill = {fur, shade}, .edge = line});
  canvas.draw(path("M 120 230 C 144 236 152 280 150 340 L 90 340 C 88 280 96 236 120 230 Z"),
              {.fill = {white, cream}});
  for (const double side : {-1.0, 1.0}) {
    const auto x = [=](double from) { return 120 + side * from; };
    canvas.draw(polygon({{x(84), 22}, {x(22), 56}, {x(82), 104}}), {.fill = {fur, shade}, .edge = line});
    canvas.draw(polygon({{x(74), 40}, {x(40), 60}, {x(74), 86}}), {.fill = {salmon}});
  }
  canvas.draw(path("M 34 124 C 34 60 80 48 120 48 C 160 48 206 60 206 124 C 204 170 160 190 120 190 "
                   "C 80 190 36 170 34 124 Z"),
              {.fill = {fur, shade}, .edge = line});
  for (const double x : {100, 120, 140})
    canvas.draw(box({x - 4, 50, 8, x == 120 ? 30.0 : 22.0}, 4), {.fill = {Color{0xc06c34}}});
  for (const double x : {104, 136}) canvas.draw(circle({x, 158}, 20), {.fill = {white, cream}});
  people::eyes(canvas, {120, 118}, 1);
  nose(canvas, salmon);
  for (const double side : {-1.0, 1.0})
    for (const double y : {150, 162})
      canvas.draw(polygon({{120 + side * 34, y}, {120 + side * 78, y + (y - 156) * 1.2}, {120 + side * 34, y + 1.6}}),
                  {.fill = {umber.faded(0.7)}});
  canvas.draw(box({72, 196, 96, 20}, 10), {.fill = {pink, rose}, .edge = line});
  canvas.icon("🔔", {120, 222}, 34, {.edge = {2}});
}

constexpr char folder[] = "UI_Resources/Image_UI_Quest_Ep";

/// The numbers in the names are those that the stories use. Number 4, the keeper of the mystery shop, is in
/// MysteryShop.cpp. Numbers 9 and 10 are the animals.
struct Character {
  const char* name;
  Look look;
};
constexpr Character characters[] = {
    {"ep_charc1", jiwoo},  {"ep_charc2", seoyeon},         {"ep_charc3", minjun}, {"ep_charc5", rosa},
    {"ep_charc6", dohyun}, {"ep_charc7", {.waves = true}}, {"ep_charc8", arin},   {"ep_charc11", people::catherine},
    {"ep_charc12", tony}};

const Pictures portraits(folder, [] {
  std::vector<Picture> pictures;
  for (const auto& [name, look] : characters)
    for (Picture& picture : people::portrait(name, look)) pictures.push_back(std::move(picture));
  return pictures;
}());
const Pictures animals(folder, {people::stillPortrait("ep_charc9", dog), people::stillPortrait("ep_charc10", cat)});

/// The button of a character who asks for something. The hair reaches beyond its upper edge. The game adds a small
/// sign that shows what the quest is about.
Picture asker(const std::string& name, const panels::Tone& tone, const std::function<void(Canvas&)>& draw) {
  return {"face_" + name + ".png", 96, 96, [=](Canvas& canvas) {
            panels::knob(canvas, {46, 50}, 39, tone);
            canvas.inside(joined({circle({46, 48}, 36), box({0, 0, 96, 48})}), [&] {
              canvas.placed({2, 2}, 0.37, [&] { draw(canvas); });
            });
          }};
}

const Pictures askers("UI_Resources/story_image", [] {
  constexpr panels::Tone tones[] = {panels::minty, panels::golden, panels::pale, {blush, pink, rose}};
  std::vector<Picture> pictures{asker("9", {ice, sky, blue}, dog), asker("10", panels::minty, cat)};
  for (auto [name, look] : characters) {
    look.waves = false;  // there is no room for a hand
    pictures.push_back(asker(std::string(name).substr(std::string("ep_charc").size()),
                             tones[pictures.size() % std::size(tones)],
                             [=](Canvas& canvas) { people::smiling(canvas, look); }));
  }
  return pictures;
}());

}  // namespace
