#pragma once

#include <optional>
#include <vector>

#include "src/world/furniture/FurnitureFunc.h"

/// All furniture of the shop shown, and who uses it.
class CFurnitureMng {
 public:
  static CFurnitureMng* sharedMng() {
    static auto& manager = *new CFurnitureMng;
    return &manager;
  }

  // The list, in the order in which the pieces came
  /// Null when the shop can't have it, as a cabinet that the server doesn't know. It stands nowhere yet.
  Furniture* furnitureCreate(const FurniturePlan& plan);
  void deleteObjectFromList(int objectId);
  void furnitureInit();
  const std::vector<Ptr<Furniture>>& getM_furnitureObjectIDList() const { return pieces_; }

  /// What stands on a tile, from the bottom up.
  std::vector<Furniture*> piecesOn(IntPoint tile) const;

  // Look-ups; null when there is none
  Furniture* getFurniture(int objectId) const;
  FurnitureFunc* getFuncFurniture(int objectId) const;
  FurnitureFunc* getFuncFurnitureWithKeyForDB(int key) const;
  /// The lowest on a tile is in slot 0.
  Furniture* getFurnitureByTileXY(int x, int y, int slot = 0) const;
  FurnitureFunc* firstOf(int kind) const;
  std::optional<IntPoint> GetPosFirstFurniture(int kind) const;

  // Counts, of whole pieces
  int getFurnitureCount(int kind) const;
  /// Whether there are more than the player's level allows.
  bool isLimitForFuncFuniture(int kind) const;

  // Who uses what: a person's slot in the shop
  /// Reserves the first free piece, unless he has one already. Answers where he goes to use it.
  std::optional<IntPoint> getLocationForAI(int kind, int person);
  bool getLocationFree(int kind) const;
  bool getLocationShop(int kind) const { return getFurnitureCount(kind) > 0; }
  /// What he has reserved of that kind.
  FurnitureFunc* usedBy(int person, int kind) const;
  /// Where his clerk works.
  std::optional<IntPoint> GetPosOccupiedFurniture(int person, int kind) const;
  void setUnusedForAI(int person);
  void setUnusedForAI_One(int kind, int person);
  void resetAllUsingValueForAllFurniture();

  // Finished work whose gold waits at a piece
  FurnitureFunc* setCollectForFurniture(int kind, int work);
  bool clearCollectForFurniture(int kind, int work);
  int GetFurnitureKindHaveWorkID(int work) const;

  // Furnishing
  void setFurnituresAni(bool run);
  void setVisibleOccupiedObject(bool shown);

  /// A cabinet or a stand as the server keeps it.
  struct FunctionalFurniture {
    int key = 0;
    int kind = 0;
    IntPoint tile;
    int state = 0;  // a cabinet's, and how much is ordered
    int value = 0;
    int64_t end = 0;  // of its delivery or its sale, in seconds of the device
  };
  std::vector<FunctionalFurniture> functionalList;
  const FunctionalFurniture* getInfoFurnitureFunc(IntPoint tile, int kind) const;

 private:
  template <class Condition>
  FurnitureFunc* firstPiece(int kind, Condition isSo) const;

  std::vector<Ptr<Furniture>> pieces_;
  int nextId_ = 0;  // none is given twice: others remember pieces by it
};
