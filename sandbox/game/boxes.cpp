#include <algorithm>
#include <array>
#include <random>
#include <utility>
#include <vector>

#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/RequestHandlers.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/jsonValues.h"

// A comment such as [player, box] above a function shows the list that the game sends with the request.
namespace {

// Gold keys open mystery boxes. Players who have fewer than `maxKeys` get `keysPerDay` for free every day.
constexpr int maxKeys = 99, keysPerDay = 1;

int countAvailableKeys(const Player& player) {
  // Without as_const, reading a missing value would add it to the player's file.
  const bool isTaken = std::as_const(player.file)["keyTaken"] == dayStamp(player.now);
  return isTaken || player.balance(Money::goldKeys) >= maxKeys ? 0 : keysPerDay;
}

/// Returns [keys that the player can take now, keys that the player has, `maxKeys`].
ReplyContent getKeys(Player& player, const Json::Value&) {
  return {.data = list(countAvailableKeys(player), player.balance(Money::goldKeys), maxKeys)};
}

/// Gives the player today's gold keys.
ReplyContent takeKey(Player& player, const Json::Value&) {
  if (!countAvailableKeys(player)) throw Refusal(Refusal::invalid, "there is no key to take now");
  player.file["keyTaken"] = dayStamp(player.now);
  player.earn(Money::goldKeys, keysPerDay);
  return {.data = list(keysPerDay, player.balance(Money::goldKeys), maxKeys)};
}

/// How the player pays for a box. Both 2 and 3 mean cash; the game sends 3.
enum PaymentMethod { withKeys = 1, withCash = 2, otherNumberForCash = 3, withGold = 4 };

/// Lets the player pay for a box. Its columns Price1, Price2 and Price3 are the prices in gold keys, cash and gold.
void payFor(Player& player, const TableRow& box, int method) {
  switch (method) {
    case withKeys: return player.pay({Money::goldKeys, box.number("Price1")});
    case withCash:
    case otherNumberForCash: return player.pay({Money::cash, box.number("Price2")});
    case withGold:
      // GoldView is -1 for boxes that aren't sold for gold.
      if (box.number("GoldView") >= 0) return player.pay({Money::gold, box.number("Price3")});
  }
  throw Refusal(Refusal::invalid, "the box can't be paid for in this way");
}

enum PrizeType { furniturePrize = 1, clothesPrize = 2, goldPrize = 5, experiencePrize = 6, licencePrize = 7 };

/// Whether a prize is only gold or experience. Players who pay with cash don't get such consolation prizes.
bool isConsolation(const TableRow* prize) {
  return prize->number("ItemType") == goldPrize || prize->number("ItemType") == experiencePrize;
}

/// The prizes that this player can get from the box. Licences that the player owns are left out.
std::vector<const TableRow*> possiblePrizes(const Player& player, const TableRow& box) {
  std::vector<const TableRow*> prizes;
  for (const TableRow& prize : player.tables.rows("BoxItems"))
    if (prize.number("BoxID") == box.number("BoxID") && prize.number("ItemLevel") <= player.level() &&
        !(prize.number("ItemType") == licencePrize && player.countOwned("licences", prize.number("Type1"))))
      prizes.push_back(&prize);
  return prizes;
}

/// Draws one of the prizes. Rare and unique ones are less likely than the others.
const TableRow& drawPrize(const std::vector<const TableRow*>& prizes) {
  static std::mt19937 generator{std::random_device{}()};
  std::vector<double> weights;
  // The column "Mark" is 0 for ordinary, 1 for rare and 2 for unique prizes.
  for (const TableRow* prize : prizes) weights.push_back(std::array{6, 3, 1}.at(prize->number("Mark")));
  return *prizes[std::discrete_distribution<size_t>(weights.begin(), weights.end())(generator)];
}

/// Gives the player a prize. The column Type1 is the amount of gold or experience, or the number of the furniture or
/// licence. For clothes, Type1 is the part of the body, and Type2 the item for this part.
void givePrize(Player& player, const TableRow& prize) {
  const int amountOrNumber = prize.number("Type1");
  switch (prize.number("ItemType")) {
    case furniturePrize: return player.addOwned("furniture", amountOrNumber);
    case clothesPrize: return player.addClothes(amountOrNumber, prize.number("Type2"));
    case goldPrize: return player.earn(Money::gold, amountOrNumber);
    case experiencePrize: return player.addExperience(amountOrNumber);
    case licencePrize: return player.addOwned("licences", amountOrNumber);
  }
  throw Refusal(Refusal::invalid, "unknown kind of prize");
}

/// [player, box, PaymentMethod]: Opens a box and returns the prize that was in it.
ReplyContent openBox(Player& player, const Json::Value& data) {
  const TableRow& box = player.tables.row("BoxList", "BoxID", toSmallNumber(data[1]));
  const int method = toSmallNumber(data[2]);
  payFor(player, box, method);
  auto prizes = possiblePrizes(player, box);
  // If only consolation prizes are left, the box can't be opened. The refusal also undoes the payment.
  if (std::ranges::all_of(prizes, isConsolation))
    throw Refusal(Refusal::noPrizeLeft, "the player owns every prize of this box");
  if (method == withCash || method == otherNumberForCash) std::erase_if(prizes, isConsolation);
  const TableRow& prize = drawPrize(prizes);
  givePrize(player, prize);
  return {.data = list(prize.number("ItemType"), prize.number("Type1"), prize.number("Type2"))};
}

}  // namespace

RequestHandlers boxHandlers() { return {{"getgoldkey", getKeys}, {"setgoldkey", takeKey}, {"addmagicbox", openBox}}; }
