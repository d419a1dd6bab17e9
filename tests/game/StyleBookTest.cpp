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

TEST(WorkLimits, SayWhatIsMissing) {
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
      {"the same for dye", dye, {{{f::cut, 1}, {f::shampoo, 1}}, {{cut, 2}}}, few + 1},
      {"perms need no chair of their own", perm, {{{f::cut, 1}, {f::shampoo, 1}, {f::perm, 1}}, {{cut, 2}}}, 0},
      {"one machine, one clerk", perm, {{{f::cut, 9}, {f::shampoo, 9}, {f::perm, 1}}, {{perm, 1}}}, few + 2},
      {"a nail table", nail, {{{f::nail, 1}}, {}}, 0},
      {"no nail table", nail, {{{f::makeup, 1}}, {}}, none + 3},
      {"its clerk is there", makeup, {{{f::makeup, 1}}, {{makeup, 1}}}, few + 4},
      {"the last service", henna, {{{f::henna, 1}}, {{henna, 1}}}, few + 9},
      {"no service at all", 99, {}, 0},
  };
  for (const auto& [what, licence, counts, message] : cases)
    EXPECT_EQ(workLimits::obstacleMessage(licence, counts), message) << what;

  const auto messages = workLimits::messages();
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
  static constexpr int level = 2, materials = 60;

  void SetUp() override {
    moveIn(level);
    ASSERT_EQ(player.beautyProducts, materials);
    for (const Clerk& clerk : Shop::shown().clerks)
      if (clerk.job == hairStylist && !works.work_get_live(clerk.id)) idler = clerk.id;
    ASSERT_TRUE(idler);
  }

  void open(int clerk, int job = hairStylist) {
    Screen::open(inFront::styleBook, {clerk, job});
    settle();
    stage.run(0.6);
    ASSERT_TRUE(book());
  }
  UIStyleBook* book() { return play->childByTag<UIStyleBook>(UIStyleBook::sceneTag); }
  void choose(Point choice, double after = 0.25) {  // quickly, without reading
    tap(firstCard);
    stage.run(after);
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
  void finish() {
    stage.run(3);
    settle();
    stage.run(0.1);
  }
  Clerk& clerkOf(int id) { return *std::ranges::find(Shop::shown().clerks, id, &Clerk::id); }
  void expectNoWork() {
    EXPECT_FALSE(works.work_get_live(idler));
    EXPECT_EQ(clerkOf(idler).license, 0);
    EXPECT_EQ(player.beautyProducts, materials);
  }

  WorkInven& works = *WorkInven::getInstance();
  int idler = 0;
};

TEST_F(StyleBook, GivesWorkThatIsPaidWithMaterials) {
  open(idler);
  choose(firstChoice);
  finish();
  EXPECT_FALSE(book());
  EXPECT_TRUE(PlayState::current().isShopInFront());
  const WorkData* work = works.work_get_live(idler);
  ASSERT_TRUE(work);
  EXPECT_EQ(work->nWorkCount, 3);
  EXPECT_EQ(clerkOf(idler).license, work->nLicenseID);
  EXPECT_EQ(player.beautyProducts, materials - 3);
  EXPECT_EQ(fileOnServer()["bmitem_qty"].asInt(), materials - 3);
}

TEST_F(StyleBook, GivesNoWorkThatNobodyHasRead) {
  open(idler);
  for (int i = 0; i < 8; ++i) {
    stage.tap(firstChoice);  // on the card itself, which turns round and offers different amounts of work
    stage.run(0.25);
  }
  finish();
  expectNoWork();
}

TEST_F(StyleBook, GivesNoWorkThatStillFalls) {
  open(idler);
  choose(firstChoice, 0.1);  // the choices are still moving past the finger
  finish();
  expectNoWork();
}

