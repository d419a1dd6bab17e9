#include "src/features/staff/partTime/PopupNewAlba.h"

#include "src/data/tables/Staff.h"
#include "src/features/staff/partTime/jobPicture.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/PopupXmlOneButton.h"

namespace {

const Screen newJobsScreen({.state = inFront::newJobs,
                            .open = [](const Screen::Arguments& set) { PopupNewAlba::open(set[0]); }});

void showJobs(PopupXmlOneButton& popup, const TrainingManager::List& jobs) {
  constexpr float middle = 140, gap = 124;
  float x = middle - gap * static_cast<float>(jobs.size() - 1) / 2;
  for (const TrainingData* job : jobs) {
    addJobPicture(popup, *job, {x, 136}, 1.08f);
    popup.addText(job->TrainningName, 12, ink::brown, {x, 72});
    x += gap;
  }
}

}  // namespace

void PopupNewAlba::open(int set) {
  constexpr int mostShown = 2, cheer = 4;
  TrainingManager::List jobs = TrainingManager::getInstance()->getItemBySetNum(set);
  if (jobs.size() > mostShown) jobs.resize(mostShown);
  if (jobs.empty()) return;
  PopupXmlOneButton::open({.kind = inFront::newJobs,
                           .script = "UI_Resources/popup_alba_open.xml",
                           .title = {{.at = {140, 224}, .color = {255, 255, 255}},
                                     jobs.size() == 1 ? "새로운 알바 오픈!!" : "새로운 알바 2종 오픈!!",
                                     14},
                           .addContent =
                               [jobs](PopupXmlOneButton& popup) {
                                 popup.showRays();
                                 showJobs(popup, jobs);
                                 popup.createSprite("sp_new", 100);
                               },
                           .sound = cheer});
}
