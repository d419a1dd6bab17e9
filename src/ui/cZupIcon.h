#pragma once

#include "engine/Frames.h"
#include "engine/Sprite.h"

/// A place for a picture that may still be loading. It shows the picture, or an animated loading mark.
class cZupIcon : public Node {
 public:
  void initIcon(Sprite* picture);
  void initLoadingAni(Point markPosition);
};

/// Creates a sprite that plays these frames again and again.
Sprite* createAnimatedSprite(const std::vector<Frame>& frames, float secondsPerFrame);
