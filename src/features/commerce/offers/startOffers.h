#pragma once

#include <functional>

/// The offers after the start of the game: first the presents for the month's first purchase, then today's sale. They
/// only appear in a quiet moment, and the player can go on playing until then.
namespace startOffers {

/// Asks the server for today's sale, if the player's level is high enough.
void askForSale();
void offerInQuiet(const std::function<void()>& offer);
/// Ends the offers: quests can start now, and the part-time jobs that friends ask for are requested.
void end();

}  // namespace startOffers
