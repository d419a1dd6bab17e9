#pragma once

#include <vector>

#include "src/app/IntPoint.h"
#include "src/app/NotBuilt.h"
#include "src/world/furniture/Furniture.h"

/// All furniture of the shop shown.
class CFurnitureMng {
 public:
  /// A cabinet or a stand as the server keeps it.
  struct FunctionalFurniture {
    int key = 0;
    int item = 0;
    int kind = 0;
    IntPoint tile;
    std::vector<int64_t> detail;
  };

  static CFurnitureMng* sharedMng() {
    static CFurnitureMng manager;
    return &manager;
  }

  Furniture* getFurniture(int /*objectId*/) const {
    notBuilt("CFurnitureMng::getFurniture");
    return nullptr;
  }
  Furniture* getFurnitureByTileXY(int /*x*/, int /*y*/, int /*slot*/) const {
    notBuilt("CFurnitureMng::getFurnitureByTileXY");
    return nullptr;
  }
  std::vector<Furniture*> getM_furnitureObjectIDList() const {
    notBuilt("CFurnitureMng::getM_furnitureObjectIDList");
    return {};
  }
  Furniture* getFuncFurnitureWithKeyForDB(int /*key*/) const {
    notBuilt("CFurnitureMng::getFuncFurnitureWithKeyForDB");
    return nullptr;
  }
  IntPoint GetPosFirstFurniture(int /*kind*/) const {
    notBuilt("CFurnitureMng::GetPosFirstFurniture");
    return {};
  }

  /// Marks the first free piece of that kind as collecting the job's gold; false when there is none.
  bool setCollectForFurniture(int /*kind*/, int /*job*/, int /*gold*/) {
    notBuilt("CFurnitureMng::setCollectForFurniture");
    return false;
  }
  bool clearCollectForFurniture(int /*kind*/, int /*job*/) {
    notBuilt("CFurnitureMng::clearCollectForFurniture");
    return false;
  }
  void ClearFuncFuniCnt() { notBuilt("CFurnitureMng::ClearFuncFuniCnt"); }
  void MakeFuncFuniCnt() { notBuilt("CFurnitureMng::MakeFuncFuniCnt"); }
  void setFunctionalList(int /*kind*/, const std::vector<FunctionalFurniture>& /*list*/) {
    notBuilt("CFurnitureMng::setFunctionalList");
  }
};
