#include "src/features/commerce/offers/PopupDoubleButton.h"

#include "src/ui/Screen.h"
#include "src/ui/messages/PopupXmlTwoButton.h"

namespace {

const Screen dailySaleNoticeScreen({.state = inFront::dailySaleNotice, .hud = Screen::everything});

}  // namespace

/// Asks whether the player really wants to close today's sale. The OK button returns to the sale.
void PopupDoubleButton::open(const std::function<void()>& closeSale) {
  constexpr int closeSaleQuestion = 104;
  constexpr Color white{255, 255, 255};
  PopupXmlTwoButton::open(
      {.kind = closeSaleQuestion,
       .script = "UI_Resources/popupWindow2.xml",
       .title = {{.position = {200, 167}, .color = white}, "NOTICE", 14},
       .message = {{.position = {200, 97}},
                   "창을 닫으면 특별 할인 이벤트 패키지를 더이상 구매할 수 없습니다.\n다시 보시겠습니까?",
                   11},
       .ok = {"다시보기"},
       .cancel = {"닫기", closeSale},
       .state = inFront::dailySaleNotice});
}
