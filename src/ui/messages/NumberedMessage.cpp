#include "src/ui/messages/NumberedMessage.h"

#include "src/app/Text.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/messages/PopupOneButton.h"

namespace {

/// The title "notice" is a picture here, not a text.
void addNoticeTitlePicture(PopupOneButton& popup) {
  popup.addPicture("title_notice-hd", "UI_social/NewImages/", {135, 167});
}

/// Messages that can appear at any time, on any screen.
const NumberedMessages messages(
    {{.kind = PopupManager::furnitureSaveRefused,
      .message = "네트워크 연결이 원활하지 않아 게임을 플레이할 수 없습니다.\n로그인 화면으로 돌아갑니다.",
      .endsTheGame = true},
     {.kind = PopupManager::networkTrouble,
      .message = "네트워크 상태가 원활하지 않습니다.\n접속환경을 확인하시고 다시 시도해 주세요.",
      .title = "",
      .textPosition = {135, 95},
      .addContent = addNoticeTitlePicture,
      .endsTheGame = true},
     {.kind = PopupManager::invalidTypeInDatabase,
      .message = "데이터베이스 에러(invalid type) 입니다.\n개발사에 문의해 주세요.",
      .endsTheGame = true},
     {.kind = PopupManager::playedElsewhere,
      .message = "다른 곳에서 중복 접속을 했습니다.\n로그인 화면으로 돌아갑니다.",
      .endsTheGame = true},
     {.kind = PopupManager::duplicateNumberInDatabase,
      .message = "데이터베이스 에러(seq 중복) 입니다.\n개발사에 문의해 주세요.",
      .endsTheGame = true},
     {.kind = PopupManager::serverUnreachable,
      .message = "게임서버와 접속이 끊어 졌습니다.\n프로그램을 종료 합니다!",
      .textPosition = {135, 95},
      .endsTheGame = true},
     {.kind = PopupManager::accountDeleted,
      .message = "다른 게임에서 계정탈퇴를 하셨습니다.\n로그인 화면으로 돌아갑니다.",
      .endsTheGame = true},
     {.kind = PopupManager::signedOutInBackground,
      .message = "게임 정보를 불러올 수 없습니다.\n로그인 화면으로 돌아갑니다.",
      .endsTheGame = true}});

}  // namespace

std::string NumberedMessage::text() const {
  std::string text = message;
  for (size_t placeholder; numberInText && (placeholder = text.find("%d")) != std::string::npos;)
    text.replace(placeholder, 2, IntToStr(numberInText()));
  return text;
}
