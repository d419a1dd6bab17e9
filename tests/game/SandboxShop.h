#pragma once

#include <gtest/gtest.h>
#include <json/json.h>

#include <algorithm>
#include <atomic>
#include <filesystem>
#include <fstream>
#include <optional>
#include <vector>

#include "engine/Files.h"
#include "host/robot/Tour.h"
#include "host/robot/finger.h"
#include "sandbox/Sandbox.h"
#include "src/app/BuildSettings.h"
#include "src/app/paths.h"
#include "src/data/Account.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSendDataUser.h"
#include "src/net/Request.h"
#include "src/net/ZupCallBack.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/ActivitySave.h"
#include "src/play/effects/EffectManager.h"
#include "src/play/people/ShopPeople.h"
#include "src/ui/ZupBaseLayer.h"
#include "src/ui/cUIButton.h"
#include "src/ui/messages/PopupManager.h"
#include "src/world/dolls/CzupCharacter.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "tests/SampleShop.h"
#include "tests/game/Tables.h"
#include "tests/game/enterPlay.h"

/// A play scene that is connected to the sandbox's game server, with the sample tables. The player has no shop yet.
///
///   enter();
///   ASSERT_TRUE(waitUntilPlaying());
///   ZupSendDataItem::callMyShopItem();
///   waitForReplies();
class SandboxShop : public testing::Test {
 protected:
  static constexpr int64_t playerMemberNo = 77, friendMemberNo = 2001;

  /// `killedGame` is a folder to which a game has copied its device and players before it was killed. If it exists,
  /// the test continues with them.
  explicit SandboxShop(const std::filesystem::path& killedGame = "/dev/null")
      : sandbox(SAMPLE_RESOURCES, copyFiles(players.path, killedGame / "players")) {
    copyFiles(files::toDiskPath(writableFolder), killedGame / "device");
    loadSampleTables();
    buildSettings().gameServer = sandbox.servers().front().address();
    server.setClock([this] { return serverNow.load(); });
    Account::current().userId = std::to_string(playerMemberNo);
    platform.setMemberNo(playerMemberNo);
    Account::current().nickname = "나의 샵";
  }

