#include "src/ui/faces/Portrait.h"

#include "src/app/ZupUtility.h"
#include "src/ui/cZupIcon.h"
#include "src/ui/cZupSprite.h"

TalkingFace::TalkingFace(const std::string& picturePrefix, Point eyePosition, Point mouthPosition) {
  const auto addPart = [&](const char* pictureEnding, int columns, Point partPosition) {
    constexpr int rows = 5;
    constexpr float secondsPerFrame = 0.1f;
    Sprite* part = createAnimatedSprite(
        frames::split(ZupUtility::initTexture(picturePrefix + pictureEnding, ""), columns, rows), secondsPerFrame);
    part->setPosition(partPosition);
    addChild(part);
  };
  addPart("_eye-hd", 3, eyePosition);
  addPart("_Mouth-hd", 4, mouthPosition);
}

Portrait::Portrait(int character) {
  const std::string picture = "UI_Resources/Image_UI_Quest_Ep/ep_charc" + std::to_string(character);
  auto* body = new cZupSprite(ZupUtility::initTexture(picture, ""));
  body->setAnchor({0, 0});
  setSize(body->size());
  addChild(body);
  if (character != dog && character != cat) addChild(new TalkingFace(picture, {83.3f, 145}, {76.7f, 116}));
}
