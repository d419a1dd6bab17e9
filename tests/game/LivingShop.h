#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/Clock.h"
#include "src/app/ZupUtility.h"
#include "src/data/ZupRuleData.h"
#include "src/data/inventories/WorkInven.h"
#include "src/data/tables/Licences.h"
#include "src/play/guests/Guests.h"
#include "src/world/furniture/CFurnitureData.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/map/shopSize.h"
#include "src/world/people/GCharacterManager.h"
#include "src/world/people/Minds.h"
#include "tests/game/EmptyShop.h"
#include "tests/game/Tables.h"

/// A shop without a server, whose people live as fast as they can think:
///
///   open(10, {{9, 28, 3004, furniture::door}, ...});
///   employ(people::hairStylist, licenceOf(people::cut));
///   live(60 * 60);
class LivingShop : public EmptyShop {
 public:
  struct Piece {
    int x, y, type, kind;
    int direction = 0;
  };

 protected:
  LivingShop() {
    loadSampleTables();
    ZupRuleData::sharedData()->initData();
  }

  void open(int size, const std::vector<Piece>& pieces) {
    player.shopSize = size;
    Shop::shown() = {};
    std::vector<CFurnitureMng::FunctionalFurniture> cabinets;
    for (const Piece& piece : pieces) {
      Shop::shown().pieces.push_back({piece.x, piece.y, piece.type, piece.kind, CFurnitureData::getItemSize(piece.type),
                                      0, piece.direction});
      if (piece.kind == furniture::cabinet)
        cabinets.push_back({static_cast<int>(cabinets.size()) + 1, piece.type, piece.kind, {piece.x, piece.y}, {}});
    }
    CFurnitureMng::sharedMng()->setFunctionalList(furniture::cabinet, cabinets);
    map.clearShop();
    map.setCheckTile(getShopLevelWithShopSize(size));
    map.MapDataLoad(0);
    map.ShopTileSetting({});
    map.placeFurniture(Shop::shown().pieces);
    map.setShopEdgeTileWithLevel(getShopLevelWithShopSize(size), true);
  }

  static const LicenseData* licenceOf(int kind) {
    for (const LicenseData* licence : LicenseManager::getInstance()->getList())
      if (licence->Kind == kind && licence->Sex != people::man) return licence;
    return nullptr;
  }

  /// With work for years.
  void employ(int job, const LicenseData* licence) {
    const int id = static_cast<int>(Shop::shown().clerks.size()) + 1;
    Clerk& clerk = Shop::shown().clerks.emplace_back();
    clerk.id = clerk.npc = id;
    clerk.name = "점원" + std::to_string(id);
    clerk.job = job;
    if (!licence) return;
    WorkData work;
    work.nWorkID = work.nClerkID = id;
    work.nLicenseID = licence->LicenseNum;
    work.nWorkCount = 1'000'000;
    work.strStartTime = "261223120000";
    WorkInven::getInstance()->work_add(work);
  }

  static constexpr int stepsASecond = 15;
  /// A step of everybody's.
  void step() {
    constexpr float seconds = 1.f / stepsASecond;
    gameClock::advance(seconds);
    guests.addPlayerByTimer(seconds);
    everybody.updateAniFrame(seconds);
    guests.characterDelete();
    Ref::endFrame();
  }

  CIsometricMap& map = *CIsometricMap::sharedMap();
  GCharacterManager& everybody = *GCharacterManager::sharedManager();
  Guests& guests = *play->guests();
};
