#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "src/app/FurnitureKind.h"
#include "src/world/GameObject.h"

/// What a piece is made from.
struct FurniturePlan {
  int type = 0;            // its number in the catalogue
  std::string image = {};  // "Furniture9006"
  int kind = furniture::floorDecoration;
  IntPoint tile = {};
  int size = 1;
  int direction = 0;
};

/// Everything that stands on the map but people: chairs, walls and doors, plants, the buildings around. CFurnitureMng
/// makes and keeps them, CIsometricMap says what may stand where.
///
/// What takes two tiles is two pieces, of which one is the main one. Beside a chair an unseen marker, a piece too,
/// may keep the tile free where the clerk works. Whoever moves or turns one of them moves or turns all.
class Furniture : public GameObject {
 public:
  static constexpr int none = -1;

  Furniture(int objectId, const FurniturePlan& plan);
  ~Furniture() override;
  /// False when the shop can't have it.
  virtual bool init() { return true; }

  // What it is
  int getM_objectID() const { return objectId_; }
  int getKind() const { return kind_; }
  int getType() const { return type_; }
  int getSize() const { return size_; }
  bool isWall() const;
  /// Wallpaper over the same makes no difference.
  bool coversItsLike(IntPoint tile) const;
  /// One of those around the shop, which tell that it can grow.
  bool isNotice() const { return kind_ == furniture::building && type_ == 0; }

  // Where it stands
  IntPoint tile() const { return tile_; }
  /// On the map's layer.
  Point place() const;
  /// 1 is turned to the left, and mirrored.
  int getDirection() const { return direction_; }
  bool isTurned() const { return direction_ & 1; }

  // FurnitureMoves.cpp: it may come to lie where it couldn't stay
  /// Walls and what hangs on them turn to the shop.
  void moveByTile(IntPoint target);
  void setDirectionForDeco(int direction);

  // Its parts; null where it has none
  bool isMainFurniture() const { return mainPiece_ == none; }
  /// Itself, or whose half it is.
  const Furniture& mainPiece() const;
  /// Its other half.
  Furniture* getLinkedFurniture() const;
  /// Its marker.
  Furniture* getOccupiedFurniture() const;
  /// Where its clerk works, whether a marker keeps that free or not.
  std::optional<IntPoint> getOccupiedTilePointByDirection() const;
  void furnitureBind2(Furniture& second);
  void setMarker(const Furniture& marker) { marker_ = marker.objectId_; }

  // FurnitureMoves.cpp: a part alone, on the ground. Rugs lie beneath all else, and what hangs on the wall above it;
  // a wall hides the one that it covers, and has a hole where a door stands before it.
  /// False when the tile is full.
  bool put(IntPoint tile);
  void takeUp();
  /// Cuts that hole, or closes it.
  void setTextureForWallBehindDoor();

  // FurniturePicture.cpp: its sprite, null when there is no picture
  void bitmapLoader();
  bool isAnimated() const { return frames_.size() > 1; }
  /// From the first frame on, or only to it. Doors and tanning beds move once, the others for ever.
  void playAni(bool run);
  /// Whether the point of the map's layer lies on its picture. In the street it is enough that it lies in its
  /// rectangle.
  bool isTouchFurnitureByAlpha(Point point) const;
  /// Marks in furnishing mode whether it may stand where it is, under both halves.
  void setVisibleSignTile(bool isAllowed);
  void hideSignTile();

  // GameObject
  Type getObjectType() const override { return kind_ == furniture::wallDecoration ? wallDecoration : furniture; }
  IntPoint getTilePos() const override { return tile_; }
  GameIsoSprite* getIso_Sprite() const override { return sprite_; }
  int stackSlot() const override;

  // Cabinets and stands are known to the server by a key
  int getKeyForDB() const { return key_; }
  void setKeyForDB(int key) { key_ = key; }
  virtual int64_t getTimeForDB() const { return none; }
  virtual void setTimeForDB(int64_t /*time*/) {}
  virtual void setOrder(int /*state*/, int /*value*/) {}
  enum State : int { idle = 0, ordered = 1, orderFinished = 2, returned = 3 };
  State state = idle;  // a cabinet's

  bool isDirty = false;  // rubbish lies on it

 private:
  void putSign(const char* picture);
  void removeSign();

  const int objectId_;
  const std::string image_;
  const int kind_;
  const int type_;
  const int size_;
  IntPoint tile_;
  int direction_;
  int secondPiece_ = none;
  int mainPiece_ = none;
  int marker_ = none;
  int key_ = none;

  Ptr<GameIsoSprite> sprite_;
  std::vector<Frame> frames_;
  Frame wholeWall_;  // while a door is cut out of it
  Ptr<Sprite> sign_;
};
