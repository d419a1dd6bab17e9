#include <strings.h>

#include "sandbox/game/Modes.h"
#include "sandbox/game/Neighbours.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/Wire.h"
#include "src/app/FurnitureKind.h"

namespace {

/// Returns 1 if the player hasn't paid for anything this month yet. The first payment of a month brings a bonus.
Answer monthSale(Player& player, const Json::Value&) {
  return {.data = list(player.file["monthPaid"] == day(player.now).substr(0, 4) ? 0 : 1)};
}

/// Returns today's offer, which is 1 to 3, or 0 if it has been shown already.
Answer daySale(Player& player, const Json::Value&) {
  const std::string today = day(player.now);
  if (player.file["saleShown"] == today) return {.data = list(0)};
  player.file["saleShown"] = today;
  return {.data = list(1 + (today.back() - '0') % 3)};
}

/// Gives the player the cash that friends have sent. Returns the number of presents, and for each one the friend's
/// name and a text for the player.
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

/// Returns the friends who thank for the player's presents: how many there are, and the member number, name and photo
/// of each.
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

/// Returns until when the player can have friends' shops cleaned automatically. If this was never bought, the text is
/// empty. Without a text, the game would keep waiting for it and not offer the service.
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

// The name under which "events" keeps the day of the reward for a review. Coupons are kept under their codes.
constexpr char review[] = "event 1";

/// [player, event, coupon]: Gives the reward for a review or for a coupon, once each. For a review this is cash,
/// which isn't in the reply: the game learns of it with the next totals.
Answer eventReward(Player& player, const Json::Value& data) {
  enum Event { starsGiven = 1, couponTyped = 2 };
  enum Reward { withoutFurniture = 1, withFurniture = 2 };
  const int event = smallNumber(data[1]);
  if (event != starsGiven && (event != couponTyped || strcasecmp(text(data[2]).c_str(), welcomeCoupon) != 0))
    throw Refusal(Refusal::couponUnknown, "no such coupon");
  Json::Value& used = player.file["events"][event == starsGiven ? review : welcomeCoupon];
  if (!used.isNull()) throw Refusal(Refusal::couponUsed, "only once");
  used = day(player.now);
  if (event == starsGiven) {
    player.earn(Money::cash, 5);
    return {.data = list(int{withoutFurniture}), .sdata = timeOf(player)};
  }
  Json::Value rewards = list();
  for (const TableRow& item : player.tables.rows("ShopItems")) {
    if (item.number("kind") != furniture::floorDecoration) continue;
    player.add("furniture", item.number("ObjectNum"));
    rewards.append(item.number("ObjectNum"));
    break;
  }
  return {.data = list(int{withFurniture}, rewards), .sdata = timeOf(player)};
}

/// Returns the day of the reward for a review. If the list is empty, the game asks for a review.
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
