#pragma once

/// Asks the player to review the game in the store. Called at certain levels, as long as the player hasn't done so.
void onStartReviewPromotion();