TEST_F(StyleBook, ShowsTheTwinThatThePlayerHas) {
  constexpr int group = 1;
  std::vector<const LicenseData*> twins;
  for (const LicenseData* licence : LicenseManager::getInstance()->getList())
    if (licence->Group == group) twins.push_back(licence);
  ASSERT_EQ(twins.size(), 2U);
  for (const LicenseData* twin : twins) {
    LicenseInven::getInstance()->clearListLicense();
    LicenseInven::getInstance()->set(twin->LicenseNum, 1);
    for (Clerk& clerk : Shop::shown().clerks) clerk.license = clerk.id == idler ? twin->LicenseNum : 0;
    open(idler);
    const auto boxes = Stage::all<UIStyleGuideDP>(*book());
    EXPECT_TRUE(std::ranges::count(boxes, twin, &UIStyleGuideDP::licence)) << twin->Name;
    tap(closeButton);
    stage.run(0.5);
  }
}

/// Groups and licences may have the same numbers, which must not be mixed up.
TEST_F(StyleBook, LightsNothingThatNobodyWorks) {
  constexpr int first = 1, itsGroup = 1, anotherGroup = 2;
  const LicenseData* worked = LicenseManager::getInstance()->getItemByID(anotherGroup, true);
  ASSERT_TRUE(worked && LicenseManager::getInstance()->getItemByID(itsGroup, true));
  for (Clerk& clerk : Shop::shown().clerks) clerk.license = clerk.id == idler ? worked->LicenseNum : first;
  const auto expectNothingElse = [&] {
    for (const UIStyleGuideDP* box : Stage::all<UIStyleGuideDP>(*book()))
      EXPECT_EQ(box->isInUse(), box->licence() == worked) << box->licence()->Name;
  };
  open(idler);
  expectNothingElse();
  for (Clerk& clerk : Shop::shown().clerks) clerk.license = worked->LicenseNum;
  choose(firstChoice);  // this licence isn't part of the shop's style
  stage.run(0.8);
  expectNothingElse();
}

TEST_F(StyleBook, LeadsFromAPlaceInTheStyleToItsCard) {
  constexpr int group = 2;
  constexpr float leftmost = 98;
  for (const LicenseData* licence : LicenseManager::getInstance()->getList())
    LicenseInven::getInstance()->set(licence->LicenseNum, 1);
  const int worked = LicenseManager::getInstance()->getItemByID(group, true)->LicenseNum;
  for (Clerk& clerk : Shop::shown().clerks) clerk.license = worked;
  open(idler);
  UIStyleGuideDP* place = Stage::find<UIStyleGuideDP>(book());
  stage.press(*Stage::find<cUIButtonAction>(place));
  stage.run(0.1);
  for (const UIStyleBookDP* card : Stage::all<UIStyleBookDP>(*book()))
    EXPECT_EQ(card->toWindow().tx == leftmost, &card->licence() == place->licence()) << card->licence().Name;
}

TEST_F(StyleBook, LetsTheMasterWorkHimself) {
  const Clerk& master = Shop::shown().clerks.front();
  open(master.id, master.job);
  choose(firstChoice);
  finish();
  EXPECT_TRUE(works.work_get_live(master.id));
  EXPECT_TRUE(GCharacterManager::sharedManager()->clerkWithId(master.id)->canDo(hairStylist));
}

TEST_F(StyleBook, TakesBackWhatTheServerRefuses) {
  server.setFault("workset", {GameServer::Fault::refused});
  open(idler);
  choose(firstChoice);
  finish();
  expectNoWork();
  ASSERT_TRUE(isShown("점원에게 일을 시키지 못했어요."));
  press("확인");
  open(idler);
  choose(firstChoice);
  finish();
  EXPECT_TRUE(works.work_get_live(idler)) << "it must still be possible to give the clerk work";
}

