#include "src/features/staff/partTime/UITrainingDP.h"

#include <algorithm>

#include "src/app/Text.h"
#include "src/app/groupDigits.h"
#include "src/data/ZupSoundManager.h"
#include "src/features/staff/partTime/WorkCountdown.h"
#include "src/features/staff/partTime/ZupSendDataTraining.h"
#include "src/features/staff/partTime/jobPicture.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/faces/memberPhoto.h"
#include "src/ui/uiutil.h"

namespace {

constexpr Color white{255, 255, 255}, violet{126, 62, 150};
constexpr int captionSize = 10;

/// How the card of a job looks in each state.
struct CardStyle {
  JobOffer::State state;
  const char* script;
  const char* background = nullptr;  // a picture that replaces the script's background
  const char* statusText = "";
};
constexpr CardStyle cardStyles[] = {
    {JobOffer::lastRequestFinished, "UI_Resources/training_box2.xml"},
    {JobOffer::unavailable, "UI_Resources/training_box1.xml"},
    {JobOffer::canBeRegistered, "UI_Resources/training_box3.xml"},
    {JobOffer::registered, "UI_Resources/training_box2.xml", nullptr, "알바 요청 없음"},
    {JobOffer::askedFor, "UI_Resources/training_box4.xml"},
    {JobOffer::inFriendsShop, "UI_Resources/training_box3.xml"},
    {JobOffer::beingDone, "UI_Resources/training_box2.xml", "UI_Resources/trainning-bg.png"},
};

const CardStyle& cardStyleFor(JobOffer::State state) {
  return *std::ranges::find(cardStyles, state, &CardStyle::state);
}

}  // namespace

void UITrainingDP::createControl(const SpriteResource& element) {
  const std::string& id = element.id;
  if (id == "bg_box") {
    Sprite* background = createSprite(id);
    if (const char* otherPicture = cardStyleFor(offer_.state).background; background && otherPicture)
      background->setFile(otherPicture);
  } else if (id.starts_with("skill")) {
    if (id.back() - '0' <= offer_.grade) createSprite(id);  // one star for each grade
  } else if (id == "gold_s" || id == "xp_s") {
    const bool paysGold = offer_.job->RewardType == 0;  // otherwise the job pays experience
    if ((id == "gold_s") == paysGold) createSprite(id);
  } else if (id == "btn_yes") {
    addButton(id, {this, &UITrainingDP::accept}, "수락하기", captionSize);
  } else if (id == "btn_no") {
    addButton(id, {this, &UITrainingDP::refuse}, "거절하기", captionSize);
  } else if (id == "btn_action" && offer_.canBeAskedFor) {
    addButton(id, {this, &UITrainingDP::onCallFn}, "알바요청", captionSize);
  } else if (id == "btn_action" && offer_.state == JobOffer::canBeRegistered) {
    if (Node* button = addButton(id, {this, &UITrainingDP::onCallFn})) addPrice(*button);
  }
}

void UITrainingDP::accept() { answerRequest(ZupSendDataTraining::callDataTrainingAccept); }
void UITrainingDP::refuse() { answerRequest(ZupSendDataTraining::callDataTrainingRefuse); }

void UITrainingDP::answerRequest(void (*send)(int askerId, const std::string& requestId)) {
  playEffect(ZupSoundManager::click);
  send(offer_.request->userId, offer_.request->id);
}

void UITrainingDP::loadSprite() {
  constexpr Point namePosition{60, 206.5f};
  constexpr int maxJobNumber = 1000;  // higher numbers are mistakes in the table
  if (offer_.job->TrainningNum > maxJobNumber) {
    addText("error", 10, white, namePosition);
    return;
  }
  load(cardStyleFor(offer_.state).script);
  addText(offer_.job->TrainningName, 10, white, namePosition);
  addJobPicture(*this, *offer_.job, {60, 147}, 1, 1);
  addJobDetails();
  if (offer_.workerMemberNo != 0) addWorker();
  addStatus();
}

void UITrainingDP::addJobDetails() {
  constexpr float left = 12, right = 108, gradeY = 90, timeY = 73, rewardY = 56;
  const auto addFact = [&](const char* caption, const std::string& value, float y) {
    addText(caption, 9, violet, {left, y}, {0, 0.5f});
    addText(value, 9, textColors::brown, {right, y}, {1, 0.5f});
  };
  addFact("알바등급", "", gradeY);
  addFact("소요시간", MakeStr("%d 시간", offer_.job->Time), timeY);
  addFact("보상", groupDigits(payOf(*offer_.job, offer_.grade)), rewardY);
}

void UITrainingDP::addPrice(Node& button) {
  constexpr float iconHeight = 13;
  const Price price{offer_.job->Pricetype, offer_.job->Price};
  const float middleY = button.size().height / 2 + 1;
  uiutil::addText(button, "알바등록", 9, textColors::caption, {10, middleY}, {0, 0.5f});
  Sprite* icon = uiutil::addPicture(button, price.icon(), "UI_Resources/", {60, middleY});
  if (icon) icon->setScale(iconHeight / icon->size().height);
  uiutil::addText(button, price.text(), 10, textColors::caption, {69, middleY}, {0, 0.5f});
}

void UITrainingDP::addWorker() {
  constexpr Point framePosition{72, 103};
  Sprite* photo = createMemberPhoto(offer_.workerMemberNo, UserPhotoSprite::width39, offer_.workerPicture);
  if (!photo) return;
  Sprite* frame = addPicture("photo", "UI_Resources/Image_PartTime/", framePosition);
  if (frame) frame->setAnchor({0, 0});
  photo->setPosition(framePosition + Point{3, 4});
  addChild(photo, zAboveScript);
}

std::string UITrainingDP::statusText() const {
  if (offer_.state != JobOffer::inFriendsShop) return cardStyleFor(offer_.state).statusText;
  if (offer_.hasPlayerAsked) return "알바를 요청했어요";
  if (offer_.workerMemberNo != 0) return "다른 친구가 일하는 중";
  return offer_.canBeAskedFor ? "" : "지금은 요청할 수 없어요";
}

void UITrainingDP::addStatus() {
  constexpr Point textPosition{60, 23};
  if (offer_.state != JobOffer::beingDone) {
    addText(statusText(), 9, white, textPosition);
    return;
  }
  auto* countdown = new WorkCountdown(offer_.request->endTime, 10, white);
  countdown->setPosition(textPosition);
  addChild(countdown, zAboveScript);
}
