#include <gtest/gtest.h>

#include "host/robot/finger.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/quests/QuestBook.h"
#include "src/play/Decorating.h"
#include "src/play/balloons/CCareMng.h"
#include "src/play/balloons/CIconCollectingMng.h"
#include "src/play/cleaning/CleaningController.h"
#include "src/play/cleaning/DirtyThing.h"
#include "src/play/effects/EffectAction.h"
#include "src/play/hud/CPannelFriendShop.h"
#include "src/play/hud/CabinetSigns.h"
#include "src/play/hud/TrainingBubble.h"
#include "src/play/objectsOnMap.h"
#include "src/play/touch/GameSceneTouch.h"
#include "src/play/touch/PeopleTouch.h"
#include "src/ui/messages/PopupManager.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/map/underFinger.h"
#include "src/world/people/GuestAction.h"
#include "src/world/people/PasserbyAction.h"
#include "src/world/people/ShopAction.h"
#include "src/world/people/mindTools.h"
#include "tests/SampleShop.h"
#include "tests/game/enterPlay.h"
#include "tests/net/Posts.h"

namespace {

using namespace people;

/// A furnished shop without people. Each test adds the people that it needs.
class ShopTouch : public testing::Test {
 protected:
  static constexpr Point middle{240, 160};

  ShopTouch() {
    SampleShop::storeShopData(10, 20);
    play->downloadCompleteLoadResource();
    play->initAfterDBLoad();
    stage.waitFor([this] { return play->getGameState() == GameScene::playing; });
    play->shopPeople()->deleteAllPlayer();
    unlock();
    CIsometricMap::sharedMap()->lookAt(grid::shopTile(5, 5), 1);
  }

  /// Lets the game accept touches again. Otherwise it would wait forever, because this server only receives requests.
  void unlock() {
    play->setNetworkLock(false);
    stage.run(0.2);
  }
  Node& map() const { return *play->getLayerMap(); }
  Point inWindow(Point onMap) const { return map().toWindow().apply(onMap); }
  GCharacter* addPerson(int type, int job, IntPoint tile) {
    GCharacter* person = GCharacterManager::sharedManager()->addChar(type, woman, 0, job);
    PlayStage::objectLayer()->addChild(person->m_zupCharacter);
    person->teleportTo(tile);
    person->waitIndefinitely(0);
    return person;
  }
  Point bodyOf(const GCharacter& person) const { return inWindow(person.m_zupCharacter->position() + Point{25, 35}); }

