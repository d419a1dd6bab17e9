#include "src/app/FurnitureKind.h"
#include "src/data/Shop.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/inventories/WorkInven.h"
#include "src/features/licence/licenceMessages.h"
#include "src/features/licence/work/PopupStylebook.h"
#include "src/features/licence/work/UIStyleBook.h"
#include "src/features/licence/work/UIStyleBookDP.h"
#include "src/features/licence/work/UIStyleGuideDP.h"
#include "src/features/licence/work/workLimits.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/world/people/GCharacterManager.h"
#include "tests/game/SandboxShop.h"

namespace {

using namespace people;

TEST(WorkLimits, MessagesNameTheMissingFurniture) {
  using workLimits::Counts;
  namespace f = furniture;
  constexpr int none = licenceMessages::noFurniture, few = licenceMessages::tooLittleFurniture;
  const struct {
    const char* what;
    int licence;
    Counts counts;
    int message;
  } cases[] = {
      {"an empty shop", cut, {}, none},
      {"no basin", dye, {{{f::cut, 1}}, {}}, none + 1},
      {"no perm machine", perm, {{{f::cut, 1}, {f::shampoo, 1}}, {}}, none + 2},
      {"a free chair", cut, {{{f::cut, 1}, {f::shampoo, 1}}, {{cut, 1}}}, 0},
      {"cut and dye share chairs and basins", cut, {{{f::cut, 1}, {f::shampoo, 1}}, {{cut, 1}, {dye, 1}}}, few},
      {"dye shares chairs and basins with cut", dye, {{{f::cut, 1}, {f::shampoo, 1}}, {{cut, 2}}}, few + 1},
      {"perms need no chair of their own", perm, {{{f::cut, 1}, {f::shampoo, 1}, {f::perm, 1}}, {{cut, 2}}}, 0},
      {"one machine, one clerk", perm, {{{f::cut, 9}, {f::shampoo, 9}, {f::perm, 1}}, {{perm, 1}}}, few + 2},
      {"a nail table", nail, {{{f::nail, 1}}, {}}, 0},
      {"no nail table", nail, {{{f::makeup, 1}}, {}}, none + 3},
      {"the only make-up table is in use", makeup, {{{f::makeup, 1}}, {{makeup, 1}}}, few + 4},
      {"the only henna place is in use", henna, {{{f::henna, 1}}, {{henna, 1}}}, few + 9},
      {"no service at all", 99, {}, 0},
  };
  for (const auto& [what, licence, counts, message] : cases)
    EXPECT_EQ(workLimits::missingFurnitureMessage(licence, counts), message) << what;

  const auto messages = workLimits::createMessages();
  ASSERT_EQ(messages.size(), 20u);
  EXPECT_EQ(messages[1].firstLine, "샵에 샴푸 가구가 없어 일 시킬 수 없습니다.");
  EXPECT_EQ(messages[11].firstLine, "컷 또는 샴푸 가구의 수가 부족해");
  EXPECT_EQ(messages[11].secondLine, "더 이상 염색 서비스를 추가할 수 없습니다.");
  EXPECT_EQ(messages[12].secondLine, "더 이상 퍼머 서비스를 추가할 수 없습니다.");
}

/// The player's first clerk has work, the second one needs some, and the third one has finished.
class StyleBook : public SandboxShop {
 protected:
  static constexpr Point closeButton{462, 304}, firstCard{156, 130}, firstChoice{134, 190};
  static constexpr int level = 2, startProducts = 60;

  void SetUp() override {
    enterWithResources(level);
    ASSERT_EQ(player.beautyProducts, startProducts);
    for (const Clerk& clerk : Shop::shown().clerks)
      if (clerk.job == hairStylist && !works.work_get_live(clerk.id)) idleClerk = clerk.id;
    ASSERT_TRUE(idleClerk);
  }

