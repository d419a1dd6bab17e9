#include "src/features/licence/beautyProducts/PopupBeautyProductsQuickBuy.h"

#include "engine/Timers.h"
#include "src/app/Text.h"
#include "src/app/ZupUtility.h"
#include "src/app/groupDigits.h"
#include "src/app/immediateDeliveryPrice.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/tables/Materials.h"
#include "src/features/licence/beautyProducts/PopupBeautyProductsCbc.h"
#include "src/features/licence/beautyProducts/cabinetOrder.h"
#include "src/ui/messages/popups.h"

PopupBeautyProductsQuickBuy* PopupBeautyProductsQuickBuy::create(int secondsLeft, int orderedAmount) {
  const BeautyMtrlData* row = BeautyMtrlManager::getInstance()->getItemByBpMtrl(orderedAmount);
  return row ? new PopupBeautyProductsQuickBuy(secondsLeft, *row) : nullptr;
}

PopupBeautyProductsQuickBuy::PopupBeautyProductsQuickBuy(int secondsLeft, const BeautyMtrlData& products)
    : products_(products), arrivalTime_(ZupUtility::getCurrentTimeSecond() + secondsLeft) {
  constexpr Color sand{249, 226, 173};
  playEffect(ZupSoundManager::openedOrClosed);
  load("UI_Resources/order_pop.xml");
  addText("미용 재료 주문", 12, {}, {138, 167});
  addPicture(products.Name, "UI_Resources/", {64, 100});
  addText("+" + groupDigits(products.GetMtrl), 14, textColors::brown, {200, 116});
  timeLeftLabel_ = addText("", 9, sand, {189, 80});
}

void PopupBeautyProductsQuickBuy::createControl(const SpriteResource& element) {
  if (element.id == "buyYes") buyButton_ = addButton(element.id, {this, &PopupBeautyProductsQuickBuy::onBuyYes}, " ");
  if (element.id == "buyNo") addButton(element.id, {this, &PopupBeautyProductsQuickBuy::onBuyNo}, "주문 취소");
  if (element.id == "close") addButton(element.id, {this, &PopupBeautyProductsQuickBuy::close});
  if (element.id == "cash_m") createSprite(element.id, zAboveScript);
}

void PopupBeautyProductsQuickBuy::onEnter() {
  UIBase::onEnter();
  countDown();
  timers::callEvery(0.2f, {this, &PopupBeautyProductsQuickBuy::countDown});
}

int PopupBeautyProductsQuickBuy::secondsLeft() const {
  return static_cast<int>(arrivalTime_ - ZupUtility::getCurrentTimeSecond());
}

int PopupBeautyProductsQuickBuy::price() const {
  return immediateDeliveryPrice(products_.cashToDeliverNow, products_.Time, secondsLeft());
}

void PopupBeautyProductsQuickBuy::countDown() {
  const int left = secondsLeft();
  if (left < 0) return close();
  timeLeftLabel_->setText(MakeStr("%02d시간%02d분%02d초 남음", left / 3600, left / 60 % 60, left % 60));
  if (buyButton_) buyButton_->setLableString(MakeStr("     %d  즉시 구매", price()));
}

void PopupBeautyProductsQuickBuy::close() {
  timers::stopAll(this);
  popups::close(this);
}

void PopupBeautyProductsQuickBuy::onBuyYes() {
  const int cash = price();
  close();
  PopupBeautyProductsCbc::askToDeliverNow(products_.GetMtrl, cash);
}

void PopupBeautyProductsQuickBuy::onBuyNo() {
  close();
  PopupBeautyProductsCbc::askToCancelOrder(products_.GetMtrl);
}
