#include <algorithm>

#include "src/app/FurnitureKind.h"
#include "src/app/ZupUtility.h"
#include "src/ui/PlayStage.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/map/city.h"

namespace {

// The tiles at the corners of the area that the window may show
constexpr IntPoint topLeftTile{0, 10}, bottomRightTile{20, 67};

Node* findOrCreateLayer(Ptr<Node>& layer, int z) {
  if (Node* map = PlayStage::mapLayer(); map && !layer) {
    layer = new Node;
    map->addChild(layer, z);
  }
  return layer;
}

Point windowPosition(Point onMap) {
  const Node* map = PlayStage::mapLayer();
  return map ? map->toWindow().apply(onMap) : Point();
}
Point windowPosition(IntPoint tile) { return windowPosition(grid::positionOnMap(tile)); }

/// Whether the point is in the window, or outside it by less than the distance for that edge. If a distance is
/// negative, the point has to be inside the window, and at least that far away from the edge.
bool isNearWindow(Point position, float left, float right, float bottom, float top) {
  return position.x > -left && position.x < ZupUtility::getWindowSizeWidth() + right && position.y > -bottom &&
         position.y < ZupUtility::getWindowSizeHeight() + top;
}

float mapScale() {
  const Node* map = PlayStage::mapLayer();
  return map ? map->scaleX() : 1;
}

}  // namespace

/// Replaces the picture of the floor or ground on a tile.
void CIsometricMap::drawTile(IntPoint tile) {
  if (Sprite* old = tileSprites_.at(tile)) old->removeFromParent();
  tileSprites_.set(tile, nullptr);
  const int type = getTileArrayElement(tile);  // of the floor or ground
  Node* layer = findOrCreateLayer(isFloor(type) ? floorLayer_ : streetLayer_, mapOrder::ground);
  if (type < 1 || !layer) return;
  const std::string name = std::to_string(city::pictureNumberOf(type)) + ".png";
  auto* sprite = isFloor(type) ? Sprite::fromFile(ZupUtility::getResourceFilePath("/Tile", "Furniture" + name))
                               : new Sprite(frames::find("Tile" + name));
  sprite->setPosition(grid::positionOnMap(tile));
  layer->addChild(sprite);
  tileSprites_.set(tile, sprite);
}

Node* CIsometricMap::mapLayerFor(const Furniture& piece) {
  if (piece.getKind() == furniture::streetBehindShop)
    return findOrCreateLayer(housesBehindLayer_, mapOrder::housesBehind);
  if (piece.getKind() == furniture::streetInFrontOfShop)
    return findOrCreateLayer(housesInFrontLayer_, mapOrder::housesInFront);
  return PlayStage::objectLayer();
}

void CIsometricMap::furnitureCreate(Furniture& piece) {
  Node* layer = mapLayerFor(piece);
  if (layer && piece.getIso_Sprite()) layer->addChild(piece.getIso_Sprite(), piece.tile().y);
}

Point CIsometricMap::getTilePoint(IntPoint tile) const {
  return tileSprites_.at(tile) ? grid::positionOnMap(tile) : Point();
}

Point CIsometricMap::GetRealPositionWithMapObject(const Node* object) const {
  return object ? windowPosition(object->position()) : Point();
}

void CIsometricMap::SetMapLayerPositionByScale() {
  Node* map = PlayStage::mapLayer();
  // These two corners of the map have pictures as soon as the street has been loaded.
  if (!map || !tileSprites_.at(topLeftTile) || !tileSprites_.at(bottomRightTile)) return;
  const Point topLeftPoint = windowPosition(topLeftTile);
  const Point bottomRightPoint = windowPosition(bottomRightTile);
  const Size window = ZupUtility::getScreenSize();
  Point correction;
  if (topLeftPoint.y < window.height) correction.y = window.height - topLeftPoint.y;
  else if (bottomRightPoint.y > 0) correction.y = -bottomRightPoint.y;
  if (topLeftPoint.x > 0) correction.x = -topLeftPoint.x;
  else if (bottomRightPoint.x < window.width) correction.x = window.width - bottomRightPoint.x;
  map->setPosition(map->position() + correction);
}

void CIsometricMap::lookAt(IntPoint tile, float scale) {
  Node* map = PlayStage::mapLayer();
  if (!map) return;
  const Size window = ZupUtility::getScreenSize();
  map->setScale(scale);
  map->setPosition(map->position() + Point{window.width / 2, window.height / 2} - windowPosition(tile));
  SetMapLayerPositionByScale();
  setIsometricMapVisiblility();
}

bool CIsometricMap::isSpriteInVisibleArea(const Node* sprite) const {
  const float margin = 2 * grid::tileSize.width * mapScale();
  // A tall house may be visible although its lower edge is below the window.
  const float bottomMargin = std::max(margin, sprite->size().height * mapScale());
  return isNearWindow(GetRealPositionWithMapObject(sprite), margin, margin, bottomMargin, margin);
}

/// The sprite's position is the lower left corner of the picture, and the person is drawn in the middle. So this
/// corner may be a little outside the left and lower edges of the window. It must not be close to the right and upper
/// edges.
bool CIsometricMap::isSpriteInVisibleAreaCharac(const Node* sprite) const {
  const float margin = grid::tileSize.width * mapScale();
  return isNearWindow(GetRealPositionWithMapObject(sprite), 0.8f * margin, -0.4f * margin, 1.3f * margin,
                      -0.2f * margin);
}

void CIsometricMap::setIsometricMapVisiblility() {
  grid::forEachTile([this](IntPoint tile) {
    if (Sprite* sprite = tileSprites_.at(tile)) sprite->setVisible(isSpriteInVisibleArea(sprite));
  });
  for (const auto& piece : CFurnitureMng::sharedMng()->getM_furnitureObjectIDList())
    if (Sprite* sprite = piece->getIso_Sprite()) sprite->setVisible(isSpriteInVisibleArea(sprite));
}
