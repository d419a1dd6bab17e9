#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <map>
#include <optional>
#include <vector>

#include "engine/Clock.h"
#include "sandbox/game/ShopProperties.h"
#include "sandbox/game/Tables.h"
#include "src/app/ZupUtility.h"
#include "src/data/DecoPop.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupRuleData.h"
#include "src/data/inventories/WorkInven.h"
#include "src/data/quests/QuestBook.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/people/DecoPopPoint.h"
#include "src/world/people/GuestAction.h"
#include "src/world/people/HairAction.h"
#include "src/world/people/Services.h"
#include "src/world/people/ShopRewards.h"
#include "src/world/people/routes.h"
#include "tests/SampleShop.h"
#include "tests/game/Tables.h"
#include "tests/net/Posts.h"

namespace {

using namespace people;

/// Furniture for a shop in which all services are possible.
const std::vector<SampleShop::Piece> allFurniture{
    {9, 28, 3004, furniture::door},      {9, 32, 15003, furniture::sofa},      {7, 36, 15003, furniture::sofa},
    {10, 37, 15003, furniture::sofa},    {13, 35, 9006, furniture::cut},       {12, 39, 9006, furniture::cut},
    {11, 37, 10006, furniture::shampoo}, {10, 31, 11001, furniture::perm},     {8, 34, 13001, furniture::makeup},
    {11, 40, 14001, furniture::nail},    {9, 39, 12007, furniture::cabinet},   {8, 38, 17001, furniture::massage},
    {7, 38, 18001, furniture::tanning},  {10, 26, 18101, furniture::footcare}, {12, 32, 18201, furniture::spa},
    {7, 33, 18301, furniture::henna}};

struct Case {
  const char* name;
  int licence;
  int job;
};
constexpr Case services[] = {{"Cut", cut, hairStylist},        {"Perm", perm, hairStylist},
                             {"Dye", dye, hairStylist},        {"Nail", nail, nailArtist},
                             {"Makeup", makeup, makeupArtist}, {"Massage", massage, therapist},
                             {"Tanning", tanning, therapist},  {"FootCare", footcare, therapist},
                             {"Spa", spa, therapist},          {"Henna", henna, therapist}};

void PrintTo(const Case& service, std::ostream* out) { *out << service.name; }

/// Watches the people in the shop. Counts how customers leave, and mistakes that must never happen.
class Observer {
 public:
  void observe(const GCharacter& person) {
    Seen& seen = people_[person.m_chaIndex];
    if (seen.who != &person) seen = {&person, person.m_mapPos, person.m_currTile, person.step(), gameClock::now()};
    facingWrongWay += looksBack(person, seen);
    servedForWrongSex += person.m_license && !isFor(*person.m_license, person.m_sex);
    if (seen.tile != person.m_currTile || seen.step != person.nextStep()) seen.since = gameClock::now();
    if (crossesWall(seen.tile, person.m_currTile)) ++walkedThroughWalls;
    constexpr double maxServiceSeconds = 60;
    if (gameClock::now() - seen.since > maxServiceSeconds) ++stuck;
    constexpr double secondsToSitDown = 1;
    if (person.work() == AI_SERV_DOING && gameClock::now() - seen.since > secondsToSitDown)
      servedWithoutSitting += !sits(person);
    if (const auto seat = seatOf(person)) {
      walkedOverSeats += walksOver(person, *seat);
      if (person.m_state == GCharacter::standing && person.m_currTile == *seat) seen.seat = *seat;
    }
    walkedOverSeats += walksOver(person, seen.seat);
    offTheirPath += person.m_state == GCharacter::walking && !person.isHopping() && !isInPlace(person);
    if (person.m_peopleType == customer && seen.step != person.nextStep()) {
      served += person.nextStep() == GuestAction::goHome;
      angry += person.nextStep() == GuestAction::getUpAngry;
      enjoyed += seen.step == GuestAction::enjoyItem && person.work() == AI_WAIT;
    }
    seen.tile = person.m_currTile;
    seen.step = person.nextStep();
    seen.place = person.m_mapPos;
    seen.animation = person.m_zupCharacter->getAnimation();
  }

  // Customers who left happily or angrily, and the coffee, cookies and magazines that were enjoyed.
  int served = 0, angry = 0, enjoyed = 0;
  // Mistakes.
  int stuck = 0, walkedThroughWalls = 0, walkedOverSeats = 0, offTheirPath = 0, facingWrongWay = 0;
  int servedWithoutSitting = 0, servedForWrongSex = 0;

