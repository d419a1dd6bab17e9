#pragma once

#include <string>

#include "engine/Geometry.h"
#include "src/ui/Ink.h"
#include "src/ui/PopupXmlOneButton.h"

/// Where a text of a message stands, and how it looks there.
struct TextPlace {
  enum From { corner, middle, windowMiddle };

  Point at;
  Color color = ink::brown;
  From from = corner;
  Point anchor = {0.5f, 0.5f};
};

struct MessageText {
  TextPlace place;
  std::string text = {};
  int size = 10;
};

/// One numbered message of a script.
struct XmlMessage {
  int kind;
  const char* script;
  MessageText title = {};
  MessageText message = {};
  /// What else it shows.
  void (*show)(PopupXmlOneButton& popup) = nullptr;
  const char* button = "확인";
  /// What OK does once the message is gone.
  void (*onOk)(GameScene& play, PopupXmlOneButton& popup) = nullptr;
  /// The popup state and tag of the message itself.
  int state = 64;

  /// Null when there is no such message.
  static const XmlMessage* find(int kind);
};
