#include "src/features/commerce/clothesOrders/ZupSendDataMaterials.h"

#include "src/data/ZupGameData.h"
#include "src/net/NetworkEvents.h"
#include "src/net/ZupSendData.h"

namespace {

int ownId() { return player().userId(); }

}  // namespace

void ZupSendData::callMaterialPurchase(const Value::List& materials) {
  sendNamedValues("mpurchase", {{"user_id", ownId()}, {"pinfo", getJsonString(materials)}});
}

void ZupSendData::callMaterialFree(const Value::List& materials, int type) {
  requestReasons[askForFreeMaterial] = "etc_bonus";  // tells callBackMaterialFree() that this isn't the daily bonus
  sendNamedValues("mfree", {{"user_id", ownId()}, {"finfo", getJsonString(materials)}, {"type", type}});
  // The player doesn't have to wait for the reply.
  NetworkEvents::current().setNetworkLock(false);
}

void ZupSendData::callMaterialFreeDaily(const Value::List& materials) {
  requestReasons[askForFreeMaterial] = "daily_bonus";
  sendNamedValues("mfree", {{"user_id", ownId()}, {"finfo", getJsonString(materials)}});
}

void ZupSendData::callHangerStackLoad() { sendNamedValues("hangerlist", {{"user_id", ownId()}}); }

void ZupSendData::callBatchClothesSet(const Value::List& clothes) {
  sendNamedValues("batchclothesset", {{"user_id", ownId()}, {"batchinfo", getJsonString(clothes)}});
}
