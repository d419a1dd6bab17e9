#pragma once

class Furniture;
class Node;

/// The signs over the cabinets of the player's shop: one stands empty, a delivery has come, or has gone back because
/// nobody took it. What is on its way arrives here.
void showCabinetSigns();
/// Null when nothing hangs over that cabinet.
const Node* cabinetSign(const Furniture& cabinet);

/// Whether a delivery, or what is left of one, waits for the player. Its sign hangs before everything else.
bool isDeliveryWaiting(const Furniture& cabinet);
