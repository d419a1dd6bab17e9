#pragma once

class Node;

/// On screens that are too low for the game's layout, reduces the height of the layer.
void fitToScreen(Node& layer);

/// Whether this is one of the few old devices that reduce the height of the picture themselves. On these devices,
/// call fitToScreen() only before the title screen opens, and for screenshots.
bool deviceSqueezesPicture();