 private:
  struct Seen {
    const GCharacter* who = nullptr;
    Point place;
    IntPoint tile;
    int step = 0;
    double since = 0;
    IntPoint seat{-1, -1};  // the last one
    int animation = 0;
  };

  static bool isFor(const LicenseData& licence, int sex) {
    return licence.customerGender == both || licence.customerGender == sex;
  }
  /// Returns whether a person walks backwards, or works with the back to the customer.
  static bool looksBack(const GCharacter& person, const Seen& before) {
    const int animation = person.m_zupCharacter->getAnimation();
    if (animation != before.animation || person.isHopping()) return false;
    Point ahead;
    if (person.m_state == GCharacter::walking) ahead = person.m_mapPos - before.place;
    const GCharacter* guest = GCharacterManager::sharedManager()->getM_character(person.m_occupied_char_id);
    const bool isAtWork = person.work() == AI_DOING_WORK && person.m_state == GCharacter::standing;
    if (guest && isAtWork && person.m_workType != therapist) ahead = guest->m_mapPos - person.m_mapPos;
    const bool isBeside = std::abs(ahead.x) > std::abs(ahead.y);
    return isBeside && (animation < 0) != (ahead.x < 0);
  }
  /// Returns whether the doll is exactly where its pose belongs.
  static bool isInPlace(const GCharacter& person) {
    const CzupCharacter& doll = *person.m_zupCharacter;
    const Point off = doll.position() - person.m_mapPos - doll.currentShift();
    return std::hypot(off.x, off.y) < 0.01f;
  }
  /// Returns whether a customer sits. While hopping onto the seat, the doll isn't in its place or doesn't have its
  /// full height.
  static bool sits(const GCharacter& person) { return isInPlace(person) && person.m_zupCharacter->scaleY() == 1; }
  /// Returns the tile of the seat that a customer has reserved.
  static std::optional<IntPoint> seatOf(const GCharacter& person) {
    CFurnitureMng& pieces = *CFurnitureMng::sharedMng();
    const int kind = person.m_curTargetKind, index = person.m_chaIndex;
    if (person.m_peopleType != customer || !pieces.reservedPiece(index, kind)) return {};
    return pieces.getLocationForAI(kind, index);
  }
  static bool walksOver(const GCharacter& person, IntPoint tile) {
    constexpr float near = 10;
    const Point off = person.m_mapPos - GCharacter::dollPosition(tile);
    return person.m_state == GCharacter::walking && !person.isHopping() && std::hypot(off.x, off.y) < near;
  }
  /// Returns whether a person has gone into the shop or out of it without using the door.
  static bool crossesWall(IntPoint from, IntPoint to) {
    const CIsometricMap& map = *CIsometricMap::sharedMap();
    if (map.isRealShopTile(from) == map.isRealShopTile(to)) return false;
    const IntPoint door = map.customersDoor()->tile();
    return from != door && to != door;
  }

  std::map<int, Seen> people_;
};

bool doClerksShareATile(const GCharacterManager& everybody) {
  std::vector<int> tiles;
  for (const auto& person : everybody.getM_charInstance())
    if (person->isClerk() && person->m_state == GCharacter::standing)
      tiles.push_back(grid::indexOf(person->m_currTile));
  std::ranges::sort(tiles);
  return std::ranges::adjacent_find(tiles) != tiles.end();
}

/// A shop with all kinds of furniture. Each test employs the clerks that it needs.
class LivingShop : public testing::Test {
 protected:
  LivingShop() { shop.furnish(18, allFurniture); }

