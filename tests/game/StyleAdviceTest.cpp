#include "src/features/licence/work/PopupStyleAdvice.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <optional>

#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupRuleData.h"
#include "src/play/touch/PeopleTouch.h"
#include "src/ui/PlayStage.h"
#include "src/world/people/GCharacterManager.h"
#include "tests/SampleShop.h"
#include "tests/game/Tables.h"

using namespace people;

namespace {

/// A shop whose customers all want to know which hair suits them.
class StyleAdvice : public testing::Test {
 protected:
  StyleAdvice() {
    installResources(stage);
    shop.emplace(stage);
    shop->furnish(10, 12);
    shop->employ(shopMasterJob, nullptr);
    shop->employ(hairStylist, shop->licenceOf(people::cut));
    shop->open();
    shop->play->setGamePopupState(inFront::shop);
    ZupGameData::sharedData()->setM_createClientTime(30);
    ZupRuleData::sharedData()->chance_advice = 100;
  }

  /// Returns a person who asks for advice, or null if nobody does within ten minutes.
  GCharacter* waitForQuestion() {
    for (int i = 0; i < 600 * shop->stepsASecond; ++i) {
      shop->step();
      const auto& people = shop->characters.getM_charInstance();
      const auto asks = [](const auto& person) { return person->work() == AI_ADVICE_WAIT; };
      const auto person = std::ranges::find_if(people, asks);
      if (person != people.end()) return person->get();
    }
    return nullptr;
  }
  void tapBalloonOf(const GCharacter& person) {
    stage.frame();  // the balloon gets its place
    const Node& picture = *dynamic_cast<const Node&>(*person.m_stateBalloon.get()).children().front();
    ASSERT_TRUE(tapPersonsBalloon(picture.middleInWindow()));
    stage.run(0.5);
  }
  PopupStyleAdvice* popup() { return stage.find<PopupStyleAdvice>(); }
  void tap(Point place) {
    stage.tap(popup()->toWindow().apply(place));
    stage.run(0.1);
  }
  int shownHair() { return Stage::find<CzupCharacter>(popup())->getClothesInfo()[CzupCharacter::hair]; }
  void expectServiceContinues(GCharacter& person, int advice) {
    EXPECT_FALSE(popup());
    EXPECT_EQ(PlayState::current().screenInFront, inFront::shop);
    EXPECT_EQ(person.m_adviceResult, advice);
    for (int i = 0; i < 2 * shop->stepsASecond; ++i) shop->step();
    EXPECT_NE(person.work(), AI_ADVICE_DOING);
    EXPECT_NE(person.work(), AI_ADVICE_DONE);
  }

  static constexpr int noAdvice = 0;
  static constexpr Point firstAnswer{277, 202}, lastAnswer{277, 80}, button{180, 28};
  Stage stage;
  std::optional<SampleShop> shop;
};

TEST_F(StyleAdvice, DependsOnTheLastHairstyleTriedOn) {
  GCharacter* person = waitForQuestion();
  ASSERT_TRUE(person);
  tapBalloonOf(*person);
  ASSERT_TRUE(popup());
  const int own = shownHair();
  tap(firstAnswer);
  tap(lastAnswer);  // ignored, because the curtain is still moving
  stage.run(1.2);
  const int first = shownHair();
  EXPECT_NE(first, own);
  tap(lastAnswer);
  stage.run(0.3);
  EXPECT_EQ(shownHair(), first) << "the hair must not change before the curtain is closed";
  stage.run(1);
  const int last = shownHair();
  EXPECT_NE(last, first);

  const int top = person->m_zupCharacter->getClothesInfo()[CzupCharacter::chest];
  const StyleAdviceData* row = StyleAdviceManager::getInstance()->getItemByType(top);
  if (!row) row = StyleAdviceManager::getInstance()->getItemByType(218);
  const int advice = last == row->good_key ? goodAdvice : last == row->notgood_key ? fairAdvice : badAdvice;
  tap(button);
  tap(firstAnswer);  // ignored, because it is too late
  stage.run(1.6);
  EXPECT_EQ(shownHair(), last);
  tap(button);
  expectServiceContinues(*person, advice);
}

TEST_F(StyleAdvice, CanBeFinishedEvenWithoutTables) {
  loadTable("advice.plist", {});
  loadTable("adviceMent.plist", {});
  GCharacter* person = waitForQuestion();
  ASSERT_TRUE(person);
  tapBalloonOf(*person);
  ASSERT_TRUE(popup());
  tap(firstAnswer);
  tap(button);
  expectServiceContinues(*person, noAdvice);
}

TEST_F(StyleAdvice, CustomerIsServedEvenWithoutAdvice) {
  GCharacter* person = waitForQuestion();
  ASSERT_TRUE(person);
  tapBalloonOf(*person);
  ASSERT_TRUE(popup());
  tap(button);
  expectServiceContinues(*person, noAdvice);
}

}  // namespace
