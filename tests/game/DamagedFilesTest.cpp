#include <filesystem>

#include "engine/Zip.h"
#include "src/app/paths.h"
#include "src/data/Shop.h"
#include "src/data/tables/Boxes.h"
#include "src/data/tables/Collections.h"
#include "src/features/commerce/mysteryBoxes/GameSceneMysteryBoxItem.h"
#include "src/features/commerce/offers/PopupDailySale.h"
#include "src/features/decorating/GameSceneDeco.h"
#include "src/features/decorating/UIDecoShop.h"
#include "src/features/social/finding/UIFriendAddReward.h"
#include "src/play/balloons/CIconCollectingMng.h"
#include "src/play/balloons/CIconFurnitureStandMng.h"
#include "src/play/callIfOpen.h"
#include "src/play/cleaning/CleaningController.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/play/hud/HudFriends.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/popups.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/people/GCharacterManager.h"
#include "tests/game/SandboxShop.h"

namespace {

constexpr char tinyPicture[] = "/tiny.png";

/// How files on a device may be damaged after a bad download.
struct Damage {
  const char* name;
  const char* files;  // part of the names of the files that are damaged
  /// Returns the damaged content of a file.
  std::string (*damage)(const std::string& whole);
};

std::string emptied(const std::string&) { return ""; }
std::string cutOff(const std::string& whole) { return whole.substr(0, whole.size() / 2); }
std::string withoutElements(const std::string&) { return "<scene width=\"960\" height=\"640\"></scene>"; }
std::string withoutRows(const std::string&) { return "<plist><array></array></plist>"; }
/// Replaces every third number of a table by an absurd one.
std::string withAbsurdNumbers(const std::string& whole) {
  constexpr std::string_view before = "<string>";
  constexpr std::array absurd{"-1", "0", "2147483647", "99999", "-2147483648"};
  std::string text;
  size_t from = 0, changed = 0;
  for (size_t at = whole.find(before); at != std::string::npos; at = whole.find(before, from)) {
    at += before.size();
    text += whole.substr(from, at - from);
    from = std::min(whole.find('<', at), whole.size());
    const std::string value = whole.substr(at, from - at);
    const bool isNumber = !value.empty() && value.find_first_not_of("0123456789") == std::string::npos;
    text += isNumber && ++changed % 3 == 0 ? absurd[changed / 3 % absurd.size()] : value;
  }
  return text + whole.substr(from);
}
std::string replacedByTinyPicture(const std::string&) { return *files::read(tinyPicture); }

class DamagedFiles : public SandboxShop, public testing::WithParamInterface<Damage> {
 protected:
  void SetUp() override {
    constexpr int experienced = 12;
    server.setStartLevel(experienced);
    Pixels(2, 2, {255, 0, 0}).savePng(files::toDiskPath(tinyPicture));
    damagePackage();  // first, because the game reads each script and table only once
    damageDevice();
    cZupPlistManager::GetInstance()->loadAllPlistFiles();
    enter();
    ASSERT_TRUE(waitUntilPlaying());
    waitForReplies();
    before = fileOnServer();
    returnToTitle();
    damageDevice();
    cZupPlistManager::GetInstance()->loadAllPlistFiles();
  }

  void damagePackage() const {
    constexpr std::string_view folder = "assets/Resources/";
    const auto package = ZipArchive::open(SAMPLE_PACKAGE);
    for (const ZipArchive::Entry& entry : package->entries()) {
      if (!entry.name.starts_with(folder) || entry.name.find(GetParam().files) == std::string::npos) continue;
      const std::string name = entry.name.substr(folder.size());
      if (const auto whole = files::read(name)) files::write(PATH_ANDROID_RESOURCE + name, GetParam().damage(*whole));
    }
  }
  /// Damages the files that the patcher has downloaded.
  void damageDevice() const {
    const std::string root = files::toDiskPath("");
    std::vector<std::string> found;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(files::toDiskPath(PATH_ANDROID_RESOURCE)))
      if (entry.is_regular_file() && entry.path().string().find(GetParam().files) != std::string::npos)
        found.push_back(entry.path().string().substr(root.size()));
    for (const std::string& name : found) files::write(name, GetParam().damage(*files::read(name)));
  }

  void openEverything() {
    GameSceneUI& hud = *play->getGameUI();
    for (const auto menu : {PlayState::mainMenu, PlayState::decorationMenu, PlayState::licenceMenu}) {
      hud.openMenu(menu);
      stage.run(0.5);
    }
    hud.closeMenu();
    for (int service = 1; service <= 3; ++service) hud.showPlayInfoUI(service);
    hud.showShopClassInfoUI();
    for (const auto& piece : CFurnitureMng::sharedMng()->getM_furnitureObjectIDList())
      if (piece->getKind() == furniture::salesStand) CIconFurnitureStandMng::sharedMng()->changeVisiblility(*piece);
    for (const Clerk& clerk : Shop::shown().clerks) CIconCollectingMng::sharedMng()->ActiveIconCollecting(clerk.id);
    play->cleaningController()->startCleaningMode();
    stage.run(1);
    for (int tab = 0; tab < 6; ++tab) {
      Screen::open(inFront::furnitureShop, {tab});
      stage.run(0.3);
      if (UIDecoShop* shop = findScreen<UIDecoShop>()) shop->BackToGamePlay();
      UIDecoShop::removeInfoForLastState();
      stage.run(0.3);
    }
    if (GameSceneDeco::current()) GameSceneDeco::current()->exitDecoMode();
    openOffers();
    openStylesAndStaff();
    openFriends();
    waitForReplies();
    for (const int state : {inFront::beautyProducts, inFront::wingsShop, inFront::mysteryShop})
      openAndClose([=] { Screen::open(state); });
    for (int shop = 0; shop < 3; ++shop)
      for (const BoxListData* box : BoxListDataManager::getInstance()->getBoxList(shop))
        openAndClose([=] { openMysteryBoxScreen(*box); });
    for (const CollectData* collection : CollectDataManager::getInstance()->getList())
      openAndClose([=] { Screen::open(inFront::collections, {collection->num}); });
  }

