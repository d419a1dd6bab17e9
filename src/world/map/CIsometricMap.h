#pragma once

#include <optional>
#include <vector>

#include "src/data/Shop.h"
#include "src/world/furniture/Furniture.h"
#include "src/world/grid/Ground.h"
#include "src/world/map/FurnitureSelection.h"

class Node;

/// The current shop and the street around it. This class decides what may lie and stand on each tile, draws it, and
/// knows where people can walk. The pieces of furniture are stored in CFurnitureMng.
class CIsometricMap {
 public:
  static CIsometricMap* sharedMap() {
    static auto& map = *new CIsometricMap;
    return &map;
  }

  /// Replaces the shop on the map, and the street around it. `size` is the length of the shop's sides in tiles.
  void show(const Shop& shop, int size);
  void clearShop();
  /// Whether the shop's furniture has been placed.
  bool isDrawn() const { return isDrawn_; }
  /// Makes the shop one tile longer and wider, and moves the objects of the street out of the way. When the shop
  /// reaches the size `firstSizeWithPavement`, call show() instead, because it then gets a different street.
  void extendShop();
  static constexpr int firstSizeWithPavement = 13;

  // Questions about a tile. Tiles outside the map are empty
  /// These three ask whether the tile belongs to the shop's floor, to the shop's walls, or to either of them.
  bool isRealShopTile(IntPoint tile) const { return ground_.shopFloor.at(tile); }
  bool isRealShopWall(IntPoint tile) const { return ground_.shopWall.at(tile); }
  bool isCharacterInShop(IntPoint tile) const { return isRealShopTile(tile) || isRealShopWall(tile); }
  bool isFurnitureEmptyArea(IntPoint tile) const { return ground_.furniture.isEmpty(tile); }
  /// The type of the floor on the tile, or of the street's ground. Types up to 199 are ground; 0 means that there is
  /// none.
  int getTileArrayElement(IntPoint tile) const { return ground_.types.at(tile); }
  static bool isFloor(int type) {
    constexpr int lastGroundType = 199;
    return type > lastGroundType;
  }
  /// The first function asks whether there is a floor on the tile, the second whether there is a floor or a wall.
  bool isShopTileArea(IntPoint tile) const { return isRealShopTile(tile) && isFloor(getTileArrayElement(tile)); }
  bool isShopArea(IntPoint tile) const { return isShopTileArea(tile) || holdsWall(tile); }

  // Furnishing the shop. After a permanent change, call initAccessableTile() so that people find new paths
  /// What the player is holding while furnishing the shop.
  FurnitureSelection& selection() { return selection_; }
  /// Changes the floor or the street's ground on one tile.
  void setNewTile(IntPoint tile, int type);
  /// Lays the same floor on all tiles of the shop, or puts the same wallpaper on all its walls.
  void setTileAll(int type);
  void setWallAll(int type);

  // CIsometricMapPlacement.cpp
  /// Creates a piece of furniture and places it, together with its second half and its marker (see Furniture).
  /// Returns null if it can't stand there. `isTried` is for a piece that the player is only trying out: it is placed
  /// even where it isn't allowed to stay, and nothing else is removed for it.
  Furniture* setNewFurnitureByType(IntPoint tile, int type, int direction, int size, int kind, bool isTried = false);
  /// Removes a piece, together with its second half and its marker.
  void removeFurnitureByObjectID(int objectId);
  /// Adds markers that are missing, for example because other furniture was in the way until now. If two seats need
  /// the same tile for their clerks, only one of them gets a marker.
  void keepClerkTilesFree();
  /// Whether that kind of furniture belongs on the tile, no matter what stands there now.
  bool isCanMoveFurnitureAtTile(IntPoint tile, int kind) const;
  /// Whether the tile is free for furniture. Rugs and wall decorations aren't in the way.
  bool isTileCanSetFurniture(IntPoint tile) const;
  /// Whether the piece could stand on that tile and face that direction. There must also be room for its second half
  /// and for its clerk.
  bool isCanFurnitureSet(const Furniture& piece, IntPoint tile, int direction) const;
  /// Whether the piece can be turned where it stands.
  bool getIsCanChangeDirection(int objectId) const;

  // CIsometricMapLayout.cpp: the shop in the format of the server
  /// The floor of the shop.
  std::vector<TileRecord> SerchAllShopTile() const;
  /// The furniture of the shop, including its walls.
  std::vector<FurnitureRecord> SearchAllShopFurniture() const;
  /// All furniture that counts for the shop's popularity: everything except walls.
  std::vector<Furniture*> searchAllShopDecoFurniture() const;

