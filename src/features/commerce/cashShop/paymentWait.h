#pragma once

/// Stands over everything, from the way to the platform's store until the payment is done, refused or given up. It
/// has no button at first, but nobody has to wait for a store that never answers.
namespace paymentWait {

void show(const char* title, const char* message);
void end();

}  // namespace paymentWait