  Posts posts;
  Stage stage;
  SampleShop shop{(loadSampleTables(), stage)};
};

class OneHourOfService : public LivingShop, public testing::WithParamInterface<Case> {};

TEST_P(OneHourOfService, ServesNearlyAllCustomers) {
  shop.employ(shopMasterJob, nullptr);
  for (int i = 0; i < 2; ++i) shop.employ(GetParam().job, shop.licenceOf(GetParam().licence));
  shop.open();
  constexpr int customers = 45, hour = 60 * 60;
  player().setM_createClientTime(hour / customers);

  Observer observer;
  for (int i = 0; i < hour * shop.stepsASecond; ++i) {
    shop.step();
    for (const auto& person : shop.characters.getM_charInstance()) observer.observe(*person);
  }
  EXPECT_GE(observer.served, customers * 9 / 10) << observer.angry << " customers have left angrily";
  EXPECT_EQ(observer.stuck, 0);
  EXPECT_EQ(observer.walkedThroughWalls, 0);
  EXPECT_EQ(observer.servedWithoutSitting, 0);
  EXPECT_EQ(observer.walkedOverSeats, 0);
  EXPECT_EQ(observer.offTheirPath, 0);
  EXPECT_EQ(observer.facingWrongWay, 0);
  EXPECT_EQ(observer.servedForWrongSex, 0);
}

class StartShopAtLevel : public LivingShop, public testing::WithParamInterface<int> {};

TEST_P(StartShopAtLevel, LetsEverybodyReachTheirPlaces) {
  const int level = GetParam();
  shop.furnish(shopSizeForLevel(level, Tables(SAMPLE_RESOURCES "/patch_new/Plist")), level);
  constexpr int levelWithAllServices = 45;
  if (level >= levelWithAllServices) {
    shop.employEverybody();
  } else {
    shop.employ(shopMasterJob, nullptr);
    for (int i = 0; i < 2; ++i) shop.employ(hairStylist, shop.licenceOf(cut));
  }
  shop.open();
  player().setM_createClientTime(60);

  Observer observer;
  constexpr int steps = 20 * 60 * SampleShop::stepsASecond;
  int crowded = 0;
  for (int i = 0; i < steps; ++i) {
    shop.step();
    for (const auto& person : shop.characters.getM_charInstance()) observer.observe(*person);
    crowded += doClerksShareATile(shop.characters);
  }
  EXPECT_LT(crowded, steps / 200);
  EXPECT_GE(observer.served, 15) << observer.angry << " customers have left angrily";
  EXPECT_EQ(observer.stuck, 0);
  EXPECT_EQ(observer.walkedThroughWalls, 0);
  EXPECT_EQ(observer.servedWithoutSitting, 0);
  EXPECT_EQ(observer.facingWrongWay, 0);
}

INSTANTIATE_TEST_SUITE_P(LivingShop, StartShopAtLevel, testing::Values(1, 5, 12, 20, 50));

/// Gives people what they are asking for. Returns the gold that the player will get for it.
int help(GCharacter& person) {
  const ZupRuleData& rules = *ZupRuleData::sharedData();
  const auto answers = [&](Work question, int step) {
    if (person.work() != question || person.nextStep() == step) return false;
    person.continueWith(step);
    return true;
  };
  answers(AI_ITEM_SERV_CALL, GuestAction::callForItem);
  if (answers(AI_ALERT_WAIT, GuestAction::accidentWasHelped)) return rules.accident_reward[1];
  if (person.work() != AI_ADVICE_WAIT) return 0;
  person.ChangeState_ADVICE_WAIT();
  person.ChangeState_ADVICE_DONE(1);
  return rules.AdviceReward_reward1[1];
}

/// Counts the rewards for the player instead of showing them.
struct RewardCounter final : ShopRewards {
  void giveReward(const GCharacter&, int amount, int, bool) override { gold += amount; }
  void giveTip(const GCharacter&, int, int) override {}
  void giveStyleBonus(const GCharacter&, int) override { ++bonuses; }
  void showCollectable(const GCharacter&, int) override {}
  void showCollectable(const FurnitureFunc&, int) override {}

