#include "src/ui/messages/CPopupEffectSprite.h"

#include "engine/Director.h"
#include "src/app/ZupUtility.h"
#include "src/ui/cZupIcon.h"

void CPopupEffectSprite::addRaysBehind(Node& popup) {
  auto* glow = new CPopupEffectSprite;
  glow->CreateBgSprite();
  const Size window = director::windowSize();
  glow->setPosition(Point{popup.size().width - window.width, popup.size().height - window.height} * 0.5f);
  popup.addChild(glow, -1);
}

void CPopupEffectSprite::CreateBgSprite() {
  removeEffect();
  effect_ = playFrames(frames::split(ZupUtility::initTexture("quest_sprite", "UI_Resources/"), 5), 0.15f);
  const Size window = director::windowSize();
  effect_->setScale(5);
  effect_->setPosition({window.width / 2, window.height / 2});
  addChild(effect_);
}

void CPopupEffectSprite::removeEffect() {
  removeChild(effect_);
  effect_ = nullptr;
}
