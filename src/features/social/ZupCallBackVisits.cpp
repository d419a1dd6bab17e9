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

/// The columns of the reply to a visit. A visit brings hearts, and some things for a collection.
namespace visitRow {
enum { hearts = 4, date, collectionNumber, thingCount };
}  // namespace visitRow

/// Returns the owner of the shop that was loaded last. The player may already be on the way to the next shop.
Friend visitedFriend() {
  return cFriendManager::GetInstance()->GetFriendInfoByUserID(player().getfinitCallBackUser());
}

/// Stores when the player was in this shop, and what the visit has brought for the collections.
void recordVisit(const Reply& visit) {
  constexpr int friendsCollection = 13;  // the number of the collection that grows with visits to friends
  // Things for other collections are added when the player comes home, because the game then requests all of them.
  if (visit.at(visitRow::collectionNumber).asInt() == friendsCollection)
    CollectInven::getInstance()->add(friendsCollection, visit.at(visitRow::thingCount).asAmount());
  const Friend owner = visitedFriend();
  if (!owner) return;
  owner->nVisitedToday = true;
  owner->strVisitDate = visit.at(visitRow::date).asText();
}

const ReplyHandlers handlers({
    {"fvisit", ZupCallBackSocial::callBackFriendShopVisit, ReplyHandlers::changesOnlyTotals},
    // This request is repeated until the server answers. A refusal is also an answer.
    {"getlastvisitfriends", ZupCallBackSocial::callBackVisitFriends, harmlessIfLost,
     ZupSendDataSocial::callVisitFriends, ReplyHandlers::answered},
});

}  // namespace

void ZupCallBackSocial::callBackFriendShopVisit(const Reply& reply) {
  const Reply visit = reply["data"];
  if (reply.ok() && !visit.isMissing() && visit.size() == 0) return;  // there is no reward for this visit
  if (reply.ok() && !visit.at(visitRow::hearts).isNumber())
    throw std::invalid_argument("the reward is missing");  // the reply counts as lost
  if (reply.ok()) recordVisit(visit);
  // If the server has refused the reward, the visit just goes on without it.
  player().heartsForLastVisit = reply.ok() ? visit.at(visitRow::hearts).asAmount() : 0;
  callIfOpen(&UIFriendShop::dropVisitReward, player().heartsForLastVisit);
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
    callIfOpen(&HudFriends::showOnlyVisitIcon);  // without an alarm, because nobody new has come
  }
  ZupSendDataSocial::callRecommendList();  // asks who has named this player as the recommender
  // After a visit to a friend, the game also asks who has thanked the player for a gift.
  if (std::exchange(player().isThanksRequestDue, false)) ZupSendDataUser::callGiftCashThank();
}
