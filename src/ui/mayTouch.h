#pragma once

#include "engine/Geometry.h"

class Node;

/// Whether a touch at this point of the window may reach the widget now. Returns false
/// - while the game is busy, for example because the server hasn't replied yet or the loading screen is shown;
/// - while the list that contains the widget is gliding;
/// - if the point is outside the visible part of that list.
///
/// Messages can be answered even while the game is busy, but most of them not in front of the loading screen.
///
/// The result doesn't depend on whether the widget is visible, because some hidden widgets can be tapped.
bool mayTouch(const Node& widget, Point windowPoint);
