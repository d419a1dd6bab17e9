#pragma once

#include <cstdint>
#include <functional>
#include <string>

#include "engine/Geometry.h"
#include "src/ui/messages/Kinds.h"

/// One yes or no with a price. What it is about is in the closures, as values and ids.
struct Confirmation {
  /// A piece of furniture to be shown.
  struct Piece {
    int picture = -1;  // none
    int frames = 1;
    int frameMilliseconds = 0;
  };

  int kind;
  std::string title = {};
  std::string message = {};
  const char* ok = "확인";
  const char* no = "취소";     // without one there is a single button
  const char* icon = nullptr;  // of what is paid with
  Point iconPlace = {};
  std::function<void()> onOk = nullptr;
  std::function<void()> onNo = nullptr;
  Piece piece = {};
  int64_t price = 0;
  /// For what is only known when it opens.
  std::string (*text)() = nullptr;
};

using Confirmations = Kinds<Confirmation>;
