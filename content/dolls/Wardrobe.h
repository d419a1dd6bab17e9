#pragma once

#include <string>
#include <utility>
#include <vector>

#include "content/dolls/Body.h"

namespace dolls {

/// The numbers under which the bare body's parts are found in place of an item.
enum BareBody { woman = -1, man = -2 };

/// Some pictures of a part, side by side on a sheet, and the item that they are.
struct PartPicture {
  int kind;           // a Part
  int type;           // the item's number, or a BareBody; 1 for props
  std::string sheet;  // Images/<sheet>.png
  // The first of them, in the sheet's pixels
  int x, y;
  int width, height;
  std::vector<std::pair<int, int>> wornWith = {};  // up to five more, by kind and type: a shirt's sleeves
};

/// Everything that people are made of and can wear.
const std::vector<PartPicture>& wardrobe();

}  // namespace dolls
