#include "sandbox/game/Modes.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/Room.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/Wire.h"

namespace {

/// Whether the month's first payment is still to come, and so worth more.
Answer monthSale(Player& player, const Json::Value&) {
  return {.data = list(player.file["monthPaid"] == day(player.now).substr(0, 4) ? 0 : 1)};
}

/// [offer]: one of three, once a day
Answer daySale(Player& player, const Json::Value&) {
  const std::string today = day(player.now);
  if (player.file["saleShown"] == today) return {.data = list(0)};
  player.file["saleShown"] = today;
  return {.data = list(1 + (today.back() - '0') % 3)};
}

/// Presents of cash from friends: how many, and who gave what.
Answer presents(Player& player, const Json::Value&) {
  Json::Value& gifts = player.file["gifts"];
  Json::Value data = list(gifts.size());
  for (const Json::Value& gift : gifts) {
    player.earn(Money::cash, number(gift[1]));
    data.append(gift[0]);
    data.append(gift[1]);
  }
  gifts = list();
  return {.data = data, .sdata = timeOf(player)};
}

Answer thanks(Player& player, const Json::Value&) { return {.data = list(0), .sdata = timeOf(player)}; }

Answer cleaner(Player& player, const Json::Value&) {
  const Json::Value& until = player.file["cleanedUntil"];
  return {.data = until.isString() ? list(until) : list()};
}

/// [player, offer, money, price, minutes]
Answer hireCleaner(Player& player, const Json::Value& data) {
  const TableRow& offer = player.tables.row("allcleanItem", "no", smallNumber(data[1]));
  const auto money = Money{offer.number("costtype")};
  player.pay(money, offer.number("cost"));
  player.file["cleanedUntil"] = stamp(player.now + std::time_t{offer.number("Time")} * 60);
  return {.data = list(offer.number("costtype"), player.purse(Money::cash), player.file["cleanedUntil"])};
}

/// [player, event, coupon]: each once
Answer eventReward(Player& player, const Json::Value& data) {
  constexpr int somethingToPutUp = 2;
  const std::string coupon = data.size() > 2 ? text(data[2]) : "";
  if (!coupon.empty() && coupon != "WELCOME") throw Refusal(Refusal::couponUnknown, "no such coupon");
  Json::Value& used = player.file["events"][coupon.empty() ? "event " + text(data[1]) : coupon];
  if (!used.isNull()) throw Refusal(Refusal::couponUsed, "only once");
  used = day(player.now);
  Json::Value rewards = list();
  for (const TableRow& item : player.tables.rows("ShopItems")) {
    if (item.number("kind") != onTheFloor) continue;
    player.add("furniture", item.number("ObjectNum"));
    rewards.append(item.number("ObjectNum"));
    break;
  }
  return {.data = list(somethingToPutUp, rewards), .sdata = timeOf(player)};
}

Answer eventsRewarded(Player& player, const Json::Value&) {
  Json::Value all = list();
  for (const Json::Value& when : player.file["events"]) all.append(when);
  return {.data = all, .sdata = timeOf(player)};
}

}  // namespace

Modes saleModes() {
  return {
      {"chkfirstpayment", monthSale},  {"checkspecialitem", daySale},          {"checkpresentcash", presents},
      {"checkgivecash", thanks},       {"checkgarbagefinditem", cleaner},      {"buygarbagefinditem", hireCleaner},
      {"geteventreward", eventReward}, {"geteventrewardlist", eventsRewarded},
  };
}