  void open(int clerk, int job = hairStylist) {
    Screen::open(inFront::styleBook, {clerk, job});
    waitForReplies();
    stage.run(0.6);
    ASSERT_TRUE(book());
  }
  UIStyleBook* book() { return play->childByTag<UIStyleBook>(UIStyleBook::screenState); }
  /// Taps the first card, and `delay` seconds later one of the choices that it then offers.
  void choose(Point choice, double delay = 0.25) {
    tap(firstCard);
    stage.run(delay);
    tap(choice);
  }
  void tap(Point point) {
    waitForTouches();
    stage.tap(point);
  }
  /// Opens the window about a clerk's work. Returns that work.
  const WorkData& showWork() {
    const WorkData& work = *works.work_get_LicenseList().at(0);
    Screen::open(inFront::clerkWork, {GCharacterManager::sharedManager()->clerkWithId(work.nClerkID)->m_chaIndex});
    stage.run(0.5);
    EXPECT_TRUE(play->childByTag<PopupStylebook>(inFront::question));
    return work;
  }
  /// Asks to finish a clerk's work at once. Returns the clerk's number.
  int askToFinish() {
    const int worker = showWork().nClerkID;
    tap({240, 95});
    stage.run(0.1);
    return worker;
  }
  void waitForOrder() {
    stage.run(3);
    waitForReplies();
    stage.run(0.1);
  }
  Clerk& clerkOf(int id) { return *std::ranges::find(Shop::shown().clerks, id, &Clerk::id); }
  void expectNoWork() {
    EXPECT_FALSE(works.work_get_live(idleClerk));
    EXPECT_EQ(clerkOf(idleClerk).license, 0);
    EXPECT_EQ(player.beautyProducts, startProducts);
  }

