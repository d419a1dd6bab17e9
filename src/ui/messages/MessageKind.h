#pragma once

#include <string>

#include "src/ui/Ink.h"
#include "src/ui/messages/NumberedRows.h"

class PopupOneButton;

/// The window of a numbered message. Positions are in points from the lower left corner of the window.
struct MessageWindow {
  const char* image = "popup_S";
  const char* folder = "UI_Resources/";
  Point title = {12, 161};
  Size textBox = {250, 70};
  int textSize = 11;
  const char* button = "UI_Resources/btn_popup";
  int captionSize = 11;
  Color caption = ink::caption;
  Point buttonPosition = {135, 28};
};

/// A numbered message. PopupManager::pushPopupOneButton() shows it.
struct MessageKind {
  int kind;
  const char* message = "";
  /// Called after the player has tapped OK and the message has closed.
  void (*onOk)() = nullptr;
  /// Returns the number that replaces each "%d" in the message.
  int (*number)() = nullptr;
  const char* title = "알림";
  const char* button = "확인";
  /// The middle of the text.
  Point textPosition = {135, 105};
  /// Adds more pictures and texts to the window.
  void (*addContent)(PopupOneButton& popup) = nullptr;
  MessageWindow window = {};
  /// The game can't continue, and ends when the player taps OK.
  bool endsTheGame = false;
  /// The player can answer the message while the game is loading, because it ends the loading.
  bool endsLoading = false;

  std::string text() const;
};

using Messages = NumberedRows<MessageKind>;
