#pragma once

#include "src/ui/PopupXmlTwoButton.h"
#include "src/ui/XmlMessage.h"

/// One numbered question of a script.
struct XmlQuestion {
  using Act = void (*)(GameScene& play, const PopupXmlTwoButton::Subject& subject);

  int kind;
  const char* script;
  const char* ok;
  const char* cancel;
  TextPlace titlePlace;
  TextPlace messagePlace;
  std::string title;
  std::string message;
  int titleSize = 13;
  int messageSize = 12;
  /// What else it shows.
  void (*show)(PopupXmlTwoButton& popup) = nullptr;
  /// What the answers do once the question is gone.
  Act onOk = nullptr;
  Act onCancel = nullptr;
  /// The popup state and tag of the question itself.
  int state = 65;

  /// Null when there is no such question.
  static const XmlQuestion* find(int kind);
};
