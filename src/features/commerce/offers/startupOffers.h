#pragma once

#include <functional>

/// The offers after the start of the game: first the presents for the month's first purchase, then today's sale. They
/// only appear in a quiet moment, and the player can go on playing until then.
namespace startupOffers {

/// Asks the server for today's sale, if the player's level is high enough.
void requestDailySale();
/// Calls `openOffer` as soon as the player isn't busy. startQuestsAndJobs() is called at once, so that quests and
/// part-time jobs don't have to wait for the offer.
void queueOffer(const std::function<void()>& openOffer);
/// Lets the quests start, and requests the part-time jobs that friends ask for. Called when the game knows whether
/// there is an offer.
void startQuestsAndJobs();

}  // namespace startupOffers
