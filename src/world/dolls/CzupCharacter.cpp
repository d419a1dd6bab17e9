#include "src/world/dolls/CzupCharacter.h"

// A capsule in place of the doll.

CzupCharacter::CzupCharacter(GameObject* person, bool) : GameIsoSprite(person) {}
CzupCharacter::~CzupCharacter() = default;
void CzupCharacter::prepareForRendering(int sex) {
  static const Ptr<Texture> capsules[] = {new Texture(Pixels(30, 90, {255, 150, 190})), new Texture(Pixels(30, 90, {120, 150, 255}))};
  setTexture(capsules[sex ? 1 : 0]);
  setAnchor({-0.7f, -0.16f});
}
void CzupCharacter::readyToRender(int sex, int) { prepareForRendering(sex); }
void CzupCharacter::setSetClothes(const Outfit&) {}
void CzupCharacter::setClothes(const Items&) {}
void CzupCharacter::clothesAllOff() {}
bool CzupCharacter::setClothesWithSubParts(int, int) { return true; }
void CzupCharacter::removeClothesWithKind(int) {}
void CzupCharacter::ItemRemoveWithKind(int) {}
bool CzupCharacter::isOnepiece(int, int) const { return false; }
const CzupCharacter::Items& CzupCharacter::getClothesInfo() const { static Items items{}; return items; }
void CzupCharacter::setTanning(bool) {}
void CzupCharacter::setAnimation(int, int, int) {}
int CzupCharacter::getAnimation() const { return 0; }
bool CzupCharacter::isAnimationFinished() const { return true; }
Point CzupCharacter::positionGap() const { return {}; }
bool CzupCharacter::isStepDue(float seconds) {
  static std::map<const void*, float> gathered;
  float& time = gathered[this];
  if ((time += seconds) < 0.055f) return false;
  time = 0;
  return true;
}
void CzupCharacter::goOneFrame() {}
void CzupCharacter::updateAniFrameByPopPup(float) {}
