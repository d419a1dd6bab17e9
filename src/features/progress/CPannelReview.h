#pragma once

/// Asks the player to review the game in the phone's app store, for a reward in cash. Called at certain levels until
/// the player has done it.
void onStartReviewPromotion();
