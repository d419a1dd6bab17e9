#include "src/data/tables/Staff.h"
#include "src/app/ZupUtility.h"
#include "src/data/Account.h"
#include "src/data/Shop.h"
#include "src/data/ZupGameData.h"
#include "src/data/tables/Levels.h"
#include "src/features/staff/hiring/PopupNotice.h"
#include "src/features/staff/hiring/hiringMessages.h"
#include "src/ui/Screen.h"
#include "tools/screens/Show.h"

namespace {

Clerk clerkOf(const NpcData& npc, int job) {
  Clerk clerk;
  clerk.id = 100 + npc.npc_id;
  clerk.npc = npc.npc_id;
  clerk.name = npc.nickname;
  clerk.gender = npc.gender;
  clerk.job = job;
  for (size_t kind = 0; kind < npc.npc_cloth.size(); ++kind)
    if (npc.npc_cloth[kind] > 0) clerk.clothes.emplace_back(static_cast<int>(kind), npc.npc_cloth[kind]);
  clerk.isTemporary = npc.kind;
  if (npc.kind) clerk.hiredUntil = "270103183000";
  return clerk;
}

/// Employs everybody whom the level allows. All jobs occur, and some clerks have no job yet.
void employ(int level) {
  constexpr int jobs[] = {people::hairStylist, people::nailArtist, people::makeupArtist, people::therapist};
  player().serverSeconds = ZupUtility::calcTotalSec("270101120000");
  Shop& shop = Shop::shown();
  shop.clerks.clear();
  shop.idleClerks.clear();
  const auto most = static_cast<size_t>(LevelCapManager::getInstance()->getItemByLevel(level)->Npc);
  for (const NpcData* npc : NpcManager::getInstance()->getSortList()) {
    if (npc->npc_id < 0) shop.clerks.push_back(clerkOf(*npc, people::shopClerk));
    else if (npc->levelcap > level || shop.clerks.size() > most) continue;
    else if (npc->npc_id == 3 || npc->npc_id == 15) shop.idleClerks.push_back(clerkOf(*npc, people::noJob));
    else if (!npc->kind) shop.clerks.push_back(clerkOf(*npc, jobs[shop.clerks.size() % 4]));
  }
  const NpcData& angel = *NpcManager::getInstance()->getItemByNpcID(14);
  if (level >= angel.levelcap) shop.clerks.back() = clerkOf(angel, people::hairStylist);
}

const Show staff("staff", [](ShowRoom& room) {
  Account::current().nickname = "프리즈멜";
  for (const int level : {1, 12, 30, 60}) {
    room.be(level);
    employ(level);
    const std::string who = (level < 10 ? "0" : "") + std::to_string(level) + "-";
    for (const bool onlySpecial : {false, true}) {
      Screen::open(inFront::staff, {onlySpecial});
      room.picture(who + (onlySpecial ? "special" : "all"));
      for (const char* part : {"-further", "-end"}) {
        room.stage.drag({440, 130}, {60, 130}, 0.6);
        room.picture(who + (onlySpecial ? "special" : "all") + part, 2);
      }
      room.clear();
    }
  }
});

const Show details("staff-details", [](ShowRoom& room) {
  room.be(12);
  player().setGold(1'234'567'890);
  Account::current().nickname = "반짝반짝 빛나는 프리즈멜";
  employ(12);
  Screen::open(inFront::staff);
  room.picture("shop-master");
  constexpr Point jobLine{193, 66}, body{220, 112}, sorting{190, 302}, clock{109, 190}, ok{240, 96};
  room.stage.tap(jobLine);
  room.picture("jobs", 0.5);
  room.stage.tap(body);
  room.picture("level", 0.5);
  room.stage.run(5);
  room.stage.tap(sorting);
  room.picture("sorting", 0.5);
  PopupNotice::open();
  room.picture("full");
  room.stage.tap(ok);
  room.stage.run(0.5);
  room.clear();

  Screen::open(inFront::staff, {1});
  room.picture("special");
  room.stage.tap(clock);
  room.picture("left-time", 0.5);
  hiringMessages::askToBuy(*NpcManager::getInstance()->getItemByNpcID(16), 0);
  room.picture("buy");
  room.clear();
});

}  // namespace
