#include "src/ui/GuideFace.h"

#include "src/app/ZupUtility.h"
#include "src/ui/cZupIcon.h"

GuideFace::GuideFace(Point eyes, Point mouth) {
  const auto add = [&](const char* strip, int columns, Point at) {
    constexpr int rows = 5;
    Sprite* part = playFrames(frames::cut(ZupUtility::initTexture(strip, "UI_Resources/"), columns, rows), 0.1f);
    part->setPosition(at);
    addChild(part);
  };
  add("guide_eye-hd", 3, eyes);
  add("guide_Mouth-hd", 4, mouth);
}