  // CIsometricMapWays.cpp: where people can walk
  static constexpr int anybody = -1;
  /// Whether people can walk onto the tile. If `person` is given, this includes seats that this person has reserved.
  bool isWalkable(IntPoint tile, int person = anybody) const;
  /// Whether there is a path between the tiles. Remembers which tiles can't be reached.
  bool checkAccessableTile(IntPoint from, IntPoint to);
  /// Must be called after the shop has changed: clears everything that is cached about paths.
  void initAccessableTile();
  /// The object ids of all doors.
  std::vector<int> getDoorsObjectID() const;
  /// The door that customers use; null without one.
  Furniture* doorForAI() const;
  /// Where customers stand when they open the door from the street; nullopt without a door.
  std::optional<IntPoint> getDoorOpenPosition() const;
  /// Opens and closes the door that customers use.
  void doorAniStart();

  // CIsometricMapView.cpp: the part of the map that is visible in the window
  /// Scrolls and zooms so that the tile is in the middle of the window, or as close to it as the edges of the map
  /// allow.
  void lookAt(IntPoint tile, float scale);
  /// Must be called after scrolling or zooming: moves the map back if its edge has come into the window.
  void SetMapLayerPositionByScale();
  /// Must be called after scrolling or zooming: hides everything that is outside the window, so that it isn't drawn.
  void setIsometricMapVisiblility();
  /// Whether the sprite is in the window, or close to it. The second function is for people.
  bool isSpriteInVisibleArea(const Node* sprite) const;
  bool isSpriteInVisibleAreaCharac(const Node* sprite) const;
  /// The object's position in window coordinates.
  Point GetRealPositionWithMapObject(const Node* object) const;
  /// The middle of the tile in the coordinates of the map's layer, or (0, 0) if there is no picture of the tile.
  Point getTilePoint(IntPoint tile) const;
  Sprite* getTileSprite(IntPoint tile) const { return tileSprites_.at(tile); }

 private:
  CIsometricMap() = default;

  void initBasicUsershop();
  void setCheckTile();
  // Whether such a piece stands on the tile
  bool holdsKind(IntPoint tile, int kind) const;
  bool holdsWall(IntPoint tile) const;

  // CIsometricMapPlacement.cpp
  bool setNewFurniture(Furniture& piece);
  bool hasRequiredWall(IntPoint tile, int kind) const;
  void keepClerkTileFree(Furniture& piece, bool isTried);
  void removePart(Furniture& part);
  void removeAllParts(Furniture& piece);

  // CIsometricMapLayout.cpp
  void ShopTileSetting(const std::vector<TileRecord>& tiles);
  void placeFurniture(const std::vector<FurnitureRecord>& pieces);
  bool isValidPiece(const FurnitureRecord& piece) const;
  void PatchShopFurniture();
  std::vector<Furniture*> piecesInShop() const;

  // CIsometricMapWays.cpp
  bool isPassable(const Furniture& piece, int person) const;

  // CIsometricMapStreet.cpp
  void MapDataLoad();
  void createBackgroundObjects();
  void createBackgroundObject(FurniturePlan plan);
  void moveObjectsAroundShopBySize(int steps);
  void moveObjects(int steps);
  void growFlowerBeds(int steps);
  void clearPark(int fountainRow);
  IntPoint fountainTile() const;
  template <class Condition>
  void removeObjects(Condition condition);
  void setShopEdgeTile();
  void createTileAndWallByExtend();

  // CIsometricMapView.cpp
  Node* layerOf(const Furniture& piece);
  /// Adds the picture of a piece to the map. CFurnitureMng::furnitureCreate() creates the piece.
  void furnitureCreate(Furniture& piece);
  void drawTile(IntPoint tile);

  Ground& ground_ = Ground::shown();
  int size_ = 0;
  int floorType_ = 0, wallType_ = 0;  // for tiles and walls that the shop's layout leaves out
  FurnitureSelection selection_;
  TileLayer<bool> unreachableTiles_;
  TileLayer<Sprite*> tileSprites_;  // the pictures of the tiles; `streetLayer_` and `floorLayer_` own them
  Ptr<Node> streetLayer_, floorLayer_, housesBehindLayer_, housesInFrontLayer_;
  bool isDrawn_ = false;
};
