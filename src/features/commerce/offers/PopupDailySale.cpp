#include "src/features/commerce/offers/PopupDailySale.h"

#include "src/app/Text.h"
#include "src/app/groupDigits.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/tables/Furnitures.h"
#include "src/data/tables/Offers.h"
#include "src/features/commerce/cashShop/cashShops.h"
#include "src/features/commerce/cashShop/storePurchase.h"
#include "src/features/commerce/offers/PopupDoubleButton.h"
#include "src/features/commerce/offers/presents.h"
#include "src/features/decorating/ZupSendDataItem.h"
#include "src/features/licence/learning/ZupSendDataLicense.h"
#include "src/play/callIfOpen.h"
#include "src/ui/Screen.h"
#include "src/ui/icons.h"
#include "src/ui/materialPicturePath.h"
#include "src/ui/messages/popups.h"
#include "src/ui/uiutil.h"

namespace {

const Screen dailySaleScreen({.state = inFront::dailySale, .hud = Screen::everything});

constexpr Color white{255, 255, 255};

/// Returns null if there is no picture.
Node* pictureOf(const Present& present, Point picturePosition) {
  enum { lastCashIcon = 6, heartsIcon = 7, goldKeysIcon = 9, cleaningIcon = 10 };
  const auto numberedIcon = [&](int number) {
    return ZupUtility::makeSprite(MakeStrForPath("monthsale_icon_%02d-hd", number),
                                  "UI_Resources/Image_UI_DailySale/", picturePosition, {0.5f, 0.5f});
  };
  switch (present.type) {
    case Present::cash:  // its `target` is the number of the picture
      return present.target >= 1 && present.target <= lastCashIcon ? numberedIcon(present.target) : nullptr;
    case Present::furniture: {
      const FurnitureData* piece = FurnituresManager::getInstance()->getItemByID(present.target);
      return piece ? icons::furniture(*piece, picturePosition, 1.15f) : nullptr;
    }
    case Present::material: {
      Sprite* picture =
          ZupUtility::makeSprite(materialPicturePath(present.target), "", picturePosition, {0.5f, 0.5f});
      if (picture) picture->setScale(1.8f);
      return picture;
    }
    case Present::hearts: return numberedIcon(heartsIcon);
    case Present::goldKeys: return numberedIcon(goldKeysIcon);
    case Present::cleaning: return numberedIcon(cleaningIcon);
    default: return nullptr;
  }
}

}  // namespace

void onStartDailySale(int saleNumber) {
  const DailySaleData* sale = DailySaleDataManager::getInstance()->getItemByIndex(player().getM_level(), saleNumber);
  // `code` counts the packs from 1, but the table counts them from 0.
  const CashData* pack = sale ? CashDataManager::getInstance()->getItemByIdx(sale->code - 1) : nullptr;
  if (pack) Screen::showPopup(new PopupDailySale(*sale, *pack), inFront::dailySale);
}

PopupDailySale::PopupDailySale(const DailySaleData& sale, const CashData& pack) : sale_(sale), pack_(pack) {
  playEffect(ZupSoundManager::openedOrClosed);
  load("UI_Resources/dailyitem.xml");
  addText("지금 구매하시면 특별한 할인 가격으로 구매하실 수 있습니다", 11, textColors::brown, {200, 235});
  showPresents();
  showPrice();
}

void PopupDailySale::createControl(const SpriteResource& element) {
  if (element.id == "btn_buy") addButton(element.id, {this, &PopupDailySale::onBuy}, "구매하기", 14, white);
  else if (element.id == "btn_close") addButton(element.id, {this, &PopupDailySale::onClose});
}

/// Shows the presents that come with the cash, up to three. One or two are centred.
void PopupDailySale::showPresents() {
  constexpr const char* slots[] = {"item1", "item2", "item3"};
  const Presents includedPresents = sale_.presents();
  const float slotDistance = getPositionControl(slots[1]).x - getPositionControl(slots[0]).x;
  const float offsetX = slotDistance / 2 * static_cast<float>(std::size(slots) - includedPresents.size());
  for (size_t i = 0; i < includedPresents.size(); ++i) {
    Node* slot = createSprite(slots[i]);
    if (!slot) continue;
    slot->setPosition(slot->position() + Point{offsetX, 0});
    const Point bottomMiddle = slot->position() + Point{slot->size().width / 2, 0};
    uiutil::fitText(addText(includedPresents[i].name, 11, white, bottomMiddle + Point{0, 97}), 100);
    if (Node* picture = pictureOf(includedPresents[i], bottomMiddle + Point{0, 45})) addChild(picture, zAboveScript);
  }
}

void PopupDailySale::showPrice() {
  constexpr float y = 83, maxWidth = 50;
  constexpr Color lilac{230, 220, 255}, butter{255, 232, 138};
  addText(groupDigits(pack_.cashAmount), 13, white, {55, y}, {0, 0.5f});
  addText(groupDigits(sale_.oricost), 13, lilac, {165, y});  // the usual price
  uiutil::fitText(addText(groupDigits(sale_.salecost), 18, butter, {286, y}, {0, 0.5f}), maxWidth);
  if (sale_.oricost > 0) addText(MakeStr("-%d%%", 100 - 100 * sale_.salecost / sale_.oricost), 13, white, {367, 66});
}

void PopupDailySale::onBuy() {
  playEffect(ZupSoundManager::click);
  CashData packWithPresents = pack_;  // for the question, which names the whole amount of cash
  packWithPresents.cashAmount += presents::amountOf(Present::cash, sale_.presents());
  cashShops::askToBuySale(packWithPresents, [] { callIfOpen(&PopupDailySale::chargeCahsGold); });
}

void PopupDailySale::chargeCahsGold() { storePurchase::start(pack_, {.dailySaleNumber = sale_.pnum}); }

void PopupDailySale::onReceiptReply() {
  ZupSendDataItem::callMyShopItem();  // the furniture, and the amounts of gold and cash
  ZupSendDataLicenseMtrl::callLicenseMtrlList();
  BackToGamePlay();
}

/// Called when the player taps the close button. Warns the player first, because the sale won't be offered again.
void PopupDailySale::onClose() {
  PopupDoubleButton::open([] { callIfOpen(&PopupDailySale::BackToGamePlay); });
}

void PopupDailySale::BackToGamePlay() { popups::close(this); }
