#pragma once

#include <algorithm>

#include "engine/Label.h"

/// A player's name may be long: the text gets as small as it has to.
inline void fitText(Label* text, float room) { text->setScale(std::min(1.f, room / std::max(text->size().width, 1.f))); }
