#include "src/data/DecoPop.h"
#include "src/data/Shop.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/inventories/LicenseMtrlInven.h"
#include "src/data/inventories/WorkInven.h"
#include "src/data/inventories/ZupSendDataLicenseMtrl.h"
#include "src/data/inventories/workRequests.h"
#include "src/data/tables/Levels.h"
#include "src/data/tables/Materials.h"
#include "src/data/tables/Staff.h"
#include "src/features/commerce/mysteryBoxes/ZupSendDataMagicBox.h"
#include "src/features/commerce/offers/ZupSendDataEvent.h"
#include "src/features/licence/beautyProducts/ZupSendDataBeautyProducts.h"
#include "src/features/licence/learning/ZupSendDataLicense.h"
#include "src/features/licence/work/ZupSendDataStyleBook.h"
#include "src/features/staff/ZupSendDataClerk.h"
#include "src/features/staff/hiring/ZupSendEmployees.h"
#include "src/play/ActivitySave.h"
#include "src/play/ZupSendDataPlay.h"
#include "tests/game/SandboxShop.h"

namespace {

using Fault = GameServer::Fault;

class ShopReplies : public SandboxShop {
 protected:
  ShopReplies() {
    enter();
    waitUntilPlaying();
    waitForReplies();
    ZupSendDataClerk::callClerkList();
    waitForReplies();
    if (Shop::shown().clerks.size() > 1) clerk = Shop::shown().clerks[1].id;
    finishWork();
  }

  /// Finishes the work that the clerk has from the start.
  void finishWork() {
    const WorkData* work = WorkInven::getInstance()->work_get_live(clerk);
    if (!work) return;
    const int number = work->nWorkID;
    ZupSendDataStyleBook::callWorkDoneInstant(number, 1);
    for (const int place : {0, 3}) ZupSendDataStyleBook::callWorkCollect(number, {place});
    waitForReplies();
  }

  void reachLevel(int level) {
    while (player.getM_level() < level) {
      const int missing =
          LevelDataManager::getInstance()->getItemByLevel(player.getM_level())->expMAX - player.getM_Exp();
      ZupSendDataUser::callSaveActivityArray(0, missing, 0, 0, true);
      player.addEXP(missing);
      waitForReplies();
    }
  }

  std::string describePossessions() const {
    std::string all = "gold " + std::to_string(player.getM_gold()) + " cash " + std::to_string(player.getM_cash()) +
                      " hearts " + std::to_string(player.hearts) + " keys " + std::to_string(player.goldKeys) +
                      " products " + std::to_string(player.beautyProducts) + " drops " +
                      std::to_string(player.guaranteedMaterials.size()) + " licences";
    std::map<int, int> licences, materials;
    for (const auto* own : LicenseInven::getInstance()->getList()) licences[own->number] = own->level;
    for (const auto* own : LicenseMtrlInven::getInstance()->getList()) materials[own->number] = own->amount;
    for (const auto& [number, level] : licences) all += " " + std::to_string(number) + ":" + std::to_string(level);
    all += " materials";
    for (const auto& [number, count] : materials) all += " " + std::to_string(number) + ":" + std::to_string(count);
    const WorkData* work = WorkInven::getInstance()->work_get_live(clerk);
    return all + (work ? " work " + std::to_string(work->nWorkCount) + (work->isDone() ? " done" : "") : "");
  }

  int clerk = 0;  // the first clerk after the shop master
};

const LicenseData& licence(int number) { return *LicenseManager::getInstance()->getItemByID(number); }

TEST_F(ShopReplies, GameAndServerAgreeOnThePlayersPossessions) {
  const std::pair<const char*, std::function<void()>> steps[] = {
      {"setgoldkey", [] { ZupSendDataMagicBox::callSetMagicBox(); }},
      {"licenselearn", [] { ZupSendDataLicense::callLicenseLearn(licence(2), MSG_LEARN_LC_SHOP); }},
      {"licenselevelup", [] { ZupSendDataLicense::callLicenseLevelup(licence(1)); }},
      {"licensematerialbuy",
       [] {
         ZupSendDataLicenseMtrl::callLicenseMtrlBuy({{1}, {9}});
       }},
      {"myclerkhire", [] { ZupSendEmployees::callDataEmployees(*NpcManager::getInstance()->getItemByNpcID(3), 0); }},
      {"workset", [this] { ZupSendDataStyleBook::callDataStyleBookOrder(licence(1), clerk, 0); }},
      {"workdoneinstant",
       [this] {
         ZupSendDataStyleBook::callWorkDoneInstant(WorkInven::getInstance()->work_get_live(clerk)->nWorkID, 1);
       }},
      {"bmorder",
       [] {
         ZupSendDataBeautyProducts::callDataBeautyProductsOrder(
             1, *BeautyMtrlManager::getInstance()->getItemByBpMtrl(20));
       }},
      {"addmagicbox", [] { ZupSendDataMagicBox::callBuyMagicBox(1, 3, 3); }},
      {"fvisit",
       [this] {
         openShopOf(friendMemberNo);
         openShopOf(playerMemberNo);
       }},
  };
  ZupSendDataUser::callGiftCashReceive();  // otherwise friends' presents would come with the first visit
  waitForReplies();
  for (const auto& [mode, send] : steps) {
    SCOPED_TRACE(mode);
    const std::string before = describePossessions();
    server.setFault(mode, {Fault::refused});
    send();
    waitForReplies();
    EXPECT_EQ(describePossessions(), before);
    send();
    waitForReplies();
    EXPECT_NE(describePossessions(), before);
  }
  const std::string after = describePossessions();
  openShopOf(friendMemberNo);
  openShopOf(playerMemberNo);
  EXPECT_EQ(describePossessions(), after) << "a visit must not change what the player has";
  player.setVisitFriendList({{1, "", "somebody"}});
  returnToTitle();
  enter();
  ASSERT_TRUE(waitUntilPlaying());
  waitForReplies();
  EXPECT_EQ(describePossessions(), after);
  for (const auto& visitor : player.visitFriendList)
    EXPECT_NE(visitor.name, "somebody") << "visitors from another player's session must be gone";
}

TEST_F(ShopReplies, VisitingAFriendDoesNotDuplicateWork) {
  const auto countRunningWork = [] { return WorkInven::getInstance()->work_get_LicenseList().size(); };
  const size_t before = countRunningWork();
  ZupSendDataStyleBook::callDataStyleBookOrder(licence(1), clerk, 0);
  waitForReplies();
  ASSERT_EQ(countRunningWork(), before + 1);
  openShopOf(friendMemberNo);
  openShopOf(playerMemberNo);
  EXPECT_EQ(countRunningWork(), before + 1);
}

TEST_F(ShopReplies, ServerPaysForWorkAsSoonAsTheGameShowsItDone) {
  DecoPop::points().furniture = 100'000;  // customers come as often as possible
  reachLevel(8);
  ZupSendDataStyleBook::callDataStyleBookOrder(licence(1), clerk, 0);
  waitForReplies();
  const WorkData* work = WorkInven::getInstance()->work_get_live(clerk);
  ASSERT_TRUE(work);
  serverNow += work->unitTime * work->nWorkCount;
  reachLevel(9);  // from this level on, customers take longer
  for (const int place : {0, 3}) ZupSendDataStyleBook::callWorkCollect(work->nWorkID, {place});
  waitForReplies();
  EXPECT_TRUE(fileOnServer()["work"].empty());
}

}  // namespace
