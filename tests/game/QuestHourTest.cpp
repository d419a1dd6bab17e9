#include <gtest/gtest.h>
#include <httplib.h>

#include <algorithm>
#include <filesystem>
#include <map>

#include "engine/Clock.h"
#include "engine/Files.h"
#include "sandbox/Sandbox.h"
#include "src/app/BuildSettings.h"
#include "src/app/Places.h"
#include "src/data/QuestBook.h"
#include "src/data/ZupGameData.h"
#include "src/data/cZupPlistManager.h"
#include "src/net/QJSsl.h"
#include "src/net/Request.h"
#include "src/net/Unpacked.h"
#include "src/net/ZupCallBack.h"
#include "src/play/GameScene.h"
#include "src/ui/PopupXmlOneButton.h"
#include "tests/Stage.h"

namespace {

bool isUpToDate = false;
const Replies replies({{"test.last", [](const Reply&) { isUpToDate = true; }}});

class QuestHour : public testing::Test {
 protected:
  QuestHour() {
    files::makeFolderFor(tableFolder);
    std::filesystem::copy(SAMPLE_RESOURCES "/patch_new/Plist", files::onDisk(tableFolder));
    cZupPlistManager::GetInstance()->loadAllPlistFiles();
    signUp();
    stage.scene().addChild(game, 3, GameScene::sceneTag);
    game->setGamePopupState(1, false, false, false);
  }

  void signUp() {
    const auto server = std::ranges::find(sandbox.servers(), "gameServer", &Server::name);
    buildSettings().gameServer = server->address();
    httplib::Client http(server->address());
    const auto ask = [&](const std::string& mode, const std::string& data) {
      const std::string body = R"(req={"mode":")" + mode + R"(","data":)" + data + "}";
      return Unpacked(http.Post("/user.php", body, "application/x-www-form-urlencoded")->body);
    };
    ask("addaccount", R"(["77", "나의 샵", 0, [[0, 15], [1, 58]], 2])");
    const Unpacked entered = ask("init", R"(["77", 2])");
    const Reply data = entered.reply()["data"];
    player.setUserID(data["user"].at(0).asAnyText());
    player.setSesskey(data["sesskey"].asAnyText());
    player.setValueDB("1");
  }

  /// Until the server has answered everything.
  void catchUp() {
    isUpToDate = false;
    Request("test.last").send(Procedure::quest);
    ASSERT_TRUE(stage.waitFor([] {
      QJSsl::pooling();
      return isUpToDate;
    }));
  }
  /// Presses the button of the message in front; false when there is none.
  bool closeMessage() {
    const Ptr<PopupXmlOneButton> message = stage.find<PopupXmlOneButton>();
    if (!message) return false;
    stage.run(1);
    const auto* button = stage.find<cUIButtonAction>();
    stage.tap(button->toWindow().apply({button->size().width / 2, button->size().height / 2}));
    stage.run(0.5);
    return true;
  }
  /// Does once what each quest asks for, and what its window would do.
  void play() {
    for (int slot = 1; slot <= questSlots::count; ++slot) {
      const QuestData* quest = book.get_cur_quest(slot);
      if (!quest || book.state(slot) != QuestBook::inProgress) continue;
      if (book.IsQuestOK(slot)) book.setState(slot, QuestBook::openReward);
      else if (!quest->isRead) book.Change_Quest_Read(slot);
      else
        for (const QuestGoal& goal : quest->goals)
          if (goal.exists() && !goal.isReached())
            book.Change_Quest_Value(goal.kind, goal.target ? goal.target : 3, 1);
    }
  }

  Stage stage;
  Sandbox sandbox{SAMPLE_RESOURCES, files::onDisk("/players")};
  GameScene* game = new GameScene;
  ZupGameData& player = *ZupGameData::sharedData();
  QuestBook& book = *QuestBook::getInstance();
};

TEST_F(QuestHour, LeadsFromTheFirstOrderToAnExtraLine) {
  using Quests = std::map<int, int>;  // their numbers by slot
  const auto current = [&] {
    Quests quests;
    for (int slot = 1; slot <= questSlots::count; ++slot)
      if (const QuestData* quest = book.get_cur_quest(slot)) quests[slot] = quest->number;
    return quests;
  };
  book.request_quest_data();
  for (int second = 0; second < 3600; ++second) {
    gameClock::advance(1);
    book.quest_update(1);
    if (second % 10) continue;
    if (!closeMessage()) play();
    catchUp();
    // The last quest of the tutorial wants level 3, and whoever goes beyond it gets it too.
    if (book.state(1) == QuestBook::waitingForLevel) player.setM_level(7);
  }
  // The next ones of the stories come with level 8; the extra line is done.
  const Quests expected{{1, 8}, {2, 5}, {3, 4}, {4, 2}, {19, 1}};
  EXPECT_EQ(current(), expected);
  EXPECT_EQ(book.state(4), QuestBook::ended);

  book.IntQuestMan();
  book.request_quest_data();
  catchUp();
  EXPECT_EQ(current(), expected) << "the server has kept them";
}

}  // namespace
