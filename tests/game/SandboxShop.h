#pragma once

#include <gtest/gtest.h>
#include <json/json.h>

#include <algorithm>
#include <atomic>
#include <filesystem>
#include <fstream>
#include <optional>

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
#include "tests/SampleShop.h"
#include "tests/game/Tables.h"
#include "tests/game/enterPlay.h"

/// A play scene that is connected to the sandbox's game server, with the sample tables. The player has no shop yet.
///
///   enter();
///   ASSERT_TRUE(plays());
///   ZupSendDataItem::callMyShopItem();
///   settle();
class SandboxShop : public testing::Test {
 protected:
  static constexpr int64_t member = 77, friendOfMine = 2001;

  /// `left` is a folder that a killed game has filled by leaveBehind(). If it exists, the test goes on with the
  /// device and the players of that game.
  explicit SandboxShop(const std::filesystem::path& left = "/dev/null")
      : sandbox(SAMPLE_RESOURCES, filled(players.path, left / "players")) {
    filled(files::toDiskPath(writableFolder), left / "device");
    loadSampleTables();
    buildSettings().gameServer = sandbox.servers().front().address();
    server.setClock([this] { return now.load(); });
    Account::current().userId = std::to_string(member);
    platform.setMemberNo(member);
    Account::current().nickname = "나의 샵";
  }

  /// Enters the shop with all pictures and tables on the device, and closes all messages. New players begin with
  /// `level`.
  void moveIn(std::optional<int> level = {}) {
    std::filesystem::remove_all(files::toDiskPath(tableFolder));
    unpackResources(stage);
    if (level) server.setStartLevel(*level);
    enter();
    ASSERT_TRUE(plays());
    settle();
    clearMessages();
  }
  void enter() { play = enterPlay(stage); }
  bool plays() {
    return stage.waitFor([&] {
      if (play->childByTag(inFront::newCharacter)) becomeSomebody();
      return play->getGameState() == GameScene::playing;
    });
  }
  void leave() {
    play->BackToMenuSceneLogin();
    stage.frame();
  }
  /// Shows a friend's shop, or the player's own again.
  void show(int64_t owner) {
    stage.waitFor([&] { return !player.isSwitchingShop; });
    play->visitShopOf(owner);
    settle();
    stage.waitFor([&] { return !player.isSwitchingShop; });
  }
  /// Waits for the replies to all requests, and to the requests that the game sends because of these replies. No time
  /// passes in the game meanwhile, however busy the machine is, unless `answersGetLost` is true.
  void settle() {
    for (const int last = settled + 2; settled < last;) {
      const int before = settled;
      Request("everything before").userId().send(Procedure::user);
      const auto isSettled = [&] { return settled > before; };
      ASSERT_TRUE(answersGetLost ? stage.waitFor(isSettled) : stage.standStillUntil(isSettled));
      stage.standStill();  // here the game reacts to the replies, and may send more requests
    }
  }
  /// Counts and saves everything that was earned. Repeats this until nothing is left, because customers may pay
  /// meanwhile.
  void saveAll() {
    const ZupGameData::Activity& now = player.activity;
    constexpr ZupGameData::Amounts nothing{};
    do {
      ZupSendDataUser::callSaveActivityToServer();
      settle();
      EffectManager::addAllToTotals();
    } while (!HasFatalFailure() && (now.earned != nothing || now.save.gains != nothing));
  }
  /// Waits until the game accepts touches. It ignores them while it waits for the server.
  void waitForTouches() {
    const PlayState& now = PlayState::current();
    ASSERT_TRUE(stage.waitFor([&] { return !now.isNetworkLocked && !now.isRequestPending && !now.isLoadingShown; }));
  }
  /// Answers the question in front.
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
  bool isShown(const std::string& text) const { return finger::written(*play, text); }
  /// Returns whether the mark is shown that turns while the player has to wait.
  static bool isMarkShown() { return finger::isLoadingSymbolShown(); }
  void press(const std::string& text) {
    ASSERT_TRUE(stage.waitFor([&] { return !finger::labelsWithText(*play, text).empty(); })) << text;
    stage.press(*finger::labelsWithText(*play, text).front());
    stage.run(0.6);
  }
  /// Closes everything that covers the shop, and whatever opens then. Answers all questions with no.
  void clearMessages() {
    constexpr int longestRow = 20;
    constexpr double untilNewsAfterBonus = 3.5;
    const auto bonuses = [&] { return server.recentRequests("rewarddailynew").size(); };
    const auto staysClear = [&] {
      stage.run(2);  // some messages only come when nothing else is open
      return PlayState::current().isShopInFront();
    };
    for (int i = 0; i < longestRow && (i == 0 || !staysClear()); ++i) {
      const size_t before = bonuses();
      files::write("/clear.tour", "clear 0.2\n");
      Tour tour(files::toDiskPath("/clear.tour"), "");
      for (int frames = 0; frames < 3600 && tour.advance() == Tour::State::playing; ++frames) stage.frame();
      settle();
      if (bonuses() == before) continue;
      stage.run(untilNewsAfterBonus);
      settle();
    }
    EXPECT_TRUE(PlayState::current().isShopInFront()) << PlayState::current().popupState << " is in front";
  }
  int message() const { return PopupManager::sharedManager()->getCurrentPopupKind(); }
  /// Copies the device and the players into `folder`. A game in another process can go on with them when this one was
  /// killed.
  void leaveBehind(const std::filesystem::path& folder) const {
    filled(folder / "device", files::toDiskPath(writableFolder));
    // Copies again if the server has changed the player's file meanwhile, so that everything is from the same moment.
    Json::Value before;
    do {
      before = fileOnServer();
      filled(folder / "players", players.path);
    } while (fileOnServer() != before);
  }
  /// Returns the player's file on the server.
  Json::Value fileOnServer() const {
    std::ifstream text;
    while (!text.is_open())
      text.open(players.path / (player.getM_originalUserID() + ".json"));  // it is being replaced
    Json::Value file;
    text >> file;
    return file;
  }

 private:
  /// Copies the files in `with` to `folder`, if `with` exists. Its subfolders are left out, because the patcher and
  /// the package bring their files again. Returns `folder`.
  static const std::filesystem::path& filled(const std::filesystem::path& folder, const std::filesystem::path& with) {
    std::filesystem::create_directories(folder);
    std::error_code gone;  // a file may be gone, because the server renames it
    if (std::filesystem::exists(with))
      for (const auto& entry : std::filesystem::directory_iterator(with))
        if (entry.is_regular_file())
          std::filesystem::copy_file(entry, folder / entry.path().filename(),
                                     std::filesystem::copy_options::overwrite_existing, gone);
    return folder;
  }
  /// Creates the player's character at once, without its screens. ShopEntryTest goes through them.
  void becomeSomebody() {
    play->childByTag<ZupBaseLayer>(inFront::newCharacter)->returnToShop();
    ZupSendDataUser::callNewCharacMake(0, CzupCharacter::itemsFromRecord(ShopPeople::firstClothes(0)));
  }

  inline static int settled = 0;
  inline static const Replies marker{{{"everything before", [](const Reply&) { ++settled; }, harmless}}};

  const TemporaryFolder players;

 protected:
  std::atomic<std::time_t> now = 1'798'027'200;
  Sandbox sandbox;
  GameServer& server = sandbox.game();
  Stage stage;
  ZupGameData& player = *ZupGameData::sharedData();
  ZMPManagerAndroid& platform = *ZMPManagerAndroid::getInstance();
  GameScene* play = nullptr;
  /// Set this if replies get lost. The game needs some seconds to send such requests again.
  bool answersGetLost = false;
};
