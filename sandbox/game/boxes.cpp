#include <algorithm>
#include <array>
#include <random>
#include <utility>
#include <vector>

#include "sandbox/game/Modes.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/Wire.h"

namespace {

constexpr int mostKeys = 99, keysADay = 1;

/// The number of keys that the player can take now: 0 if today's key is taken, or if the player can't hold more.
int keysToTake(const Player& player) {
  const bool isTaken = std::as_const(player.file)["keyTaken"] == day(player.now);
  return isTaken || player.purse(Money::goldKeys) >= mostKeys ? 0 : keysADay;
}

Answer keys(Player& player, const Json::Value&) {
  return {.data = list(keysToTake(player), player.purse(Money::goldKeys), mostKeys)};
}

Answer takeKey(Player& player, const Json::Value&) {
  if (!keysToTake(player)) throw Refusal(Refusal::wrong, "none is left for today");
  player.file["keyTaken"] = day(player.now);
  player.earn(Money::goldKeys, keysADay);
  return {.data = list(keysADay, player.purse(Money::goldKeys), mostKeys)};
}

enum Paid { withKeys = 1, withCash = 2, withCashToo = 3, withGold = 4 };

void payFor(Player& player, const TableRow& box, int how) {
  switch (how) {
    case withKeys: return player.pay({Money::goldKeys, box.number("Price1")});
    case withCash:
    case withCashToo: return player.pay({Money::cash, box.number("Price2")});
    case withGold:
      if (box.number("GoldView") >= 0) return player.pay({Money::gold, box.number("Price3")});
  }
  throw Refusal(Refusal::wrong, "the box doesn't open for that");
}

enum Prize { aPieceOfFurniture = 1, aGarment = 2, someGold = 5, someExperience = 6, aLicence = 7 };

bool isConsolation(const TableRow* item) {
  return item->number("ItemType") == someGold || item->number("ItemType") == someExperience;
}

/// The prizes that this player can get from the box. Licences that the player owns are left out.
std::vector<const TableRow*> inside(const Player& player, const TableRow& box) {
  std::vector<const TableRow*> inside;
  for (const TableRow& item : player.tables.rows("BoxItems"))
    if (item.number("BoxID") == box.number("BoxID") && item.number("ItemLevel") <= player.level() &&
        !(item.number("ItemType") == aLicence && player.owned("licences", item.number("Type1"))))
      inside.push_back(&item);
  return inside;
}

/// Draws one of the prizes. Rare and unique ones are less likely than the others.
const TableRow& drawn(const std::vector<const TableRow*>& inside) {
  static std::mt19937 chance{std::random_device{}()};
  std::vector<double> weights;
  for (const TableRow* item : inside) weights.push_back(std::array{6, 3, 1}.at(item->number("Mark")));
  return *inside[std::discrete_distribution<size_t>(weights.begin(), weights.end())(chance)];
}

void give(Player& player, const TableRow& item) {
  const int what = item.number("Type1");
  switch (item.number("ItemType")) {
    case aPieceOfFurniture: return player.add("furniture", what);
    case aGarment: return player.addClothes(what, item.number("Type2"));
    case someGold: return player.earn(Money::gold, what);
    case someExperience: return player.learn(what);
    case aLicence: return player.add("licences", what);
  }
  throw Refusal(Refusal::wrong, "nobody knows what is in that box");
}

/// [player, box, way to pay]
Answer open(Player& player, const Json::Value& data) {
  const TableRow& box = player.tables.row("BoxList", "BoxID", smallNumber(data[1]));
  const int how = smallNumber(data[2]);
  payFor(player, box, how);
  auto prizes = inside(player, box);
  if (std::ranges::all_of(prizes, isConsolation)) throw Refusal(Refusal::boxError, "he owns all that is in it");
  if (how == withCash || how == withCashToo) std::erase_if(prizes, isConsolation);
  const TableRow& item = drawn(prizes);
  give(player, item);
  return {.data = list(item.number("ItemType"), item.number("Type1"), item.number("Type2"))};
}

}  // namespace

Modes boxModes() { return {{"getgoldkey", keys}, {"setgoldkey", takeKey}, {"addmagicbox", open}}; }
