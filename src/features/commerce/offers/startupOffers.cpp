#include "src/features/commerce/offers/startupOffers.h"

#include "src/data/StateManager.h"
#include "src/data/ZupGameData.h"
#include "src/features/commerce/cashShop/cashShops.h"
#include "src/features/commerce/offers/ZupSendDataEvent.h"
#include "src/features/staff/partTime/ZupSendDataTraining.h"
#include "src/play/Prompts.h"
#include "src/play/callIfOpen.h"

void startupOffers::requestDailySale() {
  player().getM_level() >= cashShops::firstLevelWithSales ? ZupSendDataUser::callDailySale() : endOffers();
}

void startupOffers::queueOffer(const std::function<void()>& offer) {
  callIfOpen(&Prompts::queuePrompt, offer);
  endOffers();
}

void startupOffers::endOffers() {
  StateManager::sharedManager()->state.isDailyBonusHandled = true;  // quests wait for this, and can start now
  ZupSendDataTraining::callDataTrainingOrderList(player().userId());
}
