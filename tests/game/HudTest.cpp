#include "src/data/Account.h"
#include "src/data/Price.h"
#include "tests/game/enterPlay.h"
#include "tests/net/Answers.h"

namespace {

using Hud = Answers;

TEST_F(Hud, SaysWhatThePlayerHasWhoeverChangesIt) {
  enterPlay(stage);
  player.setGold(5000000000);
  player.hearts = 12;
  Account::current().nickname = "미나";
  stage.run(0.1);
  EXPECT_TRUE(isShown("미나  LV. 1   골드 5000000000   캐시 0   하트 12"));
}

TEST_F(Hud, WhoHasTooLittleIsOfferedMore) {
  const std::pair<Money, const char*> cases[] = {{Money::gold, "골드가 충분하지 않아요.\n충전 하시겠어요?"},
                                                 {Money::cash, "캐시가 충분하지 않아요.\n충전 하시겠어요?"},
                                                 {Money::hearts, "하트가 부족하여 구매할 수 없습니다."}};
  for (const auto& [money, message] : cases) {
    Price{money, 5}.offerMore();
    EXPECT_TRUE(isShown(message)) << message;
  }
}

}  // namespace
