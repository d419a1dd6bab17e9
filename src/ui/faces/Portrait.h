#pragma once

#include <string>

#include "engine/Node.h"

/// The eyes and the mouth of somebody who talks to the player: two strips of frames that are named after him.
class TalkingFace : public Node {
 public:
  TalkingFace(const std::string& character, Point eyes, Point mouth);
};

/// Somebody from head to waist, who looks about and talks; animals only look. Quests know everybody by his number.
/// All pictures are 320 x 440 pixels and have the face in the same place.
class Portrait : public Node {
 public:
  static constexpr int boxKeeper = 4, guide = 7, dog = 9, cat = 10;

  explicit Portrait(int character);
};
