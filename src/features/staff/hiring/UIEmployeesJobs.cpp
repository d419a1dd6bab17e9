#include "src/features/staff/hiring/UIEmployeesJobs.h"

#include <algorithm>
#include <utility>

#include "engine/Actions.h"
#include "src/app/Text.h"
#include "src/features/staff/hiring/staffRules.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/uiutil.h"

namespace {

constexpr float secondsUntilHidden = 4;
constexpr char folder[] = "UI_Resources/";

Point buttonPosition(int index) { return {32.f + 52.f * static_cast<float>(index % 2), index < 2 ? 82.f : 36.f}; }

}  // namespace

UIEmployeesJobs::UIEmployeesJobs(int currentJob, ChosenCallback onChosen) : onChosen_(std::move(onChosen)) {
  setScale(1);  // the whole card is already scaled
  Sprite* background = addPicture("job_bubble-hd", folder, {0, 0}, 0);
  background->setAnchor({0, 0});
  setSize(background->size());
  for (int i = 0; i < std::ssize(clerkJobs); ++i) {
    const ClerkJob& job = clerkJobs[i];
    if (job.number == currentJob) {
      buttons_.push_back(addPicture(job.currentJobPicture, folder, buttonPosition(i), 1));
      continue;
    }
    auto* button = new cUIButtonAction(std::string(folder) + job.buttonPicture);
    button->setPosition(buttonPosition(i));
    button->setCallback({this, &UIEmployeesJobs::chooseJob});
    constexpr int lockedOpacity = 120;
    if (!job.isUnlocked()) button->setOpacity(lockedOpacity);
    addButton(button, 1);
    buttons_.push_back(button);
  }
  restartHideTimer();
}

void UIEmployeesJobs::restartHideTimer() {
  stopActions();
  run(actions::sequence({actions::delay(secondsUntilHidden), actions::removeNode()}));
}

void UIEmployeesJobs::chooseJob(ZupSpriteTouch* button) {
  const auto chosen = std::ranges::find(buttons_, button, &Ptr<Sprite>::get);
  if (chosen != buttons_.end()) onChosen_(clerkJobs[chosen - buttons_.begin()]);
}

void UIEmployeesJobs::ShowLimitBallon(const ClerkJob& job) {
  restartHideTimer();
  const bool wasShownForThisJob = balloon_ && balloon_->parent() && balloon_->tag() == job.number;
  if (balloon_) balloon_->removeFromParent();
  if (wasShownForThisJob) return;
  constexpr Color red{213, 21, 66};
  const auto index = std::ranges::find(clerkJobs, job.number, &ClerkJob::number) - clerkJobs.begin();
  balloon_ = addPicture("empolyee_bubble-hd", "UI_Resources/Image_UI_Character/",
                        buttonPosition(static_cast<int>(index)) + Point{0, 26}, 2);
  balloon_->setTag(job.number);
  uiutil::addText(*balloon_, MakeStr("%d 레벨 이상", job.requiredLevel()), 9, red,
                  {balloon_->size().width / 2, balloon_->size().height / 2 + 3});
  balloon_->run(actions::sequence({actions::delay(secondsUntilHidden), actions::removeNode()}));
}
