#pragma once

#include <optional>
#include <string>

#include "src/platform/ZupSendDataPlatform.h"

/// Payments that the game has requested from the store, and that the store hasn't confirmed yet. They are also saved
/// on the device, because the store may only reply after the game was closed and started again.
namespace openPayments {

/// Call this before you request a payment from the store. Returns false if the device has no room to save the
/// payment. Then don't request it.
bool add(const Payment& payment);
/// Finds a payment by its key. Returns nullopt if the key is unknown, or if the payment is already complete.
std::optional<Payment> find(const std::string& key);
/// Call this when the payment is complete.
void remove(const std::string& key);

}  // namespace openPayments
