#pragma once

class Node;

/// Reduces the height of the layer on screens that are too low for the game's layout.
void fitToScreen(Node& layer);

/// Whether this is one of the few old devices that reduce the height of the picture themselves. They begin with that
/// when the title screen opens, so don't call fitToScreen() there or during play. Screenshots are an exception.
bool deviceSqueezesPicture();
