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

void showBonus(PopupXmlTwoButton& popup, int day) {
  const DailyBonus& bonus = dailyBonus(day);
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

void collectBonus(const std::string& day) {
  if (player().getM_sYYMMDD() != day) return Screen::close(inFront::dailyBonus);  // the new day has its own bonus
  ZupSendDataQuest::callMyDailyBonus();
  Screen::close(inFront::dailyBonus);
  player().setIsMonthSale(true);  // the sale of the month is requested next
}

}  // namespace

void offerDailyBonus(int day) {
  constexpr int dailyBonusOffer = 12;
  PopupXmlTwoButton::open({.kind = dailyBonusOffer,
                           .script = "UI_Resources/bonus_ok.xml",
                           .message = {{.position = {118, 70}},
                                       "매일 매일 보상 받고, 최대 7일까지\n연속 방문하면 더 좋은 보상을 받아요."},
                           .addContent = [day](PopupXmlTwoButton& popup) { showBonus(popup, day); },
                           .ok = {"확인", [today = player().getM_sYYMMDD()] { collectBonus(today); }}});
}
