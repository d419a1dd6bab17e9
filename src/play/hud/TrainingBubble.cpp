#include "src/play/hud/TrainingBubble.h"

#include <algorithm>

#include "engine/Chance.h"
#include "engine/Clock.h"
#include "engine/Timers.h"
#include "engine/Touches.h"
#include "src/app/koreanParticle.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/inventories/TrainingInven.h"
#include "src/data/inventories/workRequests.h"
#include "src/play/hud/HudParts.h"
#include "src/ui/cUIButton.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/faces/memberPhoto.h"
#include "src/ui/shortenName.h"
#include "src/ui/uiutil.h"

namespace {

/// The state of a refused request until the server removes it from the list.
constexpr int refusedState = 9;

/// Returns one of the requests that the player hasn't answered yet, chosen at random. Null if there are none.
const TrainingRequest* pickNewRequest() {
  auto requests = TrainingInven::getInstance()->getReceiveRequestList();
  std::erase_if(requests, [](const auto* request) { return request->state != TrainingRequest::waiting; });
  return requests.empty() ? nullptr : requests[chance::randomNumber() % requests.size()];
}

/// Writes a line that consists of two parts. If the line is too long for the bubble, both parts become smaller.
void addLine(Node& bubble, const std::string& firstPart, const std::string& secondPart, float y, Color color) {
  constexpr float textX = 61, margin = 10;
  constexpr int fontSize = 9;
  Label* firstLabel = uiutil::addText(bubble, firstPart, fontSize, color, {textX, y}, {0, 0});
  Label* secondLabel = uiutil::addText(bubble, secondPart, fontSize, color, {textX, y}, {0, 0});
  const float availableWidth = bubble.size().width - textX - margin;
  const float scale = std::min(1.f, availableWidth / (firstLabel->size().width + secondLabel->size().width));
  firstLabel->setScale(scale);
  secondLabel->setScale(scale);
  secondLabel->setPosition({textX + firstLabel->size().width * scale, y});
}

}  // namespace

void TrainingBubble::onEnter() { timers::callEvery(timers::eachFrame, {this, &TrainingBubble::poll}); }

void TrainingBubble::showTrainingPopup() {
  PlayState& playState = PlayState::current();
  if (playState.isVisitingFriend || playState.isJobRequestShown) return;
  constexpr float secondsToNextTry = 1;
  const bool isRoomForIt = playState.isShopInFront() && !isHudMenuOpen() && !playState.isFurnishingShop &&
                           !parent()->childByTag(inFront::visitAlarm);
  if (!isRoomForIt) return timers::callAfter(secondsToNextTry, {this, &TrainingBubble::showTrainingPopup});
  const TrainingRequest* request = pickNewRequest();
  if (!request) return;
  constexpr int requestSound = 549;
  playEffect(requestSound);
  playState.isJobRequestShown = true;
  showRequest(*request);
}

void TrainingBubble::showRequest(const TrainingRequest& request) {
  requestId_ = request.id;
  Sprite* bubble = uiutil::addPicture(*this, "bubble_trainig", "UI_Resources/", {230, 2});
  bubble->setAnchor({0, 0});
  addLine(*bubble, shortenNameBeforeTitle(request.nickname), "님이", 50, {255, 219, 108});
  const std::string& job = request.row->TrainningName;
  addLine(*bubble, job, koreanParticle(job, "을", "를") + " 요청했어요!", 40, {240, 189, 144});
  addMemberPhoto(*bubble, {10.5f, 14.5f}, request.memberNo, UserPhotoSprite::width42, request.picture);
  const auto addButton = [&](const char* caption, Point buttonPosition, void (TrainingBubble::*onTapped)()) {
    auto* button = new cUIButtonAction("UI_Resources/btn_s", caption, 11, {64, 44, 13});
    button->setPosition(buttonPosition);
    button->setCallback({this, onTapped});
    bubble->addChild(button);
    return button;
  };
  acceptButton_ = addButton("수락", {87, 25}, &TrainingBubble::onBtnTrainingAccept);
  rejectButton_ = addButton("거절", {144, 25}, &TrainingBubble::onBtnTrainingReject);
  constexpr double reactionSeconds = 0.6;
  tapsAcceptedFrom_ = gameClock::now() + reactionSeconds;
  // If the player is tapping repeatedly, this short time isn't enough. Then the bubble ignores taps until he pauses.
  touches::ignoreHastyTapsOn(*bubble);
}

/// Hides the bubble while something is in front of the shop. Otherwise the bubble would cover the buttons there.
void TrainingBubble::poll() {
  const bool isShopUncovered = PlayState::current().isShopInFront() && !PlayState::current().isFurnishingShop;
  setVisible(isShopUncovered);
  if (!acceptButton_) return;
  // The bubble opens by itself, so a tap just after that was meant for the shop.
  if (gameClock::now() < tapsAcceptedFrom_) acceptButton_->setUnselected(), rejectButton_->setUnselected();
  // isSelected() also calls the callback of a tapped button.
  else if (isShopUncovered && !rejectButton_->isSelected()) acceptButton_->isSelected();
}

void TrainingBubble::HideTrainingPopup() {
  PlayState& playState = PlayState::current();
  if (!playState.isJobRequestShown) return;
  playState.isJobRequestShown = playState.isFriendAskingForJob = false;
  player().secondsSinceJobPoll = 0;  // the wait before the game asks for new requests begins again
  acceptButton_ = rejectButton_ = nullptr;
  removeAllChildren();
}

TrainingRequest* TrainingBubble::closeAndGetRequest() {
  playEffect(ZupSoundManager::click);
  HideTrainingPopup();
  return TrainingInven::getInstance()->getReceiveRequestTrainingNum(requestId_);
}

void TrainingBubble::onBtnTrainingAccept() {
  TrainingRequest* request = closeAndGetRequest();
  if (!request) return;
  request->state = TrainingRequest::accepted;
  ZupSendDataTraining::callDataTrainingAccept(request->userId, request->id);
}

void TrainingBubble::onBtnTrainingReject() {
  TrainingRequest* request = closeAndGetRequest();
  if (!request) return;
  request->state = refusedState;
  ZupSendDataTraining::callDataTrainingRefuse(request->userId, request->id);
}
