#pragma once

/// A message that says why the player can't order clothes from a friend's shop.
namespace CPannelOrderMessage {

enum Reason {
  alreadyRunning = 1,           // the friend hasn't finished the player's last order
  friendOrderLimitReached = 3,  // the friend can't take more orders
  ownOrderLimitReached = 4,     // the player can't place more orders
  clothesAlreadyOrdered = 5     // somebody else has ordered these clothes
};
void open(Reason reason);

}  // namespace CPannelOrderMessage
