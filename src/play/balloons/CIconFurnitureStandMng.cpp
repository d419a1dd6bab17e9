#include "src/play/balloons/CIconFurnitureStandMng.h"

#include "src/play/balloons/CIconFurnitureStand.h"
#include "src/play/objectsOnMap.h"

void CIconFurnitureStandMng::createIconFurnitureStand(const Furniture& stand) {
  for (const auto& bubble : objectsOnMap<CIconFurnitureStand>())
    if (bubble->belongsTo(stand)) bubble->removeFromParent();
  if (Node* map = PlayStage::mapLayer()) map->addChild(new CIconFurnitureStand(stand), mapOrder::overFurniture);
}

void CIconFurnitureStandMng::removeAllIconFurnitureStand() {
  for (const auto& bubble : objectsOnMap<CIconFurnitureStand>()) bubble->removeFromParent();
}

void CIconFurnitureStandMng::changeVisiblility(const Furniture& stand) {
  for (const auto& bubble : objectsOnMap<CIconFurnitureStand>())
    if (bubble->belongsTo(stand)) bubble->changeVisiblility();
}

/// A refusal doesn't say which stand it is about, so every bubble that waits for its gold shows it again.
void CIconFurnitureStandMng::onPayoutRefused() {
  for (const auto& bubble : objectsOnMap<CIconFurnitureStand>()) bubble->onPayoutRefused();
}
