#pragma once

/// What the start of play offers comes one after the other: what the month's first purchase adds, today's sale, and
/// at last the part-time jobs that friends ask for. However a step ends, closed, bought or never answered, it calls
/// for the next one.
namespace startOffers {

/// Today's sale, for those who are far enough.
void askForSale();
void end();

}  // namespace startOffers
