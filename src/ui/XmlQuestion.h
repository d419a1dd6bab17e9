#pragma once

#include "src/ui/PopupXmlTwoButton.h"
#include "src/ui/XmlMessage.h"

/// One numbered question of a script. To ask something new, add a row to the table and open its number:
///
///   PopupXmlTwoButton::open(26, {.text = entry});
struct XmlQuestion {
  struct Answer {
    const char* caption;
    /// What it does once the question is gone.
    void (*act)(GameScene& play, const PopupXmlTwoButton::Subject& subject) = nullptr;
  };

  int kind;
  const char* script;
  MessageText title = {};
  MessageText message = {};
  /// What else it shows.
  void (*show)(PopupXmlTwoButton& popup) = nullptr;
  Answer ok;
  Answer cancel;
  /// The popup state and tag of the question itself.
  int state = 65;

  /// Null when there is no such question.
  static const XmlQuestion* find(int kind);
};
