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

CPannelDailyNew::CPannelDailyNew(const std::string& caption) : buttonCaption_(caption) {
  load("UI_Resources/dailybonus.xml");
  addBonusTexts();
  setViewCount(player().daysInARow);
}

void CPannelDailyNew::createControl(const SpriteResource& element) {
  constexpr char stampId[] = "sp_day", lightId[] = "sp_day_light";  // followed by the index of the day
  if (element.id == "btn_ok") {
    addButton(element.id, {this, &CPannelDailyNew::onBuyYes}, buttonCaption_, 13);
    return;
  }
  cZupSprite* picture = createSprite(element.id);
  for (int i = 0; i < daysPerWeek; ++i) {
    if (element.id == stampId + IntToStr(i)) stamps_[i] = picture;
    if (element.id == lightId + IntToStr(i)) reachedLights_[i] = picture;
  }
}

void CPannelDailyNew::addBonusTexts() {
  constexpr Color gold{255, 226, 150};
  const int days = player().daysInARow;
  addText("Daily Bonus", 15, {255, 255, 255}, {size().width / 2, size().height - 18});
  const Point sentenceMiddle = getPositionControl("sp_day_bg") + Point{105, 11};
  addText("연속       일 출석 체크!", 11, gold, sentenceMiddle);
  constexpr float gapWidth = 22;  // the number of days is written into the gap of the sentence
  uiutil::fitText(addText(IntToStr(days), 14, {255, 255, 255}, sentenceMiddle + Point{-20, 0}), gapWidth);
  addText("매일 매일 연속 방문하면, 더 좋은 보상을 받을 수 있습니다.", 10, textColors::brown, {size().width / 2, 55});

  for (int i = 0; i < daysPerWeek; ++i) {
    const auto& [money, amount, beautyProducts] = dailyBonuses[i];
    const bool isLast = i == daysPerWeek - 1;  // its picture is wider
    const Point position = getPositionControl("sp_day_light" + IntToStr(i)) + Point{isLast ? 139.0f : 38.0f, 0};
    const auto writeNumber = [&](int number, SpriteNumberFont::eNUMBER_FONT font, float y) {
      auto* digits = new SpriteNumberFont(number, font, /*spacing=*/-1, SpriteNumberFont::leftAligned);
      digits->setPosition(position + Point{0, y});
      addChild(digits, zAboveScript);
    };
    writeNumber(amount, money == Money::cash ? SpriteNumberFont::cash : SpriteNumberFont::gold, 28.5f);
    writeNumber(beautyProducts, SpriteNumberFont::beautyProducts, 7.5f);
  }
}

/// Stamps 1 to 6 days. For any other number, all seven are stamped, because the player may have come for more.
void CPannelDailyNew::setViewCount(int days) {
  const bool isWithinTheWeek = days >= 1 && days < daysPerWeek;
  const int stampedDays = isWithinTheWeek ? days : daysPerWeek;
  for (int i = stampedDays; i < daysPerWeek; ++i)
    for (cZupSprite* mark : {stamps_[i].get(), reachedLights_[i].get()})
      if (mark) mark->setVisible(false);
  // Today's stamp appears with an animation.
  cZupSprite* todaysStamp = stamps_[stampedDays - 1];
  if (!todaysStamp) return;
  todaysStamp->setPosition(todaysStamp->position() +
                           Point{todaysStamp->size().width, todaysStamp->size().height} * 0.5f);
  todaysStamp->setAnchor({0.5f, 0.5f});
  todaysStamp->setScale(0);
  constexpr float secondsUntilOpen = 0.5f;  // the panel is still growing until then
  todaysStamp->run(actions::sequence({actions::delay(secondsUntilOpen), actions::scaleTo(0.01f, 3),
                                      actions::scaleTo(0.15f, 0.9f), actions::scaleTo(0.1f, 1)}));
}

void CPannelDailyNew::onBuyYes() {
  playEffect(ZupSoundManager::click);
  PopupManager::sharedManager()->pop(this);
}
