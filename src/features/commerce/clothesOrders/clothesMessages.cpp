#include "src/app/groupDigits.h"
#include "src/data/ZupGameData.h"
#include "src/data/cFriendManager.h"
#include "src/features/commerce/clothesOrders/ZupSendDataMaterials.h"
#include "src/play/GameScene.h"
#include "src/play/friendship.h"
#include "src/ui/messages/NumberedMessage.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/messages/PopupOneButton.h"

// Messages about clothes and the orders for them. Those about sewing are never shown, because the game has no sewing
// machines.

namespace {

/// Adds what the clothes have earned to the player's gold and experience. Then requests what is left on the hangers.
void addSalesToTotals(const PlayerRecord::BackgroundEarnings& sales) {
  player().addEXP(sales.experience + sales.bonusExperience);
  player().addGold(int64_t{sales.gold} + sales.bonusGold);
  ZupSendData::callHangerStackLoad();
}

/// Shows what the clothes have earned while the player was away.
void showSales(PopupOneButton& popup) {
  struct Row {
    const char* title;
    float y;
    float iconX;  // the position of the first icon
    int gold, experience;
  };
  const auto sales = player().earnedInBackground;
  for (const Row& row : {Row{"의상 판매 수익", 95, 127, sales.gold, sales.experience},
                         Row{"코디 보너스", 69, 112, sales.bonusGold, sales.bonusExperience}}) {
    popup.addLabel(row.title, 12, textColors::brown, {38, row.y}, {0, 0});
    const auto show = [&](const char* icon, int amount, float x) {
      popup.addPicture(icon, "UI_Resources/", {x, row.y + 8});
      popup.addLabel(groupDigits(amount), 10, textColors::brown, {x + 15, row.y + 8}, {0, 0.5f});
    };
    show("gold_s", row.gold, row.iconX);
    show("xp_s", row.experience, row.iconX + 57);
  }
  // `sales` is a copy, because player().earnedInBackground may change before the player taps OK.
  popup.setOnOk([sales] { addSalesToTotals(sales); });
}

/// Rewards the player for ordering clothes from the friend who is being visited.
void addFriendshipPoints() {
  if (ZupUtility::getGameScene()) createRandomViralPoint(cFriendManager::GetInstance()->visitedUserId());
}

enum Kind {
  alreadySewing = 6,
  hangersFull = 8,
  noSewingClerk = 9,
  clerkIsSewing = 31,
  lockedWhileSewing = 54,
  materialsBought = 57,
  materialsChanged = 60
};

const NumberedMessages messages(
    {{.kind = noSewingClerk, .message = "재봉 점원이 없으면\n재봉틀이 작동을 하지 않아요."},
     {.kind = clerkIsSewing, .message = "의상 제작중에는 점원의 상태를\n변경할 수 없습니다."},
     {.kind = materialsBought, .message = "재료 아이템 구매가 완료 되었어요."},
     {.kind = alreadySewing, .message = "이미 제작 중이에요~"},
     {.kind = hangersFull, .message = "행거 용량이 부족합니다."},
     {.kind = PopupManager::soldInBackground,
      .message = "샵을 비우신 동안 이만큼 팔았어요!",
      .textPosition = {135, 128},
      .addContent = showSales},
     {.kind = PopupManager::orderSent,
      .message = "주문 신청을 성공으로\n완료 하였어요!",
      .onOk = addFriendshipPoints,
      .textPosition = {135, 95}},
     {.kind = lockedWhileSewing, .message = "의상 제작중에는 이용하실수 없습니다."},
     {.kind = PopupManager::clothesSold, .message = "즉시 판매가 완료 되었어요."},
     {.kind = materialsChanged, .message = "오늘의 재료가 변경되었어요.\n다시 한번 확인해 주세요."}});

}  // namespace
