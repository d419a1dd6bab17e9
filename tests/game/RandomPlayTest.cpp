#include <array>
#include <filesystem>
#include <fstream>
#include <map>
#include <random>

#include "engine/Chance.h"
#include "engine/Clock.h"
#include "engine/Files.h"
#include "src/app/ZupUtility.h"
#include "src/app/paths.h"
#include "src/data/Shop.h"
#include "src/data/inventories/CharacItemsInven.h"
#include "src/data/inventories/FurnitureInven.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/inventories/LicenseMtrlInven.h"
#include "src/features/decorating/GameSceneDeco.h"
#include "src/features/decorating/ShopExtension.h"
#include "src/features/decorating/ZupSendDataItem.h"
#include "src/features/licence/beautyProducts/UIBeautyProducts.h"
#include "src/features/licence/beautyProducts/UIBeautyProductsDP.h"
#include "src/features/licence/work/UIStyleBook.h"
#include "src/launch/AppDelegate.h"
#include "src/play/ActivitySave.h"
#include "src/play/ZupSendDataPlay.h"
#include "src/play/balloons/CCareMng.h"
#include "src/play/balloons/CIconCollectingMng.h"
#include "src/play/callIfOpen.h"
#include "src/play/cleaning/CleaningController.h"
#include "src/play/cleaning/DirtyThing.h"
#include "src/play/effects/EffectManager.h"
#include "src/play/objectsOnMap.h"
#include "src/play/shopReply.h"
#include "src/play/touch/GameSceneTouch.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/NumberedMessage.h"
#include "src/ui/messages/popups.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/people/GCharacterManager.h"
#include "tests/SampleShop.h"
#include "tests/game/SandboxShop.h"
#include "tests/game/isKilled.h"

namespace {

using Fault = GameServer::Fault;

/// A player who does random things. The server often refuses requests, replies late, or its replies get lost. The
/// phone ends the first game while it is in the background. Some hours later the player goes on in another process.
class RandomPlayer : public SandboxShop {
 public:
  RandomPlayer(int seed, bool isSecondGame, const std::filesystem::path& home)
      : SandboxShop(home), seed_(static_cast<uint32_t>(seed)), isSecondGame_(isSecondGame), home_(home) {}

  void TestBody() override {
    startGame();
    for (int i = 0; i < 50 && !HasFailure(); ++i) playOnce();
    SCOPED_TRACE(actionLog_);
    if (HasFailure()) return;
    if (isSecondGame_) compareWithServer();
    else endInBackground();
  }

 private:
  void startGame() {
    constexpr double threeHours = 3 * 60 * 60;  // ends before midnight, because a new day would bring its bonus
    if (isSecondGame_) passTime(threeHours);
    std::filesystem::remove_all(files::toDiskPath(tableFolder));
    installResources(stage);
    chance::setSeed(seed_);
    constexpr int experienced = 12;
    server.setStartLevel(experienced);
    constexpr Wording wordings[] = {Wording::plain, Wording::texts, Wording::doubles};
    server.setWording(wordings[seed_ % std::size(wordings)]);
    repliesGetLost = true;
    platform.init(nullptr);
    platform.setDRXState(ZMPManager::sessionRunning);
    enter();
    ASSERT_TRUE(waitUntilPlaying());
    waitForReplies();
    if (isSecondGame_) checkStoredAmounts();
    clearMessages();
  }

  // Random choices
  size_t number(size_t below) { return dice_() % below; }
  template <class List>
  auto anyOf(const List& list) {
    return list[number(list.size())];
  }
  /// Returns a random piece of that kind, or of any kind if `kind` is negative. Some pieces can't be picked up, such
  /// as the post in the corner, and are left out.
  Furniture* anyPiece(int kind) {
    std::vector<Furniture*> found;
    for (const auto& piece : pieces.getM_furnitureObjectIDList())
      if (piece->isMainFurniture() && map.isRealShopTile(piece->tile()) &&
          (kind < 0 ? piece->getKind() <= furniture::carpet : piece->getKind() == kind))
        found.push_back(piece);
    return found.empty() ? nullptr : anyOf(found);
  }
  IntPoint anyTile() {
    const auto size = static_cast<size_t>(player.shopSize);
    return grid::shopTile(static_cast<int>(number(size)), static_cast<int>(number(size)));
  }

