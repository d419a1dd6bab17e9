#pragma once

class Furniture;
class Node;

/// Shows a sign over each cabinet in the player's own shop that is empty, whose delivery has arrived, or whose
/// delivery was sent back because nobody took it. Checks first which deliveries have arrived.
void showCabinetSigns();
/// The sign over a cabinet; null if there is none.
const Node* cabinetSign(const Furniture& cabinet);

/// Whether a delivery has arrived or was sent back. Its sign is drawn in front of all balloons.
bool isDeliveryWaiting(const Furniture& cabinet);
