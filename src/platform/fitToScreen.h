#pragma once

class Node;

/// Reduces the height of the layer on screens that are too low for the game's layout.
void fitToScreen(Node& layer);

/// Whether this is one of the few old devices that reduce the height themselves, from the title screen on.
bool isSqueezedByDevice();
