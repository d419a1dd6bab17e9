#pragma once

#include <algorithm>

#include "src/app/ZupMath.h"
#include "src/data/PlayState.h"
#include "src/data/ZupRuleData.h"
#include "src/data/ZupSoundManager.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/people/GCharacter.h"
#include "src/world/people/GCharacterManager.h"
#include "src/world/people/Services.h"
#include "src/world/people/ShopRewards.h"

/// What every mind needs at hand.
namespace mind {

using namespace people;

inline const ZupRuleData& rules() { return *ZupRuleData::sharedData(); }
inline CIsometricMap& map() { return *CIsometricMap::sharedMap(); }
inline CFurnitureMng& furnishings() { return *CFurnitureMng::sharedMng(); }
inline GCharacterManager& others() { return *GCharacterManager::sharedManager(); }

inline bool isVisiting() { return PlayState::current().isVisitingFriend; }
inline int random(int below) { return ZupMath::sharedMath()->randomWithMinMax(0, below); }
inline bool happens(int percent) { return random(100) < percent; }
inline void playSound(int number) { ZupSoundManager::sharedData()->PlaySoundEffecIdx(number); }

/// Tells nobody any more: he is gone when the frame ends.
inline void vanish(GCharacter& person) {
  person.removeBalloon();
  person.waitForOthers(0);
  others().deletePlayer(person.m_chaIndex);
}

/// The balloon with which somebody answers the advice that he was given, good, fair or bad.
int answerTo(int adviceResult);
/// What it brings. `forGood` is popularity, gold and experience.
void payForAdvice(const GCharacter& person, const std::array<int, 3>& forGood);

}  // namespace mind
