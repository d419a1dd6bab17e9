#pragma once

class Node;

/// Reduces the height of the layer on screens that aren't tall enough for the game's layout. At present there are
/// none, because director::screenScaleY() is always 1.
void fitToScreen(Node& layer);

/// Whether this is one of the few old devices that reduce the height of the picture themselves. On these devices,
/// call fitToScreen() only before the title screen opens, and for screenshots.
bool deviceSqueezesPicture();
