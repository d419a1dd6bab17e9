#include "src/features/commerce/startOffers.h"

#include "src/data/StateManager.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSendDataUser.h"
#include "src/features/staff/ZupSendDataTraining.h"

void startOffers::askForSale() {
  constexpr int firstLevel = 5;
  player().getM_level() >= firstLevel ? ZupSendDataUser::callDailySale() : end();
}

void startOffers::end() {
  StateManager::sharedManager()->state.isDailyHandled = true;
  ZupSendDataTraining::callDataTrainingOrderList(player().userId());
}
