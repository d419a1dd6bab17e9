#pragma once

#include <string>

struct BeautyMtrlData;
class GameSceneTouch;

/// The state of a shelf, which decides what a tap on it does.
enum BeautyProducts { orderProducts = 0, productsComing = 1, gatherProducts = 2, productsReturned = 3 };

/// What the screens and pop-ups about a shelf's order have in common.
namespace shelfOrder {

/// How an order ends, with the server's numbers.
enum Outcome { deliverNow = 1, takeDelivery = 2, buyBackOrGiveUp = 3 };

/// Writes a duration in the largest unit that fits, such as "3시간" (3 hours).
std::string durationText(int seconds);
/// The price in cash for having an order delivered now. It starts with the price in the table and falls with the time
/// that is left.
int immediateDeliveryPrice(const BeautyMtrlData& material, int secondsLeft);

/// The object that knows which shelf the player has tapped. Null if there is no play scene.
GameSceneTouch* tappedShelf();
/// Ends the order of the tapped shelf. With `buyBackOrGiveUp`, the player buys returned products back for `cash`. If
/// `cash` is 0, the order is given up, even if it is still on its way.
void endOrder(Outcome outcome, int cash, int orderedAmount);

}  // namespace shelfOrder
