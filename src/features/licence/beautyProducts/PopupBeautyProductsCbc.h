#pragma once

/// The questions about an order of beauty products. Each row of the table of orders has a different amount, so
/// `orderedAmount` finds the row.
namespace PopupBeautyProductsCbc {

void askToDeliverNow(int orderedAmount, int cash);
/// Asks about an order that was returned, because the player didn't take it in time: buy it back, or give it up?
void askToBuyBack(int orderedAmount);
void askToCancelOrder(int orderedAmount);

}  // namespace PopupBeautyProductsCbc
