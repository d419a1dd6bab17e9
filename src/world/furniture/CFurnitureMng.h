#pragma once

#include <optional>
#include <vector>

#include "src/world/furniture/FurnitureFunc.h"

/// All furniture of the current shop and of the street around it, and who uses it.
class CFurnitureMng {
 public:
  static CFurnitureMng* sharedMng() {
    static auto& manager = *new CFurnitureMng;
    return &manager;
  }

  // The list of all pieces, in the order in which they were created
  /// Creates a piece that doesn't stand anywhere yet. Returns null if the shop can't have it, for example a cabinet
  /// that the server doesn't know.
  Furniture* furnitureCreate(const FurniturePlan& plan);
  void deleteObjectFromList(int objectId);
  /// Removes all pieces.
  void furnitureInit();
  const std::vector<Ptr<Furniture>>& getM_furnitureObjectIDList() const { return pieces_; }

  /// What stands on a tile, from the bottom up.
  std::vector<Furniture*> piecesOn(IntPoint tile) const;

  // Searches. The result is null or nullopt if there is no such piece
  Furniture* getFurniture(int objectId) const;
  FurnitureFunc* getFuncFurniture(int objectId) const;
  FurnitureFunc* getFuncFurnitureWithKeyForDB(int key) const;
  /// Slot 0 is the lowest piece on the tile.
  Furniture* getFurnitureByTileXY(int x, int y, int slot = 0) const;
  FurnitureFunc* firstOf(int kind) const;
  std::optional<IntPoint> GetPosFirstFurniture(int kind) const;

  // Counts. A piece with two halves counts once
  int getFurnitureCount(int kind) const;
  /// Whether there are more pieces of that kind than the player's level allows.
  bool isLimitForFuncFuniture(int kind) const;

  // Reservations. `person` is a slot in GCharacterManager
  /// Reserves the first free piece, unless the person already has one. Returns the tile from which the person uses
  /// it, or nullopt if all are taken.
  std::optional<IntPoint> getLocationForAI(int kind, int person);
  /// The first function asks whether a piece of that kind is free, the second whether the shop has any.
  bool getLocationFree(int kind) const;
  bool getLocationShop(int kind) const { return getFurnitureCount(kind) > 0; }
  /// The piece of that kind that the person has reserved.
  FurnitureFunc* reservedPiece(int person, int kind) const;
  /// The tile where a clerk works at the piece that the person has reserved.
  std::optional<IntPoint> GetPosOccupiedFurniture(int person, int kind) const;
  /// Cancel the person's reservations. The second function cancels only the one for that kind of furniture.
  void setUnusedForAI(int person);
  void setUnusedForAI_One(int kind, int person);
  /// Cancels all reservations of everybody, and forgets where finished work is shown.
  void resetAllUsingValueForAllFurniture();

  // Finished work. Its gold is shown at a piece of furniture until the player collects it
  /// Chooses a piece of that kind for the gold of finished work. Returns null if there is none without gold.
  FurnitureFunc* setCollectForFurniture(int kind, int workId);
  /// Call this when the gold is no longer shown. Returns false if that work wasn't shown at this kind of furniture.
  bool clearCollectForFurniture(int kind, int workId);
  /// The kind of furniture where that work is shown, or Furniture::none.
  int GetFurnitureKindHaveWorkID(int workId) const;

  // While the player furnishes the shop, animations are stopped and markers (see Furniture) are visible
  void setFurnituresAni(bool run);
  void setVisibleOccupiedObject(bool shown);

  /// What the server knows about a cabinet or a stand.
  struct FunctionalFurniture {
    int key = 0;
    int kind = 0;
    IntPoint tile;
    int state = 0;          // a cabinet's Furniture::State
    int orderedAmount = 0;  // the amount of beauty products that a cabinet has ordered
    int64_t end = 0;        // when the delivery arrives or the sale ends, in seconds of the device's clock
  };
  std::vector<FunctionalFurniture> functionalList;
  const FunctionalFurniture* getInfoFurnitureFunc(IntPoint tile, int kind) const;

 private:
  template <class Condition>
  FurnitureFunc* firstPiece(int kind, Condition condition) const;

  std::vector<Ptr<Furniture>> pieces_;
  int nextId_ = 0;  // ids are never used again, because other classes remember them
};
