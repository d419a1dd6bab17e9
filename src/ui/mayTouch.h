#pragma once

#include "engine/Geometry.h"

class Node;

/// Whether a touch at this point of the window may reach the widget now. It may not while the game is busy, for
/// example because the server hasn't replied yet or the loading screen is shown. Messages about exactly that are an
/// exception. It also may not while the list that contains the widget is gliding, or if the point is outside the
/// visible part of the list. Hidden widgets aren't excluded, because some of them can be tapped.
bool mayTouch(const Node& widget, Point at);
