#pragma once

#include <string>

#include "engine/Geometry.h"

/// A prize from a mystery box, as the server has sent it.
struct BoxPrize {
  enum Type : int { furniture = 1, costume = 2, material = 3, gold = 5, experience = 6, licence = 7 };

  Type type;
  /// The amount of gold or experience. For clothes the part of the body, and for everything else the number in its
  /// table.
  int numberOrAmount = 0;
  int garmentNumber = 0;  // which clothes for that part of the body; 0 for other prizes

  bool isAmount() const { return type == gold || type == experience; }

  struct Look {
    std::string name;
    Color nameColor = {};
    std::string icon = "UI_Resources/Image_UI_Mysterybox/mysterybox_gift-hd";
    /// The picture's file name, only for furniture, clothes and licences. The message about the prize looks for this
    /// name in the table of the boxes' contents (BoxItemsData), and shows the prize as the screen of the box does.
    std::string picture = {};
  };
  Look look() const;
};
