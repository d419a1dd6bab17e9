#pragma once

/// A message that covers the game until the payment in the platform's store is done, refused or cancelled. At first
/// it has no button. One appears after a while, in case the store never answers.
namespace paymentWait {

void show(const char* title, const char* message);
void close();

}  // namespace paymentWait
