#include "src/ui/cZupIcon.h"

#include "engine/Actions.h"
#include "src/app/ZupUtility.h"
#include "src/ui/cZupSprite.h"

Sprite* createAnimatedSprite(const std::vector<Frame>& frames, float secondsPerFrame) {
  auto* sprite = new cZupSprite(frames.front());
  sprite->run(actions::repeatForever(actions::animate(frames, secondsPerFrame)));
  return sprite;
}

void cZupIcon::initIcon(Sprite* picture) {
  if (picture) addChild(picture);
}

void cZupIcon::initLoadingAni(Point markPosition) {
  constexpr int frameCount = 8;
  constexpr float secondsPerFrame = 0.1f;
  Texture* allFrames = ZupUtility::initTexture("resource_load_mark", "UI_Resources/");
  Sprite* mark = createAnimatedSprite(frames::split(allFrames, frameCount), secondsPerFrame);
  mark->setPosition(markPosition);
  addChild(mark);
}
