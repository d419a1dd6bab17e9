#include "src/features/licence/beautyProducts/PopupBeautyProductsCbc.h"

#include <algorithm>
#include <string>

#include "src/app/Text.h"
#include "src/app/ZupUtility.h"
#include "src/data/Price.h"
#include "src/data/ZupGameData.h"
#include "src/data/tables/Materials.h"
#include "src/features/licence/beautyProducts/cabinetOrder.h"
#include "src/features/licence/licenceMessages.h"
#include "src/play/touch/GameSceneTouch.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/messages/PopupXmlTwoButton.h"
#include "src/world/furniture/CFurnitureMng.h"

namespace {

using namespace cabinetOrder;

const BeautyMtrlData* findOrderRow(int orderedAmount) {
  return BeautyMtrlManager::getInstance()->getItemByBpMtrl(orderedAmount);
}

/// Ends the order if the player has enough cash for that and room for the products.
void payAndEndOrder(Outcome outcome, int cash, int orderedAmount) {
  const Price price{Money::cash, cash};
  if (!price.canPay()) return price.offerMoreMoney();
  if (!player().areCabinetsFull()) return endOrder(outcome, cash, orderedAmount);
  PopupXmlOneButton::open(licenceMessages::cabinetFull);
}

/// For the server, `buyBackOrGiveUp` with a price of 0 means giving up.
void giveUpOrder(int orderedAmount) { endOrder(buyBackOrGiveUp, /*cash=*/0, orderedAmount); }

/// The order may have arrived while the question was open. The player can then take it for free.
bool isDeliveryOnItsWay() {
  const GameSceneTouch* touchHandler = cabinetTouchHandler();
  const Furniture* cabinet =
      CFurnitureMng::sharedMng()->getFuncFurnitureWithKeyForDB(touchHandler ? touchHandler->getBpKey() : 0);
  return cabinet && cabinet->getTimeForDB() > ZupUtility::getCurrentTimeSecond();  // the time of the delivery
}

struct Question {
  const char* script = "UI_Resources/popup_non.xml";
  const char* title;
  std::string text;
  XmlQuestion::Answer yes, no = {"취소"};
  bool costsCash = true;
};

void askAboutOrder(const BeautyMtrlData& orderRow, const Question& question) {
  PopupXmlTwoButton::open({.kind = licenceMessages::orderQuestion,
                           .script = question.script,
                           .title = {plainQuestion::title, question.title, 12},
                           .message = {{.position = {181, 98}}, question.text, 10},
                           .addContent =
                               [&](PopupXmlTwoButton& popup) {
                                 popup.addPicture("tray", "UI_Resources/Image_Order/", {59, 96});
                                 popup.addPicture(orderRow.Name, "UI_Resources/", {59, 98});
                                 if (question.costsCash)
                                   popup.addPicture("cash", "UI_Resources/Image_FurnitureShop/", {62, 29});
                               },
                           .ok = question.yes,
                           .cancel = question.no});
}

}  // namespace

void PopupBeautyProductsCbc::askToDeliverNow(int orderedAmount, int cash) {
  const BeautyMtrlData* row = findOrderRow(orderedAmount);
  if (!row) return;
  askAboutOrder(*row, {.title = "즉시 구매",
                       .text = MakeStr("%d 캐시에 즉시구매\n하시겠습니까?", cash),
                       .yes = {MakeStr("     %d에 구매", cash), [=] {
                                 if (isDeliveryOnItsWay()) payAndEndOrder(deliverNow, cash, orderedAmount);
                                 else payAndEndOrder(takeDelivery, /*cash=*/0, orderedAmount);
                               }}});
}

void PopupBeautyProductsCbc::askToBuyBack(int orderedAmount) {
  const BeautyMtrlData* row = findOrderRow(orderedAmount);
  if (!row) return giveUpOrder(orderedAmount);       // an unknown order has no price for buying it back
  const int cash = std::max(row->cashToRestore, 1);  // with a price of 0, the server would give the order up
  // This script has a third button, which closes the question without an answer.
  askAboutOrder(
      *row, {.script = "UI_Resources/popup_S5.xml",
             .title = "미용 재료 복구",
             .text = "미용 재료가 모두 반품 되었습니다.\n복구하시겠습니까?",
             .yes = {MakeStr("     %d에 복구", cash), [=] { payAndEndOrder(buyBackOrGiveUp, cash, orderedAmount); }},
             .no = {"포기하기", [=] { giveUpOrder(orderedAmount); }}});
}

void PopupBeautyProductsCbc::askToCancelOrder(int orderedAmount) {
  const BeautyMtrlData* row = findOrderRow(orderedAmount);
  if (!row) return giveUpOrder(orderedAmount);  // the question needs the order's picture
  askAboutOrder(*row, {.title = "주문 취소",
                       .text = "주문하신 재료를\n취소하시겠습니까?\n골드는 돌려받지 못해요.",
                       .yes = {"확인",
                               [=] {
                                 if (isDeliveryOnItsWay()) giveUpOrder(orderedAmount);
                               }},
                       .costsCash = false});
}
