#pragma once

#include <string>

#include "engine/Node.h"

/// A text that appears letter by letter. Its place is that of the first letter.
class Typewriter : public Node {
 public:
  /// Lines as wide as `width` are broken between words; 0 breaks none.
  explicit Typewriter(std::string text, float fontSize = 10, float width = 0)
      : text_(std::move(text)), fontSize_(fontSize), width_(width) {}

  /// Somebody wants to go on: shows the rest at once. True when the text has stood there whole for a moment.
  bool press();

  void onEnter() override;

 private:
  void type();
  void typeNext();
  void beginLine();
  bool fitsNextWord() const;
  void beRead() { isRead_ = true; }
  bool isWhole() const { return at_ >= text_.size(); }

  const std::string text_;
  const float fontSize_, width_;
  size_t at_ = 0;
  Point pen_;
  bool skips_ = false;
  bool isRead_ = false;
};
