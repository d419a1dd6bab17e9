#pragma once

#include <string>

#include "src/ui/Ink.h"
#include "src/ui/messages/Kinds.h"

class PopupOneButton;

/// What a numbered message stands in: places are in the window's points.
struct MessageWindow {
  const char* image = "popup_S";
  const char* folder = "UI_Resources/";
  Point title = {12, 161};
  Size textBox = {250, 70};
  int textSize = 11;
  const char* button = "UI_Resources/btn_popup";
  int captionSize = 11;
  Color caption = ink::caption;
  Point buttonPlace = {135, 28};
};

/// One numbered message: somebody pushes its number to the PopupManager.
struct MessageKind {
  int kind;
  const char* message = "";
  /// What OK does once the message is gone.
  void (*onOk)() = nullptr;
  /// What stands for each "%d" of the message.
  int (*number)() = nullptr;
  const char* title = "알림";
  const char* button = "확인";
  /// The middle of the text.
  Point place = {135, 105};
  /// What else it shows.
  void (*show)(PopupOneButton& popup) = nullptr;
  MessageWindow window = {};
  /// The game can't go on after it.
  bool endsTheGame = false;
  /// It is answered although the game is busy, since it ends just that.
  bool endsLoading = false;

  std::string text() const;
};

using Messages = Kinds<MessageKind>;
