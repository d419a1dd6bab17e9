#include "src/play/friendship.h"

#include <array>

#include "src/app/ZupMath.h"
#include "src/data/cFriendManager.h"
#include "src/play/ZupSendDataPlay.h"
#include "src/world/map/CIsometricMap.h"

namespace {

int pointsFor(int kind) {
  constexpr std::array points{0, 2, 10, 40, 0, 0, 4};
  return kind > 0 && kind < std::ssize(points) ? points[static_cast<size_t>(kind)] : 0;
}

}  // namespace

void addEffectRandomPosition(Reward reward, int amount) {
  const IntPoint spot{10, ZupMath::sharedMath()->randomWithMinMax(30, 33)};
  EffectManager::addEffectAction(reward, amount, CIsometricMap::sharedMap()->getTilePoint(spot));
}

void createRandomViralPoint(const std::vector<int>& userIds, int kind) {
  const int points = pointsFor(kind);
  for (const int userId : userIds)
    if (const Friend person = cFriendManager::GetInstance()->GetFriendInfoByUserID(userId); person && points > 0) {
      addEffectRandomPosition(Reward::friendPopularity, points);
      person->nViral += points;
    }
  constexpr int clothesOrdered = 2, letterAnswered = 4;
  if (kind == clothesOrdered || kind == letterAnswered)
    ZupSendData::callViralUpdate(0, Value::List(userIds.begin(), userIds.end()));
  else ZupSendDataSocial::callAllCleanFriendShop();
}
