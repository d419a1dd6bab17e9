#include "src/features/commerce/offers/PopupDoubleButton.h"

#include "src/ui/Screen.h"
#include "src/ui/messages/PopupXmlTwoButton.h"

namespace {

const Screen dailySaleNoticeScreen({.state = inFront::dailySaleNotice, .hud = Screen::everything});

}  // namespace

void PopupDoubleButton::open(const std::function<void()>& onClose) {
  constexpr Color white{255, 255, 255};
  PopupXmlTwoButton::open(
      {.kind = 104,
       .script = "UI_Resources/popupWindow2.xml",
       .title = {{.at = {200, 167}, .color = white}, "NOTICE", 14},
       .message = {{.at = {200, 97}},
                   "창을 닫으면 특별 할인 이벤트 패키지를 더이상 구매할 수 없습니다.\n다시 보시겠습니까?",
                   11},
       .ok = {"다시보기"},
       .cancel = {"닫기", onClose},
       .state = inFront::dailySaleNotice});
}
