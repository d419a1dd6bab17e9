#pragma once

#include <optional>
#include <vector>

#include "src/world/furniture/FurnitureFunc.h"

/// All furniture on the map, including the houses and trees of the street. This class also knows which people have
/// reserved which pieces.
class CFurnitureMng {
 public:
  static CFurnitureMng* sharedMng() {
    static auto& manager = *new CFurnitureMng;
    return &manager;
  }

  // The list of all pieces, in the order in which they were created
  /// Creates a piece that doesn't stand anywhere yet. Returns null if Furniture::init() fails.
  Furniture* furnitureCreate(const FurniturePlan& plan);
  void deleteObjectFromList(int objectId);
  /// Removes all pieces.
  void furnitureInit();
  /// In spite of its name, returns the pieces themselves, not their ids.
  const std::vector<Ptr<Furniture>>& getM_furnitureObjectIDList() const { return pieces_; }

  /// What stands on a tile, from the bottom up.
  std::vector<Furniture*> piecesOn(IntPoint tile) const;

  // Searches. The result is null or nullopt if there is no such piece
  Furniture* getFurniture(int objectId) const;
  FurnitureFunc* getFuncFurniture(int objectId) const;
  /// The cabinet or stand to which the server has given this key.
  FurnitureFunc* getFuncFurnitureWithKeyForDB(int key) const;
  /// The piece in a slot of the tile. Slot 0 is the lowest.
  Furniture* getFurnitureByTileXY(int x, int y, int slot = 0) const;
  /// The piece of that kind that was created first.
  FurnitureFunc* firstPieceOf(int kind) const;
  /// The tile of firstPieceOf().
  std::optional<IntPoint> GetPosFirstFurniture(int kind) const;

  // Counts. A piece with two halves counts once
  int getFurnitureCount(int kind) const;
  /// How many pieces of that kind the player's level allows, or 0 if there is no limit.
  static int limitOf(int kind);
  /// Whether there are more pieces of that kind than the player's level allows.
  bool isLimitForFuncFuniture(int kind) const;

  // Reservations. `person` is the person's slot in GCharacterManager
  /// Reserves a free piece of that kind for a customer, unless the customer already has one. Returns the tile from
  /// which the customer uses the piece, or nullopt if none is free.
  std::optional<IntPoint> getLocationForAI(int kind, int person);
  /// Whether a piece of that kind is free.
  bool getLocationFree(int kind) const;
  /// Whether the shop has a piece of that kind, even if somebody is using it.
  bool getLocationShop(int kind) const { return getFurnitureCount(kind) > 0; }
  FurnitureFunc* reservedPiece(int person, int kind) const;
  /// The tile where a clerk works at the piece that the person has reserved.
  std::optional<IntPoint> GetPosOccupiedFurniture(int person, int kind) const;
  /// Cancels all reservations of the person.
  void setUnusedForAI(int person);
  /// Cancels only the person's reservation for that kind of furniture.
  void setUnusedForAI_One(int kind, int person);
  /// Cancels everybody's reservations, and forgets where the gold for finished work is shown.
  void resetAllUsingValueForAllFurniture();

  // Finished work. Its gold is shown at a piece of furniture until the player collects it
  /// Chooses a piece of that kind where the gold can be shown. Returns null if no piece is left for it.
  FurnitureFunc* setCollectForFurniture(int kind, int workId);
  /// Call this when the gold for that work is no longer shown. Returns false if it wasn't shown at this kind of
  /// furniture.
  bool clearCollectForFurniture(int kind, int workId);
  /// The kind of furniture where the gold for that work is shown, or Furniture::none.
  int GetFurnitureKindHaveWorkID(int workId) const;

  // Called when the player starts and stops furnishing the shop
  /// Starts or stops the animations of the furniture. They are stopped during furnishing.
  void setFurnituresAni(bool isRunning);
  /// Shows or hides the markers on the tiles that are kept free for clerks. They are only visible during furnishing.
  void setVisibleOccupiedObject(bool isShown);

  /// What the server knows about a cabinet or a stand.
  struct CabinetOrStandRecord {
    int key = 0;  // the number by which the server knows the piece
    int kind = 0;
    IntPoint tile;
    int state = 0;          // a cabinet's Furniture::State
    int orderedAmount = 0;  // the amount of beauty products that a cabinet has ordered
    int64_t endTime = 0;    // when the delivery arrives or the sale ends, in seconds of the device's clock
  };
  /// The server's records for the shop on the map. Furniture::init() reads them when the pieces are created.
  std::vector<CabinetOrStandRecord> cabinetAndStandRecords;
  /// The record of the cabinet or stand on this tile, or null.
  const CabinetOrStandRecord* getInfoFurnitureFunc(IntPoint tile, int kind) const;

 private:
  template <class Condition>
  FurnitureFunc* findFirstPiece(int kind, Condition condition) const;

  std::vector<Ptr<Furniture>> pieces_;
  int nextId_ = 0;  // each id is used only once, because other classes may remember the id of a deleted piece
};
