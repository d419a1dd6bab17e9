#include "src/features/licence/beautyProducts/PopupBeautyProductsNotice.h"

#include <utility>

#include "engine/Actions.h"
#include "src/app/ZupUtility.h"
#include "src/app/deliveryTimeout.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/Materials.h"
#include "src/features/licence/beautyProducts/shelfOrder.h"
#include "src/features/licence/licenceMessages.h"
#include "src/play/touch/GameSceneTouch.h"
#include "src/ui/messages/PopupXmlOneButton.h"

namespace {

Weak<PopupXmlOneButton> notice;
const BeautyMtrlData* ordered = nullptr;

/// Adds the picture of a courier, who runs along a street again and again.
void sendCourier(PopupXmlOneButton& popup) {
  constexpr Point start{52, 104}, way{128, 0};
  constexpr float seconds = 2.4f, there = 0.5f;
  Sprite* courier = popup.addPicture("courier", "UI_Resources/Image_Order/", start);
  courier->run(actions::forever(actions::sequence({actions::moveBy(seconds, way), actions::delay(there),
                                                   actions::call([=](Node& node) { node.setPosition(start); })})));
}

}  // namespace

void PopupBeautyProductsNotice::open(const BeautyMtrlData& material) {
  ordered = &material;
  constexpr int orderIsOut = 182;
  notice = PopupXmlOneButton::open(
      {.kind = licenceMessages::ordered,
       .script = "UI_Resources/popup_L4.xml",
       .title = {{.at = {138, 74}},
                 "주문하신 미용 재료는 " + shelfOrder::deliveryTime(material.Time) + " 후에 배달됩니다."},
       .message = {{.at = {138, 62}, .color = ink::caption},
                   "도착하면 " + shelfOrder::deliveryTime(deliveryTimeout(material.Time)) +
                       " 안에 받아 주세요. 늦으면 반품돼요!",
                   9},
       .show = sendCourier});
  notice->setOkVisible(!player().isBeautyOrderInFlight);
  playEffect(orderIsOut);
}

void PopupBeautyProductsNotice::count() {
  if (const BeautyMtrlData* coming = std::exchange(ordered, nullptr))
    QuestBook::getInstance()->Change_Quest_Value(QuestKind::productsOrdered, coming->num, 1);
}

void PopupBeautyProductsNotice::confirm() {
  // Don't wait until the player closes the pop-up: the game may be closed before that.
  if (GameSceneTouch* shelf = shelfOrder::shelf(); shelf && ordered)
    shelf->setOrder(ZupUtility::getCurrentTimeSecond() + ordered->Time, productsComing, ordered->GetMtrl);
  count();
  if (notice) notice->setOkVisible(true);
}

void PopupBeautyProductsNotice::withdraw() {
  if (notice && notice->isOnStage()) notice->close();
}
