#pragma once

#include "engine/Fonts.h"
#include "engine/Sprite.h"

/// A line or more of text. Its real size is known at once.
class Label : public Sprite {
 public:
  using Align = fonts::Align;

  /// `fontFile` is a font whatever its ending; without it the system's is taken.
  Label(const std::string& text, const std::string& fontFile, float fontSize, Color color = {});
  /// In a box the text is wrapped at its width, spaces counted, and stands in the middle from top to bottom.
  /// A box of height 0 is as high as its text.
  Label(const std::string& text, const std::string& fontFile, float fontSize, Size box, Align align,
        Color color = {});

  const std::string& text() const { return text_; }
  void setText(const std::string& text);

 private:
  void write();

  std::string text_;
  std::string fontFile_;
  float fontSize_;
  Size box_;
  Align align_ = Align::centre;
};
