#include "src/features/licence/beautyProducts/PopupBeautyProductsCbc.h"

#include <algorithm>
#include <string>

#include "src/app/Text.h"
#include "src/app/ZupUtility.h"
#include "src/data/Price.h"
#include "src/data/ZupGameData.h"
#include "src/data/tables/Materials.h"
#include "src/features/licence/beautyProducts/shelfOrder.h"
#include "src/features/licence/licenceMessages.h"
#include "src/play/touch/GameSceneTouch.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/messages/PopupXmlTwoButton.h"
#include "src/world/furniture/CFurnitureMng.h"

namespace {

using namespace shelfOrder;

const BeautyMtrlData* findOrderRow(int orderedAmount) {
  return BeautyMtrlManager::getInstance()->getItemByBpMtrl(orderedAmount);
}

void payAndEndOrder(Outcome outcome, int cash, int orderedAmount) {
  const Price price{Money::cash, cash};
  if (!price.canPay()) return price.offerMore();
  if (!player().areShelvesFull()) return endOrder(outcome, cash, orderedAmount);
  PopupXmlOneButton::open(licenceMessages::shelfFull);
}

void giveUpOrder(int orderedAmount) { endOrder(buyBackOrGiveUp, 0, orderedAmount); }

/// Whether the order is still on its way. If it has arrived while the question was open, it costs nothing any more.
bool isOrderPending() {
  const GameSceneTouch* tapped = tappedShelf();
  const Furniture* piece = CFurnitureMng::sharedMng()->getFuncFurnitureWithKeyForDB(tapped ? tapped->getBpKey() : 0);
  return piece && piece->getTimeForDB() > ZupUtility::getCurrentTimeSecond();
}

struct Question {
  const char* script = "UI_Resources/popup_non.xml";
  const char* title;
  std::string text;
  XmlQuestion::Answer yes, no = {"취소"};
  bool costsCash = true;
};

void ask(const BeautyMtrlData& material, const Question& question) {
  PopupXmlTwoButton::open({.kind = licenceMessages::orderQuestion,
                           .script = question.script,
                           .title = {plainQuestion::title, question.title, 12},
                           .message = {{.at = {181, 98}}, question.text, 10},
                           .addContent =
                               [&](PopupXmlTwoButton& popup) {
                                 popup.addPicture("tray", "UI_Resources/Image_Order/", {59, 96});
                                 popup.addPicture(material.Name, "UI_Resources/", {59, 98});
                                 if (question.costsCash)
                                   popup.addPicture("cash", "UI_Resources/Image_FurnitureShop/", {62, 29});
                               },
                           .ok = question.yes,
                           .cancel = question.no});
}

}  // namespace

void PopupBeautyProductsCbc::askToFinish(int orderedAmount, int cash) {
  const BeautyMtrlData* row = findOrderRow(orderedAmount);
  if (!row) return;
  ask(*row, {.title = "즉시 구매",
             .text = MakeStr("%d 캐시에 즉시구매\n하시겠습니까?", cash),
             .yes = {MakeStr("     %d에 구매", cash), [=] {
                       if (isOrderPending()) payAndEndOrder(deliverNow, cash, orderedAmount);
                       else payAndEndOrder(takeDelivery, 0, orderedAmount);
                     }}});
}

void PopupBeautyProductsCbc::askToRestore(int orderedAmount) {
  const BeautyMtrlData* row = findOrderRow(orderedAmount);
  if (!row) return giveUpOrder(orderedAmount);
  const int cash = std::max(row->re_cash, 1);        // a price of 0 would mean giving the order up
  ask(*row, {.script = "UI_Resources/popup_S5.xml",  // has a third button, which closes it without an answer
             .title = "미용 재료 복구",
             .text = "미용 재료가 모두 반품 되었습니다.\n복구하시겠습니까?",
             .yes = {MakeStr("     %d에 복구", cash), [=] { payAndEndOrder(buyBackOrGiveUp, cash, orderedAmount); }},
             .no = {"포기하기", [=] { giveUpOrder(orderedAmount); }}});
}

void PopupBeautyProductsCbc::askToCancel(int orderedAmount) {
  const BeautyMtrlData* row = findOrderRow(orderedAmount);
  if (!row) return giveUpOrder(orderedAmount);
  ask(*row, {.title = "주문 취소",
             .text = "주문하신 재료를\n취소하시겠습니까?\n골드는 돌려받지 못해요.",
             .yes = {"확인",
                     [=] {
                       if (isOrderPending()) giveUpOrder(orderedAmount);
                     }},
             .costsCash = false});
}
