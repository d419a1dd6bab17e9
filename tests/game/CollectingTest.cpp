#include "src/data/Shop.h"
#include "src/data/inventories/WorkInven.h"
#include "src/play/balloons/Balloons.h"
#include "src/play/balloons/CIconCollectingMng.h"
#include "src/play/balloons/CIconFurnitureStand.h"
#include "src/play/balloons/CIconFurnitureStandMng.h"
#include "src/play/effects/EffectAction.h"
#include "src/play/people/ShopPeople.h"
#include "src/ui/Screen.h"
#include "src/world/furniture/CFurnitureData.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"
#include "tests/SampleShop.h"
#include "tests/game/Tables.h"
#include "tests/net/ShopWithReplies.h"

namespace {

class Collecting : public ShopWithReplies {
 protected:
  static constexpr int work = 5, clerk = 9;

  Collecting() {
    loadSampleTables();
    auto* map = new Layer;
    map->addChild(new Layer, 30, PlayStage::objectLayerTag);
    stage.scene().addChild(map, 1, PlayStage::mapLayerTag);
  }
  /// Adds a clerk whose work is done. A bubble over the clerk offers the experience.
  void finishWork() {
    Clerk& worker = Shop::shown().clerks.emplace_back();
    worker.id = clerk;
    worker.job = people::hairStylist;
    WorkData done;
    done.nWorkID = work;
    done.nClerkID = clerk;
    done.nClerkExp = 8;
    done.strStartTime = "261222120000";
    works.work_add(done);
    play->shopPeople()->processForAllClerkCreate();
    works.work_update(1);
    ASSERT_EQ(works.getCollectStateClerk(clerk), WorkData::markShown);
    stage.frame();
  }
  static void replyToCollecting(int code) {
    sendReply("workcollect", R"({"rdata2": [7, [[5, 3]]], "data": [0, 9]})", code);
  }
  bool tapClerk() { return bubbles.ActiveIconCollecting(clerk); }

  WorkInven& works = *WorkInven::getInstance();
  CIconCollectingMng& bubbles = *CIconCollectingMng::sharedMng();
};

TEST_F(Collecting, PaysOnceWheneverTheReplyArrives) {
  enum When { early, late, afterBubbleIsDeleted, beforeBubbleIsDeleted };
  for (const When when : {early, late, afterBubbleIsDeleted, beforeBubbleIsDeleted}) {
    player.setEXP(0);
    finishWork();
    EXPECT_TRUE(tapClerk());
    EXPECT_FALSE(tapClerk());
    EXPECT_EQ(newRequests(), "workcollect[7,[[5,3]]]");
    if (when == late) stage.run(5);
    if (when == afterBubbleIsDeleted) bubbles.DeleteIconAll();
    replyToCollecting(0);
    if (when == beforeBubbleIsDeleted) bubbles.DeleteIconAll();
    if (when == early) {
      stage.run(1);
      EXPECT_FALSE(stage.find<EffectAction>()) << "the reward must not appear before the ring is full";
    }
    stage.run(5);
    replyToCollecting(0);
    stage.run(5);
    EXPECT_EQ(player.getM_Exp(), 9) << when;
    EXPECT_FALSE(works.work_is_collect(clerk)) << when;
    EXPECT_FALSE(stage.find<CIconCollecting>()) << when;
    works.clearListWork();
    Shop::shown().clerks.clear();
  }
}

TEST_F(Collecting, BubbleReturnsAfterARefusal) {
  finishWork();
  for (int i = 0; i < 2; ++i) {
    EXPECT_TRUE(tapClerk());
    replyToCollecting(1);
    sendReply("worklistnew", R"({"data": [[5, 6, 1, 0, 8, 0, [0, 0, 0, 0], "261222120000", 0]]})");
    EXPECT_FALSE(stage.find<CIconCollecting>());
    works.work_update(1);
    EXPECT_EQ(works.getCollectStateClerk(clerk), WorkData::markShown);
    EXPECT_TRUE(stage.find<CIconCollecting>());
  }
  EXPECT_EQ(player.getM_Exp(), 0);
}

TEST_F(Collecting, BubbleIgnoresTapsWhileTheOptionsAreOpen) {
  constexpr Point blank{240, 181};
  finishWork();
  const Node& star = *Stage::find<cUIButton>(stage.find<CIconCollecting>());
  Node& map = *PlayStage::mapLayer();
  map.setPosition(map.position() + blank - star.middleInWindow());
  for (const auto& [isOpen, request] : {std::pair(true, ""), {false, "workcollect[7,[[5,3]]]"}}) {
    isOpen ? Screen::open(inFront::options) : Screen::close(inFront::options);
    stage.run(1);
    play->setNetworkLock(false);
    newRequests();
    allowTouches();
    stage.tap(blank);
    stage.frame();
    EXPECT_EQ(newRequests(), request);
  }
}

class Stands : public Collecting {
 protected:
  Stands() {
    SampleShop shop(*play);
    shop.furnish(10, 30);
    stand = CFurnitureMng::sharedMng()->firstPieceOf(furniture::salesStand);
    CIsometricMap::sharedMap()->lookAt(stand->tile(), 1);
  }
  const CIconFurnitureStand* bubble() { return stage.find<CIconFurnitureStand>(); }

