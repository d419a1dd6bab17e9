#pragma once

class Furniture;
class Node;

/// Shows signs over the cabinets in the player's own shop. Cabinets hold beauty products, which the player orders. A
/// sign shows that the cabinet is empty, that its delivery has arrived, or that the delivery was sent back because
/// the player didn't take it in time. Call this regularly: it also checks which deliveries have arrived.
void showCabinetSigns();
/// Returns the sign over a cabinet, or null if there is none.
const Node* findCabinetSign(const Furniture& cabinet);

/// Whether the cabinet's delivery has arrived or was sent back, so that the player should tap the sign. Such signs
/// are drawn in front of all balloons.
bool hasDeliveryNews(const Furniture& cabinet);
