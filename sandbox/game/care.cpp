#include "sandbox/game/Modes.h"
#include "sandbox/game/Neighbours.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/Wire.h"

namespace {

/// [player], or the friend whose shop is shown: who has looked after it. Two friends come every day.
Answer carers(Player& player, const Json::Value& data) {
  Json::Value rows = list();
  if (neighbourOfUser(smallNumber(data[0])) || player.file["careRewarded"] == day(player.now)) return {.data = rows};
  for (const Neighbour& neighbour : neighbours().subspan(1, 2))
    rows.append(list(std::to_string(neighbour.member), neighbour.user, photoOf(neighbour.member, player)));
  return {.data = rows};
}

/// [player, friend, "1" at a cabinet]
Answer care(Player& player, const Json::Value& data) {
  enum { gold = 1, material = 2 };
  const Neighbour* neighbour = neighbourOfUser(smallNumber(data[1]));
  if (!neighbour) throw Refusal(Refusal::wrong, "nobody has that number");
  player.file["friends"][std::to_string(neighbour->member)]["cared"] = day(player.now);
  const bool isCabinet = smallNumber(data[2]) == 1;
  const int amount = isCabinet ? 1 : 100;
  player.earn(isCabinet ? Money::beautyMaterials : Money::gold, amount);
  return {.data = list(0, list(list(isCabinet ? int{material} : int{gold}, 0, amount))), .sdata = timeOf(player)};
}

/// [player, [[care, 1 for a material or 0 for gold]]]
Answer thankCarers(Player& player, const Json::Value& data) {
  if (player.file["careRewarded"] == day(player.now)) throw Refusal(Refusal::wrong, "only once a day");
  if (data[1].size() > 2) throw Refusal(Refusal::wrong, "not so many have come");
  Json::Value rows = list();
  for (const Json::Value& one : data[1]) {
    const bool isMaterial = smallNumber(one[1]) == 1;
    player.earn(isMaterial ? Money::beautyMaterials : Money::gold, isMaterial ? 1 : 100);
    rows.append(list(one[0], one[1], isMaterial ? 1 : 100));
  }
  player.file["careRewarded"] = day(player.now);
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
