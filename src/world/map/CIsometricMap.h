#pragma once

#include <optional>
#include <vector>

#include "src/data/Shop.h"
#include "src/world/furniture/Furniture.h"
#include "src/world/grid/MapTiles.h"
#include "src/world/map/FurnitureSelection.h"

class Node;

/// The map, which shows a shop and the street around it. This class draws the tiles, decides what may stand on them,
/// and knows where people can walk. The pieces of furniture are stored in CFurnitureMng.
class CIsometricMap {
 public:
  static CIsometricMap* sharedMap() {
    static auto& map = *new CIsometricMap;
    return &map;
  }

  /// Replaces the shop on the map, and the street around it. `size` is the length of the shop's sides in tiles.
  void show(const Shop& shop, int size);
  /// Removes the shop and the street from the map, but not the people.
  void clearShop();
  /// Whether show() has placed the shop's furniture.
  bool isFurniturePlaced() const { return isFurniturePlaced_; }
  /// Makes the shop one tile longer and wider, and moves the objects of the street out of the way. If the new size is
  /// `firstSizeWithPavement`, call show() instead, because then the whole street changes.
  void extendShop();
  /// From this size on, there is a wide pavement in front of the shop instead of a road.
  static constexpr int firstSizeWithPavement = 13;

  // Questions about a tile. Tiles outside the map are empty
  /// Whether the tile belongs to the shop's floor. Depends only on the shop's size, like isRealShopWall().
  bool isRealShopTile(IntPoint tile) const { return mapTiles_.shopFloor.at(tile); }
  bool isRealShopWall(IntPoint tile) const { return mapTiles_.shopWall.at(tile); }
  bool isCharacterInShop(IntPoint tile) const { return isRealShopTile(tile) || isRealShopWall(tile); }
  /// Whether there is no furniture on the tile. Walls count as furniture.
  bool isFurnitureEmptyArea(IntPoint tile) const { return mapTiles_.furniture.isEmpty(tile); }
  /// The type of the floor on the tile, or of the street's ground; 0 for none.
  int getTileArrayElement(IntPoint tile) const { return mapTiles_.groundTypes.at(tile); }
  /// Whether that type is the floor of a shop, not the street's ground.
  static bool isFloor(int type) {
    constexpr int lastGroundType = 199;
    return type > lastGroundType;
  }
  /// While the shop is being built or extended, some tiles of its floor still have the street's ground.
  bool isShopTileArea(IntPoint tile) const { return isRealShopTile(tile) && isFloor(getTileArrayElement(tile)); }
  bool isShopArea(IntPoint tile) const { return isShopTileArea(tile) || hasWall(tile); }

  // Furnishing the shop. Afterwards, call initAccessableTile(), so that people find new paths. This isn't necessary
  // while the player is only trying something out
  FurnitureSelection& selection() { return selection_; }
  /// Changes the floor or the street's ground on one tile.
  void setNewTile(IntPoint tile, int type);
  /// Lays the same floor in the whole shop.
  void setTileAll(int type);
  /// Puts the same wallpaper on all walls of the shop.
  void setWallAll(int type);

  // CIsometricMapPlacement.cpp
  /// Creates a piece of furniture and places it, together with its second half and its marker (see Furniture).
  /// Returns null if it can't stand there. If `isTriedOut` is true, the player is only trying out the piece. Then it
  /// is placed even where it can't stay, and no other furniture is removed for it.
  Furniture* setNewFurnitureByType(IntPoint tile, int type, int direction, int size, int kind,
                                   bool isTriedOut = false);
  /// Removes a piece, together with its second half and its marker.
  void removeFurnitureByObjectID(int objectId);
  /// Adds missing markers, which keep tiles free for clerks. A marker can be missing because other furniture was in
  /// its place until now.
  void addMissingClerkMarkers();
  /// Whether that kind of furniture may be on the tile if nothing else is there: walls in place of walls, everything
  /// else on the floor.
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
  /// Whether there is a path between the tiles. Tiles that can't be reached are cached.
  bool checkAccessableTile(IntPoint from, IntPoint to);
  /// Clears everything that is cached about paths. Call this when the shop has changed.
  void initAccessableTile();
  std::vector<int> getDoorsObjectID() const;
  /// The newest door, which customers use. Null if the shop has no door.
  Furniture* customersDoor() const;
  /// The tile just outside the door, where customers stand to open it. nullopt if the shop has no door. The wall with
  /// the door is on the same tile.
  std::optional<IntPoint> getDoorOpenPosition() const;
  /// Opens and closes the door that customers use.
  void doorAniStart();

