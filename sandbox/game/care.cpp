#include <utility>

#include "sandbox/game/Modes.h"
#include "sandbox/game/Neighbours.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/Wire.h"

namespace {

/// The two neighbours who look after every shop once a day. The game identifies their care by their user id.
std::span<const Neighbour> helpers() { return neighbours().subspan(1, 2); }

bool isThanked(const Neighbour& helper, const Player& player) {
  return std::as_const(player.file)["thanked"][std::to_string(helper.user)] == day(player.now);
}

bool hasCaredFor(const Neighbour& owner, const Player& player) {
  return std::as_const(player.file)["cared"][std::to_string(owner.member)] == day(player.now);
}

/// [player or friend]: Returns who has looked after this shop today. In the player's own shop, helpers whom the
/// player has thanked are left out.
Answer carers(Player& player, const Json::Value& data) {
  const Neighbour* owner = neighbourOfUser(smallNumber(data[0]));
  Json::Value rows = list();
  for (const Neighbour& helper : helpers())
    if (owner ? owner != &helper : !isThanked(helper, player))
      rows.append(list(std::to_string(helper.member), helper.user, photoOf(helper.member, player)));
  if (owner && hasCaredFor(*owner, player))
    rows.append(list(std::to_string(player.member()), player.id(), photoOf(player.member(), player)));
  return {.data = rows};
}

/// [player, friend, "1" at a cabinet]: The player looks after a friend's shop and gets a reward, once a day for each
/// friend.
Answer care(Player& player, const Json::Value& data) {
  enum { gold = 1, material = 2 };
  const Neighbour* neighbour = neighbourOfUser(smallNumber(data[1]));
  if (!neighbour) throw Refusal(Refusal::wrong, "nobody has that number");
  if (hasCaredFor(*neighbour, player)) throw Refusal(Refusal::wrong, "he has been looked after today");
  const std::string member = std::to_string(neighbour->member);
  player.file["cared"][member] = day(player.now);
  if (player.file["friends"].isMember(member)) player.file["friends"][member]["cared"] = day(player.now);
  const bool isCabinet = smallNumber(data[2]) == 1;
  const int amount = isCabinet ? 1 : 100;
  player.earn(isCabinet ? Money::beautyMaterials : Money::gold, amount);
  return {.data = list(0, list(list(isCabinet ? int{material} : int{gold}, 0, amount))), .sdata = timeOf(player)};
}

/// [player, [[care, 1 for beauty products or 0 for gold]]]: The player thanks the helpers and gets a reward for each.
/// If one of them is refused, there is no reward at all.
Answer thankCarers(Player& player, const Json::Value& data) {
  Json::Value rows = list();
  for (const Json::Value& one : data[1]) {
    const Neighbour* helper = neighbourOfUser(smallNumber(one[0]));
    if (!helper || isThanked(*helper, player)) throw Refusal(Refusal::wrong, "nobody is to be thanked for that");
    player.file["thanked"][std::to_string(helper->user)] = day(player.now);
    const bool isMaterial = smallNumber(one[1]) == 1;
    player.earn(isMaterial ? Money::beautyMaterials : Money::gold, isMaterial ? 1 : 100);
    rows.append(list(one[0], one[1], isMaterial ? 1 : 100));
  }
  return {.data = list(rows)};
}

/// [player, friend]: The player saves a delivery for the friend's cabinet. The game adds the reward itself and saves
/// it later.
Answer revive(Player& player, const Json::Value& data) {
  const Neighbour* neighbour = neighbourOfUser(smallNumber(data[1]));
  if (!neighbour) throw Refusal(Refusal::wrong, "nobody has that number");
  if (isDeliveryRestored(*neighbour, player)) throw Refusal(Refusal::wrong, "it has been brought back already");
  player.file["revived"][std::to_string(neighbour->member)] = day(player.now);
  return {};
}

}  // namespace

Modes careModes() {
  return {{"getcare", carers}, {"setcare", care}, {"getcarereward", thankCarers}, {"revivemtrlshelf", revive}};
}
