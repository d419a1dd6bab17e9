#pragma once

#include <functional>

namespace guestBookMessages {

/// Asks whether to add the writer of an entry as a friend.
void askToAddWriter(const std::function<void()>& onOk);
void askToDeleteEntry(const std::function<void()>& onOk);

}  // namespace guestBookMessages