  // Actions of the player
  void passTime(double seconds) {
    serverNow += static_cast<std::time_t>(seconds);
    gameClock::advance(seconds);
  }
  void waitAWhile() {
    passTime(90);
    stage.run(0.2);
  }
  void putInBackground() {
    constexpr double fiveSeconds = 5, quarterOfAnHour = 15 * 60;  // long enough for friends to leave hearts
    AppDelegate game;
    game.onEnteredBackground();
    stage.run(0.2);
    passTime(number(2) ? fiveSeconds : quarterOfAnHour);
    stage.run(0.2);
    game.onReturnedToForeground();
  }
  /// Lets the phone end the game in the background. Sometimes all replies have arrived before. Then the amounts are
  /// written down, because the next game must find them again.
  void endInBackground() {
    if (number(2)) {
      waitForAllReplies();
      const Counts seen = amountsInGame();
      std::ofstream(home_ / "amounts") << seen.at("gold") << ' ' << seen.at("cash") << ' ' << seen.at("heart");
    }
    if (!isChangingScreens() && number(2)) {
      GameSceneDeco::begin();
      moveSomething();
    }
    AppDelegate game;
    game.onEnteredBackground();
    stage.run(0.2);
    saveForNextProcess(home_);
    killThisProcess();
  }
  void checkStoredAmounts() {
    int64_t gold = 0, cash = 0, hearts = 0;
    if (!(std::ifstream(home_ / "amounts") >> gold >> cash >> hearts)) return;
    EXPECT_EQ(player.getM_gold(), gold);
    EXPECT_EQ(player.getM_cash(), cash);
    EXPECT_GE(player.hearts, hearts) << "hearts must not get lost; friends may have brought some";
  }
  void useCabinet() {
    const Furniture* cabinet = anyPiece(furniture::cabinet);
    if (!cabinet) return;
    map.lookAt(cabinet->tile(), 1);
    play->touchHandler()->tapPersonOrFurniture(
        PlayStage::mapLayer()->toWindow().apply(cabinet->picturePosition() + Point{0, 12}));
    waitForReplies();
    if (findScreen<UIStyleBook>()) return chooseStyle();  // the tap has hit a clerk who needs work
    auto* offers = play->childByTag<UIBeautyProducts>(UIBeautyProducts::screenState);
    if (!offers) return;
    stage.run(0.6);
    const int64_t price = BeautyMtrlManager::getInstance()->getList().front()->Gold;
    const bool canOrder = player.getM_gold() >= price && player.beautyProducts < player.getM_BMPlimit();
    if (canOrder) stage.press(*Stage::find<UIBeautyProductsDP>(offers));
    else offers->BackToGamePlay();
    stage.frame();
  }
  void emptyStand() {
    if (const Furniture* stand = anyPiece(furniture::salesStand))
      ZupSendDataItem::callResetCabinet(stand->getKeyForDB());
  }
  void collect() {
    for (const Clerk& clerk : Shop::shown().clerks) CIconCollectingMng::sharedMng()->ActiveIconCollecting(clerk.id);
  }
  void giveWork() {
    for (const auto& person : GCharacterManager::sharedManager()->getM_charInstance())
      if (person->isClerk() && person->isWaitingForWork()) {
        Screen::open(inFront::styleBook, {person->m_clerkId, person->m_workType});
        return chooseStyle();
      }
  }
  void chooseStyle() {
    constexpr Point firstCard{156, 130}, firstChoice{134, 190};
    for (const Point tap : {firstCard, firstChoice}) {
      stage.run(0.6);
      stage.tap(tap);
    }
    stage.run(3);
    if (UIStyleBook* book = findScreen<UIStyleBook>()) book->BackToGamePlay();
  }
  void sweep() {
    const auto& rubbish = play->cleaningController()->rubbish();
    if (rubbish.empty()) return play->cleaningController()->startCleaningMode();
    const Point at = rubbish.front()->position();
    play->cleaningController()->touchCleanEndedWithLocation(PlayStage::mapLayer()->toWindow().apply(at));
    stage.run(0.7);
  }
  static void tapCare(const Node& balloon) {
    CCareMng::sharedMng()->touchEndedWithLocation(balloon.children().front()->middleInWindow());
  }
  void tapFriendsPhotos() {
    for (const auto& photo : objectsOnMap<CCareProfile>()) tapCare(*photo);
    stage.run(1.2);
  }
  void visitNeighbour() {
    openShopOf(friendMemberNo);
    const auto balloons = objectsOnMap<CCareBalloon>();
    if (!balloons.empty()) tapCare(*anyOf(balloons));
    stage.run(1.5);
    openShopOf(playerMemberNo);
  }
  void enlargeShop() {
    const auto offers = ShopExtension::offers();
    if (!offers.empty()) offers.front().onChosen();
    acceptQuestion();
  }
  static void save() { ZupSendDataUser::callSaveActivityToServer(); }

