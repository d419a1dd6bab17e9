#include "src/world/people/ShopRewards.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/play/ActivitySave.h"
#include "src/play/balloons/CIconCollectingMng.h"
#include "src/play/effects/EffectManager.h"
#include "src/world/people/GCharacter.h"
#include "src/world/people/Services.h"

namespace {

class Rewards final : public ShopRewards {
  void giveReward(const GCharacter& person, int gold, int experience, bool saveNow) override {
    EffectManager::dropAndSave({{Reward::gold, gold}, {Reward::experience, experience}},
                               person.m_zupCharacter->position(), saveNow);
  }

  /// A tip doesn't drop: it counts at once, and only its numbers are shown.
  void giveTip(const GCharacter& clerk, int gold, int experience) override {
    constexpr int coinSound = 33;
    ZupSendDataUser::callSaveActivityArray(gold, experience, /*beautyProducts=*/0, /*hearts=*/0, /*saveNow=*/false);
    EffectManager::showTipNumbers(gold, experience, clerk.m_zupCharacter->position());
    player().addGold(gold);
    player().addEXP(experience);
    playEffect(coinSound);
  }

  void giveStyleBonus(const GCharacter& customer, int gold) override {
    const ServiceStep* service = services::of(customer.m_waitService);
    const bool isBodyCare = service && service->paysForBodyCareStyle;
    EffectManager::dropAndSave({{isBodyCare ? Reward::bodyCareGold : Reward::styleGold, gold}},
                               customer.m_zupCharacter->position());
  }

  void showCollectable(const GCharacter& clerk, int experience) override {
    CIconCollectingMng::sharedMng()->createIconCollecting(clerk, experience);
  }
  void showCollectable(const FurnitureFunc& piece, int gold) override {
    CIconCollectingMng::sharedMng()->createIconCollecting(piece, gold);
  }
} rewards;  // other files use it through ShopRewards::current()

}  // namespace
