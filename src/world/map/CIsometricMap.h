#pragma once

#include <vector>

#include "engine/Geometry.h"
#include "src/app/NotBuilt.h"

class GameScene;
class Node;

/// The shop's staggered map: its tiles, walls and doors.
class CIsometricMap {
 public:
  static CIsometricMap* sharedMap() {
    static CIsometricMap map;
    return &map;
  }

  /// A map of that many tiles, for the play scene's map layer.
  void init(GameScene* /*play*/, int /*width*/, int /*height*/, float /*tileWidth*/, float /*tileHeight*/) {
    notBuilt("CIsometricMap::init");
  }
  /// Forgets the shop: its tiles, its furniture and their sprites.
  void clearShop() { notBuilt("CIsometricMap::clearShop"); }
  void MapDataLoad(int /*city*/) { notBuilt("CIsometricMap::MapDataLoad"); }
  void MapDataLoadForVisitFriend(int /*city*/) { notBuilt("CIsometricMap::MapDataLoadForVisitFriend"); }
  void defaultResourceDownload() { notBuilt("CIsometricMap::defaultResourceDownload"); }
  void initBasicUsershop() { notBuilt("CIsometricMap::initBasicUsershop"); }
  void setCheckTile(int /*shopLevel*/) { notBuilt("CIsometricMap::setCheckTile"); }
  void checkCityType(int /*level*/) { notBuilt("CIsometricMap::checkCityType"); }
  void SetScreenPosWithPosX(float /*x*/, float /*y*/) { notBuilt("CIsometricMap::SetScreenPosWithPosX"); }
  void loadTile(int /*type*/) { notBuilt("CIsometricMap::loadTile"); }
  void loadFurnitureDownloadResource(int /*kind*/, int /*id*/, int /*image*/, int /*size*/, bool /*flag*/) {
    notBuilt("CIsometricMap::loadFurnitureDownloadResource");
  }
  void setTileAll(int /*item*/) { notBuilt("CIsometricMap::setTileAll"); }
  void setWallAll(int /*item*/) { notBuilt("CIsometricMap::setWallAll"); }
  std::vector<int> getDoorsObjectID() const {
    notBuilt("CIsometricMap::getDoorsObjectID");
    return {};
  }
  bool isRealShopTile(int /*x*/, int /*y*/) const {
    notBuilt("CIsometricMap::isRealShopTile");
    return false;
  }
  int getTileArrayElement(int /*x*/, int /*y*/) const {
    notBuilt("CIsometricMap::getTileArrayElement");
    return 0;
  }
  /// On the map's layer.
  Point getTilePoint(int /*x*/, int /*y*/) const {
    notBuilt("CIsometricMap::getTilePoint");
    return {};
  }
  Point GetRealPositionWithMapObject(const Node* /*object*/) const {
    notBuilt("CIsometricMap::GetRealPositionWithMapObject");
    return {};
  }
};
