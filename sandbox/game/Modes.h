#pragma once

#include <json/json.h>

#include <string>
#include <unordered_map>

struct Player;

/// What a mode says; the rest of the reply comes with the envelope.
struct Answer {
  Json::Value data = {};
  /// The player's new totals, or the time.
  Json::Value sdata = {};
  /// Members beside those.
  Json::Value more = {};
};

/// `data` is what the request carries under that name; without it, the whole request.
using Mode = Answer (*)(Player& player, const Json::Value& data);
using Modes = std::unordered_map<std::string, Mode>;

Modes accountModes();
Modes shopModes();
Modes licenceModes();
Modes clerkModes();
Modes workModes();
Modes questModes();
Modes friendModes();
Modes guestModes();
Modes careModes();
Modes partTimeModes();
Modes boxModes();
Modes collectionModes();
Modes paymentModes();
Modes saleModes();
Modes namedRequestModes();

/// Everybody can use it, once.
constexpr char welcomeCoupon[] = "WELCOME";

inline Answer fine(Player&, const Json::Value&) { return {}; }
