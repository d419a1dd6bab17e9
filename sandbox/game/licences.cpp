#include <algorithm>

#include "sandbox/game/Modes.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/Wire.h"

namespace {

Answer licences(Player& player, const Json::Value&) { return {.data = player.owned("licences")}; }
Answer materials(Player& player, const Json::Value&) { return {.data = player.owned("materials")}; }

bool owns(const Player& player, const TableRow& licence) {
  return player.owned("licences", licence.number("LicenseNum")) > 0;
}

/// The experience that comes with a licence. It isn't in the reply, because the game reads it from its own table.
int experienceOf(const TableRow& licence) { return std::max(licence.number("fExp"), 0); }

/// Whether the player owns a licence of this group. Nobody can own more than one.
bool ownsOneOf(const Player& player, int group) {
  return std::ranges::any_of(player.tables.rows("license"), [&](const TableRow& licence) {
    return licence.number("Group") == group && owns(player, licence);
  });
}

/// Whether the player owns all licences of a set. Special sets list groups instead; a licence of each group is
/// enough.
bool isComplete(const Player& player, const TableRow& set) {
  return std::ranges::all_of(set.numbers("License"), [&](int number) {
    return set.number("Special") ? ownsOneOf(player, number) : player.owned("licences", number) > 0;
  });
}

/// Returns the sets that have become complete with this licence.
Json::Value setsCompletedBy(const Player& player, const TableRow& licence) {
  Json::Value sets = list();
  for (const TableRow& set : player.tables.rows("license_set")) {
    const int number = licence.number(set.number("Special") ? "Group" : "LicenseNum");
    if (std::ranges::count(set.numbers("License"), number) && isComplete(player, set))
      sets.append(list(set.number("SetNum")));
  }
  return sets;
}

/// [player, licence, 0]
Answer learn(Player& player, const Json::Value& data) {
  const int which = smallNumber(data[1]);
  const TableRow& licence = player.tables.row("license", "LicenseNum", which);
  if (player.owned("licences", which)) throw Refusal(Refusal::wrong, "he has learnt that already");
  if (licence.number("IcType") || licence.number("Level") > player.level())
    throw Refusal(Refusal::wrong, "he cannot learn that yet");
  const int group = licence.number("Group");
  if (group > 0 && ownsOneOf(player, group)) throw Refusal(Refusal::wrong, "he has learnt another of its group");
  const Price price =
      priceIn(moneyOf(licence.number("LicenseCostType")), licence, {"LicenseCostGold", "LicenseCostCash"});
  player.pay(price);
  player.add("licences", which);
  return {.data = list(price.in(Money::gold), price.in(Money::cash), setsCompletedBy(player, licence)),
          .sdata = player.totals({"gold", "cash"})};
}

/// Licences of the two highest grades can't be improved.
bool canGetBetter(const Player& player, const TableRow& licence) {
  const int level = player.owned("licences", licence.number("LicenseNum"));
  return level > 0 && level < licence.number("IcMaxLicenseNum") && licence.number("IcType") <= 1;
}

/// [player, licence]: Improves a licence. This costs hearts and one of each of its materials.
Answer improve(Player& player, const Json::Value& data) {
  const int which = smallNumber(data[1]);
  const TableRow& licence = player.tables.row("license", "LicenseNum", which);
  if (!canGetBetter(player, licence)) throw Refusal(Refusal::wrong, "it cannot get better");
  const int level = player.owned("licences", which), highest = licence.number("IcMaxLicenseNum");
  player.pay({Money::hearts, licence.number("IcType") + 1});
  Json::Value used = list();
  for (const int material : licence.numbers("mtrl")) {
    player.add("materials", material, -1);
    used.append(list(material, 1));
  }
  player.add("licences", which);
  // When a licence has reached its highest level, the player gets the next licence that grows from it.
  const int next = licence.number("NewLicense");
  const bool isMastered = level + 1 == highest && next > 0 && !player.owned("licences", next);
  const TableRow* opened = isMastered ? &player.tables.row("license", "LicenseNum", next) : nullptr;
  if (opened) player.add("licences", next);
  player.learn(experienceOf(opened ? *opened : licence));
  return {.data = list(level + 1, used, opened ? 1 : 0, 0, opened ? next : -1,
                       opened ? setsCompletedBy(player, *opened) : list()),
          .sdata = player.totals({"heart"})};
}

/// [player, [[material, 1, how]]]: If `how` is 1, the player has found the material in the shop. Otherwise the player
/// buys it for cash.
Answer takeMaterials(Player& player, const Json::Value& data) {
  constexpr int pickedUp = 1;
  int64_t cash = 0;
  for (const Json::Value& unit : data[1]) {
    const TableRow& material = player.tables.row("licenseMTRL", "mtrlNum", smallNumber(unit[0]));
    player.add("materials", material.number("mtrlNum"));
    if (smallNumber(unit[2]) == pickedUp) continue;
    const Price price{Money::cash, material.number("mtrlCash")};
    player.pay(price);
    cash += price.amount;
  }
  return {.data = list(0, cash), .sdata = player.totals({"gold", "cash"})};
}

/// [player, set]: Gives the reward for a complete set, once.
Answer rewardSet(Player& player, const Json::Value& data) {
  const TableRow& set = player.tables.row("license_set", "SetNum", smallNumber(data[1]));
  Json::Value& rewarded = player.file["setsRewarded"];
  if (!isComplete(player, set) || std::ranges::count(rewarded, Json::Value(set.number("SetNum"))))
    throw Refusal(Refusal::wrong, "the set earns nothing now");
  rewarded.append(set.number("SetNum"));
  const int furniture = set.number("RewardFurniture"), licence = set.number("Rwdlicense");
  if (furniture > 0) player.add("furniture", furniture);
  if (licence > 0 && !player.owned("licences", licence)) {
    player.add("licences", licence);
    player.learn(experienceOf(player.tables.row("license", "LicenseNum", licence)));
  }
  return {.data = list(std::max(furniture, 0))};
}

Answer rewardedSets(Player& player, const Json::Value&) { return {.data = player.file["setsRewarded"]}; }

bool isRewardOfASet(const Player& player, int licence) {
  return player.tables.find("license_set", "Rwdlicense", licence);
}

/// [player, set]: Gives a second reward for a set, once: a legend (the highest grade of licences) that isn't the
/// reward of any set and that the player's level allows. Returns 0 if there is none.
Answer rewardExtra(Player& player, const Json::Value& data) {
  constexpr int legend = 3;
  const Json::Value set = smallNumber(data[1]);
  Json::Value& extras = player.file["setsRewardedExtra"];
  if (!std::ranges::count(player.file["setsRewarded"], set)) throw Refusal(Refusal::wrong, "no reward came before");
  if (std::ranges::count(extras, set)) return {.data = list(0)};
  extras.append(set);
  for (const TableRow& licence : player.tables.rows("license")) {
    const int which = licence.number("LicenseNum");
    if (licence.number("IcType") != legend || owns(player, licence) || isRewardOfASet(player, which)) continue;
    if (licence.number("Level") > player.level()) continue;
    player.add("licences", which);
    return {.data = list(which)};
  }
  return {.data = list(0)};
}

/// Returns the materials that the player will find in the shop first: those that are missing to improve a licence. If
/// nothing is missing, these are the materials of the first licence that can be improved.
Answer nextDrops(Player& player, const Json::Value&) {
  Json::Value again = list();
  for (const TableRow& licence : player.tables.rows("license")) {
    if (!canGetBetter(player, licence)) continue;
    Json::Value all = list(), lacking = list();
    for (const int material : licence.numbers("mtrl")) {
      all.append(material);
      if (!player.owned("materials", material)) lacking.append(material);
    }
    if (!lacking.empty()) return {.data = lacking};
    if (again.empty()) again = all;
  }
  return {.data = again};
}

}  // namespace

Modes licenceModes() {
  return {
      {"licensemy", licences},
      {"licenselearn", learn},
      {"licenselevelup", improve},
      {"licensematerialmy", materials},
      {"licensematerialbuy", takeMaterials},
      {"baselicensematerial", nextDrops},
      {"setreward", rewardSet},
      {"setrewardextra", rewardExtra},
      {"rewardsetlist", rewardedSets},
  };
}
