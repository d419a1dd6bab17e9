#pragma once

#include <cstdint>

#include "engine/Label.h"

/// How long a part-time job still takes. Once it is over, it says that this is being looked at.
class WorkCountdown : public Label {
 public:
  /// By the server's time.
  WorkCountdown(const std::string& end, int fontSize, Color color);

  void onEnter() override;

  static std::string textFor(int64_t seconds);

 private:
  void show();

  const std::string end_;
};
