#include "src/features/commerce/offers/startOffers.h"

#include "src/data/StateManager.h"
#include "src/data/ZupGameData.h"
#include "src/features/commerce/cashShop/cashShops.h"
#include "src/features/commerce/offers/ZupSendDataEvent.h"
#include "src/features/staff/partTime/ZupSendDataTraining.h"
#include "src/play/Prompts.h"
#include "src/play/tellScreen.h"

void startOffers::askForSale() {
  player().getM_level() >= cashShops::firstLevelWithSales ? ZupSendDataUser::callDailySale() : end();
}

void startOffers::offerInQuiet(const std::function<void()>& offer) {
  tellScreen(&Prompts::askInQuiet, offer);
  end();
}

void startOffers::end() {
  StateManager::sharedManager()->state.isDailyHandled = true;
  ZupSendDataTraining::callDataTrainingOrderList(player().userId());
}
