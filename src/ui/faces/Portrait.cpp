#include "src/ui/faces/Portrait.h"

#include "src/app/ZupUtility.h"
#include "src/ui/cZupIcon.h"
#include "src/ui/cZupSprite.h"

TalkingFace::TalkingFace(const std::string& character, Point eyes, Point mouth) {
  const auto add = [&](const char* strip, int columns, Point at) {
    constexpr int rows = 5;
    Sprite* part = playFrames(frames::split(ZupUtility::initTexture(character + strip, ""), columns, rows), 0.1f);
    part->setPosition(at);
    addChild(part);
  };
  add("_eye-hd", 3, eyes);
  add("_Mouth-hd", 4, mouth);
}

Portrait::Portrait(int character) {
  const std::string picture = "UI_Resources/Image_UI_Quest_Ep/ep_charc" + std::to_string(character);
  auto* body = new cZupSprite(ZupUtility::initTexture(picture, ""));
  body->setAnchor({0, 0});
  setSize(body->size());
  addChild(body);
  if (character != dog && character != cat) addChild(new TalkingFace(picture, {83.3f, 145}, {76.7f, 116}));
}
