#include "src/data/Shop.h"
#include "src/data/inventories/WorkInven.h"
#include "src/data/tables/Levels.h"
#include "src/data/tables/Staff.h"
#include "src/features/staff/hiring/UIEmployees.h"
#include "src/features/staff/hiring/UIEmployeesDP.h"
#include "src/features/staff/hiring/UIEmployeesJobs.h"
#include "src/features/staff/hiring/staffRules.h"
#include "src/ui/Screen.h"
#include "src/world/people/GCharacterManager.h"
#include "tests/game/SandboxShop.h"

namespace {

using Fault = GameServer::Fault;

constexpr int sora = 3;

/// The staff screen, with a server that stores which clerks work for the player.
class Staff : public SandboxShop {
 protected:
  void SetUp() override {
    enterWithResources();
    player.setM_level(2);  // Sora can be bought from this level on
    open();
  }

  void open(int onlySpecial = 0) {
    Screen::open(inFront::staff, {onlySpecial});
    stage.run(0.6);
    ASSERT_TRUE(stage.waitFor([&] { return screen(); }));
  }
  UIEmployees* screen() { return play->childByTag<UIEmployees>(UIEmployees::screenState); }

  /// Returns the card with that name, or null if it isn't in view.
  UIEmployeesDP* card(const std::string& name) {
    for (UIEmployeesDP* card : Stage::all<UIEmployeesDP>(*screen()))
      if (finger::findLabel(*card, name)) return card;
    return nullptr;
  }
  bool cardShows(const std::string& name, const std::string& text) {
    return card(name) && finger::findLabel(*card(name), text);
  }
  void press(const std::string& name, const std::string& caption) {
    ASSERT_TRUE(card(name)) << name;
    const Node* button = finger::findLabel(*card(name), caption);
    ASSERT_TRUE(button) << name << " has no " << caption;
    press(*button);
  }
  void press(const Node& button) {
    waitForTouches();
    stage.press(button);
    stage.run(0.2);
  }
  void confirm() {
    answerQuestion(true);
    waitForReplies();
    stage.run(0.3);
  }
  void chooseJob(const std::string& name, int job) {
    if (!Stage::find<UIEmployeesJobs>(card(name)))
      press(*Stage::find<cUIButton>(card(name)));  // the line with the clerk's job
    auto* jobs = Stage::find<UIEmployeesJobs>(card(name));
    ASSERT_TRUE(jobs);
    press(*jobs->children().at(1 + job));
    waitForReplies();
    stage.run(0.3);
  }
  /// Closes the message in front with its last button.
  void dismiss() {
    stage.run(0.5);
    press(*Stage::all<cUIButton>(*play->childByTag(play->getGamePopupState())).back());
    expectScreenIsUsable();
  }
  void expectScreenIsUsable() {
    EXPECT_EQ(play->getGamePopupState(), inFront::staff);
    EXPECT_FALSE(play->isNetworkLocked());
  }

