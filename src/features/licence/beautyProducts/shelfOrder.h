#pragma once

#include <string>

struct BeautyMtrlData;
class GameSceneTouch;

/// What a shelf is up to.
enum BeautyProducts { orderProducts = 0, productsComing = 1, gatherProducts = 2, productsReturned = 3 };

/// What the screens around a shelf's order of beauty products share.
namespace shelfOrder {

/// How it is ended, as the server numbers it.
enum End { deliverNow = 1, takeDelivery = 2, dealWithReturned = 3 };

/// "3시간": in the largest unit that fills.
std::string deliveryTime(int seconds);
/// Cash for what is left of the wait; a whole one costs what the table says.
int priceOfHaste(const BeautyMtrlData& material, int secondsLeft);

/// Knows the shelf that the player chose. Null without a play scene.
GameSceneTouch* shelf();
/// Cash buys returned materials back; without it they are lost, as an order is that is still on its way.
void end(End how, int cash, int material);

}  // namespace shelfOrder
