#pragma once

#include <functional>

/// What the start of play offers: what the month's first purchase adds, and then today's sale. Play doesn't wait for
/// them, since each comes in a quiet moment.
namespace startOffers {

/// Today's sale, for those who are far enough.
void askForSale();
void offerInQuiet(const std::function<void()>& offer);
/// Nothing is in the way of quests any more, nor of the part-time jobs that friends ask for.
void end();

}  // namespace startOffers
