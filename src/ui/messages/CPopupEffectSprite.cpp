#include "src/ui/messages/CPopupEffectSprite.h"

#include "engine/Director.h"
#include "src/app/ZupUtility.h"
#include "src/ui/cZupIcon.h"

void CPopupEffectSprite::addRaysBehind(Node& popup) {
  auto* rays = new CPopupEffectSprite;
  rays->CreateBgSprite();
  constexpr int zBehindPopup = -1;
  const Size window = director::windowSize();
  // CreateBgSprite() puts the rays in the middle of the window. This moves them to the middle of the pop-up.
  rays->setPosition(Point{popup.size().width - window.width, popup.size().height - window.height} * 0.5f);
  popup.addChild(rays, zBehindPopup);
}

void CPopupEffectSprite::CreateBgSprite() {
  removeEffect();
  constexpr int frameCount = 5;
  constexpr float secondsPerFrame = 0.15f;
  rays_ = createAnimatedSprite(frames::split(ZupUtility::initTexture("quest_sprite", "UI_Resources/"), frameCount),
                               secondsPerFrame);
  const Size window = director::windowSize();
  rays_->setScale(5);
  rays_->setPosition({window.width / 2, window.height / 2});
  addChild(rays_);
}

void CPopupEffectSprite::removeEffect() {
  removeChild(rays_);
  rays_ = nullptr;
}
