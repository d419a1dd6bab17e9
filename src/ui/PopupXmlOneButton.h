#pragma once

#include <string>

#include "src/app/NotBuilt.h"

/// A message laid out by a script, with one button.
class PopupXmlOneButton {
 public:
  static void notice(int /*kind*/, const std::string& /*title*/, const std::string& /*text*/) {
    notBuilt("PopupXmlOneButton::notice");
  }
};
