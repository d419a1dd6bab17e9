#include "src/features/staff/partTime/PopupNewAlba.h"

#include "src/data/tables/Staff.h"
#include "src/features/staff/partTime/jobPicture.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/PopupXmlOneButton.h"

namespace {

const Screen newJobsScreen({.state = inFront::newJobs, .open = [](const Screen::Arguments& arguments) {
                              PopupNewAlba::announceJobs(arguments[0]);
                            }});

void showJobs(PopupXmlOneButton& popup, const TrainingManager::List& jobs) {
  constexpr float middleX = 140, distance = 124;
  float x = middleX - distance * static_cast<float>(jobs.size() - 1) / 2;
  for (const TrainingData* job : jobs) {
    addJobPicture(popup, *job, {x, 136}, 1.08f);
    popup.addText(job->TrainningName, 12, textColors::brown, {x, 72});
    x += distance;
  }
}

}  // namespace

void PopupNewAlba::announceJobs(int licenceSetNumber) {
  constexpr int maxJobs = 2, cheerSound = 4, zNewSign = 100;
  TrainingManager::List jobs = TrainingManager::getInstance()->getItemBySetNum(licenceSetNumber);
  if (jobs.size() > maxJobs) jobs.resize(maxJobs);
  if (jobs.empty()) return;
  PopupXmlOneButton::open({.script = "UI_Resources/popup_alba_open.xml",
                           .title = {{.position = {140, 224}, .color = {255, 255, 255}},
                                     jobs.size() == 1 ? "새로운 알바 오픈!!" : "새로운 알바 2종 오픈!!",
                                     14},
                           .addContent =
                               [jobs](PopupXmlOneButton& popup) {
                                 popup.showRays();
                                 showJobs(popup, jobs);
                                 popup.createSprite("sp_new", zNewSign);
                               },
                           .sound = cheerSound});
}
