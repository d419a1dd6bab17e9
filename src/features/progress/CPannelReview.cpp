#include "src/features/progress/CPannelReview.h"

#include "src/data/ZupGameData.h"
#include "src/ui/Screen.h"

void onStartReviewPromotion() {
  if (Screen::show<CPannelReview>()) player().isReviewPromptDue = false;
}
