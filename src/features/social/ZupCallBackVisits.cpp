#include <stdexcept>
#include <utility>

#include "src/data/ZupGameData.h"
#include "src/data/ZupSendDataUser.h"
#include "src/data/cFriendManager.h"
#include "src/data/inventories/CollectInven.h"
#include "src/features/social/UIFriendShop.h"
#include "src/features/social/ZupCallBackSocial.h"
#include "src/features/social/ZupSendDataSocial.h"
#include "src/features/social/recommending/ZupSendDataRecommendation.h"
#include "src/net/ZupCallBack.h"
#include "src/play/callIfOpen.h"
#include "src/play/hud/HudFriends.h"

namespace {

/// The values in the reply to a visit
namespace visitRow {
enum { hearts = 4, date, rewardItem, rewardAmount };
}  // namespace visitRow

/// The owner of the shop that was loaded last. The player may already be on the way to the next one.
Friend visitedFriend() {
  return cFriendManager::GetInstance()->GetFriendInfoByUserID(player().getfinitCallBackUser());
}

void recordVisit(const Reply& visit) {
  constexpr int seasonalItem = 13;
  if (visit.at(visitRow::rewardItem).asInt() == seasonalItem)
    CollectInven::getInstance()->add(seasonalItem, visit.at(visitRow::rewardAmount).asAmount());
  const Friend owner = visitedFriend();
  if (!owner) return;
  owner->nVisitedToday = true;
  owner->strVisitDate = visit.at(visitRow::date).asText();
}

const Replies replies({
    {"fvisit", ZupCallBackSocial::callBackFriendShopVisit, Replies::onlyTotals},
    {"getlastvisitfriends", ZupCallBackSocial::callBackVisitFriends, harmless, ZupSendDataSocial::callVisitFriends,
     Replies::answered},
});

}  // namespace

void ZupCallBackSocial::callBackFriendShopVisit(const Reply& reply) {
  const Reply visit = reply["data"];
  if (reply.ok() && !visit.isMissing() && visit.size() == 0) return;  // there is no reward for this visit
  if (reply.ok() && !visit.at(visitRow::hearts).isNumber()) throw std::invalid_argument("the reward is missing");
  if (reply.ok()) recordVisit(visit);
  // If the server has refused the reward, the visit just goes on without it.
  player().visitReward = reply.ok() ? visit.at(visitRow::hearts).asAmount() : 0;
  callIfOpen(&UIFriendShop::dropVisitReward, player().visitReward);
}

void ZupCallBackSocial::callBackVisitFriends(const Reply& reply) {
  if (!reply.ok()) return;
  std::vector<visitFriendinfo> visitors;
  for (const Reply row : reply["data"])  // [member number, picture, name, number of hearts]
    visitors.push_back({row.at(0).asInt64(), row.at(1).asText(), row.at(2).asText(), row.at(3).asInt()});
  if (!visitors.empty()) {
    player().setVisitFriendList(visitors);
    callIfOpen(&HudFriends::showVisitAlarm);
  } else if (!player().getVisitFriendList().empty()) {
    callIfOpen(&HudFriends::showOnlyVisitIcon);
  }
  ZupSendDataSocial::callRecommendList();
  if (std::exchange(player().isThankYouDue, false)) ZupSendDataUser::callGiftCashThank();
}
