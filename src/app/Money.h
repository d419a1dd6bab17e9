#pragma once

/// The currencies, and other things that the player collects or pays with. The server and the tables use the same
/// numbers for the first four.
enum class Money {
  nothing = 0,     // for things that are free
  gold = 1,        // earned in the shop
  cash = 2,        // mostly bought with real money
  hearts = 3,      // earned by visiting friends and by having visitors
  beautyProducts,  // used up by the services in the shop
  goldKeys,        // open mystery boxes
};
