#include "src/features/staff/partTime/PopupTrainingLevelUp.h"

#include <algorithm>

#include "src/app/Text.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/inventories/TrainingInven.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/Notices.h"
#include "src/features/staff/partTime/PopupTrainingStart.h"
#include "src/features/staff/partTime/ZupSendDataTraining.h"
#include "src/features/staff/partTime/jobPicture.h"
#include "src/play/hud/QuestGuide.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/messages/PopupXmlTwoButton.h"
#include "src/ui/messages/popups.h"

namespace {

constexpr TextPlace title{.position = {140, 224}, .color = {255, 255, 255}};
constexpr Color wine{140, 39, 63};

const Screen betterJobScreen({.state = inFront::betterJob, .open = [](const Screen::Arguments& arguments) {
                                PopupTrainingLevelUp::announceBetterPay(arguments[0]);
                              }});

template <class Popup>
void showGrade(Popup& popup, int grade) {
  for (int star = 1; star <= std::min(grade, InvenTrainingInfo::bestGrade); ++star)
    popup.createSprite("sp_start_" + std::to_string(star));
}

/// Points the tutorial's arrow at the button that closes the licence screen, because the tutorial goes on in the
/// shop. After the tutorial, no arrow appears.
void pointArrowAtCloseButton() {
  constexpr int atCloseButton = 1;
  QuestBook::getInstance()->setArrowStep(atCloseButton);
  QuestGuide::getInstance()->SetArrowPosition();
}

}  // namespace

void PopupTrainingLevelUp::announceBetterPay(int jobNumber) {
  const InvenTrainingInfo* job = TrainingInven::getInstance()->get(jobNumber);
  // A player whose level is too low for the menu of part-time jobs doesn't know about them yet.
  if (!job || player().getM_level() < SubMenuCapData::getInstance()->training) return;
  // Pop-ups in front of the licence screen don't matter here.
  const bool isLicenceScreenOpen = popups::stateBehindAllPopups() == inFront::licences;
  PopupXmlOneButton::open({.script = "UI_Resources/popup_alba_upgrade.xml",
                           .title = {title, "알바 등급이 상승했습니다!", 13},
                           .message = {{.position = {140, 193}}, "알바 완료시 보상이 증가해요.", 11},
                           .addContent =
                               [job = *job](PopupXmlOneButton& popup) {
                                 popup.showRays();
                                 addJobPicture(popup, *job.row, {140, 140});
                                 showGrade(popup, job.grade);
                                 popup.addText(job.row->TrainningName, 12, textColors::brown, {140, 61});
                               },
                           .onOk =
                               [isLicenceScreenOpen] {
                                 if (isLicenceScreenOpen) pointArrowAtCloseButton();
                               },
                           .sound = ZupSoundManager::reward});
}

void PopupTrainingLevelUp::askToDoJob(const InvenTrainingInfo& job) {
  PopupXmlTwoButton::open({.script = "UI_Resources/popup_L8.xml",
                           .title = {title, "친구에게 알바를 요청 하시겠어요?", 13},
                           .message = {{.position = {140, 77}}, job.row->TrainningName, 12},
                           .addContent =
                               [job](PopupXmlTwoButton& popup) {
                                 addJobPicture(popup, *job.row, {140, 153}, 0.95f);
                                 showGrade(popup, job.grade);
                                 popup.addText(MakeStr("소요시간 %d시간", job.row->Time), 12, wine, {140, 59});
                               },
                           .ok = {"확인", [job] {
                                    ZupSendDataTraining::callDataTrainingOrder(job);
                                    PopupTrainingStart::open(*job.row);
                                  }}});
}
