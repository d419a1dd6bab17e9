#pragma once

#include <optional>
#include <vector>

#include "src/data/Shop.h"
#include "src/world/furniture/Furniture.h"
#include "src/world/grid/Ground.h"
#include "src/world/map/FurnitureSelection.h"

class Node;

/// The shop shown and the street around it: what may lie and stand where, its pictures on the map's layer, and where
/// people can go. What is there, Ground and CFurnitureMng know.
class CIsometricMap {
 public:
  static CIsometricMap* sharedMap() {
    static auto& map = *new CIsometricMap;
    return &map;
  }

  // CIsometricMap.cpp
  /// Puts up a shop of so many tiles a side in place of the one before, with the street around it.
  void show(const Shop& shop, int size);
  void clearShop();
  /// Floor and walls of a shop that has none: pink, or blue for men.
  void initBasicUsershop();
  /// Whether its furniture is there.
  bool isDrawn() const { return isDrawn_; }

  // The shop's floor and walls
  /// Marks them for a shop of that level, 0 to 13.
  void setCheckTile(int shopLevel);
  bool isRealShopTile(IntPoint tile) const { return ground_.shopFloor.at(tile); }
  bool isRealShopWall(IntPoint tile) const { return ground_.shopWall.at(tile); }
  bool isCharacterInShop(IntPoint tile) const { return isRealShopTile(tile) || isRealShopWall(tile); }
  /// Where floor lies.
  bool isShopTileArea(IntPoint tile) const { return isRealShopTile(tile) && isFloor(getTileArrayElement(tile)); }
  /// The same with the walls that stand.
  bool isShopArea(IntPoint tile) const;
  int getTileArrayElement(IntPoint tile) const { return ground_.types.at(tile); }
  bool isFurnitureEmptyArea(IntPoint tile) const { return ground_.furniture.isEmpty(tile); }
  bool isWallTile(IntPoint tile) const;
  /// The same floor everywhere, and the same walls.
  void setTileAll(int type);
  void setWallAll(int type);

  // CIsometricMapLayout.cpp: as the server keeps them
  void ShopTileSetting(const std::vector<TileRecord>& tiles);
  void placeFurniture(const std::vector<PieceRecord>& pieces);
  std::vector<TileRecord> SerchAllShopTile();
  std::vector<PieceRecord> SearchAllShopFurniture() const;
  /// What makes the shop popular: all but walls.
  std::vector<Furniture*> searchAllShopDecoFurniture() const;

  // CIsometricMapPlacement.cpp: what may stand where
  /// Makes a piece with all that belongs to it; null when it can't stand there. One that the player only tries lies
  /// over whatever is there, also where it couldn't stay.
  Furniture* setNewFurnitureByType(IntPoint tile, int type, int direction, int size, int kind, bool isTried = false);
  /// By the rules of its kind, onto the tile that it names. False when it has no place there; what blocked it has gone
  /// then.
  bool setNewFurniture(Furniture& piece);
  /// Takes it away with all that belongs to it.
  void removeFurnitureByObjectID(int objectId);
  bool isTileCanSetFurniture(IntPoint tile) const;
  /// Whether a new piece of that kind has room there, with its second tile and its clerk's.
  bool isAreaCanGenerate(IntPoint tile, int kind, int size) const;
  bool isCanMoveFurnitureAtTile(IntPoint tile, int kind) const;
  /// Whether a piece may turn onto it that has so many parts there already.
  bool isRotatableTile(IntPoint tile, int own) const;
  bool getIsCanChangeDirection(int objectId) const;
  /// What hangs on the wall belongs above what stands before it.
  void alignFurnitureIndex(IntPoint tile);
  /// What the player holds while he furnishes.
  FurnitureSelection& selection() { return selection_; }
  /// The post where the walls meet, and the ground into which the shop grows next.
  void setShopEdgeTileWithLevel(int shopLevel, bool placeEdge);
  /// The shop has grown to that level.
  void createTileAndWallByExtend(int shopLevel);

