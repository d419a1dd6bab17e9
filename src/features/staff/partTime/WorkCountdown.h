#pragma once

#include <cstdint>

#include "engine/Label.h"

/// A label with the time that a part-time job still takes. When the time is over, it says that the friend is checking
/// the work.
class WorkCountdown : public Label {
 public:
  /// `end` is in the server's time.
  WorkCountdown(const std::string& end, int fontSize, Color color);

  void onEnter() override;

  /// The text for this remaining time.
  static std::string textFor(int64_t seconds);

 private:
  void showTimeLeft();

  const std::string endTime_;
};
