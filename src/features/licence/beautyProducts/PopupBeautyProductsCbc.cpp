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

const BeautyMtrlData* rowOf(int material) { return BeautyMtrlManager::getInstance()->getItemByBpMtrl(material); }

void buy(End how, int cash, int material) {
  const Price price{Money::cash, cash};
  if (!price.canPay()) return price.offerMore();
  if (!player().areShelvesFull()) return end(how, cash, material);
  PopupXmlOneButton::open(licenceMessages::shelfFull);
}

void giveUp(int material) { end(buyBackOrGiveUp, 0, material); }

/// Whether the order is still on its way. If it has arrived while the question was open, it costs nothing any more.
bool isComing() {
  const GameSceneTouch* chosen = shelf();
  const Furniture* piece = CFurnitureMng::sharedMng()->getFuncFurnitureWithKeyForDB(chosen ? chosen->getBpKey() : 0);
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
  PopupXmlTwoButton::open({.kind = licenceMessages::aboutOrder,
                           .script = question.script,
                           .title = {plainQuestion::title, question.title, 12},
                           .message = {{.at = {181, 98}}, question.text, 10},
                           .show =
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

void PopupBeautyProductsCbc::askToFinish(int material, int cash) {
  const BeautyMtrlData* row = rowOf(material);
  if (!row) return;
  ask(*row, {.title = "즉시 구매",
             .text = MakeStr("%d 캐시에 즉시구매\n하시겠습니까?", cash),
             .yes = {MakeStr("     %d에 구매", cash), [=] {
                       if (isComing()) buy(deliverNow, cash, material);
                       else buy(takeDelivery, 0, material);
                     }}});
}

void PopupBeautyProductsCbc::askToRestore(int material) {
  const BeautyMtrlData* row = rowOf(material);
  if (!row) return giveUp(material);
  const int cash = std::max(row->re_cash, 1);        // a price of 0 would mean giving the order up
  ask(*row, {.script = "UI_Resources/popup_S5.xml",  // has a third button, which closes it without an answer
             .title = "미용 재료 복구",
             .text = "미용 재료가 모두 반품 되었습니다.\n복구하시겠습니까?",
             .yes = {MakeStr("     %d에 복구", cash), [=] { buy(buyBackOrGiveUp, cash, material); }},
             .no = {"포기하기", [=] { giveUp(material); }}});
}

void PopupBeautyProductsCbc::askToCancel(int material) {
  const BeautyMtrlData* row = rowOf(material);
  if (!row) return giveUp(material);
  ask(*row, {.title = "주문 취소",
             .text = "주문하신 재료를\n취소하시겠습니까?\n골드는 돌려받지 못해요.",
             .yes = {"확인",
                     [=] {
                       if (isComing()) giveUp(material);
                     }},
             .costsCash = false});
}
