#include <algorithm>
#include <sstream>
#include <utility>

#include "sandbox/game/Neighbours.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/RequestHandlers.h"
#include "sandbox/game/jsonValues.h"
#include "src/app/WingOffers.h"

// These requests have no list "data": their values are named members of the request. The member "return" of each
// reply is "OK" or names an error.
namespace {

ReplyContent okReply(Json::Value data = {}, Json::Value extraMembers = {}) {
  extraMembers["return"] = "OK";
  return {.data = std::move(data), .extraMembers = std::move(extraMembers)};
}

/// For requests that change nothing on this server. The game expects "OK" and an empty object as "data".
ReplyContent acceptWithoutEffect(Player&, const Json::Value&) { return okReply(Json::objectValue); }

/// Returns an empty list of the clothes that friends have ordered. Nobody can order any, because this game has no
/// sewing machines.
ReplyContent listOrders(Player& player, const Json::Value& request) {
  Json::Value extraMembers;
  extraMembers["CallType"] = toText(request["CallType"]);
  extraMembers["servertime"] = timeStamp(player.now);
  return okReply(list(), extraMembers);
}

/// Sells the player wings. "fitem_cd" is the number of the offer (WingOffers.h).
ReplyContent buyWings(Player& player, const Json::Value& request) {
  const auto* wings = std::ranges::find(wingOffers, toSmallNumber(request["fitem_cd"]), &WingOffer::serverNumber);
  if (wings == wingOffers.end()) throw Refusal(Refusal::invalid, "unknown offer of wings");
  if (player.balance(Money::cash) < wings->cashPrice) {
    Json::Value extraMembers;
    extraMembers["return"] = "NOT_ENOUGH_CASH";
    return {.extraMembers = extraMembers};
  }
  player.pay({Money::cash, wings->cashPrice});
  player.extendWings(wings->hours * 60);
  Json::Value data = player.totals({"gold", "cash"});
  data["fitem_cd"] = toText(request["fitem_cd"]);
  return okReply(data);
}

/// Adds one friendship point for each friend whose user id is in the list "receive_ids".
ReplyContent addFriendship(Player& player, const Json::Value& request) {
  Json::Value userIds, rows = list();
  std::istringstream(toText(request["receive_ids"])) >> userIds;
  for (const Json::Value& userId : userIds) {
    const Neighbour* neighbour = findNeighbourByUser(toSmallNumber(userId));
    if (!neighbour || !player.file["friends"].isMember(std::to_string(neighbour->memberNumber))) continue;
    Json::Value& friendship = player.file["friends"][std::to_string(neighbour->memberNumber)]["friendship"];
    friendship = friendship.asInt() + 1;
    rows.append(list(neighbour->userId, friendship));
  }
  return okReply(rows);
}

ReplyContent changeNickname(Player& player, const Json::Value& request) {
  player.file["name"] = toText(request["nickname"]);
  return okReply();
}

/// Returns the player's name and totals, and whether there is an event notice.
ReplyContent getPlayerInfo(Player& player, const Json::Value&) {
  const Json::Value& file = std::as_const(player.file);
  const std::string size = toText(file["shopsize"]);
  Json::Value user = player.totals({"gold", "cash", "level", "exp"});
  user["qz_user_id"] = player.id();
  user["nickname"] = file["name"];
  user["gender"] = file["sex"];
  user["before_level"] = player.level();
  user["pop_point"] = file["popularity"];
  user["hsize"] = size + '^' + size;  // such as "10^10"
  Json::Value data;
  data["user"] = user;
  data["sdate"] = timeStamp(player.now);
  // The end of each item that works only for some time. On this server these are only the wings.
  data["bitem"] = list(list(file["wingsUntil"]));
  data["cityno"] = 0;
  // 1 if the game should show its event notice. Players who haven't heard of the coupon yet read about it in the news
  // instead (see getNews()).
  data["eventpromotion"] = file["hasNews"].asBool() && file["knowsCoupon"].asBool() ? 1 : 0;
  return okReply(data);
}

/// Returns the news as rows [0 for a message, 0, 0, title, text, link]. The only news is about the welcome coupon.
/// Each player gets it once.
ReplyContent getNews(Player& player, const Json::Value&) {
  Json::Value rows = list();
  Json::Value& file = player.file;
  if (!file["hasNews"].asBool() || file["knowsCoupon"].asBool()) return okReply(rows);
  file["knowsCoupon"] = true;
  const std::string howToUseCoupon = "캐시상점 → 쿠폰 입력: " + std::string(welcomeCoupon);
  rows.append(list(0, 0, 0, "환영 선물이 기다려요!", howToUseCoupon, ""));
  return okReply(rows);
}

/// Returns an empty guest book. The game gets the real one with the request "getguestbook".
ReplyContent getEmptyGuestBook(Player&, const Json::Value&) {
  Json::Value data;
  data["li"] = list();
  return okReply(data);
}

/// Returns an empty reward for invitations. The game gets the real one with the request "setfriendreward".
ReplyContent getEmptyInviteReward(Player& player, const Json::Value&) {
  Json::Value data = player.totals({"cash"});
  data["pirkocash"] = 0;
  data["pirkoreward"] = 0;
  return okReply(data);
}

/// Returns empty lists of materials for clothes, because this game has no sewing machines.
ReplyContent listClothingMaterials(Player&, const Json::Value&) {
  Json::Value data;
  data["mlist"] = list();
  data["mtoday"] = list(0, 0, 0);
  data["cleancnt"] = 0;
  return okReply(data);
}

}  // namespace

RequestHandlers handlersWithNamedValues() {
  return {
      {"uinfo", getPlayerInfo},
      {"getsystemalert", getNews},
      {"gblist", getEmptyGuestBook},
      {"addpushoption", acceptWithoutEffect},
      {"infodevicetoken", acceptWithoutEffect},
      {"orderlist", listOrders},
      {"purchasefitem", buyWings},
      {"addlikerate", addFriendship},
      {"setusernm", changeNickname},
      {"setpirkoreward", getEmptyInviteReward},
      {"mmylist", listClothingMaterials},
      {"confirmlevelup", acceptWithoutEffect},
      {"saveap", acceptWithoutEffect},
      {"getfslot", acceptWithoutEffect},
      {"hangerlist", acceptWithoutEffect},
      {"vset", acceptWithoutEffect},
      {"orderablelicenses", acceptWithoutEffect},
  };
}
