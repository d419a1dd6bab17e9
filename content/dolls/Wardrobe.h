#pragma once

#include <string>
#include <utility>
#include <vector>

#include "content/dolls/Body.h"

namespace dolls {

/// The numbers of bare body parts, which have no item number.
enum BareBody { woman = -1, man = -2 };

/// The pictures of one part of an item. They are side by side on a sheet.
struct PartPicture {
  int kind;           // a Part; for props firstProp and higher
  int type;           // the number of the item, or a BareBody; 1 for props
  std::string sheet;  // Images/<sheet>.png
  // The position and size of the first picture, in pixels of the sheet
  int x, y;
  int width, height;
  // Kind and type of up to five other parts that are worn with this one, such as the sleeves of a shirt.
  std::vector<std::pair<int, int>> wornWith = {};
};

/// Everything that people are made of and can wear.
const std::vector<PartPicture>& wardrobe();

}  // namespace dolls
