#include "src/play/effects/Effect.h"

#include "engine/Actions.h"
#include "src/app/ZupUtility.h"
#include "src/play/effects/RewardRow.h"
#include "src/ui/cZupSprite.h"

Effect* Effect::createRisingNumber(Reward reward, int amount, Point windowPosition) {
  const RewardRow& row = RewardRow::of(reward);
  const RewardRow::RisingNumber& design = *row.risingNumber;
  auto* effect = new Effect;
  effect->setPosition(windowPosition);
  effect->addPicture(RewardRow::pictureOf(reward, amount), {}, 1);
  const bool isNegative = amount < 0;
  effect->addPicture(ZupUtility::initTexture(isNegative ? design.minusPicture : design.plusPicture),
                     design.signPosition, design.scale);
  float digitX = design.firstDigitX;
  for (const char digit : std::to_string(amount).substr(isNegative ? 1 : 0)) {
    std::string picture = design.digitPictures;
    picture.replace(picture.find("%c"), 2, 1, digit);
    effect->addPicture(ZupUtility::initTexture(picture), {digitX, 0}, design.scale)->setAnchor({0, 0.5f});
    digitX += design.digitWidth;
  }
  effect->rise(row.risingSeconds);
  return effect;
}

Effect* Effect::createTipBonus(Point windowPosition) {
  auto* effect = new Effect;
  effect->setPosition(windowPosition);
  effect->addPicture(ZupUtility::initTexture("UI_Resources/tipbonus"), {}, 1.5f);
  constexpr float seconds = 2;
  effect->rise(seconds);
  return effect;
}

Effect* Effect::createVisitHearts(Point windowPosition) {
  auto* effect = new Effect;
  effect->setPosition(windowPosition);
  effect->addPicture(ZupUtility::initTexture("UI_social/Images/friend_bonus-hd"), {}, 1);
  constexpr float secondsShown = 2, fadeSeconds = 1;
  effect->fade(secondsShown, fadeSeconds);
  return effect;
}

Sprite* Effect::addPicture(Texture* picture, Point offset, float scale) {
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
