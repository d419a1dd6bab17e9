#pragma once

#include <string>

#include "src/app/NotBuilt.h"

/// A message laid out by a script, with one button.
class PopupXmlOneButton {
 public:
  /// What the numbers say depends on the kind.
  struct Values {
    int value = 0;
    int item = 0;
    int amount = 0;
    int rewardType = 0;
  };

  static void open(int /*kind*/, const Values& /*values*/) { notBuilt("PopupXmlOneButton::open"); }
  static void notice(int /*kind*/, const std::string& /*title*/, const std::string& /*text*/) {
    notBuilt("PopupXmlOneButton::notice");
  }
};
