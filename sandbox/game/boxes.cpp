#include <algorithm>
#include <array>
#include <random>
#include <utility>
#include <vector>

#include "sandbox/game/Modes.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/jsonValues.h"

namespace {

constexpr int maxKeys = 99, keysPerDay = 1;

/// The number of keys that the player can take now: 0 if today's key is taken, or if the player can't hold more.
int countKeysToTake(const Player& player) {
  const bool isTaken = std::as_const(player.file)["keyTaken"] == dayStamp(player.now);
  return isTaken || player.balance(Money::goldKeys) >= maxKeys ? 0 : keysPerDay;
}

ModeReply getKeys(Player& player, const Json::Value&) {
  return {.data = list(countKeysToTake(player), player.balance(Money::goldKeys), maxKeys)};
}

ModeReply takeKey(Player& player, const Json::Value&) {
  if (!countKeysToTake(player)) throw Refusal(Refusal::invalid, "there is no key to take now");
  player.file["keyTaken"] = dayStamp(player.now);
  player.earn(Money::goldKeys, keysPerDay);
  return {.data = list(keysPerDay, player.balance(Money::goldKeys), maxKeys)};
}

/// How the player pays, with the numbers that the game sends. Two of them mean cash.
enum PaymentMethod { withKeys = 1, withCash = 2, alsoWithCash = 3, withGold = 4 };

void payFor(Player& player, const TableRow& box, int method) {
  switch (method) {
    case withKeys: return player.pay({Money::goldKeys, box.number("Price1")});
    case withCash:
    case alsoWithCash: return player.pay({Money::cash, box.number("Price2")});
    case withGold:
      if (box.number("GoldView") >= 0) return player.pay({Money::gold, box.number("Price3")});
  }
  throw Refusal(Refusal::invalid, "the box can't be paid for in this way");
}

enum PrizeType { furniturePrize = 1, clothesPrize = 2, goldPrize = 5, experiencePrize = 6, licencePrize = 7 };

/// Gold and experience are consolation prizes. Players who pay cash don't get them.
bool isConsolation(const TableRow* item) {
  return item->number("ItemType") == goldPrize || item->number("ItemType") == experiencePrize;
}

/// The prizes that this player can get from the box. Licences that the player owns are left out.
std::vector<const TableRow*> possiblePrizes(const Player& player, const TableRow& box) {
  std::vector<const TableRow*> prizes;
  for (const TableRow& item : player.tables.rows("BoxItems"))
    if (item.number("BoxID") == box.number("BoxID") && item.number("ItemLevel") <= player.level() &&
        !(item.number("ItemType") == licencePrize && player.countOwned("licences", item.number("Type1"))))
      prizes.push_back(&item);
  return prizes;
}

/// Draws one of the prizes. Rare and unique ones are less likely than the others.
const TableRow& drawPrize(const std::vector<const TableRow*>& prizes) {
  static std::mt19937 generator{std::random_device{}()};
  std::vector<double> weights;
  // The column "Mark" is 1 for rare and 2 for unique prizes.
  for (const TableRow* item : prizes) weights.push_back(std::array{6, 3, 1}.at(item->number("Mark")));
  return *prizes[std::discrete_distribution<size_t>(weights.begin(), weights.end())(generator)];
}

void givePrize(Player& player, const TableRow& item) {
  const int value = item.number("Type1");
  switch (item.number("ItemType")) {
    case furniturePrize: return player.addOwned("furniture", value);
    case clothesPrize: return player.addClothes(value, item.number("Type2"));
    case goldPrize: return player.earn(Money::gold, value);
    case experiencePrize: return player.addExperience(value);
    case licencePrize: return player.addOwned("licences", value);
  }
  throw Refusal(Refusal::invalid, "unknown kind of prize");
}

/// [player, box, PaymentMethod]: Opens a box and returns the prize that was in it.
ModeReply openBox(Player& player, const Json::Value& data) {
  const TableRow& box = player.tables.row("BoxList", "BoxID", toSmallNumber(data[1]));
  const int method = toSmallNumber(data[2]);
  payFor(player, box, method);
  auto prizes = possiblePrizes(player, box);
  if (std::ranges::all_of(prizes, isConsolation))
    throw Refusal(Refusal::boxError, "the player owns every prize of this box");
  if (method == withCash || method == alsoWithCash) std::erase_if(prizes, isConsolation);
  const TableRow& item = drawPrize(prizes);
  givePrize(player, item);
  return {.data = list(item.number("ItemType"), item.number("Type1"), item.number("Type2"))};
}

}  // namespace

Modes boxModes() { return {{"getgoldkey", getKeys}, {"setgoldkey", takeKey}, {"addmagicbox", openBox}}; }
