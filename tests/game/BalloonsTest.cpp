#include <gtest/gtest.h>

#include <string>
#include <vector>

#include "engine/Sprite.h"
#include "engine/Texture.h"
#include "src/app/ZupUtility.h"
#include "src/play/balloons/Balloons.h"
#include "src/play/effects/EffectAction.h"
#include "src/play/effects/EffectManager.h"
#include "src/play/objectsOnMap.h"
#include "src/world/people/GCharacter.h"
#include "tests/SampleShop.h"
#include "tests/game/Tables.h"

namespace {

class BalloonsTest : public testing::Test {
 protected:
  BalloonsTest() {
    loadSampleTables();
    shop.furnish(6, std::vector<SampleShop::Piece>{});
    textures::setUnreadableFileCallback([this](const std::string& file) { missing.push_back(file); });
  }
  ~BalloonsTest() override { textures::setUnreadableFileCallback(nullptr); }

  Ref* show(int kind, bool stays = false) {
    return Balloons::current().AddStateBalloonWithKind(person, {.kind = kind, .staysUntilRemoved = stays});
  }
  static size_t countParts(const Ref* balloon) {
    return balloon ? dynamic_cast<const Node&>(*balloon).children().size() : 0;
  }

  Stage stage;
  SampleShop shop{stage};
  GCharacter& person = *shop.characters.addChar(people::customer, people::woman, 0, people::noJob);
  std::vector<std::string> missing;
};

TEST_F(BalloonsTest, EachKindHasTheRightParts) {
  const struct {
    size_t parts;  // 1: a picture or an empty bubble; 3: a bubble with two lines; 4: also a sign; 0: no balloon
    std::vector<int> kinds;
  } cases[] = {{1, {1, 2, 3, 4, 19, 20, 21, 22, 23, 24, 25, 26, 27, 28, 29, 30, 32, 91, 92, 95, 200}},
               {3, {51, 52, 53, 54, 55, 62, 63, 64, 65, 66, 67, 68, 69, 70, 71, 72, 81, 82, 87, 88, 89, 90, 98, 100}},
               {4, {56, 57, 58, 59, 60, 61, 84, 85, 93, 94, 96, 97, 102}},
               {0, {0, 5, 31, 33, 49, 50, 73, 83, 86, 99, 101, 199}}};
  for (const auto& [parts, kinds] : cases)
    for (const int kind : kinds) EXPECT_EQ(countParts(show(kind)), parts) << kind;
  EXPECT_EQ(countParts(show(PersonBalloons::Balloon::hasNoJob, true)), 1u);
  person.setEnableFinishAni(true);
  for (const int service : {people::massage, people::footcare, people::spa}) {
    GCharacter& guest = *shop.characters.addChar(people::customer, people::woman, 0, people::noJob);
    guest.m_waitService = service;
    guest.createFinishEffectBodyCare();
  }
  EXPECT_EQ(missing, std::vector<std::string>{});
}

TEST_F(BalloonsTest, ShortBalloonsDisappearByThemselves) {
  const Weak<Node> thanks = dynamic_cast<Node*>(show(3)), question = dynamic_cast<Node*>(show(19, true)),
                   wish = dynamic_cast<Node*>(show(57));
  const auto shown = [&] { return std::vector<bool>{bool(thanks), bool(question), bool(wish)}; };
  const auto updateBalloons = [&] {
    Balloons::current().DeleteStateBalloon();
    stage.frame();
  };
  updateBalloons();
  EXPECT_EQ(shown(), (std::vector{true, true, true}));
  updateBalloons();
  updateBalloons();
  EXPECT_EQ(shown(), (std::vector{false, true, true}));
  Balloons::current().DeleteStateBalloonDirect(question.get());
  stage.frame();
  EXPECT_EQ(shown(), (std::vector{false, false, true}));
}

TEST_F(BalloonsTest, BalloonMovesAndDisappearsWithItsPerson) {
  const Weak<Node> balloon = dynamic_cast<Node*>(show(19, true));
  person.m_zupCharacter->setPosition({321, 123});
  stage.frame();
  ASSERT_TRUE(balloon);
  EXPECT_EQ(balloon->position(), (Point{321, 123}));
  shop.characters.deleteAllPlayer();
  stage.run(0.1);
  EXPECT_FALSE(balloon && balloon->isOnStage());
}

TEST_F(BalloonsTest, ClerkHasOnlyOneNameBalloon) {
  const auto countChildren = [&] { return person.m_zupCharacter->children().size(); };
  const size_t before = countChildren();
  for (int time = 0; time < 2; ++time) person.m_nameBalloon = Balloons::current().AddNameBalloonWithJob(person);
  EXPECT_EQ(countChildren(), before + 1);
}

TEST_F(BalloonsTest, BalloonsDoNotCoverEachOther) {
  const auto enter = [&](Point at) -> GCharacter& {
    GCharacter& somebody = *shop.characters.addChar(people::customer, people::woman, 0, people::noJob);
    somebody.m_zupCharacter->setPosition(at);
    return somebody;
  };
  const auto say = [&](GCharacter& who, int kind) {
    return Weak<Node>(dynamic_cast<Node*>(Balloons::current().AddStateBalloonWithKind(who, {.kind = kind})));
  };
  const auto walk = [&](GCharacter& who, Point to) {
    who.m_zupCharacter->setPosition(to);
    for (int frame = 0; frame < 60; ++frame) {
      Balloons::current().arrangeBalloons();
      stage.frame();
    }
  };
  constexpr int wish = PersonBalloons::Balloon::wantsCut, talk = 67;
  GCharacter &near = enter({200, 100}), &far = enter({600, 110}), &chatty = enter({400, 100});
  const auto nearWish = say(near, wish), farWish = say(far, wish), chat = say(chatty, talk);
  walk(far, {600, 110});
  ASSERT_TRUE(nearWish && farWish && chat);
  EXPECT_EQ(farWish->position(), (Point{600, 110}));

  // A wish moves up as long as another one is in its way. Small talk disappears instead.
  walk(far, {210, 110});
  ASSERT_TRUE(nearWish && farWish);
  EXPECT_EQ(nearWish->position(), (Point{200, 100}));
  EXPECT_GE(farWish->position().y, 100 + nearWish->children().front()->size().height);
  walk(far, {600, 110});
  EXPECT_EQ(farWish->position(), (Point{600, 110}));
  walk(chatty, {210, 100});
  EXPECT_FALSE(chat);
  EXPECT_FALSE(say(chatty, talk));

  // No small talk begins where the day's key or the HUD would cover it.
  walk(chatty, {400, 100});
  EffectManager::dropReward(Reward::goldKey, 1, {400, 180});
  stage.run(2);
  EXPECT_FALSE(say(chatty, talk));
  objectsOnMap<EffectAction>().front()->removeFromParent();
  auto* button = new Sprite(ZupUtility::initTexture("bubble", "UI_Resources/Image_UI_popup/"));
  button->setPosition(chatty.m_zupCharacter->middleInWindow() + Point{0, 60});
  shop.play->addChild(button, 6);
  EXPECT_FALSE(say(chatty, talk));
  button->removeFromParent();
  EXPECT_TRUE(say(chatty, talk));
}

}  // namespace
