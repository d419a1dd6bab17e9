#include <strings.h>

#include "sandbox/game/Modes.h"
#include "sandbox/game/Neighbours.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/jsonValues.h"
#include "src/app/FurnitureKind.h"

namespace {

/// Returns 1 if the player hasn't paid for anything this month yet. The first payment of a month brings a bonus.
ModeReply getMonthSale(Player& player, const Json::Value&) {
  // The first four digits of a day are its year and month.
  return {.data = list(player.file["monthPaid"] == dayStamp(player.now).substr(0, 4) ? 0 : 1)};
}

/// Returns the number of today's offer, from 1 to 3, or 0 if the player has seen it already.
ModeReply getDailySale(Player& player, const Json::Value&) {
  const std::string today = dayStamp(player.now);
  if (player.file["saleShown"] == today) return {.data = list(0)};
  player.file["saleShown"] = today;
  // The last digit of the date decides which offer it is.
  return {.data = list(1 + (today.back() - '0') % 3)};
}

/// Gives the player the cash that friends have sent. Returns the number of presents, and for each one the friend's
/// name and a text for the player.
ModeReply takePresents(Player& player, const Json::Value&) {
  Json::Value& gifts = player.file["gifts"];
  Json::Value data = list(gifts.size());
  for (const Json::Value& gift : gifts) {
    player.earn(Money::cash, toNumber(gift[1]));
    data.append(gift[0]);
    data.append("캐시 " + toText(gift[1]) + "개");
  }
  gifts = list();
  return {.data = data, .sdata = createTimeData(player)};
}

/// Returns the friends who thank for the player's presents: how many there are, and the member number, name and photo
/// of each.
ModeReply takeThanks(Player& player, const Json::Value&) {
  Json::Value& thankingFriends = player.file["thanks"];
  Json::Value data = list(thankingFriends.size());
  for (const Json::Value& thankingFriend : thankingFriends) {
    data.append(thankingFriend[0]);
    data.append(thankingFriend[1]);
    data.append(photoAddressOf(toNumber(thankingFriend[0]), player));
  }
  thankingFriends = list();
  return {.data = data, .sdata = createTimeData(player)};
}

/// Returns until when the player can have friends' shops cleaned automatically. If this was never bought, the text is
/// empty. Without a text, the game would keep waiting for it and not offer the service.
ModeReply getCleaningEnd(Player& player, const Json::Value&) {
  const Json::Value& until = player.file["cleanedUntil"];
  return {.data = list(until.isString() ? until : "")};
}

/// [player, offer, currency, price, minutes]: Sells the automatic cleaning of friends' shops for a time.
ModeReply buyCleaning(Player& player, const Json::Value& data) {
  const TableRow& offer = player.tables.row("allcleanItem", "no", toSmallNumber(data[1]));
  player.pay({toMoney(offer.number("costtype")), offer.number("cost")});
  player.extendAutomaticCleaning(offer.number("Time"));
  return {.data = list(offer.number("costtype"), player.balance(Money::cash), player.file["cleanedUntil"])};
}

// The name under which "events" keeps the day of the reward for a review. Coupons are kept under their codes.
constexpr char reviewKey[] = "event 1";

/// [player, event, coupon]: Gives the reward for a review or for a coupon, once each. For a review this is cash,
/// which isn't in the reply: the game learns of it with the next totals.
ModeReply rewardEvent(Player& player, const Json::Value& data) {
  enum Event { reviewWritten = 1, couponEntered = 2 };
  enum Reward { withoutFurniture = 1, withFurniture = 2 };
  const int event = toSmallNumber(data[1]);
  if (event != reviewWritten && (event != couponEntered || strcasecmp(toText(data[2]).c_str(), welcomeCoupon) != 0))
    throw Refusal(Refusal::couponUnknown, "no such coupon");
  Json::Value& used = player.file["events"][event == reviewWritten ? reviewKey : welcomeCoupon];
  if (!used.isNull()) throw Refusal(Refusal::couponUsed, "this reward was given already");
  used = dayStamp(player.now);
  if (event == reviewWritten) {
    player.earn(Money::cash, 5);
    return {.data = list(int{withoutFurniture}), .sdata = createTimeData(player)};
  }
  Json::Value rewards = list();
  for (const TableRow& item : player.tables.rows("ShopItems")) {
    if (item.number("kind") != furniture::floorDecoration) continue;
    player.addOwned("furniture", item.number("ObjectNum"));
    rewards.append(item.number("ObjectNum"));
    break;
  }
  return {.data = list(int{withFurniture}, rewards), .sdata = createTimeData(player)};
}

/// Returns the day of the reward for a review. If the list is empty, the game asks for a review.
ModeReply getReviewRewardDay(Player& player, const Json::Value&) {
  const Json::Value& when = player.file["events"][reviewKey];
  return {.data = when.isNull() ? list() : list(when), .sdata = createTimeData(player)};
}

}  // namespace

Modes saleModes() {
  return {
      {"chkfirstpayment", getMonthSale},        {"checkspecialitem", getDailySale},
      {"checkpresentcash", takePresents},       {"checkgivecash", takeThanks},
      {"checkgarbagefinditem", getCleaningEnd}, {"buygarbagefinditem", buyCleaning},
      {"geteventreward", rewardEvent},          {"geteventrewardlist", getReviewRewardDay},
  };
}
