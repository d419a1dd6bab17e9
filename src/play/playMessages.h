#pragma once

class Node;

namespace playMessages {

enum Kind { notSaved = 46 };

/// Nothing can be saved any more, for that reason: OK ends the game.
void endGame(const char* why);

/// Lifts a message over the loading screen, where it can be answered.
void showOverLoading(Node* message);

/// What the shop can offer from that level on.
void showNewService(int level);

}  // namespace playMessages
