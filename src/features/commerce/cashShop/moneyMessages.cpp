#include "src/ui/messages/MessageKind.h"
#include "src/ui/messages/PopupManager.h"

// Messages about wings, gold, action points, and cash (here called buttons)

namespace {

const Messages messages({{.kind = 1, .message = "날개 아이템 구매가 완료 되었어요."},
                         {.kind = 2, .message = "무료 날개 아이템은 연속으로 사용할 수 없습니다."},
                         {.kind = 3, .message = "단추 아이템은 판매 할 수 없습니다."},
                         {.kind = 4, .message = "골드 구매가 완료 되었습니다."},
                         {.kind = 5, .message = "AP 충전이 완료 되었습니다."},
                         {.kind = 7, .message = "AP가 부족합니다."},
                         {.kind = 32, .message = "단추 충전에 성공하였습니다."},
                         {.kind = 33, .message = "단추 충전에 실패하였습니다.\n잠시후 다시 시도해 주세요."},
                         {.kind = PopupManager::tooFewButtons, .message = "보유 단추가 부족합니다."}});

}  // namespace
