#pragma once

#include <functional>
#include <vector>

#include "src/ui/UIBase.h"

struct ClerkJob;

/// The jobs that a clerk can be given, over his card. It goes by itself when the player does nothing with it:
///
///   addChild(new UIEmployeesJobs(clerk.job, [this](const ClerkJob& job) { changeJob(job); }));
class UIEmployeesJobs : public UIBase {
 public:
  using Chosen = std::function<void(const ClerkJob& job)>;

  /// The one he has is lit, and can't be chosen.
  UIEmployeesJobs(int current, Chosen chosen);

  /// Says over the job from which level on it can be had. Asked again for the same, it hides that.
  void ShowLimitBallon(const ClerkJob& job);

 private:
  void choose(ZupSpriteTouch* button);
  void stayAwhile();

  const Chosen chosen_;
  std::vector<Ptr<Sprite>> buttons_;  // in the order of the jobs
  Ptr<Sprite> balloon_;
};
