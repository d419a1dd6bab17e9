#pragma once

#include "engine/Geometry.h"

class Node;

/// Whether a finger at that point of the window may touch the widget now. Not while the game is busy with itself, a
/// request being out or the loading screen up, unless it belongs to a message about just that; and not while the list
/// that it is on glides, or has scrolled it out of sight. Whether it is hidden is the widget's own affair: some take
/// taps all the same.
bool mayTouch(const Node& widget, Point at);
