#pragma once

#include "src/ui/faces/Portrait.h"

/// The moving eyes and mouth of the guide. The rest of her picture is in the layout script.
class GuideFace : public TalkingFace {
 public:
  GuideFace(Point eyePosition, Point mouthPosition) : TalkingFace("UI_Resources/guide", eyePosition, mouthPosition) {}
};
