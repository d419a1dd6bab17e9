#pragma once

#include <string>

#include "engine/Node.h"

/// A text that appears letter by letter. The first letter is at the position of the node.
class Typewriter : public Node {
 public:
  /// Lines are broken between words, so that they are at most `width` points wide. 0 means no limit.
  explicit Typewriter(std::string text, float fontSize = 10, float width = 0)
      : text_(std::move(text)), fontSize_(fontSize), width_(width) {}

  /// Call this when the player wants to continue. It shows the rest of the text at once. Returns true if the whole
  /// text has already been visible for a moment.
  bool tryToContinue();

  void onEnter() override;

 private:
  void typeNextLetters();
  void typeLetter();
  void beginNewLine();
  bool doesNextWordFit() const;
  void markAsRead() { isRead_ = true; }
  bool isComplete() const { return nextByte_ >= text_.size(); }

  const std::string text_;
  const float fontSize_, width_;
  size_t nextByte_ = 0;
  Point letterPosition_;
  bool isSkipping_ = false;
  bool isRead_ = false;  // the whole text has been visible for a moment
};
