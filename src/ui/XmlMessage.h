#pragma once

#include <string>

#include "engine/Geometry.h"
#include "src/ui/Ink.h"
#include "src/ui/PopupXmlOneButton.h"

/// Where one of a message's two texts stands, and how it looks.
struct TextPlace {
  enum From { corner, middle, windowMiddle };

  Point at;
  Color color = ink::brown;
  From from = corner;
  Point anchor = {0.5f, 0.5f};
};

/// One numbered message of a script.
struct XmlMessage {
  int kind;
  const char* script;
  TextPlace titlePlace;
  TextPlace messagePlace;
  std::string title;
  std::string message;
  int titleSize = 10;
  int messageSize = 10;
  /// What else it shows.
  void (*show)(PopupXmlOneButton& popup) = nullptr;
  /// What OK does once the message is gone.
  void (*ok)(GameScene& play, PopupXmlOneButton& popup) = nullptr;
  /// The popup state and tag of the message itself.
  int state = 64;
  const char* button = "확인";

  /// Null when there is no such message.
  static const XmlMessage* find(int kind);
};
