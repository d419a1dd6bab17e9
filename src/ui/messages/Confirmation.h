#pragma once

#include <cstdint>
#include <functional>
#include <string>

#include "engine/Geometry.h"
#include "src/ui/messages/NumberedRows.h"

/// A question that PopupTwoButton shows. The callbacks must not capture pointers to what the question is about,
/// because it may have been deleted when the player answers. Capture values and ids instead.
struct Confirmation {
  struct FurnitureIcon {
    int pictureNumber = -1;  // -1 for none
    int frameCount = 1;
    int frameMilliseconds = 0;
  };

  int kind = 0;  // the question's number; only needed if it is opened by that number
  std::string title = {};
  std::string message = {};
  const char* okCaption = "확인";
  const char* cancelCaption = "취소";  // null if the question has only an OK button
  const char* currencyIcon = nullptr;  // picture of the currency; null if the question shows no price
  Point iconPosition = {};             // of `currencyIcon`
  std::function<void()> onOk = nullptr;
  std::function<void()> onNo = nullptr;
  FurnitureIcon furnitureIcon = {};
  int64_t price = 0;
  /// If this is set, it creates the message when the question opens, and `message` isn't used.
  std::string (*createMessage)() = nullptr;
};

using Confirmations = NumberedRows<Confirmation>;
