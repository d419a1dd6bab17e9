#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "src/app/FurnitureKind.h"
#include "src/world/GameObject.h"

/// The values from which a piece of furniture is created.
struct FurniturePlan {
  int type = 0;                  // the number in the catalogue
  std::string pictureName = {};  // without the file extension, for example "Furniture9006"
  int kind = furniture::floorDecoration;
  IntPoint tile = {};
  int size = 1;       // how many tiles it covers: 1 or 2
  int direction = 0;  // 0 is the normal direction, 1 is turned
};

/// What stands on the map, except for people: chairs, walls, doors, plants, and the buildings around the shop.
/// CFurnitureMng creates and stores these objects, and CIsometricMap decides what may stand where.
///
/// Something that covers two tiles consists of two objects, the main piece and its second half. A third object, the
/// marker, can keep the tile next to a chair free for the clerk; it is only visible while the player furnishes the
/// shop. Moving or turning either half also moves or turns the other parts.
class Furniture : public GameObject {
 public:
  static constexpr int none = -1;

  Furniture(int objectId, const FurniturePlan& plan);
  ~Furniture() override;
  /// Returns false if the shop can't have this piece, because it is a cabinet or stand that the server doesn't know.
  virtual bool init() { return true; }

  // What it is
  /// A number that only this object has. It is never used again.
  int getM_objectID() const { return objectId_; }
  int getKind() const { return kind_; }
  /// The number in the catalogue.
  int getType() const { return type_; }
  /// How many tiles the piece covers: 1 or 2.
  int getSize() const { return size_; }
  bool isWall() const;
  /// Whether this is a wall, and the wall on the tile already has the same wallpaper. Then it would be useless to buy
  /// this one.
  bool coversSameWallpaper(IntPoint tile) const;
  /// Whether this is one of the signs next to the shop which say that the shop can be extended. Signs aren't in the
  /// catalogue, so their type is 0.
  bool isExtensionSign() const { return kind_ == furniture::streetBehindShop && type_ == 0; }

  // Where it stands
  IntPoint tile() const { return tile_; }
  /// The position of the picture, in the coordinates of the map's layer.
  Point picturePosition() const;
  /// 0 is the normal direction. 1 is turned to the left, with a mirrored picture.
  int getDirection() const { return direction_; }
  /// The server may also send the directions 2 and 3, which count as 0 and 1.
  bool isTurned() const { return direction_ & 1; }

  // FurnitureMoves.cpp: these functions move or turn all parts together, even if the piece can't stand there
  /// Moves the piece to a tile. Walls and wall decorations are also turned to face the shop.
  void moveByTile(IntPoint target);
  void setDirectionForDeco(int direction);

  // The parts of the piece. The functions return null if it has no such part
  /// Whether this isn't the second half of a piece on two tiles.
  bool isMainFurniture() const { return mainPieceId_ == none; }
  /// This piece, or the main piece if this is a second half.
  const Furniture& mainPiece() const;
  /// The other half of a piece on two tiles.
  Furniture* getLinkedFurniture() const;
  /// The marker that keeps the clerk's tile free.
  Furniture* getOccupiedFurniture() const;
  /// The tile beside the piece where the clerk works, even if there is no marker on it.
  std::optional<IntPoint> getOccupiedTilePointByDirection() const;
  /// Makes `second` the second half of this piece.
  void furnitureBind2(Furniture& second);
  void setMarker(const Furniture& marker) { markerId_ = marker.objectId_; }

  // FurnitureMoves.cpp: these functions place or remove only one part
  /// Places this part on a tile: rugs under other furniture, wall decorations above it. A wall hides the old wall on
  /// the tile. Returns false if the tile is full.
  bool putOnTile(IntPoint tile);
  void removeFromTile();
  /// Cuts the hole for a door into this wall, or closes it.
  void setTextureForWallBehindDoor();

  // FurniturePicture.cpp: the sprite, which is null if there is no picture
  /// Loads the picture ("bitmap") and creates the sprite.
  void bitmapLoader();
  /// Starts the animation from its first frame, or stops it and shows that frame. Doors and tanning beds move only
  /// once. Everything else moves until it is stopped.
  void playAni(bool isRunning);
  /// Whether the picture covers that point of the map's layer. Transparent pixels don't count, except in the pictures
  /// of the street.
  bool isTouchFurnitureByAlpha(Point point) const;
  /// Puts a sign under both halves, which shows whether the piece may stand there.
  void setVisibleSignTile(bool isAllowed);
  void hideSignTile();

  // GameObject
  Type getObjectType() const override {
    return kind_ == furniture::wallDecoration ? Type::wallDecoration : Type::furniture;
  }
  IntPoint getTilePos() const override { return tile_; }
  GameIsoSprite* getIso_Sprite() const override { return sprite_; }
  int stackSlot() const override;

  // Only for cabinets and stands. The server identifies them by a key
  int getKeyForDB() const { return key_; }
  void setKeyForDB(int key) { key_ = key; }
  /// For a cabinet the time when the delivery arrives, for a stand the seconds until its goods are sold.
  virtual int64_t getTimeForDB() const { return none; }
  virtual void setTimeForDB(int64_t /*time*/) {}
  /// Sets the State of a cabinet's order, and the amount of beauty products in it.
  virtual void setOrder(int /*state*/, int /*amount*/) {}
  /// The state of a cabinet's order.
  enum State : int {
    idle = 0,             // nothing is ordered
    ordered = 1,          // the delivery is on its way
    deliveryArrived = 2,  // the player can take it
    returned = 3          // the player hasn't taken it in time, so it has gone back to the seller
  };
  State state = idle;  // only for cabinets

  bool hasRubbish = false;

 private:
  void showSign(const char* picture);
  void removeSign();

  const int objectId_;
  const std::string pictureName_;
  const int kind_;
  const int type_;
  const int size_;
  IntPoint tile_;
  int direction_;
  int secondPieceId_ = none;
  int mainPieceId_ = none;
  int markerId_ = none;
  int key_ = none;

  Ptr<GameIsoSprite> sprite_;
  std::vector<Frame> frames_;
  Frame wallWithoutHole_;  // the original picture, while the wall has a hole for a door
  Ptr<Sprite> sign_;
};
