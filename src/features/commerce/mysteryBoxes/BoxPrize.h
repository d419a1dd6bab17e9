#pragma once

#include <string>

#include "engine/Geometry.h"

/// What a mystery box gave, as the server tells it.
struct BoxPrize {
  enum Type : int { furniture = 1, costume = 2, material = 3, gold = 5, experience = 6, licence = 7 };

  Type type;
  int item = 0;     // its number, or the amount of gold or experience
  int subType = 0;  // of a costume

  bool isAmount() const { return type == gold || type == experience; }

  struct Look {
    std::string name;
    Color color = {};
    std::string icon = "UI_Resources/Image_UI_Mysterybox/mysterybox_gift-hd";
    /// By which the box knows furniture, clothes and licences.
    std::string picture = {};
  };
  Look look() const;
};