  void closeScreens() {
    for (int i = 0; i < 9 && !PlayState::current().isShopInFront(); ++i) {
      popups::closeAll();
      if (auto* screen = play->childByTag<ZupBaseLayer>(PlayState::current().screenInFront)) screen->BackToGamePlay();
      stage.frame();
    }
  }
  /// Some refusals end the game when their message is closed. Remembers this, and removes the message.
  void checkForEnd() {
    const NumberedMessage* message = NumberedMessages::find(PopupManager::sharedManager()->getCurrentPopupKind());
    if (!message || !message->endsTheGame) return;
    hasEnded_ = true;
    PopupManager::sharedManager()->removeAllPopupWindow();
  }
  void startAgain() {
    returnToTitle();
    enter();
    ASSERT_TRUE(waitUntilPlaying()) << "it must be possible to play on";
    waitForReplies();
  }
  /// Opens a screen about styles or staff, and presses random buttons on it and on everything that opens.
  void browse() {
    const auto clerk = number(Shop::shown().clerks.size());
    const std::vector<std::pair<int, Screen::Arguments>> screens{
        {inFront::licences, {1}},
        {inFront::staff, {}},
        {inFront::beautyMagazine, {}},
        {inFront::clerkDress, {static_cast<int>(clerk)}},
        {inFront::partTimeJobs, {1, -1}},
        {inFront::styleBook, {Shop::shown().clerks[clerk].id, people::hairStylist}}};
    const auto& [state, arguments] = anyOf(screens);
    Screen::open(state, arguments);
    stage.run(0.6);
    for (int i = 0; i < 10 && !PlayState::current().isShopInFront(); ++i) {
      checkForEnd();
      const Node* front = play->childByTag(PlayState::current().screenInFront);
      const auto buttons = front ? Stage::all<cUIButton>(*front) : std::vector<cUIButton*>();
      constexpr size_t width = 480, belowHead = 250;
      if (buttons.empty() || !number(3))
        stage.tap({static_cast<float>(number(width)), static_cast<float>(number(belowHead))});
      else stage.press(*anyOf(buttons));
      stage.run(0.3);
    }
    closeScreens();
    if (player.shownOwnerMemberNo != playerMemberNo)
      openShopOf(playerMemberNo);  // the player has tapped a friend's photo
  }

  // Actions of the player while furnishing the shop
  bool isChangingScreens() const { return player.isSwitchingShop || ZupSendDataUser::isScreenWaitingForSave(); }
  void buy(const FurnitureData& item, bool isEverywhere) {
    deco().placeNewPiece(item, false);
    if (isEverywhere) deco().processAllBatchButton();
    else deco().processAfterSelectButton();
    acceptQuestion();
  }
  void buySomething() {
    constexpr std::array things{6001, 6017, 12007, 15003, 1000, 1201};
    buy(*FurnituresManager::getInstance()->getItemByID(anyOf(things)), false);
  }
  void buyWallpaper() {
    constexpr int stripes = 22022, greyFloor = 1000;
    buy(*FurnituresManager::getInstance()->getItemByID(number(2) ? stripes : greyFloor), true);
  }
  void moveSomething() {
    deco().startRelocateMode();
    const Furniture* piece = anyPiece(-1);
    if (!piece) return;
    hand.setSelectFurniture(piece->getM_objectID());
    hand.carryTo(anyTile());
    if (number(2)) deco().processAfterRotateButton();
    if (number(4)) deco().processAfterSelectButton();
    else deco().processAfterCancelButton();
  }
  void storeSomething() {
    deco().startRelocateMode();
    if (const Furniture* piece = anyPiece(-1)) hand.setSelectFurniture(piece->getM_objectID());
    deco().processAfterKeepButton();
  }
  const FurnitureData* anythingStored() {
    ZupSendDataItem::callMyShopItem();
    waitForReplies();
    const auto stored = FurnitureInven::getInstance()->getList();
    return stored.empty() ? nullptr : anyOf(stored)->row;
  }
  void placeSomething() {
    const FurnitureData* item = anythingStored();
    if (!item) return;
    deco().placeNewPiece(*item, true);
    deco().processAfterSelectButton();
  }
  void sellSomething() {
    const FurnitureData* item = anythingStored();
    if (item) deco().askAndSell(*item);
    acceptQuestion();
  }
  void furnish() {
    using Act = void (RandomPlayer::*)();
    static const std::vector<Act> acts{&RandomPlayer::buySomething,   &RandomPlayer::buyWallpaper,
                                       &RandomPlayer::moveSomething,  &RandomPlayer::moveSomething,
                                       &RandomPlayer::storeSomething, &RandomPlayer::placeSomething,
                                       &RandomPlayer::placeSomething, &RandomPlayer::sellSomething};
    if (isChangingScreens()) return waitForReplies();  // the button for furnishing can't be tapped now
    GameSceneDeco::begin();
    (this->*anyOf(acts))();
    if (!number(4)) putInBackground();
    if (number(2)) waitForReplies();
    deco().exitDecoMode();
  }

