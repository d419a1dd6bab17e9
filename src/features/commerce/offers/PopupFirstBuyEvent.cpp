#include "src/features/commerce/offers/PopupFirstBuyEvent.h"

#include "src/app/Text.h"
#include "src/app/groupDigits.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/firstPurchaseOffer.h"
#include "src/features/commerce/cashShop/cashShops.h"
#include "src/features/commerce/cashShop/storePurchase.h"
#include "src/features/commerce/offers/presents.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/popups.h"

namespace {

const Screen firstPurchaseScreen({.state = inFront::firstPurchase, .hud = Screen::asBefore, .open = [](auto&) {
                                    if (const CashData* pack = CashDataManager::getInstance()->getItemByIdx(
                                            cashShops::packForFirstPurchase))
                                      Screen::showPopup(new PopupFirstBuyEvent(*pack), inFront::firstPurchase);
                                  }});

}  // namespace

PopupFirstBuyEvent::PopupFirstBuyEvent(const CashData& pack)
    : pack_(pack), hidesOfferToday_(firstPurchaseOffer::isHiddenToday()) {
  playEffect(ZupSoundManager::openedOrClosed);
  load("UI_Resources/noticeUi_event.xml");
  const Label* label = addText("오늘 하루 보지않기", 10, {255, 255, 255}, {38, 30}, {0, 0.5f});
  if (checkMark_) checkMark_->makeCaptionTappable(*label);
  showPresents();
}

void PopupFirstBuyEvent::createControl(const SpriteResource& element) {
  constexpr Color white{255, 255, 255};
  if (element.id == "btn_yes")
    addButton(element.id, {this, &PopupFirstBuyEvent::onSelectYes},
              groupDigits(static_cast<int64_t>(pack_.Won)) + "원 바로 구매하기", 12, white);
  else if (element.id == "btn_close") addButton(element.id, {this, &PopupFirstBuyEvent::onClose}, "닫기");
  else if (element.id == "icon_check") {
    checkMark_ = addButton(element.id, {this, &PopupFirstBuyEvent::onBtnDisableToday});
    if (checkMark_) checkMark_->setOpacity(hidesOfferToday_ ? 255 : 0);
  } else createSprite(element.id);
}

void PopupFirstBuyEvent::showPresents() {
  constexpr char folder[] = "UI_Resources/Image_UI_DailySale/";
  const Presents includedPresents = presents::ofFirstPurchase();
  const struct {
    const char *slot, *picture;
    std::string name, description;
  } rows[] = {
      {"item1", "monthsale_icon_03-hd", "캐시 " + IntToStr(pack_.cashAmount) + "개", pack_.Name},
      {"item2", "monthsale_icon_09-hd", presents::toText({includedPresents[0]}), "미스테리 박스를 열 수 있어요"},
      {"item3", "monthsale_icon_10-hd", presents::toText({includedPresents[1]}), "친구 샵 대청소를 대신해 줘요"}};
  for (const auto& [slot, picture, name, description] : rows) {
    const Point corner = getPositionControl(slot);
    addPicture(picture, folder, corner + Point{31, 28})->setScale(0.56f);
    addText(name, 14, {190, 30, 100}, corner + Point{64, 36}, {0, 0.5f});
    addText(description, 9, textColors::brown, corner + Point{64, 17}, {0, 0.5f});
  }
}

void PopupFirstBuyEvent::onSelectYes() {
  // The presents are only for the first purchase. If the player has bought cash by now, the button does nothing.
  // earlierPurchaseState is 0 before the first purchase, 1 after it, and -1 if the game doesn't know.
  const bool hasBoughtCash = player().earlierPurchaseState == 1;
  if (!hasBoughtCash) storePurchase::start(pack_, {.isFirstPurchase = true});
}

/// Called when the player taps the box that hides the offer for today.
void PopupFirstBuyEvent::onBtnDisableToday() {
  hidesOfferToday_ = !hidesOfferToday_;
  checkMark_->setOpacity(hidesOfferToday_ ? 255 : 0);
}

void PopupFirstBuyEvent::onClose() {
  playEffect(ZupSoundManager::bookClosed);
  firstPurchaseOffer::setHiddenToday(hidesOfferToday_);
  popups::close(this);
}
