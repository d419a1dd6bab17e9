#pragma once

/// The signs over the cabinets of the player's shop: one stands empty, a delivery has come, or has gone back because
/// nobody took it. What is on its way arrives here.
void showCabinetSigns();
