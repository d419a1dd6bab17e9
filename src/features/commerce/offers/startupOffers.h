#pragma once

#include <functional>

/// The offers after the start of the game: first the presents for the month's first purchase, then today's sale. They
/// only appear in a quiet moment, and the player can go on playing until then.
namespace startupOffers {

/// Asks the server for today's sale, if the player's level is high enough.
void requestDailySale();
/// Calls `offer`, which opens a pop-up, as soon as the player isn't busy. endOffers() is called at once, so that
/// quests and part-time jobs don't have to wait for the pop-up.
void queueOffer(const std::function<void()>& offer);
/// Ends the offers: quests can start now, and the part-time jobs that friends ask for are requested.
void endOffers();

}  // namespace startupOffers
