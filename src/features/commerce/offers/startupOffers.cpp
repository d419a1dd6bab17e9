#include "src/features/commerce/offers/startupOffers.h"

#include "src/data/StateManager.h"
#include "src/data/ZupGameData.h"
#include "src/features/commerce/cashShop/cashShops.h"
#include "src/features/commerce/offers/ZupSendDataEvent.h"
#include "src/features/staff/partTime/ZupSendDataTraining.h"
#include "src/play/Prompts.h"
#include "src/play/callIfOpen.h"

/// Requests today's sale, if the player's level is high enough.
void startupOffers::requestDailySale() {
  player().getM_level() >= cashShops::firstLevelWithSales ? ZupSendDataUser::callDailySale() : startQuestsAndJobs();
}

void startupOffers::queueOffer(const std::function<void()>& openOffer) {
  callIfOpen(&Prompts::queuePrompt, openOffer);
  startQuestsAndJobs();
}

void startupOffers::startQuestsAndJobs() {
  // The offers come after the daily bonus. Quests have waited for the end of the bonus, and can start now.
  StateManager::sharedManager()->state.isDailyBonusHandled = true;
  ZupSendDataTraining::callDataTrainingOrderList(player().userId());
}
