#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "src/app/FurnitureKind.h"
#include "src/world/GameObject.h"

/// What a piece is made from.
struct FurniturePlan {
  int type = 0;       // its number in the catalogue
  std::string image;  // "Furniture9006"
  int kind = furniture::floorDecoration;
  IntPoint tile = {};
  int size = 1;
  int direction = 0;
};

/// Everything that stands on the map but people: chairs, walls and doors, plants, the buildings around, and the unseen
/// markers that keep a tile free beside a chair. What takes two tiles is two pieces, of which one is the main one.
/// CFurnitureMng makes and keeps them, CIsometricMap puts them onto the ground.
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
  const std::string& image() const { return image_; }

  // Where it stands
  IntPoint tile() const { return tile_; }
  /// On the map's layer.
  Point place() const;
  /// 1 is turned to the left, and mirrored.
  int getDirection() const { return direction_; }
  bool isTurned() const { return direction_ & 1; }

  // Its halves
  void furnitureBind2(Furniture& second);
  bool isMainFurniture() const { return mainPiece_ == none; }
  Furniture* getLinkedFurniture() const;
  /// Itself, or whose half it is.
  const Furniture& mainPiece() const;

  // FurniturePicture.cpp: its sprite, null when there is no picture
  void bitmapLoader();
  bool isAnimated() const { return frames_.size() > 1; }
  /// From the first frame on, or only to it. Doors and tanning beds move once, the others for ever.
  void playAni(bool run);
  /// Small signs over a piece, on its sprite.
  enum class Bubble { needsMaterial, parcel, gotMaterial, failed };
  Sprite* showBubble(Bubble bubble);
  void removeBubble(Bubble bubble);
  /// Marks in furnishing mode whether it may stand where it is, under both halves.
  void setVisibleSignTile(bool isAllowed);
  void hideSignTile();
  /// Whether the point of the map's layer lies on its picture, not only in its rectangle.
  bool isTouchFurnitureByAlpha(Point point) const;

  // FurnitureMoves.cpp: what furnishing does, with what belongs to it
  virtual void moveByTile(IntPoint target, bool moveLinked = true);
  void setDirectionForDeco(int direction);
  /// Shows it the way that its direction says.
  virtual void rotateByDirectionValue();
  /// Walls and what hangs on them face the shop.
  void rotateWallDecoByMove(IntPoint target);
  /// A wall that is carried covers the one beneath it.
  void setVisibilityAroundWallByMove(IntPoint target);

  // The same file: a wall with a door in it
  void setTextureForWallBehindDoor(int door);
  void restoreTextureForOriginalWall();
  /// A door that is carried opens the wall behind it, and closes the one that it leaves.
  void setTextureWallByMove(IntPoint target);

  // GameObject
  Type getObjectType() const override { return kind_ == furniture::wallDecoration ? wallDecoration : furniture; }
  IntPoint getTilePos() const override { return tile_; }
  GameIsoSprite* getIso_Sprite() const override { return sprite_; }
  int stackSlot() const override;

  // Cabinets and stands are known to the server by a key
  virtual int getKeyForDB() const { return none; }
  virtual int64_t getTimeForDB() const { return none; }
  virtual void setTimeForDB(int64_t /*time*/) {}
  virtual void setOrder(int /*state*/, int /*value*/) {}
  enum State { idle = 0, orderFinished = 2, returned = 3 };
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

  Ptr<GameIsoSprite> sprite_;
  std::vector<Frame> frames_;
  Frame wholeWall_;  // while a door is cut out of it
  Ptr<Sprite> sign_;
};
