#pragma once

#include <optional>
#include <vector>

#include "src/data/Shop.h"
#include "src/world/furniture/Furniture.h"
#include "src/world/grid/MapTiles.h"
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
  bool isFurniturePlaced() const { return isFurniturePlaced_; }
  /// Makes the shop one tile longer and wider, and moves the objects of the street out of the way. When the shop
  /// reaches the size `firstSizeWithPavement`, call show() instead: from then on, there is a wide pavement in front
  /// of it instead of a road.
  void extendShop();
  static constexpr int firstSizeWithPavement = 13;

  // Questions about a tile. Tiles outside the map are empty
  /// Whether the tile belongs to the floor of the shop. Depends only on the shop's size.
  bool isRealShopTile(IntPoint tile) const { return mapTiles_.shopFloor.at(tile); }
  /// Whether the tile belongs to one of the shop's walls.
  bool isRealShopWall(IntPoint tile) const { return mapTiles_.shopWall.at(tile); }
  /// Whether the tile belongs to the shop's floor or walls, so that a person there is in the shop.
  bool isCharacterInShop(IntPoint tile) const { return isRealShopTile(tile) || isRealShopWall(tile); }
  bool isFurnitureEmptyArea(IntPoint tile) const { return mapTiles_.furniture.isEmpty(tile); }
  /// The type of the floor on the tile, or of the street's ground. Types up to 199 are ground; 0 means that there is
  /// none.
  int getTileArrayElement(IntPoint tile) const { return mapTiles_.groundTypes.at(tile); }
  /// Whether that type is the floor of a shop, not the street's ground.
  static bool isFloor(int type) {
    constexpr int lastGroundType = 199;
    return type > lastGroundType;
  }
  /// Whether the tile belongs to the shop's floor, and a floor has already been laid there. While the shop is being
  /// built or extended, some tiles still have the street's ground.
  bool isShopTileArea(IntPoint tile) const { return isRealShopTile(tile) && isFloor(getTileArrayElement(tile)); }
  /// Whether a floor has been laid on the tile, or a wall stands there.
  bool isShopArea(IntPoint tile) const { return isShopTileArea(tile) || hasWall(tile); }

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
  /// Returns null if it can't stand there. `isTried` is true for a piece that the player is only trying out: it is
  /// placed even where it isn't allowed to stay, and nothing else is removed for it.
  Furniture* setNewFurnitureByType(IntPoint tile, int type, int direction, int size, int kind, bool isTried = false);
  /// Removes a piece, together with its second half and its marker.
  void removeFurnitureByObjectID(int objectId);
  /// Adds the markers of clerks' tiles that are missing, for example because other furniture was in the way until
  /// now. If two seats need the same tile for their clerks, only one of them gets a marker.
  void addMissingClerkMarkers();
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
  /// All furniture that makes the shop more popular: everything except walls.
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
  Furniture* customersDoor() const;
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
  /// Whether the sprite is in the window, or close to it.
  bool isSpriteInVisibleArea(const Node* sprite) const;
  /// Whether the person whom the sprite shows is in the window.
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
  /// Whether that kind of furniture, or a wall, is on the tile.
  bool hasPieceOfKind(IntPoint tile, int kind) const;
  bool hasWall(IntPoint tile) const;

  // CIsometricMapPlacement.cpp
  bool setNewFurniture(Furniture& piece);
  bool hasRequiredWall(IntPoint tile, int kind) const;
  void addClerkMarker(Furniture& piece, bool isTried);
  void removePart(Furniture& part);
  void removeAllParts(Furniture& piece);

  // CIsometricMapLayout.cpp
  /// Lays the floor of the shop.
  void ShopTileSetting(const std::vector<TileRecord>& tiles);
  void placeFurniture(const std::vector<FurnitureRecord>& pieces);
  bool isValidPiece(const FurnitureRecord& piece) const;
  /// Adds walls that the layout leaves out.
  void PatchShopFurniture();
  std::vector<Furniture*> piecesInShop() const;

  // CIsometricMapWays.cpp
  bool isPassable(const Furniture& piece, int person) const;

  // CIsometricMapStreet.cpp
  /// Creates the street around the shop.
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
  Node* mapLayerFor(const Furniture& piece);
  /// Adds the picture of a piece to the map. CFurnitureMng::furnitureCreate() creates the piece.
  void furnitureCreate(Furniture& piece);
  void drawTile(IntPoint tile);

  MapTiles& mapTiles_ = MapTiles::shown();
  int size_ = 0;
  int floorType_ = 0, wallType_ = 0;  // for tiles and walls that the shop's layout leaves out
  FurnitureSelection selection_;
  TileLayer<bool> unreachableTiles_;
  TileLayer<Sprite*> tileSprites_;  // the pictures of the tiles; `streetLayer_` and `floorLayer_` own them
  Ptr<Node> streetLayer_, floorLayer_, housesBehindLayer_, housesInFrontLayer_;
  bool isFurniturePlaced_ = false;
};
