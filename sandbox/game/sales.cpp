#include <strings.h>

#include "sandbox/game/Neighbours.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/RequestHandlers.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/jsonValues.h"
#include "src/app/FurnitureKind.h"

// A comment such as [player, offer] above a function shows the list that the game sends with the request.
namespace {

/// Returns 1 if the player hasn't made a payment with real money this month. The first one brings a bonus.
ReplyContent checkMonthBonus(Player& player, const Json::Value&) {
  // The first four digits of a day are its year and month (YYMM).
  return {.data = list(player.file["monthPaid"] == dayStamp(player.now).substr(0, 4) ? 0 : 1)};
}

/// Returns the number of today's offer, from 1 to 3, and records that the player has seen it. Further calls on the
/// same day return 0.
ReplyContent takeDailyOfferNumber(Player& player, const Json::Value&) {
  const std::string today = dayStamp(player.now);
  if (player.file["saleShown"] == today) return {.data = list(0)};
  player.file["saleShown"] = today;
  // The last digit of the date decides which offer it is.
  return {.data = list(1 + (today.back() - '0') % 3)};
}

/// Gives the player the cash that friends have sent. Returns the number of presents and, for each one, the friend's
/// name and a text with the amount.
ReplyContent takePresents(Player& player, const Json::Value&) {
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

/// Returns the friends who thank the player for presents: how many there are, and the member number, name and photo
/// of each.
ReplyContent takeThanks(Player& player, const Json::Value&) {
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

/// Returns the time until which the player can have friends' shops cleaned automatically. The text is empty if the
/// player has never bought this service. The game waits for the text before it offers the service.
ReplyContent getCleaningEnd(Player& player, const Json::Value&) {
  const Json::Value& end = player.file["cleanedUntil"];
  return {.data = list(end.isString() ? end : "")};
}

/// [player, offer, currency, price, minutes]: Sells the player the automatic cleaning of friends' shops for some
/// time.
ReplyContent buyCleaning(Player& player, const Json::Value& data) {
  const TableRow& offer = player.tables.row("allcleanItem", "no", toSmallNumber(data[1]));
  player.pay({toCurrency(offer.number("costtype")), offer.number("cost")});
  player.extendAutomaticCleaning(offer.number("Time"));
  return {.data = list(offer.number("costtype"), player.balance(Money::cash), player.file["cleanedUntil"])};
}

// The key of the reward for a review of the game. It belongs to "events" in the player's file, which has the day of
// each reward that is given only once. The other keys there are the codes of coupons.
constexpr char reviewKey[] = "event 1";

/// [player, event, coupon]: Gives the reward for writing a review of the game, or for entering a coupon. The player
/// gets each of them once. A review earns cash. The reply doesn't mention it, but the next reply with totals does.
ReplyContent giveEventReward(Player& player, const Json::Value& data) {
  enum Event { reviewWritten = 1, couponEntered = 2 };
  enum Reward { withoutFurniture = 1, withFurniture = 2 };
  const int event = toSmallNumber(data[1]);
  if (event != reviewWritten && (event != couponEntered || strcasecmp(toText(data[2]).c_str(), welcomeCoupon) != 0))
    throw Refusal(Refusal::couponUnknown, "no such coupon");
  Json::Value& rewardDay = player.file["events"][event == reviewWritten ? reviewKey : welcomeCoupon];
  if (!rewardDay.isNull()) throw Refusal(Refusal::couponUsed, "this reward was given already");
  rewardDay = dayStamp(player.now);
  if (event == reviewWritten) {
    constexpr int cashForReview = 5;
    player.earn(Money::cash, cashForReview);
    return {.data = list(int{withoutFurniture}), .sdata = createTimeData(player)};
  }
  // The coupon brings the first floor decoration in the list of all furniture.
  Json::Value rewards = list();
  for (const TableRow& item : player.tables.rows("ShopItems")) {
    if (item.number("kind") != furniture::floorDecoration) continue;
    player.addOwned("furniture", item.number("ObjectNum"));
    rewards.append(item.number("ObjectNum"));
    break;
  }
  return {.data = list(int{withFurniture}, rewards), .sdata = createTimeData(player)};
}

/// Returns the day on which the player got the reward for a review. If there was none, the list is empty, and the
/// game asks for a review.
ReplyContent getReviewRewardDay(Player& player, const Json::Value&) {
  const Json::Value& day = player.file["events"][reviewKey];
  return {.data = day.isNull() ? list() : list(day), .sdata = createTimeData(player)};
}

}  // namespace

RequestHandlers saleHandlers() {
  return {
      {"chkfirstpayment", checkMonthBonus},     {"checkspecialitem", takeDailyOfferNumber},
      {"checkpresentcash", takePresents},       {"checkgivecash", takeThanks},
      {"checkgarbagefinditem", getCleaningEnd}, {"buygarbagefinditem", buyCleaning},
      {"geteventreward", giveEventReward},      {"geteventrewardlist", getReviewRewardDay},
  };
}
