#pragma once

/// What cash can do for an order of beauty products, and how it is given up. `material` is how much was ordered, by
/// which the table knows it.
namespace PopupBeautyProductsCbc {

/// To have it delivered now.
void askToFinish(int material, int cash);
/// It waited too long and went back. Who doesn't want it again gives it up.
void askToRestore(int material);
void askToCancel(int material);

}  // namespace PopupBeautyProductsCbc
