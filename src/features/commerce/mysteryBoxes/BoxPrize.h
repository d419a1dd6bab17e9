#pragma once

#include <string>

#include "engine/Geometry.h"

/// A prize from a mystery box, as the server has sent it.
struct BoxPrize {
  enum Type : int { furniture = 1, costume = 2, material = 3, gold = 5, experience = 6, licence = 7 };

  Type type;
  int numberOrAmount = 0;  // its number, or the amount of gold or experience
  int subType = 0;         // only for costumes

  bool isAmount() const { return type == gold || type == experience; }

  struct Look {
    std::string name;
    Color color = {};
    std::string icon = "UI_Resources/Image_UI_Mysterybox/mysterybox_gift-hd";
    /// The picture's file name, only for furniture, clothes and licences. It is used to find the prize's card.
    std::string picture = {};
  };
  Look look() const;
};
