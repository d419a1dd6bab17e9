#pragma once

/// Asks the player to review the game in the phone's app store. Called at certain levels until the player has done
/// so.
void onStartReviewPromotion();
