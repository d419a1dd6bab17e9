#include <algorithm>

#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/RequestHandlers.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/jsonValues.h"

// A licence allows clerks to offer a service. Players learn licences and then improve them, level by level.
//
// The table of licences has these columns: "IcType" is the grade, from 0 to 3. Only licences of grade 0 can be
// learnt; the others are rewards. "IcMaxLicenseNum" is the highest level of the licence. "fExp" is the experience for
// each new level. The first reward for a set of licences can be a licence, which brings this experience, too.
//
// A comment such as [player, licence] above a function shows the list that the game sends with the request. An
// element without a use is shown as "-".
namespace {

ReplyContent listLicences(Player& player, const Json::Value&) { return {.data = player.listOwned("licences")}; }
ReplyContent listMaterials(Player& player, const Json::Value&) { return {.data = player.listOwned("materials")}; }

bool owns(const Player& player, const TableRow& licence) {
  return player.countOwned("licences", licence.number("LicenseNum")) > 0;
}

/// The experience in the column "fExp". Replies don't contain it, because the game has the same table.
int experienceOf(const TableRow& licence) { return std::max(licence.number("fExp"), 0); }

/// Whether the player owns a licence of this group. Players can learn only one licence of each group.
bool ownsLicenceOfGroup(const Player& player, int group) {
  return std::ranges::any_of(player.tables.rows("license"), [&](const TableRow& licence) {
    return licence.number("Group") == group && owns(player, licence);
  });
}

/// Whether the player owns all licences of a set. Special sets consist of groups of licences; then one licence of
/// each group is enough.
bool isComplete(const Player& player, const TableRow& set) {
  return std::ranges::all_of(set.numbers("License"), [&](int number) {
    return set.number("Special") ? ownsLicenceOfGroup(player, number) : player.countOwned("licences", number) > 0;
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

/// [player, licence, -]: The player learns a licence. Returns [gold, cash, sets]: the price in gold or cash, and the
/// sets that this licence has completed.
ReplyContent learnLicence(Player& player, const Json::Value& data) {
  const int licenceNumber = toSmallNumber(data[1]);
  const TableRow& licence = player.tables.row("license", "LicenseNum", licenceNumber);
  if (player.countOwned("licences", licenceNumber))
    throw Refusal(Refusal::invalid, "the player has this licence already");
  if (licence.number("IcType") || licence.number("Level") > player.level())
    throw Refusal(Refusal::invalid, "this licence can't be learnt, or not at this level");
  const int group = licence.number("Group");
  if (group > 0 && ownsLicenceOfGroup(player, group))
    throw Refusal(Refusal::invalid, "the player has another licence of this group");
  const Price price = priceOf(licence, "LicenseCostType", {"LicenseCostGold", "LicenseCostCash"});
  player.pay(price);
  player.addOwned("licences", licenceNumber);
  return {.data = list(price.amountIn(Money::gold), price.amountIn(Money::cash), setsCompletedBy(player, licence)),
          .sdata = player.totals({"gold", "cash"})};
}

/// Whether the player can improve the licence, which raises its level. Only licences of the grades 0 and 1 can be
/// improved.
bool canLevelUp(const Player& player, const TableRow& licence) {
  const int level = player.countOwned("licences", licence.number("LicenseNum"));  // the count is the licence's level
  return level > 0 && level < licence.number("IcMaxLicenseNum") && licence.number("IcType") <= 1;
}

/// [player, licence]: Improves a licence. This costs hearts and one of each of its materials.
ReplyContent levelUpLicence(Player& player, const Json::Value& data) {
  const int licenceNumber = toSmallNumber(data[1]);
  const TableRow& licence = player.tables.row("license", "LicenseNum", licenceNumber);
  if (!canLevelUp(player, licence)) throw Refusal(Refusal::invalid, "this licence can't be levelled up");
  const int level = player.countOwned("licences", licenceNumber), highestLevel = licence.number("IcMaxLicenseNum");
  player.pay({Money::hearts, licence.number("IcType") + 1});
  Json::Value usedMaterials = list();
  for (const int material : licence.numbers("mtrl")) {
    player.addOwned("materials", material, -1);
    usedMaterials.append(list(material, 1));
  }
  player.addOwned("licences", licenceNumber);
  // At the highest level, the player also gets the licence that the table names as the next one ("NewLicense"), and
  // keeps the old one.
  const int newLicenceNumber = licence.number("NewLicense");
  const bool getsNewLicence =
      level + 1 == highestLevel && newLicenceNumber > 0 && !player.countOwned("licences", newLicenceNumber);
  const TableRow* newLicence =
      getsNewLicence ? &player.tables.row("license", "LicenseNum", newLicenceNumber) : nullptr;
  if (newLicence) player.addOwned("licences", newLicenceNumber);
  player.addExperience(experienceOf(newLicence ? *newLicence : licence));
  // [new level, used materials, 1 if there is a new licence, extra experience, new licence or -1, completed sets]
  return {.data = list(level + 1, usedMaterials, newLicence ? 1 : 0, 0, newLicence ? newLicenceNumber : -1,
                       newLicence ? setsCompletedBy(player, *newLicence) : list()),
          .sdata = player.totals({"heart"})};
}

/// [player, [[material, -, source]]]: Adds materials to improve licences. If `source` is 1, the player has found the
/// material in the shop. Otherwise the player buys it for cash.
ReplyContent addOrBuyMaterials(Player& player, const Json::Value& data) {
  constexpr int foundInShop = 1;
  int64_t cash = 0;
  for (const Json::Value& entry : data[1]) {
    const TableRow& material = player.tables.row("licenseMTRL", "mtrlNum", toSmallNumber(entry[0]));
    player.addOwned("materials", material.number("mtrlNum"));
    if (toSmallNumber(entry[2]) == foundInShop) continue;
    const Price price{Money::cash, material.number("mtrlCash")};
    player.pay(price);
    cash += price.amount;
  }
  // [gold, cash] that the player has paid
  return {.data = list(0, cash), .sdata = player.totals({"gold", "cash"})};
}

/// [player, set]: Gives the reward for a set of licences that the player owns completely, once.
ReplyContent rewardSet(Player& player, const Json::Value& data) {
  const TableRow& set = player.tables.row("license_set", "SetNum", toSmallNumber(data[1]));
  Json::Value& rewarded = player.file["setsRewarded"];
  if (!isComplete(player, set) || std::ranges::count(rewarded, Json::Value(set.number("SetNum"))))
    throw Refusal(Refusal::invalid, "the set is incomplete or already rewarded");
  rewarded.append(set.number("SetNum"));
  const int furniture = set.number("RewardFurniture"), licence = set.number("Rwdlicense");
  if (furniture > 0) player.addOwned("furniture", furniture);
  if (licence > 0 && !player.countOwned("licences", licence)) {
    player.addOwned("licences", licence);
    player.addExperience(experienceOf(player.tables.row("license", "LicenseNum", licence)));
  }
  return {.data = list(std::max(furniture, 0))};
}

ReplyContent listRewardedSets(Player& player, const Json::Value&) { return {.data = player.file["setsRewarded"]}; }

bool isRewardOfASet(const Player& player, int licence) {
  return player.tables.find("license_set", "Rwdlicense", licence);
}

/// [player, set]: Gives a second reward for a complete set, once. It is a licence of the highest grade, a legend.
/// Legends that are the first reward of a set, or that need a higher level, are left out. Returns the licence, or 0
/// if there is none.
ReplyContent giveSecondSetReward(Player& player, const Json::Value& data) {
  constexpr int legend = 3;
  const Json::Value set = toSmallNumber(data[1]);
  Json::Value& setsWithSecondReward = player.file["setsRewardedExtra"];
  if (!std::ranges::count(player.file["setsRewarded"], set))
    throw Refusal(Refusal::invalid, "the set's first reward wasn't given yet");
  if (std::ranges::count(setsWithSecondReward, set)) return {.data = list(0)};
  setsWithSecondReward.append(set);
  for (const TableRow& licence : player.tables.rows("license")) {
    const int licenceNumber = licence.number("LicenseNum");
    if (licence.number("IcType") != legend || owns(player, licence) || isRewardOfASet(player, licenceNumber))
      continue;
    if (licence.number("Level") > player.level()) continue;
    player.addOwned("licences", licenceNumber);
    return {.data = list(licenceNumber)};
  }
  return {.data = list(0)};
}

/// Returns the materials that the player will find in the shop next: those that the player still needs to improve a
/// licence. If nothing is missing, returns the materials of the first licence that can be improved.
ReplyContent listNextDrops(Player& player, const Json::Value&) {
  Json::Value firstNeeded = list();
  for (const TableRow& licence : player.tables.rows("license")) {
    if (!canLevelUp(player, licence)) continue;
    Json::Value needed = list(), missing = list();
    for (const int material : licence.numbers("mtrl")) {
      needed.append(material);
      if (!player.countOwned("materials", material)) missing.append(material);
    }
    if (!missing.empty()) return {.data = missing};
    if (firstNeeded.empty()) firstNeeded = needed;
  }
  return {.data = firstNeeded};
}

}  // namespace

RequestHandlers licenceHandlers() {
  return {
      {"licensemy", listLicences},
      {"licenselearn", learnLicence},
      {"licenselevelup", levelUpLicence},
      {"licensematerialmy", listMaterials},
      {"licensematerialbuy", addOrBuyMaterials},
      {"baselicensematerial", listNextDrops},
      {"setreward", rewardSet},
      {"setrewardextra", giveSecondSetReward},
      {"rewardsetlist", listRewardedSets},
  };
}
