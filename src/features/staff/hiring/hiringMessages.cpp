#include "src/features/staff/hiring/hiringMessages.h"

#include "src/data/inventories/WorkInven.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/Staff.h"
#include "src/features/staff/hiring/ZupSendEmployees.h"
#include "src/play/GameScene.h"
#include "src/play/Prompts.h"
#include "src/play/balloons/CIconCollectingMng.h"
#include "src/play/hud/QuestGuide.h"
#include "src/play/people/ShopPeople.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/messages/PopupXmlTwoButton.h"

namespace {

using namespace plainQuestion;

const XmlMessages scriptMessages({{.kind = hiringMessages::busyForJob,
                                   .script = smallMessage::script,
                                   .title = {smallMessage::largeUpperLine, "일을 모두 끝마친 직원만", 14},
                                   .message = {smallMessage::largeLowerLine, "직책을 변경 할 수 있습니다.", 14}},
                                  {.kind = hiringMessages::busyForLeaving,
                                   .script = smallMessage::script,
                                   .title = {smallMessage::largeUpperLine, "일을 모두 끝마친 직원만", 14},
                                   .message = {smallMessage::largeLowerLine, "해고 할 수 있습니다.", 14}}});

void pointArrow(int step) {
  QuestBook::getInstance()->setArrowStep(step);
  QuestGuide::getInstance()->SetArrowPosition();
}

/// Asks a question, while the tutorial's arrow points at its OK button.
void askWithArrow(const XmlQuestion& question) {
  pointArrow(2);
  PopupXmlTwoButton::open(question);
}
void cancelHiring() { pointArrow(0); }

/// Removes the marks of finished work, before the clerks in the shop are replaced. The marks come back with them.
void removeWorkMarks() {
  WorkInven::getInstance()->BackCollectingWork();
  CIconCollectingMng::sharedMng()->DeleteIconAll();
}

void changeJob(int clerk, int job, int slot) {
  removeWorkMarks();
  if (GameScene* play = ZupUtility::getGameScene()) {
    play->shopPeople()->unscheduleStateBalloon();
    play->prompts()->unschedulePlayerInfo();
  }
  ZupSendEmployees::callDataClerkJobChange(clerk, job, slot);
}

void buy(int npc, int slot) {
  removeWorkMarks();
  if (const NpcData* clerk = NpcManager::getInstance()->getItemByNpcID(npc))
    ZupSendEmployees::callDataEmployees(*clerk, slot);
  pointArrow(0);
}

}  // namespace

void hiringMessages::askToBuy(const NpcData& npc, int slot) {
  static constexpr Point name{138, 127}, question{138, 106}, price{118, 79};
  const auto showWhom = [&npc](PopupXmlTwoButton& popup) {
    popup.addText(npc.nickname, 14, ink::brown, name);
    popup.addPrice(npc.price(), price);
  };
  askWithArrow({.kind = 9,
                .title = {title, "점원 구매", 14},
                .message = {{.at = question}, "NPC 점원을 구매하시겠어요?", 14},
                .addContent = showWhom,
                .ok = {"구매", [npc = npc.npc_id, slot] { buy(npc, slot); }},
                .cancel = {"취소", cancelHiring}});
}

void hiringMessages::askToHire(int clerk, int job, const std::string& clerkName, int slot) {
  askWithArrow({.kind = 10,
                .title = {title, "점원 고용", 14},
                .message = {lowerLine, "NPC 점원을 고용하시겠어요?", 14},
                .addContent =
                    [clerkName](PopupXmlTwoButton& popup) { popup.addText(clerkName, 12, ink::brown, upperLine.at); },
                .ok = {"고용",
                       [=] {
                         changeJob(clerk, job, slot);
                         pointArrow(1);
                       }},
                .cancel = {"취소", cancelHiring}});
}

void hiringMessages::askToFire(int clerk, const std::string& clerkName, int slot) {
  constexpr int noJob = 0;
  PopupXmlTwoButton::open(
      {.kind = 11,
       .title = {title, "점원 해고", 14},
       .message = {lowerLine, "NPC 점원을 해고하시겠어요?", 12},
       .addContent =
           [clerkName](PopupXmlTwoButton& popup) { popup.addText(clerkName, 12, ink::brown, upperLine.at); },
       .ok = {"해고", [=] { changeJob(clerk, noJob, slot); }}});
}
