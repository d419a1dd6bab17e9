#pragma once

#include "src/ui/faces/Portrait.h"

/// The shop assistant who guides the player. Her picture belongs to the layout.
class GuideFace : public TalkingFace {
 public:
  GuideFace(Point eyes, Point mouth) : TalkingFace("UI_Resources/guide", eyes, mouth) {}
};
