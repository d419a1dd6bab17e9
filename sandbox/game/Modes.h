#pragma once

#include <json/json.h>

#include <string>
#include <unordered_map>

struct Player;

/// What a ModeHandler returns. GameServer makes the reply from it. A mode is a kind of request, such as
/// "licenselearn".
struct ModeReply {
  Json::Value data = {};
  /// The player's new totals, such as gold and cash, or the time.
  Json::Value sdata = {};
  /// Further members of the reply, next to "data" and "sdata".
  Json::Value extraMembers = {};
};

/// A function that carries out the requests of one mode. `data` is the request's member "data", or the whole request
/// if it has none. If it is a list, the comment above the function shows its elements in brackets: [player, member].
/// In such lists, - stands for an element without a use.
using ModeHandler = ModeReply (*)(Player& player, const Json::Value& data);
using Modes = std::unordered_map<std::string, ModeHandler>;

Modes accountModes();
Modes shopModes();
Modes licenceModes();
Modes clerkModes();
Modes workModes();
Modes questModes();
Modes friendModes();
Modes visitorModes();
Modes careModes();
Modes partTimeModes();
Modes boxModes();
Modes collectionModes();
Modes paymentModes();
Modes saleModes();
Modes modesWithNamedValues();

/// A coupon code that every player can use once.
constexpr char welcomeCoupon[] = "WELCOME";

/// For modes that change nothing on this server.
inline ModeReply doNothing(Player&, const Json::Value&) { return {}; }
