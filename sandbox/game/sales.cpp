#include <strings.h>

#include "sandbox/game/Modes.h"
#include "sandbox/game/Neighbours.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/Wire.h"
#include "src/app/FurnitureKind.h"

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

/// Presents of cash from friends: how many, and who gave what, in words that the game shows as they are.
Answer presents(Player& player, const Json::Value&) {
  Json::Value& gifts = player.file["gifts"];
  Json::Value data = list(gifts.size());
  for (const Json::Value& gift : gifts) {
    player.earn(Money::cash, number(gift[1]));
    data.append(gift[0]);
    data.append("캐시 " + text(gift[1]) + "개");
  }
  gifts = list();
  return {.data = data, .sdata = timeOf(player)};
}

/// Who thanks for the player's presents: how many, and the number, name and photo of each.
Answer thanks(Player& player, const Json::Value&) {
  Json::Value& friends = player.file["thanks"];
  Json::Value data = list(friends.size());
  for (const Json::Value& one : friends) {
    data.append(one[0]);
    data.append(one[1]);
    data.append(photoOf(number(one[0]), player));
  }
  friends = list();
  return {.data = data, .sdata = timeOf(player)};
}

/// Until when the shop cleans itself. Without a text the game would wait for it, and offer nothing.
Answer cleaner(Player& player, const Json::Value&) {
  const Json::Value& until = player.file["cleanedUntil"];
  return {.data = list(until.isString() ? until : "")};
}

/// [player, offer, money, price, minutes]
Answer hireCleaner(Player& player, const Json::Value& data) {
  const TableRow& offer = player.tables.row("allcleanItem", "no", smallNumber(data[1]));
  player.pay({moneyOf(offer.number("costtype")), offer.number("cost")});
  player.keepClean(offer.number("Time"));
  return {.data = list(offer.number("costtype"), player.purse(Money::cash), player.file["cleanedUntil"])};
}

// Under this name stands when the player was thanked for his stars; under the others, when he used a coupon.
constexpr char review[] = "event 1";

/// [player, event, coupon]: each once. A review pays cash, which the game sees in its next totals.
Answer eventReward(Player& player, const Json::Value& data) {
  enum Event { starsGiven = 1, couponTyped = 2 };
  enum Reward { nothingToPutUp = 1, somethingToPutUp = 2 };
  const int event = smallNumber(data[1]);
  if (event != starsGiven && (event != couponTyped || strcasecmp(text(data[2]).c_str(), welcomeCoupon) != 0))
    throw Refusal(Refusal::couponUnknown, "no such coupon");
  Json::Value& used = player.file["events"][event == starsGiven ? review : welcomeCoupon];
  if (!used.isNull()) throw Refusal(Refusal::couponUsed, "only once");
  used = day(player.now);
  if (event == starsGiven) {
    player.earn(Money::cash, 5);
    return {.data = list(int{nothingToPutUp}), .sdata = timeOf(player)};
  }
  Json::Value rewards = list();
  for (const TableRow& item : player.tables.rows("ShopItems")) {
    if (item.number("kind") != furniture::floorDecoration) continue;
    player.add("furniture", item.number("ObjectNum"));
    rewards.append(item.number("ObjectNum"));
    break;
  }
  return {.data = list(int{somethingToPutUp}, rewards), .sdata = timeOf(player)};
}

/// Where this is empty the game asks for a review.
Answer eventsRewarded(Player& player, const Json::Value&) {
  const Json::Value& when = player.file["events"][review];
  return {.data = when.isNull() ? list() : list(when), .sdata = timeOf(player)};
}

}  // namespace

Modes saleModes() {
  return {
      {"chkfirstpayment", monthSale},  {"checkspecialitem", daySale},          {"checkpresentcash", presents},
      {"checkgivecash", thanks},       {"checkgarbagefinditem", cleaner},      {"buygarbagefinditem", hireCleaner},
      {"geteventreward", eventReward}, {"geteventrewardlist", eventsRewarded},
  };
}
