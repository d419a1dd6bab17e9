#pragma once

/// What a start brings once a day, for those who play on past midnight or come back in the morning: the daily bonus
/// and the offers that follow it, the golden key, thanks for those who helped, and friends who can be visited, looked
/// after and written to again.
void beginDay();
