#include "src/data/NGameData.h"
#include "src/data/ZupGameData.h"
#include "src/features/commerce/clothesOrders/CmyMtrlInven.h"
#include "src/features/commerce/clothesOrders/ZupSendDataMaterials.h"
#include "src/net/ZupCallBack.h"
#include "src/net/ZupSendData.h"
#include "src/play/ZupSendDataShop.h"
#include "src/ui/messages/PopupManager.h"

// Replies about the materials for clothes
namespace {

void callBackMyMtrlLoad(const Reply& reply) {
  const Reply data = reply["data"];
  if (!reply.isConfirmed() || !data.isMap()) return;
  std::vector<std::pair<int, int>> owned;
  for (const Reply row : data["mlist"]) owned.emplace_back(row.at(0).asInt(), row.at(1).asAmount());
  CmyMtrlInven::getInstance()->oneTimeInitWithData(owned);
  NGameData::getInstance()->materialsOnSaleToday.clear();
  for (const Reply material : data["mtoday"])
    NGameData::getInstance()->materialsOnSaleToday.push_back(material.asInt());
}

void callBackMaterialFree(const Reply& reply) {
  if (!reply.isConfirmed()) return;
  if (ZupSendData::getCallType(ZupSendData::freeMaterial) == "daily_bonus") {
    PopupManager::sharedManager()->pushPopupOneButton(PopupManager::dailyBonus);
    return ZupSendData::saveEtcFuncs(std::to_string(player().dailyBonusCombo) + '/' + player().getM_sYYMMDD());
  }
  for (const Reply row : reply["data"]["mtrl"])
    CmyMtrlInven::getInstance()->addMtrl({row.at(0).asInt(), row.at(1).asAmount()});
}

/// Called when the first clothes hang in the shop. Requests what is on the hangers.
void callBackFirstAddHanger(const Reply& reply) {
  if (reply.isConfirmed()) ZupSendData::callHangerStackLoad();
}

const Replies replies({
    {"mmylist", callBackMyMtrlLoad, harmless},
    {"mfree", callBackMaterialFree},
    {"addfirstlic", callBackFirstAddHanger},
});

}  // namespace