  Posts posts;
  Stage stage;
  GameScene* const play = (installResources(stage), enterPlay(stage));
};

TEST_F(ShopTouch, DragMovesTheMapWithinItsLimits) {
  const Point before = map().position();
  stage.drag(middle, middle + Point{-40, 30});
  EXPECT_NEAR(map().position().x, before.x - 40, 0.1);
  EXPECT_NEAR(map().position().y, before.y + 30, 0.1);

  for (int i = 0; i < 20; ++i) stage.drag({10, 10}, {470, 310});
  const Point corner = map().position();
  stage.drag({10, 10}, {470, 310});
  EXPECT_EQ(map().position(), corner) << "the map must not move beyond its end";

  play->addChild(new Node, 0, inFront::friendListScreen);
  stage.drag(middle, middle - Point{40, 30});
  EXPECT_EQ(map().position(), corner) << "the map must not move while the list of friends is open";
}

TEST_F(ShopTouch, PinchZoomsAroundThePointBetweenTheFingers) {
  const auto pinch = [&](float from, float to) {
    const auto fingers = [&](float apart) {
      return std::vector<Touch>{{1, middle - Point{apart / 2, 0}}, {2, middle + Point{apart / 2, 0}}};
    };
    touches::began(fingers(from));
    touches::moved(fingers(to));
    touches::ended(fingers(to));
  };
  const Point between = map().fromWindow(middle);
  pinch(100, 150);
  EXPECT_NEAR(map().scaleX(), 1.5, 0.01);
  EXPECT_NEAR(inWindow(between).x, middle.x, 0.5);
  EXPECT_NEAR(inWindow(between).y, middle.y, 0.5);
  pinch(0, 100);
  EXPECT_NEAR(map().scaleX(), 1.5, 0.01) << "two fingers at the same point must not zoom";
  pinch(10, 400);
  EXPECT_FLOAT_EQ(map().scaleX(), 2.4f);
  pinch(400, 10);
  EXPECT_FLOAT_EQ(map().scaleX(), 0.6f);
  touches::wheelTurned(middle, 3);
  EXPECT_GT(map().scaleX(), 0.6f);

  map().setScale(1);
  touches::began({{1, middle}});
  for (const float apart : {100.f, 150.f}) {  // one finger rests, and the other one zooms twice
    const Point landed = middle + Point{apart, 0};
    touches::began({{2, landed}});
    stage.run(1.1);
    touches::moved({{2, landed + Point{50, 0}}});
    touches::ended({{2, landed + Point{50, 0}}});
  }
  EXPECT_NEAR(map().scaleX(), 2, 0.01);
  touches::ended({{1, middle}});
}

TEST_F(ShopTouch, RestingThumbDoesNotBlockOtherFingers) {
  constexpr Point besideThePicture{-40, 100}, onTheMap{20, 100}, way{40, 0};
  GCharacter* guest = addPerson(customer, noJob, grid::shopTile(9, 9));
  for (const Point thumb : {besideThePicture, onTheMap}) {
    guest->waitIndefinitely(0, AI_ITEM_SERV_CALL);
    touches::began({{1, thumb - Point{0, 10}}});
    for (int tap = 0; tap < 4; ++tap) {  // taps are ignored for a second
      stage.run(0.4);
      touches::moved({{1, thumb + Point{tap % 2 * 3.f, 0}}});  // the thumb moves a little
      stage.tap(bodyOf(*guest));
    }
    EXPECT_EQ(guest->nextStep(), GuestAction::callForItem);
    const Point before = map().position();
    stage.drag(middle, middle + way);
    EXPECT_NEAR(map().position().x, before.x + way.x, 0.1);
    EXPECT_EQ(map().scaleX(), 1);
    touches::ended({{1, thumb}});
  }
}

TEST_F(ShopTouch, TouchIsCancelledWhenSomethingCoversTheShop) {
  PlayState& now = PlayState::current();
  const std::pair<const char*, std::function<void(bool)>> covers[] = {
      {"a pending request", [&](bool isOut) { now.areTouchesLocked = isOut; }},
      {"the loading screen", [&](bool isUp) { now.isLoadingShown = isUp; }},
      {"a screen", [&](bool isOpen) { now.screenInFront = isOpen ? inFront::options : inFront::shop; }},
  };
  GCharacter* guest = addPerson(customer, noJob, grid::shopTile(9, 9));
  for (const auto& [what, cover] : covers) {
    const Point before = map().position();
    touches::began({{0, middle}});
    cover(true);
    touches::moved({{0, middle + Point{30, 0}}});
    touches::ended({{0, middle + Point{30, 0}}});
    EXPECT_EQ(map().position(), before) << what << " must keep the map where it is";
    cover(false);
    guest->waitIndefinitely(0, AI_ITEM_SERV_CALL);
    touches::began({{0, bodyOf(*guest)}});
    cover(true);
    touches::ended({{0, bodyOf(*guest)}});
    EXPECT_EQ(guest->nextStep(), 0) << what << " must keep the tap from the customer";
    cover(false);
    stage.drag(middle, middle + Point{20, 0});
    EXPECT_NEAR(map().position().x, before.x + 20, 0.1) << what;
    stage.drag(middle, middle - Point{20, 0});
  }
}

TEST_F(ShopTouch, PeopleWhoNeedSomethingReactToTapsAtHome) {
  const struct {
    const char* who;
    int type, job;
    Work work;
    int stepAfterTap;  // what the person does after the tap; 0 if nothing changes
  } cases[] = {
      {"an accident", customer, noJob, AI_ALERT_WAIT, GuestAction::accidentWasHelped},
      {"coffee wanted", customer, noJob, AI_ITEM_SERV_CALL, GuestAction::callForItem},
      {"being served", customer, noJob, AI_SERV_DOING, 0},
      {"a notice", noticeNpc, noJob, AI_PASSERBY_WALK, PasserbyAction::vanish},
  };
  const IntPoint tile = grid::shopTile(9, 9);
  // The visit comes first, because the last tap at home opens a screen, which would receive all further taps.
  for (const bool isVisiting : {true, false})
    for (const auto& [who, type, job, work, stepAfterTap] : cases) {
      SCOPED_TRACE(std::string(who) + (isVisiting ? ", at a friend's" : ""));
      PlayState::current().isVisitingFriend = isVisiting;
      PlayState::current().screenInFront = isVisiting ? inFront::friendShop : inFront::shop;
      GCharacter* person = addPerson(type, job, tile);
      person->waitIndefinitely(0, work);
      stage.tap(bodyOf(*person));
      EXPECT_EQ(person->nextStep(), isVisiting ? 0 : stepAfterTap);
      play->shopPeople()->deleteAllPlayer();
    }
}

TEST_F(ShopTouch, TapOnABalloonReachesItsPerson) {
  GCharacter* guest = addPerson(customer, noJob, grid::shopTile(9, 9));
  guest->waitIndefinitely(0, AI_ITEM_SERV_CALL);
  guest->showBalloonInsteadOfReply({.kind = PersonBalloons::Balloon::wantsCoffee, .staysUntilRemoved = true});
  constexpr Point balloonOffset{25, 75};
  stage.tap(inWindow(guest->m_zupCharacter->position() + balloonOffset));
  EXPECT_EQ(guest->nextStep(), GuestAction::callForItem);
}

TEST_F(ShopTouch, TapBesideTheOpenMenuOnlyClosesIt) {
  GCharacter* guest = addPerson(customer, noJob, grid::shopTile(9, 9));
  guest->waitIndefinitely(0, AI_ITEM_SERV_CALL);
  for (const auto menu : {PlayState::mainMenu, PlayState::noMenu}) {
    PlayState::current().menu = menu;
    stage.tap(bodyOf(*guest));
    EXPECT_EQ(PlayState::current().menu, PlayState::noMenu);
    EXPECT_EQ(guest->nextStep(), menu ? 0 : GuestAction::callForItem);
  }
}

TEST_F(ShopTouch, ShopMasterCanBeTappedOnTheNameTag) {
  constexpr Point name{25, 62}, besideIt{25, 74};
  GCharacter* master = addPerson(clerk, shopMasterJob, grid::shopTile(9, 9));
  for (const bool hasName : {false, true}) {
    if (hasName) master->m_nameBalloon = PersonBalloons::current().AddNameBalloonWithJob(*master);
    EXPECT_EQ(tapPerson(inWindow(master->m_zupCharacter->position() + name)), hasName);
    EXPECT_FALSE(tapPerson(inWindow(master->m_zupCharacter->position() + besideIt)));
  }
}

TEST_F(ShopTouch, ThingsUnderTheFingerTakePrecedenceOverNearbyOnes) {
  constexpr Point balloon{25, 75}, body{25, 35}, beside{22, 0}, beneath{};
  GCharacter* guest = addPerson(customer, noJob, grid::shopTile(9, 9));
  guest->showBalloonInsteadOfReply({.kind = PersonBalloons::Balloon::wantsCoffee, .staysUntilRemoved = true});
  play->cleaningController()->startCleaningMode();
  const auto& rubbish = play->cleaningController()->rubbish();
  EffectManager::dropReward(Reward::bonusProducts, 1, guest->m_zupCharacter->position());
  stage.run(1);
  const Ptr<EffectAction> present = objectsOnMap<EffectAction>().front();
  const struct {
    const char* what;
    Point tapped;  // measured from the corner of the customer's doll
    Point toRubbish, toPresent;
    bool isSwept;
  } cases[] = {
      {"rubbish in front of the customer", body, beneath, {200, 0}, true},
      {"the balloon, with rubbish near the finger", balloon, beside, {200, 0}, false},
      {"the balloon over rubbish", balloon, beneath, {200, 0}, false},
      {"the customer beside rubbish", body, beside, {200, 0}, false},
      {"the balloon beside a present", balloon, {200, 0}, beside, false},
  };
  for (const auto& [what, tapped, toRubbish, toPresent, isSwept] : cases) {
    SCOPED_TRACE(what);
    guest->waitIndefinitely(0, AI_ITEM_SERV_CALL);
    const Point finger = guest->m_zupCharacter->position() + tapped;
    const size_t before = rubbish.size();
    for (const auto& thing : rubbish) thing->setPosition(finger + Point{200, 0});
    const auto onFloor = [](const auto& thing) { return thing->kind() != DirtyThing::kindOnChair; };
    (*std::ranges::find_if(rubbish, onFloor))->setPosition(finger + toRubbish);
    present->setPosition(finger + toPresent);
    stage.tap(inWindow(finger));
    EXPECT_EQ(rubbish.size(), before - isSwept);
    EXPECT_EQ(guest->nextStep(), isSwept ? 0 : GuestAction::callForItem);
    EXPECT_TRUE(present->parent());
  }
  stage.tap(inWindow(present->position() + beside));
  EXPECT_FALSE(present->parent()) << "a tap close to a present must pick it up";
}

TEST_F(ShopTouch, BalloonsReceiveTapsBeforeSignsAndPhotosOverFurniture) {
  Furniture* cabinet = CFurnitureMng::sharedMng()->firstPieceOf(furniture::cabinet);
  ASSERT_TRUE(cabinet && findCabinetSign(*cabinet));
  CIsometricMap::sharedMap()->lookAt(cabinet->tile(), 1);
  const Point sign = findCabinetSign(*cabinet)->middleInWindow();
  GCharacter* guest = addPerson(customer, noJob, grid::shopTile(9, 9));
  guest->waitIndefinitely(0, AI_ITEM_SERV_CALL);
  guest->showBalloonInsteadOfReply({.kind = PersonBalloons::Balloon::wantsCoffee, .staysUntilRemoved = true});
  constexpr Point balloonOffset{25, 75};
  guest->m_zupCharacter->setPosition(map().fromWindow(sign) - balloonOffset);
  stage.frame();
  stage.tap(sign);
  EXPECT_EQ(guest->nextStep(), GuestAction::callForItem);
  EXPECT_EQ(play->touchHandler()->getBpKey(), Furniture::none);

  CCareMng::sharedMng()->showHelpers({{2001, 1, ""}});
  const Ptr<CCareProfile> photo = objectsOnMap<CCareProfile>().front();
  const Point face = photo->children().front()->middleInWindow();
  guest->waitIndefinitely(0, AI_ITEM_SERV_CALL);
  guest->m_zupCharacter->setPosition(map().fromWindow(face) - balloonOffset);
  stage.frame();
  stage.tap(face);
  EXPECT_EQ(guest->nextStep(), GuestAction::callForItem);
  EXPECT_TRUE(photo->parent()) << "the tap must not reach the friend's photo";
  CCareMng::sharedMng()->ClearProfileList();

  play->shopPeople()->deleteAllPlayer();
  unlock();
  constexpr int key = 5;
  cabinet->setKeyForDB(key);
  QuestBook::getInstance()->StartQuest({});
  GCharacter* idleClerk = addPerson(clerk, hairStylist, grid::shopTile(9, 9));
  idleClerk->waitIndefinitely(0, AI_NEED_WORK);
  idleClerk->showBalloonInsteadOfReply({.kind = PersonBalloons::Balloon::needsWork, .staysUntilRemoved = true});
  idleClerk->m_zupCharacter->setPosition(map().fromWindow(sign) - balloonOffset);
  stage.frame();
  stage.tap(sign);
  EXPECT_EQ(play->touchHandler()->getBpKey(), key)
      << "during the first lesson, the tap must reach the cabinet and not the clerk";
}

TEST_F(ShopTouch, CabinetSignsCanBeTappedDespiteFriendsPhotos) {
  Furniture* cabinet = CFurnitureMng::sharedMng()->firstPieceOf(furniture::cabinet);
  constexpr int key = 5, photoCount = 50;
  cabinet->setKeyForDB(key);
  unlock();
  std::vector<CCareMng::tCareInfo> carers;
  while (carers.size() < photoCount) carers.push_back({2001, static_cast<int>(carers.size()), ""});
  CCareMng::sharedMng()->showHelpers(carers);
  ASSERT_TRUE(std::ranges::any_of(objectsOnMap<CCareProfile>(),
                                  [=](const auto& photo) { return photo->belongsTo(*cabinet); }));
  CIsometricMap::sharedMap()->lookAt(cabinet->tile(), 1);
  stage.frame();
  stage.tap(findCabinetSign(*cabinet)->middleInWindow());
  EXPECT_EQ(play->touchHandler()->getBpKey(), key);
}

TEST_F(ShopTouch, WaitingDeliveryReceivesTapsBeforePeople) {
  Furniture* cabinet = CFurnitureMng::sharedMng()->firstPieceOf(furniture::cabinet);
  constexpr int key = 5;
  cabinet->setKeyForDB(key);
  CIsometricMap::sharedMap()->lookAt(cabinet->tile(), 1);
  for (const auto state : {Furniture::deliveryArrived, Furniture::returned}) {
    SCOPED_TRACE(state);
    unlock();
    cabinet->state = state;
    stage.run(0.1);
    ASSERT_TRUE(findCabinetSign(*cabinet));
    const Point sign = findCabinetSign(*cabinet)->middleInWindow();
    GCharacter* guest = addPerson(customer, noJob, grid::shopTile(9, 9));
    guest->waitIndefinitely(0, AI_ITEM_SERV_CALL);
    guest->showBalloonInsteadOfReply({.kind = PersonBalloons::Balloon::wantsCoffee, .staysUntilRemoved = true});
    constexpr Point balloonOffset{25, 75};
    guest->m_zupCharacter->setPosition(map().fromWindow(sign) - balloonOffset);
    stage.frame();
    stage.tap(sign);
    EXPECT_EQ(guest->nextStep(), 0);
    EXPECT_EQ(play->touchHandler()->getBpKey(), key);
    play->shopPeople()->deleteAllPlayer();
  }
}

TEST_F(ShopTouch, WaitingDeliveryReceivesTapsBeforeStars) {
  Furniture* cabinet = CFurnitureMng::sharedMng()->firstPieceOf(furniture::cabinet);
  constexpr int key = 5;
  cabinet->setKeyForDB(key);
  cabinet->state = Furniture::deliveryArrived;
  CIsometricMap::sharedMap()->lookAt(cabinet->tile(), 1);
  GCharacter* worker = addPerson(clerk, hairStylist, grid::shopTile(9, 9));
  CIconCollectingMng::sharedMng()->createIconCollecting(*worker, 8);
  stage.run(0.1);
  const Ptr<CIconCollecting> star = objectsOnMap<CIconCollecting>().front();
  const Point sign = findCabinetSign(*cabinet)->middleInWindow();
  const Point starThere = finger::buttonsOf(*star).front()->middleInWindow();
  worker->m_zupCharacter->setPosition(worker->m_zupCharacter->position() + map().fromWindow(sign) -
                                      map().fromWindow(starThere));
  stage.frame();

  PlayState::current().menu = PlayState::mainMenu;
  stage.tap(sign);
  EXPECT_EQ(play->touchHandler()->getBpKey(), Furniture::none) << "the tap must only close the menu";
  PlayState::current().menu = PlayState::noMenu;
  EffectManager::dropReward(Reward::bonusProducts, 1, map().fromWindow(sign));
  stage.run(1);
  const Ptr<EffectAction> present = objectsOnMap<EffectAction>().front();
  present->setPosition(map().fromWindow(sign));
  stage.tap(sign);
  EXPECT_FALSE(present->parent()) << "the tap must reach the present, which is in front of the sign";
  EXPECT_EQ(play->touchHandler()->getBpKey(), Furniture::none);
  stage.tap(sign);
  EXPECT_EQ(play->touchHandler()->getBpKey(), key);
  EXPECT_FALSE(star->isAwaitingReply());
}

TEST_F(ShopTouch, DailyKeyReceivesTapsBeforeStars) {
  const GCharacter* worker = addPerson(clerk, hairStylist, grid::shopTile(5, 5));
  CIconCollectingMng::sharedMng()->createIconCollecting(*worker, 8);
  stage.run(0.1);
  const Ptr<CIconCollecting> star = objectsOnMap<CIconCollecting>().front();
  const Point there = finger::buttonsOf(*star).front()->middleInWindow();
  EffectManager::dropReward(Reward::goldKey, 1, map().fromWindow(there));
  stage.run(1);
  const Ptr<EffectAction> key = objectsOnMap<EffectAction>().front();
  key->setPosition(map().fromWindow(there) - Point{0, key->size().height / 2});
  stage.tap(there);
  EXPECT_FALSE(key->parent());
  EXPECT_FALSE(star->isAwaitingReply());
}

TEST_F(ShopTouch, TourCanTapACoveredCustomerOnTheBalloon) {
  const finger::TargetFinder findAskingGuest = finger::finderOf("guest");
  EXPECT_FALSE(findAskingGuest());
  GCharacter* askingGuest = addPerson(customer, noJob, grid::shopTile(8, 8));
  askingGuest->waitIndefinitely(0, AI_ADVICE_WAIT);
  stage.frame();
  EXPECT_TRUE(findAskingGuest()->canBeTapped);

  GCharacter* guestInFront = addPerson(customer, noJob, grid::shopTile(9, 9));
  guestInFront->waitIndefinitely(0, AI_ITEM_SERV_CALL);
  guestInFront->m_zupCharacter->setPosition(askingGuest->m_zupCharacter->position());
  ASSERT_GT(guestInFront->drawingOrder(), askingGuest->drawingOrder());
  EXPECT_FALSE(findAskingGuest()->canBeTapped);

  askingGuest->showBalloonInsteadOfReply({.kind = PersonBalloons::Balloon::wantsCoffee, .staysUntilRemoved = true});
  stage.frame();
  guestInFront->m_zupCharacter->setPosition(askingGuest->m_zupCharacter->position());
  ASSERT_TRUE(findAskingGuest()->canBeTapped);
  EXPECT_EQ(balloonOwnerAt(inWindow(findAskingGuest()->positionOnMap)), askingGuest);
}

TEST_F(ShopTouch, TapBesideTheFriendStripClosesIt) {
  PlayState::current().isVisitingFriend = true;
  PlayState::current().screenInFront = inFront::friendShop;
  const Point body = bodyOf(*addPerson(clerk, shopMasterJob, grid::shopTile(9, 9)));
  play->friendShopPanel()->showFriendShop();
  play->friendShopPanel()->showFriendList();
  stage.tap(body);
  EXPECT_FALSE(play->friendShopPanel()->isFriendStripOpen()) << "a tap beside the friends must close the strip";
}

TEST_F(ShopTouch, DragIsNotATap) {
  GCharacter* guest = addPerson(customer, noJob, grid::shopTile(9, 9));
  guest->waitIndefinitely(0, AI_ITEM_SERV_CALL);
  const Point body = bodyOf(*guest);
  stage.drag(body + Point{60, 0}, body);
  touches::began({{0, middle}, {1, bodyOf(*guest)}});
  touches::ended({{0, middle}, {1, bodyOf(*guest)}});
  EXPECT_EQ(guest->nextStep(), 0);
  stage.drag(bodyOf(*guest) + Point{4, 0}, bodyOf(*guest));
  EXPECT_EQ(guest->nextStep(), GuestAction::callForItem) << "a movement of a few points must still be a tap";
}

TEST_F(ShopTouch, ShopMasterTakesWorkOnlyAfterTheFirstLesson) {
  GCharacter* master = addPerson(clerk, shopMasterJob, grid::shopTile(9, 9));
  for (const int lesson : {1, 2}) {
    QuestBook::getInstance()->IntQuestMan();
    QuestBook::getInstance()->StartQuest({QuestData::fromServer({1, 0, lesson, 1, 0, 0, 0, 0, 0})});
    master->waitIndefinitely(0);
    stage.tap(bodyOf(*master));
    EXPECT_EQ(PlayState::current().screenInFront, lesson == 1 ? inFront::shop : inFront::styleBook);
  }
}

TEST_F(ShopTouch, ShopMasterWalksToTheTappedTile) {
  std::vector<IntPoint> free;
  grid::forEachTile([&](IntPoint tile) {
    const auto* shop = CIsometricMap::sharedMap();
    const Point place = inWindow(grid::positionOnMap(tile));
    if (shop->isRealShopTile(tile) && shop->isWalkable(tile) && !furnitureUnderFinger(place)) free.push_back(tile);
  });
  ASSERT_GT(free.size(), 1u);
  stage.tap(inWindow(grid::positionOnMap(free.back())));  // there is no shop master yet
  GCharacter* master = addPerson(clerk, shopMasterJob, free.front());
  for (const int notice : {TrainingBubble::screenState, int{inFront::visitAlarm}}) {
    if (!play->childByTag(notice)) play->addChild(new Node, 0, notice);
    auto* words = new Node;
    words->setSize(director::windowSize());
    play->childByTag(notice)->addChild(words);
    stage.tap(inWindow(grid::positionOnMap(free.back())));
    EXPECT_FALSE(master->m_pendingTarget) << "the shop master must not go there, because a notice hides the floor";
    words->removeFromParent();
  }
  stage.tap(inWindow(grid::positionOnMap(free.back())));
  EXPECT_EQ(master->m_pendingTarget, free.back());
  EXPECT_EQ(master->nextStep(), ShopAction::goToTappedTile);
  constexpr Point toTheEdge{grid::tileSize.width / 4, grid::tileSize.height / 4};
  EXPECT_TRUE(tileUnderFinger(inWindow(grid::positionOnMap(free.back()) + toTheEdge)))
      << "a tap between two tiles must hit one of them";
}

TEST_F(ShopTouch, TapFindsTheFrontFurnitureAndIgnoresTransparentPixels) {
  int hits = 0;
  for (const auto& piece : CFurnitureMng::sharedMng()->getM_furnitureObjectIDList()) {
    const Sprite* picture = piece->getIso_Sprite();
    if (!picture || piece->getKind() != furniture::cut) continue;
    for (float y = 1; y < picture->size().height; y += 4)
      for (float x = 1; x < picture->size().width; x += 4) {
        const Furniture* found = furnitureUnderFinger(picture->toWindow().apply({x, y}));
        if (!found) continue;
        hits += found == piece;
        EXPECT_TRUE(
            found == piece || found->drawingOrder() > piece->drawingOrder() ||
            !piece->isTouchFurnitureByAlpha(piece->picturePosition() + Point{x - picture->size().width / 2, y}));
      }
    EXPECT_NE(furnitureUnderFinger(picture->toWindow().apply({1, picture->size().height - 1})), piece)
        << "a transparent corner must not count as a part of the furniture";
  }
  EXPECT_GT(hits, 0);
}

TEST_F(ShopTouch, TappedCabinetIsRememberedUntilItIsGone) {
  const FurnitureFunc* cabinet = CFurnitureMng::sharedMng()->firstPieceOf(furniture::cabinet);
  ASSERT_TRUE(cabinet);
  EXPECT_EQ(play->touchHandler()->getBpKey(), Furniture::none);
  CIsometricMap::sharedMap()->lookAt(cabinet->tile(), 1);
  const Size size = cabinet->getIso_Sprite()->size();
  for (float y = 5; y < size.height && play->touchHandler()->getBpKey() == Furniture::none; y += 10) {
    stage.tap(cabinet->getIso_Sprite()->toWindow().apply({size.width / 2, y}));
    unlock();
  }
  EXPECT_EQ(play->touchHandler()->getBpKey(), cabinet->getKeyForDB());
  CIsometricMap::sharedMap()->clearShop();
  stage.frame();
  EXPECT_EQ(play->touchHandler()->getBpKey(), Furniture::none) << "the cabinet must be forgotten when it is gone";
}

/// Records the touches that reach the furnishing mode.
struct FurnishingRecorder : Decorating {
  void onStartDecoMode() override {}
  void saveForBackground() override {}
  void openFurnitureShopAtTab(int tab) override { log += "tab " + std::to_string(tab); }
  void endAtOnce() override {}
  void touchBegan(Point) override { log += "down "; }
  void touchMoved(Point) override { log += "moved "; }
  void stopCarrying() override { log += "joined "; }
  void touchEnded(Point point) override { log += point.x < 0 ? "lost " : "up "; }
  bool isDisableMapTileMove() const override { return isCarrying; }
  bool isCarrying = false;
  std::string log;
};

TEST_F(ShopTouch, FurnishingModeReceivesAllTouchesAndKeepsPeopleOut) {
  FurnishingRecorder recorder;
  addPerson(customer, noJob, grid::shopTile(9, 9));
  play->openInteriorMode();
  EXPECT_TRUE(GCharacterManager::sharedManager()->getM_charInstance().empty());
  EXPECT_EQ(play->getGameState(), GameScene::decorating);

  const Point before = map().position();
  recorder.isCarrying = true;
  touches::began({{0, middle}});
  touches::moved({{0, middle + Point{9, 0}}});
  EXPECT_EQ(map().position(), before);
  touches::ended({{0, middle}});
  touches::began({{0, middle}});
  touches::cancelled({{0, middle}});
  EXPECT_EQ(recorder.log, "down moved up down joined ");
  recorder.isCarrying = false;
  recorder.log.clear();
  touches::wheelTurned(middle, 1);
  EXPECT_EQ(recorder.log.substr(0, 12), "down joined ") << "the second finger of a zoom must be reported";
  stage.drag(middle, middle + Point{9, 0});
  EXPECT_NEAR(map().position().x, before.x + 9, 0.1);

  Clerk& master = Shop::shown().clerks.emplace_back();
  master.npcId = GCharacter::nobody;
  master.job = shopMasterJob;
  play->shopPeople()->letEverybodyIn();
  EXPECT_TRUE(GCharacterManager::sharedManager()->getM_charInstance().empty())
      << "nobody may come in during furnishing, even if the list of clerks arrives meanwhile";
  play->closeInteriorMode();
  EXPECT_FALSE(GCharacterManager::sharedManager()->getM_charInstance().empty());
  EXPECT_EQ(play->getGameState(), GameScene::playing);
}

TEST_F(ShopTouch, ExtensionSignOpensTheFurnitureShopExceptDuringTheTutorial) {
  FurnishingRecorder recorder;
  const auto& pieces = CFurnitureMng::sharedMng()->getM_furnitureObjectIDList();
  const auto sign = std::ranges::find_if(pieces, [](const auto& piece) { return piece->isExtensionSign(); });
  ASSERT_NE(sign, pieces.end());
  CIsometricMap::sharedMap()->lookAt((*sign)->tile(), 1);
  const Point signInWindow = (*sign)->getIso_Sprite()->middleInWindow();
  stage.tap(signInWindow);
  EXPECT_EQ(recorder.log, "tab 3");
  QuestBook::getInstance()->StartQuest({});
  stage.tap(signInWindow);
  EXPECT_EQ(recorder.log, "tab 3") << "the sign must not react during the tutorial";
}

TEST_F(ShopTouch, NewPasserByWalksInsteadOfHopping) {
  play->shopPeople()->AddPasserByMove();
  const auto& people = GCharacterManager::sharedManager()->getM_charInstance();
  ASSERT_FALSE(people.empty());
  const Weak<GCharacter> person = people.front().get();
  const IntPoint start = person->m_currTile;
  for (int frame = 0; frame < 300 && person && person->m_currTile == start; ++frame) {
    stage.frame();
    ASSERT_FALSE(person && person->isHopping());
  }
  EXPECT_TRUE(person && person->m_currTile != start);
}

TEST_F(ShopTouch, CustomersDoNotLosePatienceWhileTheShopIsPaused) {
  const Weak<GCharacter> guest = addPerson(customer, noJob, grid::shopTile(9, 9));
  guest->wait(5000, GuestAction::vanish);
  PopupManager::sharedManager()->pushPopupOneButton(4);
  stage.run(15);
  PopupManager::sharedManager()->popPopup();
  unlock();
  EXPECT_TRUE(guest);
  stage.run(6);
  EXPECT_FALSE(guest) << "the customer must leave when the waiting time is over";
}

}  // namespace
