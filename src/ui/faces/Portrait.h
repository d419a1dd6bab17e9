#pragma once

#include <string>

#include "engine/Node.h"

/// The moving eyes and mouth of a character. The names of their two pictures begin with `picturePrefix`.
class TalkingFace : public Node {
 public:
  TalkingFace(const std::string& picturePrefix, Point eyePosition, Point mouthPosition);
};

/// The upper half of a character, with moving eyes and mouth. Animals don't move. `character` is the character's
/// number in the quests. All pictures are 320 x 440 pixels and have the face in the same place.
class Portrait : public Node {
 public:
  static constexpr int mysteryBoxKeeper = 4;
  static constexpr int guide = 7, dog = 9, cat = 10;

  explicit Portrait(int character);
};
