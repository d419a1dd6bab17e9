#include "src/features/staff/partTime/PopupTrainingStart.h"

#include <algorithm>
#include <cmath>

#include "engine/Label.h"
#include "engine/Timers.h"
#include "src/app/Text.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupRuleData.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/cFriendManager.h"
#include "src/data/tables/Staff.h"
#include "src/features/staff/partTime/jobMessages.h"
#include "src/features/staff/partTime/jobPicture.h"
#include "src/play/callIfOpen.h"
#include "src/play/effects/EffectManager.h"
#include "src/ui/Screen.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/messages/popups.h"
#include "src/ui/shortenName.h"
#include "src/ui/uiutil.h"

namespace {

// The gauge is full after 1.5 seconds.
constexpr float fullProgress = 3, progressPerStep = 0.2f, secondsPerStep = 0.1f;

/// Lets the hearts that the player gets for asking a friend for a job fly to the HUD, where they are counted.
void showEarnedHearts() {
  constexpr Point startPosition{200, 100};
  EffectManager::flyRewardToHud(Reward::hearts, ZupRuleData::sharedData()->care_heart, startPosition);
}

}  // namespace

void PopupTrainingStart::open(const TrainingData& job) {
  constexpr int startSound = 195;
  playEffect(startSound);
  Screen::showPopup(new PopupTrainingStart(job), screenState);
}

PopupTrainingStart::PopupTrainingStart(const TrainingData& job) {
  load("UI_Resources/popup_L9.xml");
  addJobPicture(*this, job, {140, 151});
  const Friend owner = cFriendManager::GetInstance()->GetFriendInfoByMemberNo(player().shownOwnerMemberNo);
  const std::string name = owner ? shortenNameBeforeTitle(owner->strNickName) : "친구";
  uiutil::fitText(addText(name + "님이 알바 요청을 수락하면", 11, textColors::brown, {140, 90}), 252);
  addText(MakeStr("%d시간 뒤 내 샵에서 보상을 받을 수 있어요!", job.Time), 11, textColors::brown, {140, 74});
}

void PopupTrainingStart::createControl(const SpriteResource& element) {
  Sprite* sprite = createSprite(element.id);
  if (element.id != "gage_gift" || !sprite) return;
  gauge_ = sprite;
  gaugeWidth_ = sprite->size().width;
  showGauge();
}

void PopupTrainingStart::onEnter() {
  UIBase::onEnter();
  timers::callEvery(secondsPerStep, {this, &PopupTrainingStart::advanceGauge});
}

void PopupTrainingStart::advanceGauge() {
  progress_ += progressPerStep;
  showGauge();
  if (progress_ > fullProgress) BackToGamePlay();
}

void PopupTrainingStart::showGauge() {
  const float share = std::min(progress_ / fullProgress, 1.f);
  if (gauge_) gauge_->setTextureRect({0, 0, std::floor(gaugeWidth_ * share), gauge_->size().height});
}

void PopupTrainingStart::BackToGamePlay() {
  popups::close(this);
  Screen::close(inFront::partTimeJobs);
  if (hasSucceeded_) showEarnedHearts();
}

void PopupTrainingStart::onRequestSucceeded() {
  if (auto* popup = findScreen<PopupTrainingStart>()) {
    popup->hasSucceeded_ = true;
  } else {
    // When the pop-up closed, the balloon over the shop master was updated. But the request hadn't succeeded yet, so
    // the balloon is updated again.
    PlayState::current().isJobOfferDue = true;
    showEarnedHearts();
  }
}

void PopupTrainingStart::onRequestFailed() {
  if (auto* popup = findScreen<PopupTrainingStart>()) popups::close(popup);
  PopupManager::sharedManager()->pushPopupOneButton(jobMessages::jobRequestFailed);
}