TEST_F(StyleBook, FindsWorkThatWasGivenWithoutAnAnswer) {
  answersGetLost = true;
  server.setFault("workset", {GameServer::Fault::carriedOutTwice});
  open(idler);
  choose(firstChoice);
  finish();
  finish();  // until the server's list has arrived
  ASSERT_TRUE(works.work_get_live(idler));
  EXPECT_EQ(player.beautyProducts, fileOnServer()["bmitem_qty"].asInt());
  EXPECT_TRUE(PlayState::current().isShopInFront()) << "no message may open";
}

TEST_F(StyleBook, ForgetsAChoiceWhenItIsClosedBeforeTheOrder) {
  open(idler);
  choose(firstChoice);
  stage.run(0.3);
  EXPECT_NE(clerkOf(idler).license, 0) << "the style must show the choice at once";
  tap(closeButton);
  finish();
  EXPECT_FALSE(book());
  expectNoWork();
}

TEST_F(StyleBook, SendsTheOrderBeneathAMessage) {
  open(idler);
  choose(firstChoice);
  stage.run(0.3);
  PopupXmlOneButton* message = PopupXmlOneButton::open(licenceMessages::shelfFull);
  finish();
  EXPECT_FALSE(book());
  EXPECT_TRUE(works.work_get_live(idler));
  message->close();
  EXPECT_TRUE(PlayState::current().isShopInFront());
}

TEST_F(StyleBook, StaysUsableAfterARefusalOfItsOwn) {
  const struct {
    const char* why;
    std::function<void()> prepare;
    std::function<void()> mend;
    const char* onCard = "1회 판매수익";
  } cases[] = {
      {"too few materials", [this] { player.beautyProducts = 1; }, [this] { player.beautyProducts = materials; }},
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
  for (const auto& [why, prepare, mend, onCard] : cases) {
    SCOPED_TRACE(why);
    prepare();
    open(idler);
    EXPECT_TRUE(isShown(onCard));
    choose(firstChoice);
    stage.run(0.5);
    EXPECT_NE(PlayState::current().popupState, inFront::styleBook) << "a message must tell the reason";
    mend();
    tap({240, 97});  // OK
    stage.run(0.5);
    EXPECT_EQ(PlayState::current().popupState, inFront::styleBook);
    expectNoWork();
    tap(closeButton);
    stage.run(0.5);
    EXPECT_TRUE(PlayState::current().isShopInFront());
  }
}

TEST_F(StyleBook, FinishesWorkForCash) {
  for (const auto& [customers, price] : {std::pair{0, 1}, {9, 1}, {10, 2}, {25, 3}})
    EXPECT_EQ(PopupStylebook::priceFor(customers), price) << customers;

  const int cash = player.getM_cash();
  const int worker = askToFinish();
  answerQuestion(true);
  settle();
  EXPECT_TRUE(works.work_is_collect(worker));
  EXPECT_EQ(player.getM_cash(), cash - 1);
  EXPECT_TRUE(PlayState::current().isShopInFront());
}

TEST_F(StyleBook, ShowsHowWorkGoesOn) {
  const WorkData& work = showWork();
  player.serverSeconds = work.unitEnd;
  stage.run(1.1);
  EXPECT_TRUE(isShown(std::to_string(work.nWorkCount - 1) + "회 남음"));
  player.serverSeconds += work.nWorkCount * work.unitTime;
  stage.run(1.1);
  EXPECT_TRUE(PlayState::current().isShopInFront()) << "the window must close when the work is done";
}

TEST_F(StyleBook, TakesNoCashForWorkThatEndsMeanwhile) {
  const int cash = player.getM_cash();
  askToFinish();
  constexpr int aDay = 86400;
  player.serverSeconds += aDay;
  answerQuestion(true);
  settle();
  EXPECT_EQ(player.getM_cash(), cash);
  EXPECT_TRUE(PlayState::current().isShopInFront());
}

TEST_F(StyleBook, CountsWorkThatWasGivenBefore) {
  const WorkData& work = *works.work_get_LicenseList().at(0);
  EXPECT_EQ(clerkOf(work.nClerkID).license, work.nLicenseID);
}

}  // namespace
