#pragma once

#include "engine/Frames.h"
#include "engine/Sprite.h"

/// A place for a picture that may still be loading. It shows the picture, or an animated loading mark.
class cZupIcon : public Node {
 public:
  void initIcon(Sprite* picture);
  void initLoadingAni(Point at);
};

/// A sprite that plays a strip of frames for ever.
Sprite* playFrames(const std::vector<Frame>& frames, float secondsPerFrame);
