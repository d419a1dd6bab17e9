#include "src/app/serviceLevel.h"
#include "src/data/NGameData.h"
#include "src/data/Shop.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/inventories/LicenseMtrlInven.h"
#include "src/data/inventories/LicenseSetInven.h"
#include "src/data/inventories/TrainingInven.h"
#include "src/data/inventories/ZupSendDataLicenseMtrl.h"
#include "src/features/licence/learning/PopupLCBuyMtrl.h"
#include "src/features/licence/learning/PopupLicense.h"
#include "src/features/licence/learning/PopupLicenseSet.h"
#include "src/features/licence/learning/PopupLicenseUp.h"
#include "src/features/licence/learning/UILicense.h"
#include "src/features/licence/learning/UILicenseDP.h"
#include "src/features/licence/learning/ZupCallBackLicense.h"
#include "src/play/callIfOpen.h"
#include "src/play/hud/HudFriends.h"
#include "src/ui/Screen.h"
#include "src/ui/lists/cUICustomScroll.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/messages/popups.h"
#include "tests/game/SandboxShop.h"
#include "tests/net/sendReply.h"

namespace {

using Fault = GameServer::Fault;

/// The licence screen of a player who begins with the first licence, and the server that stores the licences.
class LicenceScreen : public SandboxShop {
 protected:
  void SetUp() override {
    enterWithResources(level);
    TrainingInven::getInstance()->clear();  // otherwise messages about better jobs would open
  }

  static const LicenseData& licence(int number) { return *LicenseManager::getInstance()->getItemByID(number); }
  void open(int category = beautyCare, int number = 0) {
    Screen::open(inFront::licences, {category, number});
    waitForReplies();
    stage.run(0.6);
    ASSERT_TRUE(screen());
  }
  UILicense* screen() { return play->childByTag<UILicense>(UILicense::screenState); }
  std::vector<int> shown() {
    std::vector<int> numbers;
    const auto* list = Stage::find<cUICustomScroll>(screen());
    for (int i = 0; i < list->itemCount(); ++i)
      numbers.push_back(static_cast<const UILicenseDP*>(list->getItemIdx(i))->licence().LicenseNum);
    return numbers;
  }
  UILicenseDP* card(int number) {
    const auto* list = Stage::find<cUICustomScroll>(screen());
    for (int i = 0; i < list->itemCount(); ++i)
      if (auto* card = static_cast<UILicenseDP*>(list->getItemIdx(i)); card->licence().LicenseNum == number)
        return card;
    return nullptr;
  }
  /// Presses the button on the card of a licence, and waits for the replies.
  void press(int number) {
    tapButton(card(number));
    waitForReplies();
    stage.run(0.6);
  }
  template <class Popup>
  void confirm(int button = 0) {
    auto* popup = Stage::find<Popup>(play);
    ASSERT_TRUE(popup);
    tapButton(popup, button);
    waitForReplies();
    stage.run(0.6);
  }
  void tapButton(Node* parent, int which = 0) {
    waitForTouches();
    std::vector<cUIButtonAction*> buttons;
    for (const auto& child : parent->children())
      if (auto* button = dynamic_cast<cUIButtonAction*>(child.get())) buttons.push_back(button);
    ASSERT_GT(std::ssize(buttons), which);
    stage.press(*buttons[which]);
    stage.run(0.05);
  }
  /// Levels up several licences, one after the other. Each needs materials that are bought, but that only arrive at
  /// the end.
  void levelUpTogether(std::initializer_list<int> numbers) {
    server.setFault("licensematerialbuy", {Fault::heldBack});
    for (const int number : numbers) {
      screen()->setDPStartedByItem(licence(number));
      stage.run(0.1);
      tapButton(card(number));
      stage.run(0.6);
      tapButton(Stage::find<PopupLCBuyMtrl>(play));
      play->setNetworkLock(false);  // as if the reply to another request had arrived
    }
    server.endFaults();
    waitForReplies();
  }
  void tapTab(int tab) {
    stage.tap({40 + 80.f * static_cast<float>(tab), 268});
    stage.run(0.1);
  }
  void expectUsable() {
    EXPECT_EQ(play->getGamePopupState(), inFront::licences);
    EXPECT_FALSE(play->isNetworkLocked());
    tapTab(1);
    EXPECT_FALSE(shown().empty());
    tapTab(0);
  }
  int countRequests(const char* mode) { return static_cast<int>(server.recentRequests(mode).size()); }
  static int levelOf(int number) {
    const InvenLicenseInfo* own = LicenseInven::getInstance()->get(number);
    return own ? own->level : 0;
  }

