#include "src/world/people/Shadows.h"

#include "engine/Canvas.h"
#include "src/app/ZupUtility.h"
#include "src/ui/PlayStage.h"
#include "src/world/people/GCharacterManager.h"

Shadows::Shadows() : picture_(ZupUtility::initTexture("shadow", "UI_Resources/")) {}

void Shadows::draw(Canvas& canvas, const Transform& toWindow) {
  const Node* peopleLayer = PlayStage::objectLayer();
  if (!picture_ || !peopleLayer || !peopleLayer->isVisible()) return;
  const Size size = picture_->size();
  const Rect wholePicture{0, 0, size.width * pixelsPerPoint, size.height * pixelsPerPoint};
  for (const auto& person : GCharacterManager::sharedManager()->getM_charInstance()) {
    const CzupCharacter& doll = *person->m_zupCharacter;
    const auto feet = doll.canBeSeen() && doll.parent() ? doll.feetPosition() : std::nullopt;
    if (!feet) continue;
    const Point middle = doll.position() + *feet;
    const Transform pictureToLayer{1, 0, 0, 1, middle.x - size.width / 2, middle.y - size.height / 2};
    canvas.drawBox(*picture_, wholePicture, size, toWindow * pictureToLayer, /*look=*/{});
  }
}