  int gold = 0, bonuses = 0;
};

TEST_F(LivingShop, RewardsThePlayerForHelpingCustomers) {
  shop.employ(shopMasterJob, nullptr);
  shop.employ(hairStylist, shop.licenceOf(cut));
  shop.open();
  player().setM_createClientTime(30);
  ZupRuleData& rules = *ZupRuleData::sharedData();
  rules.chance_demand = rules.chance_accident = rules.chance_advice = 100;

  RewardCounter rewards;
  Observer observer;
  int expectedGold = 0;
  for (int i = 0; i < 30 * 60 * shop.stepsASecond; ++i) {
    shop.step();
    for (const auto& person : shop.characters.getM_charInstance()) {
      expectedGold += help(*person);
      observer.observe(*person);
    }
  }
  for (int i = 0; i < 3; ++i) shop.step();  // so that the last customer pays, too
  EXPECT_GT(observer.served, 10) << observer.angry << " customers have left angrily";
  EXPECT_GT(observer.enjoyed, 0);
  EXPECT_EQ(observer.stuck, 0);
  EXPECT_EQ(rewards.gold, expectedGold + observer.enjoyed * rules.demandchance_reward[0]);
  EXPECT_EQ(rewards.bonuses, observer.served);
}

TEST_F(LivingShop, WorksWithOnlyAShopMaster) {
  shop.employ(shopMasterJob, shop.licenceOf(cut));
  shop.open();
  ZupRuleData::sharedData()->chance_demand = 100;

  Observer observer;
  constexpr int secondsPerCustomer = 20;  // so often that some customers have to wait
  for (int i = 0; i < 60 * 60 * shop.stepsASecond; ++i) {
    player().setM_createClientTime(secondsPerCustomer);  // again and again, because popularity changes it
    shop.step();
    for (const auto& person : shop.characters.getM_charInstance()) {
      help(*person);
      observer.observe(*person);
    }
  }
  EXPECT_GE(observer.served, 20) << observer.angry << " customers have left angrily";
  EXPECT_GT(observer.enjoyed, 0) << "the shop master must also bring coffee";
  EXPECT_EQ(observer.stuck, 0);
  EXPECT_EQ(observer.walkedThroughWalls, 0);

  ASSERT_TRUE(WorkInven::getInstance()->work_SetDoneByCash(1, 1));
  bool isShown = false;
  for (int i = 0; i < 10 * 60 * shop.stepsASecond && !isShown; ++i) {
    shop.step();
    isShown = shop.characters.Set_Clerk_Collect(1, GCharacterManager::showExperience, 5);
  }
  EXPECT_TRUE(isShown) << "the shop master must wait until the player collects the experience";
}

TEST_F(LivingShop, SendsAStylistToACustomerWhoStillWaitsForCoffee) {
  shop.employ(shopMasterJob, nullptr);
  shop.employ(hairStylist, shop.licenceOf(cut));
  shop.shopPeople.processForAllClerkCreate();
  GCharacter& guest = *shop.characters.addChar(customer, woman, 100, noJob);
  guest.m_direction = grid::WalkDirection::downLeft;
  guest.m_demandKind = 1;
  shop.characters.Add_Clerk_Call(guest);
  ASSERT_EQ(shop.characters.GetFreeClerk(cut, shop.licenceOf(cut)->LicenseNum, guest.m_chaIndex),
            GCharacterManager::reserved);
  EXPECT_EQ(shop.characters.clerkOf(guest.m_chaIndex)->m_workType, hairStylist);
}

TEST_F(LivingShop, LetsAStylistWashHairAfterTheLastWork) {
  shop.employ(hairStylist, shop.licenceOf(cut));
  shop.shopPeople.processForAllClerkCreate();
  constexpr int stylistsWork = 1, someCustomer = 40;
  ASSERT_TRUE(WorkInven::getInstance()->work_SetDoneByCash(stylistsWork, 1));
  EXPECT_EQ(shop.characters.GetFreeClerk(shampoo, shop.licenceOf(cut)->LicenseNum, someCustomer),
            GCharacterManager::reserved);
}

TEST_F(LivingShop, RewardsCoffeeEvenIfAChairBecomesFree) {
  RewardCounter rewards;
  GCharacter& guest = *shop.characters.addChar(customer, woman, 100, noJob);
  guest.waitIndefinitely(GuestAction::demandIsOver, AI_ITEM_SERV_WAIT);
  ASSERT_TRUE(shop.characters.Complete_Call(guest.m_chaIndex));
  guest.ChangeState_SERVICE_START();
  for (int i = 0; i < 3; ++i) shop.step();
  EXPECT_GT(rewards.gold, 0);
}

TEST_F(LivingShop, ReusesTheAccidentPictureIfThereIsOnlyOne) {
  const Ptr<GCharacter> guest(new GCharacter(0, woman, customer, noJob));
  for (const int variant : {0, 1}) {
    guest->showSeatedPose(services::of(cut)->accidentPose, variant);
    EXPECT_EQ(std::abs(guest->m_zupCharacter->getAnimation()), 335);
  }
}

TEST_F(LivingShop, OpensWithEveryClerkAtWork) {
  for (const auto& [job, licence] : {std::pair(hairStylist, cut), {nailArtist, nail}, {makeupArtist, makeup}})
    shop.employ(job, shop.licenceOf(licence));
  shop.open();
  const auto isBusyClerk = [](const Ptr<GCharacter>& person) {
    return person->m_peopleType == clerk && !person->isFree();
  };
  EXPECT_EQ(std::ranges::count_if(shop.characters.getM_charInstance(), isBusyClerk), 3);
}

TEST_F(LivingShop, KeepsClerksAfterTheirContractUntilTheyHaveFinished) {
  for (int i = 0; i < 2; ++i) shop.employ(shopMasterJob, nullptr);
  shop.employ(hairStylist, nullptr);
  for (int i = 0; i < 2; ++i) shop.employ(hairStylist, shop.licenceOf(cut));
  for (WorkData* work : WorkInven::getInstance()->work_get_LicenseList())
    if (work->nClerkID == 5) work->nDoneCount = work->nWorkCount;
  for (Clerk& clerk : Shop::shown().clerks) {
    clerk.isTemporary = true;
    clerk.hiredUntil = "261223120000";
  }
  player().serverSeconds = ZupUtility::calcTotalSec("261223120001");
  shop.shopPeople.processForAllClerkCreate();
  GCharacter& coffeeClerk = *shop.characters.clerkWithId(1);
  ASSERT_TRUE(coffeeClerk.GuestToClerk_ItemCall(coffeeClerk.m_currTile, GCharacterManager::maxPeople - 1, 1));
  const auto clerks = [&] {
    shop.shopPeople.getLeftTime();
    shop.step();
    std::vector<int> ids;
    for (const Clerk& clerk : Shop::shown().clerks) ids.push_back(clerk.id);
    for (const int id : {1, 2, 3, 4, 5})
      EXPECT_EQ(bool(shop.characters.clerkWithId(id)), std::ranges::count(ids, id)) << id;
    return ids;
  };
  EXPECT_EQ(clerks(), (std::vector{1, 4, 5}))
      << "clerks must stay while they bring coffee, work, or offer experience";
  for (int i = 0; i < 10 * shop.stepsASecond; ++i) shop.step();
  EXPECT_EQ(clerks(), (std::vector{4, 5}));
  const int64_t countedPoints = DecoPop::points().clothes;
  DecoPopPoint::UpdatePopularPoint();
  EXPECT_EQ(countedPoints, DecoPop::points().clothes) << "the clothes of clerks who have left must not count";
}

TEST_F(LivingShop, LetsPassersByAskForAdviceOnce) {
  constexpr int questAfterTutorial = 30;
  QuestBook::getInstance()->StartQuest({QuestData::fromServer({1, 0, questAfterTutorial, 1, 0, 0, 0, 0, false})});
  ZupRuleData::sharedData()->AdviceReward_chance = 100;
  player().setM_createClientTime(60 * 60);
  for (const int size : {6, 14}) {
    shop.furnish(size, std::vector<SampleShop::Piece>{});
    const auto letIn = [&](int type, int from, int to) {
      GCharacter& walker = *shop.characters.addChar(type, woman, 200, noJob);
      walker.teleportTo(routes::startTile(from));
      walker.m_routeFrom = from;
      walker.m_routeTo = to;
    };
    for (int from = 1; from <= 4; ++from)
      for (int to = 1; to <= 4; ++to)
        if (from != to) letIn(passerBy, from, to);
    letIn(noticeNpc, 1, 2);
    Observer observer;
    int asked = 0, balloonsAfterAdvice = 0;
    for (int i = 0; i < 10 * 60 * shop.stepsASecond; ++i) {
      shop.step();
      for (const auto& person : shop.characters.getM_charInstance()) {
        observer.observe(*person);
        balloonsAfterAdvice += person->m_adviceGiven && person->work() == AI_PASSERBY_PAST && person->m_stateBalloon;
        const bool isAnswered = person->m_routeFrom % 2 == 0;  // only some of the people get an answer
        if (!isAnswered || !person->m_adviceGiven || person->work() != AI_PASSERBY_SHOPFRONT) continue;
        ++asked;
        person->ChangeState_MOVE_IN_ADVICE();
        person->ChangeState_ADVICE_DONE(1);
      }
    }
    EXPECT_EQ(asked, 4) << "each of them must ask exactly once";
    EXPECT_EQ(balloonsAfterAdvice, 0);
    EXPECT_TRUE(shop.characters.getM_charInstance().empty()) << size;
    EXPECT_EQ(observer.facingWrongWay, 0);
  }
}

TEST_F(LivingShop, LetsCustomersLeaveIfNoClerkCanReachThem) {
  shop.furnish(18, {{9, 28, 3004, furniture::door}, {9, 32, 15003, furniture::sofa}, {13, 35, 9006, furniture::cut}});
  shop.employ(hairStylist, shop.licenceOf(cut));
  shop.shopPeople.processForAllClerkCreate();
  GCharacter* guest = shop.characters.addChar(customer, woman, 100, noJob);
  guest->teleportTo({9, 29});
  guest->continueWith(GuestAction::lookForSeat);
  const Weak<GCharacter> watched(guest);
  const IntPoint beforeTheSofa{9, 33};
  CIsometricMap::sharedMap()->setNewFurnitureByType(beforeTheSofa, 6001, 0, 1, furniture::floorDecoration, true);
  for (int i = 0; i < 20 * 60 * shop.stepsASecond && watched; ++i) shop.step();
  EXPECT_FALSE(watched);
}

TEST_F(LivingShop, LetsClerksLeaveABlockedTile) {
  constexpr IntPoint corner{10, 34};
  std::vector<SampleShop::Piece> pieces{{9, 28, 3004, furniture::door}};
  for (const grid::Direction direction : grid::walkDirections) {
    const IntPoint beside = grid::neighbour(corner, direction);
    pieces.push_back({beside.x, beside.y, 6001, furniture::floorDecoration});
  }
  shop.furnish(10, pieces);
  shop.employ(hairStylist, nullptr);
  shop.shopPeople.processForAllClerkCreate();
  GCharacter& stylist = *shop.characters.clerkWithId(1);
  stylist.teleportTo(corner);
  stylist.continueWith(HairAction::wander);
  for (int i = 0; i < 60 * shop.stepsASecond && stylist.m_currTile == corner; ++i) shop.step();
  EXPECT_NE(stylist.m_currTile, corner);
}

TEST_F(LivingShop, PlacesEveryClerkEvenWithOnlyOneFreeTile) {
  constexpr int size = 6;
  constexpr IntPoint freeTile = grid::shopTile(3, 3);
  std::vector<SampleShop::Piece> plants;
  for (int right = 0; right < size; ++right)
    for (int left = 0; left < size; ++left)
      if (const IntPoint tile = grid::shopTile(right, left); tile != freeTile)
        plants.push_back({tile.x, tile.y, 6001, furniture::floorDecoration});
  shop.furnish(size, plants);
  for (int i = 0; i < 2; ++i) shop.employ(hairStylist, nullptr);
  shop.shopPeople.processForAllClerkCreate();
  for (const int id : {1, 2}) EXPECT_EQ(shop.characters.clerkWithId(id)->m_currTile, freeTile) << id;
}

TEST_F(LivingShop, LetsTwoCustomersSwapSeats) {
  shop.furnish(18, {{9, 28, 3004, furniture::door},
                    {9, 32, 15003, furniture::sofa},
                    {13, 35, 9006, furniture::cut},
                    {11, 37, 10006, furniture::shampoo}});
  for (int i = 0; i < 2; ++i) shop.employ(hairStylist, shop.licenceOf(cut));
  shop.shopPeople.processForAllClerkCreate();
  player().setM_createClientTime(60 * 60);
  for (const auto& [done, seat] : {std::pair(cut, furniture::cut), {shampoo, furniture::shampoo}}) {
    GCharacter& guest = *shop.characters.addChar(customer, woman, 100, noJob);
    guest.m_license = shop.licenceOf(cut);
    guest.m_waitService = done;
    guest.m_curTargetKind = seat;
    guest.teleportTo(*CFurnitureMng::sharedMng()->getLocationForAI(seat, guest.m_chaIndex));
    guest.continueWith(GuestAction::seekService, AI_SERV_END_WAIT);
  }
  Observer observer;
  for (int i = 0; i < 5 * 60 * shop.stepsASecond; ++i) {
    shop.step();
    for (const auto& person : shop.characters.getM_charInstance()) observer.observe(*person);
  }
  EXPECT_EQ(observer.served, 2) << observer.angry << " customers have left angrily";
}

/// Each time the player comes back, every clerk already has a customer, and all are done at the same time.
TEST_F(LivingShop, KeepsMostCustomersWhenAllNeedTheBasinsAtOnce) {
  constexpr int level = 20, size = 12, minutes = 3;
  shop.furnish(size, level);
  constexpr int hair[] = {cut, perm, dye};
  for (int i = 0; i < 8; ++i) shop.employ(hairStylist, shop.licenceOf(hair[i % std::ssize(hair)]));
  player().setM_createClientTime(22);
  Observer observer;
  for (int visit = 0; visit < 8; ++visit) {
    shop.open();
    for (int i = 0; i < minutes * 60 * shop.stepsASecond; ++i) {
      shop.step();
      for (const auto& person : shop.characters.getM_charInstance()) observer.observe(*person);
    }
  }
  EXPECT_LT(observer.angry * 4, observer.served)
      << observer.angry << " customers have left angrily, and " << observer.served << " were served";
}

TEST_F(LivingShop, ShowsABalloonWhenACustomerLeavesAngrily) {
  shop.furnish(18, {{9, 28, 3004, furniture::door}, {9, 32, 15003, furniture::sofa}, {13, 35, 9006, furniture::cut}});
  shop.employ(hairStylist, shop.licenceOf(cut));
  shop.shopPeople.processForAllClerkCreate();
  constexpr int anotherCustomer = 40, stylistsWork = 1;
  shop.characters.clerkWithId(1)->m_occupied_char_id = anotherCustomer;
  GCharacter& guest = *shop.characters.addChar(customer, woman, 100, noJob);
  guest.teleportTo({9, 29});
  guest.continueWith(GuestAction::lookForSeat);
  const auto stepUntil = [&](auto condition) {
    for (int i = 0; i < 10 * 60 * shop.stepsASecond && !condition(); ++i) shop.step();
    return condition();
  };
  ASSERT_TRUE(stepUntil([&] { return guest.m_license && guest.nextStep() != GuestAction::seekService; }));
  ASSERT_TRUE(WorkInven::getInstance()->work_SetDoneByCash(stylistsWork, 1));
  ASSERT_TRUE(stepUntil([&] { return guest.nextStep() == GuestAction::getUpAngry; }));
  EXPECT_TRUE(guest.m_stateBalloon);
}

TEST_F(LivingShop, DoesNotInterruptBusyClerksWithNewWork) {
  for (int i = 0; i < 2; ++i) shop.employ(hairStylist, nullptr);
  shop.shopPeople.processForAllClerkCreate();
  GCharacter &helper = *shop.characters.clerkWithId(1), &idler = *shop.characters.clerkWithId(2);
  helper.m_occupied_char_id = 0;
  ASSERT_TRUE(helper.GuestToClerk_Move(helper.m_currTile, AI_MOVETO_GUEST, shampoo));
  for (GCharacter* clerk : {&helper, &idler})
    shop.characters.giveWork(clerk->m_clerkId, shop.licenceOf(cut)->LicenseNum, 5);
  EXPECT_EQ(helper.work(), AI_MOVETO_GUEST);
  EXPECT_EQ(helper.nextStep(), HairAction::goToCustomer);
  EXPECT_EQ(idler.nextStep(), HairAction::acceptWork);
  EXPECT_TRUE(helper.make_License() && idler.make_License());
}

TEST_F(LivingShop, OffersOnlyServicesWithUnfinishedWork) {
  shop.employ(hairStylist, shop.licenceOf(cut));
  shop.employ(nailArtist, shop.licenceOf(nail));
  shop.shopPeople.processForAllClerkCreate();
  constexpr int stylistsWork = 1;
  ASSERT_TRUE(WorkInven::getInstance()->work_SetDoneByCash(stylistsWork, 1));
  for (int i = 0; i < 2; ++i) {  // clerks take turns
    const LicenseData* offered = shop.characters.getM_ClerkHaveLicense(woman);
    ASSERT_TRUE(offered);
    EXPECT_EQ(offered->Kind, nail);
  }
}

INSTANTIATE_TEST_SUITE_P(LivingShop, OneHourOfService, testing::ValuesIn(services),
                         [](const auto& service) { return service.param.name; });

}  // namespace