  // CIsometricMapWays.cpp: where people go
  /// For somebody, or for anybody: who has reserved a seat may walk onto it.
  bool isWalkable(IntPoint tile, int person = anybody) const;
  bool checkAccessableTile(IntPoint from, IntPoint to);
  /// The shop has changed.
  void initAccessableTile();
  static constexpr int anybody = -1;
  std::vector<int> getDoorsObjectID() const;
  /// The door that customers use; null without one.
  Furniture* doorForAI() const;
  /// Where somebody stands before he opens it.
  std::optional<IntPoint> getDoorOpenPosition() const;
  void doorAniStart();

  // CIsometricMapStreet.cpp: the city around the shop
  void MapDataLoad(int city);
  void MapDataLoadForVisitFriend(int city) { MapDataLoad(city); }
  void checkCityType(int level);
  /// The shop has grown by a step: what stands around it gives way.
  void moveObjectsAroundShopBySize();

  // CIsometricMapView.cpp: pictures, and the part of them in the window
  void drawAllTile();
  /// Shows a piece that has been placed.
  void furnitureCreate(Furniture& piece);
  void reloadShopTiles();
  Sprite* getTileSprite(IntPoint tile) const { return tiles_.at(tile); }
  /// On the map's layer; nowhere while there is no such tile.
  Point getTilePoint(IntPoint tile) const;
  Point GetRealPositionWithMapObject(const Node* object) const;
  /// A drag, as far as the map goes.
  Point GetModifiedPointWithMovedPoint(Point move) const;
  /// After a zoom, so that nothing beside the map shows.
  void SetMapLayerPositionByScale();
  /// Shows a tile in the middle of the window, as far as the map goes.
  void lookAt(IntPoint tile, float scale);
  void setIsometricMapVisiblility();
  bool isSpriteInVisibleArea(const Node* sprite) const;
  bool isSpriteInVisibleAreaCharac(const Node* sprite) const;

 private:
  CIsometricMap() = default;

  bool isFloor(int type) const { return type > 199; }
  Furniture* pieceAt(IntPoint tile, int slot = 0) const;
  bool holdsKind(IntPoint tile, int kind) const;

  // CIsometricMapPlacement.cpp
  bool setNewFurnitureDoor(Furniture& door);
  bool setNewFurnitureWindow(Furniture& decoration);
  bool setNewFurnitureWall(Furniture& wall);
  bool setNewFurnitureEtc(Furniture& piece);
  void makeWayFor(IntPoint tile);
  void clearTile(IntPoint tile);
  void keepClerkTileFree(Furniture& piece, bool isTried);
  void remove(Furniture& piece);

  // CIsometricMapLayout.cpp
  bool isSound(const PieceRecord& piece) const;
  void patchShopTile();
  void PatchShopFurniture();

  // CIsometricMapWays.cpp
  bool letsPass(const Furniture& piece, int person) const;

  // CIsometricMapStreet.cpp
  void createBackgroundObjects();
  void createBackgroundObject(int type, const std::string& image, IntPoint tile, int kind, bool isMirrored);
  void moveObjects(int steps);
  void growFlowerBeds(int steps);
  void clearParkBefore(int fountainRow);
  IntPoint fountainTile() const;
  template <class Condition>
  void removeObjects(Condition isSo);

  // CIsometricMapView.cpp
  Node* layerOf(const Furniture& piece);
  void drawTile(IntPoint tile);

  Ground& ground_ = Ground::shown();
  FurnitureSelection selection_;
  TileLayer<bool> unreachable_;
  TileLayer<Sprite*> tiles_;  // their pictures, which the first two layers keep
  Ptr<Node> street_, floor_, behind_, before_;
  int floorType_ = 1000;
  int wallType_ = 1201;
  bool isDrawn_ = false;
};
