#include "src/features/commerce/clothesOrders/CPannelOrderMessage.h"

#include "src/ui/Screen.h"
#include "src/ui/messages/PopupXmlOneButton.h"

namespace {

const Screen orderRefusedScreen({.state = inFront::clothesOrderRefused, .hud = Screen::asBefore});

const char* textOf(CPannelOrderMessage::Reason reason) {
  switch (reason) {
    case CPannelOrderMessage::alreadyRunning: return "이 친구에게 주문한 의상이 아직 만들어지고 있어요.";
    case CPannelOrderMessage::friendOrderLimitReached: return "친구가 받을 수 있는 주문이 가득 찼어요.";
    case CPannelOrderMessage::ownOrderLimitReached: return "더 이상 의상을 주문할 수 없어요.";
    case CPannelOrderMessage::clothesAlreadyOrdered: return "다른 친구가 먼저 주문한 의상이에요.";
  }
  return "";
}

}  // namespace

void CPannelOrderMessage::open(Reason reason) {
  PopupXmlOneButton::open({.kind = reason,
                           .script = smallMessage::script,
                           .title = {smallMessage::largeFirstLine, textOf(reason), 11},
                           .message = {smallMessage::largeSecondLine, "다음에 다시 주문해 주세요.", 11},
                           .state = inFront::clothesOrderRefused});
}
