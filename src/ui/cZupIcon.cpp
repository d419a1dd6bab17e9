#include "src/ui/cZupIcon.h"

#include "engine/Actions.h"
#include "src/app/ZupUtility.h"
#include "src/ui/cZupSprite.h"

Sprite* playFrames(const std::vector<Frame>& frames, float secondsPerFrame) {
  auto* sprite = new cZupSprite(frames.front());
  sprite->run(actions::forever(actions::animate(frames, secondsPerFrame)));
  return sprite;
}

void cZupIcon::initIcon(Sprite* picture) {
  if (picture) addChild(picture);
}

void cZupIcon::initLoadingAni(Point at) {
  Sprite* mark = playFrames(frames::split(ZupUtility::initTexture("resource_load_mark", "UI_Resources/"), 8), 0.1f);
  mark->setPosition(at);
  addChild(mark);
}
