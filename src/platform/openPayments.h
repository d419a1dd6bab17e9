#pragma once

#include <optional>
#include <string>

#include "src/platform/ZupSendDataPlatform.h"

/// Payments for which the game has asked the store, and which the store hasn't confirmed yet. They are also saved on
/// the device, because the store may reply late, and the game may have been closed by then.
namespace openPayments {

/// Call this before you ask the store. If it returns false, don't ask: the device has no room to save the payment.
bool add(const Payment& payment);
/// Returns nullopt if the store wasn't asked with this key, or if the payment is already complete.
std::optional<Payment> find(const std::string& key);
/// Call this when the payment is complete.
void remove(const std::string& key);

}  // namespace openPayments
