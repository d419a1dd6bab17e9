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

/// Called with the materials that the player has, and those that are cheaper today.
void callBackMyMtrlLoad(const Reply& reply) {
  const Reply data = reply["data"];
  if (!reply.isReturnOk() || !data.isMap()) return;
  std::vector<std::pair<int, int>> owned;
  for (const Reply row : data["mlist"]) owned.emplace_back(row.at(0).asInt(), row.at(1).asAmount());
  CmyMtrlInven::getInstance()->oneTimeInitWithData(owned);
  NGameData::getInstance()->materialsOnSaleToday.clear();
  for (const Reply material : data["mtoday"])
    NGameData::getInstance()->materialsOnSaleToday.push_back(material.asInt());
}

/// Handles the reply to a request for free materials, such as those of the daily bonus.
void callBackMaterialFree(const Reply& reply) {
  if (!reply.isReturnOk()) return;
  // The materials of the daily bonus aren't added here, because the next list of materials contains them. The game
  // only saves on how many days in a row the player has got the bonus, and today's date.
  if (ZupSendData::getCallType(ZupSendData::askForFreeMaterial) == "daily_bonus") {
    PopupManager::sharedManager()->pushPopupOneButton(PopupManager::dailyBonus);
    return ZupSendData::saveEtcFuncs(std::to_string(player().daysInARow) + '/' + player().getM_sYYMMDD());
  }
  for (const Reply row : reply["data"]["mtrl"])
    CmyMtrlInven::getInstance()->addMtrl({row.at(0).asInt(), row.at(1).asAmount()});
}

/// Called when the server has put the first clothes on the shop's hangers.
void callBackFirstAddHanger(const Reply& reply) {
  if (reply.isReturnOk()) ZupSendData::callHangerStackLoad();
}

/// The handler of each reply. `harmlessIfLost`: nothing has to be done if the reply gets lost.
const ReplyHandlers handlers({
    {"mmylist", callBackMyMtrlLoad, harmlessIfLost},
    {"mfree", callBackMaterialFree},
    {"addfirstlic", callBackFirstAddHanger},
});

}  // namespace
