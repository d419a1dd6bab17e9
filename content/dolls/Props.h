#pragma once

#include "content/dolls/Body.h"

namespace dolls {

/// What hands hold and what hangs in the air. Their part numbers begin at firstProp, in this order.
inline constexpr const char* propNames[] = {
    "scissors", "comb",   "dryer",    "brush", "powder",  "polish",   "mirror", "bowl",    "towel", "oil",
    "coffee",   "cookie", "magazine", "phone", "curlers", "foam",     "glass",  "flower",  "sun",   "wind",
    "sweat",    "anger",  "alarm",    "dizzy", "sleep",   "question", "heart",  "sparkle", "note",  "snip",
    "cape",     "locks",  "shower",   "drops", "duck",    "steam",    "shades", "paint",   "foils", "bubbles"};

inline constexpr int propSize = 26;             // a side, in the people's space
inline constexpr double gripX = 8, gripY = 17;  // where a hand holds it, from its top left corner

}  // namespace dolls
