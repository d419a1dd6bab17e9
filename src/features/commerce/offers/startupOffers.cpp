#include "src/features/commerce/offers/startupOffers.h"

#include "src/data/StateManager.h"
#include "src/data/ZupGameData.h"
#include "src/features/commerce/cashShop/cashShops.h"
#include "src/features/commerce/offers/ZupSendDataEvent.h"
#include "src/features/staff/partTime/ZupSendDataTraining.h"
#include "src/play/Prompts.h"
#include "src/play/callIfOpen.h"

void startupOffers::requestDailySale() {
  player().getM_level() >= cashShops::firstLevelWithSales ? ZupSendDataUser::callDailySale() : startQuestsAndJobs();
}

void startupOffers::queueOffer(const std::function<void()>& openOffer) {
  callIfOpen(&Prompts::queuePrompt, openOffer);
  startQuestsAndJobs();
}

void startupOffers::startQuestsAndJobs() {
  // Quests wait until this is set. It usually is by now, because the offers come after the daily bonus.
  StateManager::sharedManager()->state.isDailyBonusHandled = true;
  ZupSendDataTraining::callDataTrainingOrderList(player().userId());
}
