#pragma once

#include <optional>

#include "src/world/furniture/Furniture.h"

/// What the player holds while he furnishes the shop: a piece of his, or a new piece or floor that he tries. It lies on
/// the map where he holds it.
///
///   selection.setSelectFurniture(chair.getM_objectID());     or tryFurniture, or tryFloor
///   selection.getSelectedFurniture()->moveByTile(tile);
///   selection.cancel();                                      or, to leave it there:
///   selection.resetSelectedFurnitureComplete();
class FurnitureSelection {
 public:
  /// Picks up a piece. Once more while he holds it: it still belongs where it was at first.
  void setSelectFurniture(int objectId);
  /// Null when the shop can't have it. It may lie where it couldn't stay.
  Furniture* tryFurniture(IntPoint tile, int type, int direction, int size, int kind);
  /// Lays that floor on a tile; the one before gets its own back.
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

  // A piece in his hand
  /// Of both halves, and only while the shop is furnished.
  void setSelectedFurnitureOpacity(int opacity);
  /// There are two directions; rotateByDirectionValue shows the new one.
  void setSelectedFurnitureDirection();
  /// What hangs on the wall comes above it again.
  void alignSelectedFurnitureIndex();

  /// Everything is as it was before.
  void cancel();
  /// He holds nothing any more.
  void resetSelectedFurnitureComplete() { *this = {}; }

 private:
  void putBack(Furniture& piece);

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
