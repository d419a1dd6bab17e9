#pragma once

#include <cstdint>

#include "engine/Label.h"

/// A label with the time that a part-time job still takes. After that, it says that the work is being checked.
class WorkCountdown : public Label {
 public:
  /// `end` is in the server's time.
  WorkCountdown(const std::string& end, int fontSize, Color color);

  void onEnter() override;

  static std::string textFor(int64_t seconds);

 private:
  void show();

  const std::string end_;
};
