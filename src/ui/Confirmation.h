#pragma once

#include "engine/Geometry.h"

class GameScene;

/// One numbered yes or no.
struct Confirmation {
  using Act = void (*)(GameScene& play, int covered, int price);

  int kind;
  const char* title;
  const char* message;
  const char* ok;
  const char* no;    // without one there is a single button
  const char* icon;  // of what is paid with
  Point iconPlace;
  Act onOk = nullptr;
  Act onNo = nullptr;

  /// Null when there is no such question.
  static const Confirmation* find(int kind);
};
