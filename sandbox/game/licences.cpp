#include <algorithm>

#include "sandbox/game/Modes.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/Wire.h"

namespace {

Answer licences(Player& player, const Json::Value&) { return {.data = player.owned("licences")}; }
Answer materials(Player& player, const Json::Value&) { return {.data = player.owned("materials")}; }

bool isComplete(const Player& player, const TableRow& set) {
  return std::ranges::all_of(set.numbers("License"),
                             [&](int licence) { return player.owned("licences", licence) > 0; });
}

/// The sets that this licence was the last one for.
Json::Value setsCompletedBy(const Player& player, int licence) {
  Json::Value sets = list();
  for (const TableRow& set : player.tables.rows("license_set"))
    if (std::ranges::count(set.numbers("License"), licence) && isComplete(player, set))
      sets.append(list(set.number("SetNum")));
  return sets;
}

/// [player, licence, 0]
Answer learn(Player& player, const Json::Value& data) {
  const int which = smallNumber(data[1]);
  const TableRow& licence = player.tables.row("license", "LicenseNum", which);
  if (player.owned("licences", which)) throw Refusal(Refusal::wrong, "he has learnt that already");
  if (licence.number("IcType") || licence.number("Level") > player.level())
    throw Refusal(Refusal::wrong, "he cannot learn that yet");
  const auto money = Money{licence.number("LicenseCostType")};
  const int price = licence.number(money == Money::cash ? "LicenseCostCash" : "LicenseCostGold");
  player.pay(money, price);
  player.add("licences", which);
  return {.data = list(money == Money::cash ? 0 : price, money == Money::cash ? price : 0,
                       setsCompletedBy(player, which)),
          .sdata = player.totals({"gold", "cash"})};
}

/// [player, licence]: takes a piece of each of its materials, and hearts
Answer improve(Player& player, const Json::Value& data) {
  const int which = smallNumber(data[1]);
  const TableRow& licence = player.tables.row("license", "LicenseNum", which);
  const int level = player.owned("licences", which), highest = licence.number("IcMaxLicenseNum");
  const int grade = licence.number("IcType");
  if (level < 1 || level >= highest || grade > 1) throw Refusal(Refusal::wrong, "it cannot get better");
  player.pay(Money::hearts, grade + 1);
  Json::Value used = list();
  for (const int material : licence.numbers("mtrl")) {
    player.add("materials", material, -1);
    used.append(list(material, 1));
  }
  player.add("licences", which);
  // Whoever masters a licence gets the one that grows from it. The game adds the experience by itself.
  int opened = -1;
  const int next = licence.number("NewLicense");
  if (level + 1 == highest && next > 0 && !player.owned("licences", next)) {
    opened = next;
    player.add("licences", next);
  }
  const TableRow* taught = player.tables.find("license", "LicenseNum", opened > 0 ? opened : which);
  player.learn(taught ? std::max(taught->number("fExp"), 0) : 0);
  return {.data = list(level + 1, used, opened > 0 ? 1 : 0, 0, opened, setsCompletedBy(player, opened)),
          .sdata = player.totals({"heart"})};
}

/// [player, [[material, 1, how]]]: 1 picks up what lies in the shop, anything else buys
Answer takeMaterials(Player& player, const Json::Value& data) {
  constexpr int pickedUp = 1;
  int gold = 0, cash = 0;
  for (const Json::Value& unit : data[1]) {
    const TableRow& material = player.tables.row("licenseMTRL", "mtrlNum", smallNumber(unit[0]));
    player.add("materials", material.number("mtrlNum"));
    if (smallNumber(unit[2]) == pickedUp) continue;
    const auto money = Money{material.number("mtrlCostType")};
    const int price = material.number(money == Money::cash ? "mtrlCash" : "mtrlGold");
    player.pay(money, price);
    (money == Money::cash ? cash : gold) += price;
  }
  return {.data = list(gold, cash), .sdata = player.totals({"gold", "cash"})};
}

/// [player, set]: once for each complete set
Answer rewardSet(Player& player, const Json::Value& data) {
  const TableRow& set = player.tables.row("license_set", "SetNum", smallNumber(data[1]));
  Json::Value& rewarded = player.file["setsRewarded"];
  if (!isComplete(player, set) || std::ranges::count(rewarded, Json::Value(set.number("SetNum"))))
    throw Refusal(Refusal::wrong, "the set earns nothing now");
  rewarded.append(set.number("SetNum"));
  const int furniture = set.number("RewardFurniture"), licence = set.number("Rwdlicense");
  if (furniture > 0) player.add("furniture", furniture);
  if (licence > 0 && !player.owned("licences", licence)) player.add("licences", licence);
  return {.data = list(std::max(furniture, 0))};
}

Answer rewardedSets(Player& player, const Json::Value&) { return {.data = player.file["setsRewarded"]}; }
Answer noExtraLicence(Player&, const Json::Value&) { return {.data = list(0)}; }

/// What lies about in the shop first: the materials of a licence that can get better with them.
Answer nextDrops(Player& player, const Json::Value&) {
  Json::Value drops = list();
  for (const TableRow& licence : player.tables.rows("license")) {
    if (!player.owned("licences", licence.number("LicenseNum"))) continue;
    for (const int material : licence.numbers("mtrl")) drops.append(material);
    break;
  }
  return {.data = drops};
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
      {"setrewardextra", noExtraLicence},
      {"rewardsetlist", rewardedSets},
  };
}
