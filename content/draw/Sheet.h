#pragma once

#include <functional>
#include <string>
#include <vector>

#include "content/draw/Pictures.h"

struct SheetFrame {
  std::string name;  // without its ending
  int width;
  int height;
  std::function<void(Canvas&)> draw;  // from its own top left corner on
};

/// Many small pictures on one, with the list by which the game finds them: "<file>.png" and "<file>.plist". As with
/// Pictures, to define one is enough.
class Sheet {
 public:
  Sheet(const std::string& folder, const std::string& file, int width, const std::vector<SheetFrame>& frames);
};
