#pragma once

#include <string>

#include "engine/Geometry.h"

class GameScene;

/// One numbered message.
struct MessageKind {
  enum class Window { small, visitBonus, goldenKey };

  int kind;
  const char* message = "";
  /// What OK does besides closing; `covered` is the popup state beneath the message.
  void (*onOk)(GameScene& play, int covered) = nullptr;
  /// What stands for each "%d" of the message.
  int (*number)() = nullptr;
  const char* title = "알림";
  const char* button = "확인";
  Window window = Window::small;
  /// The middle of the text in a small window.
  Point place = {135, 105};

  std::string text() const;
  /// The game can't go on after these.
  bool endsTheGame() const;

  /// Null when there is no message of that number.
  static const MessageKind* find(int kind);
};
