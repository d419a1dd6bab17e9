#pragma once

#include <functional>
#include <optional>

#include "src/world/furniture/Furniture.h"

/// What the player holds while he furnishes the shop: a piece of his, or a new piece or floor that he tries. There is
/// one at a time, and it lies on the map where he holds it.
///
///   selection.setSelectFurniture(chair.getM_objectID());     or tryFurniture, or tryFloor
///   selection.carryTo(tile);                                 the sign beneath it tells whether it may stay there
///   selection.setSelectedFurnitureDirection();
///   selection.cancel();                                      or, to leave it there:
///   selection.resetSelectedFurnitureComplete();
class FurnitureSelection {
 public:
  // Each puts down what he held before
  /// Picks up a piece. Once more while he holds it: it still belongs where it was at first.
  void setSelectFurniture(int objectId);
  /// Null when the shop can't have it. It may lie where it couldn't stay.
  Furniture* tryFurniture(IntPoint tile, int type, int direction, int size, int kind);
  /// Lays that floor on a tile. From one tile to the next he carries it.
  void tryFloor(IntPoint tile, int type);

  // What he holds
  int getM_selectedFurnitureID() const { return piece_; }
  /// Null without one, and when it is gone.
  Furniture* getSelectedFurniture() const;
  bool getM_tileClicked() const { return floor_.has_value(); }
  /// The type of the floor or piece that he only tries; 0 for none.
  int tried() const;
  bool isFurnitureMoved() const;
  /// The tile where it lies; nothing while he holds nothing.
  std::optional<IntPoint> tile() const;
  bool isChangeMousePos(IntPoint tile) const { return tile != this->tile(); }
  /// Whether it may stay where it is. It always may where he picked it up, and never on floor or wallpaper like
  /// itself.
  bool isFurnitureValidLocation() const;

  /// As far as the floor reaches, or the walls for wallpaper.
  void carryTo(IntPoint tile);
  /// Turns the piece the other way round. False when it has no room to stay so, or is of a kind that has one way
  /// only.
  bool setSelectedFurnitureDirection();
  /// For as long as that takes, what he only tries isn't there, and his own lies where it would stay.
  void asIfPutDown(const std::function<void()>& act);
  // He holds nothing any more
  /// Everything is as it was before.
  void cancel();
  /// His own stays where he has moved it, if it may; what he only tried is gone.
  void putDown();
  /// It stays where it is.
  void resetSelectedFurnitureComplete();

 private:
  void returnToFirstPlace();
  void setSelectedFurnitureOpacity(int opacity);
  bool reaches(const Furniture& piece, IntPoint target) const;

  struct Floor {
    IntPoint tile;
    int type = 0;
    int before = 0;
  };

  int piece_ = Furniture::none;
  bool isNew_ = false;
  IntPoint firstTile_;
  int firstDirection_ = 0;
  std::optional<Floor> floor_;
};
