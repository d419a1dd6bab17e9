#include <random>

#include "sandbox/game/Modes.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/Wire.h"

namespace {

constexpr int mostKeys = 99, keysADay = 1;

Answer keys(Player& player, const Json::Value&) {
  const bool isTaken = player.file["keyTaken"] == day(player.now);
  return {.data = list(isTaken ? 0 : keysADay, player.purse(Money::goldKeys), mostKeys)};
}

Answer takeKey(Player& player, const Json::Value&) {
  if (player.file["keyTaken"] == day(player.now)) throw Refusal(Refusal::wrong, "only once a day");
  player.file["keyTaken"] = day(player.now);
  if (player.purse(Money::goldKeys) < mostKeys) player.earn(Money::goldKeys, keysADay);
  return {.data = list(keysADay, player.purse(Money::goldKeys), mostKeys)};
}

void payFor(Player& player, const TableRow& box, int how) {
  enum { keys = 1, cash = 2, cashToo = 3, gold = 4 };
  switch (how) {
    case keys: return player.pay({Money::goldKeys, box.number("Price1")});
    case cash:
    case cashToo: return player.pay({Money::cash, box.number("Price2")});
    case gold:
      if (box.number("GoldView") >= 0 && box.number("Price3")) return player.pay({Money::gold, box.number("Price3")});
  }
  throw Refusal(Refusal::boxError, "the box doesn't open for that");
}

/// [player, box, how he pays]
Answer open(Player& player, const Json::Value& data) {
  enum BoxType { licences = 1, furniture = 2, clothes = 3 };
  enum Prize { aFurniture = 1, aPiece = 2, someExperience = 6, aLicence = 7 };
  const TableRow& box = player.tables.row("BoxList", "BoxID", smallNumber(data[1]));
  payFor(player, box, smallNumber(data[2]));
  std::vector<const TableRow*> inside;
  for (const TableRow& item : player.tables.rows("BoxItems"))
    if (item.number("BoxID") == box.number("BoxID") && item.number("BoxType") == box.number("BoxType") &&
        item.number("ItemLevel") <= player.level())
      inside.push_back(&item);
  if (inside.empty()) throw Refusal(Refusal::boxError, "the box is empty");
  static std::random_device chance;
  const TableRow& item = *inside[chance() % inside.size()];
  const int what = item.number("Type1"), extra = item.number("Type2");
  switch (box.number("BoxType")) {
    case furniture: player.add("furniture", what); return {.data = list(int{aFurniture}, what, extra)};
    case clothes: player.addClothes(what, extra); return {.data = list(int{aPiece}, what, extra)};
    case licences:
      if (player.owned("licences", what)) {
        player.learn(item.number("Reward1"));
        return {.data = list(int{someExperience}, item.number("Reward1"), 0)};
      }
      player.add("licences", what);
      return {.data = list(int{aLicence}, what, extra)};
  }
  throw Refusal(Refusal::boxError, "nobody knows what is in that box");
}

}  // namespace

Modes boxModes() { return {{"getgoldkey", keys}, {"setgoldkey", takeKey}, {"addmagicbox", open}}; }
