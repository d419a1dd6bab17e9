#include "src/play/friendship.h"

#include "src/app/ZupMath.h"
#include "src/data/cFriendManager.h"
#include "src/play/ZupSendDataPlay.h"
#include "src/play/effects/EffectManager.h"
#include "src/world/map/CIsometricMap.h"

void createRandomViralPoint(int userId) {
  if (const Friend person = cFriendManager::GetInstance()->GetFriendInfoByUserID(userId)) {
    constexpr int points = 10;
    const IntPoint besideTheDoor{10, ZupMath::sharedMath()->randomWithMinMax(30, 33)};
    EffectManager::dropReward(Reward::friendshipPoints, points,
                              CIsometricMap::sharedMap()->getTilePoint(besideTheDoor));
    person->nViral += points;
  }
  constexpr int unusedFlag = 0;
  ZupSendData::callViralUpdate(unusedFlag, {userId});
}
