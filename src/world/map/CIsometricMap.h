#pragma once

#include <optional>
#include <vector>

#include "src/data/Shop.h"
#include "src/world/furniture/Furniture.h"
#include "src/world/grid/Ground.h"
#include "src/world/map/FurnitureSelection.h"

class Node;

/// The shop shown and the street around it: what may lie and stand where, its pictures on the map's layer, and where
/// people can go. The pieces themselves are with CFurnitureMng.
class CIsometricMap {
 public:
  static CIsometricMap* sharedMap() {
    static auto& map = *new CIsometricMap;
    return &map;
  }

  /// Puts up a shop of so many tiles a side in place of the one before, with the street around it.
  void show(const Shop& shop, int size);
  void clearShop();
  /// Whether its furniture is there.
  bool isDrawn() const { return isDrawn_; }
  /// The shop shown has grown by one tile a side, and the street makes room. Not at `firstWithPavement`, before which
  /// the street is another one: there it has to be shown anew.
  void extendShop();
  static constexpr int firstWithPavement = 13;

  // What a tile is; outside the map, nothing of all this
  /// Of the shop: of its floor, a place for its walls, or either.
  bool isRealShopTile(IntPoint tile) const { return ground_.shopFloor.at(tile); }
  bool isRealShopWall(IntPoint tile) const { return ground_.shopWall.at(tile); }
  bool isCharacterInShop(IntPoint tile) const { return isRealShopTile(tile) || isRealShopWall(tile); }
  bool isFurnitureEmptyArea(IntPoint tile) const { return ground_.furniture.isEmpty(tile); }
  /// The type of the floor that lies there, or of the street's ground, which has lower numbers.
  int getTileArrayElement(IntPoint tile) const { return ground_.types.at(tile); }
  static bool isFloor(int type) { return type > 199; }
  /// Where floor lies, and where floor lies or a wall stands.
  bool isShopTileArea(IntPoint tile) const { return isRealShopTile(tile) && isFloor(getTileArrayElement(tile)); }
  bool isShopArea(IntPoint tile) const { return isShopTileArea(tile) || holdsWall(tile); }

  // Furnishing. When a change is to stay, initAccessableTile lets people find their ways anew
  /// What the player holds meanwhile.
  FurnitureSelection& selection() { return selection_; }
  /// Lays floor on a tile, or other ground.
  void setNewTile(IntPoint tile, int type);
  /// The same floor everywhere, and the same walls.
  void setTileAll(int type);
  void setWallAll(int type);

  // CIsometricMapPlacement.cpp
  /// Makes a piece with all that belongs to it; null when it can't stand there. One that the player only tries lies
  /// over whatever is there, also where it couldn't stay.
  Furniture* setNewFurnitureByType(IntPoint tile, int type, int direction, int size, int kind, bool isTried = false);
  /// Takes it away with all that belongs to it.
  void removeFurnitureByObjectID(int objectId);
  /// Also where something was in the way until now. Of two seats that share a clerk's tile one keeps it.
  void keepClerkTilesFree();
  /// Whether something of that kind belongs there, whatever stands there now.
  bool isCanMoveFurnitureAtTile(IntPoint tile, int kind) const;
  /// Whether nothing is in the way there: rugs and what hangs on the wall are not.
  bool isTileCanSetFurniture(IntPoint tile) const;
  /// Whether a piece may stand there, turned so, with its other half and its clerk; wherever it is now.
  bool isCanFurnitureSet(const Furniture& piece, IntPoint tile, int direction) const;
  /// Whether it has room to turn where it stands.
  bool getIsCanChangeDirection(int objectId) const;

  // CIsometricMapLayout.cpp: the shop as the server keeps it
  std::vector<TileRecord> SerchAllShopTile() const;
  std::vector<PieceRecord> SearchAllShopFurniture() const;
  /// What makes the shop popular: all but walls.
  std::vector<Furniture*> searchAllShopDecoFurniture() const;

  // CIsometricMapWays.cpp: where people go
  static constexpr int anybody = -1;
  /// For somebody, or for anybody: who has reserved a seat may walk onto it.
  bool isWalkable(IntPoint tile, int person = anybody) const;
  /// Remembers where nobody could go.
  bool checkAccessableTile(IntPoint from, IntPoint to);
  /// The shop has changed: all that is known about ways is forgotten.
  void initAccessableTile();
  std::vector<int> getDoorsObjectID() const;
  /// The door that customers use; null without one.
  Furniture* doorForAI() const;
  /// Where somebody stands before he opens it.
  std::optional<IntPoint> getDoorOpenPosition() const;
  void doorAniStart();

  // CIsometricMapView.cpp: the part of the map in the window
  /// Shows a tile in the middle of the window, as far as the map goes.
  void lookAt(IntPoint tile, float scale);
  /// After a drag or a zoom, so that nothing beside the map shows.
  void SetMapLayerPositionByScale();
  /// After both: what is outside the window needn't be drawn.
  void setIsometricMapVisiblility();
  bool isSpriteInVisibleArea(const Node* sprite) const;
  bool isSpriteInVisibleAreaCharac(const Node* sprite) const;
  /// In the window.
  Point GetRealPositionWithMapObject(const Node* object) const;
  /// On the map's layer; nowhere while there is no such tile.
  Point getTilePoint(IntPoint tile) const;
  Sprite* getTileSprite(IntPoint tile) const { return tiles_.at(tile); }

 private:
  CIsometricMap() = default;

  void initBasicUsershop();
  void setCheckTile();
  bool holdsKind(IntPoint tile, int kind) const;
  bool holdsWall(IntPoint tile) const;

  // CIsometricMapPlacement.cpp
  bool setNewFurniture(Furniture& piece);
  bool hasItsWall(IntPoint tile, int kind) const;
  void keepClerkTileFree(Furniture& piece, bool isTried);
  void remove(Furniture& part);
  void removeWhole(Furniture& piece);

  // CIsometricMapLayout.cpp
  void ShopTileSetting(const std::vector<TileRecord>& tiles);
  void placeFurniture(const std::vector<PieceRecord>& pieces);
  bool isSound(const PieceRecord& piece) const;
  void PatchShopFurniture();
  std::vector<Furniture*> piecesInShop() const;

  // CIsometricMapWays.cpp
  bool letsPass(const Furniture& piece, int person) const;

  // CIsometricMapStreet.cpp
  void MapDataLoad();
  void createBackgroundObjects();
  void createBackgroundObject(FurniturePlan plan);
  void moveObjectsAroundShopBySize(int steps);
  void moveObjects(int steps);
  void growFlowerBeds(int steps);
  void clearParkBefore(int fountainRow);
  IntPoint fountainTile() const;
  template <class Condition>
  void removeObjects(Condition isSo);
  void setShopEdgeTile();
  void createTileAndWallByExtend();

  // CIsometricMapView.cpp
  Node* layerOf(const Furniture& piece);
  void furnitureCreate(Furniture& piece);
  void drawTile(IntPoint tile);

  Ground& ground_ = Ground::shown();
  int size_ = 0;
  int floorType_ = 0, wallType_ = 0;  // where the shop has none of its own
  FurnitureSelection selection_;
  TileLayer<bool> unreachable_;
  TileLayer<Sprite*> tiles_;  // their pictures, which the first two layers keep
  Ptr<Node> street_, floor_, behind_, before_;
  bool isDrawn_ = false;
};
