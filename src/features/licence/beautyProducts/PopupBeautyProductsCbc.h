#pragma once

/// The questions about an order of beauty products. `material` is the amount that was ordered, which also identifies
/// its row in the table.
namespace PopupBeautyProductsCbc {

/// Asks whether the player wants to pay for having the order delivered now.
void askToFinish(int material, int cash);
/// Asks about an order that was returned, because the player didn't take it in time: buy it back, or give it up?
void askToRestore(int material);
void askToCancel(int material);

}  // namespace PopupBeautyProductsCbc
