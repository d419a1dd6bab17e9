#include <algorithm>
#include <stdexcept>

#include "src/app/WingOffers.h"
#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"
#include "src/data/applyTotals.h"
#include "src/data/wings.h"
#include "src/net/ZupCallBack.h"
#include "src/play/ZupSendDataShop.h"
#include "src/play/resyncShop.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/messages/refusal.h"

namespace {

/// Lets the wings last longer, by the hours that the player has bought. Returns false if no offer has this number.
bool extendWings(int serverNumber) {
  const auto* offer = std::ranges::find(wingOffers, serverNumber, &WingOffer::serverNumber);
  if (offer == wingOffers.end()) return false;
  wings::setEndTime(std::max(player().wingsEndTime, ZupUtility::getCurrentTimeSecond()) +
                    int64_t{offer->hours} * 60 * 60);
  return true;
}

/// Handles the reply to the purchase of wings.
void callBackPurchaseFunctionalItem(const Reply& reply) {
  enum Message { wingsBought = 1, freeWingsStillLast = 2 };
  const auto showMessage = [](int message) { PopupManager::sharedManager()->pushPopupOneButton(message); };
  const std::string result = reply["return"].asText();
  if (reply.isReturnOk()) {
    const Reply code = reply["data"]["fitem_cd"];
    if (code.isMissing()) throw std::invalid_argument("the reply doesn't say what was bought");
    applyTotals(reply["data"], {Total::gold, Total::cash});
    if (extendWings(static_cast<int>(code.asInt64()))) showMessage(wingsBought);
  } else if (result == "NOT_ENOUGH_CASH") {
    showMessage(PopupManager::tooLittleCashForWings);
  } else if (result == "FREE_LIMIT") {
    showMessage(freeWingsStillLast);
  } else {
    showRefusal(reply, "날개를 구매하지 못했어요.");
  }
}

void resyncWings() {
  ZupSendData::callUInfo();  // the reply says how long the wings last
  resyncShop();
}

/// The handler of the reply, and the function that is called if the reply gets lost.
const ReplyHandlers handlers({{"purchasefitem", callBackPurchaseFunctionalItem, resyncWings}});

}  // namespace
