#pragma once

class Node;

namespace playMessages {

/// The numbers of these messages. No other message with one button may have the same number.
enum Kind { comeBackLater = 46, newService = 48 };

/// Shows a message that asks the player to come back later. Its first line is `reason`, and its OK button ends the
/// game.
void showFinalMessage(const char* reason);

/// Moves a message in front of the loading screen, so that the player can answer it.
void showOverLoadingScreen(Node* message);

/// Shows the new service that the shop offers from that level on.
void showNewService(int level);

}  // namespace playMessages
