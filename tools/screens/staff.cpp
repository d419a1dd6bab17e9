#include "src/data/tables/Staff.h"
#include "src/app/ZupUtility.h"
#include "src/data/Account.h"
#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/data/tables/Levels.h"
#include "src/features/staff/hiring/PopupNotice.h"
#include "src/features/staff/hiring/hiringMessages.h"
#include "src/ui/Screen.h"
#include "tools/screens/Gallery.h"

namespace {

Clerk clerkOf(const NpcData& npc, int job) {
  Clerk clerk;
  clerk.id = 100 + npc.npc_id;
  clerk.npcId = npc.npc_id;
  clerk.name = npc.nickname;
  clerk.gender = npc.gender;
  clerk.job = job;
  for (size_t kind = 0; kind < npc.clothes.size(); ++kind)
    if (npc.clothes[kind] > 0) clerk.clothes.emplace_back(static_cast<int>(kind), npc.clothes[kind]);
  clerk.isTemporary = npc.kind;
  if (npc.kind) clerk.hiredUntil = "270103183000";
  return clerk;
}

/// Employs everybody whom the level allows. All jobs occur, and some clerks have no job yet.
void employStaff(int level) {
  constexpr int jobs[] = {people::hairStylist, people::nailArtist, people::makeupArtist, people::therapist};
  player().serverSeconds = ZupUtility::calcTotalSec("270101120000");
  Shop& shop = Shop::shown();
  shop.clerks.clear();
  shop.idleClerks.clear();
  const auto maxClerks = static_cast<size_t>(LevelCapManager::getInstance()->getItemByLevel(level)->Npc);
  for (const NpcData* npc : NpcManager::getInstance()->getSortList()) {
    if (npc->npc_id < 0) shop.clerks.push_back(clerkOf(*npc, people::shopMasterJob));
    else if (npc->levelcap > level || shop.clerks.size() > maxClerks) continue;
    else if (npc->npc_id == 3 || npc->npc_id == 15) shop.idleClerks.push_back(clerkOf(*npc, people::noJob));
    else if (!npc->kind) shop.clerks.push_back(clerkOf(*npc, jobs[shop.clerks.size() % 4]));
  }
  const NpcData& angel = *NpcManager::getInstance()->getItemByNpcID(14);
  if (level >= angel.levelcap) shop.clerks.back() = clerkOf(angel, people::hairStylist);
}

const GallerySection staff("staff", [](Gallery& gallery) {
  Account::current().nickname = "프리즈멜";
  for (const int level : {1, 12, 30, 60}) {
    gallery.prepareShop(level);
    employStaff(level);
    const std::string namePrefix = twoDigits(level) + "-";
    for (const bool onlySpecial : {false, true}) {
      Screen::open(inFront::staff, {onlySpecial});
      gallery.savePicture(namePrefix + (onlySpecial ? "special" : "all"));
      for (const char* part : {"-further", "-end"}) {
        gallery.stage.drag({440, 130}, {60, 130}, 0.6);
        gallery.savePicture(namePrefix + (onlySpecial ? "special" : "all") + part, 2);
      }
      gallery.closeScreens();
    }
  }
});

const GallerySection details("staff-details", [](Gallery& gallery) {
  gallery.prepareShop(12);
  player().setGold(1'234'567'890);
  Account::current().nickname = "반짝반짝 빛나는 프리즈멜";
  employStaff(12);
  Screen::open(inFront::staff);
  gallery.savePicture("shop-master");
  constexpr Point jobLine{193, 66}, body{220, 112}, sorting{190, 302}, clock{109, 190}, ok{240, 96};
  gallery.stage.tap(jobLine);
  gallery.savePicture("jobs", 0.5);
  gallery.stage.tap(body);
  gallery.savePicture("level", 0.5);
  gallery.stage.run(5);
  gallery.stage.tap(sorting);
  gallery.savePicture("sorting", 0.5);
  PopupNotice::sayStaffIsFull();
  gallery.savePicture("full");
  gallery.stage.tap(ok);
  gallery.stage.run(0.5);
  gallery.closeScreens();

  Screen::open(inFront::staff, {1});
  gallery.savePicture("special");
  gallery.stage.tap(clock);
  gallery.savePicture("left-time", 0.5);
  hiringMessages::askToBuy(*NpcManager::getInstance()->getItemByNpcID(16), 0);
  gallery.savePicture("buy");
  gallery.closeScreens();
});

}  // namespace