  Ptr<Furniture> stand;
  CIconFurnitureStandMng& standBubbles = *CIconFurnitureStandMng::sharedMng();
};

TEST_F(Stands, ShowTheirEarningsForAFewSeconds) {
  const int64_t fullTime = CFurnitureData::getRewardTimeForStand(stand->getType());
  const int gold = CFurnitureData::getAward(stand->getType());
  stand->setTimeForDB(fullTime / 2);
  standBubbles.createIconFurnitureStand(*stand);
  stage.frame();
  EXPECT_FALSE(bubble()->isVisible());
  standBubbles.changeVisiblility(*stand);
  stage.frame();
  EXPECT_TRUE(isShown(std::to_string(gold / 2) + " / " + std::to_string(gold)));
  stage.run(2);
  EXPECT_TRUE(bubble()->isVisible());
  stage.run(4);
  EXPECT_FALSE(bubble()->isVisible());
}

TEST_F(Stands, RemoveSpeechBalloonsThatCoverTheirEarnings) {
  stand->setTimeForDB(CFurnitureData::getRewardTimeForStand(stand->getType()));
  standBubbles.createIconFurnitureStand(*stand);
  GCharacter& guest = *GCharacterManager::sharedManager()->addChar(people::customer, people::woman, 0, people::noJob);
  guest.m_zupCharacter->setPosition(stand->picturePosition());
  const Weak<Node> talk = dynamic_cast<Node*>(Balloons::current().AddStateBalloonWithKind(guest, {.kind = 67}));
  for (const bool isRead : {false, true}) {
    if (isRead) standBubbles.changeVisiblility(*stand);
    stage.frame();
    Balloons::current().arrangeBalloons();
    stage.frame();
    EXPECT_EQ(!talk, isRead);
  }
}

TEST_F(Stands, KeepTheirGoldWhenThePayoutIsRefused) {
  stand->setTimeForDB(0);
  standBubbles.createIconFurnitureStand(*stand);
  stage.frame();
  const int key = stand->getKeyForDB();
  for (int i = 0; i < 2; ++i) {
    ASSERT_TRUE(bubble()->isVisible());
    stage.press(*bubble()->children().back());
    stage.run(0.1);
    EXPECT_FALSE(bubble()->isVisible());
    EXPECT_EQ(newRequests(), "resetcabinet[7," + std::to_string(key) + "]");
    sendReply("resetcabinet", "{}", 1);
    PlayState::current().areTouchesLocked = false;
    stage.frame();
  }
  sendReply("resetcabinet", R"({"data": [)" + std::to_string(key) + R"(, "500", "3600"]})");
  stage.run(5);
  EXPECT_EQ(player.getM_gold(), 500);
  EXPECT_EQ(stand->getTimeForDB(), 3595);
  for (const bool isFurnishing : {true, false}) {
    isFurnishing ? play->openInteriorMode() : play->closeInteriorMode();
    stage.frame();
    EXPECT_EQ(bubble() == nullptr, isFurnishing);
  }
  CIsometricMap::sharedMap()->removeFurnitureByObjectID(stand->getM_objectID());
  stage.frame();
  EXPECT_FALSE(bubble()) << "the bubble must disappear when its stand is sold";
}

}  // namespace
