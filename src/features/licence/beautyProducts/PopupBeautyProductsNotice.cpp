#include "src/features/licence/beautyProducts/PopupBeautyProductsNotice.h"

#include <utility>

#include "engine/Actions.h"
#include "src/app/ZupUtility.h"
#include "src/app/deliveryTimeout.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/Materials.h"
#include "src/features/licence/beautyProducts/cabinetOrder.h"
#include "src/features/licence/licenceMessages.h"
#include "src/play/touch/GameSceneTouch.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/world/furniture/Furniture.h"

namespace {

Weak<PopupXmlOneButton> orderNotice;
const BeautyMtrlData* orderedProducts = nullptr;

void addCourier(PopupXmlOneButton& popup) {
  constexpr Point start{52, 104}, distance{128, 0};
  constexpr float runSeconds = 2.4f, restSeconds = 0.5f;
  Sprite* courier = popup.addPicture("courier", "UI_Resources/Image_Order/", start);
  courier->run(
      actions::repeatForever(actions::sequence({actions::moveBy(runSeconds, distance), actions::delay(restSeconds),
                                                actions::call([=](Node& node) { node.setPosition(start); })})));
}

}  // namespace

void PopupBeautyProductsNotice::open(const BeautyMtrlData& products) {
  orderedProducts = &products;
  constexpr int orderSound = 182;
  orderNotice = PopupXmlOneButton::open(
      {.kind = licenceMessages::orderPlaced,
       .script = "UI_Resources/popup_L4.xml",
       .title = {{.position = {138, 74}},
                 "주문하신 미용 재료는 " + cabinetOrder::durationText(products.Time) + " 후에 배달됩니다."},
       .message = {{.position = {138, 62}, .color = textColors::caption},
                   "도착하면 " + cabinetOrder::durationText(deliveryTimeout(products.Time)) +
                       " 안에 받아 주세요. 늦으면 반품돼요!",
                   9},
       .addContent = addCourier});
  // While the server hasn't replied, the button is hidden. onAccepted() shows it.
  orderNotice->setOkVisible(!player().isCabinetRequestPending);
  playEffect(orderSound);
}

void PopupBeautyProductsNotice::reportOrderToQuests() {
  if (const BeautyMtrlData* products = std::exchange(orderedProducts, nullptr))
    QuestBook::getInstance()->Change_Quest_Value(QuestKind::productsOrdered, products->num, 1);
}

void PopupBeautyProductsNotice::onAccepted() {
  // The tapped cabinet gets the order now, because the game may be closed before the player closes the pop-up.
  if (GameSceneTouch* touchHandler = cabinetOrder::cabinetTouchHandler(); touchHandler && orderedProducts)
    touchHandler->setOrder(ZupUtility::getCurrentTimeSecond() + orderedProducts->Time, Furniture::ordered,
                           orderedProducts->GetMtrl);
  reportOrderToQuests();
  if (orderNotice) orderNotice->setOkVisible(true);
}

void PopupBeautyProductsNotice::onRefused() {
  if (orderNotice && orderNotice->isOnStage()) orderNotice->close();
}
