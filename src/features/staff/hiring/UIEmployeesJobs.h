#pragma once

#include <functional>
#include <vector>

#include "src/ui/UIBase.h"

struct ClerkJob;

/// A bubble over a clerk's card, in which the player chooses a job for the clerk. The bubble disappears if the player
/// does nothing for some seconds.
///
///   addChild(new UIEmployeesJobs(clerk.job, [this](const ClerkJob& job) { changeJob(job); }));
class UIEmployeesJobs : public UIBase {
 public:
  using ChosenCallback = std::function<void(const ClerkJob& job)>;

  /// `currentJob` is the job that the clerk has now (a people::Job). It is highlighted and can't be chosen.
  UIEmployeesJobs(int currentJob, ChosenCallback onChosen);

  /// Shows a balloon over a job's button. It says which level the player needs for the job. Another call for the same
  /// job hides the balloon.
  void ShowLimitBallon(const ClerkJob& job);

 private:
  void chooseJob(ZupSpriteTouch* button);
  void restartHideTimer();

  const ChosenCallback onChosen_;
  std::vector<Ptr<Sprite>> buttons_;  // in the order of `clerkJobs`
  Ptr<Sprite> balloon_;
};
