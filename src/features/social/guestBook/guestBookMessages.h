#pragma once

#include <functional>

namespace guestBookMessages {

/// Asks whether to add the writer of an entry as a friend. `onOk` is called if the player says yes.
void askToAddWriter(const std::function<void()>& onOk);
/// Asks whether to delete an entry. `onOk` is called if the player says yes.
void askToDeleteEntry(const std::function<void()>& onOk);

}  // namespace guestBookMessages
