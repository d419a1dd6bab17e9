#pragma once

#include "engine/Fonts.h"
#include "engine/Sprite.h"

/// One or more lines of text. The size is known at once, but the text is only painted when the label is first drawn.
class Label : public Sprite {
 public:
  using Align = fonts::Align;

  /// `fontFile` can have any file extension. If it can't be read, a font of the system is used.
  Label(const std::string& text, const std::string& fontFile, float fontSize, Color color = {});
  /// Writes the text into a box. Lines are wrapped at the width of the box, and the text is centred vertically.
  /// Spaces are kept, except at line breaks. If the height of the box is 0, the label is as high as its text.
  Label(const std::string& text, const std::string& fontFile, float fontSize, Size boxSize, Align align,
        Color color = {});

  const std::string& text() const { return text_; }
  void setText(const std::string& text);
  /// From now on, a text that is too long for its box is written in a smaller font. If it is still too long at
  /// `minReadableSize`, it is cut off.
  void fitTextToBox();

  /// The smallest font size that can still be read, in points.
  static constexpr float minReadableSize = 7;

 private:
  void renderText();
  std::vector<std::string> wrapText(float fontSizeInPixels) const;
  void cutToBox(std::vector<std::string>& lines, float fontSizeInPixels) const;

  std::string text_;
  std::string fontFile_;
  float fontSize_;
  Size boxSize_;
  Align align_ = Align::centre;
  bool isTextFittedToBox_ = false;
};
