#include <utility>

#include "sandbox/game/Modes.h"
#include "sandbox/game/Neighbours.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/Wire.h"

namespace {

/// Two friends come to everybody every day. Their care is known by their number.
std::span<const Neighbour> helpers() { return neighbours().subspan(1, 2); }

bool isThanked(const Neighbour& helper, const Player& player) {
  return std::as_const(player.file)["thanked"][std::to_string(helper.user)] == day(player.now);
}

bool hasCaredFor(const Neighbour& owner, const Player& player) {
  return std::as_const(player.file)["cared"][std::to_string(owner.member)] == day(player.now);
}

/// [player], or the friend whose shop is shown: who has looked after it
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

/// [player, friend, "1" at a cabinet]: once a day for each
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

/// [player, [[care, 1 for a material or 0 for gold]]]: all of them or none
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

/// [player, friend]: brings back what his cabinet had sent away. The game pays the player by what it saves.
Answer revive(Player& player, const Json::Value& data) {
  const Neighbour* neighbour = neighbourOfUser(smallNumber(data[1]));
  if (!neighbour) throw Refusal(Refusal::wrong, "nobody has that number");
  if (isRevived(*neighbour, player)) throw Refusal(Refusal::wrong, "it has been brought back already");
  player.file["revived"][std::to_string(neighbour->member)] = day(player.now);
  return {};
}

}  // namespace

Modes careModes() {
  return {{"getcare", carers}, {"setcare", care}, {"getcarereward", thankCarers}, {"revivemtrlshelf", revive}};
}
