#pragma once

#include <cstdint>

#include "engine/Label.h"

/// A label with the time that a part-time job still takes. When the time is over, it says that the friend still has
/// to confirm the end of the work.
class WorkCountdown : public Label {
 public:
  /// `endTime` is when the work ends by the server's clock, as YYMMDDhhmmss.
  WorkCountdown(const std::string& endTime, int fontSize, Color color);

  void onEnter() override;

  /// Returns the text for a job that still takes this long.
  static std::string textFor(int64_t seconds);

 private:
  void showTimeLeft();

  const std::string endTime_;
};