  void acceptQuestion() {
    if (play->childByTag(inFront::question)) answerQuestion(true);
  }

  void playOnce() {
    struct Act {
      const char* name;
      std::function<void()> act;
    };
    static const std::vector<const char*> modes{
        "myshopdp",    "bmorder",        "bmgather",    "resetcabinet",       "saveactivity",
        "setcare",     "getcarereward",  "workcollect", "extendmap",          "myitem",
        "fvisit",      "workset",        "setreward",   "licensematerialbuy", "licenselearn",
        "myclerkhire", "licenselevelup", "myclerkjob",  "myclerkdp",          "tlicenselearn"};
    const std::vector<Act> acts{{"background", [this] { putInBackground(); }},
                                {"wait", [this] { waitAWhile(); }},
                                {"cabinet", [this] { useCabinet(); }},
                                {"cabinet", [this] { useCabinet(); }},
                                {"stand", [this] { emptyStand(); }},
                                {"stand", [this] { emptyStand(); }},
                                {"collect", [this] { collect(); }},
                                {"work", [this] { giveWork(); }},
                                {"sweep", [this] { sweep(); }},
                                {"sweep", [this] { sweep(); }},
                                {"thank", [this] { tapFriendsPhotos(); }},
                                {"enlarge", [this] { enlargeShop(); }},
                                {"save", [] { save(); }},
                                {"browse", [this] { browse(); }},
                                {"browse", [this] { browse(); }},
                                {"furnish", [this] { furnish(); }},
                                {"furnish", [this] { furnish(); }},
                                {"furnish", [this] { furnish(); }},
                                {"furnish", [this] { furnish(); }}};
    constexpr Fault faults[] = {{Fault::refused},
                                {Fault::refused},
                                {Fault::delayed, 100},
                                {Fault::previousReply},
                                {Fault::lost},
                                {Fault::refusedWhenRepeated},
                                {Fault::refusedWhenRepeated},
                                {Fault::withoutData}};
    if (!number(3)) server.setFault(anyOf(modes), faults[number(std::size(faults))]);
    if (!number(20)) {
      actionLog_ += " visit";
      visitNeighbour();
    } else {
      const Act act = anyOf(acts);
      actionLog_ += std::string(" ") + act.name;
      act.act();
    }
    if (number(4)) waitForReplies();  // otherwise the replies arrive while the player does something else
    checkForEnd();
    if (std::exchange(hasEnded_, false)) startAgain();
    PopupManager::sharedManager()->removeAllPopupWindow();
    if (PlayState::current().isShopInFront()) return;
    waitForReplies();  // some replies open a screen
    checkForEnd();
    closeScreens();
    server.endFaults();  // clearMessages() closes all messages, and after some refusals this would end the game
    clearMessages();
  }