  enum { beautyCare = 1, bodyCare = 2 };
  int level = 1;
};

/// A player who has learnt many licences.
class LicenceScreenAtLevel12 : public LicenceScreen {
 protected:
  LicenceScreenAtLevel12() { level = 12; }
};

TEST_F(LicenceScreen, TabsShowTheirLicencesFromTheirLevelOn) {
  using namespace serviceLevel;
  const struct {
    int category, tab, kind, level;
  } cases[] = {{beautyCare, 1, 0, 1},      {beautyCare, 2, 1, perm},   {beautyCare, 3, 2, dye},
               {beautyCare, 4, 4, makeup}, {beautyCare, 5, 3, nail},   {bodyCare, 1, 5, massage},
               {bodyCare, 2, 6, tanning},  {bodyCare, 3, 7, footcare}, {bodyCare, 4, 8, spa},
               {bodyCare, 5, 9, henna}};
  for (const auto& [category, tab, kind, level] : cases) {
    SCOPED_TRACE(kind);
    for (const bool isReached : {true, false}) {
      player.setM_level(isReached ? level : level - 1);
      open(category);
      tapTab(tab);
      EXPECT_EQ(shown().empty(), !isReached && level > 1);
      for (const int number : shown()) EXPECT_EQ(licence(number).Kind, kind);
      screen()->BackToGamePlay();
      EXPECT_EQ(play->getGamePopupState(), inFront::shop);
    }
  }
}

TEST_F(LicenceScreen, HidesLicencesForDyeingUntilTheirLevelIsReached) {
  player.setM_level(serviceLevel::dye - 1);
  open(beautyCare, 13);
  EXPECT_TRUE(shown().empty()) << "licences for dyeing must be hidden before their level is reached";
  player.setM_level(serviceLevel::dye);
  screen()->setDPList();
  EXPECT_TRUE(card(13));
  EXPECT_FALSE(card(1)) << "a licence for haircuts must not be in this list";
}

TEST_F(LicenceScreen, OpeningAnUnavailableLicenceShowsAMessage) {
  constexpr int limited = 63;
  for (const bool isReached : {false, true}) {
    player.setM_level(licence(limited).Level - !isReached);
    open(beautyCare, limited);
    EXPECT_EQ(card(limited) != nullptr, isReached);
    EXPECT_EQ(Stage::find<PopupXmlOneButton>(play) != nullptr, !isReached);
    if (!isReached) confirm<PopupXmlOneButton>();
    expectUsable();
    screen()->BackToGamePlay();
  }
}

TEST_F(LicenceScreen, LearningCostsGoldAndAllowsALevelUp) {
  open();
  const int64_t gold = player.getM_gold(), price = card(2)->price().amount;
  ASSERT_GT(price, 0);
  press(2);
  EXPECT_EQ(player.getM_gold(), gold - price);
  ASSERT_EQ(levelOf(2), 1);
  confirm<PopupLicense>();
  EXPECT_EQ(card(2)->state(), UILicenseDP::canLevelUp);
  expectUsable();
}

TEST_F(LicenceScreen, ShowsTheNameOfAMaterialWhileItIsTouched) {
  constexpr Point material{20, 80};
  open();
  const std::string name = LicenseMtrlManager::getInstance()->getItemByID(licence(1).mtrl[0])->mtrlName;
  for (const auto leave : {touches::ended, touches::cancelled}) {
    touches::began({{0, material}});
    EXPECT_TRUE(finger::containsText(*screen(), name));
    leave({{0, material}});
    EXPECT_FALSE(finger::containsText(*screen(), name));
  }
}

TEST_F(LicenceScreen, SendsNoRequestWithoutEnoughMoney) {
  player.setM_level(6);
  const struct {
    int licence, gold, cash;
    bool isAsked;
  } cases[] = {{2, 149, 100, false}, {2, 150, 0, true}, {7, 10000, 3, false}, {7, 0, 4, true}};
  for (const auto& [number, gold, cash, isAsked] : cases) {
    SCOPED_TRACE(number);
    const int before = countRequests("licenselearn");
    server.setFault("licenselearn", {Fault::refused});
    open(beautyCare, number);
    player.setGold(gold);
    player.setCash(cash);
    press(number);
    EXPECT_EQ(countRequests("licenselearn") - before, isAsked);
    EXPECT_EQ(player.getM_gold(), gold);
    EXPECT_EQ(player.getM_cash(), cash);
    if (isAsked) confirm<PopupXmlOneButton>();
    else answerQuestion(false);
    expectUsable();
    screen()->BackToGamePlay();
    server.endFaults();
  }
}

TEST_F(LicenceScreen, RefusedRequestCostsNothingAndCanBeRepeated) {
  open();
  for (const auto& [mode, number] : {std::pair{"licenselearn", 2}, {"licenselevelup", 1}}) {
    SCOPED_TRACE(mode);
    const int64_t gold = player.getM_gold(), hearts = player.hearts = 5;
    const int level = levelOf(number);
    server.setFault(mode, {Fault::refused});
    press(number);
    EXPECT_EQ(levelOf(number), level);
    EXPECT_EQ(player.getM_gold(), gold);
    EXPECT_EQ(player.hearts, hearts);
    confirm<PopupXmlOneButton>();
    expectUsable();
    press(number);
    EXPECT_EQ(levelOf(number), level + 1) << "the second attempt must succeed";
    confirm<PopupLicense>();
  }
}

TEST_F(LicenceScreen, LicenceCountsAsLearntEvenIfTheReplyIsLost) {
  repliesGetLost = true;
  open();
  server.setFault("licenselearn", {Fault::carriedOutTwice});
  press(2);
  waitForReplies();
  EXPECT_EQ(levelOf(2), 1);
  EXPECT_EQ(player.getM_gold(), fileOnServer()["gold"].asInt64());
  confirm<PopupLicense>();
  expectUsable();
}

TEST_F(LicenceScreen, TwoSimultaneousTapsLearnOnlyOneLicence) {
  open();
  player.setM_level(3);
  screen()->setDPList();
  ASSERT_EQ(card(3)->state(), UILicenseDP::learnable);
  card(2)->onCallFn();
  card(3)->onCallFn();
  waitForReplies();
  EXPECT_EQ(countRequests("licenselearn"), 1);
}

TEST_F(LicenceScreen, LevelUpCostsHeartsAndMaterials) {
  open();
  player.hearts = 0;
  press(1);
  EXPECT_EQ(countRequests("licenselevelup"), 0);
  tapButton(play->childByTag(inFront::message));
  expectUsable();

  player.hearts = 3;
  const int experience = player.getM_Exp();
  press(1);
  ASSERT_EQ(levelOf(1), 2);
  EXPECT_GT(player.getM_Exp(), experience);
  EXPECT_EQ(LicenseMtrlInven::getInstance()->missingFor(licence(1)).size(), 3u);
  confirm<PopupLicense>();
  expectUsable();
}

TEST_F(LicenceScreen, TwoLicencesCanLevelUpWhileTheirMaterialsArrive) {
  open();
  press(2);
  confirm<PopupLicense>();
  player.hearts = 3;
  for (const int number : {1, 2})
    for (const int material : licence(number).mtrl) LicenseMtrlInven::getInstance()->remove(material);
  levelUpTogether({1, 2});
  EXPECT_EQ(levelOf(1), 2);
  EXPECT_EQ(levelOf(2), 2);
}

TEST_F(LicenceScreenAtLevel12, ScrollsToALicenceOnceTheClerksAreLoaded) {
  constexpr int firstLicence = 1;
  Shop::shown().areClerksLoaded = false;
  open(beautyCare, firstLicence);
  EXPECT_TRUE(shown().empty());
  Shop::shown().areClerksLoaded = true;
  stage.run(0.1);
  EXPECT_GE(card(firstLicence)->toWindow().apply({}).x, 0) << "the licence must be in view";
}

TEST_F(LicenceScreenAtLevel12, ShowsCardsEvenWithoutClerks) {
  Shop::shown() = {};
  open();
  EXPECT_TRUE(shown().empty());
  sendReply("myclerk", R"({"data":[]})");
  stage.run(0.1);
  EXPECT_FALSE(shown().empty());
}

TEST_F(LicenceScreenAtLevel12, BuysAMissingMaterialSeparatelyForEachLicence) {
  constexpr int scissors = 3, scissorsPrice = 3;
  open();
  const auto onServer = [&] { return fileOnServer()["materials"][std::to_string(scissors)].asInt(); };
  const int before = onServer(), cash = player.getM_cash();
  LicenseMtrlInven::getInstance()->remove(scissors);
  levelUpTogether({1, 3});
  EXPECT_EQ(player.getM_cash(), cash - 2 * scissorsPrice);
  EXPECT_EQ(onServer(), before) << "each licence must use up the material that was bought for it";
}

TEST_F(LicenceScreen, MissingMaterialsCanBeBoughtForALevelUp) {
  const auto removeMaterials = [] {
    for (const int material : licence(1).mtrl) LicenseMtrlInven::getInstance()->remove(material);
  };
  open();
  player.hearts = 3;
  removeMaterials();
  const auto total = [] {
    int cash = 0;
    for (const LicenseMtrlData* material : LicenseMtrlInven::getInstance()->missingFor(licence(1)))
      cash += material->mtrlCash;
    return cash;
  }();

  player.setCash(total - 1);
  press(1);
  confirm<PopupLCBuyMtrl>();
  EXPECT_EQ(countRequests("licensematerialbuy"), 0);
  answerQuestion(false);
  expectUsable();

  player.setCash(total);
  server.setFault("licensematerialbuy", {Fault::refused});
  press(1);
  confirm<PopupLCBuyMtrl>();
  EXPECT_EQ(levelOf(1), 1);
  confirm<PopupXmlOneButton>();
  expectUsable();

  press(1);
  confirm<PopupLCBuyMtrl>();
  EXPECT_EQ(levelOf(1), 2);
  confirm<PopupLicense>();
  expectUsable();
}

TEST_F(LicenceScreen, CompletedSetLeadsToItsRewardOnlyOnce) {
  LicenseInven& own = *LicenseInven::getInstance();
  LicenseSetInven& sets = *LicenseSetInven::getInstance();
  for (int number = 1; number <= 4; ++number) own.add(number);
  sets.init();
  open();
  ZupCallBackLicense::addGrantedLicence(licence(5));
  ASSERT_TRUE(sets.get(1)->isCompleted());

  sets.get(1)->isRewardReady = true;
  UILicense::onPopupAcquireLicense(licence(5));
  stage.run(0.6);
  confirm<PopupLicenseSet>();
  expectUsable();

  NGameData::getInstance()->setsWithTakenReward = {1};
  UILicense::onPopupAcquireLicense(licence(5));
  EXPECT_FALSE(Stage::find<PopupLicenseSet>(play));
  expectUsable();
}

TEST_F(LicenceScreen, LicenceGainedByALevelUpStartsItsSet) {
  open();
  ZupCallBackLicense::addGrantedLicence(licence(54));
  screen()->recvMsg_LevelupNewLicense(licence(54));
  stage.run(0.6);
  ASSERT_TRUE(LicenseSetInven::getInstance()->get(11));
  confirm<PopupLicense>();
  confirm<PopupLicenseSet>();
  pressButton(*play->childByTag(inFront::message), -1);  // closes the message about new part-time jobs
  expectUsable();
}

TEST_F(LicenceScreen, SortsLicencesInTheChosenOrder) {
  LicenseInven& own = *LicenseInven::getInstance();
  player.setM_level(6);
  own.set(1, 5);
  own.set(3, 2);
  own.set(5, 1);
  for (const int material : licence(5).mtrl) LicenseMtrlInven::getInstance()->set(material, 1);
  for (const int material : {3, 10}) LicenseMtrlInven::getInstance()->remove(material);
  const auto firstSix = [&](int sort) {
    std::vector<int> numbers;
    for (const LicenseData* row : own.getListByCategoryKindGrade(LicenseInven::Category::beauty, sort, 0, -1))
      if (row->LicenseNum <= 6) numbers.push_back(row->LicenseNum);
    return numbers;
  };
  EXPECT_EQ(firstSix(LicenseInven::ownedFirst), (std::vector{1, 5, 3, 2, 4, 6}));
  EXPECT_EQ(firstSix(LicenseInven::notOwnedFirst), (std::vector{2, 4, 6, 1, 5, 3}));
  EXPECT_EQ(firstSix(LicenseInven::levelUpFirst), (std::vector{5, 3, 1, 2, 4, 6}));
}

TEST_F(LicenceScreen, FullListOpensAtTheNewestLicence) {
  player.setM_level(23);
  open();
  const auto* list = Stage::find<cUICustomScroll>(screen());
  const int newest = list->currentColumn();
  ASSERT_GT(newest, 0);
  constexpr char all[] = "전체 라이선스", owned[] = "보유 라이선스";
  for (const char* entry : {all, owned, owned, all}) SandboxShop::press(entry);
  EXPECT_EQ(list->currentColumn(), newest) << "the newest licence must be in view again";
  SandboxShop::press(all);
  EXPECT_TRUE(isShown(owned));
  stage.tap({100, 100});
  EXPECT_FALSE(isShown(owned)) << "a tap on a card must only close the menu";
  SandboxShop::press(all);
  stage.tap(finger::labelsWithText(*play, owned).front()->middleInWindow() - Point{0, 8});
  stage.run(0.1);
  EXPECT_TRUE(isShown(owned)) << "the tap must choose the entry that was hit, not the one beneath";
}

TEST_F(LicenceScreenAtLevel12, NoticeAppearsOnlyWhenALevelUpBecomesPossible) {
  const auto ready = LicenseInven::getInstance()->getLevelupListByKindGrade(-1, -1);  // with enough materials for all
  const std::vector<int> needed(ready.front()->mtrl.begin(), ready.front()->mtrl.end());
  const auto isNoticeShownAfterFinding = [&](int material) {
    ZupSendDataLicenseMtrl::callLicenseMtrlBuy({{material, 1, MSG_BUY_LMTRL_FOUND}});
    waitForReplies();
    const bool isNoticeShown = Stage::find<PopupLicenseUp>(play) != nullptr;
    if (isNoticeShown) stage.run(9);
    return isNoticeShown;
  };
  const auto isNoticeShownWhileFurnishing = [&](int material) {
    play->openInteriorMode();
    const bool isNoticeShown = isNoticeShownAfterFinding(material);
    play->closeInteriorMode();
    return isNoticeShown;
  };
  EXPECT_FALSE(isNoticeShownWhileFurnishing(needed[0]));
  EXPECT_TRUE(isNoticeShownAfterFinding(needed[0]));
  for (const int material : {needed[0], ready.back()->mtrl[0]}) EXPECT_FALSE(isNoticeShownAfterFinding(material));

  LicenseMtrlInven::getInstance()->clear();  // as if other licences had used them up
  for (size_t i = 0; i < needed.size(); ++i) EXPECT_EQ(isNoticeShownAfterFinding(needed[i]), i + 1 == needed.size());
  LicenseMtrlInven::getInstance()->remove(needed[0]);
  EXPECT_FALSE(isNoticeShownWhileFurnishing(needed[0]));
  EXPECT_TRUE(isNoticeShownAfterFinding(needed[1]))
      << "the notice that couldn't be shown during furnishing must come now";
}

TEST_F(LicenceScreen, NoticeLeadsToTheLicenceOrClosesByItself) {
  PopupLicenseUp::open(licence(1));
  stage.run(1);
  EXPECT_EQ(play->getGamePopupState(), inFront::licenceNotice);
  stage.run(8);
  EXPECT_FALSE(Stage::find<PopupLicenseUp>(play));
  EXPECT_EQ(play->getGamePopupState(), inFront::shop);

  PopupLicenseUp::open(licence(1));
  stage.run(1);
  open();
  EXPECT_FALSE(Stage::find<PopupLicenseUp>(play))
      << "the notice must close, because it couldn't react beneath the screen";
  screen()->BackToGamePlay();

  PopupLicenseUp::open(licence(1));
  callIfOpen(&HudFriends::onBtnFriend);
  stage.run(0.1);
  EXPECT_FALSE(Stage::find<PopupLicenseUp>(play))
      << "the notice must close, because it would catch taps on the list of friends";
  callIfOpen(&HudFriends::onBtnFriend);

  PopupLicenseUp::open(licence(1));
  play->openInteriorMode();
  stage.run(0.1);
  EXPECT_FALSE(Stage::find<PopupLicenseUp>(play)) << "the notice must close when furnishing begins";
  EXPECT_EQ(play->getGamePopupState(), inFront::shop);
  play->closeInteriorMode();

  PopupLicenseUp::open(licence(1));
  stage.run(1);
  tapButton(Stage::find<PopupLicenseUp>(play), 1);
  waitForReplies();
  stage.run(0.6);
  EXPECT_TRUE(screen());
}

}  // namespace
