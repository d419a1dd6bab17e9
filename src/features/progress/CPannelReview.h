#pragma once

/// Asks for a review in the store. A few levels after the last time, and only who has never given one.
void onStartReviewPromotion();
