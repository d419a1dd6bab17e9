#pragma once

class Node;

/// Squeezes the layer on screens that are flatter than the design.
void fitToScreen(Node& layer);

/// A few old devices squeeze the picture themselves, from the title on.
bool isSqueezedByDevice();