  // CIsometricMapView.cpp: the part of the map that is visible in the window
  /// Scrolls and zooms so that the tile is in the middle of the window, or as close to it as the edges of the map
  /// allow.
  void lookAt(IntPoint tile, float scale);
  /// Moves the map back if its edge has come into the window. Call this after scrolling or zooming.
  void SetMapLayerPositionByScale();
  /// Hides the tiles and furniture outside the window. Call this after scrolling or zooming.
  void setIsometricMapVisiblility();
  /// Whether the sprite is in the window, or close to it.
  bool isSpriteInVisibleArea(const Node* sprite) const;
  /// Whether the person whom the sprite shows is in the window.
  bool isSpriteInVisibleAreaCharac(const Node* sprite) const;
  /// The object's position in window coordinates.
  Point GetRealPositionWithMapObject(const Node* object) const;
  /// The middle of the tile in the coordinates of the map's layer, or (0, 0) if there is no picture of the tile.
  Point getTilePoint(IntPoint tile) const;
  /// The picture of the floor or ground on the tile, or null.
  Sprite* getTileSprite(IntPoint tile) const { return tileSprites_.at(tile); }

 private:
  CIsometricMap() = default;

  /// Chooses the default floor and walls.
  void initBasicUsershop();
  /// Remembers which tiles belong to the shop's floor and to its walls.
  void setCheckTile();
  bool hasPieceOfKind(IntPoint tile, int kind) const;
  bool hasWall(IntPoint tile) const;

  // CIsometricMapPlacement.cpp
  /// Places a piece that setNewFurnitureByType() has created.
  bool setNewFurniture(Furniture& piece);
  bool hasRequiredWall(IntPoint tile, int kind) const;
  void addClerkMarker(Furniture& piece, bool isTriedOut);
  void removePart(Furniture& part);
  void removeAllParts(Furniture& piece);

  // CIsometricMapLayout.cpp
  /// Lays the floor of the shop.
  void ShopTileSetting(const std::vector<TileRecord>& tiles);
  void placeFurniture(const std::vector<FurnitureRecord>& pieces);
  bool isValidPiece(const FurnitureRecord& piece) const;
  /// Adds the walls that the server's layout leaves out, and the post in the corner.
  void PatchShopFurniture();
  std::vector<Furniture*> piecesInShop() const;

  // CIsometricMapWays.cpp
  bool isPassable(const Furniture& piece, int person) const;

  // CIsometricMapStreet.cpp
  /// Creates the street around the shop.
  void MapDataLoad();
  void createBackgroundObjects();
  void createBackgroundObject(FurniturePlan plan);
  void moveObjectsAroundShopBySize(int growth);
  void moveObjects(int steps);
  void growFlowerBeds(int growth);
  void removeParkIfNoRoom();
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
  int shopSize_ = 0;                  // the length of the shop's sides, in tiles
  int floorType_ = 0, wallType_ = 0;  // the default floor and walls, where the server's layout contains none
  FurnitureSelection selection_;
  TileLayer<bool> unreachableTiles_;
  TileLayer<Sprite*> tileSprites_;  // the pictures of the tiles; `streetLayer_` and `floorLayer_` own them
  Ptr<Node> streetLayer_, floorLayer_, housesBehindLayer_, housesInFrontLayer_;
  bool isFurniturePlaced_ = false;
};
