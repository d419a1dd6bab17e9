#pragma once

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

/// Short names and functions for the minds of people (see NpcAI.h).
namespace mind {

using namespace people;

inline const ZupRuleData& rules() { return *ZupRuleData::sharedData(); }
inline CIsometricMap& map() { return *CIsometricMap::sharedMap(); }
inline CFurnitureMng& furnitureManager() { return *CFurnitureMng::sharedMng(); }
inline GCharacterManager& characterManager() { return *GCharacterManager::sharedManager(); }

/// Returns a random number from 0 to `below` - 1.
inline int random(int below) { return ZupMath::sharedMath()->randomWithMinMax(0, below); }
inline bool happensByChance(int percent) { return random(100) < percent; }

/// Sounds, by their numbers in the table of sounds.
enum Sound {
  doorBellSound = 1,
  requestSound = 10,
  pickUpSound = 11,
  accidentSound = 13,
  failureSound = 14,
  thanksSound = 39
};

using Balloon = PersonBalloons::Balloon;

inline constexpr Pose standing{545}, waving{20};  // numbers of animations

/// Removes the person at the end of the frame.
inline void vanish(GCharacter& person) {
  person.removeBalloon();
  person.waitIndefinitely(/*next=*/0);
  characterManager().deletePlayer(person.m_chaIndex);
}

/// The balloon with which somebody answers the player's advice. `advice` is a people::Advice.
int balloonForAdvice(int advice);
/// Rewards the player for good or fair advice to that person. `rewardForGoodAdvice` contains popularity, gold and
/// experience. The reward for fair advice is always the same.
void rewardAdvice(const GCharacter& person, const std::array<int, 3>& rewardForGoodAdvice);

}  // namespace mind
