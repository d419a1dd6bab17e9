#include "tests/SampleShop.h"

#include <algorithm>
#include <filesystem>
#include <string>
#include <utility>

#include "engine/Clock.h"
#include "engine/Files.h"
#include "sandbox/game/ShopProperties.h"
#include "sandbox/game/Tables.h"
#include "src/app/paths.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupRuleData.h"
#include "src/data/cZupPlistManager.h"
#include "src/data/inventories/WorkInven.h"
#include "src/data/tables/Staff.h"
#include "src/platform/cPatchManager.h"
#include "src/play/shopReply.h"
#include "src/world/furniture/CFurnitureData.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/people/Shadows.h"

void installResources(Stage& stage) {
  const std::string resources = files::toDiskPath(PATH_ANDROID_RESOURCE_NOS), samples = SAMPLE_RESOURCES;
  constexpr auto recursive = std::filesystem::copy_options::recursive;
  std::filesystem::create_directories(resources);
  std::filesystem::copy(samples + "/patch_new", resources, recursive);
  std::filesystem::copy(samples + "/patch", resources + "/patch", recursive);
  cPatchManager* patcher = cPatchManager::GetInstance();
  patcher->changeState(cPatchManager::ePatchState_Download_FileList);
  stage.waitFor([=] { return patcher->getCRC("/Notice", "notice_01.png") != 0; });
  cZupPlistManager::GetInstance()->loadAllPlistFiles();
}

SampleShop::SampleShop(Stage& stage) : play(new GameScene) {
  ZupRuleData::sharedData()->initData();
  auto* map = new Layer;
  map->setScale(GameScene::startMapScale);
  map->addChild(new Layer, 30, PlayStage::objectLayerTag);
  map->addChild(new Shadows, 29);
  stage.scene().addChild(map, 1, PlayStage::mapLayerTag);
  stage.scene().addChild(play, 3, PlayStage::stageTag);
  play->setGamePopupState(inFront::shop);
}

void SampleShop::furnish(int size, const std::vector<Piece>& pieces) {
  Shop::shown() = {};
  for (const auto& [x, y, type, kind, direction] : pieces)
    Shop::shown().furniturePieces.push_back({x, y, type, kind, CFurnitureData::getItemSize(type), 0, direction});
  storeServerData(size);
  CIsometricMap::sharedMap()->show(Shop::shown(), size);
}

void SampleShop::furnish(int size, int level) {
  storeShopData(size, level);
  CIsometricMap::sharedMap()->show(Shop::shown(), size);
}

void SampleShop::storeShopData(int size, int level) {
  const Json::Value shop = createFurnishedShop({size, level, false}, Tables(SAMPLE_RESOURCES "/patch_new/Plist"), 0);
  Shop::shown() = {};
  Shop::shown().tiles = shopReply::readTiles(shop["tmap"].asString());
  Shop::shown().furniturePieces = shopReply::readFurniture(shop["fmap"].asString());
  storeServerData(size);
}

void SampleShop::storeServerData(int size) {
  Shop::shown().areClerksLoaded = true;
  player().shopSize = size;
  auto& functionalList = CFurnitureMng::sharedMng()->cabinetAndStandRecords;
  functionalList.clear();
  for (const FurnitureRecord& piece : Shop::shown().furniturePieces)
    if (piece.kind == furniture::cabinet || piece.kind == furniture::salesStand)
      functionalList.push_back(
          {.key = int(functionalList.size()) + 1, .kind = piece.kind, .tile = {piece.x, piece.y}});
}

const LicenseData* SampleShop::licenceOf(int kind) {
  const auto& all = LicenseManager::getInstance()->getList();
  const auto licence = std::ranges::find_if(
      all, [&](const LicenseData* row) { return row->Kind == kind && row->customerGender != people::man; });
  return licence == all.end() ? nullptr : *licence;
}

void SampleShop::employ(int job, const LicenseData* licence) {
  const int id = static_cast<int>(Shop::shown().clerks.size()) + 1;
  const auto& npcs = NpcManager::getInstance()->getList();
  const NpcData& npc = *npcs[static_cast<size_t>(id) % npcs.size()];
  Clerk& clerk = Shop::shown().clerks.emplace_back();
  clerk.id = clerk.npcId = id;
  clerk.name = npc.nickname;
  clerk.gender = npc.gender;
  clerk.job = job;
  for (size_t kind = 0; kind < npc.clothes.size(); ++kind)
    if (npc.clothes[kind] > 0) clerk.clothes.push_back({static_cast<int>(kind), npc.clothes[kind]});
  if (!licence) return;
  WorkData work;
  work.nWorkID = work.nClerkID = id;
  work.nLicenseID = licence->LicenseNum;
  work.nWorkCount = 1'000'000;
  work.strStartTime = "261223120000";
  WorkInven::getInstance()->work_add(work);
}

void SampleShop::employEverybody() {
  using namespace people;
  constexpr std::pair<int, int> staff[] = {
      {cut, hairStylist},   {perm, hairStylist},  {dye, hairStylist},    {nail, nailArtist}, {makeup, makeupArtist},
      {massage, therapist}, {tanning, therapist}, {footcare, therapist}, {spa, therapist},   {henna, therapist}};
  employ(shopMasterJob, nullptr);
  for (const auto& [licence, job] : staff)
    for (int i = 0; i < 2; ++i) employ(job, licenceOf(licence));
}

void SampleShop::open() {
  shopPeople.processForAllClerkCreate();
  shopPeople.addPlayersInShop();
}

void SampleShop::step() {
  constexpr float seconds = 1.f / stepsASecond;
  gameClock::advance(seconds);
  shopPeople.addPlayerByTimer(seconds);
  characters.updateAniFrame(seconds);
  shopPeople.characterDelete();
  Ref::destroyUnheldObjects();
}
