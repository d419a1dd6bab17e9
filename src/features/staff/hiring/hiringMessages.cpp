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

/// What the tutorial's arrow points at on the staff screen.
enum ArrowStep { atClerkCard = 0, atCloseButton = 1, atOkButton = 2 };

const XmlMessages tooBusyMessages({{.kind = hiringMessages::tooBusyForNewJob,
                                    .script = smallMessage::script,
                                    .title = {smallMessage::largeFirstLine, "일을 모두 끝마친 직원만", 14},
                                    .message = {smallMessage::largeSecondLine, "직책을 변경 할 수 있습니다.", 14}},
                                   {.kind = hiringMessages::tooBusyToLeave,
                                    .script = smallMessage::script,
                                    .title = {smallMessage::largeFirstLine, "일을 모두 끝마친 직원만", 14},
                                    .message = {smallMessage::largeSecondLine, "해고 할 수 있습니다.", 14}}});

/// Moves the tutorial's arrow. After the tutorial, no arrow appears.
void pointArrow(ArrowStep target) {
  QuestBook::getInstance()->setArrowStep(target);
  QuestGuide::getInstance()->SetArrowPosition();
}

void askWithArrow(const XmlQuestion& question) {
  pointArrow(atOkButton);
  PopupXmlTwoButton::open(question);
}
void pointArrowAtCard() { pointArrow(atClerkCard); }

/// Removes the coins and stars that finished work has left in the shop. They appear again when the shop is in front.
void removeCoinsAndStars() {
  WorkInven::getInstance()->BackCollectingWork();
  CIconCollectingMng::sharedMng()->DeleteIconAll();
}

void changeJob(int clerkId, int job, int cardIndex) {
  removeCoinsAndStars();
  // Stops two timers until the reply arrives, because the people in the shop are about to be replaced. One removes
  // old balloons over people, the other gives hints about missing clerks.
  if (GameScene* gameScene = ZupUtility::getGameScene()) {
    gameScene->shopPeople()->unscheduleStateBalloon();
    gameScene->prompts()->unschedulePlayerInfo();
  }
  ZupSendEmployees::callDataClerkJobChange(clerkId, job, cardIndex);
}

void buyClerk(int npcId, int cardIndex) {
  removeCoinsAndStars();
  if (const NpcData* clerk = NpcManager::getInstance()->getItemByNpcID(npcId))
    ZupSendEmployees::callDataEmployees(*clerk, cardIndex);
  pointArrow(atClerkCard);
}

}  // namespace

void hiringMessages::askToBuy(const NpcData& npc, int cardIndex) {
  static constexpr Point namePosition{138, 127}, questionPosition{138, 106}, pricePosition{118, 79};
  const auto showNameAndPrice = [&npc](PopupXmlTwoButton& popup) {
    popup.addText(npc.nickname, 14, textColors::brown, namePosition);
    popup.addPrice(npc.price(), pricePosition);
  };
  askWithArrow({.title = {title, "점원 구매", 14},
                .message = {{.position = questionPosition}, "NPC 점원을 구매하시겠어요?", 14},
                .addContent = showNameAndPrice,
                .ok = {"구매", [npcId = npc.npc_id, cardIndex] { buyClerk(npcId, cardIndex); }},
                .cancel = {"취소", pointArrowAtCard}});
}

void hiringMessages::askToHire(int clerkId, int job, const std::string& clerkName, int cardIndex) {
  askWithArrow({.title = {title, "점원 고용", 14},
                .message = {lowerLine, "NPC 점원을 고용하시겠어요?", 14},
                .addContent =
                    [clerkName](PopupXmlTwoButton& popup) {
                      popup.addText(clerkName, 12, textColors::brown, upperLine.position);
                    },
                .ok = {"고용",
                       [=] {
                         changeJob(clerkId, job, cardIndex);
                         pointArrow(atCloseButton);
                       }},
                .cancel = {"취소", pointArrowAtCard}});
}

void hiringMessages::askToFire(int clerkId, const std::string& clerkName, int cardIndex) {
  constexpr int noJob = 0;
  PopupXmlTwoButton::open({.title = {title, "점원 해고", 14},
                           .message = {lowerLine, "NPC 점원을 해고하시겠어요?", 12},
                           .addContent =
                               [clerkName](PopupXmlTwoButton& popup) {
                                 popup.addText(clerkName, 12, textColors::brown, upperLine.position);
                               },
                           .ok = {"해고", [=] { changeJob(clerkId, noJob, cardIndex); }}});
}
