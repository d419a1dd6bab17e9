#include "src/features/decorating/decoratingMessages.h"

#include "src/data/ZupGameData.h"
#include "src/data/tables/Furnitures.h"
#include "src/features/decorating/ZupSendDataItem.h"
#include "src/play/callIfOpen.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/NumberedMessage.h"
#include "src/ui/messages/PopupTwoButton.h"
#include "src/world/map/shopSize.h"

namespace {

using namespace decoratingMessages;

int playerLevel() { return player().getM_level(); }

void closeMenuAndRequestLimits() {
  callIfOpen(&GameSceneUI::closeMenu);
  ZupSendData::callGetFSlot();
}

constexpr char moreAllowedAtLevel[] = "%d 레벨 때 더 놓을 수 있어요.";

const NumberedMessages messages(
    {{.kind = limitReached, .message = "레벨업을 하면 더 놓을 수 있어요."},
     {.kind = levelTooLow, .message = "레벨이 더 높아져야\n설치할 수 있는 가구에요.", .textPosition = {137, 100}},
     {.kind = lastDoorMustStay, .message = "샵에 문은 반드시\n1개 이상 있어야 합니다."},
     {.kind = stillLoading, .message = "해당 가구를 다운로드 중입니다.\n잠시만 기다려 주세요."},
     {.kind = orderInCabinet, .message = "주문한 미용 재료가 남아 있어요.\n먼저 받은 다음에 보관해 주세요."},
     {.kind = goldInStand, .message = "판매대에 받을 골드가 있어요.\n먼저 받은 다음에 보관해 주세요."},
     {.kind = uncollectedWorkGold, .message = "끝난 일의 골드가 남아 있어요.\n먼저 받은 다음에 보관해 주세요."},
     {.kind = alreadyCoversWholeShop, .message = "샵 전체가 이미 이 디자인이에요.\n다른 디자인을 골라 보세요."},
     {.kind = shopGrowsAtLevel,
      .message = "%d 레벨이 되시면 샵이 확장 됩니다.",
      .numberInText = [] { return playerLevel() / 5 * 5 + 5; }},
     // The number in the next four texts is the level at which the shop may have one more piece of that kind.
     {.kind = moreHangersAtLevel,
      .message = moreAllowedAtLevel,
      .numberInText = [] { return ZupGameData::getLevelHanger(ZupGameData::getHangerLimit(playerLevel())); }},
     {.kind = moreDressRoomsAtLevel,
      .message = moreAllowedAtLevel,
      .numberInText = [] { return ZupGameData::getLevelDressRoom(ZupGameData::getDressRoomLimit(playerLevel())); }},
     {.kind = moreMannequinsAtLevel,
      .message = moreAllowedAtLevel,
      .numberInText = [] { return ZupGameData::getLevelMannequin(ZupGameData::getMannequinLimit(playerLevel())); }},
     {.kind = moreMachinesAtLevel,
      .message = moreAllowedAtLevel,
      .numberInText = [] { return ZupGameData::getLevelMachine(ZupGameData::getMachineLimit(playerLevel())); }},
     {.kind = smallerExtensionFirst,
      .message = "%d X %d 확장을 \n 먼저 하셔야 합니다.",
      .numberInText = [] { return getShopSizeWithShopLevel(player().shopExtensionStep + 1); },
      .textPosition = {137, 100}},
     {.kind = cityNeededForExtension, .message = "레벨이 16일때 도시 맵으로\n 이동하신 후 확장이 \n가능 합니다."},
     {.kind = extensionNeedsLevel,
      .message = "%d 레벨이 되셔야 샵 확장이 가능 합니다.",
      .numberInText = [] { return player().levelForShopExtension; }},
     {.kind = tooManyOfKind, .message = "\n해당 기능성 가구의 제한을 초과 하였어요!"},
     {.kind = needsSewingMachineAndHanger,
      .message = "재봉틀과 행거가 최소한 각각 한 개씩은 있어야 합니다.\n\n가구상점으로 이동합니다.",
      .onOk = closeMenuAndRequestLimits}});

void requestExtension(int size, Money money) {
  // The shop may already have been extended while the question was open.
  if (size > player().shopSize) ZupSendDataUser::callExtendMap(size, money);
  Screen::close(inFront::furnitureShop);
}

/// Returns the question whether the player wants to buy the piece. For other questions, the callers change the texts.
Confirmation confirmationFor(const FurnitureData& piece, const Price& price, const std::function<void()>& onOk) {
  return {.title = "아이템 구매",
          .message = "이 아이템을 구매 하시겠어요?",
          .okCaption = "구매",
          .currencyIcon = price.icon(),
          .iconPosition = {147, 76},
          .onOk = onOk,
          .furnitureIcon = {piece.imageNumber, piece.frame, piece.FrameTime},
          .price = price.amount};
}

}  // namespace

PopupTwoButton* decoratingMessages::askToBuy(const FurnitureData& piece, const Price& price,
                                             const std::function<void()>& onOk) {
  return PopupTwoButton::open(confirmationFor(piece, price, onOk));
}

PopupTwoButton* decoratingMessages::askToBuyForWholeShop(const FurnitureData& floorOrWallpaper, const Price& price,
                                                         const std::function<void()>& onOk) {
  Confirmation question = confirmationFor(floorOrWallpaper, price, onOk);
  question.message = "지금 것을 버리고 모두 구매 하시겠어요?";
  return PopupTwoButton::open(question);
}

PopupTwoButton* decoratingMessages::askToSell(const FurnitureData& piece, const Price& price,
                                              const std::function<void()>& onOk) {
  Confirmation question = confirmationFor(piece, price, onOk);
  question.title = "아이템 판매";
  question.message = "이 아이템을 판매 하시겠어요?";
  question.okCaption = "판매";
  return PopupTwoButton::open(question);
}

void decoratingMessages::askToExtendShop(const Price& price) {
  const Money money = price.currency;
  const int size = getShopSizeWithShopLevel(player().shopExtensionStep + 1);
  const bool showsPrice = money != Money::nothing;
  PopupTwoButton::open({.title = "아이템 구매",
                        .message = "이 아이템을 구매 하시겠어요?",
                        .okCaption = "구매",
                        .currencyIcon = price.icon(),
                        .iconPosition = showsPrice ? Point{117, 83} : Point{97, 83},
                        .onOk = [=] { requestExtension(size, money); },
                        .price = showsPrice ? price.amount : 0});
}
