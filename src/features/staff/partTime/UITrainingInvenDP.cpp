#include "src/features/staff/partTime/UITrainingInvenDP.h"

#include "src/app/paths.h"
#include "src/features/staff/partTime/WorkCountdown.h"
#include "src/features/staff/partTime/jobPicture.h"
#include "src/ui/faces/memberPhoto.h"
#include "src/ui/uiutil.h"

namespace {

constexpr Color violet{126, 62, 150}, teal{20, 132, 118}, brown = textColors::brown;
constexpr float textSize = 9;

}  // namespace

Label* UITrainingInvenDP::createStateLabel() const {
  switch (request_.state) {
    case TrainingRequest::waiting: return new Label("수락 확인 대기 중", fontFile, textSize, teal);
    case TrainingRequest::accepted: return new WorkCountdown(request_.endTime, textSize, teal);
    // The work is over, so there is nothing more to say. The line repeats the name of the job.
    default: return new Label(request_.row->TrainningName, fontFile, textSize, teal);
  }
}

void UITrainingInvenDP::loadSprite() {
  constexpr float textX = 57;
  load("UI_Resources/training_ask_box.xml");
  addMemberPhoto(*this, {7, 7}, request_.memberNo, UserPhotoSprite::width39);
  uiutil::fitText(addText(request_.nickname, 10, brown, {textX, 39.5f}, {0, 0.5f}), 104);
  addText(request_.row->TrainningName, textSize, violet, {textX, 26}, {0, 0.5f});
  Label* state = this->createStateLabel();
  state->setAnchor({0, 0.5f});
  state->setPosition({textX, 12});
  addChild(state);
  addJobPicture(*this, *request_.row, {193, 26}, 0.47f);
}
