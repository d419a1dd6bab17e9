#pragma once

#include <string>

/// What the guest book asks.
namespace guestBookMessages {

/// Who has written there is to become a friend.
void askToAddWriter(const std::string& memberNo);
/// An entry is to go.
void askToDelete(const std::string& entry);

}  // namespace guestBookMessages