  // Comparing the data of the game with the server's
  using Counts = std::map<std::string, int64_t>;
  static int64_t amountOf(const Counts& counts, const std::string& what) {
    const auto found = counts.find(what);
    return found == counts.end() ? 0 : found->second;
  }
  static std::string garment(int kind, int type) {
    return "garment " + std::to_string(kind) + "." + std::to_string(type);
  }
  /// Saves everything that was earned. Then returns the amounts that the game shows.
  Counts amountsInGame() {
    stage.run(2.5);  // until rewards that were tapped have arrived
    saveAll();
    Counts counts{{"gold", player.getM_gold()}, {"cash", player.getM_cash()},   {"heart", player.hearts},
                  {"exp", player.getM_Exp()},   {"level", player.getM_level()}, {"bmitem_qty", player.beautyProducts},
                  {"shopsize", player.shopSize}};
    for (const auto* own : LicenseMtrlInven::getInstance()->getList())
      counts["material " + std::to_string(own->number)] = own->amount;
    for (const auto* own : LicenseInven::getInstance()->getList())
      counts["licence " + std::to_string(own->number)] = own->level;
    for (const auto* own : CharacItemsInven::getInstance()->getList())
      counts[garment(ZupUtility::convertNumWithInput(own->row->Kind), own->row->Type)] = own->amount;
    return counts;
  }
  Counts amountsOnServer() {
    const Json::Value file = fileOnServer();
    Counts counts;
    for (const char* key : {"gold", "cash", "heart", "exp", "level", "bmitem_qty", "shopsize"})
      counts[key] = file[key].asInt64();
    for (const std::string& number : file["materials"].getMemberNames())
      counts["material " + number] = file["materials"][number].asInt64();
    for (const std::string& number : file["licences"].getMemberNames())
      counts["licence " + number] = file["licences"][number].asInt64();
    for (const std::string& kind : file["clothes"].getMemberNames())
      // The server also stores the mouth of a clerk who was hired, but it is in no wardrobe.
      for (const std::string& type : file["clothes"][kind].getMemberNames())
        if (std::stoi(kind) != CzupCharacter::mouth)
          counts[garment(std::stoi(kind), std::stoi(type))] = file["clothes"][kind][type].asInt64();
    return counts;
  }
  /// Returns the furniture that stands in the shop, but doesn't belong to the player according to the server.
  std::map<int, int> unowned() {
    std::map<int, int> missing;
    for (const auto& piece : pieces.getM_furnitureObjectIDList())
      if (piece->isMainFurniture() && !piece->isWall() && map.isCharacterInShop(piece->tile()) &&
          piece->getKind() <= furniture::carpet)
        ++missing[piece->getType()];
    const Json::Value owned = fileOnServer()["furniture"];
    std::erase_if(missing,
                  [&](const auto& type) { return owned[std::to_string(type.first)].asInt() >= type.second; });
    return missing;
  }
  void expectSameDataOnServer() {
    const Counts inGame = amountsInGame();  // saves first
    const Counts onServer = amountsOnServer();
    for (const auto& [what, amount] : inGame) EXPECT_EQ(amount, amountOf(onServer, what)) << what << " in the game";
    for (const auto& [what, amount] : onServer) EXPECT_EQ(amount, amountOf(inGame, what)) << what << " on the server";
    EXPECT_EQ(unowned(), (std::map<int, int>{}));
    const Json::Value file = fileOnServer();
    EXPECT_EQ(file["fmap"].asString(), shopReply::toJson(map.SearchAllShopFurniture()));
    EXPECT_EQ(file["tmap"].asString(), shopReply::toJson(map.SerchAllShopTile()));
  }

  void waitForAllReplies() {
    server.endFaults();
    waitForReplies();
    repliesGetLost = false;
    constexpr double secondsUntilRetries = 61;  // by then, refused requests were sent again
    stage.run(secondsUntilRetries);
    ASSERT_TRUE(stage.waitFor([this] { return !isChangingScreens(); }));
  }
  void compareWithServer() {
    waitForAllReplies();
    GameSceneDeco::begin();
    deco().exitDecoMode();
    waitForReplies();
    expectSameDataOnServer();
    const Counts before = amountsInGame();
    startAgain();
    EXPECT_EQ(amountsInGame(), before);
    expectSameDataOnServer();
  }

  GameSceneDeco& deco() { return *GameSceneDeco::current(); }

  const uint32_t seed_;
  const bool isSecondGame_;
  const std::filesystem::path home_;
  std::string actionLog_;
  bool hasEnded_ = false;
  std::mt19937 dice_{2 * seed_ + isSecondGame_};
  CIsometricMap& map = *CIsometricMap::sharedMap();
  CFurnitureMng& pieces = *CFurnitureMng::sharedMng();
  FurnitureSelection& hand = map.selection();
};

class RandomPlay : public testing::TestWithParam<int> {};

TEST_P(RandomPlay, LeavesBothSidesWithTheSame) {
  const TemporaryFolder home;
  setenv("TMPDIR", home.path.c_str(), true);  // so that the folders of the killed game are deleted, too
  const auto play = [&](bool isSecondGame) {
    return isKilled([&] { RandomPlayer(GetParam(), isSecondGame, home.path).TestBody(); });
  };
  ASSERT_TRUE(play(false));
  EXPECT_FALSE(play(true));
}

INSTANTIATE_TEST_SUITE_P(Seeds, RandomPlay, testing::Range(1, 7));

}  // namespace
