#include "src/data/ZupGameData.h"
#include "src/features/progress/CPannelDailyNew.h"
#include "src/features/progress/CPannelEventNotice.h"
#include "src/features/progress/CPannelLevelUp.h"
#include "src/features/progress/CPannelScreenShot.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/GameScene.h"
#include "src/play/Prompts.h"
#include "src/ui/messages/Confirmation.h"
#include "src/ui/messages/NumberedMessage.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/messages/PopupOneButton.h"
#include "src/ui/messages/refusal.h"

// Messages and panels about levels, events and the daily bonus

namespace {

/// During a visit to a friend's shop, a new level isn't announced.
Node* createLevelUp() { return isVisitingFriend() ? nullptr : CPannelLevelUp::create(); }

const NumberedPanels panels({{PopupManager::dailyBonus, []() -> Node* { return CPannelDailyNew::create(); }},
                             {PopupManager::levelUp, createLevelUp},
                             {PopupManager::eventNotice, []() -> Node* { return new CPannelEventNotice; }}});

/// The numbers of the messages and questions below. `eventMessage` announces an event that has no page.
/// `eventQuestion` announces an event, and asks whether the player wants to open its page.
enum Kind {
  availableFromLevel2 = 13,
  availableFromLevel3 = 14,
  availableFromLevel4 = 15,
  availableFromLevel5 = 16,
  eventMessage = 61,
  eventIsOver = 62,
  eventQuestion = 36,
  screenshotSaved = 42
};

const NumberedMessages levelMessages({{.kind = availableFromLevel2, .message = "2레벨부터 이용 가능 합니다."},
                                      {.kind = availableFromLevel3, .message = "3레벨부터 이용 가능 합니다."},
                                      {.kind = availableFromLevel4, .message = "4레벨부터 이용 가능 합니다."},
                                      {.kind = availableFromLevel5, .message = "5레벨부터 이용 가능 합니다."},
                                      // In the dress-up game, the player chooses clothes for a customer.
                                      {.kind = PopupManager::newDressUpLevel,
                                       .message = "축하드려요!\n코디게임 레벨이 %d가 되었습니다.",
                                       .numberInText = [] { return player().dressUpGameLevel; },
                                       .title = "코디게임"}});

std::string eventText() {
  const PlayState::EventAlert& event = PlayState::current().eventAlert;
  return event.title + "\n" + event.text;
}

void endEventAlert() { PlayState::current().isEventAlertDue = false; }

void openEventPage() {
  constexpr int okButton = 0;
  if (GameScene* gameScene = ZupUtility::getGameScene()) gameScene->prompts()->alertView(okButton);
  endEventAlert();
}

void declineEvent() {
  Prompts::rememberEventAnswered();
  endEventAlert();
}

const NumberedMessages eventMessages({{.kind = eventMessage,
                                       .onOk = endEventAlert,
                                       .title = "",
                                       .buttonCaption = "닫기",
                                       .addContent = [](PopupOneButton& popup) { popup.setMainText(eventText()); }},
                                      {.kind = eventIsOver, .message = "\n이벤트 기간이 만료 되었어요."}});

/// Posts the last picture of the shop on the player's page in the messenger.
void shareScreenshot() {
  if (CPannelScreenShot::sImagePath.empty()) return;
  const bool hasReachedLimit = platform().m_pirStoryFlag;  // too many pictures were posted today
  if (hasReachedLimit) showRefusal("오늘은 더 올릴 수 없어요.", "내일 다시 올려 주세요.");
  else platform().SendPostPirkoStory(CPannelScreenShot::sImagePath);
}

const Confirmations questions({{.kind = eventQuestion,
                                .title = " ",
                                .okCaption = "바로가기",
                                .cancelCaption = "닫기",
                                .onOk = openEventPage,
                                .onNo = declineEvent,
                                .createMessage = eventText},
                               {.kind = screenshotSaved,
                                .title = "알림",
                                .message = "스크린샷 이미지가 저장되었습니다.\n앨범에서 확인 하세요.",
                                .okCaption = "스토리에 올리기",
                                .cancelCaption = "닫기",
                                .onOk = shareScreenshot}});

}  // namespace