  void openFriends() {
    openAndClose([] { UIFriendAddReward::open(UIFriendAddReward::friends); });
    openAndClose([] { Screen::open(inFront::friendSearch); });
    callIfOpen(&HudFriends::showFriendList);
    stage.run(0.3);
    callIfOpen(&HudFriends::BackToGameFromFriendList, true);
  }
  /// Opens a screen or message, and then closes everything that covers the shop.
  void openAndClose(const std::function<void()>& open) {
    open();
    stage.run(0.3);
    for (int frames = 0; frames < 9 && !PlayState::current().isShopInFront(); ++frames) {
      popups::closeAll();
      if (auto* screen = play->childByTag<ZupBaseLayer>(PlayState::current().screenInFront)) screen->BackToGamePlay();
      stage.frame();
    }
    EXPECT_TRUE(PlayState::current().isShopInFront());
  }
  void openStylesAndStaff() {
    for (const int state : {inFront::licences, inFront::beautyMagazine, inFront::staff, inFront::shopClasses})
      openAndClose([=] { Screen::open(state, {1}); });
    openAndClose([] { Screen::open(inFront::partTimeJobs, {1, -1}); });
    for (size_t i = 0; i < Shop::shown().clerks.size(); ++i) {
      openAndClose([=] { Screen::open(inFront::clerkDress, {static_cast<int>(i)}); });
      openAndClose([&, clerk = Shop::shown().clerks[i]] {
        Screen::open(inFront::styleBook, {clerk.id, clerk.job});
        constexpr Point firstCard{156, 130}, firstChoice{134, 190};
        for (const Point tap : {firstCard, firstChoice}) {
          stage.run(0.6);
          stage.tap(tap);
        }
        stage.run(2);
      });
    }
    const auto& people = GCharacterManager::sharedManager()->getM_charInstance();
    if (!people.empty())
      openAndClose([&] { Screen::open(inFront::styleAdvice, {people.front()->m_chaIndex, people::woman}); });
  }
  /// Opens all offers of cash, of gold, and of what they buy.
  void openOffers() {
    constexpr int shopCount = 8, saleCount = 3;
    for (int kind = 0; kind < shopCount; ++kind) openAndClose([=] { Screen::open(inFront::cashShop, {kind}); });
    for (int item = 1; item <= saleCount; ++item) openAndClose([=] { onStartDailySale(item); });
    for (const int offer : {inFront::monthSale, inFront::firstPurchase}) openAndClose([=] { Screen::open(offer); });
  }

  Json::Value before;
};

TEST_P(DamagedFiles, DoNotChangeWhatThePlayerOwns) {
  enter();
  ASSERT_TRUE(waitUntilPlaying());
  waitForReplies();
  openEverything();
  openShopOf(friendMemberNo);
  stage.run(0.5);
  Screen::open(inFront::clothesOrder);
  stage.run(0.5);
  openShopOf(playerMemberNo);
  openEverything();
  const Json::Value after = fileOnServer();
  for (const char* part : {"furniture", "materials", "shopsize"}) EXPECT_EQ(after[part], before[part]);
  EXPECT_EQ(after["fitem"].size(), before["fitem"].size());
  EXPECT_GE(after["fmap"].asString().size() + 50, before["fmap"].asString().size());
}

INSTANTIATE_TEST_SUITE_P(Device, DamagedFiles,
                         testing::Values(Damage{"EmptyScripts", ".xml", emptied},
                                         Damage{"CutScripts", ".xml", cutOff},
                                         Damage{"ScriptsWithoutElements", ".xml", withoutElements},
                                         Damage{"EmptyPictures", ".png", emptied},
                                         Damage{"TinyPictures", ".png", replacedByTinyPicture},
                                         Damage{"EmptyLevelLimits", "levelCap.plist", withoutRows},
                                         Damage{"EmptyShopExtensions", "ShopExtendTable.plist", withoutRows},
                                         Damage{"EmptyRules", "gameData.plist", withoutRows},
                                         Damage{"EmptyCatalogue", "ShopItems.plist", withoutRows},
                                         Damage{"EmptyTables", ".plist", withoutRows},
                                         Damage{"LicencesWithAbsurdNumbers", "license", withAbsurdNumbers},
                                         Damage{"TablesWithAbsurdNumbers", ".plist", withAbsurdNumbers}),
                         [](const auto& info) { return std::string(info.param.name); });

}  // namespace
