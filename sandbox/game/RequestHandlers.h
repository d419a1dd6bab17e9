#pragma once

#include <json/json.h>

#include <string>
#include <unordered_map>

struct Player;

/// What the server answers to a request. GameServer makes the whole reply from it.
struct ReplyContent {
  Json::Value data = {};
  /// The player's new totals, such as gold and cash, or the current time.
  Json::Value sdata = {};
  /// Further members of the reply, next to "data" and "sdata".
  Json::Value extraMembers = {};
};

/// A function that carries out one kind of request. `data` is the request's member "data", or the whole request if it
/// has none. If `data` is a list, the comment above the function shows its elements in brackets: [player, member]. An
/// element without a use is shown as "-".
using RequestHandler = ReplyContent (*)(Player& player, const Json::Value& data);
/// The functions for the requests, by the name of the request, such as "licenselearn".
using RequestHandlers = std::unordered_map<std::string, RequestHandler>;

// Each of these returns the functions of one theme, which are in a file of their own.
RequestHandlers accountHandlers();
RequestHandlers shopHandlers();
RequestHandlers licenceHandlers();
RequestHandlers clerkHandlers();
RequestHandlers workHandlers();
RequestHandlers questHandlers();
RequestHandlers friendHandlers();
RequestHandlers visitorHandlers();
RequestHandlers careHandlers();
RequestHandlers partTimeHandlers();
RequestHandlers boxHandlers();
RequestHandlers collectionHandlers();
RequestHandlers paymentHandlers();
RequestHandlers saleHandlers();
RequestHandlers handlersWithNamedValues();  // for requests without "data"

/// The reply to "init" gives the game this number, and the game repeats it in every request as "db".
constexpr int databaseNumber = 1;

/// A coupon code that every player can use once.
constexpr char welcomeCoupon[] = "WELCOME";

/// For requests that change nothing on this server.
inline ReplyContent doNothing(Player&, const Json::Value&) { return {}; }
