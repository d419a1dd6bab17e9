#include <algorithm>
#include <sstream>
#include <utility>

#include "sandbox/game/Modes.h"
#include "sandbox/game/Neighbours.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/Wire.h"
#include "src/app/WingOffers.h"

// These requests have no "data". Their values are named members of the request. Their replies also have a member
// "return", which is "OK" or names an error.
namespace {

Answer okay(Json::Value data = {}, Json::Value more = {}) {
  more["return"] = "OK";
  return {.data = std::move(data), .more = std::move(more)};
}

Answer accept(Player&, const Json::Value&) { return okay(Json::objectValue); }

Answer orders(Player& player, const Json::Value& request) {
  Json::Value more;
  more["CallType"] = text(request["CallType"]);
  more["servertime"] = stamp(player.now);
  return okay(list(), more);
}

/// Buys wings. "fitem_cd" is the number of the offer, which decides how long they last.
Answer buyWings(Player& player, const Json::Value& request) {
  const auto* wings = std::ranges::find(wingOffers, smallNumber(request["fitem_cd"]), &WingOffer::code);
  if (wings == wingOffers.end()) throw Refusal(Refusal::wrong, "no such wings");
  if (player.purse(Money::cash) < wings->cash) {
    Json::Value more;
    more["return"] = "NOT_ENOUGH_CASH";
    return {.more = more};
  }
  player.pay({Money::cash, wings->cash});
  player.keepWings(wings->hours * 60);
  Json::Value data = player.totals({"gold", "cash"});
  data["fitem_cd"] = text(request["fitem_cd"]);
  return okay(data);
}

/// Adds a point of friendship for each user in the list.
Answer addFriendship(Player& player, const Json::Value& request) {
  Json::Value users, rows = list();
  std::istringstream(text(request["receive_ids"])) >> users;
  for (const Json::Value& user : users) {
    const Neighbour* neighbour = neighbourOfUser(smallNumber(user));
    if (!neighbour || !player.file["friends"].isMember(std::to_string(neighbour->member))) continue;
    Json::Value& friendship = player.file["friends"][std::to_string(neighbour->member)]["friendship"];
    friendship = friendship.asInt() + 1;
    rows.append(list(neighbour->user, friendship));
  }
  return okay(rows);
}

Answer rename(Player& player, const Json::Value& request) {
  player.file["name"] = text(request["nickname"]);
  return okay();
}

/// Returns the player's name and totals, and whether there is news.
Answer owner(Player& player, const Json::Value&) {
  const Json::Value& file = std::as_const(player.file);
  const std::string size = text(file["shopsize"]);
  Json::Value user = player.totals({"gold", "cash", "level", "exp"});
  user["qz_user_id"] = player.id();
  user["nickname"] = file["name"];
  user["gender"] = file["sex"];
  user["before_level"] = player.level();
  user["pop_point"] = file["popularity"];
  user["hsize"] = size + '^' + size;
  Json::Value data;
  data["user"] = user;
  data["sdate"] = stamp(player.now);
  data["bitem"] = list(list(file["wingsUntil"]));
  data["cityno"] = 0;
  // The first time, the news is the coupon, which the game gets from news() instead.
  data["eventpromotion"] = file["hasNews"].asBool() && file["knowsCoupon"].asBool() ? 1 : 0;
  return okay(data);
}

/// Rows [0 for a message, 0, 0, title, text, link]
Answer news(Player& player, const Json::Value&) {
  Json::Value rows = list();
  Json::Value& file = player.file;
  if (!file["hasNews"].asBool() || file["knowsCoupon"].asBool()) return okay(rows);
  file["knowsCoupon"] = true;
  const std::string where = "캐시상점 → 쿠폰 입력: " + std::string(welcomeCoupon);
  rows.append(list(0, 0, 0, "환영 선물이 기다려요!", where, ""));
  return okay(rows);
}

Answer letters(Player&, const Json::Value&) {
  Json::Value data;
  data["li"] = list();
  return okay(data);
}

Answer inviteReward(Player& player, const Json::Value&) {
  Json::Value data = player.totals({"cash"});
  data["pirkocash"] = 0;
  data["pirkoreward"] = 0;
  return okay(data);
}

Answer clothingMaterials(Player&, const Json::Value&) {
  Json::Value data;
  data["mlist"] = list();
  data["mtoday"] = list(0, 0, 0);
  data["cleancnt"] = 0;
  return okay(data);
}

}  // namespace

Modes namedRequestModes() {
  return {
      {"uinfo", owner},
      {"getsystemalert", news},
      {"gblist", letters},
      {"addpushoption", accept},
      {"infodevicetoken", accept},
      {"orderlist", orders},
      {"purchasefitem", buyWings},
      {"addlikerate", addFriendship},
      {"setusernm", rename},
      {"setpirkoreward", inviteReward},
      {"mmylist", clothingMaterials},
      {"confirmlevelup", accept},
      {"saveap", accept},
      {"getfslot", accept},
      {"hangerlist", accept},
      {"vset", accept},
      {"orderablelicenses", accept},
  };
}
