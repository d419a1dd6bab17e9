#pragma once

#include <functional>
#include <string>
#include <vector>

#include "content/draw/Pictures.h"

struct SheetFrame {
  std::string name;  // without ".png"
  int width;
  int height;
  std::function<void(Canvas&)> draw;  // with (0, 0) at the frame's top left corner
};

/// Many small pictures in one file, "<file>.png". The game finds them with the list in "<file>.plist". To have a
/// sheet drawn, define a Sheet object outside of any function.
class Sheet {
 public:
  Sheet(const std::string& folder, const std::string& file, int width, const std::vector<SheetFrame>& frames);
};
