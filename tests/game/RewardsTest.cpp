#include "src/data/DecoPop.h"
#include "src/play/effects/Effect.h"
#include "src/play/effects/EffectAction.h"
#include "src/play/effects/EffectActionMove.h"
#include "src/play/effects/EffectManager.h"
#include "src/world/map/rectInMap.h"
#include "src/world/people/GCharacter.h"
#include "src/world/people/ShopRewards.h"
#include "tests/net/ShopWithReplies.h"

namespace {

class Rewards : public ShopWithReplies {
 protected:
  Rewards() {
    stage.scene().addChild(map, 1, PlayStage::mapLayerTag);
    player.setM_level(5);
  }
  Point pointOnReward() {
    const Rect place = ZupUtility::getRectInMap(stage.find<EffectAction>());
    return {place.x + place.width / 2, place.y + place.height / 2};
  }

  Layer* map = new Layer;
};

constexpr Point dropPosition{240, 160};

TEST_F(Rewards, CountOnceEvenIfThePlayerLeavesEarly) {
  const struct {
    Reward reward;
    int64_t (*owned)();
  } cases[] = {{Reward::gold, [] { return ::player().getM_gold(); }},
               {Reward::styleGold, [] { return ::player().getM_gold(); }},
               {Reward::friendHelpGold, [] { return ::player().getM_gold(); }},
               {Reward::cash, [] { return int64_t{::player().getM_cash()}; }},
               {Reward::hearts, [] { return int64_t{::player().hearts}; }},
               {Reward::specialExperience, [] { return int64_t{::player().getM_Exp()}; }},
               {Reward::bonusProducts, [] { return int64_t{::player().beautyProducts}; }},
               {Reward::decorationPoints, [] { return int64_t{DecoPop::points().furniture}; }}};
  constexpr double whileFalling = 0.3, whileFlying = 5.3, afterArrival = 12;
  for (const auto& [reward, owned] : cases)
    for (const double leavesAfter : {whileFalling, whileFlying, afterArrival}) {
      const int64_t before = owned();
      EffectManager::dropReward(reward, 3, dropPosition);
      stage.run(0.3);
      EXPECT_EQ(owned(), before) << "a reward must not count while it is falling";
      stage.run(leavesAfter - 0.3);
      EffectManager::finishAll();
      EXPECT_EQ(owned(), before + 3) << static_cast<int>(reward) << " after " << leavesAfter;
      stage.run(afterArrival);
      EXPECT_EQ(owned(), before + 3) << static_cast<int>(reward) << " after " << leavesAfter;
    }
}

TEST_F(Rewards, TipsCountAtOnceAndAreSaved) {
  const Ptr<GCharacter> clerk = new GCharacter(1, people::woman, people::clerk, people::hairStylist);
  player.activity.gainsPerSave = 100;
  ShopRewards::current().giveTip(*clerk, 5, 2);
  EXPECT_EQ(std::pair(player.getM_gold(), player.getM_Exp()), std::pair(int64_t{5}, 2));
  EXPECT_EQ(player.activity.earned, (ZupGameData::Amounts{5, 2, 0, 0}));
}

/// Totals from the server already contain the rewards that are still on their way to the HUD. These must not be added
/// again.
TEST_F(Rewards, AreNotCountedAgainWhenServerTotalsArrive) {
  const struct {
    const char* mode;
    const char* reply;
    int64_t gold;
  } replies[] = {{"buygold", R"({"sdata": {"gold": 500, "cash": 7}})", 500},
                 {"licensematerialbuy", R"({"data": [10, 0], "sdata": {"gold": 490, "cash": 7}})", 490},
                 {"licensematerialbuy", R"({"data": [10, 0], "sdata": {"cash": 7}})", 0},
                 {"savenoexp", R"({"return": "OK", "data": [300, 0]})", 300},
                 {"crosscash", R"({"sdata": {"gold": 400}})", 400}};
  for (const auto& [mode, reply, gold] : replies) {
    EffectManager::dropReward(Reward::gold, 20, dropPosition);
    EffectManager::flyRewardToHud(Reward::gold, 5, dropPosition);
    stage.frame();
    sendReply(mode, reply);
    stage.run(12);
    EXPECT_EQ(player.getM_gold(), gold) << mode;
  }
}

TEST_F(Rewards, CountEvenIfTheirSceneIsReplaced) {
  EffectManager::dropReward(Reward::gold, 20, dropPosition);
  EffectManager::flyRewardToHud(Reward::gold, 5, dropPosition);
  stage.frame();
  director::changeSceneTo(new Scene);
  stage.run(0.1);
  EXPECT_EQ(player.getM_gold(), 25);
  EffectManager::dropReward(Reward::gold, 1, dropPosition);
  EXPECT_EQ(player.getM_gold(), 26) << "a reward must count at once if there is no scene to show it";
}

TEST_F(Rewards, KeysCountOnlyWhenTapped) {
  EffectManager::dropReward(Reward::goldKey, 1, dropPosition);
  stage.run(0.2);
  EXPECT_FALSE(EffectManager::touchEndedWithLocation(pointOnReward()))
      << "a key must not be taken while it is falling";
  stage.run(20);
  EXPECT_FALSE(EffectManager::touchEndedWithLocation({10, 10}));
  EffectManager::addAllToTotals();
  EffectManager::finishAll();
  EXPECT_EQ(newRequests(), "") << "a key that wasn't tapped must not count";

  EffectManager::dropReward(Reward::goldKey, 1, dropPosition);
  stage.run(1);
  EXPECT_TRUE(EffectManager::touchEndedWithLocation(pointOnReward()));
  EXPECT_FALSE(EffectManager::touchEndedWithLocation(dropPosition)) << "a key must be taken only once";
  stage.run(5);
  EXPECT_EQ(newRequests(), "setgoldkey[7]");
}

TEST_F(Rewards, CanBeTappedFromTenPointsAway) {
  EffectManager::dropReward(Reward::goldKey, 1, dropPosition);
  stage.run(1);
  const Rect place = ZupUtility::getRectInMap(stage.find<EffectAction>());
  const auto tapBeside = [&](float distance) {
    return EffectManager::touchEndedWithLocation({place.x - distance, place.y + place.height / 2});
  };
  EXPECT_FALSE(tapBeside(11));
  EXPECT_TRUE(tapBeside(9));
}

TEST_F(Rewards, OneTapTakesOnlyOne) {
  for (int i = 0; i < 5; ++i) EffectManager::dropReward(Reward::bonusProducts, 1 << i, dropPosition);
  stage.run(1);
  // The fifth reward lands on the first one.
  EXPECT_TRUE(EffectManager::touchEndedWithLocation(pointOnReward()));
  stage.run(2.5);
  EXPECT_EQ(player.beautyProducts, 1);
}

TEST_F(Rewards, AllHaveAPicture) {
  using enum Reward;
  for (const Reward reward :
       {gold, styleGold, bodyCareGold, friendHelpGold, cash, hearts, experience, specialExperience, beautyProducts,
        bonusProducts, goldKey, decorationPoints, friendshipPoints})
    EXPECT_TRUE(RewardRow::pictureOf(reward, 1)) << static_cast<int>(reward);
}

TEST_F(Rewards, ShowEveryDigit) {
  for (const auto& [reward, amount, pictures] :
       {std::tuple{Reward::gold, 7, 3}, {Reward::gold, 1234567, 9}, {Reward::decorationPoints, -40, 4}}) {
    const Ptr<Effect> number = Effect::createRisingNumber(reward, amount, {});
    EXPECT_EQ(number->children().size(), size_t(pictures)) << amount;
    for (const auto& part : number->children()) EXPECT_GT(part->size().width, 0) << amount;
  }
}

TEST_F(Rewards, FlyToTheHudOfTheShopThatIsShown) {
  for (const auto& [isVisiting, counter] : {std::pair{false, Point{397, 307}}, {true, {30, 26}}}) {
    PlayState::current().isVisitingFriend = isVisiting;
    EffectManager::flyRewardToHud(Reward::gold, 1, {330, 100});
    stage.run(1.1);
    EXPECT_EQ(stage.find<EffectActionMove>()->position(), counter);
    stage.run(1);
  }
}

}  // namespace
