#include "src/world/people/mindTools.h"

#include "src/data/ZupGameData.h"

namespace {

enum AdviceResult { good = 1, fair = 2, bad = 3 };

}  // namespace

int mind::answerTo(int adviceResult) { return adviceResult == good ? 29 : adviceResult == fair ? 30 : 28; }

void mind::payForAdvice(const GCharacter& person, const std::array<int, 3>& forGood) {
  if (isVisiting() || (person.m_adviceResult != good && person.m_adviceResult != fair)) return;
  const auto& [popularity, gold, experience] =
      person.m_adviceResult == good ? forGood : rules().AdviceReward_reward3;
  ShopRewards::current().reward(person, gold, experience, true);
  player().addPopularity(popularity);
}