  GCharacter* findInShop(int npc) {
    const auto clerk = Shop::shown().findClerk(npc);
    return clerk ? GCharacterManager::sharedManager()->clerkWithId(clerk->id) : nullptr;
  }
};

TEST_F(Staff, HiredClerkWorksInTheShopUntilFired) {
  const int64_t gold = player.getM_gold();
  press("소라", "구매하기");
  confirm();
  EXPECT_EQ(player.getM_gold(), gold - 500);
  EXPECT_TRUE(cardShows("소라", "고용하기"));
  EXPECT_FALSE(findInShop(sora));
  EXPECT_TRUE(isShown("고용 가능한 점원 수 : 2 명 / 3 명"));

  press("소라", "고용하기");
  confirm();
  ASSERT_TRUE(findInShop(sora));
  EXPECT_TRUE(findInShop(sora)->isWaitingForWork());
  EXPECT_TRUE(cardShows("소라", "헤어 디자이너"));
  EXPECT_TRUE(isShown("고용 가능한 점원 수 : 3 명 / 3 명"));

  press("소라", "해고하기");
  confirm();
  EXPECT_FALSE(findInShop(sora));
  EXPECT_TRUE(cardShows("소라", "고용하기"));
  expectScreenIsUsable();
}

TEST_F(Staff, ClerkWithWorkOrAWaitingStarCannotBeFired) {
  for (const bool isDone : {false, true}) {
    SCOPED_TRACE(isDone);
    if (isDone) {
      constexpr int aDay = 86400;
      player.serverSeconds += aDay;
      WorkInven::getInstance()->work_update(1);
      press("소라", "구매하기");
      confirm();  // after a purchase, all clerks enter the shop again
      stage.run(5);
    }
    press("하나", "해고하기");
    EXPECT_TRUE(isShown("일을 모두 끝마친 직원만"));
    dismiss();
  }
}

TEST_F(Staff, RefusedRequestChangesNothingAndCanBeRepeated) {
  const struct {
    const char *buttonBefore, *mode, *messageText, *buttonAfter;
  } steps[] = {{"구매하기", "myclerkhire", "점원을 구매하지 못했어요.", "고용하기"},
               {"고용하기", "myclerkjob", "점원을 고용하지 못했어요.", "해고하기"},
               {"해고하기", "myclerkjob", "점원을 해고하지 못했어요.", "고용하기"}};
  for (const auto& [buttonBefore, mode, messageText, buttonAfter] : steps) {
    SCOPED_TRACE(buttonBefore);
    const int64_t gold = player.getM_gold();
    server.setFault(mode, {Fault::refused});
    press("소라", buttonBefore);
    confirm();
    EXPECT_TRUE(isShown(messageText));
    dismiss();
    EXPECT_TRUE(cardShows("소라", buttonBefore));
    EXPECT_EQ(player.getM_gold(), gold);
    press("소라", buttonBefore);
    confirm();
    EXPECT_TRUE(cardShows("소라", buttonAfter));
  }
}

TEST_F(Staff, MessagesSayWhyAClerkCannotBeBoughtOrHired) {
  player.setGold(499);
  press("소라", "구매하기");
  EXPECT_NE(play->getGamePopupState(), inFront::staff) << "the game must offer more gold";
  dismiss();

  player.setGold(500);
  press("소라", "구매하기");
  confirm();
  const auto maxClerks = static_cast<size_t>(LevelCapManager::getInstance()->getItemByLevel(2)->Npc);
  while (Shop::shown().clerks.size() <= maxClerks) Shop::shown().clerks.push_back(Shop::shown().clerks.back());
  press("소라", "고용하기");
  EXPECT_EQ(play->getGamePopupState(), inFront::message);
  EXPECT_TRUE(isShown("레벨이 오르면\n더 고용할 수 있어요."));
  dismiss();
  EXPECT_FALSE(findInShop(sora));
}

TEST_F(Staff, TemporaryClerksAreSoldOnlyWhileAPlaceIsFree) {
  const NpcData& elly = *NpcManager::getInstance()->getItemByNpcID(14);
  player.setM_level(elly.levelcap);
  player.setCash(elly.cost_cash);
  screen()->BackToGamePlay();
  open(1);
  auto& clerks = Shop::shown().clerks;
  auto& idle = Shop::shown().idleClerks;
  while (!StaffCount::current().isFull()) clerks.push_back(clerks.back());
  press(elly.nickname, "구매하기");
  ASSERT_EQ(play->getGamePopupState(), inFront::message);
  EXPECT_TRUE(isShown("레벨이 오르면\n더 고용할 수 있어요."));
  dismiss();

  clerks.pop_back();
  Clerk& waiting = idle.emplace_back();
  waiting.isTemporary = true;
  waiting.hiredUntil = "991231235959";
  press(elly.nickname, "구매하기");
  EXPECT_EQ(play->getGamePopupState(), inFront::message)
      << "the last place must be kept for the temporary clerk who is already paid for";
  dismiss();

  idle.pop_back();
  press(elly.nickname, "구매하기");
  EXPECT_EQ(play->getGamePopupState(), inFront::question);
}

TEST_F(Staff, JobChangeRequiresAnIdleClerkAndAHighLevel) {
  const int firstClerk = Shop::shown().clerks.at(1).id;
  const auto job = [&] { return Shop::shown().findClerk(1)->job; };
  ASSERT_EQ(job(), people::hairStylist);
  ASSERT_TRUE(WorkInven::getInstance()->work_get_live(firstClerk));
  constexpr int nail = 1;
  chooseJob("하나", nail);
  EXPECT_EQ(play->getGamePopupState(), inFront::message) << "a clerk who is at work must not get another job";
  dismiss();

  WorkInven::getInstance()->clearListWork();
  GCharacterManager::sharedManager()->clerkWithId(firstClerk)->waitIndefinitely(0, people::AI_NEED_WORK);
  chooseJob("하나", nail);
  EXPECT_TRUE(cardShows("하나", "20 레벨 이상"));
  EXPECT_EQ(job(), people::hairStylist);
  expectScreenIsUsable();
}

TEST_F(Staff, TemporaryClerkIsForSaleAgainWhenTheTimeIsOver) {
  const NpcData& elly = *NpcManager::getInstance()->getItemByNpcID(14);
  player.setM_level(elly.levelcap);
  screen()->BackToGamePlay();
  open(1);
  EXPECT_TRUE(cardShows(elly.nickname, "구매하기"));
  EXPECT_FALSE(card("하나"));

  Clerk clerk;
  clerk.id = 900;
  clerk.npcId = elly.npc_id;
  clerk.isTemporary = true;
  clerk.hiredUntil = "991231235959";
  Shop::shown().idleClerks.push_back(clerk);
  stage.run(0.3);
  EXPECT_TRUE(cardShows(elly.nickname, "고용하기"));
  Shop::shown().idleClerks.back().hiredUntil = "200101000000";
  stage.run(0.3);
  EXPECT_TRUE(cardShows(elly.nickname, "구매하기"));
}

}  // namespace
