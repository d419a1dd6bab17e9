#include <utility>

#include "sandbox/game/Neighbours.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/RequestHandlers.h"
#include "sandbox/game/jsonValues.h"

// A comment such as [player, friend] above a function shows the list that the game sends with the request.
namespace {

/// The reward for looking after a friend's shop, or for thanking a helper: either beauty products or gold.
constexpr int rewardProducts = 1, rewardGold = 100;

/// The two neighbours (simulated players) who look after every shop once a day.
std::span<const Neighbour> helpers() { return neighbours().subspan(1, 2); }

bool isThankedToday(const Neighbour& helper, const Player& player) {
  return std::as_const(player.file)["thanked"][std::to_string(helper.userId)] == dayStamp(player.now);
}

bool isShopCaredForToday(const Neighbour& owner, const Player& player) {
  return std::as_const(player.file)["cared"][std::to_string(owner.memberNumber)] == dayStamp(player.now);
}

/// [player or friend]: Returns who has looked after this person's shop today, each with a row [member, user id,
/// photo].
ReplyContent listHelpers(Player& player, const Json::Value& data) {
  const Neighbour* owner = findNeighbourByUser(toSmallNumber(data[0]));  // null for the player's own shop
  Json::Value rows = list();
  // The list of a friend's shop has all helpers except the friend. The list of the player's own shop has the helpers
  // whom the player hasn't thanked today.
  for (const Neighbour& helper : helpers())
    if (owner ? owner != &helper : !isThankedToday(helper, player))
      rows.append(
          list(std::to_string(helper.memberNumber), helper.userId, photoAddressOf(helper.memberNumber, player)));
  if (owner && isShopCaredForToday(*owner, player))
    rows.append(
        list(std::to_string(player.memberNumber()), player.id(), photoAddressOf(player.memberNumber(), player)));
  return {.data = rows};
}

/// [player, friend, "1" for a cabinet or "0"]: The player looks after something in a friend's shop. This brings a
/// reward once a day for each friend: beauty products for a cabinet, otherwise gold.
ReplyContent careForShop(Player& player, const Json::Value& data) {
  enum RewardKind { gold = 1, beautyProducts = 2 };
  const Neighbour* neighbour = findNeighbourByUser(toSmallNumber(data[1]));
  if (!neighbour) throw Refusal(Refusal::invalid, "no player has this number");
  if (isShopCaredForToday(*neighbour, player))
    throw Refusal(Refusal::invalid, "the player has looked after this shop already today");
  const std::string member = std::to_string(neighbour->memberNumber);
  player.file["cared"][member] = dayStamp(player.now);
  // The list of friends shows when the player last did this.
  if (player.file["friends"].isMember(member)) player.file["friends"][member]["cared"] = dayStamp(player.now);
  const bool isCabinet = toSmallNumber(data[2]) == 1;
  const int amount = isCabinet ? rewardProducts : rewardGold;
  player.earn(isCabinet ? Money::beautyProducts : Money::gold, amount);
  // [-, [[RewardKind, -, amount]]]; the game doesn't use the elements with a -
  return {.data = list(0, list(list(isCabinet ? int{beautyProducts} : int{gold}, 0, amount))),
          .sdata = createTimeData(player)};
}

/// [player, [[helper, 1 for beauty products or 0 for gold]]]: The player thanks the helpers and gets a reward for
/// each. If one of them can't be thanked, there is no reward at all.
ReplyContent thankHelpers(Player& player, const Json::Value& data) {
  Json::Value rows = list();
  for (const Json::Value& entry : data[1]) {
    const Neighbour* helper = findNeighbourByUser(toSmallNumber(entry[0]));
    if (!helper || isThankedToday(*helper, player))
      throw Refusal(Refusal::invalid, "not a helper, or thanked already today");
    player.file["thanked"][std::to_string(helper->userId)] = dayStamp(player.now);
    const bool getsProducts = toSmallNumber(entry[1]) == 1;
    player.earn(getsProducts ? Money::beautyProducts : Money::gold, getsProducts ? rewardProducts : rewardGold);
    rows.append(list(entry[0], entry[1], int{getsProducts ? rewardProducts : rewardGold}));
  }
  return {.data = list(rows)};
}

/// [player, friend]: The player saves a friend's delivery. The friend didn't collect the beauty products in time, so
/// they were sent back. Now they are delivered again. The game itself gives the player the reward and reports it
/// with its next save (saveGains() in account.cpp).
ReplyContent saveDelivery(Player& player, const Json::Value& data) {
  const Neighbour* neighbour = findNeighbourByUser(toSmallNumber(data[1]));
  if (!neighbour) throw Refusal(Refusal::invalid, "no player has this number");
  if (isDeliverySaved(*neighbour, player)) throw Refusal(Refusal::invalid, "this delivery was saved already today");
  player.file["revived"][std::to_string(neighbour->memberNumber)] = dayStamp(player.now);
  return {};
}

}  // namespace

RequestHandlers careHandlers() {
  return {{"getcare", listHelpers},
          {"setcare", careForShop},
          {"getcarereward", thankHelpers},
          {"revivemtrlshelf", saveDelivery}};
}
