#include "src/features/commerce/offers/PopupMonthSale.h"

#include "src/app/Text.h"
#include "src/app/maxPlayerLevel.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/tables/Offers.h"
#include "src/features/commerce/offers/startupOffers.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/popups.h"
#include "src/ui/uiutil.h"

namespace {

const Screen monthSaleScreen({.state = inFront::monthSale,
                              .hud = Screen::everything,
                              .open = [](const Screen::Arguments& arguments) { onStartMonthSale(arguments[0]); }});

constexpr Color white{255, 255, 255};

}  // namespace

void onStartMonthSale(int origin) {
  Screen::showPopup(new PopupMonthSale(static_cast<PopupMonthSale::Origin>(origin)), inFront::monthSale);
}

PopupMonthSale::PopupMonthSale(Origin origin) : origin_(origin) {
  playEffect(ZupSoundManager::openedOrClosed);
  load("UI_Resources/monthitem.xml");
  addText("매월 첫 구매 보너스", 18, white, {175, 275});
  addText("매월 첫 구매 시 푸짐한 상품을 추가로 드립니다!", 11, textColors::brown, {175, 235});
  addText("이전 결제 내역과 관계없이 기간 내 첫 구매자에 한하여 지급 합니다.", 9, textColors::brown, {175, 80});
  showPresents();
}

void PopupMonthSale::createControl(const SpriteResource& element) {
  if (element.id == "btn_buy") addButton(element.id, {this, &PopupMonthSale::onBuy}, "구매하기", 14, white);
  else if (element.id == "btn_close") addButton(element.id, {this, &PopupMonthSale::onClose});
  else createSprite(element.id);
}

void PopupMonthSale::showPresents() {
  const int level = player().getM_level();
  const auto& bonuses = *MonthSaleDataManager::getInstance();
  const MonthSaleData *currentBonus = bonuses.bonusForLevel(level),
                      *highestBonus = bonuses.bonusForLevel(maxPlayerLevel);
  if (!currentBonus) return;
  const struct {
    const char *slot, *picture;
    std::string highestAmount, currentAmount;
  } presents[] = {
      {"item1", "monthsale_icon_07-hd", MakeStr("최대 %d 하트", highestBonus->amount1), currentBonus->name1},
      {"item2", "monthsale_icon_09-hd", MakeStr("최대 열쇠 %d개", highestBonus->amount2), currentBonus->name2}};
  for (const auto& present : presents) {
    const Point corner = getPositionControl(present.slot);
    addText(present.highestAmount, 11, white, corner + Point{67.5f, 110});
    addPicture(present.picture, "UI_Resources/Image_UI_DailySale/", corner + Point{67.5f, 62});
    const std::string bonusNow = MakeStr("레벨 %d: ", level) + present.currentAmount;
    uiutil::fitText(addText(bonusNow, 12, {255, 232, 138}, corner + Point{67.5f, 14}), 116);
  }
}

void PopupMonthSale::onBuy() {
  popups::close(this);
  // The cash shop asks for today's sale when it closes.
  if (origin_ == startOfPlay) player().setIsDailySale(true);
  Screen::open(inFront::cashShop);
}

void PopupMonthSale::onClose() {
  if (origin_ != startOfPlay) return onBuy();  // the player has tapped the button for the cash shop, so it opens now
  playEffect(ZupSoundManager::openedOrClosed);
  popups::close(this);
  startupOffers::requestDailySale();
}
