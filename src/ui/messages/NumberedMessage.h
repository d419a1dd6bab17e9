#pragma once

#include <string>

#include "src/ui/messages/NumberedRows.h"
#include "src/ui/textColors.h"

class PopupOneButton;

/// The window of a numbered message. Positions are in points from the lower left corner of the window.
struct MessageWindow {
  const char* image = "popup_S";
  const char* folder = "UI_Resources/";
  Point titlePosition = {12, 161};  // lower left corner of the title
  Size textBox = {250, 70};
  int fontSize = 11;
  const char* buttonPicture = "UI_Resources/btn_popup";
  int captionFontSize = 11;
  Color captionColor = textColors::caption;
  Point buttonPosition = {135, 28};
};

/// A numbered message. PopupManager::pushPopupOneButton() shows it.
struct NumberedMessage {
  int kind;  // the number of the message
  const char* message = "";
  /// Called when the player has tapped OK and the message has closed.
  void (*onOk)() = nullptr;
  /// Returns the number that replaces each "%d" in the message.
  int (*numberInText)() = nullptr;
  const char* title = "알림";
  const char* buttonCaption = "확인";
  /// The middle of the text.
  Point textPosition = {135, 105};
  /// Adds more pictures and texts to the window.
  void (*addContent)(PopupOneButton& popup) = nullptr;
  MessageWindow window = {};
  /// The game can't continue, and ends when the player taps OK.
  bool endsTheGame = false;
  /// The player can answer the message while the game is loading, because it ends the loading.
  bool endsLoading = false;

  /// The message with its numbers.
  std::string text() const;
};

using NumberedMessages = NumberedRows<NumberedMessage>;
