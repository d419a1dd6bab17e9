#pragma once

#include <functional>
#include <vector>

#include "src/ui/UIBase.h"

struct ClerkJob;

/// A bubble over a clerk's card, in which the player chooses a job for the clerk. If the player does nothing, it
/// disappears after some seconds.
///
///   addChild(new UIEmployeesJobs(clerk.job, [this](const ClerkJob& job) { changeJob(job); }));
class UIEmployeesJobs : public UIBase {
 public:
  using ChosenCallback = std::function<void(const ClerkJob& job)>;

  /// `current` is the clerk's job now. It is highlighted and can't be chosen.
  UIEmployeesJobs(int current, ChosenCallback onChosen);

  /// Shows a balloon over a job with the level that the player needs for it. Another call for the same job hides the
  /// balloon.
  void ShowLimitBallon(const ClerkJob& job);

 private:
  void chooseJob(ZupSpriteTouch* button);
  void restartHideTimer();

  const ChosenCallback onChosen_;
  std::vector<Ptr<Sprite>> buttons_;  // in the order of `clerkJobs`
  Ptr<Sprite> balloon_;
};
