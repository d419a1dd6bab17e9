#pragma once

#include "engine/Frames.h"
#include "engine/Sprite.h"

/// Where a picture belongs that may still be on its way: the picture, or the loading mark turning in its place.
class cZupIcon : public Node {
 public:
  void initIcon(Sprite* picture);
  void initLoadingAni(Point at);
};

/// A sprite that plays a strip of frames for ever.
Sprite* playFrames(const std::vector<Frame>& frames, float secondsPerFrame);
