#include "src/data/ZupGameData.h"
#include "src/features/progress/CPannelDailyNew.h"
#include "src/features/progress/CPannelEventNotice.h"
#include "src/features/progress/CPannelLevelUp.h"
#include "src/features/progress/CPannelScreenShot.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/GameScene.h"
#include "src/play/Prompts.h"
#include "src/ui/messages/Confirmation.h"
#include "src/ui/messages/MessageKind.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/messages/PopupOneButton.h"

// Messages and panels about levels, events and the daily bonus

namespace {

Node* createLevelUp() { return isVisitingFriend() ? nullptr : CPannelLevelUp::create(); }

const Panels panels({{PopupManager::dailyBonus, []() -> Node* { return CPannelDailyNew::create(); }},
                     {PopupManager::levelUp, createLevelUp},
                     {PopupManager::eventNotice, []() -> Node* { return new CPannelEventNotice; }}});

const Messages levels({{.kind = 13, .message = "2레벨부터 이용 가능 합니다."},
                       {.kind = 14, .message = "3레벨부터 이용 가능 합니다."},
                       {.kind = 15, .message = "4레벨부터 이용 가능 합니다."},
                       {.kind = 16, .message = "5레벨부터 이용 가능 합니다."},
                       {.kind = PopupManager::newDressUpLevel,
                        .message = "축하드려요!\n코디게임 레벨이 %d가 되었습니다.",
                        .number = [] { return player().dpGameLevel; },
                        .title = "코디게임"}});

std::string eventText() {
  const PlayState::EventAlert& event = PlayState::current().eventAlert;
  return event.title + "\n" + event.text;
}

void forgetEvent() { PlayState::current().isEventAlertDue = false; }

void openEventPage() {
  if (GameScene* play = ZupUtility::getGameScene()) play->prompts()->alertView(0);
  forgetEvent();
}

void hideEvent() {
  Prompts::noteEventAnswered();
  forgetEvent();
}

const Messages events({{.kind = 61,
                        .onOk = forgetEvent,
                        .title = "",
                        .button = "닫기",
                        .addContent = [](PopupOneButton& popup) { popup.setMainText(eventText()); }},
                       {.kind = 62, .message = "\n이벤트 기간이 만료 되었어요."}});

void shareScreenshot() {
  if (CPannelScreenShot::sImagePath.empty()) return;
  if (platform().m_pirStoryFlag) platform().SendAlertPirkoStory();
  else platform().SendPostPirkoStory(CPannelScreenShot::sImagePath);
}

const Confirmations questions({{.kind = 36,
                                .title = " ",
                                .ok = "바로가기",
                                .no = "닫기",
                                .onOk = openEventPage,
                                .onNo = hideEvent,
                                .createMessage = eventText},
                               {.kind = 42,
                                .title = "알림",
                                .message = "스크린샷 이미지가 저장되었습니다.\n앨범에서 확인 하세요.",
                                .ok = "스토리에 올리기",
                                .no = "닫기",
                                .onOk = shareScreenshot}});

}  // namespace
