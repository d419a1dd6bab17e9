#include "src/world/people/mindTools.h"

#include "src/data/ZupGameData.h"

int mind::balloonForAdvice(int advice) {
  return advice == goodAdvice   ? Balloon::likesAdvice
         : advice == fairAdvice ? Balloon::acceptsAdvice
                                : Balloon::dislikesAdvice;
}

void mind::rewardAdvice(const GCharacter& person, const std::array<int, 3>& rewardForGoodAdvice) {
  const int advice = person.m_adviceResult;
  if (isVisitingFriend() || (advice != goodAdvice && advice != fairAdvice)) return;
  const auto& [popularity, gold, experience] =
      advice == goodAdvice ? rewardForGoodAdvice : /*for fair advice*/ rules().AdviceReward_reward3;
  ShopRewards::current().giveReward(person, gold, experience, /*saveNow=*/true);
  player().addPopularity(popularity);
}
