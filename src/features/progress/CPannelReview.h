#pragma once

#include "src/app/NotBuilt.h"
#include "src/data/PlayState.h"
#include "src/ui/ZupBaseLayer.h"

/// Asks for a review in the store.
class CPannelReview : public ZupBaseLayer {
 public:
  static constexpr int sceneTag = inFront::review;

  static CPannelReview* create() {
    notBuilt("CPannelReview::create");
    return nullptr;
  }
};

void onStartReviewPromotion();
