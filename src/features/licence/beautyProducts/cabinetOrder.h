#pragma once

#include <string>

class GameSceneTouch;

namespace cabinetOrder {

/// How an order ends, with the server's numbers. An order that the player doesn't take in time is returned, and can
/// then be bought back or given up.
enum Outcome { deliverNow = 1, takeDelivery = 2, buyBackOrGiveUp = 3 };

/// Writes a duration in the largest unit that fits, such as "3시간" (3 hours).
std::string durationText(int seconds);

/// The object that knows which cabinet the player has tapped. Null if there is no play scene.
GameSceneTouch* cabinetTouchHandler();
/// Ends the order of the tapped cabinet for this price. If the price is 0, `buyBackOrGiveUp` gives the order up, even
/// if it is still on its way. The handler of the reply needs `orderedAmount`.
void endOrder(Outcome outcome, int cash, int orderedAmount);

}  // namespace cabinetOrder
