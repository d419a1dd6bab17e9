#pragma once

#include "content/dolls/Body.h"

namespace dolls {

/// Objects that hands hold, and signs in the air. Their part numbers begin at firstProp, in this order.
inline constexpr const char* propNames[] = {
    "scissors", "comb",   "dryer",    "brush", "powder",  "polish",   "mirror", "bowl",    "towel", "oil",
    "coffee",   "cookie", "magazine", "phone", "curlers", "foam",     "glass",  "flower",  "sun",   "wind",
    "sweat",    "anger",  "alarm",    "dizzy", "sleep",   "question", "heart",  "sparkle", "note",  "snip",
    "cape",     "locks",  "shower",   "drops", "duck",    "steam",    "shades", "paint",   "foils", "bubbles"};

inline constexpr int propSize = 26;             // width and height in the area in which people are drawn
inline constexpr double gripX = 8, gripY = 17;  // the point where a hand holds it, from the top left corner

}  // namespace dolls
