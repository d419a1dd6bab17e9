#pragma once

#include "src/ui/PopupXmlOneButton.h"

/// What a mystery box gave, to be shown.
struct BoxPrize {
  std::string name;
  Color color;
  /// Empty for what has a card of its own: furniture, clothes and licences.
  std::string icon;

  static BoxPrize of(const PopupXmlOneButton::Values& values);
};
