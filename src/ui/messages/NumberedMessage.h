#pragma once

#include <string>

#include "src/ui/messages/NumberedRows.h"
#include "src/ui/textColors.h"

class PopupOneButton;

/// The look of a numbered message's window. The default values are for the usual small window. Positions are in
/// points from the lower left corner of the window.
struct MessageWindow {
  const char* image = "popup_S";  // the picture of the window, in `folder`
  const char* folder = "UI_Resources/";
  Point titlePosition = {12, 161};  // lower left corner of the title
  Size textBox = {250, 70};         // the text is made smaller if it doesn't fit
  int fontSize = 11;
  const char* buttonPicture = "UI_Resources/btn_popup";
  int captionFontSize = 11;
  Color captionColor = textColors::caption;
  Point buttonPosition = {135, 28};
};

/// A message that PopupManager::pushPopupOneButton() shows when it gets the message's number.
struct NumberedMessage {
  int kind;  // the message's number
  const char* message = "";
  /// Called when the player has tapped OK and the message has closed.
  void (*onOk)() = nullptr;
  /// Returns the number that replaces each "%d" in the message.
  int (*numberInText)() = nullptr;
  const char* title = "알림";
  const char* buttonCaption = "확인";
  /// The middle of the text, in points from the lower left corner of the window.
  Point textPosition = {135, 105};
  /// Adds more pictures and texts to the window.
  void (*addContent)(PopupOneButton& popup) = nullptr;
  MessageWindow window = {};
  /// Whether the game ends when the player taps OK, because it can't continue.
  bool endsTheGame = false;
  /// Whether the message ends the loading of a shop. The player can then answer it in front of the loading screen.
  bool endsLoading = false;

  /// Returns the message with numbers in place of "%d".
  std::string text() const;
};

using NumberedMessages = NumberedRows<NumberedMessage>;
