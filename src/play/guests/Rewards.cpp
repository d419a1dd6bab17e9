#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/play/ActivitySave.h"
#include "src/play/balloons/CIconCollectingMng.h"
#include "src/play/effects/EffectManager.h"
#include "src/world/people/GCharacter.h"
#include "src/world/people/Services.h"
#include "src/world/people/ShopRewards.h"

namespace {

/// What people earn drops over their heads; it counts when the player has it.
class Rewards final : public ShopRewards {
  void reward(const GCharacter& person, int gold, int experience, bool saveNow) override {
    ZupSendDataUser::callSaveActivityArray(gold, experience, 0, 0, saveNow);
    const Point at = person.m_zupCharacter->position();
    if (gold > 0) EffectManager::addEffectAction(Reward::gold, gold, at);
    if (experience > 0) EffectManager::addEffectAction(Reward::experience, experience, at);
  }

  void tip(const GCharacter& clerk, int gold, int experience) override {
    constexpr int coins = 33;
    ZupSendDataUser::callSaveActivityArray(gold, experience, 0, 0, false);
    EffectManager::addEffectTip(gold, experience, clerk.m_zupCharacter->position());
    player().addGold(gold);
    player().addEXP(experience);
    playEffect(coins);
  }

  void styleBonus(const GCharacter& customer, int gold) override {
    ZupSendDataUser::callSaveActivityArray(gold, 0, 0, 0, false);
    const Service* service = services::of(customer.m_waitService);
    const bool isBodyCare = service && service->styleSet == Service::bodyCare;
    EffectManager::addEffectAction(isBodyCare ? Reward::styleGold2 : Reward::styleGold, gold,
                                   customer.m_zupCharacter->position());
  }

  void showCollecting(const GCharacter& clerk, int experience) override {
    CIconCollectingMng::sharedMng()->createIconCollecting(clerk, experience);
  }
  void showCollecting(const FurnitureFunc& piece, int gold) override {
    CIconCollectingMng::sharedMng()->createIconCollecting(piece, gold);
  }
} rewards;

}  // namespace
