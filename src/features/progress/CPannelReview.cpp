#include "src/features/progress/CPannelReview.h"

#include "src/app/BuildSettings.h"
#include "src/data/ZupGameData.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/platform/ZupSendDataPlatform.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/PopupXmlTwoButton.h"
#include "src/ui/uiutil.h"

namespace {

const Screen reviewScreen({.state = inFront::reviewRequest, .hud = Screen::asBefore});

/// Opens the game's page in the app store, and requests the reward.
void openReviewPage() {
  constexpr int reviewEvent = 1;
  const std::string& page = player().clientInfo[ZupGameData::storePage];
  const bool isMissing = page.size() < 2;  // it is "0" if the server has sent none
  platform().openUrl(isMissing ? buildSettings().communityPage : page);
  ZupSendData::callEventReward(reviewEvent);
}

void showReviewReward(PopupXmlTwoButton& popup) {
  constexpr Color plum{119, 57, 72};
  popup.addText("별점을 남겨 주시면", 12, plum, {138, 81});
  uiutil::addTextLine(popup, {{"5캐시", {255, 70, 70}}, {"를 드려요!", plum}}, 12, {138, 64},
                      PopupXmlTwoButton::zAboveScript);
}

}  // namespace

void onStartReviewPromotion() {
  PopupXmlTwoButton::open({.kind = inFront::reviewRequest,
                           .script = "UI_Resources/review.xml",
                           .addContent = showReviewReward,
                           .ok = {"별점주기", openReviewPage},
                           .cancel = {"나중에"},
                           .state = inFront::reviewRequest});
}
