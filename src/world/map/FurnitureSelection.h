#pragma once

#include <optional>

#include "src/world/furniture/Furniture.h"

/// What the player holds while he furnishes the shop: a piece of his, or a new piece or floor that he tries. There is
/// one at a time, and it lies on the map where he holds it.
///
///   selection.setSelectFurniture(chair.getM_objectID());     or tryFurniture, or tryFloor
///   selection.getSelectedFurniture()->moveByTile(tile);
///   selection.setSelectedFurnitureDirection();
///   selection.cancel();                                      or, to leave it there:
///   selection.resetSelectedFurnitureComplete();
class FurnitureSelection {
 public:
  // Each puts down what he held before: his own stays where he has moved it, and what he only tried is gone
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
  /// The type of the floor that he tries; 0 for none.
  int triedFloor() const { return floor_ ? floor_->type : 0; }
  bool isFurnitureMoved() const;
  /// Whether that is another tile than where it lies.
  bool isChangeMousePos(IntPoint tile) const;

  bool isFurnitureclicked = false;  // the finger is on it
  bool isFurnitureValidLocation = true;

  /// Turns the piece the other way round. False when it has no room to stay so.
  bool setSelectedFurnitureDirection();
  /// He holds nothing any more, and everything is as it was before.
  void cancel();
  /// He holds nothing any more: it stays where it is.
  void resetSelectedFurnitureComplete();

 private:
  void putDown();
  void setSelectedFurnitureOpacity(int opacity);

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
