#include "src/world/people/Shadows.h"

#include "engine/Canvas.h"
#include "src/app/ZupUtility.h"
#include "src/ui/PlayStage.h"
#include "src/world/people/GCharacterManager.h"

Shadows::Shadows() : picture_(ZupUtility::initTexture("shadow", "UI_Resources/")) {}

void Shadows::draw(Canvas& canvas, const Transform& toWindow) {
  const Node* people = PlayStage::objectLayer();
  if (!picture_ || !people || !people->isVisible()) return;
  const Size size = picture_->size();
  const Rect whole{0, 0, size.width * pixelsPerPoint, size.height * pixelsPerPoint};
  for (const auto& person : GCharacterManager::sharedManager()->getM_charInstance()) {
    const CzupCharacter& doll = *person->m_zupCharacter;
    const auto feet = doll.canBeSeen() && doll.parent() ? doll.feetPosition() : std::nullopt;
    if (!feet) continue;
    const Point at = doll.position() + *feet;
    const Transform place{1, 0, 0, 1, at.x - size.width / 2, at.y - size.height / 2};
    canvas.drawBox(*picture_, whole, size, toWindow * place, {});
  }
}