  WorkInven& works = *WorkInven::getInstance();
  int idleClerk = 0;
};

TEST_F(StyleBook, GivesWorkThatUsesUpBeautyProducts) {
  open(idleClerk);
  choose(firstChoice);
  waitForOrder();
  EXPECT_FALSE(book());
  EXPECT_TRUE(PlayState::current().isShopInFront());
  const WorkData* work = works.work_get_live(idleClerk);
  ASSERT_TRUE(work);
  EXPECT_EQ(work->nWorkCount, 3);
  EXPECT_EQ(clerkOf(idleClerk).license, work->nLicenseID);
  EXPECT_EQ(player.beautyProducts, startProducts - 3);
  EXPECT_EQ(fileOnServer()["bmitem_qty"].asInt(), startProducts - 3);
}

TEST_F(StyleBook, IgnoresRapidTapsWhileACardTurns) {
  open(idleClerk);
  for (int i = 0; i < 8; ++i) {
    stage.tap(firstChoice);  // hits the card, which turns round and then offers amounts of work
    stage.run(0.25);
  }
  waitForOrder();
  expectNoWork();
}

TEST_F(StyleBook, IgnoresTapsOnChoicesThatAreStillMoving) {
  open(idleClerk);
  choose(firstChoice, 0.1);  // the choices are still moving past the finger
  waitForOrder();
  expectNoWork();
}

TEST_F(StyleBook, ShowsTheLicenceOfAGroupThatThePlayerOwns) {
  constexpr int group = 1;
  std::vector<const LicenseData*> groupLicences;
  for (const LicenseData* licence : LicenseManager::getInstance()->getList())
    if (licence->Group == group) groupLicences.push_back(licence);
  ASSERT_EQ(groupLicences.size(), 2U);
  for (const LicenseData* ownedLicence : groupLicences) {
    LicenseInven::getInstance()->clearListLicense();
    LicenseInven::getInstance()->set(ownedLicence->LicenseNum, 1);
    for (Clerk& clerk : Shop::shown().clerks) clerk.license = clerk.id == idleClerk ? ownedLicence->LicenseNum : 0;
    open(idleClerk);
    const auto cards = Stage::all<UIStyleGuideDP>(*book());
    EXPECT_TRUE(std::ranges::count(cards, ownedLicence, &UIStyleGuideDP::licence)) << ownedLicence->Name;
    tap(closeButton);
    stage.run(0.5);
  }
}

/// Groups and licences may have the same numbers, which must not be mixed up.
TEST_F(StyleBook, HighlightsOnlyLicencesThatClerksUse) {
  constexpr int ungroupedLicence = 1, sameNumberedGroup = 1, usedGroup = 2;
  const LicenseData* usedLicence = LicenseManager::getInstance()->getItemByID(usedGroup, true);
  ASSERT_TRUE(usedLicence && LicenseManager::getInstance()->getItemByID(sameNumberedGroup, true));
  for (Clerk& clerk : Shop::shown().clerks)
    clerk.license = clerk.id == idleClerk ? usedLicence->LicenseNum : ungroupedLicence;
  const auto expectOnlyUsedLicenceHighlighted = [&] {
    for (const UIStyleGuideDP* card : Stage::all<UIStyleGuideDP>(*book()))
      EXPECT_EQ(card->isInUse(), card->licence() == usedLicence) << card->licence()->Name;
  };
  open(idleClerk);
  expectOnlyUsedLicenceHighlighted();
  for (Clerk& clerk : Shop::shown().clerks) clerk.license = usedLicence->LicenseNum;
  choose(firstChoice);  // this licence isn't part of the shop's style
  stage.run(0.8);
  expectOnlyUsedLicenceHighlighted();
}

TEST_F(StyleBook, ScrollsToTheCardOfATappedLicence) {
  constexpr int group = 2;
  constexpr float leftmost = 98;
  for (const LicenseData* licence : LicenseManager::getInstance()->getList())
    LicenseInven::getInstance()->set(licence->LicenseNum, 1);
  const int usedLicence = LicenseManager::getInstance()->getItemByID(group, true)->LicenseNum;
  for (Clerk& clerk : Shop::shown().clerks) clerk.license = usedLicence;
  open(idleClerk);
  UIStyleGuideDP* place = Stage::find<UIStyleGuideDP>(book());
  stage.press(*Stage::find<cUIButtonAction>(place));
  stage.run(0.1);
  for (const UIStyleBookDP* card : Stage::all<UIStyleBookDP>(*book()))
    EXPECT_EQ(card->toWindow().tx == leftmost, &card->licence() == place->licence()) << card->licence().Name;
}

TEST_F(StyleBook, GivesWorkToTheShopMaster) {
  const Clerk& master = Shop::shown().clerks.front();
  open(master.id, master.job);
  choose(firstChoice);
  waitForOrder();
  EXPECT_TRUE(works.work_get_live(master.id));
  EXPECT_TRUE(GCharacterManager::sharedManager()->clerkWithId(master.id)->canDoJob(hairStylist));
}

TEST_F(StyleBook, CancelsWorkThatTheServerRefuses) {
  server.setFault("workset", {GameServer::Fault::refused});
  open(idleClerk);
  choose(firstChoice);
  waitForOrder();
  expectNoWork();
  ASSERT_TRUE(isShown("점원에게 일을 시키지 못했어요."));
  press("확인");
  open(idleClerk);
  choose(firstChoice);
  waitForOrder();
  EXPECT_TRUE(works.work_get_live(idleClerk)) << "it must still be possible to give the clerk work";
}

TEST_F(StyleBook, FindsWorkAfterItsReplyWasLost) {
  repliesGetLost = true;
  server.setFault("workset", {GameServer::Fault::carriedOutTwice});
  open(idleClerk);
  choose(firstChoice);
  waitForOrder();
  waitForOrder();  // until the server's list of work has arrived
  ASSERT_TRUE(works.work_get_live(idleClerk));
  EXPECT_EQ(player.beautyProducts, fileOnServer()["bmitem_qty"].asInt());
  EXPECT_TRUE(PlayState::current().isShopInFront()) << "no message may open";
}

TEST_F(StyleBook, CancelsAChoiceIfClosedBeforeTheOrderIsSent) {
  open(idleClerk);
  choose(firstChoice);
  stage.run(0.3);
  EXPECT_NE(clerkOf(idleClerk).license, 0) << "the shop's style must include the chosen licence at once";
  tap(closeButton);
  waitForOrder();
  EXPECT_FALSE(book());
  expectNoWork();
}

TEST_F(StyleBook, SendsTheOrderEvenIfAMessageCoversIt) {
  open(idleClerk);
  choose(firstChoice);
  stage.run(0.3);
  PopupXmlOneButton* message = PopupXmlOneButton::open(licenceMessages::cabinetFull);
  waitForOrder();
  EXPECT_FALSE(book());
  EXPECT_TRUE(works.work_get_live(idleClerk));
  message->close();
  EXPECT_TRUE(PlayState::current().isShopInFront());
}

TEST_F(StyleBook, StaysUsableAfterSayingThatWorkIsImpossible) {
  const struct {
    const char* reason;
    std::function<void()> prepare;
    std::function<void()> restore;
    const char* textOnCard = "1회 판매수익";
  } cases[] = {{"too few beauty products", [this] { player.beautyProducts = 1; },
                [this] { player.beautyProducts = startProducts; }},
               {"too many clerks at work",
                [this] {
                  for (int i = 0; i < 9; ++i) {
                    WorkData work;
                    work.nWorkID = 1000 + i;
                    work.nClerkID = 2000 + i;
                    work.nLicenseID = 1;
                    work.nWorkCount = 5;
                    work.strStartTime = player.serverTime;
                    works.work_add(work);
                  }
                },
                [this] { works.clearListWork(); }, "컷 또는 샴푸 가구가 부족해요"}};
  for (const auto& [reason, prepare, restore, textOnCard] : cases) {
    SCOPED_TRACE(reason);
    prepare();
    open(idleClerk);
    EXPECT_TRUE(isShown(textOnCard));
    choose(firstChoice);
    stage.run(0.5);
    EXPECT_NE(PlayState::current().screenInFront, inFront::styleBook)
        << "a message must say why the clerk can't have this work";
    restore();
    tap({240, 97});  // OK
    stage.run(0.5);
    EXPECT_EQ(PlayState::current().screenInFront, inFront::styleBook);
    expectNoWork();
    tap(closeButton);
    stage.run(0.5);
    EXPECT_TRUE(PlayState::current().isShopInFront());
  }
}

TEST_F(StyleBook, FinishesWorkForCash) {
  for (const auto& [customers, price] : {std::pair{0, 1}, {9, 1}, {10, 2}, {25, 3}})
    EXPECT_EQ(PopupStylebook::priceToFinish(customers), price) << customers;

  const int cash = player.getM_cash();
  const int worker = askToFinish();
  answerQuestion(true);
  waitForReplies();
  EXPECT_TRUE(works.work_is_collect(worker));
  EXPECT_EQ(player.getM_cash(), cash - 1);
  EXPECT_TRUE(PlayState::current().isShopInFront());
}

TEST_F(StyleBook, ShowsTheProgressOfWork) {
  const WorkData& work = showWork();
  player.serverSeconds = work.customerEndTime;
  stage.run(1.1);
  EXPECT_TRUE(isShown(std::to_string(work.nWorkCount - 1) + "회 남음"));
  player.serverSeconds += work.nWorkCount * work.unitTime;
  stage.run(1.1);
  EXPECT_TRUE(PlayState::current().isShopInFront()) << "the window must close when the work is done";
}

TEST_F(StyleBook, TakesNoCashForWorkThatEndsDuringTheQuestion) {
  const int cash = player.getM_cash();
  askToFinish();
  constexpr int aDay = 86400;
  player.serverSeconds += aDay;
  answerQuestion(true);
  waitForReplies();
  EXPECT_EQ(player.getM_cash(), cash);
  EXPECT_TRUE(PlayState::current().isShopInFront());
}

TEST_F(StyleBook, KnowsTheLicenceOfWorkThatWasGivenEarlier) {
  const WorkData& work = *works.work_get_LicenseList().at(0);
  EXPECT_EQ(clerkOf(work.nClerkID).license, work.nLicenseID);
}

}  // namespace
