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
  /// A text that is too long for its box is written smaller from now on, and cut where nobody could read it any more.
  void keepInBox();

  /// In points.
  static constexpr float smallestRead = 7;

 private:
  void write();
  std::vector<std::string> linesAt(float fontPixels) const;
  void cutToBox(std::vector<std::string>& lines, float fontPixels) const;

  std::string text_;
  std::string fontFile_;
  float fontSize_;
  Size box_;
  Align align_ = Align::centre;
  bool isKeptInBox_ = false;
};
