#include "src/ui/messages/NumberedMessage.h"
#include "src/ui/messages/PopupManager.h"

// Messages about wings, gold, action points and cash. These texts call cash "buttons" (단추).

namespace {

enum Kind {
  wingsBought = 1,
  freeWingsStillActive = 2,
  buttonsCantBeSold = 3,
  goldBought = 4,
  actionPointsBought = 5,
  tooFewActionPoints = 7,
  buttonsBought = 32,
  buttonsNotBought = 33
};

const NumberedMessages messages(
    {{.kind = wingsBought, .message = "날개 아이템 구매가 완료 되었어요."},
     {.kind = freeWingsStillActive, .message = "무료 날개 아이템은 연속으로 사용할 수 없습니다."},
     {.kind = buttonsCantBeSold, .message = "단추 아이템은 판매 할 수 없습니다."},
     {.kind = goldBought, .message = "골드 구매가 완료 되었습니다."},
     {.kind = actionPointsBought, .message = "AP 충전이 완료 되었습니다."},
     {.kind = tooFewActionPoints, .message = "AP가 부족합니다."},
     {.kind = buttonsBought, .message = "단추 충전에 성공하였습니다."},
     {.kind = buttonsNotBought, .message = "단추 충전에 실패하였습니다.\n잠시후 다시 시도해 주세요."},
     {.kind = PopupManager::tooLittleCashForWings, .message = "보유 단추가 부족합니다."}});

}  // namespace
