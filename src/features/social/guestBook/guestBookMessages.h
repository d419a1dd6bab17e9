#pragma once

#include <functional>

/// What the guest book asks.
namespace guestBookMessages {

/// Who has written there is to become a friend.
void askToAddWriter(const std::function<void()>& onOk);
/// An entry is to go.
void askToDelete(const std::function<void()>& onOk);

}  // namespace guestBookMessages
