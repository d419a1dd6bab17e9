#pragma once

#include "engine/Geometry.h"

class Node;

/// Whether a touch at this point of the window may reach the widget now. Returns false
/// - while the game is busy, for example because the server hasn't replied yet or the loading screen is shown. A
///   message in front can still be answered. During the loading, it must be one that ends the loading or the game;
/// - while the list that contains the widget is gliding;
/// - if the point is outside the visible part of that list.
/// The result doesn't depend on whether the widget is visible, because some hidden widgets can be tapped.
bool mayTouch(const Node& widget, Point windowPoint);
