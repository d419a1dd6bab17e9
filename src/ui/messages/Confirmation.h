#pragma once

#include <cstdint>
#include <functional>
#include <string>

#include "engine/Geometry.h"
#include "src/ui/messages/NumberedRows.h"

/// A question that the player answers with yes or no, usually with a price. The callbacks must not capture pointers
/// to what the question is about, because it may have been deleted when the player answers. Capture values and ids
/// instead.
struct Confirmation {
  /// A piece of furniture to be shown.
  struct FurnitureIcon {
    int pictureNumber = -1;  // -1 for none
    int frameCount = 1;
    int frameMilliseconds = 0;
  };

  int kind;  // the number of the question
  std::string title = {};
  std::string message = {};
  const char* okCaption = "확인";
  const char* noCaption = "취소";      // null if the question has only an OK button
  const char* currencyIcon = nullptr;  // picture of the currency
  Point iconPosition = {};
  std::function<void()> onOk = nullptr;
  std::function<void()> onNo = nullptr;
  FurnitureIcon furnitureIcon = {};
  int64_t price = 0;
  /// Returns the message if it isn't known before the question opens. Then `message` isn't used.
  std::string (*createMessage)() = nullptr;
};

using Confirmations = NumberedRows<Confirmation>;
