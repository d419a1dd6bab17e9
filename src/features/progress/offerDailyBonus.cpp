#include "src/features/progress/offerDailyBonus.h"

#include <string>

#include "engine/Actions.h"
#include "src/app/DailyBonus.h"
#include "src/data/ZupGameData.h"
#include "src/features/progress/ZupSendDataDailyBonus.h"
#include "src/ui/Screen.h"
#include "src/ui/SpriteNumberFont.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/messages/PopupXmlTwoButton.h"

namespace {

/// Adds a light that turns behind the bonus. `id` is its element in the layout script.
void showGlow(PopupXmlTwoButton& popup, const char* id) {
  cZupSprite* glow = popup.createSprite(id);
  if (!glow) return;
  glow->setPosition(glow->position() + Point{glow->size().width / 2, glow->size().height / 2 + 20});
  glow->setAnchor({0.5f, 0.5f});
  constexpr int turnCount = 14;
  glow->run(actions::repeat(actions::sequence({actions::rotateTo(2, 90), actions::rotateTo(2, 180),
                                               actions::rotateTo(2, 270), actions::rotateTo(2, 360)}),
                            turnCount));
}

void showBonus(PopupXmlTwoButton& popup, int daysInARow) {
  const DailyBonus& bonus = dailyBonus(daysInARow);
  const bool isCash = bonus.money == Money::cash;
  const auto showAmount = [&](const char* icon, int amount, SpriteNumberFont::eNUMBER_FONT font, Point position) {
    popup.addPicture(icon, "UI_Resources/", position + Point{-22, 0});
    Node* number =
        SpriteNumberFont::createNumberSprite(amount, font, /*spacing=*/-1.5f, SpriteNumberFont::leftAligned);
    if (!number) return;
    number->setPosition(position + Point{-4, -8});
    popup.addChild(number, PopupXmlTwoButton::zAboveScript);
  };
  showGlow(popup, isCash ? "sp_blue" : "sp_yell");
  showAmount(isCash ? "cash_m_new" : "gold_new", bonus.amount,
             isCash ? SpriteNumberFont::cash : SpriteNumberFont::gold, {68, 133});
  showAmount("material_L", bonus.beautyProducts, SpriteNumberFont::gold, {168, 133});
}

/// Requests the bonus. `offerDate` is the day on which it was offered, as YYMMDD. If a new day has begun, the pop-up
/// only closes, because the new day has its own bonus.
void collectBonus(const std::string& offerDate) {
  if (player().getM_sYYMMDD() != offerDate) return Screen::close(inFront::dailyBonus);
  ZupSendDataQuest::callMyDailyBonus();
  Screen::close(inFront::dailyBonus);
  player().setIsMonthSale(true);  // the sale of the month is offered once a day, after the daily bonus
}

}  // namespace

void offerDailyBonus(int daysInARow) {
  constexpr int dailyBonusOffer = 12;
  PopupXmlTwoButton::open({.kind = dailyBonusOffer,
                           .script = "UI_Resources/bonus_ok.xml",
                           .message = {{.position = {118, 70}},
                                       "매일 매일 보상 받고, 최대 7일까지\n연속 방문하면 더 좋은 보상을 받아요."},
                           .addContent = [daysInARow](PopupXmlTwoButton& popup) { showBonus(popup, daysInARow); },
                           .ok = {"확인", [today = player().getM_sYYMMDD()] { collectBonus(today); }}});
}
