#include "src/play/effects/Effect.h"

#include "engine/Actions.h"
#include "src/app/ZupUtility.h"
#include "src/play/effects/RewardRow.h"
#include "src/ui/cZupSprite.h"

Effect* Effect::createRisingNumber(Reward reward, int amount, Point windowPosition) {
  const RewardRow& row = RewardRow::of(reward);
  const RewardRow::RisingNumber& look = *row.risingNumber;
  auto* effect = new Effect;
  effect->setPosition(windowPosition);
  effect->add(RewardRow::pictureOf(reward, amount), {}, 1);
  const bool isNegative = amount < 0;
  effect->add(ZupUtility::initTexture(isNegative ? look.minusPicture : look.plusPicture), look.signPosition,
              look.scale);
  float digitX = look.firstDigitX;
  for (const char digit : std::to_string(amount).substr(isNegative ? 1 : 0)) {
    std::string picture = look.digitPictures;
    picture.replace(picture.find("%c"), 2, 1, digit);
    effect->add(ZupUtility::initTexture(picture), {digitX, 0}, look.scale)->setAnchor({0, 0.5f});
    digitX += look.digitWidth;
  }
  effect->rise(row.risingSeconds);
  return effect;
}

Effect* Effect::createTipBonus(Point windowPosition) {
  auto* effect = new Effect;
  effect->setPosition(windowPosition);
  effect->add(ZupUtility::initTexture("UI_Resources/tipbonus"), {}, 1.5f);
  effect->rise(2);
  return effect;
}

Effect* Effect::createVisitHearts(Point windowPosition) {
  auto* effect = new Effect;
  effect->setPosition(windowPosition);
  effect->add(ZupUtility::initTexture("UI_social/Images/friend_bonus-hd"), {}, 1);
  effect->fade(2, 1);
  return effect;
}

Sprite* Effect::add(Texture* picture, Point offset, float scale) {
  auto* sprite = new cZupSprite(picture);
  sprite->setPosition(offset);
  sprite->setScale(scale);
  addChild(sprite);
  return sprite;
}

void Effect::rise(float seconds) {
  run(actions::moveBy(seconds, {0, 50}));
  fade(seconds, seconds / 20);
}

void Effect::fade(float delaySeconds, float seconds) {
  for (const auto& part : children())
    part->run(actions::sequence({actions::delay(delaySeconds), actions::fadeOut(seconds)}));
  run(actions::sequence({actions::delay(delaySeconds + seconds), actions::removeNode()}));
}
