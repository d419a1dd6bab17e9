#pragma once

#include <functional>
#include <optional>

#include "src/world/furniture/Furniture.h"

/// What the player is holding while furnishing the shop: a piece of furniture from the shop, or a new piece or floor
/// that the player is trying out. It can only be one thing at a time, and it is already shown on the map.
///
///   selection.setSelectFurniture(chair.getM_objectID());  // or tryFurniture(), or tryFloor()
///   selection.carryTo(tile);                              // a sign under the chair shows whether it may stay there
///   selection.setSelectedFurnitureDirection();            // turns the chair
///   selection.cancel();                                   // returns it to its old place
///   selection.resetSelectedFurnitureComplete();           // or instead of cancel(): leaves it in its new place
class FurnitureSelection {
 public:
  // Start holding something. What the player was holding before is put down first
  /// Picks up a piece.
  void setSelectFurniture(int objectId);
  /// Creates a new piece for the player to try out. It is shown even where it isn't allowed to stay. For the numbers,
  /// see FurniturePlan. Returns null if the piece couldn't be created.
  Furniture* tryFurniture(IntPoint tile, int type, int direction, int size, int kind);
  /// Lays a new floor on one tile, for the player to try out. `type` is its number in the catalogue.
  void tryFloor(IntPoint tile, int type);

  // What the player is holding
  /// The object id of the piece, or Furniture::none.
  int getM_selectedFurnitureID() const { return pieceId_; }
  /// Null if the player isn't holding a piece of furniture, or if it has been removed.
  Furniture* getSelectedFurniture() const;
  /// Whether the player is trying out a floor.
  bool getM_tileClicked() const { return triedFloor_.has_value(); }
  /// The number in the catalogue of the new piece or floor that the player is trying out, or 0.
  int triedType() const;
  /// Whether the piece is on another tile than when the player picked it up.
  bool isFurnitureMoved() const;
  /// The tile of the piece or floor, or nullopt if the player isn't holding anything.
  std::optional<IntPoint> tile() const;
  /// Whether the piece or floor is on another tile than `tile`.
  bool isChangeMousePos(IntPoint tile) const { return tile != this->tile(); }
  /// Whether the piece or floor may stay where it is. A piece may always stay where it was picked up. A floor or
  /// wallpaper may not stay where the same type is already, because that would change nothing.
  bool isFurnitureValidLocation() const;

  /// Moves the piece or floor to another tile. Wallpaper can only be moved to the shop's walls, everything else only
  /// to the shop's floor. Otherwise this does nothing.
  void carryTo(IntPoint tile);
  /// Turns the piece the other way round, even if it has no room to stay like that. In that case, returns false. Also
  /// returns false if the kind can't be turned; then nothing changes.
  bool setSelectedFurnitureDirection();
  /// Calls `action` while the map looks as if the player weren't holding anything: something new is hidden, and a
  /// piece that may not stay in its new place is returned to the old one. Afterwards the player is holding it again.
  void runWithoutHeldPiece(const std::function<void()>& action);

  // Stop holding something
  /// Returns a piece to its old place, and removes something new.
  void cancel();
  /// Leaves a piece in its new place if it may stay there, otherwise returns it to its old place. Removes something
  /// new.
  void putDown();
  /// Leaves the piece or floor where it is, even if it is new.
  void resetSelectedFurnitureComplete();

 private:
  void returnToOriginalTile();
  void setSelectedFurnitureOpacity(int opacity);
  bool canCarryTo(const Furniture& piece, IntPoint target) const;

  struct TriedFloor {
    IntPoint tile;
    int type = 0;
    int previousType = 0;  // the floor that was on the tile before
  };

  int pieceId_ = Furniture::none;
  bool isNew_ = false;
  IntPoint originalTile_;
  int originalDirection_ = 0;
  std::optional<TriedFloor> triedFloor_;
};
