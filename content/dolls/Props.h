#pragma once

#include <iterator>

#include "content/dolls/Body.h"

namespace dolls {

/// What hands hold and what hangs in the air. Their part numbers begin at firstProp, in this order.
struct Prop {
  const char* name;
  const char* emoji;  // as which it is drawn; without one content/draw/dolls/Props.cpp knows how
  int size = 14;      // pixels
};
inline constexpr Prop propList[] = {
    {"scissors", "✂️", 17}, {"comb", "🪮"},         {"dryer", ""},         {"brush", "🖌️"},     {"powder", "🪥"},
    {"foam", ""},          {"towel", ""},         {"curlers", ""},       {"polish", "💅"},    {"coffee", "☕"},
    {"magazine", "📖", 17}, {"cookie", "🍪", 12},  {"phone", "📱", 12},   {"oil", "🧴"},       {"sweat", "💦"},
    {"anger", "💢"},       {"heart", "💗"},       {"note", "🎵"},        {"sparkle", "✨"},    {"question", "❓"},
    {"alarm", "❗", 17},    {"sleep", "💤"},       {"flower", "🌸"},      {"sponge", "🧽"},    {"sun", "🌞"},
    {"mirror", "🪞"},      {"dizzy", "💫", 20},   {"bowl", "🥣", 12},    {"foot", "🦶"},      {"wind", "💨"},
    {"glass", ""}};

inline constexpr int propSize = 26;  // pixels a side

}  // namespace dolls
