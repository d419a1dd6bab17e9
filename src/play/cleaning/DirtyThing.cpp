#include "src/play/cleaning/DirtyThing.h"

#include "engine/Actions.h"
#include "src/app/Text.h"
#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/ui/PlayStage.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"

namespace {

/// Returns the half of a chair that is drawn in front of the other half. Rubbish is drawn together with that half.
Furniture* frontHalf(Furniture* chair) {
  Furniture* other = chair ? chair->getLinkedFurniture() : nullptr;
  return other && other->drawingOrder() > chair->drawingOrder() ? other : chair;
}

}  // namespace

DirtyThing* DirtyThing::createOnMap(int kind, IntPoint tile) {
  auto* thing = new DirtyThing(kind, tile);
  thing->setPosition(grid::positionOnMap(tile));
  if (Node* map = PlayStage::mapLayer()) map->addChild(thing, mapOrder::rubbish);
  return thing;
}

DirtyThing* DirtyThing::createOnMap(Furniture& chair) {
  auto* thing = new DirtyThing(kindOnChair, chair.tile(), &chair);
  chair.hasRubbish = true;
  thing->updatePlace();
  if (Node* objects = PlayStage::objectLayer()) objects->addChild(thing);  // people in front of the chair hide it
  return thing;
}

DirtyThing::DirtyThing(int kind, IntPoint tile, Furniture* chair)
    : GameIsoSprite(frontHalf(chair)),
      kind_(kind),
      tile_(tile),
      chairId_(chair ? chair->getM_objectID() : Furniture::none) {
  setTexture(ZupUtility::initTexture(MakeStr("trash%d", kind), "UI_Resources/Image_UI_Clean/"));
  setScale(0.7f);
}

Furniture* DirtyThing::chair() const { return CFurnitureMng::sharedMng()->getFurniture(chairId_); }

void DirtyThing::markChairClean() {
  if (Furniture* furniture = chair()) furniture->hasRubbish = false;
  chairId_ = Furniture::none;
}

bool DirtyThing::updatePlace() {
  const CIsometricMap& map = *CIsometricMap::sharedMap();
  // While the player moves furniture over rubbish, the rubbish stays, because he may put the piece elsewhere.
  const bool isFurnishing = PlayState::current().isFurnishingShop;
  if (kind_ != kindOnChair) return map.isShopTileArea(tile_) && (isFurnishing || map.isWalkable(tile_));
  const Furniture* furniture = chair();
  if (!furniture) return false;
  constexpr Point seatOffset{0, 19};
  setPosition(furniture->mainPiece().picturePosition() + seatOffset);
  setFlipX(!furniture->isTurned());
  return true;
}

void DirtyThing::fade() {
  constexpr float seconds = 0.4f;
  markChairClean();
  run(actions::sequence({actions::fadeOut(seconds), actions::removeNode()}));
}
