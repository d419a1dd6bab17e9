#include "content/draw/screens/Decor.h"
#include "content/draw/screens/People.h"

namespace {

using namespace palette;
using people::Hair;

/// What somebody shows of himself, and where.
struct Photo {
  int member;
  people::Look look;
  std::vector<Color> scene;
  std::vector<decor::Sticker> behind, before;
};

constexpr Color cocoa{0x8a5a44}, espresso{0x4a2c24}, ink{0x5c5470}, night{0x2e2840}, honey{0xffd98a}, straw{0xd99a48},
    ginger{0xf08a5c}, rust{0xb04a34}, ash{0xc8bcd8}, slate{0x8474a0};

// By their numbers: the sandbox's neighbours, then friends who don't play.
const Photo photos[] = {
    {2001, {pink, orchid, Hair::buns}, {ice, sky}, {{"🌸", {22, 36}, 40, -12}, {"🌸", {186, 84}, 32, 14}}, {}},
    {2002, {ink, night, Hair::cropped}, {mint, teal}, {{"💈", {22, 50}, 60, -8}}, {{"👓", {102, 104}, 98}}},
    {2003, {cocoa, espresso, Hair::loose}, {butter, salmon}, {{"🌻", {180, 44}, 52, 10}}, {{"🌺", {54, 62}, 40, -16}}},
    {2004, {honey, straw, Hair::buns}, {lilac, lavender}, {{"💅", {26, 166}, 48, -10}}, {}},
    {2005, {ash, slate, Hair::loose}, {blush, pink}, {}, {{"👒", {102, 34}, 108}}},
    {2006, {ginger, rust, Hair::cropped}, {ice, iris}, {{"✂️", {24, 48}, 48, -20}}, {}},
    {2033, {honey, ginger, Hair::buns}, {ice, lavender}, {{"🦋", {26, 44}, 46, -12}}, {{"💅", {170, 170}, 44, 10}}},
    {2034, {ash, ink, Hair::cropped}, {cream, salmon}, {{"🎨", {182, 50}, 46, 12}}, {}},
    {3001, {ink, night, Hair::loose}, {cream, gold}, {{"🎈", {26, 46}, 50, -8}}, {{"🎀", {142, 44}, 40, 12}}},
    {3002, {cocoa, espresso, Hair::cropped}, {sky, blue}, {{"☁️", {30, 36}, 54}, {"☁️", {178, 64}, 44}}, {}},
    {3003, {ginger, rust, Hair::loose}, {mint, sky}, {{"🌴", {24, 60}, 70, -6}}, {{"🌼", {150, 48}, 36, 8}}},
};

/// The many others stand before something that they like.
struct Face {
  int member;
  people::Look look;
  std::vector<Color> scene;
  const char* sign;
};

const Face faces[] = {
    {2007, {honey, straw, Hair::loose}, {mint, butter}, "🌷"},
    {2008, {ginger, rust, Hair::loose}, {ice, sky}, "🎀"},
    {2009, {ink, night, Hair::cropped}, {cream, peach}, "💈"},
    {2010, {pink, rose, Hair::buns}, {blush, pink}, "🍒"},
    {2011, {ash, slate, Hair::loose}, {lavender, plum}, "🌙"},
    {2012, {cocoa, espresso, Hair::cropped}, {butter, gold}, "⭐"},
    {2013, {lavender, violet, Hair::loose}, {lilac, lavender}, "💜"},
    {2014, {honey, straw, Hair::buns}, {blush, peach}, "🐰"},
    {2015, {ink, night, Hair::cropped}, {ice, blue}, "😎"},
    {2016, {ink, night, Hair::buns}, {iris, violet}, "🌟"},
    {2017, {cocoa, espresso, Hair::loose}, {peach, salmon}, "💄"},
    {2018, {mint, teal, Hair::loose}, {mint, teal}, "🌿"},
    {2019, {cocoa, espresso, Hair::cropped}, {sky, blue}, "🎈"},
    {2020, {pink, rose, Hair::loose}, {white, pink}, "🍓"},
    {2021, {ink, night, Hair::loose}, {butter, gold}, "👑"},
    {2022, {honey, straw, Hair::loose}, {cream, gold}, "☀️"},
    {2023, {honey, straw, Hair::cropped}, {sky, butter}, "🌴"},
    {2024, {ginger, rust, Hair::buns}, {mint, sky}, "🌺"},
    {2025, {ash, slate, Hair::buns}, {peach, coral}, "🐱"},
    {2026, {ink, night, Hair::cropped}, {lilac, iris}, "🎩"},
    {2027, {sky, blue, Hair::loose}, {iris, plum}, "✨"},
    {2028, {ginger, rust, Hair::loose}, {blush, rose}, "🌹"},
    {2029, {mint, teal, Hair::buns}, {lavender, iris}, "🔮"},
    {2030, {ash, slate, Hair::cropped}, {butter, amber}, "🏅"},
    {2031, {sky, blue, Hair::buns}, {white, blush}, "🍭"},
    {2032, {cocoa, espresso, Hair::cropped}, {mint, cream}, "🌱"},
};

constexpr int size = 204;  // as large as the game ever shows one

Picture portrait(const std::string& name, const Photo& photo) {
  return {name + ".png", size, size, [photo](Canvas& canvas) {
            canvas.draw(shapes::box({0, 0, size, size}), {.fill = photo.scene});
            canvas.draw(shapes::circle({size / 2.0, 96}, 96), {.fill = {white.faded(0.5), white.faded(0)}});
            decor::stickers(canvas, photo.behind);
            canvas.placed({-4, 4}, 0.88, [&] { people::smiling(canvas, photo.look); });
            decor::stickers(canvas, photo.before);
          }};
}

/// What stands in the album of a device that has no photos.
const Photo sample{
    0, {honey, ginger, Hair::loose}, {ice, sky}, {{"🌈", {36, 44}, 62, -10}}, {{"✌️", {168, 158}, 52, 12}}};

std::vector<Picture> portraits() {
  std::vector<Picture> pictures{portrait("sample", sample)};
  for (const Photo& photo : photos) pictures.push_back(portrait(std::to_string(photo.member), photo));
  for (const Face& face : faces) {
    const bool isLeft = face.member % 2;
    const decor::Sticker sign{face.sign, {isLeft ? 28.0 : 176.0, 48}, 50, isLeft ? -12.0 : 12.0};
    pictures.push_back(portrait(std::to_string(face.member), {face.member, face.look, face.scene, {sign}, {}}));
  }
  return pictures;
}

const Pictures all("photos", portraits(), Home::players);

}  // namespace