  /// Enters the shop with all pictures and tables on the device, and closes all messages. New players begin with
  /// `level`.
  void enterWithResources(std::optional<int> level = {}) {
    std::filesystem::remove_all(files::toDiskPath(tableFolder));
    installResources(stage);
    if (level) server.setStartLevel(*level);
    enter();
    ASSERT_TRUE(waitUntilPlaying());
    waitForReplies();
    clearMessages();
  }
  void enter() { play = enterPlay(stage); }
  bool waitUntilPlaying() {
    return stage.waitFor([&] {
      if (play->childByTag(inFront::newCharacter)) createCharacter();
      return play->getGameState() == GameScene::playing;
    });
  }
  void returnToTitle() {
    play->BackToMenuSceneLogin();
    stage.frame();
  }
  /// Shows a friend's shop, or the player's own again.
  void openShopOf(int64_t owner) {
    stage.waitFor([&] { return !player.isSwitchingShop; });
    play->visitShopOf(owner);
    waitForReplies();
    stage.waitFor([&] { return !player.isSwitchingShop; });
  }
  /// Waits for the replies to all requests, and to the requests that the game sends because of these replies.
  /// Meanwhile no time passes in the game, except if replies can get lost.
  void waitForReplies() {
    for (const int last = markerReplies + 2; markerReplies < last;) {
      const int before = markerReplies;
      Request("everything before").addUserId().send(ServerScript::user);
      const auto isSettled = [&] { return markerReplies > before; };
      ASSERT_TRUE(repliesGetLost ? stage.waitFor(isSettled) : stage.waitWhileFrozen(isSettled));
      stage.playFrozenFrame();  // here the game reacts to the replies, and may send more requests
    }
  }
  /// Counts and saves everything that was earned. Repeats this until nothing is left, because customers may pay
  /// meanwhile.
  void saveAll() {
    const ZupGameData::Activity& now = player.activity;
    constexpr ZupGameData::Amounts nothing{};
    do {
      ZupSendDataUser::callSaveActivityToServer();
      waitForReplies();
      EffectManager::addAllToTotals();
    } while (!HasFatalFailure() && (now.earned != nothing || now.save.amounts != nothing));
  }
  /// Waits until the game accepts touches. It ignores them while it waits for the server.
  void waitForTouches() {
    const PlayState& now = PlayState::current();
    ASSERT_TRUE(stage.waitFor([&] { return !now.areTouchesLocked && !now.isRequestPending && !now.isLoadingShown; }));
  }
  void answerQuestion(bool yes) {
    const Node* question = play->childByTag(inFront::question);
    ASSERT_TRUE(question);
    pressButton(*question, yes ? 0 : 1);
  }
  /// Presses a button of a screen or message. `index` is its place in drawing order, or -1 for the last one.
  void pressButton(const Node& screen, int index) {
    stage.run(0.5);
    const auto buttons = Stage::all<cUIButton>(screen);
    stage.press(*buttons.at(index < 0 ? buttons.size() - 1 : static_cast<size_t>(index)));
    stage.run(0.1);
  }
  bool isShown(const std::string& text) const { return finger::findLabel(*play, text); }
  static bool isLoadingSymbolShown() { return finger::isLoadingSymbolShown(); }
  void press(const std::string& text) {
    ASSERT_TRUE(stage.waitFor([&] { return !finger::labelsWithText(*play, text).empty(); })) << text;
    stage.press(*finger::labelsWithText(*play, text).front());
    stage.run(0.6);
  }
  /// Closes everything that covers the shop, and whatever opens then. Takes the daily bonus, but answers questions
  /// with no.
  void clearMessages() {
    constexpr int maxRounds = 20;
    constexpr double secondsUntilNews = 3.5;
    const auto countBonuses = [&] { return server.recentRequests("rewarddailynew").size(); };
    const auto staysClear = [&] {
      stage.run(2);  // some messages only come when nothing else is open
      return PlayState::current().isShopInFront();
    };
    for (int i = 0; i < maxRounds && (i == 0 || !staysClear()); ++i) {
      const size_t before = countBonuses();
      files::write("/clear.tour", "clear 0.2\n");
      Tour tour(files::toDiskPath("/clear.tour"), "");
      for (int frames = 0; frames < 3600 && tour.advance() == Tour::State::playing; ++frames) stage.frame();
      waitForReplies();
      if (countBonuses() == before) continue;
      stage.run(secondsUntilNews);
      waitForReplies();
    }
    EXPECT_TRUE(PlayState::current().isShopInFront()) << PlayState::current().screenInFront << " is in front";
  }
  static std::vector<CFurnitureMtrl*> cabinets() {
    std::vector<CFurnitureMtrl*> all;
    for (const auto& piece : CFurnitureMng::sharedMng()->getM_furnitureObjectIDList())
      if (piece->getKind() == furniture::cabinet && piece->isMainFurniture())
        all.push_back(static_cast<CFurnitureMtrl*>(piece.get()));
    return all;
  }
  int messageKind() const { return PopupManager::sharedManager()->getCurrentPopupKind(); }
  /// Copies the device and the players into `folder`. When this process was killed, a game in another process can
  /// continue with them.
  void saveForNextProcess(const std::filesystem::path& folder) const {
    copyFiles(folder / "device", files::toDiskPath(writableFolder));
    // Copies again if the server has changed the player's file meanwhile, so that everything is from the same moment.
    Json::Value before;
    do {
      before = fileOnServer();
      copyFiles(folder / "players", players.path);
    } while (fileOnServer() != before);
  }
  Json::Value fileOnServer() const {
    std::ifstream text;
    while (!text.is_open())
      text.open(players.path / (player.getM_originalUserID() + ".json"));  // the server may be replacing it
    Json::Value file;
    text >> file;
    return file;
  }

 private:
  /// Copies the files in `source` to `folder`, if `source` exists. Subfolders are left out, because the patcher and
  /// the package bring their files again. Returns `folder`.
  static const std::filesystem::path& copyFiles(const std::filesystem::path& folder,
                                                const std::filesystem::path& source) {
    std::filesystem::create_directories(folder);
    std::error_code ignored;  // a file may have disappeared, because the server renames it
    if (std::filesystem::exists(source))
      for (const auto& entry : std::filesystem::directory_iterator(source))
        if (entry.is_regular_file())
          std::filesystem::copy_file(entry, folder / entry.path().filename(),
                                     std::filesystem::copy_options::overwrite_existing, ignored);
    return folder;
  }
  /// Creates the player's character at once, without its screens. ShopEntryTest goes through them.
  void createCharacter() {
    play->childByTag<ZupBaseLayer>(inFront::newCharacter)->returnToShop();
    ZupSendDataUser::callNewCharacMake(0, CzupCharacter::itemsFromRecord(ShopPeople::firstClothes(0)));
  }

  inline static int markerReplies = 0;
  inline static const ReplyHandlers marker{
      {{"everything before", [](const Reply&) { ++markerReplies; }, harmlessIfLost}}};

  const TemporaryFolder players;

 protected:
  std::atomic<std::time_t> serverNow = 1'798'027'200;
  Sandbox sandbox;
  GameServer& server = sandbox.gameServer();
  Stage stage;
  ZupGameData& player = *ZupGameData::sharedData();
  ZMPManagerAndroid& platform = *ZMPManagerAndroid::getInstance();
  GameScene* play = nullptr;
  /// Set this if replies get lost. The game needs some seconds to send such requests again.
  bool repliesGetLost = false;
};
