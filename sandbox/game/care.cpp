#include <utility>

#include "sandbox/game/Modes.h"
#include "sandbox/game/Neighbours.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/jsonValues.h"

namespace {

/// The two neighbours who look after every shop once a day. Requests and replies identify them by their user ids.
std::span<const Neighbour> helpers() { return neighbours().subspan(1, 2); }

bool isThanked(const Neighbour& helper, const Player& player) {
  return std::as_const(player.file)["thanked"][std::to_string(helper.userId)] == dayStamp(player.now);
}

/// Whether the player has looked after this neighbour's shop today.
bool isShopCaredForBy(const Neighbour& owner, const Player& player) {
  return std::as_const(player.file)["cared"][std::to_string(owner.memberNumber)] == dayStamp(player.now);
}

/// [player or friend]: Returns who has looked after this person's shop today. In the player's own shop, helpers whom
/// the player has thanked are left out.
ModeReply listHelpers(Player& player, const Json::Value& data) {
  const Neighbour* owner = findNeighbourByUser(toSmallNumber(data[0]));
  Json::Value rows = list();
  // A friend's list has all helpers except the friend. The player's own list has those who weren't thanked yet.
  for (const Neighbour& helper : helpers())
    if (owner ? owner != &helper : !isThanked(helper, player))
      rows.append(
          list(std::to_string(helper.memberNumber), helper.userId, photoAddressOf(helper.memberNumber, player)));
  if (owner && isShopCaredForBy(*owner, player))
    rows.append(
        list(std::to_string(player.memberNumber()), player.id(), photoAddressOf(player.memberNumber(), player)));
  return {.data = rows};
}

/// [player, friend, "1" at a cabinet]: The player looks after a friend's shop. This brings a reward once a day for
/// each friend: beauty products at a cabinet, otherwise gold.
ModeReply careForShop(Player& player, const Json::Value& data) {
  enum { gold = 1, beautyProducts = 2 };
  const Neighbour* neighbour = findNeighbourByUser(toSmallNumber(data[1]));
  if (!neighbour) throw Refusal(Refusal::invalid, "no player has this number");
  if (isShopCaredForBy(*neighbour, player))
    throw Refusal(Refusal::invalid, "the player has looked after this shop already today");
  const std::string member = std::to_string(neighbour->memberNumber);
  player.file["cared"][member] = dayStamp(player.now);
  if (player.file["friends"].isMember(member)) player.file["friends"][member]["cared"] = dayStamp(player.now);
  const bool isCabinet = toSmallNumber(data[2]) == 1;
  const int amount = isCabinet ? 1 : 100;
  player.earn(isCabinet ? Money::beautyProducts : Money::gold, amount);
  return {.data = list(0, list(list(isCabinet ? int{beautyProducts} : int{gold}, 0, amount))),
          .sdata = createTimeData(player)};
}

/// [player, [[helper, 1 for beauty products or 0 for gold]]]: The player thanks the helpers and gets a reward for
/// each. If one of them is refused, there is no reward at all.
ModeReply thankHelpers(Player& player, const Json::Value& data) {
  Json::Value rows = list();
  for (const Json::Value& entry : data[1]) {
    const Neighbour* helper = findNeighbourByUser(toSmallNumber(entry[0]));
    if (!helper || isThanked(*helper, player))
      throw Refusal(Refusal::invalid, "not a helper, or thanked already today");
    player.file["thanked"][std::to_string(helper->userId)] = dayStamp(player.now);
    const bool getsProducts = toSmallNumber(entry[1]) == 1;
    player.earn(getsProducts ? Money::beautyProducts : Money::gold, getsProducts ? 1 : 100);
    rows.append(list(entry[0], entry[1], getsProducts ? 1 : 100));
  }
  return {.data = list(rows)};
}

/// [player, friend]: The player has a friend's beauty products delivered again, which were sent back because the
/// friend didn't collect them in time. The game adds the reward itself and sends it with its next save (saveGains()
/// in account.cpp).
ModeReply saveDelivery(Player& player, const Json::Value& data) {
  const Neighbour* neighbour = findNeighbourByUser(toSmallNumber(data[1]));
  if (!neighbour) throw Refusal(Refusal::invalid, "no player has this number");
  if (isDeliverySaved(*neighbour, player)) throw Refusal(Refusal::invalid, "this delivery was saved already today");
  player.file["revived"][std::to_string(neighbour->memberNumber)] = dayStamp(player.now);
  return {};
}

}  // namespace

Modes careModes() {
  return {{"getcare", listHelpers},
          {"setcare", careForShop},
          {"getcarereward", thankHelpers},
          {"revivemtrlshelf", saveDelivery}};
}
