#include "src/features/progress/CPannelDailyNew.h"

#include "engine/Actions.h"
#include "engine/Label.h"
#include "src/app/DailyBonus.h"
#include "src/app/Text.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/ui/SpriteNumberFont.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/uiutil.h"

CPannelDailyNew* CPannelDailyNew::create() {
  auto* panel = new CPannelDailyNew("확인");
  panel->setPopupAnimation();
  return panel;
}

CPannelDailyNew::CPannelDailyNew(const std::string& caption) : caption_(caption) {
  load("UI_Resources/dailybonus.xml");
  writeDays();
  setViewCount(player().dailyBonusCombo);
}

void CPannelDailyNew::createControl(const SpriteResource& element) {
  constexpr char stamp[] = "sp_day", light[] = "sp_day_light";
  if (element.id == "btn_ok") {
    addButton(element.id, {this, &CPannelDailyNew::onBuyYes}, caption_, 13);
    return;
  }
  cZupSprite* picture = createSprite(element.id);
  for (int i = 0; i < daysOfAWeek; ++i) {
    if (element.id == stamp + IntToStr(i)) stamps_[i] = picture;
    if (element.id == light + IntToStr(i)) lights_[i] = picture;
  }
}

void CPannelDailyNew::writeDays() {
  constexpr Color gold{255, 226, 150};
  const int days = player().dailyBonusCombo;
  addText("Daily Bonus", 15, {255, 255, 255}, {size().width / 2, size().height - 18});
  const Point row = getPositionControl("sp_day_bg") + Point{105, 11};
  addText("연속       일 출석 체크!", 11, gold, row);
  constexpr float gap = 22;
  uiutil::fitText(addText(IntToStr(days), 14, {255, 255, 255}, row + Point{-20, 0}), gap);
  addText("매일 매일 연속 방문하면, 더 좋은 보상을 받을 수 있습니다.", 10, ink::brown, {size().width / 2, 55});

  for (int i = 0; i < daysOfAWeek; ++i) {
    const auto& [money, amount, materials] = dailyBonuses[i];
    const bool isLast = i == daysOfAWeek - 1;
    const Point place = getPositionControl("sp_day_light" + IntToStr(i)) + Point{isLast ? 139.0f : 38.0f, 0};
    const auto write = [&](int number, SpriteNumberFont::eNUMBER_FONT font, float y) {
      auto* digits = new SpriteNumberFont(number, font, -1, SpriteNumberFont::leftAligned);
      digits->setPosition(place + Point{0, y});
      addChild(digits, zAboveScript);
    };
    write(amount, money == Money::cash ? SpriteNumberFont::cash : SpriteNumberFont::gold, 28.5f);
    write(materials, SpriteNumberFont::beautyProducts, 7.5f);
  }
}

void CPannelDailyNew::setViewCount(int days) {
  const bool isWithinTheWeek = days >= 1 && days < daysOfAWeek;
  const int reached = isWithinTheWeek ? days : daysOfAWeek;
  for (int i = reached; i < daysOfAWeek; ++i)
    for (cZupSprite* mark : {stamps_[i].get(), lights_[i].get()})
      if (mark) mark->setVisible(false);
  // Today's stamp appears with an animation.
  cZupSprite* today = stamps_[reached - 1];
  if (!today) return;
  today->setPosition(today->position() + Point{today->size().width, today->size().height} * 0.5f);
  today->setAnchor({0.5f, 0.5f});
  today->setScale(0);
  constexpr float secondsUntilOpen = 0.5f;
  today->run(actions::sequence({actions::delay(secondsUntilOpen), actions::scaleTo(0.01f, 3),
                                actions::scaleTo(0.15f, 0.9f), actions::scaleTo(0.1f, 1)}));
}

void CPannelDailyNew::onBuyYes() {
  playEffect(ZupSoundManager::click);
  PopupManager::sharedManager()->pop(this);
}
