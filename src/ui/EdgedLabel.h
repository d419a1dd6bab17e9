#pragma once

#include "engine/Label.h"
#include "src/app/Places.h"

/// What the player has, in one manner wherever it stands: white, with a soft plum edge that reads well on any bar.
class EdgedLabel : public Label {
 public:
  explicit EdgedLabel(float fontSize, const std::string& text = "")
      : Label(text, fontFile, fontSize, {255, 255, 255}) {}

 protected:
  void draw(Canvas& canvas, const Transform& toWindow) override;
};
