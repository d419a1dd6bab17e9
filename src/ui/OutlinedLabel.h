#pragma once

#include "engine/Label.h"
#include "src/app/paths.h"

/// The label for the player's numbers, such as his gold or his level. It looks the same on all screens: white with a
/// soft plum outline, so that it can be read on any background.
class OutlinedLabel : public Label {
 public:
  explicit OutlinedLabel(float fontSize) : Label("", fontFile, fontSize, {255, 255, 255}) {}

 protected:
  void draw(Canvas& canvas, const Transform& toWindow) override;
};
