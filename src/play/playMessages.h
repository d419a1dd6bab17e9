#pragma once

namespace playMessages {

/// What was earned can't be saved, and the game ends: PopupXmlOneButton::notice(playMessages::notSaved, ...)
enum Kind { notSaved = 46 };

/// What the shop can offer from that level on.
void showNewService(int level);

}  // namespace playMessages
