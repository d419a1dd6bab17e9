#pragma once

#include <optional>
#include <string>

#include "src/platform/ZupSendDataPlatform.h"

/// The payments that the store has been asked for and that it has not called paid yet. It answers when it likes, and
/// the game may have been killed in between, so they are on the device, too.
namespace openPayments {

/// Call it before the store is asked, and don't ask when it answers false: the device has no room to remember it.
bool add(const Payment& payment);
/// Nothing for a key that the store wasn't asked with, or that is paid.
std::optional<Payment> find(const std::string& key);
void remove(const std::string& key);

}  // namespace openPayments
