#pragma once

/// Says why a friend's shop can't take an order for clothes.
namespace CPannelOrderMessage {

enum Reason { alreadyRunning = 1, friendHasEnough = 3, playerHasEnough = 4, licenseTaken = 5 };
void open(Reason reason);

}  // namespace CPannelOrderMessage
