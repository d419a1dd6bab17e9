#include "content/dolls/Friends.h"
#include "content/draw/screens/Decor.h"
#include "content/draw/screens/People.h"

namespace {

using namespace palette;

/// A photo that a person shows to others: the background, and what is behind and in front of the person.
struct Photo {
  int member;
  std::vector<Color> scene;
  std::vector<decor::Sticker> behind, before;
};

people::Look lookOf(int member) {
  const dolls::FriendLook* look = dolls::friendLook(member);
  return look ? people::Look{look->hair, look->face} : people::Look{};
}

// The numbers are those of the players: first the neighbours in the sandbox, then friends who don't play.
const Photo photos[] = {
    {2001, {ice, sky}, {{"🌸", {22, 36}, 40, -12}, {"🌸", {186, 84}, 32, 14}}, {}},
    {2002, {mint, teal}, {{"💈", {22, 50}, 60, -8}}, {{"👓", {102, 104}, 98}}},
    {2003, {butter, salmon}, {{"🌻", {180, 44}, 52, 10}}, {{"🌺", {54, 62}, 40, -16}}},
    {2004, {lilac, lavender}, {{"💅", {26, 166}, 48, -10}}, {}},
    {2005, {blush, pink}, {}, {{"👒", {102, 34}, 108}}},
    {2006, {ice, iris}, {{"✂️", {24, 48}, 48, -20}}, {}},
    {2033, {ice, lavender}, {{"🦋", {26, 44}, 46, -12}}, {{"💅", {170, 170}, 44, 10}}},
    {2034, {cream, salmon}, {{"🎨", {182, 50}, 46, 12}}, {}},
    {3001, {cream, gold}, {{"🎈", {26, 46}, 50, -8}}, {{"🎀", {142, 44}, 40, 12}}},
    {3002, {sky, blue}, {{"☁️", {30, 36}, 54}, {"☁️", {178, 64}, 44}}, {}},
    {3003, {mint, sky}, {{"🌴", {24, 60}, 70, -6}}, {{"🌼", {150, 48}, 36, 8}}},
};

/// A simpler photo, for the many other people. `sign` is something that they like.
struct Face {
  int member;
  std::vector<Color> scene;
  const char* sign;
};

const Face faces[] = {
    {2007, {mint, butter}, "🌷"},     {2008, {ice, sky}, "🎀"},          {2009, {cream, peach}, "💈"},
    {2010, {blush, pink}, "🍒"},      {2011, {lavender, plum}, "🌙"},    {2012, {butter, gold}, "⭐"},
    {2013, {lilac, lavender}, "💜"},  {2014, {blush, peach}, "🐰"},      {2015, {ice, blue}, "😎"},
    {2016, {iris, violet}, "🌟"},     {2017, {peach, salmon}, "💄"},     {2018, {mint, teal}, "🌿"},
    {2019, {sky, blue}, "🎈"},        {2020, {white, pink}, "🍓"},       {2021, {butter, gold}, "👑"},
    {2022, {cream, gold}, "☀️"}, {2023, {sky, butter}, "🌴"},       {2024, {mint, sky}, "🌺"},
    {2025, {peach, coral}, "🐱"},     {2026, {lilac, iris}, "🎩"},       {2027, {iris, plum}, "✨"},
    {2028, {blush, rose}, "🌹"},      {2029, {lavender, iris}, "🔮"},    {2030, {butter, amber}, "🏅"},
    {2031, {white, blush}, "🍭"},     {2032, {mint, cream}, "🌱"},       {2035, {ice, white}, "☁️"},
    {2036, {peach, coral}, "🧡"},  {2037, {mint, butter}, "🧹"},   {2038, {cream, peach}, "🐶"},
    {2039, {mint, teal}, "🍉"},       {2040, {cream, butter}, "🍚"},     {2041, {ice, iris}, "🕊️"},
    {2042, {blush, salmon}, "🥧"}, {2043, {ice, blue}, "🌊"},         {2044, {white, sky}, "❄️"},
    {2045, {mint, butter}, "🐢"},     {2046, {mint, ice}, "🍬"},         {2047, {cream, amber}, "🤝"},
    {2048, {lilac, lavender}, "📖"},  {2049, {butter, pink}, "💕"},      {2050, {butter, pink}, "💕"},
    {2051, {ice, coral}, "🚲"},       {2052, {white, mint}, "🔔"},       {2053, {butter, peach}, "🥔"},
    {2054, {cream, peach}, "☕"},     {2055, {blush, mint}, "💐"},       {2056, {iris, peach}, "⏰"},
    {2057, {lilac, pink}, "🧁"},   {2058, {white, sky}, "🌈"},        {2059, {white, coral}, "🎅"},
    {2060, {salmon, coral}, "🕺"}, {2061, {peach, amber}, "♨️"}, {2062, {iris, plum}, "💫"},
    {2063, {white, blush}, "🌸"},     {2064, {cream, rose}, "🌶️"}, {3004, {ice, lilac}, "🎧"},
    {3005, {mint, sky}, "⚽"},        {3006, {blush, butter}, "🎹"},     {3007, {sky, iris}, "🎮"},
    {3008, {peach, pink}, "🍑"},      {3009, {cream, gold}, "🎸"},       {3010, {lilac, sky}, "🐳"},
};

constexpr int size = 204;  // the largest size at which the game shows a photo

Picture portrait(const std::string& name, const Photo& photo, const people::Look& look) {
  return {name + ".png", size, size, [photo, look](Canvas& canvas) {
            canvas.draw(shapes::box({0, 0, size, size}), {.fill = photo.scene});
            canvas.draw(shapes::circle({size / 2.0, 96}, 96), {.fill = {white.faded(0.5), white.faded(0)}});
            decor::stickers(canvas, photo.behind);
            canvas.placed({-4, 4}, 0.88, [&] { people::smiling(canvas, look); });
            decor::stickers(canvas, photo.before);
          }};
}

/// The picture in the photo album of a device without photos.
const Photo sample{0, {ice, sky}, {{"🌈", {36, 44}, 62, -10}}, {{"✌️", {168, 158}, 52, 12}}};

std::vector<Picture> portraits() {
  std::vector<Picture> pictures{portrait("sample", sample, people::blonde)};
  for (const Photo& photo : photos)
    pictures.push_back(portrait(std::to_string(photo.member), photo, lookOf(photo.member)));
  for (const Face& face : faces) {
    const bool isLeft = face.member % 2;
    const decor::Sticker sign{face.sign, {isLeft ? 28.0 : 176.0, 48}, 50, isLeft ? -12.0 : 12.0};
    pictures.push_back(
        portrait(std::to_string(face.member), {face.member, face.scene, {sign}, {}}, lookOf(face.member)));
  }
  return pictures;
}

const Pictures all("photos", portraits(), Home::players);

}  // namespace
