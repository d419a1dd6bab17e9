#pragma once

#include <cstdint>
#include <functional>
#include <string>

#include "engine/Geometry.h"
#include "src/ui/messages/NumberedRows.h"

/// A question that the player answers with yes or no, usually with a price. The callbacks capture what the question
/// is about, as values and ids.
struct Confirmation {
  /// A piece of furniture to be shown.
  struct Piece {
    int picture = -1;  // -1 for none
    int frames = 1;
    int frameMilliseconds = 0;
  };

  int kind;
  std::string title = {};
  std::string message = {};
  const char* ok = "확인";
  const char* no = "취소";     // null if there is only one button
  const char* icon = nullptr;  // picture of the currency
  Point iconPosition = {};
  std::function<void()> onOk = nullptr;
  std::function<void()> onNo = nullptr;
  Piece piece = {};
  int64_t price = 0;
  /// Returns the message if it isn't known before the question opens. Then `message` isn't used.
  std::string (*createMessage)() = nullptr;
};

using Confirmations = NumberedRows<Confirmation>;
