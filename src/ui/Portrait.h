#pragma once

#include <string>

#include "engine/Node.h"

/// The eyes and the mouth of somebody who talks to the player: two strips of frames that are named after him.
class TalkingFace : public Node {
 public:
  TalkingFace(const std::string& character, Point eyes, Point mouth);
};

/// Somebody from head to waist, who looks about and talks. Everybody's picture is 320 x 440 pixels and has its face
/// in the same place:
///
///   addChild(new Portrait("UI_Resources/Image_UI_Quest_Ep/ep_charc4"));
class Portrait : public Node {
 public:
  /// Animals only look at the player.
  explicit Portrait(const std::string& character, bool talks = true);
};
